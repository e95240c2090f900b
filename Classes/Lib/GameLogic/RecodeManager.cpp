/*
 * Stores games as numbered files, one set per name, and keeps a list of their headers in memory.
 * Refresh builds the list and the next free number from the file names. Append writes a record
 * under that number, and Save_File fills a record from the engine before passing it to Append.
 * Loading goes back to the file, because the list holds no moves. Init must open a set before
 * anything can be added. Deleting a single record renames its neighbours, then derives the next
 * number from the files again.
 */
#include "GameLogic/RecodeManager.h"

#include <algorithm>
#include <charconv>
#include <cstdio>
#include <cstring>
#include <ctime>
#include <span>

#include "Engine/Clock.h"
#include "Engine/Files.h"
#include "GameLogic/BadukEngine.h"
#include "GameLogic/FileStore.h"

CKestruneRecodeManager g_RecodeManager;
CKestruneRecodeManager g_FRecodeManager;
CKestruneRecodeManagerPlus g_BookMarkRecodeManager;

namespace {

constexpr int kLastNumber = 999'999'999;

struct IndexFile {
    int32_t next = 0;
    int32_t first = 0;
};

void Stamp(int32_t (&time)[9]) {
    const std::time_t now = Clock::WallTime();
    std::tm t{};
    localtime_r(&now, &t);
    const int32_t fields[9] = {t.tm_sec,         t.tm_min,  t.tm_hour, t.tm_mday, t.tm_mon + 1,
                               t.tm_year + 1900, t.tm_wday, t.tm_yday, t.tm_isdst};
    std::copy(std::begin(fields), std::end(fields), time);
}

}  // namespace

void CKestruneRecodeManager::Init(const std::string& name, int) {
    if (!m_Name.empty()) return;
    m_Name = name;
    // A slash would turn the rest of the name into a path in another folder.
    std::replace(m_Name.begin(), m_Name.end(), '/', '_');
    Refresh();
}

void CKestruneRecodeManager::Release() {
    m_Name.clear();
    m_List.clear();
    m_Current = {};
}

void CKestruneRecodeManager::Refresh() {
    m_List.clear();
    m_Current = {};
    std::vector<int> numbers = FileNumbers();
    if (numbers.empty()) {
        IndexFile index;
        vantix_fileread(IndexName().c_str(), &index, sizeof index, true);
        m_nNextIndex = std::clamp(index.next, 0, kLastNumber);
        return;
    }
    // Counts unreadable files as well, though the loop below leaves them out of the list, so their
    // numbers are not given out again.
    m_nNextIndex = numbers.back() + 1;
    // Cuts only the list; the files stay. With 53 files, the three lowest numbers are left out.
    if (!m_bKeepAll && numbers.size() > RECORDS_KEPT) numbers.erase(numbers.begin(), numbers.end() - RECORDS_KEPT);
    for (int number : numbers) {
        CKestruneOneRecodeData record;
        if (Read(FileName(number), record)) {
            record.info.file_index = number;
            m_List.push_back({record.info, {}});
        }
    }
}

const CKestruneOneRecodeData* CKestruneRecodeManager::Get_List(int i) const {
    return i >= 0 && i < Get_TotalFileNum() ? &m_List[i] : nullptr;
}

std::string CKestruneRecodeManager::GetReturnFileNamePlus(int i) const {
    const auto* record = Get_List(i);
    return record ? FileName(record->info.file_index) : "";
}

bool CKestruneRecodeManager::Load_File(int i) {
    const auto* listed = Get_List(i);
    // Read into a local record, so that a failed load leaves the current one as it was.
    CKestruneOneRecodeData record;
    if (!listed || !Read(FileName(listed->info.file_index), record)) return false;
    record.info.file_index = listed->info.file_index;
    m_Current = std::move(record);
    return true;
}

bool CKestruneRecodeManager::Save_File(const CGiboInfo* header, const CBadukEngine* engine) {
    CKestruneOneRecodeData record{*header, {}};
    Stamp(record.info.save_time);
    std::memcpy(record.info.board, engine->m_pBadukPan->m_Color, sizeof record.info.board);
    // If the header claims 200 moves but the engine has recorded 180, this gives 180, so the copy
    // below stays inside the engine's record.
    const int moves = std::clamp(header->move_count, 0, engine->m_nRecordCount);
    record.info.move_count = moves;
    record.moves.assign(engine->m_Record, engine->m_Record + moves);
    if (!Append(record)) return false;

    if (!m_bKeepAll) {
        std::vector<int> numbers = FileNumbers();
        // Adding on the left avoids subtracting from an unsigned size, which would wrap around
        // with fewer than 50 files. With 52 files, i takes the values 0 and 1.
        for (size_t i = 0; i + RECORDS_KEPT < numbers.size(); ++i) vantix_fileremove(FileName(numbers[i]).c_str());
    }
    return true;
}

void CKestruneRecodeManager::Delete_FileAll() {
    for (int number : FileNumbers()) vantix_fileremove(FileName(number).c_str());
    m_List.clear();
    m_nNextIndex = 0;
    WriteIndex();
}

bool CKestruneRecodeManager::Append(CKestruneOneRecodeData& record) {
    if (m_Name.empty()) return false;
    while (Files::Exists(Files::Writable() + FileName(m_nNextIndex))) ++m_nNextIndex;
    record.info.file_index = m_nNextIndex;
    // The number must be set before this, because Write names the file after it. The list and the
    // index follow only once the file is there.
    if (!Write(record)) return false;
    m_List.push_back({record.info, {}});
    ++m_nNextIndex;
    WriteIndex();
    return true;
}

