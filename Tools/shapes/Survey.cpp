/*
 * Notes, for random positions of recorded games, what the move generator's analysis holds about
 * each point and what its candidate moves are or could be worth. LookAtGames sets up a position, a
 * Surveyor turns it into a Position, and Write appends that to a binary file for ReadSurvey. The
 * board and the tables of strings, dragons and moves are globals of the generator, so order
 * matters: first the analysis, then Choose, and after that the reading of move[]. SetStones goes
 * the other way, from a noted scene to the board.
 */
#include "Survey.h"

#include <algorithm>
#include <fstream>
#include <map>
#include <random>
#include <set>

#include "BadukAiEngine/choice/Review.h"
#include "BadukAiEngine/patterns/PatternTerms.h"
#include "games/Replay.h"

using namespace zavgo;

namespace Shapes {

namespace {

const int kGroupReach = 4, kJointReach = 2;  // lines from a move to the stones that its reasons are about
const float kLeastGain = 0.2f;

uint8_t SideOf(int color, int own) { return color == own ? kOwn : color == OTHER_COLOR(own) ? kOpp : kEmpty; }

// Searches a square that is cut off at the edges: a reach of 2 around a corner point covers 3 by 3
// points. One stone inside is enough for its string, and the set keeps each origin once.
std::set<int> StringsNear(int pos, int reach) {
    std::set<int> strings;
    for (int row = std::max(row_of(pos) - reach, 0); row <= row_of(pos) + reach && row < board_size; row++) {
        for (int column = std::max(column_of(pos) - reach, 0); column <= column_of(pos) + reach && column < board_size;
             column++) {
            if (IS_STONE(board[point_at(row, column)])) strings.insert(worm[point_at(row, column)].origin);
        }
    }
    return strings;
}

// Takes the values that the choice gives, and then tries what further reasons would change.
class Surveyor {
public:
    Surveyor(int color, bool is_thorough) : m_color(color), m_is_thorough(is_thorough) {}

    Position Look() {
        reset_engine();
        examine_position(ALL_STAGES, 0);
        m_score = ScoreFor(m_color);
        Choose(m_color);
        Position position = {};
        position.lines = board_size;
        position.color = m_color;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (!ON_BOARD1(pos)) continue;
            position.fields[row_of(pos)][column_of(pos)] = FieldAt(pos, m_color);
            if (m_is_thorough ? IsThinkable(pos) : move[pos].value > 0) position.moves.push_back(AsItIs(pos));
        }
        if (!m_is_thorough) {
            for (Move& note : position.moves) Settle(note);
            return position;
        }
        // The plain values are in the notes by now, so move[] may be overwritten. The safe moves
        // get a territorial reason first and are then valued together by one call of value_moves,
        // whose results AddPossibilities reads as the claimed values.
        for (const Move& note : position.moves) {
            if (note.is_safe) add_expand_territory_move(point_at(note.row, note.column));
        }
        examine_move_safety(m_color);
        value_moves(m_color, 0, m_score, 0);
        for (Move& note : position.moves) AddPossibilities(note);
        return position;
    }

private:
    const int m_color;
    const bool m_is_thorough;
    float m_score = 0;
    // The answers belong to one board, so Survey makes a new Surveyor for each position.
    std::map<std::pair<int, int>, bool> m_undecided;  // pairs of strings: is their connection open?

    // Among the legal empty points, this leaves out those at edge distance 0 that have no reason,
    // a least value of 1 or less, and no stone within 2 lines.
    bool IsThinkable(int pos) const {
        if (board[pos] != EMPTY || !is_legal(pos, m_color)) return false;
        return has_reason(pos) || move[pos].min_value > 1 || edge_distance(pos) > 0 || !StringsNear(pos, 2).empty();
    }

