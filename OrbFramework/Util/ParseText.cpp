/*
 * Recognises truth words and strips blanks, for ASCII only and whatever the locale.
 */
#include "OrbFramework/Util/ParseText.h"

#include <algorithm>

namespace OrbFramework {

static bool IsSame(std::string_view text, std::string_view lowerCase) {
    // Given both ends, equal also compares the lengths, so "tru" fails.
    return std::equal(text.begin(), text.end(), lowerCase.begin(), lowerCase.end(),
                      [](char any, char lower) { return (any >= 'A' && any <= 'Z' ? any + 32 : any) == lower; });
}

std::optional<bool> ParseBool(std::string_view text) {
    if (IsSame(text, "true")) return true;
    if (IsSame(text, "false")) return false;
    return std::nullopt;
}

std::string_view Trim(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n\v\f";
    size_t first = text.find_first_not_of(blanks);
    // A view into the caller's text, which must outlive it.
    return first == text.npos ? "" : text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

}
