/*
 * Turns the liberty counts of two opposing clusters into a go or no-go for the seki verdict.
 * CheckProcessBigCount is the way in, and expects CheckAllProcessBig to have filled in both eye
 * counts. Unequal counts take one short test. Equal ones pass through ScreenShapes if there are no
 * eyes, then CompareFirst and CompareSecond, and the first step that does not pass ends the run.
 * The steps share one SEKI_COUNT_INFO, whose counts are kept with c first for the verdict. The
 * comparison is not read-only, since PassesAreaRule can rewrite m_bDead of both clusters.
 */
#include "GameLogic/Counting/races/Races.h"

// Two clusters with at most one eye each stand in seki only while neither is clearly ahead in liberties. They are
// compared twice, each with its own corrections: for false eyes, for self points that go on, for connection points on
// the edge.

// One eye against none
static int PassesKoCount(CCalcRaces& engine, int c, int t, SEKI_COUNT_INFO* s) {
    // Fills the counts even when the next line passes without them, because CheckProcessBigVerdict
    // receives the same struct.
    engine.GetSelfRecommandPointByTwoGroup(c, t, &s->m_nShared, &s->m_nOnlyC, &s->m_nOnlyT, &s->m_nTotalC,
                                           &s->m_nTotalT);
    // Three or more from both directions together pass, whatever the liberties are.
    if (engine.GetPaeCountByTwoGroup(c, t) + engine.GetPaeCountByTwoGroup(t, c) >= 3) return 1;
    // CanOutlastEye wants the eyeless cluster first, so the clusters and their own liberties trade
    // places when t is the eyeless one.
    return s->m_nHouseC == 0 ? engine.CanOutlastEye(c, t, s->m_nShared, s->m_nOnlyC, s->m_nOnlyT)
                             : engine.CanOutlastEye(t, c, s->m_nShared, s->m_nOnlyT, s->m_nOnlyC);
}

// Is there more room than the stones inside can kill? Not in
// "corner: bent four, three stones thrown in, no outside liberties: dead".
static int IsLargeForShape(CCalcRaces& engine, int c, int t, bool target) {
    // With target set, t is inside and c around, otherwise the reverse. The name cluster stays
    // with c either way. The cases below that read its m_nOkZipFillCount do so only when target is
    // set, so there it means the surrounding cluster.
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &inside = engine.m_DolMuri[target ? t : c],
                       &around = engine.m_DolMuri[target ? c : t];
    const int size = inside.m_nHouseShapeSize;
    const int false_eyes = engine.GetOkZipCountByTargetGroup(c, t);
    // The least size for this shape. Zero sets no limit, so unlisted shapes go straight on to the
    // second switch.
    int needed = 0;
    switch (inside.m_nHouseShapeValue) {
        case SHAPE_TWO:
        case SHAPE_DIAGONAL_TWO:
        case SHAPE_CORNER_TWO:
            // The two-point shapes have an upper limit as well: a size of 7 fails although it is
            // above the minimum.
            if (size > 6) return 0;
            needed = target ? 5 : 4;
            break;
        case SHAPE_STRAIGHT_THREE:
        case SHAPE_BENT_THREE: needed = 5; break;
        case SHAPE_SQUARE_FOUR: needed = around.m_nOkZipCount > 0 ? 0 : 7; break;
        case SHAPE_T_FOUR:
            // A fill count other than 1 asks for 7. With exactly 1, two self points of c against t
            // lift the limit, and fewer raise it to 8.
            needed = inside.m_nOkZipFillCount != 1 ? 7 : engine.GetSelfDeadPointByTwoGroup(c, t, false) >= 2 ? 0 : 8;
            break;
        case SHAPE_CORNER_BENT_FOUR:
        case SHAPE_CORNER_ZIGZAG_FOUR: needed = 6; break;
        case SHAPE_CROSS_FIVE:
        case SHAPE_BULKY_FIVE: needed = target && cluster.m_nOkZipFillCount >= 1 && false_eyes >= 1 ? 0 : 7; break;
        case SHAPE_CORNER_WIDE_SIX:
        case SHAPE_CORNER_HIGH_SIX:
        case SHAPE_FLOWER_SIX: needed = target && cluster.m_nOkZipFillCount >= 1 && false_eyes >= 1 ? 0 : 8; break;
        case SHAPE_OPEN_FLOWER: needed = !target || (cluster.m_nOkZipFillCount >= 1 && false_eyes >= 1) ? 0 : 8; break;
        default: break;
    }
    if (size < needed) return 0;
    // The second test reads m_nHouseShape, not m_nHouseShapeValue, and both must be met. If both
    // fields say SHAPE_TWO and t is inside, the first switch lets sizes 5 and 6 through and this
    // one only 6.
    switch (inside.m_nHouseShape) {
        case SHAPE_TWO:
        case SHAPE_DIAGONAL_TWO:
        case SHAPE_CORNER_TWO:
        case SHAPE_STRAIGHT_THREE:
        case SHAPE_BENT_THREE:
        case SHAPE_CORNER_BENT_FOUR:
        case SHAPE_CORNER_ZIGZAG_FOUR: return size >= 6;
        case SHAPE_SQUARE_FOUR:
        case SHAPE_T_FOUR:
        case SHAPE_CROSS_FIVE:
        case SHAPE_BULKY_FIVE: return size >= 7;
        case SHAPE_CORNER_WIDE_SIX:
        case SHAPE_CORNER_HIGH_SIX:
        case SHAPE_FLOWER_SIX: return size >= 8;
        case SHAPE_OPEN_FLOWER: return !target || size >= 8;
        default: return 1;
    }
}

