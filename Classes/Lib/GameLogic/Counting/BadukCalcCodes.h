#pragma once

// What the small numbers of the counting engine mean. They are constants, not enum classes, because they are stored in
// planes of bytes and in plain ints.

// What stands on a point. Also the colour of a cluster, and of a point's owner.
inline constexpr int NO_STONE = 0, BLACK_STONE = 1, WHITE_STONE = 2, OFF_BOARD = 3;
inline constexpr int NO_COLOR = NO_STONE;

// Where a point lies
inline constexpr int NO_SIDE = 0, TOP_SIDE = 1, LEFT_SIDE = 2, BOTTOM_SIDE = 3, RIGHT_SIDE = 4;
inline constexpr int TOP_LEFT = 1, BOTTOM_LEFT = 2, BOTTOM_RIGHT = 3, TOP_RIGHT = 4;
inline constexpr int ZONE_NONE = 0, ZONE_CORNER = 1, ZONE_SIDE = 2, ZONE_MIDDLE = 3;

constexpr bool IsLevelSide(int side) { return side == TOP_SIDE || side == BOTTOM_SIDE; }

// The result map: what becomes of a point
inline constexpr int MARK_NEUTRAL = 0;
inline constexpr int MARK_LIVE_BLACK = 1, MARK_LIVE_WHITE = 2;
inline constexpr int MARK_DEAD_BLACK = 3, MARK_DEAD_WHITE = 4;
inline constexpr int MARK_BLACK_TERRITORY = 5, MARK_WHITE_TERRITORY = 6;
inline constexpr int MARK_COUNT = 7;

constexpr int LiveMark(int colour) { return colour; }
constexpr int DeadMark(int colour) { return MARK_DEAD_BLACK - BLACK_STONE + colour; }
constexpr int PrisonerMark(int taker) { return MARK_DEAD_WHITE + BLACK_STONE - taker; }
constexpr int TerritoryMark(int colour) { return MARK_BLACK_TERRITORY - BLACK_STONE + colour; }
constexpr int ColorOfDead(int mark) { return mark - (MARK_DEAD_BLACK - BLACK_STONE); }
constexpr bool IsStoneMark(int mark) { return mark >= MARK_LIVE_BLACK && mark <= MARK_DEAD_WHITE; }
constexpr bool IsDeadMark(int mark) { return mark == MARK_DEAD_BLACK || mark == MARK_DEAD_WHITE; }
constexpr int OwnerOfMark(int mark) {  // the colour that the point counts for
    const int owners[MARK_COUNT] = {NO_COLOR,    BLACK_STONE, WHITE_STONE, WHITE_STONE,
                                    BLACK_STONE, BLACK_STONE, WHITE_STONE};
    return owners[mark];
}
constexpr bool IsScoringMark(int mark) { return mark >= MARK_DEAD_BLACK; }  // a dead stone or territory

// What the scores count: territory and dead stones, or all that a side has on the board
inline constexpr int COUNT_TERRITORY = 0, COUNT_AREA = 1;

// Given instead of the number of unsettled points: why a game cannot be counted yet
inline constexpr int UNSETTLED_KO = 254, UNSETTLED_EARLY = 255;

