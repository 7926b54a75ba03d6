/*
 * Draws small scenes into a 20 x 20 picture and compares single pixels with what sorting, masks,
 * sprites, cameras and canvases should leave there. The fixture sets up the screen, the sorting
 * layers and a camera; helpers place coloured areas, and Draw renders the scene as it stands.
 * Changes to the scene therefore show in the next Draw without further calls. In the pictures x
 * counts from the left and y from the bottom. The last tests look at pictures prepared ahead and
 * at the sizes of cached textures.
 */
#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/DrawnAhead.h"
#include "Engine/Drawing/Mask.h"
#include "Engine/Drawing/Painter.h"
#include "Engine/Drawing/Renderer.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Drawing/Surface.h"
#include "Engine/Drawing/TextureCache.h"
#include "Engine/Scene/Layers.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Image.h"
#include "Support/EngineTest.h"

#include <fstream>

using namespace Engine;

namespace {

constexpr Pixel red{255, 0, 0, 255}, green{0, 255, 0, 255}, blue{0, 0, 255, 255}, black{0, 0, 0, 255};

// A screen of 20 x 20 pixels in which a unit is one pixel; its middle is the origin.
class DrawingTest : public EngineTest {
public:
    DrawingTest() {
        Screen::Set({20, 20});
        // The layers are listed from back to front, so High covers Low and Low covers Default.
        sortingLayers.Set({"Default", "Low", "High"});
        camera = Scene::Create("camera")->Add<Camera>();
        // The size is half the visible height: 2 x 10 units over 20 pixels make a unit one pixel.
        camera->SetOrthographicSize(10);
    }

    SceneObject* Place(Rect rect, SceneObject* parent = nullptr) {
        SceneObject* object = Scene::Create("object", parent);
        object->transform.SetPosition(rect.Center());
        object->transform.SetSizeDelta(rect.Size() / object->transform.LocalToWorld().a);
        return object;
    }
    Image* AddArea(Rect rect, Pixel color, SceneObject* parent = nullptr) {
        Image* area = Place(rect, parent)->Add<Image>();
        // The channels go from 0..255 to 0..1. The alpha is fixed at 1, so the alpha of the given
        // pixel has no effect.
        area->SetColor({color.r / 255.f, color.g / 255.f, color.b / 255.f, 1});
        return area;
    }
    Picture Draw() const {
        // A new renderer for each picture keeps one drawing from leaving anything in the next.
        Renderer renderer(20, 20);
        renderer.Draw();
        return renderer.ReadPicture();
    }
    // Pixels run from 0 to 19, so this is the one just right of and above the origin.
    Pixel Middle() const { return Draw().At(10, 10); }

    Camera* camera;
    const Rect everywhere{-10, -10, 20, 20};
};

// Half of the screen by triangles, as particles and meshes are drawn.
class Light : public Visual {
public:
    // The triangle covers the lower left half. Its green is half strength along the left edge and
    // full at the lower right corner, and it is added to what lies below.
    void Draw(Painter& painter) override {
        constexpr Color dim{0, .5f, 0, 1}, full{0, 1, 0, 1};
        const Vertex points[] = {{{-10, -10}, dim, {}}, {{10, -10}, full, {}}, {{-10, 10}, dim, {}}};
        painter.SetAdditive(true);
        painter.DrawTriangles(points, std::array{0, 1, 2});
    }
    BOOST_DESCRIBE_CLASS(Light, (Visual), (), (), ())
};
REGISTER_COMPONENT(Light)

struct Sorting {
    std::string layer;
    int order;
};

}

TEST_F(DrawingTest, SortsByLayerThenOrderThenTree) {
    struct Case {
        Sorting first, second;
        Pixel top;
    };
    // On a tie the later object in the tree is on top. A higher order wins within a layer, but the
    // layer counts first: High with order 0 covers Low with order 5.
    for (const auto& [first, second, top] :
         {Case{{"", 0}, {"", 0}, green}, Case{{"", 1}, {"", 0}, red}, Case{{"High", 0}, {"Low", 5}, red},
          Case{{"Low", 5}, {"High", 0}, green}}) {
        Image* lower = AddArea(everywhere, red);
        Image* upper = AddArea(everywhere, green);
        lower->SetSorting(first.layer, first.order);
        upper->SetSorting(second.layer, second.order);
        EXPECT_EQ(Middle(), top) << first.layer << first.order << " under " << second.layer << second.order;
        // Both areas must go before the next case, or they would still cover the screen there.
        Scene::DestroyNow(&lower->Owner());
        Scene::DestroyNow(&upper->Owner());
    }
}

