/*
 * Plays the moves of the three ways of study. When browsing or playing the computer, FollowBook()
 * adds a move to m_Path and to the board, then ListContinuations() fills m_List with what the book
 * plays next and locks the board if there is nothing. The drill does not ask the book: it compares
 * each move with m_Path, which must therefore survive from the browsed line. m_nMoves counts the
 * moves played and so decides whose turn it is.
 */
#include <algorithm>
#include <cstdlib>

#include "Scenes/Offline/JungsukScene.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "UI/Messages.h"
#include "UI/Parts.h"

static constexpr int kFaint = 150, kOpaque = 255;

// ---- the board ----

void CJungsukScene::ClearBoard() {
    // Leaves m_Path alone, because both the drill and taking back a move still need it after the
    // board is cleared.
    m_Engine.CalcInit(kLines, 0, true);
    m_Engine.SetRecordMode(true);
    m_pBoard->SetEngine(&m_Engine, kLines);
    m_pBoard->SetPreviewOpacity(m_Mode == Mode::Browse ? kOpaque : kFaint);
    child(kCandidates)->removeAll();
    Safe_RemoveChildTag(this, {kMessage, kOffer, kOffer + 1, kOffer + 2});
    m_nMoves = 0;
    m_bLocked = false;
}

void CJungsukScene::Init_JungSuk() {
    Make_RowButton(kBack, Txt::JosekiUndo, m_Mode == Mode::Browse ? &CJungsukScene::callback_before : nullptr);
    // Sets m_nMoves to 0, which ListContinuations() hands to the book together with the path.
    ClearBoard();
    m_Path.clear();
    ListContinuations();
}

void CJungsukScene::PlaceStone(int x, int y) {
    m_pBoard->ClearPreview();
    // The book counts points from 0, engine and view from 1. The colour must be read before
    // m_nMoves goes up: 0 moves gives Black, 1 gives White.
    m_Engine.CalcAddStone(x + 1, y + 1, TurnColor(), false);
    m_pBoard->Place(x + 1, y + 1);
    ++m_nMoves;
}

void CJungsukScene::onTouchEnded(Touch* touch, Event*) {
    if (m_bLocked || m_Mode == Mode::Menu) return;
    // Browsing offers a preview only on points in the book. The other ways accept any point the
    // view allows, and the move is judged when the place button is pressed.
    if (m_Mode == Mode::Browse)
        Chak_Su(touch->location());
    else
        m_pBoard->Preview(touch->location(), TurnColor());
}

void CJungsukScene::callback_chakjum() {
    if (m_bLocked || !m_pBoard->HasPreview()) return;
    const int x = m_pBoard->previewX() - 1, y = m_pBoard->previewY() - 1;
    if (m_Mode == Mode::Drill) return Memory_Chak_Su(x, y);
    if (!Continuation(x, y)) return Say(Txt::JosekiNotInBook);
    // Removes an earlier refusal. This comes before FollowBook(), which may put up the message
    // that the line has ended.
    if (m_Mode == Mode::Computer) Safe_RemoveChildTag(this, {kMessage});
    FollowBook(x, y);
}

void CJungsukScene::callback_first() {
    if (m_Mode == Mode::Menu) return;
    My_PlaySound(kClick);
    Init_JungSuk();
}

// ---- following the book ----

const tag_MYSGF_ELEM* CJungsukScene::Continuation(int x, int y) const {
    const auto found = std::ranges::find_if(m_List, [&](const auto& move) { return move.x == x && move.y == y; });
    // Points into m_List, so it is valid only until the list is filled again. If a point is listed
    // twice, the first entry is returned.
    return found == m_List.end() ? nullptr : &*found;
}

void CJungsukScene::FollowBook(int x, int y) {
    // Recorded before the stone is placed, as PlaceStone() changes TurnColor().
    m_Path.push_back({static_cast<uint8_t>(x), static_cast<uint8_t>(y), static_cast<uint8_t>(TurnColor())});
    PlaceStone(x, y);
    ListContinuations();
}

