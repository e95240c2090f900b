/*
 * Builds what players see about each other around a game: a record card for each side, a notice on
 * the opponent's manners and the line with the rules. Show() fills one of two card slots, and a
 * touch, the timer or the owner empties it again through Close(). Create() must come first, since
 * Show() adds the card to the screen given there. The manners notice keeps no state here and is
 * found again by its tag.
 */
#include "UI/RecordCard.h"

#include <algorithm>
#include <bit>

#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Avatar.h"
#include "UI/RecordText.h"

// Bit `game` of recent_results is 1 for a win: with the value 5, binary 101, games 0 and 2 are won
// and game 1 is lost. English uses one letter, so the results stay short when they are strung
// together.
static std::string Result(const USER_RECORD& user, int game) {
    const bool won = user.recent_results >> game & 1;
    return NationCode() == ENGLISH ? (won ? "W" : "L") : Text(won ? Txt::Won : Txt::Lost);
}

// A kind that matches none of the cases, 0 included, gets the last picture, so there is a file
// name for each value.
static const char* DeviceIcon(int kind) {
    return kind == 1 || kind == 2 ? "game/icon_android.webp"
           : kind == 3            ? "game/icon_window.webp"
                                  : "game/icon_pc.webp";
}

void CRecordCard::Show(const USER_RECORD& user, bool right, int moves, bool with_details) {
    Keep<Node>& card = m_pCard[right];
    // A slot is filled only while its card is open. If Close() did not empty it, this line would
    // block that side from then on.
    if (card) return;
    card = Node::create();
    const float x = right ? 175 : -175;
    // `right` is captured by value, because the touch comes long after Show() has returned.
    Take_Touches(Make_Sprite(card, {.file = "game/user_record1.webp", .x = x, .y = 175}),
                 [this, right] { Close(right); });
    Make_Sprite(card, {.file = DeviceIcon(user.device_kind), .x = x + 142, .y = 150, .z = 1});
    Make_Sprite(card, {.file = FlagPicture(user.nation_flag), .x = x - 124, .y = 150, .z = 1});

    // Counts the ones from bit 0 up to the first 0: a mask of binary 10111 gives 3, so results
    // behind a gap are left out. The cast is needed because std::countr_one takes only unsigned
    // types.
    const int known = std::countr_one(static_cast<uint32_t>(user.recent_mask));
    if (moves < 10) {
        std::string results;
        for (int i = 0; i < std::min(known, 5); ++i) results += Result(user, i);
        Make_TextTTF(card, {.text = Text(Txt::RankCaption) + " " + RankText(user.shown_rank),
                            .x = x + 16,
                            .y = 150,
                            .z = 1,
                            .width = 220,
                            .height = 40});
        Make_TextTTF(
            card,
            {.text = Text(Txt::RecentGames) + " " + results, .x = x, .y = 213, .z = 1, .width = 330, .height = 40});
    } else {
        // The product is made in 64 bits, since wins times 100 can overflow an int. The division
        // rounds down, so 2 wins in 3 games show 66, and a player without games gets 0 instead of
        // a division by zero.
        const int rate = user.games > 0 ? static_cast<int>(int64_t{user.wins} * 100 / user.games) : 0;
        const std::string games =
            std::to_string(user.games) + Text(Txt::GamesUnit) + " " + std::to_string(user.wins) + Text(Txt::Won);
        Make_TextTTF(
            card, {.text = games, .x = x + 16, .y = 138, .z = 1, .width = 204, .valign = VAlign::Center, .height = 30});
        Make_TextTTF(card, {.text = std::string("(") + std::to_string(rate) + Text(Txt::Percent) + ")",
                            .x = x + 16,
                            .y = 168,
                            .z = 1});
        // Each result is its own text, so that it can have its own color. Game 0 stands in
        // brackets and is moved 10 to the left to make room for them: it is at x - 110, the next
        // ones at x - 76 and x - 52.
        for (int i = 0; i < std::min(known, 10); ++i) {
            const std::string result = Result(user, i);
            Make_TextTTF(card, {.text = (i == 0 ? std::string("(") + result + ")" : result),
                                .x = x - 100 + 24.0f * static_cast<float>(i) - (i == 0 ? 10 : 0),
                                .y = 213,
                                .z = 1,
                                .color = user.recent_results >> i & 1 ? Rgb{150, 217, 234} : Rgb{255, 174, 200}});
        }
    }
    if (with_details) {
        std::string caption = Text(Txt::DetailsButton);
        if (Config().own.member_grade < MEMBER_SILVER)
            caption.append("\n").append(Text(Txt::DetailsPrice));  // members do not pay
        Make_Button(card, {.file = "game/user_detail1.webp",
                           .text = caption,
                           .on_click =
                               [this, right](int) {
                                   // on_details is read at the press, so it may be set after the
                                   // card was shown. Calling an empty std::function would throw.
                                   if (on_details) on_details(right);
                               },
                           .x = x,
                           .y = 65,
                           .z = 1,
                           .tag = 27});
    }
    m_pScreen->add(card, 7);
    // Ends in the same Close() as a touch, so the slot is emptied either way and the side can show
    // a card again.
    card->once(3, [this, right] { Close(right); });
}

