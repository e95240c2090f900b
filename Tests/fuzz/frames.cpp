// Whatever bytes a server sends: as a stream that is cut anywhere, and as the content of a frame that was unscrambled.

#include <algorithm>
#include <cstdint>
#include <cstring>
#include <span>
#include <vector>

#include "Net/FrameCodec.h"
#include "Net/MessageIds.h"

static void Open(std::span<const char> frame) {
    const auto msg = FrameCodec::Open(frame);
    if (!msg) return;
    if (msg->body.size() > PLAIN_BODY_MAX) __builtin_trap();
    if (msg->id == MSG_BUNDLE) {
        FrameCodec::OpenBundle(*msg, [](const ReceivedMsg& inner) {
            if (inner.body.size() > PLAIN_BODY_MAX) __builtin_trap();
        });
    }
}

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    if (size < 2) return 0;
    const std::size_t step = 1 + data[0];
    const std::span<const char> bytes(reinterpret_cast<const char*>(data) + 1, size - 1);
    Open(bytes);

    FrameBuffer buffer(SERVER_BODY_MAX);
    for (std::size_t used = 0; used < bytes.size();) {
        const auto space = buffer.Space();
        const std::size_t n = std::min({step, space.size(), bytes.size() - used});
        if (n == 0) __builtin_trap();  // a full buffer without a frame would stand still for ever
        std::memcpy(space.data(), bytes.data() + used, n);
        buffer.Received(n);
        used += n;
        std::span<char> frame;
        FrameBuffer::Result result;
        while ((result = buffer.Next(frame)) == FrameBuffer::kFrame) Open(frame);
        if (result != FrameBuffer::kNothing) return 0;
    }
    return 0;
}
