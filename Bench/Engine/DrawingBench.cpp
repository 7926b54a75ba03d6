// A frame of a full screen: background, panel, 200 pictures and 98 labels, drawn by software on one core.
#include "Engine/Assets/Assets.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/Renderer.h"
#include "Engine/Drawing/Surface.h"
#include "Engine/Run/Content.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"

#include <benchmark/benchmark.h>
#include <cstdlib>
#include <fmt/format.h>
#include <new>

using namespace Engine;

// Counted by the operator new below; DrawScreen takes the difference between two readings.
static size_t allocations = 0;

// Replaces the global operator for the whole program, so allocations by the engine are counted
// too. The standard new[] ends up here as well, while direct calls of malloc don't.
[[gnu::noinline]] void* operator new(size_t size) {
    allocations++;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
// Memory from the operator above comes from malloc, so both forms of delete have to hand it to
// free.
[[gnu::noinline]] void operator delete(void* memory) noexcept { std::free(memory); }
[[gnu::noinline]] void operator delete(void* memory, size_t) noexcept { std::free(memory); }

static Image* AddImage(SceneObject& parent, std::string_view sprite, Vector2 position, Vector2 size) {
    SceneObject* object = Scene::Create("image", &parent);
    object->transform.SetAnchoredPosition(position);
    object->transform.SetSizeDelta(size);
    Image* image = object->Add<Image>();
    image->SetSprite(Assets::Load<Sprite>(sprite));
    return image;
}

// Builds the screen that DrawScreen measures. The order of creation matters for reading the
// layout: background, panel, pictures, labels.
static SceneObject* CreateScreen() {
    OpenContent();
    Scene::Create("camera")->Add<Camera>();
    SceneObject* screen = Scene::Create("screen");
    screen->Add<Canvas>();
    AddImage(*screen, "", {}, {750, 1624})->SetColor({.1f, .1f, .3f, 1});
    AddImage(*screen, "Common/panel", {}, {700, 1500});
    for (int i = 0; i < 200; i++) {
        // Eight columns and 25 rows around the centre. Picture 13 is in column 5, row 1, at (126,
        // -642). Rows are 58 apart but pictures are 84 high, so neighbouring rows overlap by 26
        // and blending has work to do.
        auto column = static_cast<float>(i % 8), row = static_cast<float>(i / 8);
        AddImage(*screen, fmt::format("PuzzleItem/{}", 10001 + i % 5), {column * 84 - 294, row * 58 - 700}, {84, 84});
    }
    for (int i = 0; i < 98; i++) {
        // Seven columns and 14 rows; the last label, 97, is in column 6, row 13, at (286, 672).
        auto column = static_cast<float>(i % 7), row = static_cast<float>(i / 7);
        Image* place = AddImage(*screen, "", {column * 96 - 290, row * 104 - 680}, {90, 40});
        // The image only served to place the object. Its owner is fetched before the image is
        // destroyed, and the label then takes its place on the same object.
        SceneObject& object = place->Owner();
        Scene::Destroy(place);
        object.Add<Label>()->SetText(fmt::format("第 {} 级", i));
    }
    // Carries out the pending destruction of the 98 placeholder images, so that they aren't part
    // of the measured screen.
    Scene::RunDestruction();
    return screen;
}

static void DrawScreen(benchmark::State& state) {
    SceneObject* screen = CreateScreen();
    Renderer renderer(750, 1624);
    // Two frames ahead of the count, so that what is made at first use stays out of it.
    renderer.Draw();
    renderer.Draw();
    size_t before = allocations;
    for (auto _ : state) renderer.Draw();
    // The total over all iterations, not per frame: a screen that doesn't change should show
    // hardly any.
    state.counters["allocations"] = static_cast<double>(allocations - before);
    Scene::DestroyNow(screen);
}
BENCHMARK(DrawScreen)->Unit(benchmark::kMillisecond);

// A yardstick for DrawScreen: one plain copy between two surfaces of the same size and format,
// with no scene behind it.
static void CopyBareScreen(benchmark::State& state) {
    Surface from(SDL_CreateRGBSurfaceWithFormat(0, 750, 1624, 32, SDL_PIXELFORMAT_ARGB8888));
    Surface to(SDL_CreateRGBSurfaceWithFormat(0, 750, 1624, 32, SDL_PIXELFORMAT_ARGB8888));
    for (auto _ : state) SDL_BlitSurface(from.get(), nullptr, to.get(), nullptr);
}
BENCHMARK(CopyBareScreen)->Unit(benchmark::kMillisecond);

// What a label costs whose text changes in every frame.
static void DrawNewText(benchmark::State& state) {
    // Grows with every iteration, so the text is 10000, then 10001 and so on, and no finished
    // picture of an earlier text fits.
    int count = 0;
    for (auto _ : state) {
        TextBlock block(fmt::format("战力 {}", 10000 + count++), TextStyle{.size = 26, .isBold = true});
        block.Fit({200, 40}, true, true);
        Rect bounds = block.Bounds();
        benchmark::DoNotOptimize(block.Draw(1, static_cast<int>(bounds.width), static_cast<int>(bounds.height)));
    }
}
BENCHMARK(DrawNewText)->Unit(benchmark::kMicrosecond);
