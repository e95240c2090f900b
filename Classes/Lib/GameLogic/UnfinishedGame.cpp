/*
 * Keeps one game per account in a file, so that it can be continued or moved into a set of
 * records. Save writes the header and the moves played; Read checks them and replays the moves on
 * the engine, which rebuilds the position. Load accepts only games still going on, while MoveTo
 * takes finished ones too.
 */
#include "GameLogic/UnfinishedGame.h"

#include "GameLogic/FileStore.h"
#include "GameLogic/RecodeManager.h"

namespace {

constexpr int kMostHandicap = 9, kCheckByte = 1;

struct FILE_DATA {
    // Until the game is over, two fields have a meaning of their own: own_color is 0 for black and 1 for white, and
    // winner is 1 if it is the user's turn.
    CGiboInfo info;
    BDTURN moves[BADUK_RECORD_MAX];

    // Only the moves in use are stored, so move_count must be set and in range before this is
    // called.
    int Length() const { return static_cast<int>(sizeof info + sizeof(BDTURN) * info.move_count); }
};

std::string FileName(const std::string& account) { return "Record_AI_" + account + ".sav"; }

bool InRange(int value, int most) { return value >= 0 && value <= most; }

}  // namespace

bool CUnfinishedGame::Save(const std::string& account) const {
    FILE_DATA data{info, {}};
    if (!info.end_kind) {
        data.info.own_color = !user_black;
        data.info.winner = users_turn;
    }
    int count = 0;
    engine.GetCurMoveInfo(data.moves, &count);
    data.info.move_count = count;
    return vantix_filesave(FileName(account).c_str(), &data, data.Length(), true) > 0;
}

bool CUnfinishedGame::Load(const std::string& account) { return Read(account) && !info.end_kind; }

bool CUnfinishedGame::Read(const std::string& account) {
    FILE_DATA data{};
    const int size = vantix_fileread(FileName(account).c_str(), &data, sizeof data, true);
    info = data.info;
    // The range comes first because Length multiplies by move_count. A game of 120 moves must fill
    // exactly the header, 120 moves and the check byte.
    if (!InRange(info.move_count, BADUK_RECORD_MAX) || size != kCheckByte + data.Length()) return false;
    if (!InRange(info.handicap, kMostHandicap)) return false;
    if (!info.end_kind) {
        if (!InRange(info.own_color, 1) || !InRange(info.winner, 1)) return false;
        user_black = info.own_color == 0;
        users_turn = info.winner == 1;
        info.own_color = user_black ? 1 : 2;
        // The turn now lives in users_turn; left here, it would pass for a result when MoveTo
        // saves the record.
        info.winner = 0;
    }

    if (!engine.CalcInit(info.lines, info.handicap, true)) return false;
    engine.SetRecordMode(true);
    for (int i = 0; i < info.move_count; ++i) {
        const BDTURN& move = data.moves[i];
        // Stored coordinates start at 0, the engine's at 1. One refused move rejects the whole
        // game.
        if (engine.CalcStone_Check(move.x + 1, move.y + 1, move.color) < 0) return false;
        engine.CalcAddStone(move.x + 1, move.y + 1, move.color, false);
    }
    return true;
}

void CUnfinishedGame::MoveTo(CKestruneRecodeManager& records, const std::string& account) {
    CUnfinishedGame game;
    // Removed only after the save has succeeded, so an interruption in between leaves two copies
    // rather than none.
    if (game.Read(account) && records.Save_File(&game.info, &game.engine)) Remove(account);
}

void CUnfinishedGame::Remove(const std::string& account) { vantix_fileremove(FileName(account).c_str()); }
