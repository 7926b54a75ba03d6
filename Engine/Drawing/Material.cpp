/*
 * Recolours pictures pixel by pixel, with three numbers read from a JSON file. A file that can't
 * be read or parsed gives null instead of a material.
 */
#include "Engine/Drawing/Material.h"

#include "Engine/Core/Json.h"

#include <algorithm>
#include <cmath>

namespace Engine {

// Turns colours about the grey axis by the hue shift, pulls them to their brightness by the saturation.
void Material::Apply(Picture& picture) const {
    float angle = hueShift * degreesToRadians, cosine = std::cos(angle), sine = std::sin(angle) / std::sqrt(3.f);
    // The three weights add up to 1, so greys stay grey. Without a shift they are 1, 0 and 0; at
    // 120 degrees 0, 0 and 1, which turns pure red into green.
    float same = cosine + (1 - cosine) / 3, next = (1 - cosine) / 3 - sine, previous = (1 - cosine) / 3 + sine;
    for (Pixel& pixel : picture.Pixels()) {
        float r = pixel.r, g = pixel.g, b = pixel.b;
        float turned[] = {same * r + next * g + previous * b, previous * r + same * g + next * b,
                          next * r + previous * g + same * b};
        float grey = .299f * turned[0] + .587f * turned[1] + .114f * turned[2];
        // Turned values can leave 0 to 255, so they are clamped before the cast; the half makes it
        // round.
        auto channel = [&](float value) {
            return static_cast<uint8_t>(std::clamp(Lerp(grey, value, saturation) * brightness + .5f, 0.f, 255.f));
        };
        pixel = {channel(turned[0]), channel(turned[1]), channel(turned[2]), pixel.a};
    }
}

static Asset* ReadMaterial(const std::string&, const std::filesystem::path& file) {
    std::optional<std::string> text = Assets::ReadFile(file.string());
    std::optional<json::value> value = text ? ParseJson(*text, file.string()) : std::nullopt;
    if (!value) return nullptr;
    auto material = std::make_unique<Material>();
    ReadContext context(file.string());
    Detail::ReadStruct(*value, *material, context);
    return material.release();
}

static const AssetRegistration<Material> registration{{{".json"}, ReadMaterial}};

}