// The node leaves the screen first, because the slot's pointer is needed for that. Without an open
// card the call changes nothing.
void CRecordCard::Close(bool right) {
    if (m_pCard[right]) m_pCard[right]->removeFromParent();
    m_pCard[right] = nullptr;
}

void Show_Manner(Node* screen, int manner, int join_days) {
    static constexpr int kTag = 111;
    static constexpr Txt kGrades[] = {Txt::MannerGrade1, Txt::MannerGrade2, Txt::MannerGrade3, Txt::MannerGrade4,
                                      Txt::MannerGrade5};
    // A notice still on the screen is replaced, so two calls within two seconds do not put one on
    // top of the other.
    Safe_RemoveChildTag(screen, {kTag});
    Layer* layer = Layer::create();
    layer->setPos(0, 50);
    // Each grade spans 25 points: 60 gives 2, which is the third text and picture 3. The clamp
    // keeps negative values at 0 and values from 125 on at 4, inside kGrades.
    const int grade = std::clamp(manner / 25, 0, 4);
    Make_Sprite(layer, {.file = "popup/baduk_popup_st_04.webp", .y = 30});
    Make_TextTTF(layer, {.text = Txt::Notice, .y = -180, .z = 1, .size = 28, .bold = true, .color = kBlack});
    Make_TextTTF(layer, {.text = Txt::OpponentManners, .y = -20, .z = 1, .size = 28, .width = 560});
    Make_Sprite(layer, {.file = "common/manner/manner_icon_" + std::to_string(grade + 1) + ".webp", .y = 82, .z = 1});
    Make_TextTTF(layer, {.text = Text(kGrades[grade]), .y = 107, .z = 2});
    Make_TextTTF(layer, {.text = Text(Txt::PlayingFor) + " " + std::to_string(join_days) + Text(Txt::PlayingForDays),
                         .y = 180,
                         .z = 1,
                         .size = 28,
                         .width = 600});
    // The layer takes itself off the screen, so the caller has nothing to keep or to clean up.
    layer->run(Sequence({Delay(2), RemoveSelf()}));
    screen->add(layer, 10, kTag);
}

std::string RoomLine(const MATCH_INFO& match, const GAME_START_INFO& game, bool watching) {
    const ROOM_MOD_INFO& room = match.room.info;
    std::string rules;
    if (!watching || room.room_type != ROOM_SET_APART) {
        // The masters' rules are named only for a game without handicap. With a handicap such a
        // room goes on to the next test, and a `rated` above 1 adds no word at all.
        if (game.handicap == 0 && room.room_kind == ROOM_MASTERS)
            rules = Text(Txt::Masters);
        else if (room.rated <= 1)
            rules = Text(room.rated ? Txt::Rated : Txt::Friendly);
    }
    if (!rules.empty()) rules += " ";
    // Whole minutes, rounded down: 1800 seconds give 30, and 90 seconds give 1.
    return rules + HandicapText(game.handicap) + " · " + std::to_string(game.rules.main_seconds / 60) +
           Text(Txt::Minutes);
}
