// Everything the engine can put on screen, once: the first thing to look at, and with gallery.script the test that it
// all works together. `engine-gallery [--script FILE]`; its pictures go to the folder `gallery` beside the program.

#include <SDL_image.h>

#include <cmath>
#include <cstdio>
#include <filesystem>

#include "Engine/Engine.h"

constexpr Rgba kTable{38, 50, 56}, kPanel{55, 71, 79}, kWood{222, 184, 120}, kLeaf{102, 187, 106}, kSky{79, 195, 247};
constexpr Rgb kPaper{236, 239, 241}, kFaint{144, 164, 174}, kGold{255, 202, 40};

// Pictures of its own, so that it needs no assets: a rounded box, lit from above, one pixel a unit.
static std::string Picture(const std::string& name, int w, int h, float radius, Rgba color) {
    const std::string file = Files::Writable() + name + ".png";
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, w, h, 32, SDL_PIXELFORMAT_RGBA32);
    for (int y = 0; y < h; ++y)
        for (int x = 0; x < w; ++x) {
            // Distance from the pixel's centre to an inner box that is smaller by the radius on
            // each side. It is 0 along the straight parts, so only the corners are round.
            const float dx = std::max(std::abs(x + 0.5f - w / 2.f) - (w / 2.f - radius), 0.f);
            const float dy = std::max(std::abs(y + 0.5f - h / 2.f) - (h / 2.f - radius), 0.f);
            // Fades over one pixel at the edge. For the button (150 by 56, radius 14) the corner
            // pixel is 13.5 away both ways, 19.1 in all, so its cover is 0; in the middle of the
            // left edge it is 14 - 13.5 + 0.5 = 1.
            const float cover = std::clamp(radius - std::hypot(dx, dy) + 0.5f, 0.f, 1.f);
            const float light = 1.15f - 0.3f * static_cast<float>(y) / static_cast<float>(h);
            // The light falls from 1.15 at the top to about 0.85 at the bottom. The limit is
            // needed there: 222 * 1.15 is already more than a byte holds.
            const auto lit = [&](uint8_t c) { return static_cast<uint8_t>(std::min(c * light, 255.f)); };
            // Rows are pitch bytes apart, which may be more than 4 * w. The pixel format fixes the
            // byte order as red, green, blue, alpha on every machine.
            auto* pixel = static_cast<uint8_t*>(surface->pixels) + y * surface->pitch + 4 * x;
            pixel[0] = lit(color.r), pixel[1] = lit(color.g), pixel[2] = lit(color.b);
            pixel[3] = static_cast<uint8_t>(cover * 255);
        }
    IMG_SavePNG(surface, file.c_str());
    SDL_FreeSurface(surface);
    return file;
}

// Creating one writes all the files; the members then hold their paths.
struct Pictures {
    std::string black = Picture("black", 64, 64, 31.5f, {60, 60, 64}),
                white = Picture("white", 64, 64, 31.5f, {225, 225, 220});
    std::string arrow = Picture("arrow", 80, 40, 8, kWood);
    std::string button = Picture("button", 150, 56, 14, kLeaf), pressed = Picture("pressed", 150, 56, 14, kGold);
    std::string frame = Picture("frame", 48, 48, 14, kWood);
    std::string track = Picture("track", 420, 14, 7, {96, 125, 139}), progress = Picture("progress", 420, 14, 7, kSky);
    std::string thumb = Picture("thumb", 44, 44, 21.5f, kPaper);
};

// The pictures are made at the first call, not at program start, because their folder is set in
// main. Later scenes use the same files again.
static const Pictures& Made() {
    static const Pictures pictures;
    return pictures;
}

static Label* Write(Node* parent, const std::string& text, float x, float y, float size = 22, Rgb color = kPaper) {
    Label* label = Label::create(text, size);
    label->setTextColor(color);
    label->setPos(x, y);
    // Lies one level above the panel's plain children, and the label is returned so that the
    // caller can outline, turn or change it.
    parent->add(label, 1);
    return label;
}

// Places nodes side by side at a height, evenly over the panel.
static void Row(Node* panel, float y, const std::vector<Node*>& nodes) {
    // Five nodes on a panel 680 wide get 136 each and stand at 68, 204, 340, 476 and 612. The
    // parent therefore needs its size before this is called.
    const float step = panel->size().w / static_cast<float>(nodes.size());
    for (size_t i = 0; i < nodes.size(); ++i) {
        nodes[i]->setPos(step * (static_cast<float>(i) + 0.5f), y);
        panel->add(nodes[i], 1);
    }
}

