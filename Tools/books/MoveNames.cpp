// The plain comments of the joseki book. None names a direction: lines are shown mirrored too.

#include "Shapes.h"

namespace books {

namespace {

using enum Shape;

// CommentOn looks a row up by its shape and uses the result unchecked, so the order of the rows is
// free but each shape needs a row. Packer in PackJoseki.cpp holds the finished comments to a limit
// of bytes, not letters, and a Korean syllable takes three bytes in UTF-8, so a longer phrase can
// stop the book from being built.
const struct Phrase {
    Shape shape;
    // CommentOn puts the full stop after `does`, while `why` brings its own because it is a whole
    // second row.
    const char *does, *by_doing, *why;  // `by_doing` leads on to how the line ends
} kPhrases[] = {
    {TakesKo, "패를 따냅니다", "패를 따내", "상대는 바로 되따낼 수 없습니다."},
    {Captures, "따냅니다", "따내", "뒷맛을 없애고 두터워지는 수입니다."},
    {ConnectsAtari, "단수된 돌을 잇습니다", "이어", "따내게 두면 상대가 두터워집니다."},
    {Escapes, "단수를 피해 늡니다", "늘어", "활로를 늘려 그냥 잡히지 않게 합니다."},
    {DoubleAtari, "양단수를 칩니다", "양단수를 쳐", "상대는 두 곳을 다 살릴 수 없습니다."},
    {CutsWithAtari, "끊으며 단수칩니다", "끊어 잡아", "상대를 가르면서 응수를 강요합니다."},
    {Atari, "단수칩니다", "단수쳐", "다음에 따내겠다는 뜻입니다."},
    {Cuts, "끊습니다", "끊어", "상대를 둘로 갈라 약점을 추궁합니다."},
    {Connects, "꽉 잇습니다", "꽉 이어", "끊기는 약점을 없애는 튼튼한 수입니다."},
    {Wedges, "끼웁니다", "끼워", "상대 모양에 끊는 약점을 만듭니다."},
    {PushesThrough, "상대 돌 사이를 찌릅니다", "뚫고 나가", "막으면 끊는 약점이 남습니다."},
    {Bumps, "치받습니다", "치받아", "상대 돌의 활로를 줄이며 버팁니다."},
    {Blocks, "막습니다", "막아", "상대가 더 들어오는 길을 차단합니다."},
    {Turns, "꼬부려 막습니다", "꼬부려", "상대의 앞길을 막는 두터운 수입니다."},
    {Pushes, "밀어 갑니다", "밀어 두어", "젖힘을 당하기 전에 자리를 넓힙니다."},
    {Crawls, "2선을 깁니다", "기어 두어", "낮지만 근거를 넓히는 데 필요합니다."},
    {Hane, "젖힙니다", "젖혀", "상대 돌의 앞길을 막고 활로를 줄입니다."},
    {LowHane, "아래에서 젖힙니다", "젖혀", "집과 근거가 함께 걸린 자리입니다."},
    {TwoStepHane, "이단으로 젖힙니다", "이단 젖혀", "약점을 감수하고 강하게 막는 수입니다."},
    {BlocksWithMouth, "호구 치며 막습니다", "호구로 막아", "탄력 있는 모양을 얻는 급소입니다."},
    {Kicks, "마늘모로 붙입니다", "마늘모로 붙여", "상대의 길을 막으며 모양을 정합니다."},
    {Clamps, "껴붙입니다", "껴붙여", "양쪽에서 조여 응수를 묻는 맥입니다."},
    {AttachesInCorner, "삼삼에 붙입니다", "삼삼에 붙여", "귀에서 근거를 구하는 수습의 맥입니다."},
    {AttachesBelow, "밑으로 붙입니다", "밑으로 붙여", "상대 돌에 기대어 실리와 근거를 구합니다."},
    {AttachesAbove, "위로 붙입니다", "위로 붙여", "상대를 낮게 누르며 바깥을 다집니다."},
    {Attaches, "붙입니다", "붙여", "응수를 물어 모양을 정하려는 수입니다."},
    {Descends, "내려섭니다", "내려서", "아래쪽 젖힘을 막고 근거를 다집니다."},
    {DrawsBack, "끌어 둡니다", "끌어 두어", "자기 돌 쪽으로 이어 두는 견실한 수입니다."},
    {Stretches, "뻗습니다", "뻗어", "맞닿은 돌은 활로를 늘려야 강해집니다."},
    {StandsBeside, "나란히 늡니다", "나란히 늘어", "상대에게 이용당할 틈을 주지 않습니다."},
    {TigersMouth, "호구 칩니다", "호구 쳐", "약점을 지키면서 눈 모양도 갖춥니다."},
    {Peeps, "들여다봅니다", "들여다보아", "끊겠다고 위협해 이득을 보는 수입니다."},
    {InvadesCorner, "삼삼에 들어갑니다", "삼삼을 차지해", "귀의 실리와 근거를 차지하려는 수입니다."},
    {TakesCorner, "삼삼을 차지합니다", "삼삼을 지켜", "서로의 근거가 걸린 요점입니다."},
    {Diagonal, "마늘모로 둡니다", "마늘모로 지켜", "느리지만 끊기지 않는 행마입니다."},
    {Slides, "2선으로 달립니다", "2선으로 달려", "상대 집을 줄이며 근거를 마련합니다."},
    {Presses, "날일자로 씌웁니다", "날일자로 씌워", "상대를 낮게 눌러 세력을 쌓습니다."},
    {Knight, "날일자로 둡니다", "날일자로 두어", "발 빠르게 모양을 갖추는 행마입니다."},
    {JumpsOut, "중앙으로 한 칸 뜁니다", "한 칸 뛰어", "갇히지 않도록 먼저 머리를 내밉니다."},
    {Jumps, "한 칸 뜁니다", "한 칸 뛰어", "연결을 지키며 한발 앞서 나갑니다."},
    {JumpsLow, "2선으로 한 칸 뜁니다", "2선으로 뛰어", "낮지만 근거에 관계된 큰 자리입니다."},
    {ShoulderHit, "어깨를 짚습니다", "어깨를 짚어", "상대 돌이 중앙으로 나오는 길을 막습니다."},
    {ExtendsOne, "한 칸 벌립니다", "한 칸 벌려", "좁지만 튼튼하게 근거를 만듭니다."},
    {ExtendsTwo, "두 칸 벌립니다", "두 칸 벌려", "변에 근거를 마련하는 기본 행마입니다."},
    {ExtendsHigh, "높게 벌립니다", "높게 벌려", "근거와 중앙 발전을 함께 봅니다."},
    {ExtendsWide, "넓게 벌립니다", "넓게 벌려", "협공을 피하면서 변을 차지합니다."},
    {LargeKnight, "눈목자로 둡니다", "눈목자로 두어", "엷지만 날일자보다 한발 빠릅니다."},
    {ApproachesAgain, "반대쪽에서도 걸칩니다", "양걸침해", "귀의 돌을 양쪽에서 압박하는 수입니다."},
    {ClosePincer, "바짝 협공합니다", "협공해", "벌릴 자리를 빼앗아 급하게 몰아붙입니다."},
    {WidePincer, "멀찍이 협공합니다", "협공해", "벌릴 자리를 빼앗으며 변을 차지합니다."},
    {HighPincer, "높게 협공합니다", "높게 협공해", "근거를 빼앗고 중앙 싸움에 대비합니다."},
    {Checks, "변에서 다가섭니다", "변에서 다가서", "상대가 벌릴 자리를 먼저 차지합니다."},
    {JumpsFar, "두 칸 뜁니다", "두 칸 뛰어", "가볍고 빠르게 나가는 행마입니다."},
    {Undermines, "2선에 파고듭니다", "2선에 파고들어", "상대의 근거를 흔들며 응수를 묻습니다."},
    {Caps, "모자를 씌웁니다", "모자를 씌워", "중앙으로 뛰어나오는 길을 막습니다."},
    {Loose, "간격을 두고 자리 잡습니다", "자리를 잡아", "맞붙지 않고 다음 변화를 엿봅니다."},
};
// Stops the build when a shape is added without a phrase. It compares numbers alone, not which
// shapes the rows name.
static_assert(std::size(kPhrases) == static_cast<size_t>(Count));

// Both names end in a consonant, so the callers can attach the same particle, 이 or 은, to either.
// Whatever is not black comes out as white.
std::string NameOf(Stone stone) { return stone == kBlack ? "흑" : "백"; }

// Where the stones of one colour stand
struct Standing {
    // Counted like the constants below, where the third line is 2.
    double height = 0;  // on average
    bool in_corner = false, in_centre = false, in_atari = false;

