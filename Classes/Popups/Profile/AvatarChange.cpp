/*
 * Offers a change between animal and person as the user's picture, and lets the user put a person
 * together page by page. The pages come from the table kSteps, each setting one part of m_Avatar,
 * and a summary follows the last. OnPress() either changes the part and redraws the pictures, or
 * calls TurnTo(), which slides the old page out and has MakeNewPopup() slide the next one in. The
 * tag of the content layer tells whether a page has come to rest.
 */
#include "Popups/Profile/AvatarChange.h"

#include <cstdlib>

#include "State/ConfigInfo.h"
#include "UI/Avatar.h"

// ---- CUI_CheckAvatarChange ----

CUI_CheckAvatarChange::CUI_CheckAvatarChange(Kind kind) {
    // kind is used directly as the index, so the rows must stay in the order of the values of
    // Kind.
    static constexpr struct {
        Txt question, note, left_text, right_text;
        Result left, right;
    } kOffers[] = {{Txt::AskOwnAvatar, Txt::OwnAvatarNote, Txt::ChangeAvatar, Txt::Cancel, kMake, kClose},
                   {Txt::AskOwnAvatar, Txt::None, Txt::ChangeAvatar, Txt::Cancel, kUsePerson, kClose},
                   {Txt::UsingOwnAvatar, Txt::UsingOwnAvatarNote, Txt::UseAnimal, Txt::EditAvatar, kUseAnimal, kEdit}};
    const auto& offer = kOffers[kind];
    const USER_RECORD& own = Config().own;
    // The remainder is the animal, whether or not kBehindPerson has been added to it. A remainder
    // of 0 means that there is none, and a random one from 1 to 12 is shown.
    const int animal = own.animal_avatar % kBehindPerson ? own.animal_avatar % kBehindPerson : std::rand() % 12 + 1;
    // The arrow in the middle is the same for all kinds, so the pictures change sides instead:
    // with kPersonShown the person is on the left and the animal on the right.
    const float animal_x = kind == kPersonShown ? 124 : -124;

    MakeFrame({.frame = 2, .title = Txt::AvatarTitle});
    Put_Avatar(m_pContentLayer, {.animal = animal}, animal_x, -160);
    Put_Avatar(m_pContentLayer, {.avatar = own.avatar, .background = 0}, -animal_x, -160, 1.39f);
    Make_Sprite(m_pContentLayer, {.file = "popup/help/help_baduk_arrow.webp", .y = -160, .z = 2});
    Make_Lines(m_pContentLayer, 55, 240,
               {{.text = offer.question, .z = 2, .size = 28, .width = 600},
                {.text = offer.note, .z = 2, .color = kMist, .width = 600}});
    AddButton({.look = kMain, .text = offer.left_text, .x = -150, .y = 270, .z = 4, .tag = offer.left});
    AddButton({.look = offer.right == kClose ? kSecond : kAgreeing,
               .text = offer.right_text,
               .x = 150,
               .y = 270,
               .z = 4,
               .tag = offer.right});
}

// ---- CUI_AvatarChange ----