// The shape of an eye space, or of the stones inside one
inline constexpr int SHAPE_NONE = 0;
inline constexpr int SHAPE_TWO = 1, SHAPE_DIAGONAL_TWO = 2, SHAPE_CORNER_TWO = 3;  // the last on the 1-2 and 2-2 points
inline constexpr int SHAPE_STRAIGHT_THREE = 4, SHAPE_BENT_THREE = 5;
inline constexpr int SHAPE_SQUARE_FOUR = 6, SHAPE_T_FOUR = 7;
inline constexpr int SHAPE_CORNER_BENT_FOUR = 8, SHAPE_CORNER_ZIGZAG_FOUR = 9;
inline constexpr int SHAPE_ZIGZAG_FOUR = 10, SHAPE_BENT_FOUR = 11;  // the last only while no stone stands on it
inline constexpr int SHAPE_CORNER_BENT_FIVE = 12, SHAPE_CORNER_HOOK_FIVE = 13;
inline constexpr int SHAPE_CROSS_FIVE = 14, SHAPE_BULKY_FIVE = 15;
inline constexpr int SHAPE_WIDE_SIX = 16, SHAPE_HIGH_SIX = 17;  // two rows of three, two columns of three
inline constexpr int SHAPE_EDGE_WIDE_SIX = 18, SHAPE_EDGE_HIGH_SIX = 19;
inline constexpr int SHAPE_CORNER_WIDE_SIX = 20, SHAPE_CORNER_HIGH_SIX = 21;
inline constexpr int SHAPE_OPEN_FLOWER = 22, SHAPE_TAKEN_FLOWER = 23;  // larger flowers: vital points free, or taken
inline constexpr int SHAPE_FLOWER_SIX = 24;
inline constexpr int SHAPE_CORNER_EIGHT = 26;  // with a stone on the 2-2 point
inline constexpr int SHAPE_ONE_EYE = 31;       // never makes two eyes

constexpr bool IsLumpOfFour(int shape) { return shape == SHAPE_SQUARE_FOUR || shape == SHAPE_T_FOUR; }
constexpr bool IsCornerFour(int shape) { return shape == SHAPE_CORNER_BENT_FOUR || shape == SHAPE_CORNER_ZIGZAG_FOUR; }
constexpr bool IsLumpOfFive(int shape) { return shape == SHAPE_CROSS_FIVE || shape == SHAPE_BULKY_FIVE; }
constexpr bool IsOpenSix(int shape) { return shape == SHAPE_WIDE_SIX || shape == SHAPE_HIGH_SIX; }
constexpr bool IsCornerSix(int shape) { return shape == SHAPE_CORNER_WIDE_SIX || shape == SHAPE_CORNER_HIGH_SIX; }

// Four or five points that a single stone reduces to one eye, anywhere on the board
constexpr bool IsLump(int shape) { return IsLumpOfFour(shape) || IsLumpOfFive(shape); }
constexpr bool IsRectangleOfSix(int shape) { return IsOpenSix(shape) || IsCornerSix(shape); }

// Stones in such a shape leave only one eye behind when they are captured.
constexpr bool IsDeadShapeType(int shape) {
    return shape == SHAPE_CORNER_TWO || shape == SHAPE_STRAIGHT_THREE || shape == SHAPE_BENT_THREE || IsLump(shape) ||
           IsCornerFour(shape) || IsRectangleOfSix(shape) || shape == SHAPE_FLOWER_SIX;
}

// The form of a connected area of the eye space. AREA_OTHER is two points, or five and more.
inline constexpr int AREA_POINT = 0, AREA_BENT = 1, AREA_STRAIGHT = 2, AREA_OTHER = 3;

// Types of points
inline constexpr int PLAIN_POINT = 0, SELF_POINT = 2;         // of a liberty: SELF_POINT if playing there is self-atari
inline constexpr int CAPTURE_POINT = 1, RECAPTURE_POINT = 2;  // of a snapback
inline constexpr int INSIDE_STONE = 1, INSIDE_EMPTY = 2;      // of a dead cluster, in m_InsideStoneMap
inline constexpr int SHARED_LIBERTY = 3, FIRST_LIBERTY = 4, SECOND_LIBERTY = 5;  // in m_CheckMask[LIBERTY_OWNERS]

// Tiger's mouths on the edge
inline constexpr int HOGU_NONE = 0;
inline constexpr int HOGU_WATCHED = 1;  // the other side has a stone beside its opening
inline constexpr int HOGU_JOINT = 2;    // a connection point: the other side can cut off a first-line stone there
inline constexpr int HOGU_PLAIN = 3;

