#include "Engine/Drawing/TextureCache.h"

#include "Engine/Core/Redraw.h"
#include "Engine/Drawing/Surface.h"

#include <algorithm>

namespace Engine {

constexpr uint64_t framesBetweenCleanings = 64;
constexpr uint64_t framesKept = 600;
constexpr size_t mostPixels = 64u << 20;  // beyond them only what is on screen stays

static size_t PixelsOf(const TextureCache::Texture& texture) {
    return texture.handle ? static_cast<size_t>(texture.width) * static_cast<size_t>(texture.height) : 0;
}

TextureCache::~TextureCache() {
    for (const auto& [look, textures] : looks)
        for (const auto& texture : textures) SDL_DestroyTexture(texture->handle);
}

TextureCache::Texture& TextureCache::Find(const Look& look, int width, int height) {
    auto& textures = looks[look];
    for (const auto& texture : textures) {
        if (texture->width != width || texture->height != height) continue;
        if (texture->isMade) texture->lastFrame = frame;
        return *texture;
    }
    return *textures.emplace_back(new Texture{nullptr, width, height, false, false, 0});
}

bool TextureCache::IsRepeated(Texture& texture) {
    bool isRepeated = texture.lastFrame + 1 == frame;
    texture.lastFrame = frame;
    return isRepeated;
}

// The largest, for it loses least. Another frame is due, or the stand-in would stay.
const TextureCache::Texture* TextureCache::StandIn(const Look& look, Texture& wanted) {
    Texture* best = nullptr;
    for (const auto& texture : looks[look])
        if (texture.get() != &wanted && texture->handle && (!best || texture->width > best->width))
            best = texture.get();
    if (!best) return nullptr;
    best->lastFrame = frame;
    Redraw::Request();
    return best;
}

void TextureCache::Fill(Texture& texture, const Picture& picture) {
    texture.isMade = true;
    texture.lastFrame = frame;
    if (picture.IsEmpty()) return;
    Surface surface = ToSurface(picture);
    texture.handle = SDL_CreateTextureFromSurface(renderer, surface.get());
    SDL_SetTextureScaleMode(texture.handle, SDL_ScaleModeLinear);
    texture.isOpaque =
        std::all_of(picture.Pixels().begin(), picture.Pixels().end(), [](Pixel p) { return p.a == 255; });
    pixelsKept += PixelsOf(texture);
}

void TextureCache::EndFrame() {
    frame++;
    if (frame % framesBetweenCleanings != 0) return;
    uint64_t kept = pixelsKept > mostPixels ? 2 : framesKept;
    for (auto& [look, textures] : looks)
        std::erase_if(textures, [&](const auto& texture) {
            if (texture->lastFrame + kept >= frame) return false;
            pixelsKept -= PixelsOf(*texture);
            SDL_DestroyTexture(texture->handle);
            return true;
        });
    std::erase_if(looks, [](const auto& entry) { return entry.second.empty(); });
}

}