// Stones that fill a dead shape inside the other are no seki:
// "corner: bent four, three stones thrown in, no outside liberties: dead".
static int ScreenShapes(CCalcRaces& engine, int c, int t, SEKI_COUNT_INFO* s) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    // With two or more common self points the crossings no longer matter, and the pair goes on to
    // the shape test.
    if (engine.CountCommonSelfPoints(c, t) < 2 && (cluster.m_nCrossEmptyCount >= 2 || target.m_nCrossEmptyCount >= 2 ||
                                                   cluster.m_nCrossPointCount >= 1 || target.m_nCrossPointCount >= 1))
        return SEKI_NEXT_LINK;
    const auto has_inner_false_eye = [](const DOLMURI_INFO& x) {
        return AnyOf(Entries(x.m_nOkZipCount, x.m_OkZip),
                     [](const OKZIP_INFO& eye) { return eye.m_nKind == OKZIP_INSIDE; });
    };
    // Tries t inside c first, then c inside t. A pair where neither lies inside the other falls
    // through and passes with m_bShapeFlag still set.
    for (const auto [around, inside] : {std::array{c, t}, std::array{t, c}}) {
        if (!engine.IsLinkedSingle(around, inside)) continue;
        // An inner false eye of the surrounding cluster exempts this order from the shape test,
        // but the other order is still tried.
        if (has_inner_false_eye(engine.m_DolMuri[around])) continue;
        // SEKI_END makes CheckAllProcessBig return, so c is not tested against its remaining
        // opponents either.
        if (!IsLargeForShape(engine, c, t, inside == t)) return SEKI_END;
        // The room has been found large enough. With the flag cleared, PassesTwoShared passes at
        // once, and so does the matching branch of CompareSecond.
        s->m_bShapeFlag = 0;
        return SEKI_PASS;
    }
    return SEKI_PASS;
}

