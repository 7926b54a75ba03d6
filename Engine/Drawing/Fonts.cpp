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
TTF_Font* FontOf(Fonts::Face face, float pixelSize, int outline) {
    static std::map<std::tuple<Fonts::Face, int, int>, TTF_Font*> fonts;
    int quarterPixels = std::max(4, static_cast<int>(std::lround(pixelSize * 4)));
    TTF_Font*& font = fonts[{face, quarterPixels, outline}];
    if (font) return font;

    static size_t fileSize = 0;
    static void* file = TTF_Init() == 0 ? SDL_LoadFile(fontFile, &fileSize) : nullptr;
    if (!file) throw std::runtime_error(std::string("the font of fonts-wqy-microhei is missing: ") + fontFile);
    // 18 points at 4 dots an inch are one pixel: sizes between whole pixels come from the resolution.
    auto dotsPerInch = static_cast<unsigned>(quarterPixels);
    font = TTF_OpenFontDPIRW(SDL_RWFromConstMem(file, static_cast<int>(fileSize)), 1, 18, dotsPerInch, dotsPerInch);
    if (!font) throw std::runtime_error(std::string("the font can't be used: ") + TTF_GetError());
    TTF_SetFontHinting(font, TTF_HINTING_LIGHT_SUBPIXEL);
    TTF_SetFontStyle(font, (face.isBold ? TTF_STYLE_BOLD : 0) | (face.isItalic ? TTF_STYLE_ITALIC : 0));
    if (outline > 0) TTF_SetFontOutline(font, outline);
    return font;
}

}

float Fonts::Width(const std::string& text) {
    int width = 0;
    if (text.empty() || TTF_SizeUTF8(FontOf({}, measuredSize, 0), text.c_str(), &width, nullptr) != 0) return 0;
    return static_cast<float>(width) / measuredSize;
}

Fonts::Drawn Fonts::Draw(const std::string& text, Face face, float pixelSize, Color color, int outline) {
    TTF_Font* font = FontOf(face, pixelSize, outline);
    auto byte = [](float share) { return static_cast<uint8_t>(std::clamp(share, 0.f, 1.f) * 255 + .5f); };
    Surface surface(
        TTF_RenderUTF8_Blended(font, text.c_str(), {byte(color.r), byte(color.g), byte(color.b), byte(color.a)}));
    auto picture = ToPicture(std::move(surface));
    if (!picture) return {};
    int baseline = picture->Height() - TTF_FontAscent(font) + outline;
    return {std::move(*picture), baseline, outline};
}

}
