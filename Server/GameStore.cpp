#include "Server/GameStore.h"

#include <cstdlib>
#include <cstring>
#include <filesystem>

#include "Engine/Files.h"

static constexpr size_t kHeldMost = 300;

GameStore::GameStore(std::string folder) : m_Folder(std::move(folder)) {
    if (m_Folder.empty()) return;
    std::filesystem::create_directories(m_Folder);
    for (const std::string& name : Files::List(m_Folder)) m_Last = std::max<uint64_t>(m_Last, std::strtoull(name.c_str(), nullptr, 10));
}

std::string GameStore::Path(uint64_t number) const { return m_Folder + std::to_string(number) + ".game"; }

uint64_t GameStore::Add(const GIBOLIST_SET_2& game) {
    const uint64_t number = m_Last + 1;
    if (m_Folder.empty()) {
        m_Held[number] = game;
        if (m_Held.size() > kHeldMost) m_Held.erase(m_Held.begin());
    } else if (!Files::Write(Path(number), {reinterpret_cast<const char*>(&game), sizeof(game)})) {
        return 0;
    }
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

void GameStore::Remove(uint64_t number) {
    m_Held.erase(number);
    if (!m_Folder.empty()) Files::Remove(Path(number));
}

void GameStore::KeepOnly(const std::set<uint64_t>& numbers) {
    if (m_Folder.empty()) return;
    for (const std::string& name : Files::List(m_Folder)) {
        const uint64_t number = std::strtoull(name.c_str(), nullptr, 10);
        if (!numbers.contains(number)) Files::Remove(m_Folder + name);
    }
}