// Compares the self points of both. SEKI_END if the liberties must decide.
static int ComparePointsOfBoth(CCalcRaces& engine, int x, int y, const SEKI_COUNT_INFO& s) {
    const int common = engine.CountCommonSelfPoints(x, y);
    // Two or more common points pass without any counting, and then the counts in s keep what the
    // caller put there. Only with no common point at all is SEKI_END returned, which here means
    // "go on and count".
    if (common != 1) return common >= 2 ? SEKI_PASS : SEKI_END;
    const auto is_tight = [&engine](int a, int b) {
        const int edge = engine.CountEdgeOkZip(a, b);
        return engine.m_DolMuri[a].m_nBothLibertyCount - (edge >= 1 ? edge + 1 : 0) == 2;
    };
    // Equal eye counts are enough with a single common point.
    return s.m_nHouseC == s.m_nHouseT || (is_tight(x, y) && is_tight(y, x)) ? SEKI_PASS : SEKI_NEXT_LINK;
}

// How many liberties of x do not count against y
static int CorrectSekiLiberties(CCalcRaces& engine, int x, int y, int shared) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[x], &other = engine.m_DolMuri[y];
    int lost = engine.GetSelfDeadContinueExceptGroup(x, y);
    // Without able empty points, the atari points of x are taken off as well.
    if (cluster.m_nAbleEmptyCount2 == 0) lost += cluster.m_nAtariPointCount;
    // True if y has exactly two opponents and the one that is not x lies inside it. The count is
    // tested first because the list is then read with a fixed length of 2.
    const bool holds_inside =
        other.m_nLinkCount == 2 && AnyOf(Entries(2, other.m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
            return link.m_nGroupIndex != x && HasInsideGroup(other, link.m_nGroupIndex);
        });
    if (engine.CountOpenLinks(x, y) == 1 || holds_inside) {
        // Only the larger of the two counts is taken off, not their sum.
        lost += std::max(engine.GetOkZipCountExceptTargetGroup(x, y), engine.GetSideChocChocPointCount(x));
        // Takes the number of shared liberties, so GetSelfRecommandPointByTwoGroup has to run
        // before this correction.
        lost += 2 * engine.GetOkZipCountIncludeTargetGroup(x, y, shared);
        // The two calls are not alike: y is asked with size 0 and counts once, x with size 3 and
        // counts double.
        lost += engine.GetOkZipBehindSelfPoints(y, 0) + 2 * engine.GetOkZipBehindSelfPoints(x, 3);
        return lost + (engine.GetEmptyAttachSideAndOtherGroup(x) ? 1 : 0);
    }
    int strong = 0, rest = 0;
    if (engine.GetOkZipCountByTargetGroupAndCheckSelfDead(x, y, &strong, &rest) < 1) return lost;
    // Strong ones cost two liberties each, the rest two each less one for the group. With 1 strong
    // and 2 others that is 2 + 3 = 5. The test on rest keeps a zero from giving a liberty back.
    return lost + (strong >= 1 ? 2 * strong : 0) + (rest >= 1 ? 2 * rest - 1 : 0);
}

// The fields are filled from the side of x: m_nOnlyC belongs to x even when x is t. A caller that
// passes t first must swap them back.
static void CountSekiLiberties(CCalcRaces& engine, int x, int y, SEKI_COUNT_INFO* s) {
    engine.GetSelfRecommandPointByTwoGroup(x, y, &s->m_nShared, &s->m_nOnlyC, &s->m_nOnlyT, &s->m_nTotalC,
                                           &s->m_nTotalT);
    // The corrections apply only with one eye on each side. Other pairs keep the raw counts.
    if (s->m_nHouseC != 1 || s->m_nHouseT != 1) return;
    // The floor at zero keeps a large correction from turning into a lead: 3 liberties less 5
    // count as 0, not as minus 2. The shared liberties and the totals stay uncorrected.
    s->m_nOnlyC = std::max(0, s->m_nOnlyC - CorrectSekiLiberties(engine, x, y, s->m_nShared));
    s->m_nOnlyT = std::max(0, s->m_nOnlyT - CorrectSekiLiberties(engine, y, x, s->m_nShared));
}

