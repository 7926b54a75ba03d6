/*
 * Draws sprites, text, plain areas and triangles through an SDL renderer, from the object's space
 * to pixels. What has a rectangle is first checked for being visible; then a picture is fetched
 * from the cache in its size on screen, and Copy chooses how to place it: upright, or turned and
 * mirrored. The matrix, alpha, material and additive flag that are set at the time of a call apply
 * to it. For software there are other ways: pictures tinted or turned beforehand, and opaque
 * insides copied without blending.
 */
#include "Engine/Drawing/Painter.h"

#include "Engine/Drawing/Material.h"
#include "Engine/Drawing/TextBlock.h"
#include "Engine/Drawing/TextureCache.h"

#include <SDL.h>
#include <array>

namespace Engine {

namespace {

// Packed as 0xRRGGBB without alpha, so a picture that fades keeps its key in the cache.
uint32_t TintOf(Color color) {
    return static_cast<uint32_t>(ToByte(color.r) << 16 | ToByte(color.g) << 8 | ToByte(color.b));
}

SDL_Color ToSdl(Color color) { return {ToByte(color.r), ToByte(color.g), ToByte(color.b), ToByte(color.a)}; }

SDL_FPoint ToSdl(Vector2 point) { return {point.x, point.y}; }

// The first of so many pixels around a middle.
int Start(float middle, int length) { return static_cast<int>(std::lround(middle - static_cast<float>(length) / 2)); }

// Edges that don't fit into the rectangle shrink with the whole picture, so that round corners stay round.
Picture Sliced(const Sprite& sprite, float pixelSize, int width, int height) {
    const SpriteBorder& border = sprite.Border();
    float across = (border.left + border.right) * pixelSize, down = (border.bottom + border.top) * pixelSize;
    // Edges of 20 on both sides need 40 pixels at a scale of 1; in a width of 30 the factor is .75
    // and each edge gets 15. The lower bound of 1 keeps sprites without edges from dividing by
    // zero.
    pixelSize *= std::min(
        {1.f, static_cast<float>(width) / std::max(across, 1.f), static_cast<float>(height) / std::max(down, 1.f)});
    auto edge = [pixelSize](float length) { return static_cast<int>(std::lround(length * pixelSize)); };
    Picture natural =
        sprite.Draw(Painter::Pixels(sprite.Size().x * pixelSize), Painter::Pixels(sprite.Size().y * pixelSize));
    return natural.Sliced(width, height, edge(border.left), edge(border.bottom), edge(border.right), edge(border.top));
}

}

Painter::Painter(SDL_Renderer* renderer, TextureCache& cache)
    : renderer(renderer), cache(cache), isSoftware(cache.IsSoftware()) {}

Painter::~Painter() = default;

// An exact half turn leaves both at 0; Copy recognises it by the signs of a and d.
bool Painter::IsTurned() const { return toScreen.b != 0 || toScreen.c != 0; }

// The screen's rows count downwards: what is not mirrored has a negative determinant.
bool Painter::IsMirrored() const { return toScreen.Determinant() > 0; }

// The lengths of the shown x and y units, which turning and mirroring don't change.
Vector2 Painter::PixelScale(const Matrix& toScreen) {
    return {std::hypot(toScreen.a, toScreen.b), std::hypot(toScreen.c, toScreen.d)};
}

// Whole pixels, a little more rather than less: neighbours leave no gap.
int Painter::Pixels(float length) { return std::max(1, static_cast<int>(std::ceil(std::min(length, 8192.f) - .05f))); }

// Software tints slowly: what keeps its colour gets a copy that has it.
template <class Maker>
Painter::Shown Painter::Prepare(Look look, const Rect& rect, Color color, Maker make) {
    Vector2 scale = PixelScale();
    int width = Pixels(rect.width * scale.x), height = Pixels(rect.height * scale.y);
    auto makeWithMaterial = [&] {
        Picture picture = make(width, height);
        if (material) material->Apply(picture);
        return picture;
    };
    // The material's colours are baked into the picture, so its id must be in the key, or visuals
    // with different materials would share one.
    if (material) look.material = material->Id();
    uint32_t tint = TintOf(color);
    if (isSoftware && tint != 0xffffff) {
        Look tinted = look;
        tinted.tint = tint;
        auto makeTinted = [&] {
            Picture picture = makeWithMaterial();
            // Alpha stays out of the copy and goes along in Shown, so one copy serves every
            // opacity.
            picture.Tint({color.r, color.g, color.b, 1});
            return picture;
        };
        // Without a lasting copy the plain picture below is used, and the colour is applied while
        // drawing.
        if (const auto* texture = cache.GetLasting(tinted, width, height, makeTinted))
            return {*texture, width, height, {1, 1, 1, color.a}};
    }
    return {cache.Get(look, width, height, makeWithMaterial), width, height, color};
}

Painter::Shown Painter::Prepare(const Sprite& sprite, const Rect& rect, Color color, float pixelSize) {
    if (pixelSize == 0 || sprite.Border().IsEmpty())
        return Prepare(Look{sprite.Version()}, rect, color,
                       [&](int width, int height) { return sprite.Draw(width, height); });
    // The rectangle's own size is in the key because pixels alone don't tell how thick the edges
    // are: 100 units at scale 1 and 50 at scale 2 are both 100 pixels wide, but the second has
    // edges twice as thick.
    Look look{sprite.Version(), {}, 0xffffff, rect.width, rect.height};
    float scale = PixelScale().x * pixelSize;
    return Prepare(look, rect, color, [&](int width, int height) { return Sliced(sprite, scale, width, height); });
}

bool Painter::IsVisible(const Rect& rect, Color color) const {
    // Below 1/512 an alpha is less than half a step of 255. Tiny sizes must be dropped here, since
    // Pixels would make at least one pixel of them.
    return rect.width > 0 && rect.height > 0 && color.a * alpha >= 1 / 512.f && PixelScale().x * rect.width > .01f &&
           PixelScale().y * rect.height > .01f && IsInSight(rect);
}

// Its picture may be a pixel larger.
bool Painter::IsInSight(const Rect& rect) const {
    const Vector2 min = rect.Min(), max = rect.Max();
    const std::array corners{toScreen.Apply(min), toScreen.Apply({max.x, min.y}), toScreen.Apply(max),
                             toScreen.Apply({min.x, max.y})};
    // The box around a turned rectangle is larger than the rectangle: some unseen ones pass, but
    // none in sight is lost.
    const Rect area = Rect::Around(corners);
    return sight.Overlaps({area.x - 1, area.y - 1, area.width + 2, area.height + 2});
}

SDL_BlendMode Painter::BlendMode(bool isOpaque) const {
    return isAdditive ? SDL_BLENDMODE_ADD : isOpaque ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND;
}

void Painter::SetColor(SDL_Texture* texture, Color color, bool isOpaque) {
    // SDL keeps these settings with the texture, and cached textures are used again, so all three
    // are set before each copy. Blending is only switched off at full opacity.
    const uint8_t opacity = ToByte(color.a * alpha);
    SDL_SetTextureColorMod(texture, ToByte(color.r), ToByte(color.g), ToByte(color.b));
    SDL_SetTextureAlphaMod(texture, opacity);
    SDL_SetTextureBlendMode(texture, BlendMode(isOpaque && opacity == 255));
}

// `part` counts from 0 to 1 from the picture's lower left.
void Painter::Copy(const Shown& shown, const Rect& rect, const Rect& part) {
    if (!shown.texture.handle) return;
    const auto& texture = shown.texture;
    auto cut = [](float share, int length) {
        return static_cast<int>(std::lround(share * static_cast<float>(length)));
    };
    // Texture rows count from the top, parts from the bottom: the lowest quarter of 100 rows
    // starts at row 75. The width and height come from rounded ends: a quarter from .25 on, of 10
    // pixels, goes from 3 to 5.
    SDL_Rect from{cut(part.x, texture.width), cut(1 - part.y - part.height, texture.height), 0, 0};
    from.w = cut(part.x + part.width, texture.width) - from.x;
    from.h = cut(1 - part.y, texture.height) - from.y;
    if (from.w <= 0 || from.h <= 0) return;

    // Upright means a above 0 and d below 0, since screen rows count downwards.
    if (IsTurned() || toScreen.a < 0 || toScreen.d > 0) return CopyPlaced(shown, from, rect, part);
    // The whole picture is placed by its middle and the part counted from there, so a filling
    // picture doesn't shift while its amount grows.
    Vector2 center = toScreen.Apply(rect.Center());
    SDL_Rect to{Start(center.x, shown.width) + cut(part.x, shown.width),
                Start(center.y, shown.height) + cut(1 - part.y - part.height, shown.height),
                cut(part.width, shown.width), cut(part.height, shown.height)};
    CopyUpright(shown, from, to);
}

// Software is ten times as fast with what has no alpha. So only the rim around the opaque inside of a picture is
// blended, and what is clear isn't touched.
void Painter::CopyUpright(const Shown& shown, const SDL_Rect& from, const SDL_Rect& to) {
    const TextureCache::Texture& texture = shown.texture;
    SetColor(texture.handle, shown.color);
    // The pieces below need one texture pixel for each screen pixel; scaled pictures are copied
    // whole.
    if (!isSoftware || from.w != to.w || from.h != to.h) {
        SDL_RenderCopy(renderer, texture.handle, &from, &to);
        return;
    }
    // Copies what `from` and the area share, moved by the same distance on the screen. A `part`
    // texture holds only the area, so its source counts from the area's corner. Empty areas have
    // no intersection and are skipped.
    auto copy = [&](const SDL_Rect& area, SDL_Texture* part = nullptr) {
        SDL_Rect source;
        if (!SDL_IntersectRect(&from, &area, &source)) return;
        const SDL_Rect target{to.x + source.x - from.x, to.y + source.y - from.y, source.w, source.h};
        if (part) source.x -= area.x, source.y -= area.y;
        SDL_RenderCopy(renderer, part ? part : texture.handle, &source, &target);
    };
    const SDL_Rect &seen = texture.seen, &inside = texture.insideArea;
    if (isAdditive || !texture.inside) return copy(seen);
    const int right = inside.x + inside.w, bottom = inside.y + inside.h;
    // Four strips that don't overlap, or half-clear pixels would be blended twice. With 100 by 80
    // seen and an inside of 80 by 60 at 10, 10, they are 100 by 10, twice 10 by 60, and 100 by 10.
    copy({seen.x, seen.y, seen.w, inside.y - seen.y});
    copy({seen.x, inside.y, inside.x - seen.x, inside.h});
    copy({right, inside.y, seen.x + seen.w - right, inside.h});
    copy({seen.x, bottom, seen.w, seen.y + seen.h - bottom});
    SetColor(texture.inside, shown.color, true);
    copy(inside, texture.inside);
}

// Turned or mirrored.
void Painter::CopyPlaced(const Shown& shown, const SDL_Rect& from, const Rect& rect, const Rect& part) {
    SetColor(shown.texture.handle, shown.color);
    double angle = 0;
    int flip = (toScreen.a < 0 ? SDL_FLIP_HORIZONTAL : 0) | (toScreen.d > 0 ? SDL_FLIP_VERTICAL : 0);
    if (IsTurned()) {
        angle = std::atan2(static_cast<double>(toScreen.b), static_cast<double>(toScreen.a)) / degreesToRadians;
        // The signs of a and d say nothing once turned. The angle follows the x axis, so whatever
        // mirroring remains is a vertical flip.
        flip = IsMirrored() ? SDL_FLIP_VERTICAL : SDL_FLIP_NONE;
    }
    // SDL turns around the middle of the target, so this has to be the middle of the part, not of
    // the whole picture.
    Vector2 center = toScreen.Apply(rect.Min() + rect.Size() * part.Center());
    Vector2 size = Vector2{static_cast<float>(shown.width), static_cast<float>(shown.height)} * part.Size();
    SDL_FRect to{center.x - size.x / 2, center.y - size.y / 2, size.x, size.y};
    SDL_RenderCopyExF(renderer, shown.texture.handle, &from, &to, angle, nullptr, static_cast<SDL_RendererFlip>(flip));
}

// Software takes 20 times as long to turn a picture as to copy it. So it keeps pictures that are turned already, in
// steps of angle and size that nobody sees; large ones would need too much room.
bool Painter::KeepsTurned(const Rect& rect) const {
    // 32768 pixels, such as 256 by 128.
    constexpr float mostPixels = 1 << 15;
    Vector2 scale = PixelScale();
    return isSoftware && IsTurned() && rect.width * scale.x * rect.height * scale.y <= mostPixels;
}

void Painter::CopyTurned(const Sprite& sprite, const Rect& rect, Color color) {
    constexpr float degreesPerStep = 2, pixelsPerStep = 2;
    // To the nearest multiple of the step: 37 in steps of 2 becomes 38.
    auto round = [](float value, float step) {
        return static_cast<int>(std::lround(value / step) * std::lround(step));
    };
    Vector2 scale = PixelScale();
    int width = std::max(2, round(rect.width * scale.x, pixelsPerStep));
    int height = std::max(2, round(rect.height * scale.y, pixelsPerStep));
    // The sign carries the mirroring, both into the key and to the turning.
    if (IsMirrored()) height = -height;
    // Negated because the screen's y axis points down. 33.4 degrees become 34 and a key of 394; as
    // the angle lies between -180 and 180, the key's turn is never 0.
    int degrees = round(-std::atan2(toScreen.b, toScreen.a) / degreesToRadians, degreesPerStep);

    Look look{.version = sprite.Version(), .turn = degrees + 360};
    if (material) look.material = material->Id();
    look.width = static_cast<float>(width), look.height = static_cast<float>(height);
    auto [turnedWidth, turnedHeight] = Picture::TurnedSize(width, height, static_cast<float>(degrees));
    const TextureCache::Texture& texture = cache.Get(look, turnedWidth, turnedHeight, [&, w = width, h = height] {
        Picture turned = sprite.Natural().Turned(w, h, static_cast<float>(degrees));
        if (material) material->Apply(turned);
        return turned;
    });
    if (!texture.handle) return;
    Vector2 center = toScreen.Apply(rect.Center());
    // The turned picture's box differs from the rectangle in size but shares its middle. It is
    // copied pixel for pixel, so CopyUpright can use its pieces.
    SDL_Rect to{Start(center.x, texture.width), Start(center.y, texture.height), texture.width, texture.height};
    CopyUpright({texture, texture.width, texture.height, color}, {0, 0, texture.width, texture.height}, to);
}

void Painter::DrawSprite(const Sprite& sprite, const Rect& rect, Color color) {
    if (!IsVisible(rect, color)) return;
    if (KeepsTurned(rect)) return CopyTurned(sprite, rect, color);
    Copy(Prepare(sprite, rect, color, 0), rect, {0, 0, 1, 1});
}

void Painter::DrawSliced(const Sprite& sprite, const Rect& rect, Color color, float pixelSize) {
    if (!IsVisible(rect, color)) return;
    // The turned copy is made by stretching the whole picture, which would stretch the edges too.
    if (sprite.Border().IsEmpty() && KeepsTurned(rect)) return CopyTurned(sprite, rect, color);
    Copy(Prepare(sprite, rect, color, pixelSize), rect, {0, 0, 1, 1});
}

void Painter::DrawFilled(const Sprite& sprite, const Rect& rect, Color color, FillDirection direction, float amount,
                         float pixelSize) {
    if (amount <= 0 || !IsVisible(rect, color)) return;
    // Prepared whole whatever the amount, so the edges stay in place and one texture serves every
    // amount.
    Shown shown = Prepare(sprite, rect, color, pixelSize);
    if (amount >= 1) return Copy(shown, rect, {0, 0, 1, 1});
    switch (direction) {
    case FillDirection::Right: return Copy(shown, rect, {0, 0, amount, 1});
    // Fills from the right: an amount of .25 shows the part from .75 to 1.
    case FillDirection::Left: return Copy(shown, rect, {1 - amount, 0, amount, 1});
    case FillDirection::Up: return Copy(shown, rect, {0, 0, 1, amount});
    case FillDirection::Down: return Copy(shown, rect, {0, 1 - amount, 1, amount});
    case FillDirection::Clockwise: return CopySector(shown, rect, amount);
    }
}

// Triangles from the middle to the rim: from the top clockwise, over the corners that are passed.
void Painter::CopySector(const Shown& shown, const Rect& rect, float amount) {
    // At most seven points: the middle, the top, four corners and the end. Half a turn passes two
    // corners, which makes five points, three triangles and nine indices.
    std::array<Vertex, 7> fan{};
    int count = 0;
    auto add = [&](Vector2 uv) {
        fan[static_cast<size_t>(count++)] = {rect.Min() + rect.Size() * uv, shown.color, uv};
    };
    auto addRim = [&](float turn) {
        float angle = turn * 360 * degreesToRadians, x = std::sin(angle), y = std::cos(angle);
        // Dividing by the larger side pushes the point from the circle out to the rim: an eighth
        // of a turn has x and y equal and lands on the upper right corner, 1, 1.
        add(Vector2{.5f, .5f} + Vector2{x, y} * (.5f / std::max(std::abs(x), std::abs(y))));
    };
    add({.5f, .5f});
    addRim(0);
    for (float corner : {.125f, .375f, .625f, .875f})
        if (corner < amount) addRim(corner);
    addRim(amount);

    constexpr std::array indices{0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6};
    CopyTriangles(&shown.texture, fan, std::span(indices).first(static_cast<size_t>(count - 2) * 3));
}

void Painter::DrawTriangles(std::span<const Vertex> points, std::span<const int> indices, const Sprite* sprite) {
    if (!sprite) return CopyTriangles(nullptr, points, indices);
    Rect natural{0, 0, sprite->Size().x, sprite->Size().y};
    // Cancels the scale that Prepare applies: at scale 4 a sprite 100 wide gets a rectangle of 25,
    // which is 100 pixels again. The lower bound avoids dividing by zero.
    float scale = 1 / std::max(PixelScale().x, 1e-6f);  // at its own size, whatever the triangles make of it
    Rect rect{0, 0, natural.width * scale, natural.height * scale};
    CopyTriangles(&Prepare(*sprite, rect, {}, 0).texture, points, indices);
}

void Painter::CopyTriangles(const TextureCache::Texture* texture, std::span<const Vertex> points,
                            std::span<const int> indices) {
    if (texture && !texture->handle) return;
    vertices.clear();
    for (const Vertex& point : points) {
        SDL_Color color = ToSdl(point.color * Color{1, 1, 1, alpha});
        vertices.push_back({ToSdl(toScreen.Apply(point.position)), color, {point.uv.x, 1 - point.uv.y}});
    }
    if (texture)
        SetColor(texture->handle, {1, 1, 1, 1 / std::max(alpha, 1e-6f)});
    else
        SDL_SetRenderDrawBlendMode(renderer, BlendMode(false));
    SDL_RenderGeometry(renderer, texture ? texture->handle : nullptr, vertices.data(),
                       static_cast<int>(vertices.size()), indices.data(), static_cast<int>(indices.size()));
}

void Painter::DrawArea(const Rect& rect, Color color) {
    if (!IsVisible(rect, color)) return;
    // SDL fills only upright rectangles, so a turned one is drawn as two triangles.
    if (IsTurned()) {
        Vector2 min = rect.Min(), max = rect.Max();
        const std::array<Vertex, 4> corners{Vertex{min, color, {}}, Vertex{{max.x, min.y}, color, {}},
                                            Vertex{max, color, {}}, Vertex{{min.x, max.y}, color, {}}};
        return CopyTriangles(nullptr, corners, std::array{0, 1, 2, 0, 2, 3});
    }
    Vector2 a = toScreen.Apply(rect.Min()), b = toScreen.Apply(rect.Max());
    auto pixel = [](float place) { return static_cast<int>(std::lround(place)); };
    // Edges are rounded, not sizes, so that neighbours meet: 10.4 to 20.6 covers 10 to 21, and the
    // next starts at 21. Thin lines keep at least one pixel.
    int left = pixel(std::min(a.x, b.x)), top = pixel(std::min(a.y, b.y));
    SDL_Rect area{left, top, std::max(1, pixel(std::max(a.x, b.x)) - left),
                  std::max(1, pixel(std::max(a.y, b.y)) - top)};
    SDL_Color paint = ToSdl(color * Color{1, 1, 1, alpha});
    // Decided after the groups' alpha is included, so a fading area is blended.
    SDL_SetRenderDrawBlendMode(renderer, BlendMode(paint.a == 255));
    SDL_SetRenderDrawColor(renderer, paint.r, paint.g, paint.b, paint.a);
    SDL_RenderFillRect(renderer, &area);
}

void Painter::DrawText(const TextBlock& text, Vector2 topLeft, float opacity) {
    Rect rect = text.Bounds();
    rect.x += topLeft.x, rect.y += topLeft.y;
    // White, because the text's picture brings its own colours; only the opacity is left for
    // drawing.
    Color color{1, 1, 1, opacity};
    if (!IsVisible(rect, color)) return;
    float scale = PixelScale().x;
    Shown shown = Prepare(Look{text.Version()}, rect, color,
                          [&](int width, int height) { return text.Draw(scale, width, height); });
    Copy(shown, rect, {0, 0, 1, 1});
}

}
