// make_pictures: draws the app's pictures into a folder, checks that every picture the code names is there, and shows
// them.
#include "Pictures.h"
#include "Sheet.h"

#include <algorithm>
#include <atomic>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <mutex>
#include <regex>
#include <set>
#include <sstream>
#include <thread>

namespace fs = std::filesystem;

// "{1..4}" and "{kor,eng}" in a path stand for one row each; "$" in the other columns for what stood in the braces.
static void Expand(Picture row, std::vector<Picture>& out) {
    // One call resolves the first pair of braces and calls itself for the rest, so
    // "{1..2}/{a,b}.webp" gives four rows. A path without braces ends the recursion.
    const size_t open = row.path.find('{'), close = row.path.find('}');
    if (open == std::string::npos) {
        out.push_back(row);
        return;
    }
    const std::string inside = row.path.substr(open + 1, close - open - 1);
    std::vector<std::string> words;
    const size_t dots = inside.find("..");
    if (dots != std::string::npos) {
        const std::string first = inside.substr(0, dots);
        // Both ends belong to the range.
        for (int i = std::stoi(first); i <= std::stoi(inside.substr(dots + 2)); ++i) {
            std::string number = std::to_string(i);
            // A first number with a leading zero sets the width for all: "{01..12}" gives 01, 02
            // and so on to 12. The min keeps the count of zeros from wrapping below zero once a
            // number is longer than the first.
            if (first.size() > 1 && first[0] == '0')
                number.insert(0, first.size() - std::min(first.size(), number.size()), '0');
            words.push_back(number);
        }
    } else {
        std::istringstream list(inside);
        for (std::string word; std::getline(list, word, ',');) words.push_back(word);
    }
    for (const std::string& word : words) {
        Picture one = row;
        // Every "$" takes the word of the first braces, so none is left for a second pair. The
        // search goes on behind the inserted word, so a "$" within the word is not replaced again.
        one.path.replace(open, close - open + 1, word);
        for (std::string* text : {&one.drawing, &one.inks})
            for (size_t at = 0; (at = text->find('$', at)) != std::string::npos; at += word.size())
                text->replace(at, 1, word);
        Expand(one, out);
    }
}

std::vector<Picture> LoadTable(const std::string& file) {
    std::ifstream in(file);
    std::vector<Picture> all;
    std::string line, group;
    // The first line holds the column heads and is dropped, hence the count from 2 in the
    // messages.
    std::getline(in, line);
    for (int number = 2; std::getline(in, line); ++number) {
        // Headings start with ';' as well, so they must be read before the next line skips
        // comments. A group holds for all rows down to the next heading.
        if (line.starts_with("; --- ")) group = line.substr(6);
        if (line.empty() || line[0] == ';') continue;
        std::istringstream cells(line);
        Picture row;
        row.group = group;
        std::string width, height;
        std::getline(cells, row.path, '\t');
        std::getline(cells, width, '\t');
        std::getline(cells, height, '\t');
        std::getline(cells, row.drawing, '\t');
        std::getline(cells, row.inks, '\t');
        // atof gives 0 for an empty cell or one without a number, which the check below then
        // reports.
        row.width = std::atof(width.c_str());
        row.height = std::atof(height.c_str());
        if (row.width <= 0 || row.height <= 0 || row.drawing.empty()) {
            std::cerr << file << ":" << number << ": a row needs a path, a width, a height and a drawing\n";
            std::exit(1);
        }
        Expand(row, all);
    }
    return all;
}

// The first word of the drawing column picks the function, and the whole column goes to Words. An
// unknown name ends the program, so Draw calls this before it starts its threads.
std::string SvgOf(const Picture& picture, const Drawings& drawings) {
    const std::string name = picture.drawing.substr(0, picture.drawing.find(' '));
    const auto found = drawings.find(name);
    if (found == drawings.end()) {
        std::cerr << "pictures: " << picture.path << " asks for the drawing \"" << name << "\", which does not exist\n";
        std::exit(1);
    }
    Svg svg(picture.width, picture.height);
    found->second(svg, Words(picture.drawing));
    return svg.Text();
}

