// The messages that are handled before any screen sees them, with any body

#include <cstdint>
#include <utility>

#include "Net/GlobalGameMsg.h"
#include "Net/MessageIds.h"
#include "State/ConfigInfo.h"

// Takes the message id and one setting from the first input byte and hands the other bytes to the
// packet handler as the body. The lists are made active and filled before that, and afterwards
// users, rooms and notices are read back, so that whatever the handler stored is used too.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    constexpr MessageId kIds[] = {MSG_SHUTDOWN_NTF,         MSG_USER_CHANGE_NTF,  MSG_ROOM_CHANGE_NTF,
                                  MSG_SERVER_NOTICE_NTF,    MSG_NOTICE_RES,       MSG_ROOM_MINI_NTF,
                                  MSG_SHUTDOWN_WARNING_NTF, MSG_TITLE_HOLDER_NTF, MSG_WIN_RANKING_NTF};
    if (size < 1) return 0;
    UserList().active = RoomList().active = true;
    Config().connection.in_game = true;
    Config().connection.staged_rooms = data[0] & 0x80;
    Rankers().fame_titles.Set(std::vector<S_TITLENAME_INFO>(10));
    Rankers().win_rate.Set(std::vector<S_MULTIRANKER_INFO>(30));

    // The low seven bits choose among nine ids: 0x8A gives 10 % 9 = 1, MSG_USER_CHANGE_NTF, with
    // staged rooms on.
    ReceivedMsg msg{kIds[(data[0] & 0x7F) % std::size(kIds)], {data + 1, data + size}};
    CGlobalGameMsg().PacketProcess(msg);

    USER_COUNTS waiting, playing;
    UserList().getUserInfo(waiting, playing);
    for (int filter = 0; filter < 4; ++filter) RoomList().getRoomInfo(filter, 101);
    Config().notices.TakeServerNotice();
    return 0;
}