TEST_F(DrawingTest, KeepsACanvasTogetherExceptForWhatSortsItself) {
    Canvas* canvas = Scene::Create("canvas")->Add<Canvas>();
    canvas->SetSorting("Low", 0);
    Image* widget = AddArea(everywhere, red, &canvas->Owner());
    widget->SetSorting("", 99);  // no layer: its place in the canvas holds
    AddArea(everywhere, green, &canvas->Owner());
    Image* free = AddArea(everywhere, blue);
    // The canvas is in Low, above the free area in Default. Inside it the later sibling is on top,
    // in spite of the 99.
    EXPECT_EQ(Middle(), green);

    // Order 1 in the same layer lifts the area above the whole canvas, which has order 0. Naming a
    // layer then takes the widget out of its canvas and above both.
    free->SetSorting("Low", 1);
    EXPECT_EQ(Middle(), blue);
    widget->SetSorting("High", 0);
    EXPECT_EQ(Middle(), red);

    widget->SetSorting("", 0);
    Canvas* inner = widget->Owner().Add<Canvas>();
    // Order 2 within Low is above the free area's 1, and the widget rises with its own canvas
    // while its green sibling stays behind.
    inner->SetSorting("", 2);  // an order of its own inside the layer of the outer canvas
    EXPECT_EQ(Middle(), red);
}

TEST_F(DrawingTest, ShowsOnlyWhatMasksAndGroupsLeave) {
    SceneObject* window = Place({-5, -5, 10, 10});
    window->Add<Mask>();
    window->Add<CanvasGroup>()->SetAlpha(.5f);
    Image* area = AddArea(everywhere, red, window);
    Picture picture = Draw();
    // The window covers pixels 5 to 14 in both directions, so 4 and 15 are the first ones outside.
    EXPECT_EQ(picture.At(4, 10), black);
    EXPECT_EQ(picture.At(15, 10), black);
    // An alpha of .5 over black leaves half of 255, about 128; one step of rounding is allowed.
    EXPECT_NEAR(picture.At(5, 5).r, 128, 1);
    EXPECT_NEAR(picture.At(14, 14).r, 128, 1);

    area->Owner().SetActive(false);
    // The mask itself paints nothing: without its child the window is black.
    EXPECT_EQ(Middle(), black);
}

TEST_F(DrawingTest, FillsSpritesInEachDirection) {
    struct Case {
        std::string direction;
        int shownX, shownY, hiddenX, hiddenY;
    };
    Sprite sprite(Picture(8, 8, red));
    // A fill of .4 covers 8 of the 20 pixels, so a point 3 from the starting side is filled and
    // one 3 from the other side isn't. Clockwise it covers 144 degrees from the top: the point at
    // the upper right lies at about 49 degrees, the one at the upper left at 315.
    for (const auto& [direction, shownX, shownY, hiddenX, hiddenY] :
         {Case{"Right", 3, 10, 17, 10}, Case{"Left", 17, 10, 3, 10}, Case{"Up", 10, 3, 10, 17},
          Case{"Down", 10, 17, 10, 3}, Case{"Clockwise", 17, 16, 3, 16}}) {
        auto bar = Template::Parse(
            R"({"name": "bar", "size": [20, 20], "Image": {"kind": "Filled", "fillAmount": 0.4, "fillDirection": ")" +
                direction + "\"}}",
            "bar");
        SceneObject* object = Scene::Instantiate(bar->Root());
        object->Get<Image>()->SetSprite(&sprite);
        Picture picture = Draw();
        EXPECT_EQ(picture.At(shownX, shownY), red) << direction;
        EXPECT_EQ(picture.At(hiddenX, hiddenY), black) << direction;
        // Without this the filled part of one direction would show through the empty part of the
        // next.
        Scene::DestroyNow(object);
    }
}

TEST_F(DrawingTest, KeepsTheEdgesOfSlicedSprites) {
    Picture frame(6, 6, red);
    for (int y = 1; y < 5; y++)
        for (int x = 1; x < 5; x++) frame.At(x, y) = green;
    // The border is one pixel on each side. Only the part inside it may stretch.
    Sprite sprite(frame, {1, 1, 1, 1});
    camera->SetOrthographicSize(.1f);  // in the world 100 pixels are a unit
    auto* shown = Scene::Create("sprite")->Add<SpriteRenderer>();
    shown->SetSprite(&sprite);
    // At 100 pixels a unit this is 20 x 10 pixels, in rows 5 to 14. Plain stretching from 6 to 20
    // would make the red edge over 3 pixels wide; sliced, it stays 1.
    shown->SetSize({.2f, .1f});
    Picture picture = Draw();
    for (int x = 0; x < 20; x++) EXPECT_EQ(picture.At(x, 10), x == 0 || x == 19 ? red : green) << x;
    for (int y = 5; y < 15; y++) EXPECT_EQ(picture.At(10, y), y == 5 || y == 14 ? red : green) << y;
}

