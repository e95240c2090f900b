#pragma once

#include <array>
#include <cstdint>
#include <string_view>
#include <vector>

// The downloaded pictures of the operator's wall of adverts, kept in two protected files. Main thread only.
class COperWallList {
public:
    struct PICTURE {
        uint8_t pad_0[4];
        char name[72];
    };
    struct POPUP_ENTRY {  // an entry of the wall; no message fills it
        uint8_t pad_0[2];
        int8_t key[2];
        uint8_t pad_4[388];
    };

    void Awake();     // reads the list from its files
    bool LoadList();  // adds what is in the files; if they are damaged it adds nothing and returns false
    bool SaveList() const;
    bool DeleteByName(std::string_view name);       // deletes the first picture whose name begins like this
    int FindOperWallDataIndex(int a, int b) const;  // the first entry with that key, or -1

    std::vector<PICTURE> pictures;
    std::array<POPUP_ENTRY, 10> entries{};
};
static_assert(sizeof(COperWallList::PICTURE) == 76 && sizeof(COperWallList::POPUP_ENTRY) == 392);
COperWallList& OperWallList();