// One shared liberty, one of the two inside the other
static int PassesOneShared(CCalcRaces& engine, int c, int t, int apart) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    const int own = engine.GetSelfDeadPointByTwoGroup(c, t, false),
              its = engine.GetSelfDeadPointByTwoGroup(t, c, false);
    if ((engine.GetPaeCountByTwoGroup(c, t) == 1 || engine.GetPaeCountByTwoGroup(t, c) == 1) &&
        std::abs(own - its) == 1 && cluster.m_nEmptyCount == target.m_nEmptyCount)
        return 1;
    // Equal self points must cover the gap in own liberties: 2 each pass a gap of 1 or 2, but not
    // 3.
    if (own == its) return own >= apart;
    const auto marked = [&engine](const DOLMURI_INFO& x) {
        return CountIf(Entries(x.m_nEmptyAreaCount, x.m_EmptyArea), [&engine](const EMPTY_AREA_INFO& area) {
            return engine.IsEnablePoint(area.m_nSeed) && engine.m_AtariPointMap[area.m_nSeed];
        });
    };
    // The self points are those of the inner cluster, the liberties those of the outer one. An
    // inner cluster with 1 self point fits an outer one with 3 in m_nBothLibertyCount, as 1 + 2 =
    // 3. Otherwise the two liberty counts may differ by 1 at most.
    const auto holds = [&](const DOLMURI_INFO& inside, const DOLMURI_INFO& around, int self_points) {
        return around.m_nEmptyAreaCount == 2 && around.m_nAbleEmptyCount2 < 4 &&
               (self_points + 2 == around.m_nBothLibertyCount ||
                std::abs(inside.m_nBothLibertyCount - around.m_nBothLibertyCount) < 2) &&
               (marked(around) >= 1 || marked(inside) == marked(around));
    };
    // If c is marked as inside, its result is final and t is not tried. If neither is marked, the
    // pair fails.
    if (cluster.m_bInsideGroup) return holds(cluster, target, own);
    return target.m_bInsideGroup && holds(target, cluster, its);
}

// Several shared liberties, one of the two inside the other
static int PassesTwoShared(CCalcRaces& engine, int c, int t, const SEKI_COUNT_INFO& s) {
    if (!s.m_bShapeFlag) return 1;
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    // Counts the self points of x against y that have two or more capture points, or an atari size
    // of at least 3 whose first capture point is not among x's own atari points.
    const auto strong = [&engine](int x, int y) {
        const DOLMURI_INFO& owner = engine.m_DolMuri[x];
        return CountIf(Entries(owner.m_nSelfPointInfoCount, owner.m_SelfPointInfo), [&](const SELF_POINT_INFO& self) {
            if (self.m_nPartner != y) return false;
            return self.m_nCapturePointCount >= 2 ||
                   (self.m_nAtariSize >= 3 &&
                    !AnyOf(Entries(owner.m_nAtariPointCount, owner.m_AtariPoint),
                           [&](const ATARI_POINT_INFO& atari) { return atari.m_nPoint == self.m_CapturePoint[0]; }));
        });
    };
    // If the strong points differ in number, the false eyes decide alone and the liberties are not
    // looked at.
    if (strong(c, t) != strong(t, c))
        return engine.GetOkZipCountByTargetGroup(c, t) != engine.GetOkZipCountByTargetGroup(t, c);
    // The reduced numbers stay local, so s keeps its counts for the later steps.
    const int own = std::max(0, s.m_nOnlyC - engine.IfFillMatchPointDansuOkzipCount(c, t));
    const int its = std::max(0, s.m_nOnlyT - engine.IfFillMatchPointDansuOkzipCount(t, c));
    // Own liberties of 3 and 1 fail with 2 shared, since the lead equals what they share, and pass
    // on with 3 shared.
    if (std::abs(own - its) >= s.m_nShared) return 0;
    const auto lost_corner = [&](const DOLMURI_INFO& x) { return s.m_nShared == 2 && x.m_nDeadEmptyCount == 0; };
    // Dead empty points are taken out of the comparisons below. Eye spaces of 6 and 4 with 2 and 0
    // dead points count as equal: 6 - 4 - 2 = 0.
    const int extra = cluster.m_nDeadEmptyCount - target.m_nDeadEmptyCount;
    if (engine.IsCornerSquare(c)) {
        if (lost_corner(cluster)) return 0;
    } else if (std::abs(cluster.m_nAbleEmptyCount2 - target.m_nAbleEmptyCount2 - extra) >= 3) {
        return 0;
    }
    // A corner square on t's side decides here, and the eye spaces are not compared.
    if (engine.IsCornerSquare(t)) return !lost_corner(target);
    return std::abs(cluster.m_nHouseSpaceCount - target.m_nHouseSpaceCount - extra) < 2;
}

