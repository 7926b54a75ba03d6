#pragma once

#include <fmt/format.h>
#include <string>
#include <string_view>

namespace OrbFramework {

// A text as one value of an address's query.
inline std::string UrlText(std::string_view text) {
    constexpr std::string_view plain = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789-._~";
    std::string encoded;
    for (char c : text) {
        if (plain.find(c) != plain.npos)
            encoded += c;
        else
            encoded += fmt::format("%{:02X}", static_cast<unsigned char>(c));
    }
    return encoded;
}

}