    Move AsItIs(int pos) const {
        const move_data& m = move[pos];
        Move note = {};
        note.row = static_cast<int8_t>(row_of(pos));
        note.column = static_cast<int8_t>(column_of(pos));
        // Safety for the mover demands WIN, while for the opponent any nonzero answer will do,
        // because it is turned into a bool.
        note.is_safe = safe_move(pos, m_color) == WIN;
        note.is_safe_for_opponent = safe_move(pos, OTHER_COLOR(m_color));
        note.is_forbidden = is_antisuji_move(pos) || replacement_map[pos] || worm[pos].unconditional_status != UNKNOWN;
        note.has_reason = has_reason(pos);
        note.plain = {m.territorial_value, m.territorial_followup_value};
        note.followup = m.followup_value;
        note.reverse_followup = m.reverse_followup_value;
        note.least = m.min_value;
        note.most = m.max_value;
        note.best_shape = m.max_positive_shape;
        note.worst_shape = m.max_negative_shape;
        note.good_shapes = static_cast<int8_t>(m.positive_shape_count);
        note.bad_shapes = static_cast<int8_t>(m.negative_shape_count);
        // Half of a difference, which AddPossibilities completes with the strategic value for a
        // territorial reason. With 0.5 for the moyo reason and 1.5 for the territorial one, the
        // penalty ends as -0.5 + 1.5 = 1.
        if (m_is_thorough) note.invasion_penalty = -StrategyWith(pos, [&] { add_expand_moyo_move(pos); });
        return note;
    }

    // Takes out of a move's value what shapes have done to it so far, because its shape is still to be judged.
    static void Settle(Move& note) {
        const move_data& m = move[point_at(note.row, note.column)];
        // A value that sits at one of its bounds no longer tells what shape did to it, so the
        // weighted sum is taken instead. Otherwise the inverse factor takes the shape out again.
        const bool is_bounded = m.value <= note.least * 1.001f || m.value >= note.most;
        const float total = territorial_weight * m.territorial_value + strategical_weight * m.strategical_value;
        note.plain = note.claimed = {m.territorial_value, 0};
        note.followup = note.reverse_followup = 0;
        const float unshaped = shaped_value(m.value, m.territorial_value, 1 / shape_factor(m));
        // Strategy is the rest beyond territory: an unshaped value of 12 with 9 of territory
        // leaves 3. Whatever else that value held goes in here too, which is why the followups
        // stand at 0.
        note.strategy = (is_bounded ? total : unshaped) - m.territorial_value;
    }

    // Adds a reason on trial, asks for the strategic value and takes the reason back. The move and
    // the count of reasons are restored together, so that the next trial starts from the same
    // state. The reason must therefore concern no other move than pos.
    template <class AddReason>
    float StrategyWith(int pos, AddReason add_reason) const {
        const move_data before = move[pos];
        const int reasons = next_reason;
        add_reason();
        const float value = strategical_value(pos, m_color, m_score, false);
        move[pos] = before;
        next_reason = reasons;
        return value;
    }

    // The same test as the generator's shapes make: the connection is open, and the move decides it.
    bool Decides(int pos, int a, int b) {
        const bool own = board[a] == m_color;
        const auto [known, is_new] = m_undecided.try_emplace({a, b});
        if (is_new) known->second = own ? disconnect(a, b, nullptr) : string_connect(a, b, nullptr);
        // For own strings the open question is whether the opponent can cut, for opposing ones
        // whether they can connect. The move decides it if that attempt fails once the move is
        // played. This is read for each move, the question before it once for each pair.
        return known->second && !play_connect_n(m_color, !own, 1, pos, a, b);
    }