// One eye each: the larger eye space wins.
static int PassesAreaRule(CCalcRaces& engine, int c, int t, bool close) {
    DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    const int own = cluster.m_nHouseSpaceCount, its = target.m_nHouseSpaceCount;
    if (std::abs(own - its) >= 3) {
        const DOLMURI_INFO &smaller = own < its ? cluster : target, &larger = own < its ? target : cluster;
        // Both dead or both alive: the size says nothing new, and the pair passes. If only the
        // smaller one is dead, the next line leaves that result as it is.
        if (smaller.m_bDead == larger.m_bDead) return 1;
        if (smaller.m_bDead) return 0;
        // From here on the larger cluster is dead and the smaller one is not, which contradicts
        // the sizes. The result is turned round only if no third cluster could explain it.
        const auto has_dead_cross = [&engine](int x) {
            return AnyOf(Entries(engine.m_DolMuri[x].m_nCrossLinkCount, engine.m_DolMuri[x].m_CrossLink),
                         [&](const CROSS_LINK_INFO& link) {
                             return link.m_nGroup != x && engine.IsEnableGroup(link.m_nGroup) &&
                                    engine.m_DolMuri[link.m_nGroup].m_bDead;
                         });
        };
        if (cluster.m_nInsideGroupCount > 0 || target.m_nInsideGroupCount > 0 || has_dead_cross(c) || has_dead_cross(t))
            return 0;
        const auto races = Entries(target.m_nRaceResult, target.m_HouseBattle);
        const auto race =
            std::find_if(races.begin(), races.end(), [c](const HOUSE_BATTLE_INFO& r) { return r.m_nTarget == c; });
        // The limit is what t had left in its race against c, or CALC_NONE if that race is not
        // listed. If a cluster is found, nothing is changed and the pair passes.
        if (engine.GetGroupIndexMinimumOtherHouseBattle(t, c, race == races.end() ? int{CALC_NONE} : race->m_nRestSu) !=
            CALC_NONE)
            return 1;
        // Exactly one of them ends up dead, as the spaces differ by at least 3. With spaces of 4
        // and 8, c dies and t lives. The zero returned then means that the pair is decided, and is
        // no seki.
        cluster.m_bDead = own < its;
        target.m_bDead = its < own;
        return 0;
    }
    if (cluster.m_nVSHouseNum >= 2 || target.m_nVSHouseNum >= 2 || !close) return 1;
    const int a = cluster.m_nAbleEmptyCount2, b = target.m_nAbleEmptyCount2;
    // Equal room passes at once. Unequal room fails from 4 points on either side, or if both have
    // 2 and differ by 2: 2 against 3 can pass, 2 against 4 cannot.
    return a == b || !((a >= 2 && b >= 2 && std::abs(a - b) >= 2) || a >= 4 || b >= 4 ||
                       cluster.m_nDansuDelete2Count >= 1 || target.m_nDansuDelete2Count >= 1);
}

