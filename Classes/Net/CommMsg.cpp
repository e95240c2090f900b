/*
 * Builds outgoing frames in buffers borrowed from a shared pool. SetHeader must come first, since
 * it fetches the buffer and writes the header; each PushData then appends bytes and updates the
 * lengths, so the frame is whole after every call.
 */
#include "Net/CommMsg.h"

#include <algorithm>
#include <cstring>

CMsgBuffer& CMsgBuffer::Get() {
    // Never deleted, so a message destroyed while the program exits can still give its buffer
    // back.
    static auto& pool = *new CMsgBuffer;
    return pool;
}

std::vector<char>* CMsgBuffer::GetFreeBuf() {
    std::lock_guard lock(m_Lock);
    for (int tried = 0; tried < kBuffers; ++tried) {
        m_Last = (m_Last + 1) % kBuffers;
        if (m_Units[m_Last].in_use) continue;
        m_Units[m_Last].in_use = true;
        return &m_Units[m_Last].data;
    }
    return nullptr;
}

void CMsgBuffer::GiveBack(std::vector<char>* buffer) {
    std::lock_guard lock(m_Lock);
    for (Unit& unit : m_Units) {
        if (&unit.data == buffer) unit.in_use = false;
    }
}

bool CCommMsg::SetHeader(int id) {
    // Gives back the buffer of an earlier frame before asking for a new one.
    Destroy();
    m_Buffer = CMsgBuffer::Get().GetFreeBuf();
    if (!m_Buffer) return false;
    m_Id = id;
    FRAME_HEADER header{};
    header.magic = FRAME_MAGIC;
    header.id = static_cast<std::uint16_t>(id);
    header.state = FRAME_PLAIN;
    std::memcpy(m_Buffer->data(), &header, sizeof(header));
    m_Size = sizeof(header);
    return true;
}

void CCommMsg::PushData(const void* data, int size) {
    if (!m_Buffer || !data || size < 1) return;
    // The pool owns the vector, so a buffer that has grown stays large for later messages.
    if (m_Size + size > m_Buffer->size()) m_Buffer->resize(2 * (m_Size + size));
    std::memcpy(m_Buffer->data() + m_Size, data, size);
    m_Size += size;

    FRAME_HEADER header;
    std::memcpy(&header, m_Buffer->data(), sizeof(header));
    // Both lengths are equal because the body is not compressed here.
    header.body_length = header.plain_length = static_cast<std::uint32_t>(m_Size - sizeof(header));
    std::memcpy(m_Buffer->data(), &header, sizeof(header));
}

std::span<char> CCommMsg::Frame() { return m_Buffer ? std::span<char>(m_Buffer->data(), m_Size) : std::span<char>(); }

void CCommMsg::Destroy() {
    if (m_Buffer) CMsgBuffer::Get().GiveBack(m_Buffer);
    m_Buffer = nullptr;
    m_Size = 0;
}