    // Goes over the whole board once. One stone is enough to set a flag for its colour, while the
    // height is the mean over all its stones.
    Standing(const Goban& board, Stone stone) {
        const int kThirdLine = 2, kSixthLine = 5;
        int stones = 0;
        for (int index = 0; index < kLines * kLines; ++index) {
            const Point point = PointAt(index);
            if (board.At(point) != stone) continue;
            ++stones;
            height += HeightOf(point);
            const size_t liberties = board.StringAt(point).liberties.size();
            // The corner is the one at column 0, row 0: a stone at (2, 2) is in it, one at (3, 2)
            // is not. Its string needs three liberties or more, so stones that are nearly caught
            // do not count as holding the corner.
            in_corner |= liberties > 2 && std::max(point.column, point.row) <= kThirdLine;
            in_centre |= HeightOf(point) >= kSixthLine;
            in_atari |= liberties == 1;
        }
        height /= stones;
    }
};

// Sums up the final position in one sentence. `next` is the colour whose turn it would be, which
// is taken to play elsewhere. The first test that holds decides, so the order matters: stones in
// atari come before any talk of territory, and the later sentences rely on the earlier tests
// having failed.
std::string Outcome(const Goban& board, Stone next) {
    const double kClearlyHigher = 0.8;
    const Standing black(board, kBlack), white(board, kWhite);
    if ((next == kBlack ? black : white).in_atari) return NameOf(next) + "은 단수된 돌을 버리고 손을 뺍니다.";
    // The stones of `next` were ruled out above, so here it is the opponent who could be captured.
    if (black.in_atari || white.in_atari) return NameOf(next) + "은 당장 따내지 않고 손을 뺍니다.";
    const Stone low = black.height < white.height ? kBlack : kWhite;
    // Average heights of 2.0 and 2.9 differ by 0.9, enough to say that the lower colour took
    // territory and the higher one the outside. If the higher colour holds the corner as well,
    // that would be misleading, and the tests below choose another sentence.
    if (std::abs(black.height - white.height) >= kClearlyHigher && !(low == kBlack ? white : black).in_corner) {
        return NameOf(low) + "은 실리를, " + NameOf(Other(low)) + "은 바깥쪽을 얻었습니다.";
    }
    if (black.in_centre && white.in_centre) return "이후는 중앙의 힘겨루기가 됩니다.";
    if (black.in_corner == white.in_corner) return "이제 손을 빼고 큰 곳으로 가는 것이 보통입니다.";
    // Exactly one colour is in the corner here, since the line above dealt with both and neither.
    const Stone inside = black.in_corner ? kBlack : kWhite;
    return NameOf(inside) + "은 귀에, " + NameOf(Other(inside)) + "은 변에 자리 잡았습니다.";
}

}  // namespace

// Gives two rows parted by a line break. A move within the line gets what it does and why, as in
// "흑이 끊습니다."; the last move gets `by_doing` and the outcome instead, as in "흑이 끊어 일단락입니다." `move`
// counts from 0 and must be less than the line's length.
std::string CommentOn(const Line& line, size_t move) {
    const Phrase& phrase = *std::ranges::find(kPhrases, ShapeOf(line, move), &Phrase::shape);
    const std::string mover = NameOf(MoverOf(move)) + "이 ";
    if (move + 1 < line.size()) return mover + phrase.does + ".\n" + phrase.why;
    return mover + phrase.by_doing + " 일단락입니다.\n" + Outcome(BoardAfter(line, line.size()), MoverOf(line.size()));
}

}  // namespace books
