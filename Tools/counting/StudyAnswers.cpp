#include "StudyAnswers.h"

#include <cstring>
#include <memory>
#include <random>

#include "StudyOperations.h"
#include "boards/CountedBoard.h"

namespace {

constexpr size_t kQuestions = 300, kSteps = 3;  // calls of one operation on one board

// Takes eight bytes at a time, because there are two megabytes to hash after each step.
uint64_t Mixed(uint64_t hash, const void* data, size_t size) {
    for (const char* byte = static_cast<const char*>(data); size > 0;) {
        uint64_t word = 0;
        const size_t taken = std::min(size, sizeof word);
        std::memcpy(&word, byte, taken);
        hash = (hash ^ word) * 0x9e3779b97f4a7c15;
        hash ^= hash >> 32;
        byte += taken;
        size -= taken;
    }
    return hash;
}

// Marks random points in what the callers of a study fill and a run leaves empty: the scratch masks, and the points
// that were taken off or changed.
void Mark(CBadukCalcStudy& study) {
    std::mt19937 random(9);
    for (const int p : study.Points()) {
        study.m_CheckMask[random() % 8][p] = study.m_ShapeMask[random() % 8][p] = 1;
        study.m_PreDeleteCheckMap[p] = random() % 8 == 0;
        study.m_LastChangeMap[p] = random() % 8 == 0;
        study.m_DiffMap[p] = random() % 4 == 0;
    }
}

// Each step begins with the study as the run has left it. Questions change nothing but the scratch masks.
uint32_t Ask(const StudyOperation& operation, CBadukCalcStudy& study, const CBadukCalcStudy& kept) {
    uint64_t hash = 0;
    std::mt19937 random(7);
    size_t all = 1;
    for (const char kind : operation.kinds) all *= Choices(kept, kind).size();
    const size_t most = operation.step ? kSteps : kQuestions;
    for (size_t call = 0; call < std::min(all, most); ++call) {
        std::vector<int> numbers;
        size_t rest = all > most ? random() : call;
        for (const char kind : operation.kinds) {
            const auto choices = Choices(kept, kind);
            numbers.push_back(choices[rest % choices.size()]);
            rest /= choices.size();
        }
        for (const int answer : operation.call(study, numbers)) hash = Mixed(hash, &answer, sizeof answer);
        if (!operation.step) continue;
        hash = Mixed(hash, study.m_BadukPan.m_Stone, sizeof study.m_BadukPan.m_Stone);
        hash = Mixed(hash, static_cast<const BadukCalcFindings*>(&study), sizeof(BadukCalcFindings));
        hash = Mixed(hash, static_cast<const BadukCalcNotes*>(&study), sizeof(BadukCalcNotes));
        study = kept;
    }
    hash = Mixed(hash, study.m_CheckMask, sizeof study.m_CheckMask);  // questions may leave these marked
    hash = Mixed(hash, study.m_ShapeMask, sizeof study.m_ShapeMask);
    study = kept;
    return static_cast<uint32_t>(hash >> 32);
}

}  // namespace

std::vector<std::string> AskAll(const std::vector<std::string>& boards) {
    const std::vector<StudyOperation> operations = StudyOperations();
    std::vector<std::string> lines;
    for (const StudyOperation& operation : operations) lines.push_back(operation.name);
    const auto study = std::make_unique<CBadukCalcStudy>(), kept = std::make_unique<CBadukCalcStudy>();
    CBadukEngine rules;
    for (const std::string& board : boards) {
        SetBoard(rules, board);
        Count(*study, rules);
        Mark(*study);
        *kept = *study;
        for (size_t i = 0; i < operations.size(); ++i) {
            char number[10];
            std::snprintf(number, sizeof number, " %08x", Ask(operations[i], *study, *kept));
            lines[i] += number;
        }
    }
    return lines;
}

StudyAnswers ReadStudyAnswers(std::istream& in) {
    StudyAnswers read;
    bool draws = false;
    for (std::string line; std::getline(in, line);) {
        const bool row = !line.empty() && line.find_first_not_of("XO. ") == std::string::npos;
        if (row && !draws) read.boards.emplace_back();
        if (row) read.boards.back() += line + "\n";
        if (!row && !line.empty() && line[0] != '#') read.lines.push_back(line);
        draws = row;
    }
    return read;
}

std::string StudyAnswers::Print() const {
    std::string text =
        "# What every operation of a study answers on these boards. build/count --answers FILE writes it anew.\n";
    for (const std::string& board : boards) text += "\n" + board;
    text += "\n";
    for (const std::string& line : lines) text += line + "\n";
    return text;
}
