/*
 * Runs numbered pieces of work in forked processes and gathers their entries through temporary
 * files. The parent starts all workers before it waits for the first, and reads each file only
 * after its worker has ended. When a worker fails, the others are still waited for before the
 * exception is thrown.
 */
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <fstream>
#include <iterator>
#include <map>
#include <sstream>
#include <stdexcept>

#include "Parts.h"

// Worker w does the pieces w, w + processes ... and writes a line for every entry: piece, name, value.
std::vector<Entry> Share(int pieces, const std::function<std::vector<Entry>(int)>& work) {
    std::vector<std::pair<pid_t, FILE*>> workers;
    // Text still in a buffer would be copied by fork, and a worker could print it again.
    std::fflush(nullptr);
    for (int w = 0; w < processes; ++w) {
        FILE* file = std::tmpfile();
        const pid_t process = file ? fork() : -1;
        if (process < 0) throw std::runtime_error("cannot start another process");
        if (process > 0) {
            workers.emplace_back(process, file);
            continue;
        }
        int status = 0;
        try {
            for (int piece = w; piece < pieces; piece += processes) {
                for (const auto& [name, value] : work(piece)) {
                    std::fprintf(file, "%d\t%s\t%s\n", piece, name.c_str(), value.c_str());
                }
            }
        } catch (const std::exception& error) {
            std::fprintf(stderr, "fingerprint: %s\n", error.what());
            status = 1;
        }
        // _exit writes out no buffers, so this has to be done by hand.
        std::fflush(file);
        _exit(status);
    }
    std::map<int, std::vector<Entry>> done;
    bool failed = false;
    for (const auto& [process, file] : workers) {
        int status = 0;
        waitpid(process, &status, 0);
        failed |= status != 0;
        // Parent and worker share one file position, which the worker has left at the end.
        std::rewind(file);
        std::string text;
        for (int c; (c = std::fgetc(file)) != EOF;) text += static_cast<char>(c);
        std::fclose(file);
        std::istringstream lines(text);
        int piece;
        // get() takes the tab after the piece number. A name may hold spaces, but no tab or line
        // break.
        for (Entry entry; lines >> piece && lines.get() && std::getline(lines, entry.name, '\t') &&
                          std::getline(lines, entry.value);) {
            done[piece].push_back(entry);
        }
    }
    if (failed) throw std::runtime_error("a process has failed");
    std::vector<Entry> all;
    // The map sorts by piece: four workers deliver 0, 4, 8, then 1, 5, 9 and so on, and they come
    // out as 0, 1, 2.
    for (const auto& [piece, entries] : done) all.insert(all.end(), entries.begin(), entries.end());
    return all;
}
