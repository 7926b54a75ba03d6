#pragma once

#include "Engine/Core/Object.h"
#include "Engine/Drawing/Picture.h"

#include <SDL_rect.h>
#include <memory>
#include <unordered_map>
#include <vector>

struct SDL_Renderer;
struct SDL_Texture;

namespace Engine {

// What a kept picture shows, whatever its size on screen.
struct Look {
    uint64_t version = 0;         // of the sprite or text
    ObjectId material{};          // none: as it is
    uint32_t tint = 0xffffff;     // red, green, blue
    float width = 0, height = 0;  // to which it is sliced, in the object's own space; zero: stretched
    int turn = 0;                 // degrees and 360; 0: upright
    bool operator==(const Look&) const = default;
};

struct LookHash {
    size_t operator()(const Look& look) const {
        size_t hash = std::hash<uint64_t>{}(look.version);
        for (size_t part :
             {std::hash<uint32_t>{}(look.tint), std::hash<float>{}(look.width), std::hash<float>{}(look.height),
              std::hash<uint32_t>{}(look.material.slot), std::hash<int>{}(look.turn)})
            hash = (hash ^ part) * 0x9e3779b97f4a7c15u;
        return hash;
    }
};

// Pictures as they are shown: made once for each size on screen, and kept while they are in use.
class TextureCache {
public:
    struct Texture {
        SDL_Texture* handle = nullptr;  // none: not made yet, or broken
        int width = 0, height = 0;
        SDL_Rect seen{};                // around all that isn't clear
        SDL_Texture* inside = nullptr;  // for software: the largest opaque part once more; none when it is small
        SDL_Rect insideArea{};
        bool isMade = false;
        uint64_t lastFrame = 0;
    };

    // A still cache makes each picture at once: it serves single frames.
    TextureCache(SDL_Renderer* renderer, bool isStill);
    ~TextureCache();

    // Something that grows or shrinks asks for another size in each frame: until one is asked for twice running,
    // a similar size that is there does.
    template <class Maker>
    const Texture& Get(const Look& look, int width, int height, Maker make) {
        Texture& texture = Find(look, width, height);
        if (texture.isMade) return texture;
        if (!isStill && !IsRepeated(texture))
            if (const Texture* other = StandIn(look, texture)) return *other;
        Fill(texture, make());
        return texture;
    }

    // For what is worth making only when it stays: none before it is asked for in the second frame running.
    template <class Maker>
    const Texture* GetLasting(const Look& look, int width, int height, Maker make) {
        Texture& texture = Find(look, width, height);
        if (!texture.isMade && !IsRepeated(texture)) return nullptr;
        if (!texture.isMade) Fill(texture, make());
        return &texture;
    }

    bool IsSoftware() const { return isSoftware; }
    // Forgets what hasn't been shown for long.
    void EndFrame();

private:
    Texture& Find(const Look& look, int width, int height);
    bool IsRepeated(Texture& texture);
    const Texture* StandIn(const Look& look, Texture& wanted);
    void Fill(Texture& texture, const Picture& picture);

    SDL_Renderer* renderer;
    bool isStill, isSoftware;
    uint64_t frame = 1;
    size_t pixelsKept = 0;
    std::unordered_map<Look, std::vector<std::unique_ptr<Texture>>, LookHash> looks;
};

}