void CJungsukScene::ListContinuations() {
    int count = 0;
    // The book writes straight into the vector, so it gets full size first and is cut to the real
    // count afterwards.
    m_List.resize(SGF_LIST_MAX);
    m_Book.GetNodeData(m_nMoves, m_Path.data(), &count, m_List.data());
    m_List.resize(count);
    m_bLocked = m_List.empty();
    if (m_bLocked) Say(Txt::JosekiLineEnds);
    if (m_Mode != Mode::Browse) return;

    Node* candidates = child(kCandidates);
    candidates->removeAll();
    for (int i = 0; i < count; ++i) {
        const tag_MYSGF_ELEM& move = m_List[i];
        // Continuation() finds the first entry for a point. If entries 0 and 2 name the same
        // point, entry 2 is not the one found and gets no second stone.
        if (Continuation(move.x, move.y) != &move) continue;  // moves on the diagonal are listed twice
        const Vec2 at = m_pBoard->PlaceOf(move.x + 1, move.y + 1);
        const std::string stone = StonePicture(move.color, kLines, false);
        Make_Sprite(candidates, {.file = stone, .x = at.x, .y = at.y, .tag = kCandidate + i, .opacity = kFaint});
    }
    if (!m_bLocked) return;
    Make_RowButton(kBack, Txt::JosekiUndo, nullptr);  // single moves cannot be taken back once the line has ended
    Make_Offer();
    // A newly finished line may ask for the drill again.
    m_bDrillAsked = false;
}

void CJungsukScene::Chak_Su(Vec2 touch) {
    int x = 0, y = 0;
    // PointAt() must run first, as it fills x and y.
    const tag_MYSGF_ELEM* move = m_pBoard->PointAt(touch, x, y) ? Continuation(x - 1, y - 1) : nullptr;
    if (move && m_pBoard->Preview(touch, TurnColor())) Say(move->Comment(), true);
}

void CJungsukScene::callback_before() {
    if (m_bLocked || m_Mode != Mode::Browse) return;
    My_PlaySound(kClick);
    // The remaining moves are played again on an empty board, which also brings back captured
    // stones: of 5 moves, 4 are replayed. With an empty path the board just stays empty.
    if (!m_Path.empty()) m_Path.pop_back();
    ClearBoard();
    for (const tag_MYNODE_ELEM& move : m_Path) m_Engine.CalcAddStone(move.x + 1, move.y + 1, move.color, false);
    // The replay goes around PlaceStone(), so the count is set by hand before the book is asked.
    m_nMoves = static_cast<int>(m_Path.size());
    m_pBoard->Refresh();
    m_pBoard->MarkLast(m_nMoves);
    ListContinuations();
}

void CJungsukScene::ComPlay() {
    if (m_bLocked || TurnColor() == m_nUserColor) return;
    // The list cannot be empty here, since ListContinuations() locks the board when it is. The
    // coordinates are passed by value because FollowBook() refills the list.
    const tag_MYSGF_ELEM& move = m_List[std::rand() % m_List.size()];
    FollowBook(move.x, move.y);
}

// ---- the drill ----

void CJungsukScene::callback_memory() {
    // The flag is set by the first press, so further presses send no second request.
    if (m_Mode == Mode::Menu || std::exchange(m_bDrillAsked, true)) return;
    m_bRetryAsked = false;
    Send_UseItem(ITEM_JOSEKI_DRILL);
}

void CJungsukScene::callback_again() {
    if (m_Mode == Mode::Drill && !std::exchange(m_bRetryAsked, true)) Send_UseItem(ITEM_JOSEKI_DRILL);
}

// The answer may arrive when the user has already left the line or the drill. After a refusal, the drill's button does
// nothing until new coins arrive or another line has been browsed.
void CJungsukScene::OnDrillItem(bool granted) {
    m_bDrillRefused = !granted;
    if (!granted)
        Alarm_msg(this, Txt::DrillNeedsItem, 1.5f);
    else if (m_Mode == Mode::Browse && m_bLocked && m_bDrillAsked)
        Jungsuk_memory();
    else if (m_Mode == Mode::Drill && std::exchange(m_bRetryAsked, false))
        ClearBoard();
}

void CJungsukScene::Jungsuk_memory() {
    // Set before ClearBoard(), which picks the opacity of the preview by the mode.
    m_Mode = Mode::Drill;
    ClearBoard();
    Make_RowButton(kFirst, Txt::DrillAgain, &CJungsukScene::callback_again);
    Safe_RemoveChildTag(this, {kBack});
    Say(Txt::DrillBegin);
}

void CJungsukScene::Memory_Chak_Su(int x, int y) {
    // In a line of 8 moves, the eighth right move brings m_nMoves to 8 and locks the board, which
    // keeps the index from running past the path. A wrong move places no stone and locks at once.
    const bool right = m_Path[m_nMoves].x == x && m_Path[m_nMoves].y == y;
    if (right) PlaceStone(x, y);
    m_bLocked = !right || m_nMoves == std::ssize(m_Path);
    if (m_bLocked) Say(right ? Txt::DrillDone : Txt::DrillWrong);
}
