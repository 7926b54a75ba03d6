/*
 * Draws SVG pictures in the background, ahead of the frame that needs them. Begin works out the
 * pixel size a sprite will have under the camera and starts a task for it; Take hands that result
 * out once, if version, width and height all agree. The map they share has no lock, so the calls
 * belong on one thread.
 */
#include "Engine/Drawing/DrawnAhead.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Painter.h"
#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/Transform.h"

#include <future>
#include <map>
#include <tuple>

namespace Engine {

using Order = std::tuple<uint64_t, int, int>;  // the sprite's version and its size on the screen

static std::map<Order, std::future<std::optional<Picture>>> pictures;

void DrawnAhead::Begin(const SpriteRenderer& picture, const Camera& camera) {
    if (!picture.GetSprite()) return;
    const Sprite& sprite = *picture.GetSprite();
    const Vector2 pixels =
        Painter::PixelScale(camera.WorldToScreenMatrix() * picture.GetTransform().LocalToWorld()) * picture.Size();
    // Rounded by the same function as in Painter::Prepare, so that the size asked for later can
    // match.
    const int width = Painter::Pixels(pixels.x), height = Painter::Pixels(pixels.y);
    const Order order{sprite.Version(), width, height};
    if (pictures.contains(order)) return;
    std::optional<std::string> svg = Assets::ReadFile(sprite.Path() + ".svg");
    if (!svg) return;  // others are decoded fast enough
    auto draw = [svg = std::move(*svg), width, height] { return Picture::DecodeSvg(svg, width, height); };
    pictures.emplace(order, std::async(std::launch::async, std::move(draw)));
}

std::optional<Picture> DrawnAhead::Take(const Sprite& sprite, int width, int height) {
    // Taken out of the map for good; get() waits if the drawing isn't done.
    auto picture = pictures.extract({sprite.Version(), width, height});
    return picture ? picture.mapped().get() : std::nullopt;
}

void DrawnAhead::Forget() { pictures.clear(); }

}