// False eyes, by whether the owner can simply capture the clusters that make them false: no, yes, or some of them
inline constexpr int OKZIP_OUTSIDE = 1, OKZIP_INSIDE = 2, OKZIP_MIXED = 3;
// Why a point may be a false eye: the other side has a stone beside it, or can hold enough of its diagonal points
inline constexpr int FALSE_BY_CONTACT = 1, FALSE_BY_DIAGONALS = 2;

// How many stones of a group in atari flank its stone beside the last liberty (CheckDansu2)
inline constexpr int FLANKED_TWICE = 1, FLANKED_ONCE = 2;
// What happens when stones in atari extend (CheckDansuByInputStoneAddStone). It is not read for a single stone.
inline constexpr int ATARI_ESCAPES = 1, ATARI_AGAIN = 2, ATARI_ANSWERED = 3, ATARI_CAPTURES = 4, ATARI_SINGLE = 6;

// The runs that settle stones in atari
inline constexpr int RUN_CHAINS = -2, RUN_STONES = -1, RUN_LAST = 0;

// Clusters
inline constexpr int NO_CLUSTER_BYTE = 255;               // CALC_NONE in a plane of bytes
inline constexpr int LINK_ENCLOSED = 1, LINK_SHARED = 2;  // the linked cluster touches only this one, or others too
inline constexpr int HOLDS_ONE_OF_TWO = 3;                // m_nStage5Type: two links, one of them to a cluster inside
inline constexpr int ROLE_NONE = 0, ROLE_LOST = 1, ROLE_WON = 2, ROLE_SEKI = 3;  // in a fight for one eye
inline constexpr int NOT_IN_SEKI = 0, IN_SEKI = 1;
inline constexpr int SEKI_BY_SHAPE = 1, SEKI_BY_LIBERTIES = 2;

// The verdict by the shape that one cluster makes inside another
inline constexpr int VERDICT_OPEN = 0, VERDICT_DEATH = 1, VERDICT_KEPT = 2, VERDICT_OTHER_DEATH = 3;
inline constexpr int VERDICT_SKIPPED = 255;

constexpr bool IsVerdictGiven(int verdict) { return verdict > VERDICT_OPEN && verdict < VERDICT_SKIPPED; }

// What the values of a race tell: it is too even to decide, both sides must be weighed, or one side is far ahead
inline constexpr int RACE_EVEN = 0, RACE_VALUED = 1, RACE_FAR_AHEAD = 2;

// How the test of a seki goes on
inline constexpr int SEKI_NEXT_LINK = 0, SEKI_PASS = 1, SEKI_END = 2;

// Planes of m_CheckMask that more than one file uses. A plane that only one file uses is named there.
inline constexpr int GROWN_STONES = 0;    // what CheckFourDirFlag1SelfCall has marked
inline constexpr int SEEN_SPACES = 0;     // eye spaces measured for a race
inline constexpr int THIS_SPACE = 1;      // the eye space measured last
inline constexpr int COUNTED_KOS = 1;     // stage 1: kos beside a chain
inline constexpr int LIBERTY_OWNERS = 3;  // left by GetSelfRecommandPointByTwoGroup for the pair tests called next
inline constexpr int HANDLED_STONES = 4;  // stage 1: stones that need no further look
inline constexpr int GROWN_AREA = 5;      // the chain or area grown last
inline constexpr int EYE_AREAS = 6;       // of the cluster in m_nHouseMaskCluster

// Planes of m_ShapeMask
inline constexpr int SHAPE_POINTS = 0;      // the shape under test
inline constexpr int SHAPE_STONES = 1;      // the other side's stones in it
inline constexpr int SHAPE_REACHED = 2;     // points that the growing shape has reached
inline constexpr int SHAPE_TRIAL = 3;       // the shape with a point more or less
inline constexpr int SHAPE_NEXT_TRIAL = 5;  // the trial with another point less
inline constexpr int SHAPE_PARTS = 7;       // the parts counted so far
