/*
 * Draws the scene's visuals with an SDL renderer, either the window's or one that paints a surface
 * in memory. Draw clears to the first camera's background, takes the items of the draw list in
 * their order, and presents the result. For each item the clip, matrix and other settings go into
 * one shared Painter, which the visual then draws with. Capture does the same once with a renderer
 * of its own and reads the pixels back.
 */
#include "Engine/Drawing/Renderer.h"

#include "Engine/Core/Log.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/DrawList.h"
#include "Engine/Drawing/Painter.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Drawing/Surface.h"
#include "Engine/Drawing/Visual.h"
#include "Engine/Scene/SceneObject.h"

#include <cstring>
#include <stdexcept>

namespace Engine {

namespace {

// OpenGL without a graphics card is slower than the library's own software renderer.
bool IsEmulated() {
    constexpr unsigned rendererName = 0x1F01;
    using GetString = const unsigned char* (*)(unsigned);
    auto get = reinterpret_cast<GetString>(SDL_GL_GetProcAddress("glGetString"));
    // Asks the context that is current now, so it must run right after the renderer was made.
    // Without a context the answer is no.
    auto name = get && SDL_GL_GetCurrentContext() ? reinterpret_cast<const char*>(get(rendererName)) : nullptr;
    return name && (std::strstr(name, "llvmpipe") || std::strstr(name, "softpipe"));
}

SDL_Renderer* CreateFor(SDL_Window& window) {
    // Textures take this setting when they are made, so it comes before any of them.
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    SDL_Renderer* renderer = SDL_CreateRenderer(&window, -1, SDL_RENDERER_PRESENTVSYNC);
    // Set to null as it is destroyed, so that the software renderer below takes its place.
    if (renderer && IsEmulated()) SDL_DestroyRenderer(std::exchange(renderer, nullptr));
    if (renderer) return renderer;
    // Else its pictures reach the window through OpenGL all the same.
    SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    return SDL_CreateRenderer(&window, -1, SDL_RENDERER_SOFTWARE);
}

// Throws while Target is still being built, before the cache and painter would get a null
// renderer.
SDL_Renderer* Required(SDL_Renderer* renderer) {
    return renderer ? renderer : throw std::runtime_error(std::string("drawing isn't possible: ") + SDL_GetError());
}

Surface CreateSurface(int width, int height) {
    return Surface(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888));
}

}

// The order of the members matters. They are built from top to bottom and go in reverse: painter
// and cache first, then the renderer, and last the surface it draws on.
struct Renderer::Target {
    explicit Target(SDL_Window& window) : renderer(Required(CreateFor(window))), cache(renderer, false) {}
    Target(int width, int height)
        : surface(CreateSurface(width, height)), renderer(Required(SDL_CreateSoftwareRenderer(surface.get()))),
          cache(renderer, true) {}

    // A member, not a destructor of Target: that one would run before the cache is gone.
    struct Destroyer {
        SDL_Renderer* renderer;
        ~Destroyer() { SDL_DestroyRenderer(renderer); }
    };

    Surface surface;  // off screen only
    SDL_Renderer* renderer;
    Destroyer destroyer{renderer};
    TextureCache cache;
    Painter painter{renderer, cache};
};

Renderer::Renderer(SDL_Window& window) : target(new Target(window)) {}
Renderer::Renderer(int width, int height) : target(new Target(width, height)) {}
// Stands here because the unique_ptr can only delete a Target whose definition is known.
Renderer::~Renderer() = default;

void Renderer::Draw() {
    SDL_Renderer* renderer = target->renderer;
    const auto& cameras = Camera::Active();
    Pixel background = ToPixel(cameras.empty() ? Color{0, 0, 0, 1} : cameras.front()->BackgroundColor());
    SDL_RenderSetClipRect(renderer, nullptr);
    SDL_SetRenderDrawColor(renderer, background.r, background.g, background.b, 255);
    SDL_RenderClear(renderer);
    DrawVisuals();
    SDL_RenderPresent(renderer);
    target->cache.EndFrame();
}

void Renderer::DrawVisuals() {
    Painter& painter = target->painter;
    const Camera* camera = nullptr;
    Matrix worldToPixels;
    for (const DrawList::Item& item : DrawList::Collect()) {
        if (item.alpha <= 0 || (item.isClipped && (item.clip.width <= 0 || item.clip.height <= 0))) continue;
        // Computed again only when the camera changes from one drawn item to the next.
        if (camera != item.camera) {
            camera = item.camera;
            // Screen places count from the bottom, SDL's from the top: at a height of 1624, y =
            // 1600 becomes 24.
            worldToPixels = Matrix{1, 0, 0, -1, 0, Screen::Size().y} * camera->WorldToScreenMatrix();
        }
        SetClip(item);
        painter.toScreen = worldToPixels * item.visual->GetTransform().LocalToWorld();
        painter.alpha = item.alpha;
        painter.material = item.visual->GetMaterial().Get();
        // Set back for each item, since the painter is shared and would carry over what an earlier
        // visual left.
        painter.isAdditive = false;
        painter.pixelSize = item.isInCanvas ? 1 : .01f;
        Guarded("drawing", [&] { item.visual->Draw(painter); });
    }
}

void Renderer::SetClip(const DrawList::Item& item) {
    const Rect shown = item.isClipped ? item.clip : Rect::At({}, Screen::Size());
    // Flipped to count from the top: a clip at y = 100, 50 high, on a screen of 1624 starts at
    // 1474.
    const Rect sight{shown.x, Screen::Size().y - shown.Max().y, shown.width, shown.height};
    target->painter.sight = sight;
    auto pixel = [](float place) { return static_cast<int>(std::lround(place)); };
    const int left = pixel(sight.x), top = pixel(sight.y);
    // Rounds the edges, not the size, so that clips side by side meet without gap or overlap. From
    // 10.4 to 20.6 gives 10 to 21, a width of 11.
    const SDL_Rect clip{left, top, pixel(sight.Max().x) - left, pixel(sight.Max().y) - top};
    SDL_RenderSetClipRect(target->renderer, &clip);
}

Picture Renderer::ReadPicture() const {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(target->renderer, &width, &height);
    Surface surface = CreateSurface(width, height);
    if (SDL_RenderReadPixels(target->renderer, nullptr, SDL_PIXELFORMAT_ARGB8888, surface->pixels, surface->pitch) != 0)
        throw std::runtime_error(std::string("the screen can't be read: ") + SDL_GetError());
    return *ToPicture(std::move(surface));
}

Picture Renderer::Capture() {
    // Has the size of the screen because DrawVisuals and SetClip compute with that, not with the
    // size of the target.
    Renderer renderer(static_cast<int>(Screen::Size().x), static_cast<int>(Screen::Size().y));
    renderer.Draw();
    return renderer.ReadPicture();
}

}
