/*
 * Converts games sent by the server into the app's own records. The HeaderOf functions copy the
 * details of a message into a header, and Replay plays the moves on an engine to get the move
 * list, the move count and the final board. Professional and gold member games are returned as
 * records, while received games are saved as files. TakeReceivedRecords and TakeGoldPage read
 * whole messages and note in Config().lobby how far things have come, which the records tab uses
 * to decide what to ask for next.
 */
#include "Scenes/Lobby/ServerRecords.h"

#include <algorithm>
#include <cstring>

#include "GameLogic/BadukEngine.h"
#include "GameLogic/KiboData.h"
#include "Net/SocketMng.h"
#include "State/ConfigInfo.h"

static constexpr int kLines = 19;

// Plays the game on the engine, and leaves its moves and its final board in the record.
static CKestruneOneRecodeData Replay(const CGiboInfo& header, std::string_view sgf, CBadukEngine& engine) {
    CKiboData text;
    text.LoadServerKibodata(sgf.data(), static_cast<int>(sgf.size()));
    // The board and handicap have to be set up before the first stone. The engine belongs to the
    // caller, because SaveReceivedRecord still needs its moves for the file.
    engine.CalcInit(kLines, header.handicap, true);
    engine.SetRecordMode(true);
    for (const BDTURN& move : text.m_Moves) engine.CalcAddStone(move.x, move.y, move.color, false);
    CKestruneOneRecodeData record{header, {engine.m_Record, engine.m_Record + engine.m_nRecordCount}};
    // The count is that of the moves the engine recorded, not of those found in the text.
    record.info.move_count = engine.m_nRecordCount;
    std::ranges::copy(engine.m_pBadukPan->m_Color, record.info.board);
    return record;
}

static CGiboInfo HeaderOf(const std::string& black, const std::string& white, int handicap, const RECORD_TIME& time) {
    CGiboInfo info{};
    // The order that save_time is read in: second, minute, hour, day, month, year. The message has
    // no seconds, so they are 0.
    const int32_t moment[] = {0, time.minute, time.hour, time.day, time.month, time.year};
    std::memcpy(info.save_time, moment, sizeof moment);
    Put(info.black_name, black);
    Put(info.white_name, white);
    info.lines = kLines;
    // A handicap outside 0 to 9 is taken as none: 12 becomes 0.
    info.handicap = static_cast<int16_t>(handicap >= 0 && handicap <= 9 ? handicap : 0);
    return info;
}

static CGiboInfo HeaderOf(const GIBOLIST_SET_2& game, const std::string& black, const std::string& white) {
    CGiboInfo info = HeaderOf(black, white, game.handicap, game.time);
    info.black_rank = game.black_rank;
    info.white_rank = game.white_rank;
    // The code holds two numbers in one: 21 is end kind 2 with winner 1.
    info.end_kind = game.result_code / 10;
    info.winner = game.result_code % 10;
    info.komi = game.komi;
    return info;
}

CKestruneOneRecodeData ProRecord(const GIBOLIST_SET_2& game) {
    CGiboInfo info = HeaderOf(game, Str(game.black_name), Str(game.white_name));
    // The margin is sent in tenths: 65 becomes 6.5.
    info.margin = static_cast<float>(game.margin) / 10;
    info.own_color = 1;
    info.game_kind = GAME_COMPUTER;  // so that the user cannot send it to friends
    CBadukEngine engine;
    return Replay(info, Str(game.sgf), engine);
}

// Whether the game has been saved before. The server sends it again if the app was closed before it could confirm it.
static bool IsKept(const CGiboInfo& info) {
    const auto same = [&](const CGiboInfo& one) {
        // The date is left out of the comparison. The move count and board come from Replay, so
        // the header has to be replayed before it is compared.
        return Str(one.black_name) == Str(info.black_name) && Str(one.white_name) == Str(info.white_name) &&
               one.winner == info.winner && one.end_kind == info.end_kind && one.move_count == info.move_count &&
               std::ranges::equal(one.board, info.board);
    };
    for (int i = 0; i < g_FRecodeManager.Get_TotalFileNum(); ++i)
        if (same(g_FRecodeManager.Get_List(i)->info)) return true;
    return false;
}

static bool SaveReceivedRecord(const GIBOLIST_SET_2& game) {
    CGiboInfo info = HeaderOf(game, Str(game.black_id), Str(game.white_id));
    // The whole division drops the tenths, and a positive komi adds the half point back: 65 gives
    // 6 and then 6.5. Without komi, 60 gives 6.
    info.margin = static_cast<float>(game.margin / 10) + (game.komi > 0 ? 0.5f : 0);
    info.game_kind = game.game_kind;
    info.period_seconds = static_cast<int16_t>(game.period_seconds);
    info.periods = static_cast<int16_t>(game.periods);
    info.main_seconds = game.main_seconds;
    CBadukEngine engine;
    info = Replay(info, Str(game.sgf), engine).info;
    // A game that is already on file counts as saved; otherwise a repeated one would hold up the
    // whole batch.
    return IsKept(info) || g_FRecodeManager.Save_File(&info, &engine);
}

bool TakeReceivedRecords(MsgReader& body) {
    int32_t count = 0;
    std::vector<GIBOLIST_SET_2> games;
    // An empty or unreadable answer is no failure, and as nothing is sent, it ends the chain of
    // requests started below.
    if (!body.Take(count) || !body.Take(games, count) || games.empty()) return true;
    // Counting, unlike a test that stops at the first failure, tries to save every game even if
    // one cannot be kept.
    const bool kept = std::ranges::count_if(games, SaveReceivedRecord) == count;
    // The next request goes out only when the whole batch is on file. After a failure the flag
    // below also stops the tab from asking.
    if (kept) Send(MSG_RECV_GIBO_REQ, int32_t{0});
    Config().lobby.records_unkept = !kept;
    return kept;
}

void TakeGoldPage(MsgReader& body) {
    LobbyState& lobby = Config().lobby;
    int32_t page = 0, count = 0;
    std::vector<S_USERGIBO_INFO> entries;
    if (!body.Take(page) || !body.Take(count) || !body.Take(entries, count)) return;
    if (page == 1) lobby.gold_records.clear();  // the first page comes after a login and after a game
    lobby.gold_page_count = count;
    // Later pages are added behind the earlier ones, so the list grows as the user scrolls.
    lobby.gold_records.insert(lobby.gold_records.end(), entries.begin(), entries.end());
}

CGiboInfo GoldHeader(const S_USERGIBO_INFO& entry) {
    CGiboInfo info = HeaderOf(Str(entry.black_name), Str(entry.white_name), entry.handicap, entry.time);
    info.black_rank = entry.black_rank;
    info.white_rank = entry.white_rank;
    // The user is Black only if the nickname matches exactly; in any other case he is taken to be
    // White.
    info.own_color = Str(entry.black_name) == Str(Config().own.nickname) ? 1 : 2;
    info.game_kind = entry.game_kind;
    info.winner = entry.winner;
    info.end_kind = entry.end_kind;
    info.komi = entry.komi;
    info.margin = entry.margin / 10;
    info.move_count = entry.move_count;
    return info;
}

CKestruneOneRecodeData GoldRecord(const S_USERGIBO_INFO& entry, std::string_view sgf) {
    CGiboInfo info = GoldHeader(entry);
    // The record for the replay takes its end from end_kind_2, while the row in the list shows
    // end_kind.
    info.end_kind = entry.end_kind_2;
    CBadukEngine engine;
    return Replay(info, sgf, engine);
}
