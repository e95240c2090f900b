/*
 * Checks the way of a message through the network layer, from typed fields to a frame, to
 * scrambled bytes and back. MakeFrame builds a plain frame, Scramble mixes it with a sequence
 * number, and a scrambled frame must pass Unscramble before Open can read it. FrameBuffer does
 * that step itself while it cuts a byte stream into frames, so what Next hands out goes straight
 * to Open. The random tests use fixed seeds, so a failure can be repeated. The last test covers
 * the limited stock of buffers that CCommMsg objects share.
 */
#include "Net/FrameCodec.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstring>
#include <random>

#include "Net/CommMsg.h"

namespace {

std::vector<char> RandomBody(std::mt19937& random, std::size_t size) {
    std::vector<char> body(size);
    for (char& byte : body) byte = static_cast<char>(random());
    return body;
}

// The result is still plain. Tests that need the form sent over the wire call Scramble on it.
std::vector<char> Frame(int id, const std::vector<char>& body, bool compress = false) {
    return FrameCodec::MakeFrame(id, body.data(), body.size(), compress);
}

// A compressed frame whose body grows to `size` zeros, although its header says `claimed`
std::vector<char> Inflating(std::size_t size, std::size_t claimed) {
    // Zeros compress so well that a huge body fits a small frame. The claim is written over the
    // finished header, so it can disagree with what the stream really holds.
    auto frame = Frame(7, std::vector<char>(size), true);
    const auto claim = static_cast<std::uint32_t>(claimed);
    std::memcpy(frame.data() + offsetof(FRAME_HEADER, plain_length), &claim, sizeof(claim));
    return frame;
}

}  // namespace

TEST(FrameCodec, ScramblingIsUndoneAndEveryChangedByteIsNoticed) {
    std::mt19937 random(1);
    for (const std::size_t size : {0, 1, 2, 255, 15979}) {
        for (const int sequence : {1, 159, 256, 65535}) {
            const auto body = RandomBody(random, size);
            // The ids are 65534 and 65535, at the top of 16 bits, where a signed read would make
            // them negative. Sequence 159 gives 65535 - 0, and 256 gives 65535 - 1.
            const auto plain = Frame(65535 - sequence % 3, body);
            auto wire = plain;
            FrameCodec::Scramble(wire, static_cast<std::uint16_t>(sequence));

            // Unscramble works in place, so it gets a copy and wire stays intact for the damage
            // loop below.
            auto read = wire;
            ASSERT_TRUE(FrameCodec::Unscramble(read));
            const auto msg = FrameCodec::Open(read);
            ASSERT_TRUE(msg);
            EXPECT_EQ(msg->id, 65535 - sequence % 3);
            EXPECT_EQ(msg->body, body);

            // A change must be noticed in the id, in the body and, if there is none, in the sequence number's low byte.
            // Sequence numbers that are 256 apart share their keys, so the high byte does not matter.
            std::vector<std::size_t> places = {offsetof(FRAME_HEADER, id), offsetof(FRAME_HEADER, id) + 1};
            // The step limits the work for long bodies: 15979 bytes give a step of 2283 and 7
            // places, while 2 bytes give a step of 1 and both places.
            for (std::size_t i = 0; i < size; i += 1 + size / 7) places.push_back(sizeof(FRAME_HEADER) + i);
            if (size == 0) places.push_back(offsetof(FRAME_HEADER, sequence));
            for (const std::size_t place : places) {
                // Starts at 1 because XOR with 0 changes nothing; 1 to 255 turn the byte into each
                // of its other values.
                for (int change = 1; change < 256; ++change) {
                    auto damaged = wire;
                    damaged[place] = static_cast<char>(damaged[place] ^ change);
                    ASSERT_FALSE(FrameCodec::Unscramble(damaged)) << "size " << size << " byte " << place;
                }
            }
        }
    }
}

