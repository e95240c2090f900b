/*
 * Drives scroll and table views with made-up touches, wheel turns and counted frames, then
 * compares their offsets, callbacks and rows. An offset is where the content's lower edge lies in
 * the view: content 1000 high in a view of 400 shows its top at 400 - 1000 = -600 and its bottom
 * at 0. The table tests build on the same drag, with rows that count how many of them are alive.
 */
#include "EngineTest.h"

namespace {

class ScrollTest : public EngineTest {
protected:
    // Drags without a throw: the finger rests before it leaves.
    static void Drag(Vec2 from, Vec2 to) {
        Events::get().touchDown(from);
        // Ten moves of a tenth each, with no frame between them. The frames after them let the
        // speed die, and those after the release leave time to spring back.
        for (int i = 1; i <= 10; ++i) Events::get().touchMove(from + (to - from) * (0.1f * static_cast<float>(i)));
        Run(4);
        Events::get().touchUp(to);
        Run(40);
    }
    ScrollView* Make(float height) {
        Node* content = Node::create();
        content->setSize({300, height});
        ScrollView* view = ScrollView::create({300, 400}, content);
        view->setPos(100, 200);
        view->toTop();
        scene->add(view);
        return view;
    }
};

TEST_F(ScrollTest, ADragMovesTheContentAndCancelsThePressOnIt) {
    ScrollView* view = Make(1000);
    const std::string file = Picture("row.png", 300, 100, [](int, int) { return 0xFF336699; });
    int presses = 0, below = 0, on_content = 0;
    for (int row = 0; row < 10; ++row) {
        Menu* menu = Menu::one(ImageItem::create(file, "", [&](Ref*) { ++presses; }));
        menu->setPos(150, 50 + 100 * static_cast<float>(row));
        view->container()->add(menu);
    }
    const auto listen = [](Node* node, int& count) {
        TouchListener* listener = TouchListener::create();
        // Counts the touch but does not claim it, so listening changes nothing for the others.
        listener->began = [&count](Touch*, Event*) { return ++count, false; };
        Events::get().add(listener, node);
    };
    listen(scene, below);
    listen(view->container(), on_content);

    EXPECT_EQ(view->offset(), (Vec2{0, -600}));
    // The view starts at y 200, so this is 550 - 200 + 600 = 950 in the content: the topmost row.
    Tap(250, 550);
    EXPECT_EQ(presses, 1);
    Drag({250, 300}, {250, 450});
    EXPECT_EQ(presses, 1);
    EXPECT_EQ(view->offset(), (Vec2{0, -450}));
    Drag({250, 300}, {250, 305});  // too short for a drag
    EXPECT_EQ(presses, 2);
    // From -450, a pull of 290 would lead to -740, beyond the end at -600.
    Drag({250, 500}, {250, 210});
    Drag({250, 500}, {250, 210});  // past the end: it springs back
    EXPECT_EQ(view->offset(), (Vec2{0, -600}));
    EXPECT_EQ(on_content + below, 0);  // buttons keep touches from the content, the view from what is below it

    // The view covers y 200 to 600, so a touch at 650 passes it and reaches the scene's listener.
    Tap(250, 650);  // content there, but outside the view
    EXPECT_EQ(presses, 2);
    EXPECT_EQ(below, 1);
}

TEST_F(ScrollTest, RestsWithinItsEnds) {
    // One wheel step is 90: two steps up from the top give -600 + 180 = -420. Content shorter than
    // the view has a single resting place, at the top: 400 - 300 = 100, or 400 if it is empty.
    const struct {
        float height, offset, wheel, expected;
    } cases[] = {
        {1000, -600, -2, -420}, {1000, -600, 3, -600}, {1000, -50, -9, 0}, {300, 100, -3, 100}, {0, 400, 1, 400}};
    for (const auto& c : cases) {
        ScrollView* view = Make(c.height);
        view->setOffset({0, c.offset});
        int moves = 0;
        view->onScroll = [&] { ++moves; };
        ScrollView::turnWheel({250, 400}, c.wheel);
        Run(60);
        EXPECT_EQ(view->offset(), (Vec2{0, c.expected})) << "content " << c.height << ", wheel " << c.wheel;
        const int before = moves;
        Run(10);
        EXPECT_EQ(moves, before) << "it never comes to rest";
        // a popup or a message box above it keeps the wheel from it
        Layer* popup = Layer::create();
        popup->setTouchEnabled(true);
        scene->add(popup, 9);
        // Turned the other way, so the tall contents would have room to move if the wheel reached
        // them.
        ScrollView::turnWheel({250, 400}, -c.wheel);
        popup->removeFromParent();
        Director::get().messageBox("No answer", "");
        ScrollView::turnWheel({250, 400}, -c.wheel);
        Events::get().key(EventKeyboard::KeyCode::kBack);
        Run(60);
        // Compared only after sixty frames, so a movement that started late would be noticed too.
        EXPECT_EQ(moves, before);
        view->removeFromParent();
    }
}

TEST_F(ScrollTest, AThrowRunsOnAndAFingerStopsIt) {
    ScrollView* view = Make(20000);
    Events::get().touchDown({250, 300});
    // One frame passes before each move of 20, which gives the finger a speed, and it leaves
    // without a rest.
    for (int i = 1; i <= 5; ++i) Run(1), Events::get().touchMove({250, 300 + 20 * static_cast<float>(i)});
    Events::get().touchUp({250, 400});
    const float left_at = view->offset().y;
    Run(5);
    EXPECT_GT(view->offset().y, left_at + 50);
    Events::get().touchDown({250, 300});
    const Vec2 stopped = view->offset();
    Run(5);
    EXPECT_EQ(view->offset(), stopped);
    Events::get().touchUp({250, 300});
}

class TableTest : public ScrollTest {
protected:
    struct Row : TableCell {
        explicit Row(int& rows) : alive(rows) { ++alive; }
        ~Row() override { --alive; }
        int& alive;
    };
    // Rows are 40 and 60 high in turn, so a pair takes 100 and row n, if even, starts at 50 * n.
    // The source reads count and chosen at each call, so a test changes them and then reloads or
    // updates the table.
    void SetUp() override {
        ScrollTest::SetUp();
        TableSource source;
        source.count = [this] { return count; };
        source.cellSize = [](int row) { return Size{300, row % 2 ? 60.f : 40.f}; };
        source.cellAt = [this](int row) {
            auto* cell = new Row(alive);
            cell->autorelease();
            // The last argument is the tag by which Seen finds the label again.
            cell->add(Label::create(std::to_string(row) + (row == chosen ? "*" : ""), 20), 0, 1);
            return cell;
        };
        table = TableView::create(source, {300, 400});
        table->setPos(100, 200);
        scene->add(table);
    }
    std::string Seen() const {
        std::vector<std::pair<float, std::string>> rows;
        // Sorted by falling y, so the result reads from top to bottom whatever the order of the
        // children.
        for (Node* row : table->container()->children())
            rows.emplace_back(-row->pos().y, static_cast<Label*>(row->child(1))->string());
        std::sort(rows.begin(), rows.end());
        std::string all;
        for (const auto& [y, text] : rows) all += text + " ";
        return all;
    }
    int count = 10000, alive = 0, chosen = -1;
    TableView* table = nullptr;
};

TEST_F(TableTest, MakesOnlyWhatIsSeenAndKeepsItsPlace) {
    EXPECT_EQ(Seen(), "0 1 2 3 4 5 6 7 ");
    // Row 5000 starts at 250000. The view shows 250010 to 250410, so it cuts both the first row
    // and row 5008, which starts at 250400: nine rows instead of eight.
    table->setOffset(table->minOffset() + Vec2{0, 250010});
    EXPECT_EQ(Seen(), "5000 5001 5002 5003 5004 5005 5006 5007 5008 ");
    table->setOffset({0, 0});
    EXPECT_EQ(Seen(), "9992 9993 9994 9995 9996 9997 9998 9999 ");
    Run(1);
    EXPECT_EQ(alive, 8);  // nobody needs the others any more

    // 500 below the top is row 10. Reloading with 100 rows changes the lowest offset from -499600
    // to -4600, yet the distance from the top stays.
    table->setOffset(table->minOffset() + Vec2{0, 500});
    count = 100;
    table->reload();
    EXPECT_EQ(Seen(), "10 11 12 13 14 15 16 17 ");
    // Fifteen rows are 740 high, so the last 400 begin at 340, where row 7 starts. Three rows fit
    // whole.
    const std::pair<int, const char*> shorter[] = {{15, "7 8 9 10 11 12 13 14 "}, {3, "0 1 2 "}, {0, ""}};
    for (const auto& [rows, seen] : shorter) {
        count = rows;
        table->reload();
        EXPECT_EQ(Seen(), seen);
    }
}

TEST_F(TableTest, ATouchWithoutScrollingChoosesARow) {
    std::string log;
    table->highlight = [&](TableCell* row) {
        log += "down " + std::to_string(row->index) + " ";
        const int before = std::exchange(chosen, row->index);
        table->updateCell(before);
        table->updateCell(chosen);  // the very row under the finger is made anew
    };
    table->unhighlight = [&](TableCell*) { log += "up "; };
    table->touched = [&](TableCell* row) { log += "touched " + std::to_string(row->index) + " "; };
    // The view's top is at 600, so this is 70 below it, in row 1, which covers 40 to 100.
    Tap(250, 530);
    EXPECT_EQ(std::exchange(log, ""), "down 1 up touched 1 ");
    Drag({250, 550}, {250, 590});
    EXPECT_EQ(std::exchange(log, ""), "down 1 up ");
    // The drag scrolled the table by 40, so a touch 10 below the top now meets row 1, not row 0.
    Tap(250, 590);
    EXPECT_EQ(std::exchange(log, ""), "down 1 up touched 1 ");
    EXPECT_EQ(Seen().substr(0, 8), "0 1* 2 3");
    count = 0;
    // The table drops its rows while the touch on one of them is still being handled. The second
    // tap then finds no row and logs nothing.
    table->touched = [&](TableCell*) { table->reload(); };
    Tap(250, 590);
    Tap(250, 590);
    EXPECT_EQ(log, "down 1 up ");
}

}  // namespace