// Is neither of them ahead by more liberties than they share?
static int CompareFirst(CCalcRaces& engine, int c, int t, SEKI_COUNT_INFO* s) {
    const int common = ComparePointsOfBoth(engine, c, t, *s);
    // SEKI_END from ComparePointsOfBoth must not leave this function, because CheckAllProcessBig
    // would take it as the end of all tests for c.
    if (common != SEKI_END) return common;
    CountSekiLiberties(engine, c, t, s);
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    const bool one_eye = s->m_nHouseC == 1, single = engine.IsLinkedSingle(c, t) || engine.IsLinkedSingle(t, c);
    const int shared = s->m_nShared, apart = std::abs(s->m_nOnlyC - s->m_nOnlyT);
    if (shared == 0) return apart < 2 ? SEKI_PASS : SEKI_NEXT_LINK;
    if (shared == 1) {
        if (!one_eye) return SEKI_NEXT_LINK;
        if (single) return PassesOneShared(engine, c, t, apart) ? SEKI_PASS : SEKI_NEXT_LINK;
        // A lead of one liberty is accepted if the totals are equal.
        return apart == 0 || (apart == 1 && s->m_nTotalC == s->m_nTotalT) ? SEKI_PASS : SEKI_NEXT_LINK;
    }
    if (single) return PassesTwoShared(engine, c, t, *s) ? SEKI_PASS : SEKI_NEXT_LINK;
    // Without eyes, the empty points count as liberties too: 2 + 3 against 4 + 2 is a lead of 1,
    // which passes with 2 shared.
    if (!one_eye)
        return std::abs(s->m_nOnlyC + cluster.m_nEmptyCount - s->m_nOnlyT - target.m_nEmptyCount) < shared
                   ? SEKI_PASS
                   : SEKI_NEXT_LINK;
    // False eyes widen the margin. With 2 shared and one false eye, a lead of 2 still goes on to
    // the area rule and a lead of 3 does not.
    if (apart >= shared + engine.GetOkZipCountByTargetGroup(c, t)) return SEKI_NEXT_LINK;
    // Neither eye is larger: "seki with an eye on either side, though one cuts the other".
    return PassesAreaRule(engine, c, t, shared >= apart) ? SEKI_PASS : SEKI_NEXT_LINK;
}

// Compares the liberties again, from the side of t: "seki with an eye on either side, though one cuts the other".
static int CompareSecond(CCalcRaces& engine, int c, int t, SEKI_COUNT_INFO* s) {
    const int common = ComparePointsOfBoth(engine, t, c, *s);
    if (common != SEKI_END) return common;
    // Replaces the counts of the first comparison. They are not the same numbers with the sides
    // changed, since some helpers treat their two clusters differently.
    CountSekiLiberties(engine, t, c, s);
    // Without these swaps the tests below, and the verdict after them, would credit c with the
    // liberties of t.
    std::swap(s->m_nOnlyC, s->m_nOnlyT);  // back to c first
    std::swap(s->m_nTotalC, s->m_nTotalT);
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    const bool one_eye = s->m_nHouseC == 1, single = engine.IsLinkedSingle(c, t) || engine.IsLinkedSingle(t, c);
    const int shared = s->m_nShared, apart = std::abs(s->m_nOnlyC - s->m_nOnlyT);
    bool pass = false;
    if (shared == 0) {
        pass = apart < 2;
    } else if (shared == 1) {
        pass = one_eye && (single ? !s->m_bShapeFlag || engine.GetSelfDeadPointByTwoGroup(c, t, false) >= apart
                                  : apart == 0 || (apart == 1 && s->m_nTotalC == s->m_nTotalT));
    } else if (single) {
        const int own = std::max(0, s->m_nOnlyC - engine.IfFillMatchPointDansuOkzipCount(c, t));
        const int its = std::max(0, s->m_nOnlyT - engine.IfFillMatchPointDansuOkzipCount(t, c));
        pass = !s->m_bShapeFlag || std::abs(own - its) < shared;
    } else if (one_eye) {
        // Stricter than PassesAreaRule, which lets eye spaces of 8 and 4 pass if both clusters are
        // dead. Here a difference of 3 fails in any case.
        pass = apart < shared + engine.GetOkZipCountByTargetGroup(c, t) &&
               std::abs(cluster.m_nHouseSpaceCount - target.m_nHouseSpaceCount) < 3;
    } else {
        pass = std::abs(s->m_nOnlyC + cluster.m_nEmptyCount - s->m_nOnlyT - target.m_nEmptyCount) < shared;
    }
    return pass ? SEKI_PASS : SEKI_NEXT_LINK;
}

