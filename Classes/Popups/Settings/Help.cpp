/*
 * Shows help as pages that the user leafs through, and a list of help videos. CUI_HelpPopup keeps
 * a list of page kinds and redraws one at a time, with the star help giving it a shorter list. The
 * video popup keeps its frame and arrows and replaces only the counter and the entries. Both keep
 * a page index from 0 and ignore a step past either end.
 */
#include "Popups/Settings/Help.h"

#include "Services/Sounds.h"
#include "State/ConfigInfo.h"
#include "UI/Parts.h"

static constexpr float kArrowY = 370;

static ButtonSpec Arrow(bool next, int tag) {
    return {.file = next ? "title/class_up1.webp" : "title/class_down1.webp",
            .x = next ? 150.f : -150.f,
            .y = kArrowY,
            .z = 4,
            .tag = tag};
}

static void Make_Counter(Node* parent, int page, int count, int tag = Node::kNoTag) {
    const std::string text = std::to_string(page + 1) + "/" + std::to_string(count);
    Make_TextTTF(parent, {.text = text, .y = kArrowY, .z = 1, .tag = tag, .size = 32});
}

// ---- CUI_HelpPopup ----

CUI_HelpPopup* CUI_HelpPopup::create() {
    using enum HelpPage;
    std::vector pages = {Match, Watch, Records, Money, Friends, AddFriend, Game, FairPlay, Stars, Fame, Rank};
    // Two pages are for Korean only. Removing them before Make keeps the counter and the arrows
    // right.
    if (NationCode() != KOREAN) std::erase_if(pages, [](HelpPage page) { return page == Game || page == FairPlay; });
    auto* popup = Autoreleased(new CUI_HelpPopup);
    popup->Make(pages);
    return popup;
}

CUI_StarHelpPopup* CUI_StarHelpPopup::create() {
    auto* popup = Autoreleased(new CUI_StarHelpPopup);
    popup->Make({HelpPage::EarningStars, HelpPage::FameInShort});
    return popup;
}

void CUI_HelpPopup::Make(std::vector<HelpPage> pages) {
    m_Pages = std::move(pages);
    // The arrows must exist before Make_Page, which switches them on and off.
    AddButton(Arrow(false, kPrevious));
    AddButton(Arrow(true, kNext));
    Make_Page(0);
}

void CUI_HelpPopup::Make_Page(int index) {
    if (index < 0 || index >= std::ssize(m_Pages)) return;
    m_nIndex = index;
    if (Node* old = m_pContentLayer->child(kPage)) {
        // The old page gives up its tag while it fades, so the next lookup finds the new page and
        // a quick second press does not fade the old one twice.
        old->setTag(kNoTag);
        old->run(Sequence({FadeOut(0.3f), RemoveSelf()}));
    }
    Node* page = Node::create();
    // Lets the later fade reach the texts and pictures on the page.
    page->setPassOpacity(true);
    m_pContentLayer->add(page, 2, kPage);
    Make_Counter(page, index, static_cast<int>(m_Pages.size()));
    // Filling the page also yields its title, so the frame is made again for each page.
    MakeFrame({.frame = 3, .title = Make_HelpPage(page, m_Pages[index])});
    Set_ButtonState(m_pContentLayer, kPrevious, index > 0 ? ButtonState::On : ButtonState::Off);
    Set_ButtonState(m_pContentLayer, kNext, index + 1 < std::ssize(m_Pages) ? ButtonState::On : ButtonState::Off);
}

void CUI_HelpPopup::OnPress(int tag) {
    My_PlaySound(kClick);
    Make_Page(m_nIndex + (tag == kNext ? 1 : -1));
}

// ---- CUI_VideoHelpPopup ----

static constexpr int kEntriesAPage = 4;

CUI_VideoHelpPopup* CUI_VideoHelpPopup::create() {
    auto* popup = Autoreleased(new CUI_VideoHelpPopup);
    popup->m_Entries = Config().login.help_videos;
    popup->MakeFrame({.frame = 3, .title = Txt::HelpVideosTitle});
    popup->AddButton(Arrow(false, kPrevious));
    popup->AddButton(Arrow(true, kNext));
    Make_TextTTF(popup->m_pContentLayer, {.text = Txt::ChooseVideo, .y = 225, .z = 1, .width = 550});
    popup->MakePage();
    return popup;
}

int CUI_VideoHelpPopup::PageCount() const {
    // Rounds up: 4 entries make one page and 5 make two. An empty list gives 0, and then neither
    // arrow moves.
    return (static_cast<int>(m_Entries.size()) + kEntriesAPage - 1) / kEntriesAPage;
}

void CUI_VideoHelpPopup::MakePage() {
    const int count = static_cast<int>(m_Entries.size()), first = m_nPage * kEntriesAPage;
    Safe_RemoveChildTag(m_pContentLayer, {kCounter});
    // Clears the tags of the whole list, so it need not know which page was showing.
    Remove_Tags(m_pContentLayer, kEntry, kEntry + count);
    Make_Counter(m_pContentLayer, m_nPage, PageCount(), kCounter);
    // Tags count through the whole list while the height starts again on each page: entry 4 heads
    // the second page at -275.
    for (int i = first; i < std::min(count, first + kEntriesAPage); ++i)
        AddButton({.file = "popup/option/agree_bt_1.webp",
                   .text = Str(m_Entries[i].title),
                   .y = 125 * static_cast<float>(i - first) - 275,
                   .z = 4,
                   .tag = kEntry + i});
}

void CUI_VideoHelpPopup::OnPress(int tag) {
    My_PlaySound(kClick);
    // Entry tags must stay above both arrow tags for this test to tell them apart.
    if (tag >= kEntry) {
        Open_Address(Str(m_Entries[tag - kEntry].link));
    } else if (const int page = m_nPage + (tag == kNext ? 1 : -1); page >= 0 && page < PageCount()) {
        m_nPage = page;
        MakePage();
    }
}
