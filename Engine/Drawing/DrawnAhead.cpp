#include "Engine/Drawing/DrawnAhead.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Painter.h"
#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/Transform.h"

#include <future>
#include <map>
#include <tuple>

namespace Engine {

using Key = std::tuple<uint64_t, int, int>;  // the sprite's version and its size on the screen

static std::map<Key, std::future<std::optional<Picture>>> pictures;

void DrawnAhead::Begin(const SpriteRenderer& picture, const Camera& camera) {
    if (!picture.GetSprite()) return;
    const Sprite& sprite = *picture.GetSprite();
    const Vector2 pixels =
        Painter::PixelScale(camera.WorldToScreenMatrix() * picture.GetTransform().LocalToWorld()) * picture.Size();
    const Key key{sprite.Version(), Painter::Pixels(pixels.x), Painter::Pixels(pixels.y)};
    if (pictures.contains(key)) return;
    std::optional<std::string> svg = Assets::ReadFile(sprite.Path() + ".svg");
    if (!svg) return;  // others are decoded fast enough
    auto draw = [svg = std::move(*svg), key] { return Picture::DecodeSvg(svg, std::get<1>(key), std::get<2>(key)); };
    pictures.emplace(key, std::async(std::launch::async, std::move(draw)));
}

std::optional<Picture> DrawnAhead::Take(const Sprite& sprite, int width, int height) {
    auto picture = pictures.extract({sprite.Version(), width, height});
    return picture ? picture.mapped().get() : std::nullopt;
}

void DrawnAhead::Forget() { pictures.clear(); }

}