    void AddPossibilities(Move& note) {
        const int pos = point_at(note.row, note.column);
        note.claimed = {move[pos].territorial_value, move[pos].territorial_followup_value};
        note.strategy = StrategyWith(pos, [&] { add_expand_territory_move(pos); });
        note.invasion_penalty = std::max(note.invasion_penalty + note.strategy, 0.0f);
        if (!note.is_safe || note.is_forbidden) return;

        std::vector<Option> options;
        const auto consider = [&](Option::Kind kind, int a, int b, auto add_reason) {
            const float gain = StrategyWith(pos, add_reason) - note.strategy;
            // The cheap test comes first, since Decides may have to read out a connection. A
            // dragon is passed as both a and b, and then there is no connection to decide.
            if (gain < kLeastGain || (a != b && !Decides(pos, a, b))) return;
            const auto origin = [](int point) { return static_cast<uint16_t>(point); };
            options.push_back({kind, origin(a), origin(b), origin(dragon[a].origin), origin(dragon[b].origin), gain});
        };
        std::set<int> dragons;
        for (const int string : StringsNear(pos, kGroupReach)) dragons.insert(dragon[string].origin);
        for (const int dr : dragons) {
            const bool own = board[dr] == m_color;
            consider(own ? Option::kDefence : Option::kAttack, dr, dr,
                     [&] { (own ? add_strategical_defense_move : add_strategical_attack_move)(pos, dr); });
        }
        const std::set<int> strings = StringsNear(pos, kJointReach);
        for (const int a : strings) {
            for (const int b : strings) {
                // Taking a < b tries each pair once and gives it the same key in m_undecided for
                // every move.
                if (a >= b || board[a] != board[b] || is_same_dragon(a, b)) continue;
                const bool own = board[a] == m_color;
                consider(own ? Option::kConnect : Option::kCut, a, b,
                         [&] { (own ? add_connection_move : add_cut_move)(pos, a, b); });
            }
        }
        // Sorted by falling gain, so that the limit cuts off the least: of 11 options, the 8
        // largest stay.
        std::ranges::sort(options, std::greater(), &Option::gain);
        note.option_count = static_cast<int8_t>(std::min<size_t>(options.size(), kMostOptions));
        std::copy_n(options.begin(), note.option_count, note.options);
    }
};

// The patterns stay in the table but get a condition that always refuses. Nothing here puts them
// back, so they are out for the rest of the run.
void Silence(const std::vector<std::string>& names) {
    for (pattern* p = pat_db.pattern_table; p->patn; p++) {
        if (std::ranges::count(names, p->pattern_name) == 0) continue;
        p->code_flags = FN_CONSTRAINT;
        p->generated_fn = [](int, int, int, int) { return 0; };
        p->zav_class = 0;
    }
}

void Write(std::ostream& out, const Position& position) {
    const size_t count = position.moves.size();
    // The cast to Scene leaves out the vector, whose pointers mean nothing in a file. The structs
    // go out as raw bytes, so a change to Scene, Field, Move or Option no longer fits the surveys
    // already written.
    out.write(reinterpret_cast<const char*>(static_cast<const Scene*>(&position)), sizeof(Scene));
    out.write(reinterpret_cast<const char*>(&count), sizeof count);
    out.write(reinterpret_cast<const char*>(position.moves.data()), static_cast<std::streamsize>(count * sizeof(Move)));
    if (!out.flush()) throw std::runtime_error("the survey cannot be written");
}

}  // namespace

Field FieldAt(int pos, int own) {
    Field field;
    field.content = SideOf(board[pos], own);
    field.moyo = SideOf(moyo(own, pos), own);
    field.area = SideOf(area(own, pos), own);
    field.territory = SideOf(territory(own, pos), own);
    field.is_eye = is_proper_eye_space(pos);
    if (board[pos] == EMPTY) return field;
    field.status = static_cast<uint8_t>(dragon[pos].status);
    field.liberties = static_cast<uint8_t>(countlib(pos));
    field.is_weak = dragon_weak(pos);
    field.can_be_captured = attack_code(pos);
    field.can_be_saved = defence_code(pos);
    field.string = static_cast<uint16_t>(worm[pos].origin);
    field.dragon = static_cast<uint16_t>(dragon[pos].origin);
    return field;
}

float ScoreFor(int color) { return color == WHITE ? black_score : -white_score; }