// The whole gallery page. Its scene function builds it anew each time, one method per panel, so
// text, presses and offsets start afresh after a visit to the other scene.
class GalleryLayer : public Layer {
public:
    static Scene* scene();

private:
    Node* panel(const std::string& title, float top, float height);
    void pictures();
    void texts();
    void buttons();
    void input();
    void lists();
    void motion();
    bool onTouchBegan(Touch* touch, Event*) override;

    // The panel holds the fields as its children; these pointers only let a touch find them and
    // are valid as long as the panel stays.
    std::vector<TextField*> m_fields;
    int m_presses = 0;
};

// Where the fade leads: one line and the way back.
static Scene* OtherScene() {
    Scene* scene = Scene::create();
    scene->setName("other");
    scene->add(ColorLayer::create(kTable));
    Write(scene, "The other scene", 360, 700, 44, kGold);
    // The gallery is built when the button is pressed, not kept while this scene is shown.
    Menu* menu = Menu::one(TextItem::create("Back to the gallery", 30,
                                            [](Ref*) { Director::get().replace(GalleryLayer::scene(), 0.5f); }));
    menu->setPos(360, 600);
    scene->add(menu, 1);
    return scene;
}

Scene* GalleryLayer::scene() {
    auto* layer = new GalleryLayer;
    layer->autorelease();
    // Below everything else, so the panels may be added in any order.
    layer->add(ColorLayer::create(kTable), -1);
    // Without this the layer would not get the touches that move the keyboard between the text
    // fields.
    layer->setTouchEnabled(true);
    Write(layer, "Engine gallery", 360, 1240, 40, kGold)->setOutline({0, 0, 0, 160}, 2);
    layer->pictures();
    layer->texts();
    layer->buttons();
    layer->input();
    layer->lists();
    layer->motion();
    Scene* scene = Scene::create();
    scene->setName("gallery");
    scene->add(layer);
    return scene;
}

Node* GalleryLayer::panel(const std::string& title, float top, float height) {
    ColorLayer* panel = ColorLayer::create(kPanel, {680, height});
    // Callers measure from the top of the 1280 high screen, while y grows upwards: top 80 and
    // height 130 give 1280 - 80 - 130 = 1070.
    panel->setPos(20, 1280 - top - height);
    add(panel);
    Label* label = Label::create(title, 18, {500, 0}, TextAlign::Left);
    label->setTextColor(kFaint);
    // The title's box is 500 wide and placed by its middle, so its left edge is at 265 - 250 = 15.
    label->setPos(265, height - 20);
    panel->add(label);
    return panel;
}

void GalleryLayer::pictures() {
    Node* box = panel("Pictures: looks, colour, opacity, turned, mirrored, stretched", 80, 130);
    std::vector<Node*> row;
    // The same picture five times, so that any difference comes from the look.
    for (const int look : {Node::kLookNormal, Node::kLookGrey, Node::kLookRed, Node::kLookTint, Node::kLookDark}) {
        row.push_back(Sprite::create(Made().arrow));
        row.back()->setEffect(look);
    }
    Sprite* colored = Sprite::create(Made().white);
    colored->setColor({255, 160, 160});
    Sprite* faint = Sprite::create(Made().white);
    faint->setOpacity(110);
    Sprite* turned = Sprite::create(Made().arrow);
    turned->setRotation(30);
    turned->setFlipX(true);
    row.insert(row.end(), {colored, faint, turned, PatchSprite::create(Made().frame, {70, 70})});
    for (Node* node : row) node->setScale(0.8f);
    Row(box, 50, row);
}

void GalleryLayer::texts() {
    Node* box = panel("Texts", 220, 190);
    Write(box, "바둑  围棋  囲碁  Go", 170, 130, 30);
    Write(box, "outlined", 170, 80, 34, kGold)->setOutline({0, 0, 0}, 2);
    Write(box, "upside down", 110, 32, 22)->setRotation(180);
    const char* text = "A text with a box is as wide as it is told to be, and wraps at blanks.";
    float x = 400;
    for (const TextAlign align : {TextAlign::Left, TextAlign::Right}) {
        Label* label = Label::create(text, 18, {150, 0}, align);
        label->setTextColor(kPaper);
        label->setPos(x, 85);
        box->add(label);
        // The boxes are 150 wide, so a step of 185 leaves 35 between them.
        x += 185;
    }
}

