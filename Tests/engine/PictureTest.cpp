/*
 * Writes small pictures to disk, shows them as sprites or stretched plates and compares single
 * pixels of the drawn frame. Picture paints a file from a function that gets x and y, with y
 * counted downwards from the top, and returns alpha, red, green and blue in one number; on the
 * screen y counts upwards. Textures are cached by file name, so a changed file needs a reload
 * before new sprites show it.
 */
#include <fstream>

#include "EngineTest.h"

namespace {

class PictureTest : public EngineTest {
protected:
    Sprite* Put(const std::string& file, float x, float y) {
        Sprite* sprite = Sprite::create(file);
        // A file that cannot be loaded gives no sprite, and the tests of damaged files count on
        // that.
        if (!sprite) return nullptr;
        sprite->setPos(x, y);
        scene->add(sprite);
        return sprite;
    }
    // Left half red, right half blue, the lower half of both half transparent.
    static std::string Flag(const std::string& name, int w = 40, int h = 40) {
        // The upper left pixel becomes 0xFFFF0000, opaque red, and the lower right one 0x800000FF,
        // blue at half strength.
        return Picture(name, w, h, [=](int x, int y) {
            return (y < h / 2 ? 0xFF000000 : 0x80000000) | (x < w / 2 ? 0xFF0000 : 0xFF);
        });
    }
};

TEST_F(PictureTest, AMissingOrDamagedFileGivesNoNode) {
    const std::string flag = Flag("flag.png");
    // The bytes of a real picture, so that half.png begins as a proper file and then breaks off.
    const auto bytes = *Files::Read(flag);
    Files::Write(Path("empty.png"), std::string_view());
    Files::Write(Path("text.png"), "no picture at all");
    Files::Write(Path("half.png"), std::span(bytes).first(bytes.size() / 2));
    for (const char* name : {"missing.png", "empty.png", "text.png", "half.png", ""}) {
        SCOPED_TRACE(name);
        EXPECT_EQ(Sprite::create(Path(name)), nullptr);
        EXPECT_EQ(PatchSprite::create(Path(name), {10, 10}), nullptr);
        EXPECT_FALSE(TextureCache::get().reload(Path(name)));
    }
    Sprite* sprite = Put(flag, 100, 100);
    // A failed change leaves the sprite with the picture that it had.
    EXPECT_FALSE(sprite->setTexture(Path("text.png")));
    EXPECT_EQ(sprite->describe(), flag);

    // what counts is the content, not the name
    Files::Write(Path("photo.webp"), bytes);
    EXPECT_NE(Sprite::create(Path("photo.webp")), nullptr);
}

TEST_F(PictureTest, PixelsStandWhereTheyBelong) {
    // A picture of 40 by 40 around (100, 100) covers the pixels 80 to 119 in both directions.
    Sprite* sprite = Put(Flag("flag.png"), 100, 100);
    const Rgb red{255, 0, 0}, blue{0, 0, 255};
    {
        const Shot shot = Look();
        const Rect ink = shot.ink({255, 255, 255});
        EXPECT_EQ(ink.x, 80);
        EXPECT_EQ(ink.w, 40);
        EXPECT_EQ(shot.at(80, 119), red);
        EXPECT_EQ(shot.at(119, 119), blue);
        // The lower half has alpha 128, so 255 - 128 = 127 of the white background's green shines
        // through the red.
        EXPECT_NEAR(shot.at(80, 80).g, 127, 2);
    }
    sprite->setFlipX(true);
    EXPECT_EQ(Look().at(80, 119), blue);
    sprite->setFlipX(false);
    sprite->setRotation(180);
    // Half a turn brings the upper left corner to the lower right.
    EXPECT_EQ(Look().at(119, 81), red);
    sprite->setRotation(0);
    sprite->setScale(2);
    // Twice as large, the picture covers 60 to 139, so this is again close to its upper left
    // corner.
    EXPECT_EQ(Look().at(61, 139), red);
    sprite->setScale(1);
    sprite->setOpacity(0);
    EXPECT_EQ(Look().at(80, 119), (Rgb{255, 255, 255}));
}

TEST_F(PictureTest, LooksAndColours) {
    // A single flat colour, (200, 128, 64), so it does not matter which pixel is looked at.
    const std::string file = Picture("p.png", 40, 40, [](int, int) { return 0xFFC88040; });
    Sprite* sprite = Put(file, 100, 100);
    Node* parent = Node::create();
    scene->add(parent);
    const auto look = [&](int effect) { return sprite->setEffect(effect), Look().at(100, 100); };
    const Rgb normal = look(Node::kLookNormal), grey = look(Node::kLookGrey), dark = look(Node::kLookDark),
              tint = look(Node::kLookTint);
    EXPECT_EQ(normal, (Rgb{200, 128, 64}));
    EXPECT_EQ(grey.r, grey.g);
    EXPECT_EQ(grey.g, grey.b);
    EXPECT_LT(dark.r, tint.r);
    EXPECT_LT(tint.r, normal.r);
    EXPECT_GT(look(Node::kLookRed).r, 2 * look(Node::kLookRed).g);
    EXPECT_EQ(look(Node::kLookNormal), normal);
    sprite->setColor({255, 0, 255});
    // The colour multiplies each channel, and its green is 0.
    EXPECT_EQ(Look().at(100, 100), (Rgb{200, 0, 64}));

    // a disabled button dims what stands on it
    sprite->setColor({});
    // A node that has a parent cannot be added to another, so it is taken out first.
    sprite->removeFromParent(false);
    parent->add(sprite);
    parent->setOpacity(128);
    // The opacity of a parent does not reach its children unless setPassOpacity asks for it. Then
    // blue becomes about 64 * 128 / 255 + 127 = 159.
    EXPECT_EQ(Look().at(100, 100), normal);
    parent->setPassOpacity(true);
    EXPECT_NEAR(Look().at(100, 100).b, 160, 2);
}

TEST_F(PictureTest, AStretchedPlateKeepsItsCorners) {
    // a blue rim, two pixels wide
    const std::string file = Picture(
        "plate.png", 30, 30, [](int x, int y) { return x < 2 || y < 2 || x > 27 || y > 27 ? 0xFF0000FF : 0xFFFF0000; });
    // Ten times as wide and twice as high as the file. If all of it were stretched alike, the blue
    // rim would be 20 pixels wide at the sides instead of 2.
    PatchSprite* plate = PatchSprite::create(file, {300, 60});
    plate->setPos(360, 640);
    scene->add(plate);
    const Shot shot = Look();
    const Rect ink = shot.ink({255, 255, 255});
    EXPECT_EQ(ink.w, 300);
    EXPECT_EQ(ink.h, 60);
    for (int x : {210, 211, 508, 509}) EXPECT_EQ(shot.at(x, 640), (Rgb{0, 0, 255})) << x;
    for (int x : {212, 360, 507}) EXPECT_EQ(shot.at(x, 640), (Rgb{255, 0, 0})) << x;
    // The plate reaches from 610 to 669, so 668 lies in the upper rim.
    EXPECT_EQ(shot.at(360, 668), (Rgb{0, 0, 255}));
}

TEST_F(PictureTest, AReloadedFileIsShownFromThenOn) {
    const std::string file = Flag("notice.png");
    TextureCache& cache = TextureCache::get();
    EXPECT_EQ(cache.find(file), nullptr);
    Sprite* old = Put(file, 100, 100);
    EXPECT_EQ(cache.find(file), old->texture());
    // Overwrites the file on disk. The cache does not notice, so a new sprite still gets the old
    // size until reload is called.
    Flag("notice.png", 80, 20);
    EXPECT_EQ(Sprite::create(file)->size(), (Size{40, 40}));
    EXPECT_TRUE(cache.reload(file));
    EXPECT_EQ(Sprite::create(file)->size(), (Size{80, 20}));
    EXPECT_EQ(Look().ink({255, 255, 255}).w, 40);  // the old one is still whole
    old->removeFromParent();
    Run(1);
    // purge drops what nobody uses, so the old sprite has to be gone first.
    cache.purge();
    EXPECT_EQ(cache.find(file), nullptr);
}

TEST_F(PictureTest, AnUnusedPictureIsFreedWithinAMinute) {
    const std::string file = Flag("advert.png");
    Sprite* sprite = Put(file, 100, 100);
    const auto wait = [] {
        // Runs frames until the clock has moved 61 seconds, just past the minute after which an
        // unused picture goes.
        for (const double end = Clock::Now() + 61; Clock::Now() < end;) Director::get().frame(false);
    };
    wait();
    // More than a minute has passed, but a sprite still uses the picture.
    EXPECT_TRUE(TextureCache::get().find(file));
    sprite->removeFromParent();
    wait();
    EXPECT_FALSE(TextureCache::get().find(file));
}

TEST_F(PictureTest, ClippingHidesWhatStandsOut) {
    struct Frame : Node {
        bool clips() const override { return true; }
    };
    Frame* view = new Frame;
    // Made with new instead of a create function, so it has to be handed to the autorelease pool
    // here.
    view->autorelease();
    view->setSize({20, 500});
    view->setPos(100, 50);
    scene->add(view);
    Sprite* sprite = Put(Flag("flag.png"), 0, 0);
    sprite->removeFromParent(false);
    view->add(sprite);
    sprite->setPos(20, 100);
    const Rect ink = Look().ink({255, 255, 255});
    EXPECT_EQ(ink.x, 100);
    // The sprite covers 0 to 40 inside the view, which is 20 wide, so its right half is cut off.
    EXPECT_EQ(ink.w, 20);
}

}  // namespace