// Measured in design units, not pixels: 720 x 1280 counts as a photo, 600 x 600 does not. Only the
// WebP packer makes use of it, to choose lossy over lossless.
static bool IsPhoto(const Picture& picture) { return picture.width * picture.height > 400000; }

// Draws what has changed since the last run. <folder>/.pictures tells what that run has drawn.
static int Draw(const std::vector<Picture>& pictures, const Drawings& drawings, const std::string& folder) {
    // The stamp file is split at white space, so a picture's path must not contain any.
    std::map<std::string, std::string> before, after;
    std::ifstream old(folder + "/.pictures");
    for (std::string path, stamp; old >> path >> stamp;) before[path] = stamp;

    // Points into the caller's list, which must stay unchanged until the workers are joined.
    struct Job {
        const Picture* picture;
        std::string svg;
    };
    std::vector<Job> jobs;
    for (const Picture& picture : pictures) {
        std::string svg = SvgOf(picture, drawings);
        // The stamp covers the SVG text only: a change in Render or Pack alone redraws nothing.
        // Another suffix here changes all stamps and so draws every picture anew.
        const std::string stamp = std::to_string(std::hash<std::string>{}(svg + "/1"));
        after[picture.path] = stamp;
        // The file must exist too, so a deleted picture comes back. For a new path the lookup adds
        // an empty entry to before; the clean-up below passes over it because the path is in after
        // as well.
        if (before[picture.path] == stamp && fs::exists(folder + "/" + picture.path)) continue;
        // Folders are made here, on one thread, because Pack only opens the file.
        fs::create_directories(fs::path(folder + "/" + picture.path).parent_path());
        jobs.push_back({&picture, std::move(svg)});
    }
    // The largest go first, so that no long job starts last and runs on while the other threads
    // stand idle.
    std::sort(jobs.begin(), jobs.end(), [](const Job& a, const Job& b) {
        return a.picture->width * a.picture->height > b.picture->width * b.picture->height;
    });
    // The counter hands each index to exactly one worker, so the jobs need no lock.
    std::atomic<size_t> next{0};
    std::atomic<bool> failed{false};
    std::vector<std::thread> workers;
    // hardware_concurrency may return 0 when the number is not known; one worker is the least.
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
        workers.emplace_back([&] {
            for (size_t at; (at = next++) < jobs.size();) {
                const Picture& picture = *jobs[at].picture;
                if (!Pack(Render(jobs[at].svg, picture.width, picture.height, 2), folder + "/" + picture.path,
                          IsPhoto(picture))) {
                    std::cerr << "pictures: cannot write " << folder << "/" << picture.path << "\n";
                    failed = true;
                }
            }
        });
    for (std::thread& worker : workers) worker.join();
    // Leaving here keeps the old stamps, so the next run tries all the changed pictures again.
    // Nothing is removed either.
    if (failed) return 1;
    // Only files that the last run listed are removed, so anything else in the folder stays.
    for (const auto& [path, stamp] : before)
        if (!after.count(path)) fs::remove(folder + "/" + path);
    std::ofstream stamps(folder + "/.pictures");
    for (const auto& [path, stamp] : after) stamps << path << " " << stamp << "\n";
    std::cout << "pictures: " << jobs.size() << " of " << pictures.size() << " drawn\n";
    return 0;
}