void GalleryLayer::buttons() {
    Node* box = panel("Buttons: menu, toggle, text, button, disabled", 420, 140);
    Label* count = Write(box, "pressed 0", 590, 120, 18, kFaint);
    // All buttons share this handler and one count. The label it writes to sits in the same panel
    // as the buttons.
    const auto press = [this, count](Ref*) { count->setString("pressed " + std::to_string(++m_presses)); };

    Menu* menu = Menu::one(ImageItem::create(Made().button, Made().pressed, press));
    Menu* toggle = Menu::one(
        ToggleItem::create({TextItem::create("Sound on", 24, {}), TextItem::create("Sound off", 24, {})}, press));
    Menu* text = Menu::one(TextItem::create(
        "Message", 24, [](Ref*) { Director::get().messageBox("The screen behind it goes on moving.", "A message"); }));
    Button* button = Button::create(Made().button);
    button->onClick = press;
    Button* disabled = Button::create(Made().button);
    disabled->setEnabled(false);
    disabled->setOpacity(128);
    // Has the same handler as the others, so the count would show it if a disabled button reacted.
    disabled->onClick = press;
    // Children of a button are placed from its lower left corner: (75, 28) is the middle of a
    // picture of 150 by 56.
    for (Button* one : {button, disabled}) Write(one, one == button ? "Press me" : "Not me", 75, 28, 24, {0, 0, 0});
    Row(box, 56, {menu, toggle, text, button, disabled});
    for (Node* node : std::initializer_list<Node*>{menu, button, disabled}) node->setScale(0.8f);
    // Written on the panel, not on the menu, so it must come after Row, which sets the menu's
    // place.
    Write(box, "Menu", menu->pos().x, 56, 22, {0, 0, 0});
}

void GalleryLayer::input() {
    Node* box = panel("Slider and text fields", 570, 160);
    Slider* slider = Slider::create(Made().track, Made().progress, Made().thumb);
    slider->setPos(250, 105);
    box->add(slider);
    Label* shown = Write(box, "", 560, 105, 26);
    // Set before the maximum and the value, so that the label can show the first value too.
    slider->onChanged = [slider, shown](Ref*) {
        shown->setString("move " + std::to_string(std::lround(slider->value())));
    };
    // The maximum comes first, so that 120 lies within the range.
    slider->setMax(300);
    slider->setValue(120);

    DrawNode* frames = DrawNode::create();
    box->add(frames);
    float x = 180;
    for (const char* hint : {"Name", "Password"}) {
        TextField* field = TextField::create(hint, {280, 40}, TextAlign::Left, 24);
        // Only the second field, at x 500, hides its text.
        field->setSecure(x > 200);
        field->setPos(x, 40);
        box->add(field, 1);
        // The frame is 300 wide and the field 280, which leaves 10 on each side. The frames are
        // one level below the fields, so the fill does not cover the text.
        frames->fillRect({x - 150, 16}, {x + 150, 64}, kTable);
        frames->rect({x - 150, 16}, {x + 150, 64}, Rgba(kFaint), 2);
        m_fields.push_back(field);
        x += 320;
    }
}

// A touch on a field gives it the keyboard, and a touch anywhere else takes it away from both. The
// answer is false because the layer only looks on: it does not claim the touch.
bool GalleryLayer::onTouchBegan(Touch* touch, Event*) {
    for (TextField* field : m_fields) {
        if (field->hit(touch->location()))
            field->attach();
        else
            field->detach();
    }
    return false;
}

void GalleryLayer::lists() {
    Node* box = panel("Scroll view and table view", 740, 300);
    const Size view{315, 250};

    constexpr int kLines = 40;
    ColorLayer* content = ColorLayer::create(kTable, {view.w, 30.0f * kLines});
    for (int i = 0; i < kLines; ++i)
        Write(content, "Line " + std::to_string(i + 1) + " of a long text", view.w / 2,
              30 * (kLines - 0.5f - static_cast<float>(i)), 20);
    ScrollView* scroll = ScrollView::create(view, content);
    scroll->toTop();
    scroll->setPos(15, 12);
    box->add(scroll);

    // Static, because the table asks for cells long after this method has returned. It is shared
    // by all galleries, so each new one sets it back to -1, no row.
    static int chosen;
    chosen = -1;
    TableSource rows;
    rows.count = [] { return 1000; };
    rows.cellSize = [view](int) { return Size{view.w, 50}; };
    rows.cellAt = [](int index) {
        TableCell* cell = TableCell::create();
        DrawNode* back = DrawNode::create();
        // One unit is left free above and below, which draws the line between rows.
        back->fillRect({0, 1}, {315, 49}, index == chosen ? Rgba(0, 121, 107) : kTable);
        cell->add(back);
        Write(cell, "Row " + std::to_string(index + 1), 100, 25, 22);
        return cell;
    };
    TableView* table = TableView::create(rows, view);
    table->touched = [table](TableCell* cell) {
        // The index is read before the updates, since they make the touched row anew. Both rows
        // need it: the old one loses its colour, the new one gets it.
        const int before = std::exchange(chosen, cell->index);
        table->updateCell(before);
        table->updateCell(chosen);
    };
    table->setPos(350, 12);
    box->add(table);
}