TEST_F(DrawingTest, MirrorsTurnsAndColours) {
    Picture half(10, 10, red);
    for (int y = 0; y < 10; y++)
        for (int x = 5; x < 10; x++) half.At(x, y) = {255, 255, 255, 255};
    Sprite sprite(half);
    auto* shown = Scene::Create("sprite")->Add<SpriteRenderer>();
    shown->SetSprite(&sprite);
    shown->SetSize({20, 20});
    // The pixel opposite through the middle must differ, so a picture of one colour can't pass.
    // For (2, 10) that is (17, 9).
    auto expectSides = [&](int x, int y, Pixel color, const char* why) {
        Picture picture = Draw();
        EXPECT_EQ(picture.At(x, y), color) << why;
        EXPECT_NE(picture.At(19 - x, 19 - y), color) << why;
    };
    expectSides(2, 10, red, "as it is");
    // Half a turn about the y axis shows the sprite from behind, with left and right exchanged. It
    // must still be drawn then.
    shown->GetTransform().SetLocalEulerAngles({0, 180, 0});
    expectSides(17, 10, red, "mirrored");
    shown->GetTransform().SetLocalEulerAngles({0, 0, 90});
    expectSides(10, 2, red, "turned to the left");

    shown->GetTransform().SetLocalEulerAngles({});
    shown->SetColor({0, 0, 1, 1});
    // The colour multiplies the picture: white becomes blue, while red has no blue in it and
    // becomes black.
    expectSides(17, 10, blue, "white takes the colour");
    Material grey;
    grey.saturation = 0;
    shown->SetColor({});
    shown->SetMaterial(&grey);
    // Without saturation only the brightness is left. With the usual weight of .299 for red, 255
    // becomes 76 in each channel.
    expectSides(2, 10, {76, 76, 76, 255}, "grey");
}

TEST_F(DrawingTest, AddsLightByTriangles) {
    AddArea(everywhere, red);
    Scene::Create("light")->Add<Light>();
    Picture picture = Draw();
    EXPECT_EQ(picture.At(18, 18), red);
    EXPECT_EQ(picture.At(1, 5).r, 255);
    // The pixel's middle is 1.5 of 20 across, so green is .5 + .5 x .075, about 137. At 15.5 it is
    // about .89, or 226. Red stays 255 because the light only adds.
    EXPECT_NEAR(picture.At(1, 5).g, 135, 12);
    EXPECT_GT(picture.At(15, 1).g, 210);
}

TEST_F(DrawingTest, FitsCanvasesToEveryScreen) {
    struct Case {
        Vector2 screen, size;
    };
    Canvas* canvas = Scene::Create("canvas")->Add<Canvas>();
    SceneObject* corner = Scene::Create("corner", &canvas->Owner());
    corner->transform.SetAnchors({1, 1}, {1, 1});
    corner->transform.SetAnchoredPosition({});
    // With the camera away from the origin, the corner reaches the screen's corner only if the
    // canvas follows the camera.
    camera->GetTransform().SetPosition({30, -20});
    // The results follow a design of 750 x 1624, scaled by the smaller of the two ratios so that
    // it fits entirely. For 1536 x 2048 the ratios are 2.05 and 1.26, so the width becomes 1536 /
    // 1.26, about 1218. For 375 x 1624 the width decides with .5, and the height grows to 3248.
    for (const auto& [screen, size] : {Case{{750, 1624}, {750, 1624}}, Case{{1500, 3248}, {750, 1624}},
                                       Case{{1536, 2048}, {1218, 1624}}, Case{{375, 1624}, {750, 3248}}}) {
        Screen::Set(screen);
        // The new screen size has to be set first, since the canvases are fitted to it here.
        Canvas::FitAll();
        EXPECT_NEAR(canvas->GetTransform().Size().x, size.x, .5f);
        EXPECT_NEAR(canvas->GetTransform().Size().y, size.y, .5f);
        Vector2 seen = camera->WorldToScreen(corner->transform.Position());
        EXPECT_NEAR(seen.x, screen.x, .5f);
        EXPECT_NEAR(seen.y, screen.y, .5f);
        Vector2 back = camera->WorldToScreen(camera->ScreenToWorld({100, 200}));
        EXPECT_NEAR(back.x, 100, .1f);
        EXPECT_NEAR(back.y, 200, .1f);
    }
}

