#include <algorithm>
#include <utility>

#include "Server/Profile.h"
#include "Trial.h"

void Player::Disconnect() {
    Hang();
    returning = true;
    m_ReturnAt = RealNow() + 1;
}

void Player::Tick(double now) {
    if (m_ReturnAt > 0 && now > m_ReturnAt) {
        m_ReturnAt = 0;
        Connect();
    }
    if (!logged_in) return;
    if (m_MoveAt > 0 && now > m_MoveAt) Move(now);
    if (now < m_PingAt) return;
    m_PingAt = now + Between(2, 4);
    Send(MSG_PING);
}

// Each side fills rows of its own, where nothing is ever captured.
void Player::Move(double now) {
    m_MoveAt = 0;
    if (m_GivesUp && 2 * m_Stones >= Between(0.5, 1) * m_Habits.moves) {
        GAME_REQ request{};
        request.room_number = m_Room.info.room_number;
        std::ranges::copy(m_Room.game_block, request.game_block);
        return Send(MSG_GIVEUP_REQ, request);
    }
    GAME_MOVE move{};
    move.room_number = m_Room.info.room_number;
    move.color = static_cast<uint8_t>(m_Seat);
    move.x = static_cast<uint8_t>(1 + m_Stones % 19);
    move.y = static_cast<uint8_t>((m_Seat == 0 ? 2 : 17) + m_Stones / 19);
    ++m_Stones;
    m_MovedAt = now;
    Send(MSG_MOVE, move);
}

void Player::Buy() {
    PURCHASE_REPORT report{};
    Put(report.order_id, id + "-" + std::to_string(++m_Ordered));
    Put(report.product_id, "gamegold_3000");
    Send(MSG_PURCHASE_REQ, report);
}

// Asks for all rooms page by page, then for the users. A record begins with its number.
void Player::OnPage(const ReceivedMsg& message) {
    const bool rooms = message.id == MSG_ROOM_LIST_RES;
    const char* end = message.body.data() + message.body.size() - sizeof(int32_t);
    if (*end != 0) return Send(rooms ? MSG_USER_LIST_REQ : MSG_LAST_GAME_REQ, LIST_REQ{0, LIST_PAGE});
    uint16_t last = 0;
    std::memcpy(&last, end - (rooms ? sizeof(ROOM_MOD_INFO) : sizeof(SMALLUSERINFO)), sizeof(last));
    Send(rooms ? MSG_ROOM_LIST_REQ : MSG_USER_LIST_REQ, LIST_REQ{last, LIST_PAGE});
}

void Player::TakeSeat(const MATCH_ROOM& room, const USER_RECORD* players) {
    m_Room = room;
    m_Seat = players[1].user_key == m_Record.user_key;
    // The stronger player gives up, so that the ranks stay together. Computer players never give up so early.
    const int stronger = LevelOf(players[1].rank) > LevelOf(players[0].rank);
    m_GivesUp = m_Seat == stronger || players[1 - m_Seat].join_days >= 30;
    Send(MSG_ROOM_READY_REQ, int32_t{room.info.room_number});
}

void Player::TakeTurn(const PLAYER_STATE* states) {
    m_Plays = true;
    m_MoveAt = states[m_Seat].turn ? RealNow() + Between(0.5, 1.5) * m_Habits.seconds_a_move : 0;
}

void Player::OnEnd(const BADUK_ENDGAME& end) {
    m_Plays = false;
    m_MoveAt = 0;
    results += end.end_kind != END_VOID;
    wins += end.winner == m_Seat + 1;
    Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
}

void Player::On(const ReceivedMsg& message) {
    switch (message.id) {
        case MSG_SERVER_OPTION_NTF:
            m_Plays = false;
            m_MoveAt = 0;
            if (m_Habits.buys) Buy();
            return Send(MSG_ROOM_LIST_REQ, LIST_REQ{0, LIST_PAGE});
        case MSG_ROOM_LIST_RES:
        case MSG_USER_LIST_RES: return OnPage(message);
        case MSG_LAST_GAME_RES:
            if (const auto last = Record<LAST_GAME_RES>(message); last.found)
                return Send(MSG_ROOM_ENTER_REQ, ROOM_USER{last.room_number, 0});
            [[fallthrough]];
        case MSG_ROOM_LEAVE_RES: return Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        case MSG_AUTO_MATCH_NTF: {
            const auto info = Record<MATCH_INFO>(message);
            ++games_begun;
            m_Stones = 0;
            return TakeSeat(info.room, info.players);
        }
        case MSG_ROOM_ENTER_RES: {
            const auto info = Record<ROOM_ENTER_INFO>(message);
            return TakeSeat(info.room, info.players);
        }
        case MSG_GAME_START_NTF: return TakeTurn(Record<GAME_START_INFO>(message).states);
        case MSG_GAME_CONTINUE_NTF:
            returns += std::exchange(returning, false);
            return TakeTurn(Record<GAME_CONTINUE>(message).states);
        case MSG_CONNECTION_LOST_NTF: m_MoveAt = 0; return;
        case MSG_MOVE: {
            const auto move = Record<GAME_MOVE>(message);
            if (move.color == m_Seat) round_trips.push_back(RealNow() - m_MovedAt);
            return TakeTurn(move.states);
        }
        case MSG_MOVE_FAIL_RES: ++failed_moves; return;
        case MSG_GAME_END_NTF: return OnEnd(Record<BADUK_ENDGAME>(message));
        case MSG_PURCHASE_RES:
            if (Record<PURCHASE_RESULT>(message).result == PLAIN_YES)
                orders.insert(id + "-" + std::to_string(m_Ordered));
            else
                ++refusals;
            return Buy();
    }
}