// Without eyes, a deadly shape inside decides before any liberty is counted:
// "corner: bent four, three stones thrown in, no outside liberties: dead".
int CCalcRaces::CheckProcessBigCount(int c, int t, SEKI_COUNT_INFO* s) {
    // Must be set before ScreenShapes, the only place that clears it. A pair with one eye each
    // therefore keeps it set.
    s->m_bShapeFlag = 1;
    if (s->m_nHouseC != s->m_nHouseT) return PassesKoCount(*this, c, t, s) ? SEKI_PASS : SEKI_NEXT_LINK;
    if (s->m_nHouseC == 0) {
        const int screen = ScreenShapes(*this, c, t, s);
        if (screen != SEKI_PASS) return screen;
    }
    const int first = CompareFirst(*this, c, t, s);
    // The second comparison can only reject what the first let pass.
    return first == SEKI_PASS ? CompareSecond(*this, c, t, s) : first;
}

int CCalcRaces::CountCommonSelfPoints(int a, int b) {
    // Symmetric in a and b, so both comparisons get the same number.
    return CountIf(Points(), [&](int p) {
        return m_DolMuri[a].m_SelfPointTypeMap[p] == SELF_POINT && m_DolMuri[b].m_SelfPointTypeMap[p] == SELF_POINT;
    });
}

int CCalcRaces::IsLinkedSingle(int a, int b) { return IsInsideGroupByThisGroup(a, b); }

// How many eyes of a on the first line are false because of b
int CCalcRaces::CountEdgeOkZip(int a, int b) {
    // Only the first target of each false eye is compared with b.
    return CountIf(Entries(m_DolMuri[a].m_nOkZipCount, m_DolMuri[a].m_OkZip),
                   [&](const OKZIP_INFO& eye) { return eye.m_Target[0] == b && IsSidePoint(eye.m_nPoint); });
}

// Whether the eye space of x is a square of four in a corner
int CCalcRaces::IsCornerSquare(int x) {
    const DOLMURI_INFO& cluster = m_DolMuri[x];
    // The corner point may be marked in either of the two maps.
    return cluster.m_nAbleEmptyCount2 < 5 && cluster.m_nMultiPointCount == 0 &&
           cluster.m_nHouseShape == SHAPE_SQUARE_FOUR &&
           AnyOf(CORNER_CHECK_POINT, [&](int p) { return cluster.m_AbleEmptyMap[p] || cluster.m_AbleEmptyMap2[p]; });
}

// Whether the eyeless cluster a can hold out against b, which has an eye
int CCalcRaces::CanOutlastEye(int a, int b, int shared, int onlyA, int onlyB) {
    const DOLMURI_INFO &cluster = m_DolMuri[a], &other = m_DolMuri[b];
    // Two ways to hold out. In the first, b has a single liberty of its own, a has at least two,
    // and b is behind in room and in liberties. In the second, a is one stone group with a corner
    // point for an eye, and the lead must stay below the shared liberties less one: with 4 shared,
    // a difference of 2 is the most allowed.
    return (other.m_nAbleEmptyCount2 < cluster.m_nAbleEmptyCount2 && onlyB == 1 && onlyA >= 2 &&
            other.m_nLibertyCount < cluster.m_nLibertyCount) ||
           (cluster.m_nMakeHouseCornerCount >= 1 && cluster.m_nStoneGroupCount == 1 &&
            std::abs(onlyA - onlyB) < shared - 1);
}
