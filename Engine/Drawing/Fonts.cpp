#include "Engine/Drawing/Fonts.h"

#include "Engine/Core/Utf8.h"
#include "Engine/Drawing/Surface.h"

#include <SDL_ttf.h>
#include <fmt/format.h>
#include <map>
#include <stdexcept>
#include <tuple>

namespace Engine {

namespace {

// Both faces have letters of one size and one middle, though the title's are made smaller and stand higher.
struct FontFile {
    const char* package;
    const char* path;
    float scale;
    float drop;      // in font sizes
    float boldness;  // how much thicker bold letters are, in font sizes
};
constexpr FontFile fontFiles[] = {
    {"fonts-wqy-microhei", "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc", 1, 0, 1 / 24.f},
    {"fonts-smiley-sans", "/usr/share/fonts/truetype/smiley-sans/SmileySans-Oblique.ttf", 1.08f, .055f, 1 / 40.f}};

const FontFile& FileOf(Typeface typeface) { return fontFiles[static_cast<size_t>(typeface)]; }

// Read once, and kept for good.
SDL_RWops* Open(Typeface typeface) {
    struct Content {
        void* data = nullptr;
        size_t size = 0;
    };
    static Content contents[std::size(fontFiles)];
    static const bool isReady = TTF_Init() == 0;
    const FontFile& file = FileOf(typeface);
    auto& [data, size] = contents[static_cast<size_t>(typeface)];
    if (!data && isReady) data = SDL_LoadFile(file.path, &size);
    if (!data) throw std::runtime_error(fmt::format("the font of {} is missing: {}", file.package, file.path));
    return SDL_RWFromConstMem(data, static_cast<int>(size));
}

constexpr float measuredSize = 100;

// Changing a font costs more than drawing with it: each size and look has one of its own.
TTF_Font* FontOf(Typeface typeface, bool isItalic, float pixelSize, int outline) {
    static auto& fonts = *new std::map<std::tuple<Typeface, bool, int, int>, TTF_Font*>;  // kept for good
    int quarterPixels = std::max(4, static_cast<int>(std::lround(pixelSize * FileOf(typeface).scale * 4)));
    TTF_Font*& font = fonts[{typeface, isItalic, quarterPixels, outline}];
    if (font) return font;

    // 18 points at 4 dots an inch are one pixel: sizes between whole pixels come from the resolution.
    auto dotsPerInch = static_cast<unsigned>(quarterPixels);
    font = TTF_OpenFontDPIRW(Open(typeface), 1, 18, dotsPerInch, dotsPerInch);
    if (!font) throw std::runtime_error(std::string("the font can't be used: ") + TTF_GetError());
    TTF_SetFontHinting(font, TTF_HINTING_LIGHT_SUBPIXEL);
    if (isItalic) TTF_SetFontStyle(font, TTF_STYLE_ITALIC);
    if (outline > 0) TTF_SetFontOutline(font, outline);
    return font;
}

// The fonts have no bold letters: their own are drawn out to the right and up.
Picture Thickened(const Picture& thin, float strength) {
    int whole = static_cast<int>(strength), reach = whole + 1;
    float rest = strength - static_cast<float>(whole);
    Picture wide(thin.Width() + reach, thin.Height()), result(wide.Width(), thin.Height() + reach);
    // The strongest of the pixels that are drawn out over this one; the last reaches it only in part.
    auto cover = [&](auto at) {
        float most = 0;
        for (int i = 0; i <= whole; i++) most = std::max(most, at(i));
        return std::max(most, at(whole) * (1 - rest) + at(reach) * rest);
    };
    auto stretch = [&](const Picture& from, Picture& to, int stepX, int stepY) {
        for (int y = 0; y < to.Height(); y++)
            for (int x = 0; x < to.Width(); x++) {
                float alpha = cover([&](int i) {
                    int oldX = x - i * stepX, oldY = y - i * stepY;
                    bool isInside = oldX >= 0 && oldY >= 0 && oldX < from.Width() && oldY < from.Height();
                    return isInside ? static_cast<float>(from.At(oldX, oldY).a) : 0.f;
                });
                Pixel ink = thin.At(0, 0);  // the colour is the same everywhere
                to.At(x, y) = {ink.r, ink.g, ink.b, static_cast<uint8_t>(alpha + .5f)};
            }
    };
    stretch(thin, wide, 1, 0);
    stretch(wide, result, 0, 1);
    return result;
}

}

float Fonts::Width(const std::string& text, Typeface typeface) {
    int width = 0;
    if (text.empty()) return 0;
    if (TTF_SizeUTF8(FontOf(typeface, false, measuredSize, 0), text.c_str(), &width, nullptr) != 0) return 0;
    return static_cast<float>(width) / measuredSize;
}

bool Fonts::HasAll(std::string_view text, Typeface typeface) {
    TTF_Font* font = FontOf(typeface, false, measuredSize, 0);
    for (size_t at = 0; at < text.size(); at = Utf8::Next(text, at)) {
        char32_t letter = Utf8::At(text, at);
        if (letter >= ' ' && !TTF_GlyphIsProvided32(font, letter)) return false;
    }
    return true;
}

Typeface Fonts::FaceFor(std::string_view text, Typeface wanted) {
    return wanted == Typeface::text || HasAll(text, wanted) ? wanted : Typeface::text;
}

Fonts::Drawn Fonts::Draw(const std::string& text, Face face, float pixelSize, Color color, int outline) {
    const FontFile& file = FileOf(face.typeface);
    TTF_Font* font = FontOf(face.typeface, face.isItalic, pixelSize, outline);
    Pixel ink = ToPixel(color);
    Surface surface(TTF_RenderUTF8_Blended(font, text.c_str(), {ink.r, ink.g, ink.b, ink.a}));
    auto picture = ToPicture(std::move(surface));
    if (!picture) return {};
    int drop = static_cast<int>(std::lround(pixelSize * file.drop));
    int baseline = picture->Height() - TTF_FontAscent(font) + outline + drop;
    if (!face.isBold) return {std::move(*picture), baseline, outline};
    float strength = pixelSize * file.boldness;
    int middle = static_cast<int>(std::lround(strength / 2));
    return {Thickened(*picture, strength), baseline + middle, outline + middle};
}

}
