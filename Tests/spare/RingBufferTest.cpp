/*
 * Runs 3000 random steps on a ring buffer and on a plain string side by side, and compares results
 * and sizes. The capacity of 7 makes the ring wrap often, and the fixed seed makes a failing turn
 * repeatable.
 */
#include "Spare/Net/RingBuffer.h"

#include <gtest/gtest.h>

#include <random>

TEST(RingBuffer, GivesBackWhatAPlainQueueWould) {
    constexpr int kCapacity = 7;
    CMyBuffer ring;
    EXPECT_FALSE(ring.EnQue("a", 1));
    ring.CreateBuffer(kCapacity);
    std::string queue;
    std::mt19937 random(1);
    for (int turn = 0; turn < 3000; ++turn) {
        // From -1 to 8, so negative, empty and oversized requests all occur.
        const int n = static_cast<int>(random() % 10) - 1, held = static_cast<int>(queue.size());
        std::string bytes(std::max(n, 0), 0);
        for (char& byte : bytes) byte = static_cast<char>(random());
        switch (random() % 5) {
            case 0:
                // Dropping succeeds whenever something is held: with 3 bytes, dropping 8 empties
                // the ring.
                ASSERT_EQ(ring.DeQue(n), held > 0);
                queue.erase(0, bytes.size());
                break;
            case 1:
                ASSERT_EQ(ring.DeQue(bytes.data(), n), n >= 1 && n <= held);
                // Reading is all or nothing: with 3 bytes held, a request for 4 takes none.
                if (n > held) break;
                ASSERT_TRUE(queue.starts_with(bytes));
                queue.erase(0, bytes.size());
                break;
            case 2:
                // The byte is written in place first, and EnQueSize then makes it count.
                if (held < kCapacity) queue += *ring.WritePoint() = 'w';
                ASSERT_EQ(ring.EnQueSize(1), held < kCapacity);
                break;
            default:
                ASSERT_EQ(ring.EnQue(bytes.data(), n), n >= 1 && held + n <= kCapacity);
                if (held + n <= kCapacity) queue += bytes;
        }
        ASSERT_EQ(ring.size(), std::ssize(queue));
    }
    ring.DestroyBuffer();
    EXPECT_FALSE(ring.DeQue(1) || ring.EnQueSize(1));
}
