/*
 * The bytes held may wrap round the end of the block, so copies in and out go in two pieces, the
 * second often empty.
 */
#include "Spare/Net/RingBuffer.h"

#include <algorithm>

void CMyBuffer::CreateBuffer(int capacity) {
    m_Block = std::vector<char>(std::max(capacity, 0));
    ClearBuffer();
}

bool CMyBuffer::EnQue(const void* source, int n) {
    // Taken before EnQueSize raises the count. With a capacity of 10, reading at 7 and 2 bytes
    // held, writing starts at 9: of 4 bytes, one goes there and three to the front.
    const int write = At(m_nCount);
    if (!source || !EnQueSize(n)) return false;
    const char* bytes = static_cast<const char*>(source);
    const int first = std::min(n, Capacity() - write);
    std::copy_n(bytes, first, m_Block.begin() + write);
    std::copy_n(bytes + first, n - first, m_Block.begin());
    return true;
}

bool CMyBuffer::EnQueSize(int n) {
    if (n < 1 || n > Capacity() - m_nCount) return false;
    m_nCount += n;
    return true;
}

bool CMyBuffer::DeQue(void* target, int n) {
    if (!target || n < 1 || n > m_nCount) return false;
    const int first = std::min(n, Capacity() - m_nRead);
    char* rest = std::copy_n(m_Block.begin() + m_nRead, first, static_cast<char*>(target));
    std::copy_n(m_Block.begin(), n - first, rest);
    return DeQue(n);
}

bool CMyBuffer::DeQue(int n) {
    if (m_nCount == 0) return false;
    n = std::clamp(n, 0, m_nCount);
    m_nCount -= n;
    // An emptied buffer starts again at 0, so the next write has the whole block in one piece.
    m_nRead = m_nCount > 0 ? At(n) : 0;
    return true;
}
