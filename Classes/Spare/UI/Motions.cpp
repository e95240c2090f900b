/*
 * Builds ready-made action sequences and runs them on nodes, and changes scenes. The functions
 * keep no state: once started, a movement belongs to its node. Movements that end the node's stay
 * finish with RemoveSelf(), so callers need not remove it.
 */
#include "Spare/UI/Motions.h"

static constexpr float kShortest = 0.1f;  // in place of no time

void Action_DeleteNode(Node* node, const LeaveSpec& spec) {
    constexpr float kWay = 50;
    if (!node) return;
    // With another tag, the leaving node is no longer found under its old one, which a successor
    // can use at once.
    if (spec.tag >= 1) node->setTag(spec.tag);
    std::vector<Action*> together;
    if (spec.effects & LeaveSpec::kShrink) together.push_back(ScaleTo(spec.seconds, spec.scale, Ease::BackIn));
    if (spec.effects & LeaveSpec::kFade) together.push_back(FadeOut(spec.seconds));
    if (spec.effects & LeaveSpec::kRise) together.push_back(MoveBy(spec.seconds, 0, kWay, Ease::SineOut));
    if (spec.effects & LeaveSpec::kSink) together.push_back(MoveBy(spec.seconds, 0, -kWay, Ease::SineOut));
    if (!together.empty())
        node->run(Sequence({Delay(spec.delay > 0 ? spec.delay : kShortest), Spawn(together), RemoveSelf()}));
}

void Action_FadeIn(Node* node, float seconds, int opacity) {
    if (node) node->run(FadeTo(seconds, opacity));
}

void Action_MoveTo(Node* node, float x, float y, float seconds, Ease ease, Origin origin) {
    // Places measured from the centre are converted to engine coordinates; for other origins x and
    // y are used as given.
    const Vec2 to = origin == Origin::Center ? ToEngine(x, y) : Vec2{x, y};
    if (node) node->run(MoveTo(seconds, to.x, to.y, ease));
}

void Action_RepeatAirMotion(Node* node, float height, float seconds) {
    if (node) node->run(Forever(Sequence({MoveBy(seconds, 0, height), MoveBy(seconds, 0, -height)})));
}

void Action_RepeatScaleMotion(Node* node, float low, float high, float seconds) {
    if (node)
        node->run(Forever(Sequence({ScaleTo(seconds, high, Ease::SineOut), ScaleTo(seconds, low, Ease::SineIn)})));
}

void Action_ButtonClick(Node* node) {
    // Ends at scale 1, whatever the scale was before the click.
    if (node) node->run(Sequence({ScaleTo(0.1f, 1.15f), ScaleTo(0.1f, 1, Ease::BounceIn)}));
}

void Alarm_Arrow(Node* layer, float x, float y, float seconds) {
    constexpr int kArrowTag = 100002;
    // The arrow's own tag serves as the sign that one is shown; RemoveSelf() at the end makes room
    // for the next.
    if (!layer || layer->child(kArrowTag)) return;
    Sprite* arrow =
        Make_Sprite(layer, {.file = "lobby/arrow.webp", .x = x, .y = y, .z = 1001, .tag = kArrowTag, .opacity = 0});
    if (!arrow) return;
    const float step = seconds > 0 ? seconds : kShortest;
    // `way` applies to both axes, so the arrow moves diagonally by 20 and back. Three rounds of
    // two steps plus two fades of 0.5 last 4 seconds when `seconds` is 0.5.
    const auto swing = [step](float way, float scale) { return Spawn({MoveBy(step, way, way), ScaleTo(step, scale)}); };
    arrow->run(
        Sequence({FadeIn(0.5f), Repeat(Sequence({swing(20, 0.9f), swing(-20, 1)}), 3), FadeOut(0.5f), RemoveSelf()}));
}

void Replace_Scene(Scene* scene, float fade_seconds, bool purge) {
    if (Scene* running = Director::get().running()) {
        // Done before the change, so that the old scene's own actions and timers don't run on
        // during a fade.
        running->stopActions();
        running->unscheduleAll();
    }
    if (purge) TextureCache::get().purge();
    Director::get().replace(scene, fade_seconds);
}
