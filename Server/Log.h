#pragma once

// What a running server says to whoever started it, one line a call, to standard output (1) or error (2). It never
// waits for its reader, and fills no disk whatever clients do.
[[gnu::format(printf, 2, 3)]] void Log(int descriptor, const char* format, ...);
