#include "Engine/Drawing/Fonts.h"

#include "Engine/Drawing/Surface.h"

#include <SDL_ttf.h>
#include <map>
#include <stdexcept>
#include <tuple>

namespace Engine {

namespace {

constexpr const char* fontFile = "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc";
constexpr float measuredSize = 100;

// Changing a font costs more than drawing with it: each size and look has one of its own.
TTF_Font* FontOf(bool isItalic, float pixelSize, int outline) {
    static auto& fonts = *new std::map<std::tuple<bool, int, int>, TTF_Font*>;  // kept for good
    int quarterPixels = std::max(4, static_cast<int>(std::lround(pixelSize * 4)));
    TTF_Font*& font = fonts[{isItalic, quarterPixels, outline}];
    if (font) return font;

    static size_t fileSize = 0;
    static void* file = TTF_Init() == 0 ? SDL_LoadFile(fontFile, &fileSize) : nullptr;
    if (!file) throw std::runtime_error(std::string("the font of fonts-wqy-microhei is missing: ") + fontFile);
    // 18 points at 4 dots an inch are one pixel: sizes between whole pixels come from the resolution.
    auto dotsPerInch = static_cast<unsigned>(quarterPixels);
    font = TTF_OpenFontDPIRW(SDL_RWFromConstMem(file, static_cast<int>(fileSize)), 1, 18, dotsPerInch, dotsPerInch);
    if (!font) throw std::runtime_error(std::string("the font can't be used: ") + TTF_GetError());
    TTF_SetFontHinting(font, TTF_HINTING_LIGHT_SUBPIXEL);
    if (isItalic) TTF_SetFontStyle(font, TTF_STYLE_ITALIC);
    if (outline > 0) TTF_SetFontOutline(font, outline);
    return font;
}

// The font has no bold letters: its own are drawn out to the right and up.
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

float Fonts::Width(const std::string& text) {
    int width = 0;
    if (text.empty() || TTF_SizeUTF8(FontOf(false, measuredSize, 0), text.c_str(), &width, nullptr) != 0) return 0;
    return static_cast<float>(width) / measuredSize;
}

bool Fonts::Has(char32_t character) {
    return TTF_GlyphIsProvided32(FontOf(false, measuredSize, 0), static_cast<Uint32>(character)) != 0;
}

Fonts::Drawn Fonts::Draw(const std::string& text, Face face, float pixelSize, Color color, int outline) {
    TTF_Font* font = FontOf(face.isItalic, pixelSize, outline);
    Pixel ink = ToPixel(color);
    Surface surface(TTF_RenderUTF8_Blended(font, text.c_str(), {ink.r, ink.g, ink.b, ink.a}));
    auto picture = ToPicture(std::move(surface));
    if (!picture) return {};
    int baseline = picture->Height() - TTF_FontAscent(font) + outline;
    if (!face.isBold) return {std::move(*picture), baseline, outline};
    float strength = pixelSize / 24;
    int middle = static_cast<int>(std::lround(strength / 2));
    return {Thickened(*picture, strength), baseline + middle, outline + middle};
}

}
