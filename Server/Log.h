#pragma once

// Writes one line to the log of a running server, on standard output (1) or standard error (2). It never waits for its
// reader, and does not fill the disk, whatever clients do.
[[gnu::format(printf, 2, 3)]] void Log(int descriptor, const char* format, ...);
