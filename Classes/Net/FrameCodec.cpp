/*
 * Packs messages into frames, scrambles them for the wire and undoes both on arrival. Received
 * bytes enter a FrameBuffer through Space and Received; Next finds a frame and unscrambles it in
 * place, then Open turns it into a message, and OpenBundle splits a message that contains further
 * frames. Lengths are checked against the bytes at hand before a body is touched.
 */
#include "Net/FrameCodec.h"

#include <zlib.h>

#include <algorithm>
#include <array>
#include <cstring>
#include <utility>

namespace {

constexpr std::int8_t kZlib = 8;  // FRAME_HEADER.compression

// The scramble table: a fixed order of all byte values
constexpr std::array<std::uint8_t, 256> kTable = [] {
    std::array<std::uint8_t, 256> table{};
    for (int i = 0; i < 256; ++i) table[i] = static_cast<std::uint8_t>(i);
    // Both ends must build the same table, so these numbers and the order of the swaps belong to
    // the wire format.
    std::uint32_t random = 0x6B657374;
    for (int i = 255; i > 0; --i) {
        random = random * 1664525u + 1013904223u;
        // Swapping with a position from 0 to i keeps every byte value in the table exactly once.
        std::swap(table[i], table[(random >> 16) % (i + 1)]);
    }
    return table;
}();
constexpr int kKeyOffset = 97;

struct Keys {
    // Only the low byte of the sequence number counts. For 200 the body key is at (200 + 97) &
    // 0xFF = 41. As no value occurs twice in the table, the two keys always differ.
    explicit Keys(std::uint16_t sequence) : id(kTable[sequence & 0xFF]), body(kTable[(sequence + kKeyOffset) & 0xFF]) {}
    std::uint8_t id, body;
};

FRAME_HEADER HeaderOf(std::span<const char> frame) {
    FRAME_HEADER header;
    // Copied because a frame may start at any address, even one that is not aligned for the
    // header.
    std::memcpy(&header, frame.data(), sizeof(header));
    return header;
}

bool IsWhole(std::span<const char> frame) {
    // The size is tested first: without it the header could not be read, and the subtraction would
    // wrap around. Bytes behind the body are allowed.
    return frame.size() >= sizeof(FRAME_HEADER) && HeaderOf(frame).body_length <= frame.size() - sizeof(FRAME_HEADER);
}

std::span<std::uint8_t> BodyOf(std::span<char> frame, const FRAME_HEADER& header) {
    return {reinterpret_cast<std::uint8_t*>(frame.data()) + sizeof(header), header.body_length};
}

std::optional<std::vector<char>> Inflate(std::span<const char> stream, std::size_t limit) {
    // The limit is the whole output space, so uncompress fails on a stream that would grow beyond
    // it.
    std::vector<char> plain(limit);
    uLongf size = plain.size();
    const int result = uncompress(reinterpret_cast<Bytef*>(plain.data()), &size,
                                  reinterpret_cast<const Bytef*>(stream.data()), stream.size());
    if (result != Z_OK) return std::nullopt;
    plain.resize(size);
    return plain;
}

}  // namespace

