#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Engine {

// Walks UTF-8 text character by character, so that none is ever cut. Places are bytes; a broken byte counts as a
// character of its own.
class Utf8 {
public:
    static size_t Next(std::string_view text, size_t place);
    static size_t Previous(std::string_view text, size_t place);
    // The character that starts here.
    static char32_t At(std::string_view text, size_t place);
    static void Append(std::string& text, char32_t character);
    // How long it is in UTF-16 units, in which players' limits are counted: an emoji takes two.
    static int Units(std::string_view text);
    static int Units(char32_t character) { return character > 0xffff ? 2 : 1; }
};

}
