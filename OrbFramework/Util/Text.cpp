/*
 * Measures and cuts UTF-8 text. The lengths are in UTF-16 units, worked out from the bytes without
 * converting the text. The pieces returned are views into the caller's text, which must outlive
 * them.
 */
#include "OrbFramework/Util/Text.h"

namespace OrbFramework {

// A byte that only continues a character counts nothing.
static size_t UnitsOf(char byte) {
    auto value = static_cast<unsigned char>(byte);
    // The first byte carries the whole cost of its character. From 0xF0 on it starts a four-byte
    // character, which UTF-16 writes as two units.
    return (value & 0xC0) == 0x80 ? 0 : value >= 0xF0 ? 2 : 1;
}

size_t Utf16Length(std::string_view text) {
    size_t units = 0;
    for (char byte : text) units += UnitsOf(byte);
    return units;
}

std::string_view Utf16Prefix(std::string_view text, size_t units) {
    size_t used = 0;
    for (size_t i = 0; i < text.size(); i++) {
        used += UnitsOf(text[i]);
        // The count only grows at a first byte, so the cut falls between characters. An "a" and an
        // emoji with 2 units allowed count 1, then 3, and give "a".
        if (used > units) return text.substr(0, i);
    }
    return text;
}

std::vector<std::string_view> Split(std::string_view text, char separator) {
    std::vector<std::string_view> parts;
    while (true) {
        size_t end = text.find(separator);
        // At the last part end is npos, and substr takes all that is left. "a,,b" gives "a", ""
        // and "b"; an empty text gives one empty part.
        parts.push_back(text.substr(0, end));
        if (end == text.npos) return parts;
        text.remove_prefix(end + 1);
    }
}

std::vector<std::string_view> SplitWords(std::string_view text, std::string_view separators) {
    std::vector<std::string_view> words;
    for (size_t start; (start = text.find_first_not_of(separators)) != text.npos;) {
        text.remove_prefix(start);
        words.push_back(text.substr(0, text.find_first_of(separators)));
        text.remove_prefix(words.back().size());
    }
    return words;
}

std::vector<std::string_view> SplitLines(std::string_view text) {
    std::vector<std::string_view> lines;
    while (!text.empty()) {
        lines.push_back(text.substr(0, text.find_first_of("\r\n")));
        text.remove_prefix(lines.back().size());
        // "\r\n" is one line end, not two, and a text that stops without a line end has nothing
        // more to remove. "a\r\n\nb" gives "a", "" and "b".
        text.remove_prefix(text.starts_with("\r\n") ? 2 : text.empty() ? 0 : 1);
    }
    return lines;
}

}