// Widgets below a canvas belong to its camera, everything else to the camera of its layer.
TEST_F(DrawingTest, ShowsEachLayerThroughItsCamera) {
    layers.Set({"Default", "UI"});
    // The fixture's camera goes first, so that only the two cameras of this test remain.
    Scene::DestroyNow(&camera->Owner());
    auto cameras = Template::Parse(R"({"name": "cameras", "children": [
        {"name": "map", "position": [100, 0], "Camera": {"orthographicSize": 10, "shownLayers": ["Default"]}},
        {"name": "ui", "Camera": {"orthographicSize": 10, "shownLayers": ["UI"]}}]})",
                                   "cameras");
    Scene::Instantiate(cameras->Root());
    // It lies around x 100, in view of the map camera and far outside that of the other one at the
    // origin.
    AddArea({90, -10, 20, 20}, red);
    EXPECT_EQ(Middle(), red);

    SceneObject* screen = Scene::Create("screen");
    screen->SetLayer(1);
    screen->Add<Canvas>();
    SceneObject* widget = Scene::Create("widget", screen);
    // The anchors span the whole canvas, so the widget fills the screen without a size of its own.
    widget->transform.SetAnchors({0, 0}, {1, 1});
    widget->Add<Image>()->SetColor({0, 1, 0, 1});
    EXPECT_EQ(Middle(), green);
}

TEST_F(DrawingTest, ShowsWhatReachesIntoTheScreen) {
    Sprite sprite(Picture(20, 20, red));
    auto* shown = Scene::Create("sprite")->Add<SpriteRenderer>();
    shown->SetSprite(&sprite);
    shown->SetSize({20, 20});
    // Turned by 45 degrees the square reaches 14.1 units sideways instead of 10. At -22 its corner
    // is at -7.9, inside the edge at -10, while an unturned square would end at -12 and be left
    // out. At -26 the corner stops at -11.9.
    shown->GetTransform().SetLocalEulerAngles({0, 0, 45});
    shown->GetTransform().SetPosition({-22, 0});  // its right corner reaches 2 units into the screen
    EXPECT_EQ(Draw().At(0, 10), red);
    shown->GetTransform().SetPosition({-26, 0});
    EXPECT_EQ(Draw().At(0, 10), black);
}

TEST_F(DrawingTest, WhatIsDrawnAheadHasTheSizeThatIsShown) {
    std::ofstream(folder / "street.svg") << R"(<svg xmlns="http://www.w3.org/2000/svg" width="1000" height="500">
        <rect width="1000" height="500" fill="#ff0000"/></svg>)";
    // The folder has to be known before the sprite can be loaded from it by name.
    Assets::SetFolders({folder});
    auto* shown = Scene::Create("sprite")->Add<SpriteRenderer>();
    shown->SetSprite(Assets::Load<Sprite>("street"));
    shown->GetTransform().SetLocalScale({1.03f, 1.03f, 1});  // 10.3 x 5.15 pixels
    const Sprite& sprite = *shown->GetSprite();

    DrawnAhead::Begin(*shown, *camera);
    // The 10.3 x 5.15 pixels are rounded up to whole ones, 11 x 6. A picture prepared at another
    // size would be of no use to the renderer.
    EXPECT_TRUE(DrawnAhead::Take(sprite, 11, 6));
    // This prepares the picture again, now for the renderer. Drawing takes it, so the last Take
    // finds nothing left.
    DrawnAhead::Begin(*shown, *camera);
    EXPECT_EQ(Middle(), red);
    EXPECT_FALSE(DrawnAhead::Take(sprite, 11, 6));  // the screen has it
}

TEST_F(DrawingTest, WhatGrowsIsNotSmeared) {
    Surface surface = ToSurface(Picture(20, 20));
    // The surface must outlive the renderer that draws into it, and the cache must go before the
    // renderer. Locals are destroyed in reverse order, so the order of declaration matters here.
    std::unique_ptr<SDL_Renderer, decltype(&SDL_DestroyRenderer)> renderer(SDL_CreateSoftwareRenderer(surface.get()),
                                                                           &SDL_DestroyRenderer);
    TextureCache cache(renderer.get(), false);
    auto shownFor = [&](int size) {
        const int width = cache.Get({.version = 1}, size, size, [&] { return Picture(size, size, red); }).width;
        // Each call stands for one frame, which is how the cache can tell a size that lasts from
        // one that is passing.
        cache.EndFrame();
        return width;
    };
    EXPECT_EQ(shownFor(10), 10);
    // 18 is less than twice 10, so the old texture is stretched for one frame and replaced when
    // the size is asked for again. 40 is more than twice 18 and is made at once, as waiting would
    // show a blur.
    EXPECT_EQ(shownFor(18), 10) << "it may be another size soon";
    EXPECT_EQ(shownFor(18), 18);
    EXPECT_EQ(shownFor(40), 40) << "more than twice as large";
    EXPECT_EQ(shownFor(12), 40) << "what shrinks stays sharp";
}
