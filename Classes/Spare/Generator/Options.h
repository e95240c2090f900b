#pragma once

// A parser of command lines in the manner of getopt, for hosts whose C library has none with long options.
//
// Each call returns the next option, '?' for a faulty one, and -1 at the end; the other words have then been moved
// behind the options and begin at zg_optind. In optstring a colon follows a letter that takes an argument, two where
// the argument may be left out. It may begin with + (stop at the first other word) or - (return other words as option
// 1), and then with a colon (no messages, and ':' for a missing argument).

namespace zavgo {

enum { ZG_NO_ARGUMENT = 0, ZG_REQUIRED_ARGUMENT = 1, ZG_OPTIONAL_ARGUMENT = 2 };

// A table of long options ends with a null name. An option may be shortened as long as only one name begins that way.
struct zg_option {
    const char* name;
    int has_arg;
    int* flag;  // when not null, val is stored there and 0 is returned
    int val;
};

inline char* zg_optarg;
inline int zg_optind = 1;    // the next word; 0 begins another command line
inline int zg_opterr = 1;    // 0: no messages
inline int zg_optopt = '?';  // the faulty option

int zg_getopt(int argc, char* argv[], const char* optstring);
int zg_getopt_long(int argc, char* argv[], const char* optstring, const zg_option options[], int* index);

}  // namespace zavgo
