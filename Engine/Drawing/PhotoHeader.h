#pragma once

#include <optional>
#include <string_view>

namespace Engine {

// What the first bytes of a PNG or JPEG file say of the picture, without decoding it.
struct PhotoHeader {
    const char* format;
    int width, height;

    // None for any other file, and for one that ends before it tells its size.
    static std::optional<PhotoHeader> Read(std::string_view file);
};

}