TEST(FrameCodec, InflatesUpToTheLimitAndRefusesDamagedStreams) {
    // Yields the size of the opened body, or -1 for a refused frame, so that a refusal differs
    // from an empty body.
    const auto opened = [](const std::vector<char>& frame) {
        const auto msg = FrameCodec::Open(frame);
        return msg ? static_cast<long>(msg->body.size()) : -1;
    };
    EXPECT_EQ(opened(Inflating(PLAIN_BODY_MAX, PLAIN_BODY_MAX)), 419980);
    EXPECT_EQ(opened(Inflating(PLAIN_BODY_MAX + 1, PLAIN_BODY_MAX + 1)), -1);
    // The claim is an upper bound and not an exact size: a stream that ends earlier is accepted
    // with the 5000 bytes it has.
    EXPECT_EQ(opened(Inflating(5000, 0xFFFFFFFF)), 5000);
    EXPECT_EQ(opened(Inflating(5000, 4999)), -1) << "grows beyond what its header says";

    // Cut in two steps. First body_length still counts the 3 lost bytes, so the lengths disagree.
    // Then body_length is corrected, and only the incomplete compressed stream is left as a reason
    // to refuse.
    auto cut = Inflating(5000, 5000);
    cut.resize(cut.size() - 3);
    EXPECT_EQ(opened(cut), -1) << "shorter than its header says";
    const auto length = static_cast<std::uint32_t>(cut.size() - sizeof(FRAME_HEADER));
    std::memcpy(cut.data() + offsetof(FRAME_HEADER, body_length), &length, sizeof(length));
    EXPECT_EQ(opened(cut), -1) << "an unfinished stream";
}

// What a server may send, in any mixture and cut anywhere, arrives in order, whole and once.
TEST(FrameBuffer, HundredThousandMixedFramesArriveInOrder) {
    std::mt19937 random(2);
    // Both ends are included: upTo(3) == 0 is true once in 4 draws, upTo(9) == 0 once in 10.
    const auto upTo = [&](std::size_t n) { return random() % (n + 1); };
    FrameBuffer buffer(SERVER_BODY_MAX);
    std::vector<char> wire;
    std::uint32_t sent = 0, arrived = 0;
    std::uint16_t sequence = 0;

    const auto next = [&](bool compress) {
        // About one body in 1000 may be as long as the server limit allows, one in 10 of the
        // others has up to 3000 extra bytes, and the rest up to 100. The 4 taken off leave room
        // for the number in front.
        const std::size_t size = upTo(999) == 0 ? upTo(SERVER_BODY_MAX - 4) : upTo(9) == 0 ? upTo(3000) : upTo(100);
        std::vector<char> body(4 + size, static_cast<char>(sent));
        std::memcpy(body.data(), &sent, 4);
        // The number is raised only here, after the body has been filled from it. Whoever drops
        // the frame must lower it again.
        return Frame(static_cast<int>(sent++ % 3000 + 15), body, compress);
    };
    // A failed ASSERT leaves only this lambda, which is why the main loop also asks
    // HasFatalFailure.
    const auto take = [&](const ReceivedMsg& msg) {
        std::uint32_t number = 0;
        ASSERT_GE(msg.body.size(), 4u);
        std::memcpy(&number, msg.body.data(), 4);
        ASSERT_EQ(number, arrived);
        ASSERT_EQ(msg.id, static_cast<int>(number % 3000 + 15));
        ASSERT_EQ(msg.body, [&] {
            std::vector<char> body(msg.body.size(), static_cast<char>(number));
            std::memcpy(body.data(), &number, 4);
            return body;
        }());
        ++arrived;
    };

    while (sent < 100000 && !HasFatalFailure()) {
        std::vector<char> frame = next(upTo(3) == 0);
        if (upTo(9) == 0 && frame.size() < 5000) {
            std::vector<char> frames = frame;
            // The bundle's head: the number of frames, which starts at 1 for the frame already
            // there, and their length in bytes, filled in after the loop.
            std::int32_t head[2] = {1, 0};
            for (; head[0] < 8 && frames.size() < 50000; ++head[0]) {
                const auto more = next(upTo(1) == 0);
                if (frames.size() + more.size() > SERVER_BODY_MAX - sizeof(head)) {
                    --sent;  // does not fit: the same number goes out again
                    break;
                }
                frames.insert(frames.end(), more.begin(), more.end());
            }
            head[1] = static_cast<std::int32_t>(frames.size());
            std::vector<char> body(reinterpret_cast<char*>(head), reinterpret_cast<char*>(head + 2));
            body.insert(body.end(), frames.begin(), frames.end());
            frame = Frame(MSG_BUNDLE, body, upTo(1) == 0);
        }
        // Only the outer frame is scrambled. Those inside a bundle stay plain, because OpenBundle
        // reads them from a body that has already been unscrambled.
        FrameCodec::Scramble(frame, ++sequence);
        wire.insert(wire.end(), frame.begin(), frame.end());
        // Gathers many frames before delivery, so that one read can span several. The second
        // condition delivers the rest once the last number is out.
        if (wire.size() < 200000 && sent < 100000) continue;

        for (std::size_t used = 0; used < wire.size();) {
            const auto space = buffer.Space();
            ASSERT_FALSE(space.empty());
            // One read in 5 is tiny, 1 to 41 bytes, so that headers are cut as well. At least 1
            // byte is taken each time, so the loop always moves on.
            const std::size_t n =
                std::min({upTo(4) == 0 ? 1 + upTo(40) : 1 + upTo(150000), space.size(), wire.size() - used});
            std::memcpy(space.data(), wire.data() + used, n);
            buffer.Received(n);
            used += n;
            std::span<char> got;
            FrameBuffer::Result result;
            // One read may complete several frames, so Next is asked until it has no more. The got
            // span is only a view, so each frame is opened before the next call.
            while ((result = buffer.Next(got)) == FrameBuffer::kFrame) {
                auto msg = FrameCodec::Open(got);
                ASSERT_TRUE(msg);
                if (msg->id == MSG_BUNDLE) {
                    FrameCodec::OpenBundle(*msg, take);
                } else {
                    take(*msg);
                }
            }
            ASSERT_EQ(result, FrameBuffer::kNothing);
        }
        wire.clear();
    }
    // Compared with sent and not with 100000, because a last bundle may carry the count past it.
    EXPECT_EQ(arrived, sent);
}

