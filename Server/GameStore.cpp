/*
 * Stores each game as the raw bytes of its struct, so changing GIBOLIST_SET_2 changes the file
 * format. List and Forget alter the counts at once and note the change in m_New, which Settle then
 * confirms or takes back.
 */
#include "Server/GameStore.h"

#include <cstring>

static constexpr size_t kHeldMost = 300;
static constexpr const char *kFolder = "games/", *kEnding = ".game";

static std::string FileOf(uint64_t number) { return kFolder + std::to_string(number) + kEnding; }

GameStore::GameStore(DataFolder& folder) : m_Folder(folder) {
    // New numbers continue after the last one found, which relies on Numbers going upwards.
    for (uint64_t number : folder.Numbers(kFolder, kEnding)) m_Last = number;
}

uint64_t GameStore::Add(const GIBOLIST_SET_2& game) {
    m_Folder.Put(FileOf(++m_Last), {reinterpret_cast<const char*>(&game), sizeof(game)});
    // In memory, adding game 301 drops game 1.
    if (!m_Folder.IsOnDisk() && m_Last > kHeldMost) Remove(m_Last - kHeldMost);
    return m_Last;
}

std::optional<GIBOLIST_SET_2> GameStore::Load(uint64_t number) const {
    const std::string bytes = m_Folder.Read(FileOf(number));
    GIBOLIST_SET_2 game;
    // A removed game reads as empty and fails here too.
    if (bytes.size() != sizeof(game)) return std::nullopt;
    std::memcpy(&game, bytes.data(), sizeof(game));
    return game;
}

void GameStore::Remove(uint64_t number) { m_Folder.Put(FileOf(number), ""); }

void GameStore::List(uint64_t number) {
    ++m_Listed[number];
    m_New.emplace_back(number, 1);
}

void GameStore::Forget(uint64_t number) {
    if (--m_Listed[number] <= 0) Remove(number);
    m_New.emplace_back(number, -1);
}

void GameStore::Settle(bool stored) {
    for (const auto& [number, change] : std::exchange(m_New, {})) {
        // Takes a List back with -1 and a Forget with +1.
        if (!stored) m_Listed[number] -= change;
        if (m_Listed[number] <= 0) m_Listed.erase(number);
    }
}

void GameStore::KeepOnly(const std::set<uint64_t>& numbers) {
    for (uint64_t number : m_Folder.Numbers(kFolder, kEnding))
        if (!numbers.contains(number)) Remove(number);
}
