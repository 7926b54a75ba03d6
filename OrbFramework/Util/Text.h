#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace OrbFramework {

// Lengths as players and servers count them: in 16-bit units, where a rare character (an emoji) takes two.
size_t Utf16Length(std::string_view text);
// The longest start of the text with at most this many units; a character is never cut.
std::string_view Utf16Prefix(std::string_view text, size_t units);

// With empty parts kept; a text without the separator is one part.
std::vector<std::string_view> Split(std::string_view text, char separator);
// The words between these characters; empty ones don't count.
std::vector<std::string_view> SplitWords(std::string_view text, std::string_view separators = " \t");
// Without line ends, whichever they are. A last line that is empty isn't one.
std::vector<std::string_view> SplitLines(std::string_view text);

}
