#pragma once

#include <vector>

// A ring buffer of fixed size, for streams of bytes without frames (FrameBuffer is for those with frames). Writes that
// do not fit, and reads of more than there is, are refused as a whole. For one thread.
class CMyBuffer {
public:
    void CreateBuffer(int capacity);
    void ClearBuffer() { m_nRead = m_nCount = 0; }
    void DestroyBuffer() { CreateBuffer(0); }
    int size() const { return m_nCount; }

    bool EnQue(const void* source, int n);
    // To fill the buffer without a copy, write bytes at WritePoint() and add them with EnQueSize.
    char* WritePoint() { return m_Block.data() + At(m_nCount); }
    bool EnQueSize(int n);

    bool DeQue(void* target, int n);
    bool DeQue(int n);  // drops up to n bytes; false when there are none

private:
    int Capacity() const { return static_cast<int>(m_Block.size()); }
    int At(int offset) const { return m_Block.empty() ? 0 : (m_nRead + offset) % Capacity(); }

    std::vector<char> m_Block;
    int m_nRead = 0, m_nCount = 0;
};