TEST(FrameBuffer, SkipsGarbageAndTellsWhyAConnectionMustEnd) {
    const std::vector<char> body(30, 'x');
    const auto scrambled = [](std::vector<char> frame) {
        FrameCodec::Scramble(frame, 3);
        return frame;
    };
    const auto good = scrambled(Frame(9, body));
    auto damaged = good;
    damaged[25] ^= 1;
    auto noisy = good;
    // These bytes must be skipped without losing the frame behind them.
    noisy.insert(noisy.begin(), {'\x7F', 'x', 'w', '\x7F'});
    const std::vector<char> largest = scrambled(Frame(9, std::vector<char>(SERVER_BODY_MAX)));
    const std::vector<char> tooLong = scrambled(Frame(9, std::vector<char>(SERVER_BODY_MAX + 1)));

    const struct {
        const char* name;
        std::vector<char> bytes;
        FrameBuffer::Result result;
    } cases[] = {
        {"good", good, FrameBuffer::kFrame},
        {"bytes in front that start no frame", noisy, FrameBuffer::kFrame},
        {"last byte missing", {good.begin(), good.end() - 1}, FrameBuffer::kNothing},
        {"not scrambled", Frame(9, body), FrameBuffer::kNotScrambled},
        {"damaged", damaged, FrameBuffer::kDamaged},
        {"the longest body", largest, FrameBuffer::kFrame},
        {"a longer one, as soon as its header is there",
         {tooLong.begin(), tooLong.begin() + 20},
         FrameBuffer::kTooLong},
    };
    for (const auto& test : cases) {
        FrameBuffer buffer(SERVER_BODY_MAX);
        // Copies without a check, so the first Space of a new buffer must hold the largest frame
        // that is allowed, header included.
        std::memcpy(buffer.Space().data(), test.bytes.data(), test.bytes.size());
        buffer.Received(test.bytes.size());
        std::span<char> frame;
        EXPECT_EQ(buffer.Next(frame), test.result) << test.name;
    }
}

TEST(CommMsg, TwentyMessagesAtATimeAndNoBufferIsEverOverrun) {
    std::vector<std::unique_ptr<CCommMsg>> held;
    // Each message built with an id holds one buffer for as long as it lives. With kBuffers of
    // them alive, the late one gets none, and its Push must do nothing.
    for (int i = 0; i < CMsgBuffer::kBuffers; ++i) held.push_back(std::make_unique<CCommMsg>(i));
    CCommMsg late;
    EXPECT_FALSE(late.SetHeader(1));
    late.Push(std::int64_t{5});
    EXPECT_TRUE(late.Frame().empty());

    held.pop_back();
    ASSERT_TRUE(late.SetHeader(1)) << "a buffer came back";
    const std::vector<char> large(CMsgBuffer::kBufferSize, 'a');
    // The data alone is as long as a whole buffer, so the number after it shows that the message
    // grows and loses nothing.
    late.PushData(large.data(), static_cast<int>(large.size()));
    late.Push(std::int32_t{77});
    const auto msg = FrameCodec::Open(late.Frame());
    ASSERT_TRUE(msg);
    ASSERT_EQ(msg->body.size(), large.size() + 4);
    EXPECT_EQ(msg->body[large.size()], 77);
}