namespace {

constexpr float kCell = 146, kSlideSeconds = 0.3f, kSettleSeconds = 0.2f;
constexpr int kChoices = 9;  // tag of the node with the pictures of a page

// A page offers the values of one part in a grid.
struct Step {
    Txt title;
    // A pointer to the member lets the same code read and write whichever part the page is about.
    int8_t S_AVATAR_INFO::*part;
    int count, columns;
    float left, top;  // the first cell
};
// The order is the order of the pages. The gender page must stay first, as WithChoice() and
// MakeNewPopup() treat step 0 specially. Its cells start at -73 and not at -219, which leaves the
// first column free for the names of the genders. Grids of two rows start at 9 and those of three
// at -64, so both are centred on 82.
constexpr Step kSteps[] = {{Txt::AvatarGender, &S_AVATAR_INFO::skin, 6, 3, -73, 9},
                           {Txt::AvatarHair, &S_AVATAR_INFO::hair, 12, 4, -219, -64},
                           {Txt::AvatarHairColour, &S_AVATAR_INFO::hair_color, 8, 4, -219, 9},
                           {Txt::AvatarEyes, &S_AVATAR_INFO::eyes, 12, 4, -219, -64},
                           {Txt::AvatarMouth, &S_AVATAR_INFO::mouth, 12, 4, -219, -64},
                           {Txt::AvatarFaceMark, &S_AVATAR_INFO::mark, 9, 3, -146, -64},
                           {Txt::AvatarAgeLines, &S_AVATAR_INFO::age_lines, 8, 4, -219, 9},
                           {Txt::AvatarAccessory, &S_AVATAR_INFO::accessory, 9, 3, -146, -64}};
// One past the last page, so it must not be used as an index into kSteps.
constexpr int kSummary = std::size(kSteps);

// On the first page a row is a gender and a column a skin.
S_AVATAR_INFO WithChoice(S_AVATAR_INFO avatar, int step, int cell) {
    // The tens hold the gender and the units the skin: cell 4 is row 1, column 1 and gives 10 * 2
    // + 1 = 21. The 3 must match the columns of the first step. On the other pages the cell itself
    // is the value.
    avatar.*kSteps[step].part = static_cast<int8_t>(step == 0 ? 10 * (cell / 3 + 1) + cell % 3 : cell);
    return avatar;
}

Vec2 PlaceOf(const Step& step, int cell) {
    // On the hair page cell 5 is column 1, row 1: x = -219 + 146 = -73, y = -64 + 146 = 82.
    return {step.left + cell % step.columns * kCell, step.top + cell / step.columns * kCell};
}

}  // namespace

CUI_AvatarChange::CUI_AvatarChange(bool first) : m_bFirst(first) {
    m_bBackKey = m_bShields = true;
    // The layer that the base class brought along is dropped, because MakeNewPopup() puts a new
    // one in its place.
    m_pContentLayer->removeFromParent();
    MakeNewPopup(true);
}

// Every page is a content layer of its own, with frame and buttons.
void CUI_AvatarChange::MakeNewPopup(bool from_right) {
    m_pContentLayer = Layer::create();
    add(m_pContentLayer);
    m_pContentLayer->setPos(from_right ? 1000 : -1000, 0);
    // The tag is set half a second after the start, when the page has arrived and settled. Until
    // then OnPress() ignores the buttons for turning and choosing, so a quick double press cannot
    // skip a page.
    m_pContentLayer->run(Sequence({MoveTo(kSlideSeconds, 0, 0), Delay(kSettleSeconds),
                                   CallNode([](Node* page) { page->setTag(kStandingPage); })}));

    const bool summary = m_nStep == kSummary;
    MakeFrame({.frame = 3, .title = m_bFirst ? Txt::CreateAvatarTitle : Txt::AvatarTitle});
    Make_Sprite(m_pContentLayer, {.file = "popup/myinfo/popup_text_area.webp", .y = -220, .z = 1});
    Make_TextTTF(
        m_pContentLayer,
        {.text = summary ? Txt::AvatarSummary : kSteps[m_nStep].title, .y = -332, .z = 2, .size = 28, .color = kBrass});
    Make_TextTTF(m_pContentLayer,
                 {.text = summary ? Txt::AvatarFinished : Txt::AvatarPreview, .x = 120, .y = -220, .z = 2, .size = 32});
    // Off on the first page, since going back from there would make m_nStep -1.
    AddButton({.look = kSecond,
               .text = summary ? Txt::AvatarStartAgain : Txt::AvatarBack,
               .x = -150,
               .y = 364,
               .z = 4,
               .tag = summary ? kStartAgain : kBack,
               .size = 28,
               .state = m_nStep == 0 ? ButtonState::Off : ButtonState::On});
    AddButton({.look = kMain,
               .text = summary ? Txt::AvatarConfirm : Txt::AvatarNext,
               .x = 150,
               .y = 364,
               .z = 4,
               .tag = summary ? int{kDone} : kNext,
               .size = 28});
    // The summary has to leave here, as it has no entry in kSteps.
    if (summary) return Make_Result();

    const Step& step = kSteps[m_nStep];
    for (int cell = 0; cell < step.count; ++cell) {
        const Vec2 at = PlaceOf(step, cell);
        // The cells are made once for each page. The pictures lie above them in a node of their
        // own, so a new choice replaces only that node.
        AddButton({.file = "common/avatar/avatar_bg_3.webp", .x = at.x, .y = at.y, .z = 2, .tag = kFirstCell + cell});
    }
    if (m_nStep == 0)
        for (const auto& [gender, row] : {std::pair{Txt::Male, 0}, {Txt::Female, 1}})
            Make_TextTTF(m_pContentLayer, {.text = gender, .x = -219, .y = step.top + row * kCell, .z = 2, .size = 28});
    MakeChoices();
}

