#pragma once
// Drawings for the patterns whose classes and values are given (plan.txt), chosen so that the move generator's best
// moves become those of strong players. README.md describes the steps.

#include <array>
#include <functional>
#include <map>
#include <set>
#include <utility>

#include "Survey.h"
#include "patterns/Patterns.h"

namespace Shapes {

using Patterns::Place;

// --- Drawing.cpp

const int kReach = 5, kWidth = 2 * kReach + 1;  // lines from the move; points in a row
const int kNoEdge = -1;

// What may stand on the points around a move. An edge lies below it, and perhaps one more to its left.
struct Drawing {
    std::array<uint8_t, kWidth * kWidth> cells;
    int below = kNoEdge, left = kNoEdge;  // lines between the move and the edge

    Drawing() { cells.fill(kAnything); }
    bool operator==(const Drawing&) const = default;
    uint8_t& operator[](Place p) { return cells[(p.row + kReach) * kWidth + p.column + kReach]; }
    uint8_t operator[](Place p) const { return cells[(p.row + kReach) * kWidth + p.column + kReach]; }

    bool CanHold(Place p) const;                       // whether the point is within reach, and not beyond an edge
    std::vector<Place> Points(uint8_t content) const;  // those drawn as exactly this, the nearest first
    std::vector<Place> Chains(uint8_t stone) const;    // one stone of each chain, the nearest
    std::pair<Place, Place> Corners() const;           // of its rectangle

    Patterns::Pattern ToPattern(int view = 0) const;  // the drawing as a pattern that has no anchor yet
    static Drawing FromPattern(const Patterns::Pattern& pattern);
    std::string KindOfMove() const;  // what a player would call it
};

// --- Plan.cpp

// What a match does for its move
struct Effect {
    bool own_not_dead = false, opp_not_dead = false, no_safety_check = false, safe_for_opponent = false;
    bool jumps_out = false, jumps_far = false;
    bool territory = false, moyo = false;
    unsigned options = 0;  // a bit for each Option::Kind
    float shape = 0, followup = 0, reverse_followup = 0;
    float least = 0, least_a_line = 0;

    bool Gives(Option::Kind kind) const { return options >> kind & 1; }
    bool IsPenalty() const { return shape < 0 && !territory; }
    bool IsUrgent() const { return least > 0 || least_a_line > 0; }
    bool IsJoint() const {  // whether it does no more than cut or connect
        return options && !(Gives(Option::kAttack) || Gives(Option::kDefence)) && !territory && !moyo && shape == 0 &&
               !IsUrgent();
    }
};

// A piece of a pattern's function; %0, %1 ... stand for its points
struct Phrase {
    std::string text;
    std::vector<Place> points;
};

// A pattern to be drawn
struct Slot {
    int family = 0;
    std::string name, drawn_as;   // drawn_as: the pattern that had the drawing
    std::set<std::string> words;  // classes and keys
    std::string heading;          // classes and keys as they are written
    int edges = 0, view = 0;
    bool is_symmetric = false;
    Effect effect;

    bool is_drawn = false, hangs_on_own = true;
    Drawing drawing;
    double play_rate = 0;
    std::vector<Phrase> condition, action;
};

struct Family {
    std::string name, file;
    int own_anchors = 0;
    bool has_conditions = false;
    std::map<std::string, int> actions;
    std::vector<std::string> names, conditioned_names;
};

struct Plan {
    std::vector<Family> families;
    std::vector<Slot> slots;
    std::set<std::string> taken;  // the Patterns::Shape of all that is not drawn anew
};

Effect EffectOf(const Patterns::Pattern& pattern);
bool IsHint(const Patterns::Pattern& pattern);   // whether it does no more than call a move's shape good or bad
bool IsJoint(const Patterns::Pattern& pattern);  // whether it does no more than cut or connect
std::set<std::string> FilesOf(const std::string& folder, bool learnt);
std::vector<Patterns::Pattern> ReadPatterns(const std::string& folder, bool learnt);
Plan ReadPlan(const std::string& path, const std::string& folder);  // with the drawings that the folder has for it
using Choice = std::function<bool(const Patterns::Pattern&)>;
// Draws only the patterns that are meant, and leaves all others of the folder as they are.
void DrawOnly(const Choice& is_meant, Plan& plan, const std::string& folder);

// --- Idle.cpp
// The learnt patterns that are there to cut or to connect, match often enough, and hardly ever do either
std::vector<std::string> FindIdle(const SurveyOrder& order, const std::string& folder);

// --- Worth.cpp
void Weigh(const SurveyOrder& order, const std::string& folder);  // notes what each learnt pattern does in games
// Writes what was noted above the patterns, and prints the parts of conditions that have decided nothing.
void Describe(const std::string& folder, const std::vector<std::string>& notes);

// --- Writing.cpp
void WritePatterns(Plan& plan, const std::string& folder);  // gives names and anchors, too
// Writes a new heading for the files of learnt patterns, and a summary of each pattern at the end of the line above it.
void WriteSummaries(const std::string& folder, const std::string& heading,
                    const std::function<std::string(const std::string& name)>& summary_of);

// --- Judge.cpp

struct Match {
    int sample;
    uint8_t view, options;  // a bit for each of the move's options that the drawn stones bring about
};

// The surveyed positions with the learnt patterns laid over them. It values moves as the generator would, and tells how
// much nearer to strong play a pattern brings the choice. A gain of 1 is about one more position guessed right.
class Judge {
public:
    // kGoodMoves: patterns may do all that they can. kMovesPlayed: patterns only judge shapes. For that, so many
    // positions are looked at that the moves played in them say enough.
    enum Goal { kGoodMoves, kMovesPlayed };
    Judge(std::vector<Position> positions, int held_back, Goal goal);  // held_back: the last ones, only for measuring