// The random seed is used again and old reasons are cleared, so a second call on the same board
// differs by what was changed in between, such as a silenced pattern. The values stay in move[]
// for the caller. Without a move from the review, the result is NO_MOVE.
int Choose(int color) {
    reuse_random_seed();
    const int lunches = next_lunch;  // the analysis has found them, so they must stay
    clear_move_reasons();
    next_lunch = lunches;
    const float score = ScoreFor(color);
    choose_strategy(color, score, game_status(color));
    collect_move_reasons(color);
    fuseki(color);
    shapes(color);
    combinations(color);
    int best = NO_MOVE;
    float value = 0;
    review_move_reasons(&best, &value, color, 0, score, nullptr, 0);
    return best;
}

void LookAtGames(const SurveyOrder& order, const std::function<void(const games::Record& game, size_t move)>& look) {
    const std::vector<games::Record> records = games::Read(order.games, order.lines, games::Use::Learning);
    if (records.empty()) throw std::runtime_error("no games in " + order.games);
    set_level(order.level);
    std::mt19937 random(order.seed);
    for (int done = 0; done < order.count;) {
        const games::Record& game = records[random() % records.size()];
        // Drawn below the number of points, 361 on 19 lines, and thrown away if the game is
        // shorter: a game of 240 moves passes 240 times in 361. Up to that limit, each move of a
        // game is thus as likely as any other. A failed draw does not count towards order.count.
        const size_t number = random() % (order.lines * order.lines);
        if (number >= game.moves.size() || !games::SetPosition(game, order.lines, number)) continue;
        look(game, number);
        done++;
    }
}

void Survey(const SurveyOrder& order) {
    Silence(order.silent);
    std::ofstream out(order.output, std::ios::binary);
    LookAtGames(order, [&](const games::Record& game, size_t number) {
        Position position = Surveyor(games::ColorOf(game, number), order.is_thorough).Look();
        position.game = game.line;
        position.move_number = static_cast<int>(number);
        const auto played = std::ranges::find_if(position.moves, [&](const Move& m) {
            return games::Point{m.column, m.row} == game.moves[number];
        });
        // A played move that is not among the notes, such as one without a value in a brief
        // survey, gives -1.
        position.played = played == position.moves.end() ? -1 : static_cast<int>(played - position.moves.begin());
        Write(out, position);
    });
}

std::vector<Position> ReadSurvey(const std::string& path) {
    std::ifstream in(path, std::ios::binary);
    if (!in) throw std::runtime_error("cannot read " + path);
    std::vector<Position> positions;
    for (;;) {
        Position position;
        size_t count = 0;
        in.read(reinterpret_cast<char*>(static_cast<Scene*>(&position)), sizeof(Scene));
        // At the end of the file the Scene could not be read, so this read fails too and ends the
        // loop.
        if (!in.read(reinterpret_cast<char*>(&count), sizeof count)) return positions;
        if (count > kMostLines * kMostLines) throw std::runtime_error(path + " is no survey");
        position.moves.resize(count);
        in.read(reinterpret_cast<char*>(position.moves.data()), static_cast<std::streamsize>(count * sizeof(Move)));
        // A position whose moves are cut off is dropped here, and the next round returns the
        // others.
        if (in) positions.push_back(std::move(position));
    }
}

void WriteSurvey(const std::string& path, const std::vector<Position>& positions) {
    std::ofstream out(path, std::ios::binary);
    for (const Position& position : positions) Write(out, position);
}

void SetStones(const Scene& scene) {
    zavgo_clear_board(scene.lines);
    for (int row = 0; row < scene.lines; row++) {
        for (int column = 0; column < scene.lines; column++) {
            const uint8_t content = scene.fields[row][column].content;
            if (content == kEmpty) continue;
            // Contents are relative to the side to move: if that is white, kOwn becomes white and
            // kOpp black.
            add_stone(point_at(row, column), content == kOwn ? scene.color : OTHER_COLOR(scene.color));
        }
    }
    reset_engine();
}

}  // namespace Shapes