// Shows the face so far, and in each cell the face with that choice.
void CUI_AvatarChange::MakeChoices() {
    m_pContentLayer->removeChild(kChoices);
    Node* choices = Node::create();
    m_pContentLayer->add(choices, 4, kChoices);
    const Step& step = kSteps[m_nStep];
    Put_Avatar(choices, {.avatar = m_Avatar, .background = 0, .up_to = m_nStep + 1}, -150, -220, 1.5f);
    for (int cell = 0; cell < step.count; ++cell) {
        const Vec2 at = PlaceOf(step, cell);
        // A changed copy; m_Avatar itself changes only at a press.
        const S_AVATAR_INFO candidate = WithChoice(m_Avatar, m_nStep, cell);
        Put_Avatar(choices, {.avatar = candidate, .up_to = m_nStep + 1}, at.x, at.y, 1.4f);
        // The mark goes to the cell whose value is the present one: with skin 21 that is cell 4.
        if (candidate.*step.part == m_Avatar.*step.part)
            Make_Sprite(choices,
                        {.file = "common/avatar/avatar_check.webp", .x = at.x, .y = at.y, .z = 5, .scale = 1.5f});
    }
}

void CUI_AvatarChange::Make_Result() {
    const USER_RECORD& own = Config().own;
    Put_Avatar(m_pContentLayer, {.avatar = m_Avatar, .background = 0}, -150, -220, 1.5f);
    const std::pair<Wording, float> lines[] = {
        {Txt::AskUseAvatar, -50},
        {Text(Txt::AvatarFreeChanges) + " " + std::to_string(own.free_avatar_changes), 40},
        {Text(Txt::Gold) + ": " + std::to_string(own.gold), 85},
        {Txt::AvatarPrice, 175}};
    for (const auto& [text, y] : lines)
        Make_TextTTF(m_pContentLayer, {.text = text, .y = y, .z = 2, .size = 28, .width = 600});
}

void CUI_AvatarChange::TurnTo(int step) {
    // Must be worked out before m_nStep is overwritten. Starting again goes from 8 to 0 and so
    // slides backwards.
    const bool forward = step > m_nStep;
    // The old page removes itself when it is out of view. This must be started before
    // MakeNewPopup() lets m_pContentLayer point to the new page.
    m_pContentLayer->run(Sequence({MoveTo(kSlideSeconds, forward ? -1000 : 2000, 0), RemoveSelf()}));
    m_nStep = step;
    m_pContentLayer->setTag(kNoTag);
    MakeNewPopup(forward);
}

void CUI_AvatarChange::OnPress(int tag) {
    if (tag == kDone) {
        if (m_nStep == kSummary) Report(tag);  // not on a summary that is sliding away
    } else if (m_pContentLayer->tag() != kStandingPage) {
        return;
    } else if (tag == kNext || tag == kBack) {
        TurnTo(m_nStep + (tag == kNext ? 1 : -1));
    } else if (tag == kStartAgain) {
        m_Avatar = kPlainest;
        TurnTo(0);
    } else {
        // Whatever tag is left is taken for a cell, so a new button needs a branch of its own
        // above this one.
        m_Avatar = WithChoice(m_Avatar, m_nStep, tag - kFirstCell);
        MakeChoices();
    }
}