// Every quoted picture name in the sources must be in the table; one with %d or %s must fit at least one row.
static int Check(const std::vector<Picture>& pictures, const std::string& sources) {
    std::set<std::string> known;
    for (const Picture& picture : pictures) known.insert(picture.path);
    const auto fits = [&](const std::string& name) {
        if (known.count(name)) return true;
        // A name without a folder may be the tail of any path: "coin.webp" fits "lobby/coin.webp".
        // One with a slash must match a whole path.
        if (name.find('%') == std::string::npos) {
            // The end of a name that is joined at run time.
            return name.find('/') == std::string::npos &&
                   std::any_of(known.begin(), known.end(),
                               [&](const std::string& path) { return path.ends_with(name); });
        }
        // Dots are escaped first, before pattern text with dots of its own is added.
        // "flags/%03d.webp" becomes "flags/[0-9]+\.webp" and fits "flags/012.webp"; the optional
        // start lets leading folders be left out.
        std::string pattern = std::regex_replace(name, std::regex("\\."), "\\.");
        pattern = std::regex_replace(pattern, std::regex("%[0-9]*[diu]"), "[0-9]+");
        pattern = std::regex_replace(pattern, std::regex("%s"), "[^/]*");
        const std::regex expression("(.*/)?" + pattern);
        return std::any_of(known.begin(), known.end(),
                           [&](const std::string& path) { return std::regex_match(path, expression); });
    };
    int missing = 0;
    // Names with white space or another ending are not seen as pictures.
    const std::regex quoted("\"([^\"\\s]+\\.(?:webp|png|jpg))\"");
    if (!fs::exists(sources)) return 0;
    for (const auto& entry : fs::recursive_directory_iterator(sources)) {
        const std::string ending = entry.path().extension();
        if (ending != ".cpp" && ending != ".h") continue;
        std::ifstream in(entry.path());
        std::string line;
        for (int number = 1; std::getline(in, line); ++number)
            for (std::sregex_iterator found(line.begin(), line.end(), quoted), end; found != end; ++found)
                if (!fits((*found)[1])) {
                    // The search goes on after a miss, so one run reports every missing name.
                    std::cerr << entry.path().string() << ":" << number << ": error: no picture \"" << (*found)[1]
                              << "\" in Assets/pictures.tsv\n";
                    ++missing;
                }
    }
    return missing ? 1 : 0;
}

int main(int count, char** values) {
    const std::vector<std::string> args(values + 1, values + count);
    const auto usage = [] {
        std::cerr
            << "usage: make_pictures ASSETS draw FOLDER        draw what changed into FOLDER\n"
               "       make_pictures ASSETS check SOURCES      every picture named in SOURCES must exist\n"
               "       make_pictures ASSETS contrast           texts must stand out from the pictures they lie on\n"
               "       make_pictures ASSETS sheet WORD FILE    a contact sheet of the rows that hold WORD\n"
               "       make_pictures ASSETS sheets FOLDER      a contact sheet of each group of the table\n"
               "       make_pictures ASSETS compose LAYOUT FILE  a screen put together from a layout file\n";
        return 2;
    };
    if (args.size() < 2) return usage();
    // The palette comes before any drawing runs, because the drawings look up their colours in it
    // through Tone.
    LoadPalette(args[0] + "/palette.tsv");
    const std::vector<Picture> pictures = LoadTable(args[0] + "/pictures.tsv");
    Drawings drawings;
    for (auto add : {AddControls, AddBoards, AddScreens, AddTitle, AddSigns, AddFaces, AddAnimals, AddFlags, AddBadges,
                     AddGame, AddLobby, AddPopups})
        add(drawings);

    const std::string& task = args[1];
    // A task with the wrong number of arguments matches none of these lines and falls through to
    // the usage text, which returns 2; Draw and Check return 1 when they fail.
    if (task == "draw" && args.size() == 3) return Draw(pictures, drawings, args[2]);
    if (task == "check" && args.size() == 3) return Check(pictures, args[2]);
    if (task == "contrast" && args.size() == 2) return CheckContrast(pictures, drawings);
    if (task == "sheet" && args.size() == 4) return MakeSheet(pictures, drawings, args[2], args[3]);
    if (task == "sheets" && args.size() == 3) return MakeSheets(pictures, drawings, args[2]);
    if (task == "compose" && args.size() == 4) return Compose(pictures, drawings, args[2], args[3]);
    return usage();
}
