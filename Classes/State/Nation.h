#pragma once

// Language of texts, pictures and voices: 0 Korean, 1 Chinese, 2 Japanese, 3 other (English)
int NationCode();
void SetNationCode(int code);

// Picks what differs by language: a font size, a place, a text
template <class T>
T ByNation(T korean, T chinese, T japanese, T english) {
    switch (NationCode()) {
        case 0: return korean;
        case 1: return chinese;
        case 2: return japanese;
        default: return english;
    }
}
