/*
 * Parses JSON text and reads the basic kinds of value from it, reporting what is wrong as content
 * errors. ParseJson makes the tree; the ReadValue overloads check the kind first and leave the
 * target alone when it doesn't fit. Their messages go through ReadContext, which adds file and
 * place and holds back actions until RunWaiting.
 */
#include "Engine/Core/Json.h"

#include "Engine/Core/Log.h"

#include <algorithm>
#include <charconv>
#include <fmt/format.h>

namespace Engine {

namespace {

int LineAt(std::string_view text, size_t offset) {
    return 1 + static_cast<int>(std::count(text.begin(), text.begin() + static_cast<ptrdiff_t>(offset), '\n'));
}

// The numbers of a list of `count`, or a content error.
bool ReadNumbers(const json::value& value, std::initializer_list<float*> out, ReadContext& context) {
    if (!value.is_array() || value.as_array().size() != out.size()) {
        context.Problem(fmt::format("expects a list of {} numbers", out.size()));
        return false;
    }
    size_t i = 0;
    // Each number is checked by itself: a wrong one is reported and keeps its old value, while the
    // others are still set.
    for (float* number : out) Detail::ReadNumber(value.as_array()[i++], *number, context);
    return true;
}

}

std::optional<json::value> ParseJson(std::string_view text, std::string_view file) {
    // Skips a UTF-8 byte order mark, which JSON's grammar has no place for.
    if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);
    json::parse_options options;
    options.max_depth = 200;  // templates nest deeply
    json::stream_parser parser({}, options);
    boost::system::error_code error;
    size_t read = parser.write_some(text.data(), text.size(), error);
    // write_some ends after one complete value without an error, so text left behind it has to be
    // made one here.
    if (!error && read < text.size()) error = json::error::extra_data;
    // Finds a text that ends too early, such as "[1, 2".
    if (!error) parser.finish(error);
    if (!error) return parser.release();
    Log::ContentError(fmt::format("{}:{}", file, LineAt(text, read)), error.message());
    return std::nullopt;
}

void ReadContext::Problem(std::string_view what) const {
    Log::ContentError(file, place.empty() ? std::string(what) : fmt::format("{} {}", place, what));
}

void ReadContext::RunWaiting() {
    // The actions may hold references to the fields they set, so those must not have moved. An
    // action must not call Later, which would grow the list during the walk.
    for (auto& action : waiting) action();
    waiting.clear();
}

void ReadValue(const json::value& value, bool& out, ReadContext& context) {
    if (!value.is_bool()) return context.Problem("expects true or false");
    out = value.as_bool();
}

void ReadValue(const json::value& value, std::string& out, ReadContext& context) {
    if (!value.is_string()) return context.Problem("expects a text");
    out = value.as_string();
}

void ReadValue(const json::value& value, Vector2& out, ReadContext& context) {
    ReadNumbers(value, {&out.x, &out.y}, context);
}

void ReadValue(const json::value& value, Vector3& out, ReadContext& context) {
    // Two numbers set x and y and leave z as it was.
    if (value.is_array() && value.as_array().size() == 2) return void(ReadNumbers(value, {&out.x, &out.y}, context));
    ReadNumbers(value, {&out.x, &out.y, &out.z}, context);
}

void ReadValue(const json::value& value, Rect& out, ReadContext& context) {
    ReadNumbers(value, {&out.x, &out.y, &out.width, &out.height}, context);
}

std::optional<Color> ParseColor(std::string_view text) {
    uint32_t number = 0;
    // Parsing must reach the end of the text, so "#12345g" gives none.
    bool isHex =
        text.starts_with('#') && (text.size() == 7 || text.size() == 9) &&
        std::from_chars(text.data() + 1, text.data() + text.size(), number, 16).ptr == text.data() + text.size();
    if (!isHex) return std::nullopt;
    // Without alpha the colour is opaque: "#ff8000" becomes 0xff8000ff, with red in the highest
    // byte.
    if (text.size() == 7) number = number << 8 | 0xff;
    auto channel = [number](int shift) { return static_cast<float>(number >> shift & 0xff) / 255; };
    return Color{channel(24), channel(16), channel(8), channel(0)};
}

void ReadValue(const json::value& value, Color& out, ReadContext& context) {
    if (!value.is_string()) return void(ReadNumbers(value, {&out.r, &out.g, &out.b, &out.a}, context));
    auto color = ParseColor(value.as_string());
    if (!color) return context.Problem("expects a colour like \"#rrggbb\" or \"#rrggbbaa\"");
    out = *color;
}

}
