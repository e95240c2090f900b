#pragma once

#include <array>
#include <cstddef>
#include <mutex>
#include <span>
#include <type_traits>
#include <vector>

#include "Net/FrameCodec.h"
#include "Net/MessageIds.h"

// An outgoing message: a frame built from whole records, one Push for each. Its bytes are in a buffer of the common
// pool, so that sending needs no allocation. The buffer goes back when the message is sent or destroyed.
class CCommMsg {
public:
    CCommMsg() = default;
    explicit CCommMsg(int id) { SetHeader(id); }
    ~CCommMsg() { Destroy(); }
    CCommMsg(const CCommMsg&) = delete;
    CCommMsg& operator=(const CCommMsg&) = delete;

    bool SetHeader(int id);  // false when all buffers are in use: the message stays empty and Push does nothing
    void PushData(const void* data, int size);
    template <class T>
    CCommMsg& Push(const T& record) {
        static_assert(std::is_trivially_copyable_v<T> && !std::is_pointer_v<T>);
        PushData(&record, sizeof(T));
        return *this;
    }

    std::span<char> Frame();  // empty when there is none
    int Id() const { return m_Id; }
    void Destroy();

private:
    std::vector<char>* m_Buffer = nullptr;
    std::size_t m_Size = 0;
    int m_Id = 0;
};

// The common pool: each message that exists holds one of the buffers
class CMsgBuffer {
public:
    static constexpr int kBuffers = 20;
    static constexpr std::size_t kBufferSize = 240000;

    static CMsgBuffer& Get();
    std::vector<char>* GetFreeBuf();  // null when none is free
    void GiveBack(std::vector<char>* buffer);

private:
    struct Unit {
        bool in_use = false;
        std::vector<char> data = std::vector<char>(kBufferSize);
    };
    std::mutex m_Lock;
    std::array<Unit, kBuffers> m_Units;
    int m_Last = -1;  // handed out last. The search starts behind it: a buffer just given back is reused last
};
