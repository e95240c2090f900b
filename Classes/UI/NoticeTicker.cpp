/*
 * Notices wait in a queue and run one at a time over a bar at the top of the screen. Push() fills
 * the queue, and Update() slides the bar in when something waits. From then on the steps chain
 * themselves: Next() runs the front notice, drops it from the queue once its text has crossed, and
 * calls itself again until an empty queue leads to End(), which slides the bar out. The front of
 * the queue is therefore the notice on show, and both Push() and Touched() rely on that.
 */
#include "UI/NoticeTicker.h"

#include "Services/Texts.h"

// Where the bar is shown, and where it waits above the screen
static constexpr float kBarY = -585, kAboveY = -760;

void CNoticeTicker::Create(Node* screen, const TickerSpec& spec) {
    m_Spec = spec;
    m_pScreen = screen;
}

void CNoticeTicker::Push(const S_TOTAL_NOTICE_MSG& notice) {
    static constexpr size_t kMost = 20;  // further ones would be old news by the time they are shown
    if (notice.kind != TICKER_URGENT) {
        if (m_Queue.size() < kMost) m_Queue.push_back(notice);
        return;
    }
    // The running notice stays at the front until it has crossed, so this drops just that one.
    // While the bar is still sliding there is no text, and the urgent notice simply goes ahead of
    // the waiting ones. The limit of 20 does not hold for it.
    const bool replaces = m_pText && !m_Queue.empty();
    if (replaces) m_Queue.pop_front();
    m_Queue.push_front(notice);
    if (replaces) Next();
}

void CNoticeTicker::Update() {
    if (NationCode() != KOREAN || m_bRunning || m_Queue.empty() || !m_pScreen) return;
    // Stays set until the bar has slid out again, so that later frames don't start a second bar.
    m_bRunning = true;
    m_pBar =
        Make_Sprite(m_pScreen, {.file = "lobby/notice_bg.webp", .y = kAboveY, .z = m_Spec.z, .tag = m_Spec.bar_tag});
    // Without a bar the texts still run.
    if (!m_pBar) return Next();
    Take_Touches(m_pBar, [this] { Touched(); });
    const Vec2 place = ToEngine(0, kBarY);
    m_pBar->run(Sequence({MoveTo(0.2f, place.x, place.y), Call([this] { Next(); })}));
}

static Rgb ColorOf(int kind) {
    switch (kind) {
        case TICKER_URGENT: return {255, 199, 23};
        case TICKER_TOP_GAME:
        case TICKER_OTHER_GAME: return {48, 232, 242};
        case TICKER_PRIZE: return {237, 248, 44};
        case TICKER_HOLDER_ONLINE: return {255, 250, 132};
        case TICKER_DAN_GAME: return {255, 145, 107};
        default: return kWhite;
    }
}

void CNoticeTicker::Next() {
    if (m_pText) m_pText->removeFromParent();
    m_pText = nullptr;
    if (m_Queue.empty()) return End();
    const S_TOTAL_NOTICE_MSG notice = m_Queue.front();
    m_pText = Make_TextTTF(m_pScreen, {.text = Words(notice),
                                       .y = kBarY,
                                       .z = m_Spec.z + 1,
                                       .tag = m_Spec.text_tag,
                                       .color = m_Spec.lobby ? ColorOf(notice.kind) : kWhite});
    // It enters at the right edge and leaves at the left one; a long text runs faster.
    const int bytes = static_cast<int>(m_pText->string().size());
    // A text of 40 bytes has a reach of 400: it starts at x 670, which ToEngine() converts, and
    // ends at engine x -410 after 16 seconds. The time drops at the limit, as 19 bytes take 15.2
    // seconds and 20 bytes take 8. A notice without words gets 0 seconds.
    const float reach = 20.0f * static_cast<float>(bytes / 2);
    const float seconds = 0.8f * static_cast<float>(bytes > 19 ? bytes / 2 : bytes);
    m_pText->setPos(ToEngine(reach + 270, kBarY));
    m_pText->run(Sequence({MoveTo(seconds, -reach - 10, ToEngine(0, kBarY).y), Call([this] {
                               m_Queue.pop_front();
                               Next();
                           })}));
    if (m_Spec.lobby && notice.kind == TICKER_URGENT)
        m_pText->run(Forever(Sequence({FadeOut(0.5f), Delay(0.3f), FadeIn(0.5f), Delay(1)})));
}