std::string CKestruneRecodeManager::FileName(int number) const {
    char digits[16];
    std::snprintf(digits, sizeof digits, "%010d", number);
    return "Recode_" + m_Name + "_" + digits + ".sav";
}

std::string CKestruneRecodeManager::IndexName() const { return "Recode_" + m_Name + "_LastIndex.sav"; }

std::vector<int> CKestruneRecodeManager::FileNumbers() const {
    std::vector<int> numbers;
    const std::string head = "Recode_" + m_Name + "_";
    for (const std::string& name : Files::List(Files::Writable())) {
        // What follows the head must be ten digits and ".sav", 14 characters. For a set A, this
        // also keeps out the files of a set A_B, whose names start the same way but are longer.
        if (!name.starts_with(head) || name.size() != head.size() + 14) continue;
        int number = -1;
        std::from_chars(name.data() + head.size(), name.data() + head.size() + 10, number);
        // If the digits do not fit an int, from_chars leaves the number at -1.
        if (number >= 0 && number <= kLastNumber && name == FileName(number)) numbers.push_back(number);
    }
    // Nothing is sorted here, yet callers take the last number as the highest, so they rely on the
    // order of Files::List. Thanks to the zero padding, order by name is order by number.
    return numbers;
}

bool CKestruneRecodeManager::Read(const std::string& file, CKestruneOneRecodeData& record) const {
    uint8_t buffer[4096];
    const int size = vantix_fileread(file.c_str(), buffer, sizeof buffer, true) - 1;
    // The size can be negative here. Without the cast it would be compared as a huge unsigned
    // value and pass.
    if (size < static_cast<int>(sizeof record.info)) return false;
    std::memcpy(&record.info, buffer, sizeof record.info);
    const int stored = (size - static_cast<int>(sizeof record.info)) / static_cast<int>(sizeof(BDTURN));
    // A header that claims 300 moves in a file holding 120 is cut to 120, so the copy below reads
    // only what the file supplied.
    record.info.move_count = std::clamp(record.info.move_count, 0, std::min<int>(stored, BADUK_RECORD_MAX));
    record.moves.resize(record.info.move_count);
    std::ranges::copy(std::as_bytes(std::span(buffer + sizeof record.info, record.moves.size() * sizeof(BDTURN))),
                      std::as_writable_bytes(std::span(record.moves)).begin());
    return true;
}

bool CKestruneRecodeManager::Write(const CKestruneOneRecodeData& record) const {
    std::vector<uint8_t> data(sizeof record.info + record.moves.size() * sizeof(BDTURN));
    std::memcpy(data.data(), &record.info, sizeof record.info);
    std::ranges::copy(std::as_bytes(std::span(record.moves)),
                      std::as_writable_bytes(std::span(data)).begin() + sizeof record.info);
    const int size = static_cast<int>(data.size());
    return vantix_filesave(FileName(record.info.file_index).c_str(), data.data(), size, true) == size;
}

void CKestruneRecodeManager::WriteIndex() const {
    const IndexFile index{m_nNextIndex, m_List.empty() ? 0 : m_List.front().info.file_index};
    vantix_filesave(IndexName().c_str(), &index, sizeof index, true);
}

// Gives a listed record a free number. The file is renamed before its header is updated, so that the game exists
// exactly once at any moment. In between, the number in the name is the one that counts.
bool CKestruneRecodeManagerPlus::Renumber(int i, int number) {
    CGiboInfo& info = m_List[i].info;
    const std::string folder = Files::Writable();
    if (!Files::Rename(folder + FileName(info.file_index), folder + FileName(number))) return false;
    info.file_index = number;
    CKestruneOneRecodeData record;
    if (Read(FileName(number), record)) {
        record.info.file_index = number;
        Write(record);
    }
    // True even if the header could not be rewritten, since Refresh takes the number from the file
    // name.
    return true;
}

void CKestruneRecodeManagerPlus::Delete_OneFile(int i) {
    const auto* record = Get_List(i);
    if (!record) return;
    // Copied, because the record lies in the list and is gone after the erase.
    int free = record->info.file_index;
    const bool wasLast = free + 1 == m_nNextIndex;
    if (!vantix_fileremove(FileName(free).c_str()) && Files::Exists(Files::Writable() + FileName(free))) return;
    m_List.erase(m_List.begin() + i);

    // Closes the gap by moving the records on its shorter side up or down.
    if (m_List.empty()) {
        m_nNextIndex = wasLast ? free : 0;
    } else if (i > 0 && !wasLast) {
        // With records 10 to 19, deleting i = 2 compares 2 with (20 - 10) / 2 = 5 and goes down:
        // 11 becomes 12, then 10 becomes 11. Deleting i = 7 goes up: 18 becomes 17, then 19
        // becomes 18. Each rename frees the number that the next one takes.
        const int step = i < (m_nNextIndex - m_List.front().info.file_index) / 2 ? -1 : 1;
        for (int k = step < 0 ? i - 1 : i; k >= 0 && k < Get_TotalFileNum(); k += step) {
            const int before = m_List[k].info.file_index;
            if (!Renumber(k, free)) break;
            free = before;
        }
    }
    // Files that could not be read are missing from the list but still hold numbers, so the files
    // have the last word.
    if (const auto numbers = FileNumbers(); !numbers.empty()) m_nNextIndex = numbers.back() + 1;
    WriteIndex();
}

int CKestruneRecodeManagerPlus::Save_FilePlus(const std::string& fileName) {
    CKestruneOneRecodeData record;
    return Read(fileName, record) && Append(record);
}
