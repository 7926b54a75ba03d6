#pragma once

#include "Engine/Core/Math.h"

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

struct Pixel {
    uint8_t r = 0, g = 0, b = 0, a = 0;
    bool operator==(const Pixel&) const = default;
};

inline uint8_t ToByte(float share) { return static_cast<uint8_t>(std::clamp(share, 0.f, 1.f) * 255 + .5f); }
inline Pixel ToPixel(Color color) { return {ToByte(color.r), ToByte(color.g), ToByte(color.b), ToByte(color.a)}; }

// Pixels in memory, row by row from the bottom: (0, 0) is the lower left one.
class Picture {
public:
    Picture() = default;
    Picture(int width, int height, Pixel fill = {});

    int Width() const { return width; }
    int Height() const { return height; }
    bool IsEmpty() const { return pixels.empty(); }
    Pixel& At(int x, int y) {
        return pixels[static_cast<size_t>(y) * static_cast<size_t>(width) + static_cast<size_t>(x)];
    }
    Pixel At(int x, int y) const { return const_cast<Picture*>(this)->At(x, y); }
    std::vector<Pixel>& Pixels() { return pixels; }
    const std::vector<Pixel>& Pixels() const { return pixels; }

    Picture Stretched(int newWidth, int newHeight) const;
    // Stretched, but for edges of these widths, which keep their pixels.
    Picture Sliced(int newWidth, int newHeight, int left, int bottom, int right, int top) const;
    // Stretched to this size and then turned around the middle, counterclockwise. Grows as it must.
    Picture Turned(int newWidth, int newHeight, float degrees) const;
    // How large that becomes.
    static std::pair<int, int> TurnedSize(int width, int height, float degrees);
    // Multiplies the colours by this one.
    void Tint(Color color);
    // Lays another picture on top, its lower left corner here; what sticks out is cut.
    void Paint(const Picture& other, int x, int y);

    // A PNG, JPEG or SVG file; none when it is broken.
    static std::optional<Picture> Decode(std::string_view file);
    // A PNG or JPEG file from elsewhere; none when it is broken, or a side of the picture has more pixels than this.
    static std::optional<Picture> DecodePhoto(std::string_view file, int largestSide);
    // An SVG, stretched to this size.
    static std::optional<Picture> DecodeSvg(std::string_view file, int width, int height);
    std::string EncodePng() const;
    std::string EncodeJpeg(int quality = 90) const;
    // As PNG; makes the folders that are missing. Throws when the file can't be written.
    void Save(const std::filesystem::path& file) const;

private:
    Pixel Blend(float x, float y) const;

    int width = 0, height = 0;
    std::vector<Pixel> pixels;
};

}
