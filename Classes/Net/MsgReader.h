#pragma once

#include <cstddef>
#include <cstdint>
#include <cstring>
#include <string_view>
#include <type_traits>
#include <vector>

// Reads the records of a message body in order and never past its end. Once bytes are missing every further Take
// fails, so a handler can take all it needs in one condition and drop the message before it changes anything:
//
//     int32_t count;
//     std::vector<USER_CHANGE> changes;
//     if (!body.Take(count) || !body.Take(changes, count)) return;
class MsgReader {
public:
    MsgReader() = default;
    MsgReader(const void* body, std::size_t size) : m_Body(static_cast<const char*>(body)), m_Size(size) {}

    template <class T>
    bool Take(T& record) {
        static_assert(std::is_trivially_copyable_v<T>);
        return Copy(&record, 1, sizeof(T));
    }

    template <class T>
    bool Take(std::vector<T>& records, std::int64_t count) {
        static_assert(std::is_trivially_copyable_v<T>);
        if (count < 0 || static_cast<std::uint64_t>(count) > Left() / sizeof(T)) return Fail();
        records.resize(static_cast<std::size_t>(count));
        return Copy(records.data(), records.size(), sizeof(T));
    }

    // Gives the bytes in place, without a copy: valid as long as the message
    bool TakeBytes(std::string_view& bytes, std::int64_t count) {
        if (count < 0 || static_cast<std::uint64_t>(count) > Left()) return Fail();
        bytes = {m_Body + m_Used, static_cast<std::size_t>(count)};
        m_Used += bytes.size();
        return true;
    }

    std::size_t Left() const { return m_Size - m_Used; }
    std::size_t Size() const { return m_Size; }
    void Rewind() { m_Used = 0; }  // for the next reader of the same message

private:
    bool Copy(void* to, std::size_t count, std::size_t size) {
        if (count * size > Left()) return Fail();
        if (count > 0) std::memcpy(to, m_Body + m_Used, count * size);
        m_Used += count * size;
        return true;
    }
    bool Fail() {
        m_Used = m_Size;
        return false;
    }

    const char* m_Body = nullptr;
    std::size_t m_Size = 0, m_Used = 0;
};
