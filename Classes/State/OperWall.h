#pragma once

#include <array>
#include <cstdint>
#include <string_view>
#include <vector>

// The pictures of the operator's wall of adverts that have been fetched, kept in two protected files. Main thread only.
class COperWallList {
public:
    struct PICTURE {
        uint8_t pad_0[4];
        char name[72];
    };
    struct POPUP_ENTRY {  // of the wall; no message fills them
        uint8_t pad_0[2];
        int8_t key[2];
        uint8_t pad_4[388];
    };

    void Awake();     // the list as its files have it
    bool LoadList();  // adds what they hold; false, and nothing, when they are damaged
    bool SaveList() const;
    bool DeleteByName(std::string_view name);       // the first one that begins so
    int FindOperWallDataIndex(int a, int b) const;  // the first entry with that key, or -1

    std::vector<PICTURE> pictures;
    std::array<POPUP_ENTRY, 10> entries{};
};
static_assert(sizeof(COperWallList::PICTURE) == 76 && sizeof(COperWallList::POPUP_ENTRY) == 392);
COperWallList& OperWallList();
