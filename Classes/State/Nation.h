#pragma once

// Language of texts, pictures and voices; English is also used for all others. Stored, and sent to the server.
enum LANGUAGE { KOREAN, CHINESE, JAPANESE, ENGLISH };
int NationCode();
void SetNationCode(int code);

// Picks what differs by language: a font size, a place, a text
template <class T>
T ByNation(T korean, T chinese, T japanese, T english) {
    switch (NationCode()) {
        case KOREAN: return korean;
        case CHINESE: return chinese;
        case JAPANESE: return japanese;
        default: return english;
    }
}
