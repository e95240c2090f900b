#include "Server/GameStore.h"

#include <cstring>

#include "Engine/Files.h"
#include "Server/DataFolder.h"

static constexpr size_t kHeldMost = 300;
static constexpr const char* kEnding = ".game";

GameStore::GameStore(std::string folder) : m_Folder(std::move(folder)) {
    if (m_Folder.empty()) return;
    for (uint64_t number : FileNumbers(m_Folder, kEnding)) m_Last = number;
}

std::string GameStore::Path(uint64_t number) const { return m_Folder + std::to_string(number) + kEnding; }

uint64_t GameStore::Add(const GIBOLIST_SET_2& game) {
    const uint64_t number = m_Last + 1;
    if (m_Folder.empty()) {
        m_Held[number] = game;
        if (m_Held.size() > kHeldMost) m_Held.erase(m_Held.begin());
    } else if (!Files::Write(Path(number), {reinterpret_cast<const char*>(&game), sizeof(game)})) {
        m_Failed = true;
        return 0;
    }
    m_Added.push_back(number);
    return m_Last = number;
}

std::optional<GIBOLIST_SET_2> GameStore::Load(uint64_t number) const {
    if (const auto held = m_Held.find(number); held != m_Held.end()) return held->second;
    if (m_Folder.empty()) return std::nullopt;
    const auto bytes = Files::Read(Path(number));
    GIBOLIST_SET_2 game;
    if (!bytes || bytes->size() != sizeof(game)) return std::nullopt;
    std::memcpy(&game, bytes->data(), sizeof(game));
    return game;
}

void GameStore::Remove(uint64_t number) { m_Removed.push_back(number); }

void GameStore::KeepOnly(const std::set<uint64_t>& numbers) {
    if (m_Folder.empty()) return;
    for (uint64_t number : FileNumbers(m_Folder, kEnding))
        if (!numbers.contains(number)) Files::Remove(Path(number));
}

void GameStore::Commit() { Erase(m_Removed); }
void GameStore::RollBack() { Erase(m_Added); }

void GameStore::Erase(std::span<const uint64_t> numbers) {
    for (uint64_t number : numbers) {
        m_Held.erase(number);
        if (!m_Folder.empty()) Files::Remove(Path(number));
    }
    m_Added.clear();
    m_Removed.clear();
    m_Failed = false;
}
