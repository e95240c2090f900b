#pragma once

#include <cstddef>
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <string_view>
#include <vector>

#include "Net/MsgReader.h"

// The frames that client and server exchange: a header of 20 bytes and a body. On the wire every frame is scrambled
// with keys that follow from its sequence number, and carries a check value. A server may compress bodies and send
// several frames as one bundle.

#pragma pack(push, 1)
struct FRAME_HEADER {
    std::uint16_t magic;
    std::uint16_t id;
    std::uint32_t body_length;
    std::uint32_t plain_length;  // of the body before it was compressed
    std::uint8_t state;          // FRAME_PLAIN or FRAME_SCRAMBLED
    std::int8_t compression;     // 0 plain; 8 and more: the body is one zlib stream
    std::uint16_t sequence;
    std::uint32_t check;
};
#pragma pack(pop)
static_assert(sizeof(FRAME_HEADER) == 20);

inline constexpr std::uint16_t FRAME_MAGIC = 0x777F;
inline constexpr std::uint8_t FRAME_PLAIN = 1, FRAME_SCRAMBLED = 2;

inline constexpr std::size_t CLIENT_FRAME_MAX = 15999;  // a whole frame from a client
inline constexpr std::size_t SERVER_BODY_MAX = 119979;  // the body of a frame from a server, compressed or not
inline constexpr std::size_t PLAIN_BODY_MAX = 419980;   // the same body once it is decompressed

// A received message: its number and its plain body
struct ReceivedMsg {
    int id = 0;
    std::vector<char> body;

    MsgReader Reader() const { return {body.data(), body.size()}; }
};

namespace FrameCodec {

// A whole plain frame. With `compress` its body becomes a zlib stream when that makes it shorter: only servers do it.
std::vector<char> MakeFrame(int id, const void* body, std::size_t size, bool compress = false);

// Scrambles a whole frame in place, and restores it. Unscramble() returns false if the frame is not scrambled, shorter
// than its header says, or fails its check. Its bytes are worthless then.
void Scramble(std::span<char> frame, std::uint16_t sequence);
bool Unscramble(std::span<char> frame);

// The message in a plain frame, inflated when it was compressed. Nothing when bytes are missing, the stream is damaged,
// or the body grows beyond what its header or the limit allow.
std::optional<ReceivedMsg> Open(std::span<const char> frame);

// Calls `take` with each message of a bundle, in order. Damaged messages are left out.
void OpenBundle(const ReceivedMsg& bundle, const std::function<void(ReceivedMsg)>& take);

}  // namespace FrameCodec

// Collects the bytes received on one connection and finds the frames in them. Bytes that start no frame are skipped.
class FrameBuffer {
public:
    // The largest body the other side may send: a longer one ends the connection.
    explicit FrameBuffer(std::size_t largest_body);

    // Where to put what is read: never empty if Next() was called until it found no more frames
    std::span<char> Space();
    void Received(std::size_t n);  // call this after reading n bytes there

    enum Result { kNothing, kFrame, kTooLong, kNotScrambled, kDamaged };
    Result Next(std::span<char>& frame);  // the next whole frame, unscrambled; valid until Space() is called
    void Clear();

private:
    std::size_t m_LargestBody;
    std::unique_ptr<char[]> m_Data;
    std::size_t m_Capacity, m_Begin = 0, m_End = 0;
};
