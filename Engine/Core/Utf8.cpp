/*
 * Steps through UTF-8 with ICU's macros, taking and returning byte offsets. The ends of the text
 * are handled before a macro runs, so Next stops at the size and Previous at 0.
 */
#include "Engine/Core/Utf8.h"

#include <unicode/utf8.h>

namespace Engine {

size_t Utf8::Next(std::string_view text, size_t place) {
    if (place >= text.size()) return text.size();
    U8_FWD_1(text.data(), place, text.size());
    return place;
}

size_t Utf8::Previous(std::string_view text, size_t place) {
    if (place == 0) return 0;
    const auto* bytes = reinterpret_cast<const uint8_t*>(text.data());
    auto at = static_cast<int32_t>(place);
    U8_BACK_1(bytes, 0, at);
    return static_cast<size_t>(at);
}

char32_t Utf8::At(std::string_view text, size_t place) {
    if (place >= text.size()) return 0;
    UChar32 character = 0;
    // A malformed sequence reads as U+FFFD. The macro advances only the local `place`; callers
    // move on with Next.
    U8_NEXT_OR_FFFD(text.data(), place, text.size(), character);
    return static_cast<char32_t>(character);
}

void Utf8::Append(std::string& text, char32_t character) {
    uint8_t bytes[U8_MAX_LENGTH];
    int length = 0;
    U8_APPEND_UNSAFE(bytes, length, character);
    text.append(reinterpret_cast<const char*>(bytes), static_cast<size_t>(length));
}

int Utf8::Units(std::string_view text) {
    int units = 0;
    // "a" and an emoji, five bytes in all, count 1 + 2 = 3.
    for (size_t place = 0; place < text.size(); place = Next(text, place)) units += Units(At(text, place));
    return units;
}

}