void GalleryLayer::motion() {
    Node* box = panel("Shapes and actions", 1050, 215);
    DrawNode* board = DrawNode::create();
    board->fillRect({0, 0}, {160, 160}, kWood);
    for (int i = 0; i < 7; ++i) {
        // Seven lines from 20 to 140, 20 apart. The stones lie on crossings, and with a radius of
        // 9 two neighbours do not touch.
        const float at = 20.0f * static_cast<float>(i) + 20;
        board->line({at, 20}, {at, 140}, {0, 0, 0, 160}, 1);
        board->line({20, at}, {140, at}, {0, 0, 0, 160}, 1);
    }
    board->fillCircle({80, 80}, 9, {0, 0, 0});
    board->fillCircle({100, 80}, 9, {255, 255, 255});
    board->rect({0, 0}, {160, 160}, {0, 0, 0}, 2);
    board->setPos(20, 15);
    box->add(board);

    std::vector<Node*> stones;
    for (int i = 0; i < 4; ++i) stones.push_back(Sprite::create(i % 2 ? Made().white : Made().black));
    stones.push_back(Sprite::create(Made().arrow));
    Node* strip = Node::create();
    // Row divides this width: 470 / 5 = 94 for each node.
    strip->setSize({470, 120});
    strip->setPos(195, 75);
    box->add(strip);
    Row(strip, 35, stones);
    // Up 40 and down 40 again: each round ends where it began, so the stone does not wander off.
    // The other actions return to their start as well.
    stones[0]->run(Forever(Sequence({MoveBy(0.6f, 0, 40, Ease::SineOut), MoveBy(0.6f, 0, -40, Ease::SineIn)})));
    stones[1]->run(Forever(Sequence({ScaleTo(0.5f, 0.5f, Ease::BackIn), ScaleTo(0.5f, 1, Ease::BackOut)})));
    stones[2]->run(Forever(Sequence({FadeOut(0.5f), FadeIn(0.5f)})));
    stones[3]->run(Forever(Frames({Made().black, Made().white}, 0.4f)));
    // One full turn takes a second, as long as the two halves of the squeeze, so both begin each
    // round together.
    stones[4]->run(Forever(Spawn({RotateBy(1, 360), Sequence({ScaleTo(0.5f, 1, 0.3f), ScaleTo(0.5f, 1, 1)})})));

    Menu* leave =
        Menu::one(TextItem::create("Next scene", 26, [](Ref*) { Director::get().replace(OtherScene(), 0.5f); }));
    leave->setPos(360, 36);
    box->add(leave);
    Menu* vanish = Menu::one(
        TextItem::create("Remove me", 26, [](Ref* item) { static_cast<Node*>(item)->parent()->removeFromParent(); }));
    vanish->setPos(540, 36);
    box->add(vanish);
}

class GalleryApp : public Application {
    bool applicationDidFinishLaunching() override {
        // The size is the one the panels are laid out for. Without a window no scene is built.
        if (!Director::get().openWindow("Engine gallery", {720, 1280}, Fit::ShowAll)) return false;
        Director::get().replace(GalleryLayer::scene());
        return true;
    }
};

int main(int count, char** words) {
    const std::string option = count > 1 ? words[1] : "";
    // Either no argument at all or exactly the option and a file; anything else ends with status
    // 2.
    if (count != 1 && !(count == 3 && option == "--script")) {
        std::fprintf(stderr, "engine-gallery [--script FILE]\n");
        return 2;
    }
    // Loaded before the working directory changes, so a relative path counts from where the
    // program was started.
    if (count == 3 && !Script::Load(words[2])) return 2;
    // The link leads to the running program, whose file name is replaced by the folder's name.
    // This must come before the first scene, which writes its pictures there.
    Files::SetWritable(std::filesystem::read_symlink("/proc/self/exe").replace_filename("gallery"));
    // From here on relative file names lead to that folder.
    std::filesystem::current_path(Files::Writable());
    return GalleryApp().run();
}
