/*
 * Hands a received message to the handler for its id, which copies records out of the body and
 * applies them to the shared user, room and ranking lists, or to the notices and connection flags
 * in Config(). PacketProcess() passes on the handler's result. The two room messages work on one
 * list: Config().connection.staged_rooms decides whether the long one works alone or together with
 * the short one.
 */
#include "Net/GlobalGameMsg.h"

#include "Net/MessageIds.h"
#include "State/ConfigInfo.h"

// One short function for each message. It takes all it needs before it changes anything, and returns true if the
// screens do not need the message.

namespace {

// The entries of a list that begins with its count; none when bytes are missing
template <class T>
std::vector<T> Entries(MsgReader& body) {
    std::int32_t count = 0;
    std::vector<T> entries;
    // The count is checked against the bytes left before the vector grows, so a huge or negative
    // one reserves nothing. A count of 3 with bytes for 2 entries gives an empty list, not two
    // entries, and the callers' loops then do nothing.
    if (!body.Take(count) || !body.Take(entries, count)) return {};
    return entries;
}

bool Shutdown(MsgReader& body) {
    enum { kCloses, kStays };
    std::int32_t value;
    // 0 sets the flag and 1 clears it again. Another value, or a body that is too short, leaves it
    // as it was.
    if (body.Take(value) && (value == kCloses || value == kStays))
        Config().connection.server_closing = value == kCloses;
    return false;
}

bool UserChanges(MsgReader& body) {
    // Without an active list the changes are dropped, but false still lets the message through to
    // the screens.
    if (!UserList().active) return false;
    for (const USER_CHANGE& change : Entries<USER_CHANGE>(body)) {
        switch (change.operation) {
            case CHANGE_INSERT: UserList().Insert_User(change.user); break;
            case CHANGE_DELETE: UserList().Delete_User(change.user); break;
            case CHANGE_UPDATE: UserList().Update_User(change.user); break;
        }
    }
    return false;
}

// With staged rooms only inserts and operation 4 count here. Deletes and the other updates take
// effect through ShortRoomChanges(), which works in this mode only.
void StagedRoomChange(const ROOM_CHANGE& change) {
    if (change.operation == CHANGE_INSERT) RoomList().Save_Room(change.room);
    if (change.operation == 4) RoomList().Update_Room(change.room);
}

void RoomChange(const ROOM_CHANGE& change) {
    switch (change.operation) {
        case CHANGE_INSERT: RoomList().Insert_Room(change.room); break;
        case CHANGE_DELETE:
        case 6: RoomList().Delete_Room(change.room); break;
        case CHANGE_UPDATE:
        case 3:
        case 4: RoomList().Replace_Room(change.room); break;
    }
}

bool RoomChanges(MsgReader& body) {
    if (!RoomList().active) return false;
    const auto apply = Config().connection.staged_rooms ? StagedRoomChange : RoomChange;
    for (const ROOM_CHANGE& change : Entries<ROOM_CHANGE>(body)) apply(change);
    return false;
}

bool ShortRoomChanges(MsgReader& body) {
    if (!RoomList().active || !Config().connection.staged_rooms) return false;
    for (const ROOMMODINFO_MINI& change : Entries<ROOMMODINFO_MINI>(body)) {
        switch (change.operation) {
            case CHANGE_INSERT: RoomList().Insert_Room_Mini(change.room); break;
            case CHANGE_DELETE:
            case 6: RoomList().Delete_Room_Mini(change.room); break;
            case CHANGE_UPDATE:
            case 3:
            case 4: RoomList().Update_Room_Mini(change); break;
        }
    }
    return false;
}

bool ServerNotice(MsgReader& body) {
    SERVER_NOTICE notice;
    if (body.Take(notice) && notice.text[0]) Config().notices.PutServerNotice(Str(notice.text));
    return true;
}

bool ShutdownWarning(MsgReader& body) {
    SHUTDOWN_WARNING warning;
    if (!body.Take(warning)) return true;
    // Raises the warning flag along with the notice. The default case below does not use it, so an
    // unknown kind puts Txt::None and leaves the flag alone.
    const auto tell = [](Txt key, std::optional<int> number) {
        Config().notices.PutServerNotice(key, number);
        Config().connection.shutdown_warning = true;
    };
    switch (warning.kind) {
        case -1: tell(Txt::ShutdownNow, std::nullopt); break;
        case 1: tell(Txt::ShutdownSoon1, warning.number); break;
        case 2: tell(Txt::ShutdownSoon2, warning.number); break;
        case 3: tell(Txt::ShutdownSoon3, warning.number); break;
        case 10: tell(Txt::ShutdownSoonLast, warning.number); break;
        default: Config().notices.PutServerNotice(Txt::None, std::nullopt);
    }
    return true;
}

// Outside a game, this message is the notice of the day, which the lobby and the settings store themselves.
bool Announcement(MsgReader& body) {
    NOTICE_TEXT notice;
    // The flag is tested first, so outside a game the body is not read. The result is false either
    // way.
    if (Config().connection.in_game && body.Take(notice) && notice.text[0]) Config().notices.SetText(Str(notice.text));
    return false;
}

bool TitleHolder(MsgReader& body) {
    TITLE_HOLDER holder;
    if (!body.Take(holder)) return true;
    // Zeroed first, because the message fills only the name and the defences.
    S_TITLENAME_INFO row{};
    Put(row.name, Str(holder.name));
    row.defences = holder.defences;
    // Replaces the one row at this index. The result of Replace() decides whether the screens see
    // the message.
    return Rankers().fame_titles.Replace(holder.index, {&row, 1});
}

bool WinRanking(MsgReader& body) {
    WIN_RANKING ranking;
    return !body.Take(ranking) || Rankers().win_rate.Replace(0, ranking.rows);
}

}  // namespace

bool CGlobalGameMsg::PacketProcess(const ReceivedMsg& msg) {
    MsgReader body = msg.Reader();
    switch (msg.id) {
        case MSG_SHUTDOWN_NTF: return Shutdown(body);
        case MSG_USER_CHANGE_NTF: return UserChanges(body);
        case MSG_ROOM_CHANGE_NTF: return RoomChanges(body);
        case MSG_SERVER_NOTICE_NTF: return ServerNotice(body);
        case MSG_SHUTDOWN_WARNING_NTF: return ShutdownWarning(body);
        case MSG_NOTICE_RES: return Announcement(body);
        case MSG_ROOM_MINI_NTF: return ShortRoomChanges(body);
        case MSG_TITLE_HOLDER_NTF: return TitleHolder(body);
        case MSG_WIN_RANKING_NTF: return WinRanking(body);
        default: return false;
    }
}
