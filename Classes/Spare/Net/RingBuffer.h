#pragma once

#include <vector>

// Bytes that wait their turn in a ring of fixed size, for a stream that is no stream of frames (those have
// FrameBuffer). What does not fit or is not there is refused whole. For one thread.
class CMyBuffer {
public:
    void CreateBuffer(int capacity);
    void ClearBuffer() { m_nRead = m_nCount = 0; }
    void DestroyBuffer() { CreateBuffer(0); }
    int size() const { return m_nCount; }

    bool EnQue(const void* source, int n);
    char* WritePoint() { return m_Block.data() + At(m_nCount); }  // for whoever writes there himself,
    bool EnQueSize(int n);                                        // and then tells how much

    bool DeQue(void* target, int n);
    bool DeQue(int n);  // drops up to n bytes; false when there are none

private:
    int Capacity() const { return static_cast<int>(m_Block.size()); }
    int At(int offset) const { return m_Block.empty() ? 0 : (m_nRead + offset) % Capacity(); }

    std::vector<char> m_Block;
    int m_nRead = 0, m_nCount = 0;
};
