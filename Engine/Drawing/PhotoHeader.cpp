/*
 * Reads format and size from a file's leading bytes, so that DecodePhoto can turn down too large a
 * picture before decoding it. The signature picks the reader, and each reader checks the length
 * before it touches a byte.
 */
#include "Engine/Drawing/PhotoHeader.h"

#include <cstdint>

namespace Engine {

static int ByteAt(std::string_view file, size_t at) { return static_cast<uint8_t>(file[at]); }
static int ShortAt(std::string_view file, size_t at) { return ByteAt(file, at) << 8 | ByteAt(file, at + 1); }

static std::optional<PhotoHeader> ReadPng(std::string_view file) {
    constexpr size_t width = 16, height = 20, end = 24;
    if (file.size() < end || file.substr(12, 4) != "IHDR") return std::nullopt;
    // Without its top bit a side can't come out negative, which would pass for small.
    const auto sideAt = [file](size_t at) { return (ShortAt(file, at) & 0x7fff) << 16 | ShortAt(file, at + 2); };
    return PhotoHeader{"PNG", sideAt(width), sideAt(height)};
}

// A chain of segments, one of which begins the frame.
static std::optional<PhotoHeader> ReadJpeg(std::string_view file) {
    for (size_t at = 2; at + 9 <= file.size();) {
        constexpr int filling = 0xffff, first = 0xffc0, lastFrame = 0xffcf;
        const int marker = ShortAt(file, at);
        const bool isFrame = marker <= lastFrame && marker != 0xffc4 && marker != 0xffc8 && marker != 0xffcc;
        if (marker < first) return std::nullopt;
        if (isFrame) return PhotoHeader{"JPG", ShortAt(file, at + 7), ShortAt(file, at + 5)};
        // A length counts its own two bytes but not the marker's: ff e0 00 10 moves on by 18. A
        // filling ff moves on by one.
        at += marker == filling ? 1 : 2 + static_cast<size_t>(ShortAt(file, at + 2));
    }
    return std::nullopt;
}

std::optional<PhotoHeader> PhotoHeader::Read(std::string_view file) {
    if (file.starts_with("\x89PNG\r\n\x1a\n")) return ReadPng(file);
    if (file.starts_with("\xff\xd8")) return ReadJpeg(file);
    return std::nullopt;
}

}