    int Samples() const { return static_cast<int>(m_samples.size()); }
    int Positions() const { return m_learnt_on; }
    std::pair<int, int> SamplesOf(int position) const { return {m_first[position], m_first[position + 1]}; }
    const Position& PositionOf(int sample) const { return m_positions[m_samples[sample].position]; }
    const Move& MoveOf(int sample) const { return *m_samples[sample].move; }
    Place OnBoard(const Match& match, Place drawn) const;

    // Adds the matches, in the order of the samples. False when there are too many for a shape.
    enum Part { kTrial, kRest, kAll };  // a few positions; the others to learn from; all, with those held back
    bool Find(const Slot& slot, const Drawing& drawing, Part part, std::vector<Match>& matches) const;
    std::vector<Match> Matches(const Slot& slot) const;

    struct Gains {
        double sum = 0, squares = 0, played = 0, points = 0, joined = 0;
        double Reliable(const Slot& slot) const;
    };
    void AddGains(const Slot& slot, const std::vector<Match>& matches, Gains& gains) const;
    double Gain(const Slot& slot, const Match& match) const;
    // The gain if a match forbids another point, or if it takes over that point's value
    double GainOfRefusing(const Match& match, Place other, bool hands_over) const;

    void Add(const Slot& slot, const std::vector<Match>& matches);
    void Remove(const Slot& slot);
    void Report(const char* title) const;  // by board size, separately for the positions held back

private:
    struct Reasons {
        bool is_claimed = false, is_at_home = false;  // the influence is asked; the move is no invasion
        uint8_t options = 0;
        int8_t good_shapes = 0, bad_shapes = 0;
        uint16_t families = 0;
        float best_shape = 0, worst_shape = 0, followup = 0, reverse_followup = 0, least = 0;
    };
    struct Worth {
        double weight = 0;  // in the draw by which a move is chosen
        float extra = 0;    // what counts even if the move is not chosen
    };
    struct Sample {
        const Move* move;
        int position;
        float merit;  // of choosing it
        Reasons reasons;
        Worth worth;
    };
    struct Totals {
        double weight = 0, merit = 0;
        Totals With(double more, double its_merit) const { return {weight + more, merit + more * its_merit}; }
        double Expected() const { return merit / weight; }
    };
    struct Hit {
        const Slot* slot;
        uint8_t options;
    };

    std::vector<Position> m_positions;
    std::vector<int> m_first;
    std::vector<Sample> m_samples;
    std::vector<Totals> m_totals;
    std::vector<std::vector<Hit>> m_hits;  // by sample
    std::map<const Slot*, std::vector<Match>> m_matches;
    std::vector<std::vector<uint64_t>> m_planes;  // by point of a drawing and content: a bit for each sample
    int m_learnt_on;
    Goal m_goal;

    bool IsHeldBack(int position) const { return position >= m_learnt_on; }
    const uint64_t* Plane(Place place, uint8_t content) const;
    bool Accept(const Effect& effect, const std::vector<Place>& stones, Match& match) const;
    void Give(const Slot& slot, uint8_t options, int lines, Reasons& reasons) const;
    Worth WorthOf(const Sample& sample, const Reasons& reasons, int lines) const;
    double GainOf(const Slot& slot, const Sample& sample, const Reasons& reasons, const Worth& worth) const;
    void Recount(const std::vector<Match>& matches);
    void Revalue(int sample);
    void Sum(int position);
    double Outcome(const Totals& totals) const;
};

// --- Search.cpp
void DrawOnce(Plan& plan, Judge& judge, unsigned seed, bool only_missing);  // keeps an old drawing if it is best
void LayOut(Plan& plan, Judge& judge);                                      // adds the existing drawings to the judge

// --- Conditions.cpp
void AddConditions(Plan& plan, Judge& judge);

// A written condition is taken apart at its &&, so that each part can be asked alone.
struct ConditionPart {
    std::string text;
    std::function<bool(int M, int own, int view)> holds;  // for a match on the generator's board
};
std::vector<ConditionPart> PartsOf(const Patterns::Pattern& pattern);

// --- Actions.cpp
void AddActions(Plan& plan, const Judge& judge);

}  // namespace Shapes
