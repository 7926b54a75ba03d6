/*
 * Keeps textures by look and size, and counts frames to tell which are in use. A request finds or
 * adds an entry; if that isn't made yet, it may be answered with a similar size, and else the
 * picture is drawn and filled in. EndFrame must follow each frame, since both the test for
 * repeated requests and the cleaning go by its counter. It may free textures, so none that was
 * handed out should be held beyond it.
 */
#include "Engine/Drawing/TextureCache.h"

#include "Engine/Core/Redraw.h"
#include "Engine/Drawing/Surface.h"

#include <algorithm>

namespace Engine {

constexpr uint64_t framesBetweenCleanings = 64;
constexpr uint64_t framesKept = 600;
// About 67 million pixels, or 256 MiB at four bytes each.
constexpr size_t mostPixels = 64u << 20;  // beyond them only what is on screen stays

// Fill adds this and EndFrame takes it off again, so it must give the same for a texture both
// times. Entries without a handle count nothing.
static size_t PixelsOf(const TextureCache::Texture& texture) {
    const int inside = texture.insideArea.w * texture.insideArea.h;
    return texture.handle ? static_cast<size_t>(texture.width * texture.height + inside) : 0;
}

static void Destroy(const TextureCache::Texture& texture) {
    for (SDL_Texture* part : {texture.handle, texture.inside})
        if (part) SDL_DestroyTexture(part);
}

TextureCache::TextureCache(SDL_Renderer* renderer, bool isStill) : renderer(renderer), isStill(isStill) {
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(renderer, &info);
    isSoftware = info.flags & SDL_RENDERER_SOFTWARE;
}

// The cache must go before its renderer, for destroying that frees its textures, too.
TextureCache::~TextureCache() {
    for (const auto& [look, textures] : looks)
        for (const auto& texture : textures) Destroy(*texture);
}

TextureCache::Texture& TextureCache::Find(const Look& look, int width, int height) {
    auto& textures = looks[look];
    for (const auto& texture : textures) {
        if (texture->width != width || texture->height != height) continue;
        // One that isn't made keeps its old frame, which IsRepeated has yet to compare.
        if (texture->isMade) texture->lastFrame = frame;
        return *texture;
    }
    // Each texture is allocated by itself, so references to it hold while the list grows.
    return *textures.emplace_back(new Texture{.width = width, .height = height});
}

bool TextureCache::IsRepeated(Texture& texture) {
    // Compares before it stamps: asked for in frame 7 and again in 8, it is repeated; in 7 and 9,
    // it isn't.
    bool isRepeated = texture.lastFrame + 1 == frame;
    texture.lastFrame = frame;
    return isRepeated;
}

// The largest, for it loses least; what has less than half the size would be a smear. Another frame is due, or the
// stand-in would stay.
const TextureCache::Texture* TextureCache::StandIn(const Look& look, Texture& wanted) {
    Texture* best = nullptr;
    for (const auto& texture : looks[look]) {
        // For a wanted width of 100, one of 50 will do.
        const bool isSharp = texture->width * 2 >= wanted.width && texture->height * 2 >= wanted.height;
        if (texture.get() != &wanted && texture->handle && isSharp && (!best || texture->width > best->width))
            best = texture.get();
    }
    if (!best) return nullptr;
    best->lastFrame = frame;
    Redraw::Request();
    return best;
}

// The rows of a texture count downwards, those of a picture upwards.
static uint8_t AlphaAt(const Picture& picture, int x, int y) { return picture.At(x, picture.Height() - 1 - y).a; }

static SDL_Rect SeenArea(const Picture& picture) {
    // Right and bottom lie one past the last pixel seen. They start crossed over, so a picture
    // that is all clear ends with a width and height of 0.
    int left = picture.Width(), right = 0, top = picture.Height(), bottom = 0;
    for (int y = 0; y < picture.Height(); y++)
        for (int x = 0; x < picture.Width(); x++) {
            if (AlphaAt(picture, x, y) == 0) continue;
            left = std::min(left, x), right = std::max(right, x + 1);
            top = std::min(top, y), bottom = std::max(bottom, y + 1);
        }
    return {left, top, std::max(0, right - left), std::max(0, bottom - top)};
}

// The largest rectangle without a transparent pixel: row by row, the largest below the outline of the opaque columns
// that end there.
static SDL_Rect OpaqueArea(const Picture& picture) {
    SDL_Rect best{};
    std::vector<int> heights(static_cast<size_t>(picture.Width()) + 1);  // of the columns; the last one stays 0
    std::vector<int> rising;                                             // columns, each higher than the one before
    for (int y = 0; y < picture.Height(); y++) {
        for (int x = 0; x <= picture.Width(); x++) {
            int& height = heights[static_cast<size_t>(x)];
            if (x < picture.Width()) height = AlphaAt(picture, x, y) == 255 ? height + 1 : 0;
            // Columns as high or higher end here, and each gives the widest rectangle of its
            // height. For heights 2, 3, 1 the third column first closes 3 by 1, then 2 by 2, which
            // is larger. The extra column of height 0 closes all that are left in the row.
            while (!rising.empty() && heights[static_cast<size_t>(rising.back())] >= height) {
                const int tall = heights[static_cast<size_t>(rising.back())];
                rising.pop_back();
                const int left = rising.empty() ? 0 : rising.back() + 1;
                if (tall * (x - left) > best.w * best.h) best = {left, y + 1 - tall, x - left, tall};
            }
            rising.push_back(x);
        }
        rising.clear();
    }
    return best;
}

// `area` of the picture.
static SDL_Texture* MakeTexture(SDL_Renderer* renderer, const Surface& picture, SDL_Rect area, uint32_t format) {
    Surface part(SDL_CreateRGBSurfaceWithFormat(0, area.w, area.h, 32, format));
    // Without this the blit would blend the picture into the blank surface instead of copying its
    // alpha.
    SDL_SetSurfaceBlendMode(picture.get(), SDL_BLENDMODE_NONE);
    SDL_BlitSurface(picture.get(), &area, part.get(), nullptr);
    SDL_Texture* texture = SDL_CreateTextureFromSurface(renderer, part.get());
    SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
    return texture;
}

void TextureCache::Fill(Texture& texture, const Picture& picture) {
    constexpr int smallestInside = 64 * 64;
    // Set even for an empty picture, so that it isn't drawn anew at each request; its handle stays
    // null.
    texture.isMade = true;
    texture.lastFrame = frame;
    if (picture.IsEmpty()) return;
    const Surface surface = ToSurface(picture);
    texture.handle =
        MakeTexture(renderer, surface, {0, 0, picture.Width(), picture.Height()}, SDL_PIXELFORMAT_ARGB8888);
    texture.seen = SeenArea(picture);
    const bool isLarge = picture.Width() * picture.Height() >= smallestInside;
    // A part without alpha can be copied instead of blended, which spares a software renderer much
    // work. It must cover 4096 pixels, such as 128 by 32.
    const SDL_Rect inside = isSoftware && isLarge ? OpaqueArea(picture) : SDL_Rect{};
    if (inside.w * inside.h >= smallestInside) {
        texture.inside = MakeTexture(renderer, surface, inside, SDL_PIXELFORMAT_RGB888);
        texture.insideArea = inside;
    }
    // Comes last, because the inner part counts as well.
    pixelsKept += PixelsOf(texture);
}

void TextureCache::EndFrame() {
    frame++;
    if (frame % framesBetweenCleanings != 0) return;
    // The counter has already moved on, so under pressure only textures from the last two frames
    // stay.
    uint64_t kept = pixelsKept > mostPixels ? 2 : framesKept;
    for (auto& [look, textures] : looks)
        std::erase_if(textures, [&](const auto& texture) {
            if (texture->lastFrame + kept >= frame) return false;
            pixelsKept -= PixelsOf(*texture);
            Destroy(*texture);
            return true;
        });
    // Looks without textures would otherwise pile up, as each new version of a text brings
    // another.
    std::erase_if(looks, [](const auto& entry) { return entry.second.empty(); });
}

}
