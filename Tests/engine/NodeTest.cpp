/*
 * Checks the scene tree: the order of children, the mapping between a node's coordinates and the
 * window's, and when actions, updates, timers and listeners are called. Most tests build a few
 * nodes, let a number of frames run and compare what the callbacks recorded. The callbacks hold
 * references to local variables of the test, so they must not be called after it has ended.
 */
#include "EngineTest.h"

namespace {

using NodeTest = EngineTest;

TEST_F(NodeTest, ChildrenStandInDrawingOrderAndTagsFindTheFirst) {
    Node* nodes[4];
    const int z[] = {5, -1, 5, 0};
    // All four get the same tag. The lower z is drawn first, and equal ones keep the order in
    // which they were added: 5, -1, 5, 0 gives nodes 1, 3, 0, 2.
    for (int i = 0; i < 4; ++i) scene->add(nodes[i] = Node::create(), z[i], 38);
    const std::vector<Node*> order(scene->children().begin() + 1, scene->children().end());  // after the background
    EXPECT_EQ(order, (std::vector<Node*>{nodes[1], nodes[3], nodes[0], nodes[2]}));
    EXPECT_EQ(scene->child(38), nodes[1]);
    // Removes the first match alone, so the tag then finds the next one in drawing order.
    scene->removeChild(38);
    EXPECT_EQ(scene->child(38), nodes[3]);
    // A tag that nobody has is no error.
    scene->removeChild(99);

    // none of these may happen
    nodes[0]->add(nodes[2]);
    // The scene is the parent of nodes[0], so this would close a circle. The line before would
    // give nodes[2] a second parent.
    nodes[0]->add(scene);
    nodes[0]->add(nodes[0]);
    EXPECT_EQ(nodes[2]->parent(), scene);
    EXPECT_TRUE(nodes[0]->children().empty());
}

TEST_F(NodeTest, PlacesFollowAnchorScaleAndTurn) {
    const auto expect = [](Vec2 is, Vec2 should) {
        EXPECT_NEAR(is.x, should.x, 0.01f);
        EXPECT_NEAR(is.y, should.y, 0.01f);
    };
    // a layer scales about the window's centre, wherever it stands
    Layer* layer = Layer::create();
    scene->add(layer);
    layer->setPos(10, 0);
    layer->setScale(0.5f);
    expect(layer->toWorld({360, 640}), {370, 640});
    // Half the way from the centre (360, 640) to the corner is (180, 320), and the position adds
    // 10 to x.
    expect(layer->toWorld({0, 0}), {190, 320});

    // a picture is placed by its centre, but its children count from its lower left corner
    Sprite* sprite = Sprite::create(Picture("p.png", 100, 40, [](int, int) { return 0xFF00FF00; }));
    layer->add(sprite);
    sprite->setPos(360, 640);
    sprite->setRotation(90);  // clockwise: its left end points up
    // (0, 20) is the middle of the left edge, 50 from the centre. Turned, it lies 50 above it at
    // (360, 690); the layer halves that to (360, 665) and moves it by 10.
    expect(sprite->toWorld({0, 20}), {370, 665});
    expect(sprite->toLocal({370, 665}), {0, 20});
    // The box is in the coordinates of the parent: the turn makes the picture 40 wide, and the
    // scale of the layer does not count.
    expect({sprite->box().x, sprite->box().w}, {340, 40});
    EXPECT_TRUE(sprite->hit({370, 660}));
    // In the window the turned picture reaches from 360 to 380. Without the turn it would reach
    // from 345 to 395 and be hit.
    EXPECT_FALSE(sprite->hit({390, 640}));
    // A scale of 0 cannot be inverted, so there is no local point to test, and nothing may be hit.
    layer->setScale(0);
    EXPECT_FALSE(sprite->hit({370, 640}));
}

// Everything that calls back, and everything it may take away in the middle of the call. The address sanitizer watches.
TEST_F(NodeTest, ACallbackMayRemoveItsNodeItsParentOrItsScene) {
    using Start = std::function<void(Node*, std::function<void()>)>;
    const std::pair<const char*, Start> ways[] = {
        {"action",
         [](Node* node, auto call) {
             // The Delay after the call leaves the action with something to go on with, which must
             // not happen once the node is gone.
             node->run(Forever(Sequence({Delay(0.01f), Call(call), Delay(1)})));
         }},
        {"spawn",
         [](Node* node, auto call) {
             // MoveBy stands beside the call, so it would touch the node in the same step, right
             // after the removal.
             node->run(Spawn({Call(call), MoveBy(1, 1, 1)}));
         }},
        {"update", [](Node* node, auto call) { node->everyFrame([=](float) { call(); }); }},
        {"timer", [](Node* node, auto call) { node->every(0.01f, [=](float) { call(); }); }},
        {"once", [](Node* node, auto call) { node->once(0.01f, call); }},
        {"touch",
         [](Node* node, auto call) {
             TouchListener* listener = TouchListener::create();
             // Returning true claims the touch, so touchUp below would call ended if the listener
             // were still there.
             listener->began = [=](Touch*, Event*) { return call(), true; };
             listener->ended = [](Touch*, Event*) { ADD_FAILURE() << "the listener outlived its node"; };
             Events::get().add(listener, node);
         }},
        {"key",
         [](Node* node, auto call) {
             KeyListener* listener = KeyListener::create();
             listener->released = [=](EventKeyboard::KeyCode, Event*) { call(); };
             Events::get().add(listener, node);
         }},
    };
    const std::pair<const char*, std::function<void(Node*)>> removals[] = {
        {"itself", [](Node* node) { node->removeFromParent(); }},
        {"its parent", [](Node* node) { node->parent()->removeFromParent(); }},
        {"all of the scene", [](Node*) { Director::get().running()->removeAll(); }},
        {"the scene", [](Node*) { Director::get().replace(Scene::create()); }},
    };
    // Seven ways to be called times four removals, so 28 rounds.
    for (const auto& [way, start] : ways)
        for (const auto& [what, remove] : removals) {
            SCOPED_TRACE(std::string(way) + " removes " + what);
            Show();
            Node* parent = Node::create();
            // The round before may have emptied or replaced the scene, so the one that is running
            // now is asked for.
            Director::get().running()->add(parent);
            Node* node = Node::create();
            parent->add(node);
            int calls = 0;
            // Too long to be stored inside the string object, so its text is on the heap, where
            // the sanitizer notices a use after the callback has been destroyed.
            const std::string kept(100, 'x');  // lives in the callback
            start(node, [&calls, node, remove = remove, kept] {
                ++calls;
                remove(node);
                node->setTag(static_cast<int>(kept.size()));  // both are still there
            });
            Events::get().touchDown({10, 10});
            Events::get().key(EventKeyboard::KeyCode::kBack);
            Run(4);
            Events::get().touchUp({10, 10});
            // Updates and timers would be called again within the four frames if the removal did
            // not stop them.
            EXPECT_EQ(calls, 1);
        }
}

TEST_F(NodeTest, WhatAnotherNodeRemovesIsNotCalledAnyMore) {
    Node* victim = Node::create();
    Node* killer = Node::create();
    scene->add(killer);
    scene->add(victim);
    // The killer registers its update first, so it removes the victim in the same frame, just
    // before the victim's own turn.
    killer->everyFrame([&](float) {
        if (victim->parent()) victim->removeFromParent();
    });
    victim->everyFrame([](float) { ADD_FAILURE() << "update"; });
    victim->every(0, [](float) { ADD_FAILURE() << "timer"; });
    // Holds the victim beyond its removal, so that a late call would show up as a failure of the
    // test.
    Keep<Node> kept(victim);
    Run(2);
    // a node that is removed without clean-up only pauses
    const Keep<Node> resting(Node::create());
    int updates = 0;
    resting->everyFrame([&](float) { ++updates; });
    Run(1);
    scene->add(resting);
    Run(1);
    resting->removeFromParent(false);
    Run(1);
    scene->add(resting);
    Run(1);
    // One update for each of the two frames in which the node was in the scene; the frames before
    // and between do not count.
    EXPECT_EQ(updates, 2);
}

TEST_F(NodeTest, TimersCountFromWhenTheNodeIsShown) {
    const Keep<Node> node(Node::create());
    std::string calls;
    node->once(0.3f, [&] { calls += 'o'; });
    node->every(1, [&](float passed) {
        calls += 'e';
        EXPECT_NEAR(passed, 1, 0.01f);
    });
    Run(60);
    scene->add(node);
    Run(8);
    // The 60 frames before the node was added do not count. The ninth frame after that reaches 0.3
    // seconds, so a frame takes a thirtieth of a second, and 8 + 1 + 81 = 90 frames make three
    // full seconds.
    EXPECT_EQ(calls, "");
    Run(1);
    EXPECT_EQ(calls, "o");
    Run(81);
    EXPECT_EQ(calls, "oeee");
    node->unscheduleAll();
    Run(60);
    EXPECT_EQ(calls, "oeee");
}

TEST_F(NodeTest, AFrameRunsInItsOrder) {
    std::string order;
    Node *first = Node::create(), *second = Node::create();
    scene->add(second);
    scene->add(first);
    // Updates run in the order in which they were registered: second was added to the scene first,
    // yet '1' comes before '2'.
    first->everyFrame([&](float) { order += '1'; });
    second->everyFrame([&](float) { order += '2'; });
    // An interval of 0 means once in each frame.
    first->every(0, [&](float) { order += 't'; });
    second->run(Forever(Sequence({Call([&] { order += 'a'; }), Delay(1)})));
    Director::get().runOnMain([&] { order += 'm'; });
    Run(1);
    // First what was handed to the main thread, then actions, updates and timers.
    EXPECT_EQ(order, "ma12t");
}

}  // namespace
