/*
 * Keeps the app's shared state in step with the server. Notices enter a locked box and leave it
 * oldest first. Server options are stored whole for the main thread, and the parts that the socket
 * thread needs are copied into atomics. Shop prices come from the server or from a file, and count
 * as current while their version equals the one in limits.
 */
#include "State/ConfigInfo.h"

#include <algorithm>
#include <utility>

#include "GameLogic/FileStore.h"

namespace {

constexpr char kShopFile[] = "PalvoraShopInfo.dat";
// Goes to the file as raw bytes, so its layout is the file format: 4 bytes of version, then 64 of
// prices.
struct SHOP_FILE {
    int32_t version;
    SHOP_INFO info;
};
static_assert(sizeof(SHOP_FILE) == 68);

}  // namespace

void CNoticeBox::PutServerNotice(std::string text) {
    std::lock_guard lock(m_Lock);
    m_Notices.push_back({std::move(text)});
}

void CNoticeBox::PutServerNotice(Txt key, std::optional<int> number) {
    std::lock_guard lock(m_Lock);
    // Plain notices have the key Txt::None and survive this, so at most one warning waits at a
    // time.
    std::erase_if(m_Notices, [](const Notice& notice) { return notice.key != Txt::None; });
    if (key != Txt::None) m_Notices.push_back({number ? std::to_string(*number) : "", key});
}

std::string CNoticeBox::TakeServerNotice() {
    Notice notice;
    {
        // The lock ends before m_Source runs. The mutex is not recursive, so a source that used
        // this box would otherwise block itself.
        std::lock_guard lock(m_Lock);
        if (m_Notices.empty()) return {};
        notice = std::move(m_Notices.front());
        m_Notices.pop_front();
    }
    return notice.key != Txt::None && m_Source ? notice.text + m_Source(notice.key) : notice.text;
}

void CNoticeBox::SetText(std::string text) {
    std::lock_guard lock(m_Lock);
    m_Text = std::move(text);
}

std::string CNoticeBox::Text() const {
    std::lock_guard lock(m_Lock);
    return m_Text;
}

void CConfigInfo::ResetLogin() {
    lobby = {};
    notices.SetText({});           // it may have been in another language
    adverts.coupon_asked = false;  // the answer may have been lost with the connection
    login.unfinished_asked = false;
    login.notice_day = -1;
    connection.shutdown_warning = connection.server_closing = false;  // they came from the previous server
    UserList().active = false;
    RoomList().active = false;
}

std::optional<USER_RECORD> CConfigInfo::TakeOwnRecord(const USER_RECORD& record) {
    if (record.user_key != own.user_key || record.user_serial != own.user_serial) return std::nullopt;
    return std::exchange(own, record);
}

void CConfigInfo::TakeServerOption(const SERVER_OPTION& option) {
    server = option;
    // Has to follow the assignment above, which would overwrite the 0.
    if (own.member_grade == MEMBER_GOLD) server.advert_timer = 0;
    connection.staged_rooms = option.room_list_mode == 1;
    connection.coupon_advert = option.coupon_advert != 0;
    connection.coin_minutes = option.advert_minutes;
}

bool CConfigInfo::CheckGameCoin() const {
    return own.account_type == ACCOUNT_FREE_GAMES || own.coins >= limits.game_cost;
}

bool CConfigInfo::ShopCheck_Ver() const { return shop.loaded && shop.version == limits.shop_version; }

void CConfigInfo::SetShopInfo(const SHOP_INFO& info) {
    shop = {info, limits.shop_version, true};
    const SHOP_FILE file{shop.version, info};
    vantix_filesave(kShopFile, &file, sizeof(file), true);
}

bool CConfigInfo::LoadShopInfo() {
    SHOP_FILE file;
    // A complete file gives 68 + 1 = 69. With any other result, version and info keep their old
    // values and ShopCheck_Ver() returns false.
    shop.loaded = vantix_fileread(kShopFile, &file, sizeof(file), true) == sizeof(file) + 1;  // plus the check byte
    if (!shop.loaded) return false;
    shop.version = file.version;
    shop.info = file.info;
    return true;
}

MATCH_INFO ToMatchInfo(const ROOM_ENTER_INFO& room) {
    MATCH_INFO match{};
    match.room = room.room;
    std::copy(std::begin(room.players), std::end(room.players), match.players);
    return match;
}

// The socket thread may still run when the program ends, so this is never destroyed.
CConfigInfo& Config() {
    static auto& config = *new CConfigInfo;
    return config;
}
