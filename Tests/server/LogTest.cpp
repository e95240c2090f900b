/*
 * Checks that logging neither blocks on a full pipe nor fails on one without a reader, and that a
 * day of heavy logging stays below 100 MB. Both tests move the clock by hand, an hour at a time,
 * because the log's limit starts afresh with the next hour.
 */
#include "Server/Log.h"

#include <fcntl.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>

#include "Engine/Clock.h"

TEST(Log, NeverWaitsForItsReader) {
    // The last Log writes to a pipe whose reading end is closed, and by default SIGPIPE would end
    // the test process there.
    std::signal(SIGPIPE, SIG_IGN);
    Clock::TakeInHand();
    Clock::Step(3600);
    int ends[2];
    ASSERT_EQ(::pipe(ends), 0);
    for (int i = 0; i < 5000; ++i) Log(ends[1], "line %d of many that nobody reads", i);
    char first[27]{};
    ASSERT_EQ(::read(ends[0], first, 26), 26);
    EXPECT_STREQ(first + 20, "line 0");  // after the date and time
    ::close(ends[0]);
    Log(ends[1], "and now nobody can");
    ::close(ends[1]);
}

TEST(Log, ADaysMessagesDoNotFillTheDisk) {
    Clock::TakeInHand();
    std::FILE* file = std::tmpfile();
    const int descriptor = ::fileno(file);
    for (int hour = 0; hour < 24; ++hour) {
        Clock::Step(3600);
        const off_t before = ::lseek(descriptor, 0, SEEK_END);
        // A message has at least 900 characters, so an hour asks for 9 MB and the day for 216 MB,
        // more than twice what the test allows.
        for (int i = 0; i < 10'000; ++i) Log(descriptor, "%900d", i);
        EXPECT_GT(::lseek(descriptor, 0, SEEK_END), before) << "it goes on with the next hour";
    }
    EXPECT_LT(::lseek(descriptor, 0, SEEK_END), 100'000'000);
    std::fclose(file);
    Clock::Step(3600);  // in the next hour, other tests can use the log again
}