// Clears m_bRunning only when the bar is gone. A notice pushed during the slide stays in the queue
// until Update() brings in a new bar.
void CNoticeTicker::End() {
    const auto done = [this] {
        if (m_pBar) m_pBar->removeFromParent();
        m_pBar = nullptr;
        m_bRunning = false;
    };
    if (!m_pBar) return done();
    const Vec2 above = ToEngine(0, kAboveY);
    m_pBar->run(Sequence({MoveTo(0.2f, above.x, above.y), Call(done)}));
}

void CNoticeTicker::Touched() const {
    if (!m_pText || m_Queue.empty() || !m_Spec.on_game) return;
    // The front notice is the one whose text is running now.
    const S_TOTAL_NOTICE_MSG& notice = m_Queue.front();
    if (notice.kind == TICKER_TOP_GAME || notice.kind == TICKER_DAN_GAME || notice.kind == TICKER_OTHER_GAME)
        m_Spec.on_game(notice.room_number);
}

std::string CNoticeTicker::Words(const S_TOTAL_NOTICE_MSG& notice) const {
    if (notice.kind <= TICKER_URGENT) return Str(notice.text);
    if (!m_Spec.lobby) return {};
    const std::string record = std::string(notice.text, sizeof notice.text);
    // The two names start at byte 0 and byte 64. strnlen ends each at its zero byte, or after 64
    // bytes if the field is full.
    const std::string first(record.data(), strnlen(record.data(), 64));
    const std::string second(record.data() + 64, strnlen(record.data() + 64, 64));
    const auto title = [](int number) { return Text(Numbered(Txt::FameName1, number)); };
    // A title takes the place of the rank if there is a text for its number.
    const auto player = [&](const std::string& name, int rank, int fame) {
        const std::string known = title(fame);
        return " [" + name + "](" + (known.empty() ? RankText(rank) : known) + ")";
    };
    const bool titles = notice.kind == TICKER_TOP_GAME;
    switch (notice.kind) {
        case TICKER_TOP_GAME:
        case TICKER_DAN_GAME:
        case TICKER_OTHER_GAME:
            return Text(titles ? Txt::TickerTopGame : Txt::TickerDanGame) +
                   player(first, notice.value_1, titles ? notice.title_1 : 0) + " VS" +
                   player(second, notice.value_2, titles ? notice.title_2 : 0) + " " +
                   std::to_string(notice.room_number) + Text(Txt::TickerRoom);
        case TICKER_PRIZE:
            if (NationCode() == CHINESE || NationCode() == ENGLISH)
                return Text(Txt::TickerWinner) + " [" + first + "]" + Text(Txt::TickerWonBeforePrize) + " " +
                       std::to_string(notice.value_1) + " " + Text(Txt::TickerPrizeCoins);
            return Text(Txt::TickerWinner) + " [" + first + "]" + Text(Txt::TickerWonAfterName) + " " +
                   Text(Txt::Coins) + " " + std::to_string(notice.value_1) + Text(Txt::TickerPrizeEnd);
        case TICKER_HOLDER_ONLINE:
            return title(notice.value_2).empty()
                       ? ""
                       : std::string("[") + first + "](" + title(notice.value_2) + ")" + Text(Txt::TickerOnline);
        // Here value_1 is the number of the title, while TICKER_HOLDER_ONLINE has it in value_2. A
        // title without a text gives an empty notice.
        case TICKER_TITLE_TAKEN:
        case TICKER_TITLE_LOST:
            if (title(notice.value_1).empty()) return {};
            return std::string("[") + first + "](" + title(notice.value_1) + ")" +
                   Text(notice.kind == TICKER_TITLE_TAKEN ? Txt::TookTheTitle : Txt::LostTheTitle);
        default: return {};
    }
}