namespace FrameCodec {

std::vector<char> MakeFrame(int id, const void* body, std::size_t size, bool compress) {
    FRAME_HEADER header{};
    header.magic = FRAME_MAGIC;
    header.id = static_cast<std::uint16_t>(id);
    header.body_length = header.plain_length = static_cast<std::uint32_t>(size);
    header.state = FRAME_PLAIN;

    std::vector<char> frame(sizeof(header) + size);
    if (compress && size > 0) {
        uLongf packed = size;  // at most: compress() fails if the stream would be longer than the body
        if (::compress(reinterpret_cast<Bytef*>(frame.data()) + sizeof(header), &packed,
                       static_cast<const Bytef*>(body), size) == Z_OK &&
            packed < size) {
            header.body_length = static_cast<std::uint32_t>(packed);
            header.compression = kZlib;
            frame.resize(sizeof(header) + packed);
        }
    }
    // Runs after a failed attempt to compress as well, and overwrites whatever that left in the
    // body.
    if (header.compression == 0 && size > 0) std::memcpy(frame.data() + sizeof(header), body, size);
    std::memcpy(frame.data(), &header, sizeof(header));
    return frame;
}

void Scramble(std::span<char> frame, std::uint16_t sequence) {
    if (!IsWhole(frame)) return;
    FRAME_HEADER header = HeaderOf(frame);
    const Keys keys(sequence);
    std::uint32_t sum = 0;  // without keys.id: otherwise an empty message would hide a changed sequence number
    for (std::uint8_t& byte : BodyOf(frame, header)) {
        sum += byte;
        // With key 3 the byte 10 becomes 13 ^ 3 = 14. Unscramble goes backwards: 14 ^ 3 = 13, and
        // 13 - 3 = 10.
        byte = static_cast<std::uint8_t>(byte + keys.body) ^ keys.body;
    }
    header.sequence = sequence;
    // The check covers the plain bytes and the plain number, so it has to be taken before the key
    // is added to the number.
    header.check = sum + header.id;
    header.id = static_cast<std::uint16_t>(header.id + keys.id);
    header.state = FRAME_SCRAMBLED;
    std::memcpy(frame.data(), &header, sizeof(header));
}

bool Unscramble(std::span<char> frame) {
    if (!IsWhole(frame)) return false;
    FRAME_HEADER header = HeaderOf(frame);
    if (header.state != FRAME_SCRAMBLED) return false;
    const Keys keys(header.sequence);
    std::uint32_t sum = 0;
    for (std::uint8_t& byte : BodyOf(frame, header)) {
        byte = static_cast<std::uint8_t>((byte ^ keys.body) - keys.body);
        sum += byte;
    }
    header.id = static_cast<std::uint16_t>(header.id - keys.id);
    header.state = FRAME_PLAIN;
    std::memcpy(frame.data(), &header, sizeof(header));
    // The subtraction wraps like the sum did, so overflow does no harm. A changed sequence number
    // gives another key and normally a wrong id, which shows up here.
    return header.check - sum == header.id;
}

std::optional<ReceivedMsg> Open(std::span<const char> frame) {
    if (!IsWhole(frame)) return std::nullopt;
    const FRAME_HEADER header = HeaderOf(frame);
    if (header.magic != FRAME_MAGIC) return std::nullopt;
    const auto body = frame.subspan(sizeof(header), header.body_length);
    // Values below 8, negative ones included, mean that the body is taken as it is.
    if (header.compression < kZlib) return ReceivedMsg{header.id, {body.begin(), body.end()}};

    // The length in the header comes from the other side, so the fixed maximum limits how much
    // memory it can claim.
    auto plain = Inflate(body, std::min<std::size_t>(header.plain_length, PLAIN_BODY_MAX));
    if (!plain) return std::nullopt;
    return ReceivedMsg{header.id, std::move(*plain)};
}

void OpenBundle(const ReceivedMsg& bundle, const std::function<void(ReceivedMsg)>& take) {
    MsgReader reader = bundle.Reader();
    std::int32_t count = 0, bytes = 0;
    std::string_view frames;
    if (!reader.Take(count) || !reader.Take(bytes) || !reader.TakeBytes(frames, bytes)) return;
    // Without a whole frame and its magic number the start of the next one is unknown, so the loop
    // ends. A frame that merely fails to open is skipped by its length.
    for (; count > 0 && IsWhole(frames) && HeaderOf(frames).magic == FRAME_MAGIC; --count) {
        const std::size_t size = sizeof(FRAME_HEADER) + HeaderOf(frames).body_length;
        if (auto msg = Open(frames.substr(0, size))) take(std::move(*msg));
        frames.remove_prefix(size);
    }
}

}  // namespace FrameCodec

FrameBuffer::FrameBuffer(std::size_t largest_body)
    : m_LargestBody(largest_body),
      m_Data(std::make_unique_for_overwrite<char[]>(largest_body + sizeof(FRAME_HEADER))),
      m_Capacity(largest_body + sizeof(FRAME_HEADER)) {}

std::span<char> FrameBuffer::Space() {
    // Moves the unread bytes to the front, which overwrites frames handed out earlier. The two
    // ranges may overlap, hence memmove.
    std::memmove(m_Data.get(), m_Data.get() + m_Begin, m_End - m_Begin);
    m_End -= m_Begin;
    m_Begin = 0;
    return {m_Data.get() + m_End, m_Capacity - m_End};
}

void FrameBuffer::Received(std::size_t n) { m_End += std::min(n, m_Capacity - m_End); }

FrameBuffer::Result FrameBuffer::Next(std::span<char>& frame) {
    // Advances byte by byte until the magic number fits. Fewer bytes than a header are kept for
    // the next call.
    for (; m_End - m_Begin >= sizeof(FRAME_HEADER); ++m_Begin) {
        const std::span<char> waiting(m_Data.get() + m_Begin, m_End - m_Begin);
        const FRAME_HEADER header = HeaderOf(waiting);
        if (header.magic != FRAME_MAGIC) continue;
        // Tested before completeness: such a frame might never fit into the buffer, and waiting
        // for the rest would not end. Nothing is consumed, so the next call reports the same.
        if (header.body_length > m_LargestBody) return kTooLong;
        if (!IsWhole(waiting)) return kNothing;
        if (header.state != FRAME_SCRAMBLED) return kNotScrambled;
        frame = waiting.first(sizeof(FRAME_HEADER) + header.body_length);
        // The frame is passed over before it is checked, so after a damaged one the search goes on
        // behind it.
        m_Begin += frame.size();
        return FrameCodec::Unscramble(frame) ? kFrame : kDamaged;
    }
    return kNothing;
}

void FrameBuffer::Clear() { m_Begin = m_End = 0; }
