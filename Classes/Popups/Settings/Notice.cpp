/*
 * Builds the popup that shows a text in a scrolling area, in one of three layouts that depend on
 * the kind of notice and the language. The layout with a banner takes its content from
 * g_NoticeADInfo and reports to the server which entry was shown or touched. If the advert is
 * switched on for it, onExit switches it off again. Show_Notice is the short way to create the
 * popup, show it and learn of its end.
 */
#include "Popups/Settings/Notice.h"

#include <random>

#include "Net/SocketMng.h"
#include "Services/Bridge.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Parts.h"

enum { kBanner = 5 };

CUI_NoticePopup* CUI_NoticePopup::create(Kind kind, const std::string& text) {
    auto* popup = Autoreleased(new CUI_NoticePopup);
    popup->Make(kind, text);
    return popup;
}

// The content is never lower than the view, so a short text sits in the middle of it. In a view of
// 740, a label of 300 gives a content of 740, and one of 900 gives 920, which scrolls. toTop makes
// a long text start with its first line.
static Node* ScrollingText(const std::string& text, Size view) {
    Label* label = Label::create(text, 28, {view.w - 20, 0});
    Node* content = Node::create();
    content->setSize({view.w, std::max(label->size().h + 20, view.h)});
    label->setPos(view.w / 2, content->size().h / 2);
    content->add(label);
    ScrollView* scroll = ScrollView::create(view, content);
    scroll->toTop();
    return scroll;
}

void CUI_NoticePopup::Make(Kind kind, const std::string& text) {
    m_bBackKey = true;
    m_bUnasked = kind != kDay;
    const bool banner = kind == kDay && NationCode() == KOREAN;
    if (banner)
        MakeFrame({.frame = 5, .title = Txt::ServerNoticeTitle});
    else
        MakeFrame({.frame = 3, .title = Text(kind == kService ? Txt::ConnectionTitle : Txt::ServerNoticeTitle)});
    const bool picture = kind == kDay && !banner;
    // Height and centre belong together, as they leave room for what stands below. With a banner
    // the text covers -410 to 160 and the banner sits at 338; with a picture it covers -360 to 100
    // and the picture sits at 278.
    const Size view{600, banner ? 570.f : picture ? 460.f : 740.f};
    Node* scroll = ScrollingText(text, view);
    const Vec2 centre = ToEngine(0, banner ? -125 : picture ? -130 : 30);
    scroll->setPos(centre.x - view.w / 2, centre.y - view.h / 2);
    m_pContentLayer->add(scroll, 3);
    if (banner) MakeBanner();
    if (picture) Make_Sprite(m_pContentLayer, {.file = "common/notice_ad_default.webp", .y = 278, .z = 2});
}

// The server's banners show once for each value above 9 that it sends.
void CUI_NoticePopup::MakeBanner() {
    auto& [head, entries] = g_NoticeADInfo;
    // A value above 9 without entries goes on to the next branch. The check for entries also keeps
    // the remainder below from dividing by zero.
    if (!entries.empty() && head.banner_value > 9) {
        static std::minstd_rand random{std::random_device{}()};
        const int index = static_cast<int>(random() % entries.size());
        AddButton({.file = "common/notice_ad_default.webp",
                   .on_click =
                       [index](int) {
                           const auto& rows = g_NoticeADInfo.entries;
                           // The list is read again at the press, as it may have been replaced by
                           // a shorter one since the banner was made.
                           if (index >= static_cast<int>(rows.size())) return;
                           const std::string link = Str(rows[index].link);
                           if (link.empty()) return;
                           Open_Address(link);
                           Send(MSG_NOTICE_AD_TOUCHED_REQ, int32_t{index});
                       },
                   .y = 338,
                   .z = 2,
                   .tag = kBanner});
        Set_ButtonPicture(m_pContentLayer, kBanner, Str(entries[index].file_name));
        Send(MSG_NOTICE_AD_SHOWN_REQ, int32_t{index});
        // The reference writes into the global state. After a 10, this popup shows an entry, and
        // the next one finds 1 and takes the default picture until another value arrives.
        head.banner_value = 1;
    } else if (head.banner_value != 0) {
        AddButton({.file = "common/notice_ad_default2.webp",
                   .on_click = [](int) { Open_Address(Str(g_NoticeADInfo.head.link)); },
                   .y = 338,
                   .z = 2,
                   .tag = kBanner});
    } else {
        // The button does nothing itself; it fills the place of the banner under the advert.
        AddButton({.file = "common/notice_ad_default.webp", .on_click = [](int) {}, .y = 338, .z = 2, .tag = kBanner});
        NativeADOn();
        m_bAdvert = true;
    }
}

void CUI_NoticePopup::onExit() {
    // Only a popup that switched the advert on may switch it off. The flag is cleared afterwards,
    // so a second exit does not do it again.
    if (m_bAdvert) NativeADOff();
    m_bAdvert = false;
    UI_PopupWindowBase::onExit();
}

void Show_Notice(Node* owner, CUI_NoticePopup::Kind kind, const std::string& text, int tag,
                 std::function<void()> on_close) {
    // The callback is copied into the popup's result handler, which ignores the result. It may be
    // empty, hence the test before the call.
    CUI_NoticePopup::create(kind, text)->showPopup(owner, {.tag = tag, .on_result = [on_close](int) {
                                                               if (on_close) on_close();
                                                           }});
}
