/*
 * Reads and changes SVG as plain text, without parsing it into a tree. Size and Resized look at
 * the root tag alone, through RootTag and Attribute, whose results are views into the caller's
 * text and live no longer than it does. Check searches the whole text for features, colours and
 * gradients and logs what it finds, without changing or rejecting anything.
 */
#include "Engine/Drawing/SvgFile.h"

#include "Engine/Core/Log.h"

#include <algorithm>
#include <array>
#include <cstdlib>
#include <fmt/format.h>

namespace Engine {

namespace {

// The opening tag of the root, without its brackets.
std::string_view RootTag(std::string_view svg) {
    // The tag ends at the first closing bracket behind its start; without one the result is empty,
    // and then each attribute reads as empty, too.
    size_t start = svg.find("<svg");
    if (start == svg.npos) return {};
    size_t end = svg.find('>', start);
    return end == svg.npos ? std::string_view{} : svg.substr(start + 1, end - start - 1);
}

// The value of an attribute in a tag; empty when it has none.
std::string_view Attribute(std::string_view tag, std::string_view name) {
    // A hit counts when a blank stands before the name and an equals sign right behind it, so the
    // search for "width" passes over "stroke-width". The value ends at the same kind of quote that
    // opened it.
    for (size_t at = tag.find(name); at != tag.npos; at = tag.find(name, at + 1)) {
        size_t quote = at + name.size() + 1;
        bool isWhole = at > 0 && std::isspace(static_cast<unsigned char>(tag[at - 1]));
        if (!isWhole || quote >= tag.size() || tag[quote - 1] != '=') continue;
        size_t end = tag.find(tag[quote], quote + 1);
        if (end != tag.npos) return tag.substr(quote + 1, end - quote - 1);
    }
    return {};
}

// Up to four numbers with blanks or single commas between them; those that are missing stay zero.
// The text is copied because strtof needs a terminating zero, which a view doesn't promise.
std::array<float, 4> Numbers(std::string_view text) {
    std::array<float, 4> numbers{};
    std::string copy(text);
    const char* at = copy.c_str();
    for (float& number : numbers) {
        char* end = nullptr;
        number = std::strtof(at, &end);
        at = *end == ',' ? end + 1 : end;
    }
    return numbers;
}

// The few colour names that are drawn as they should.
bool IsKnownColor(std::string_view value) {
    // With the hash sign, three digits make 4 characters and six make 7; a colour of eight digits
    // is reported.
    if (value.starts_with('#')) return value.size() == 4 || value.size() == 7;
    constexpr std::string_view known[] = {"none",   "black", "white",   "red",  "green", "blue",
                                          "yellow", "cyan",  "magenta", "grey", "gray",  "inherit"};
    return value.starts_with("rgb(") || value.starts_with("url(") ||
           std::find(std::begin(known), std::end(known), value) != std::end(known);
}

// Finds colours both as attributes and as style properties: from "fill: red;" it takes "red". In
// "fill-opacity" neither an equals sign nor a colon follows the name, so it is passed over.
void CheckColors(std::string_view svg, std::string_view file) {
    for (std::string_view name : {"fill", "stroke", "stop-color"})
        for (size_t at = svg.find(name); at != svg.npos; at = svg.find(name, at + 1)) {
            size_t start = at + name.size();
            bool isAttribute = svg.substr(start).starts_with("=\"");
            if (!isAttribute && !svg.substr(start).starts_with(":")) continue;
            start = svg.find_first_not_of(' ', start + (isAttribute ? 2 : 1));
            std::string_view value = svg.substr(start, svg.find_first_of("\";}", start) - start);
            if (!IsKnownColor(value)) Log::ContentError(file, fmt::format("the colour \"{}\" is drawn wrongly", value));
        }
}

void CheckGradients(std::string_view svg, std::string_view file) {
    // The blank behind the word keeps closing tags out, where a bracket follows.
    for (size_t at = svg.find("Gradient "); at != svg.npos; at = svg.find("Gradient ", at + 1)) {
        std::string_view tag = svg.substr(at, svg.find('>', at) - at);
        std::string_view id = Attribute(tag, "id");
        // A gradient that is used nowhere isn't reported: find gives npos then, which is never
        // less than a position.
        if (!id.empty() && svg.find(fmt::format("url(#{})", id)) < at)
            Log::ContentError(file, fmt::format("the gradient \"{}\" must stand before its use", id));
        if (Attribute(tag, "gradientUnits") == "userSpaceOnUse") continue;
        for (std::string_view end : {"x1", "y1", "x2", "y2", "cx", "cy", "r"}) {
            std::string_view value = Attribute(tag, end);
            if (!value.empty() && value != "0" && !value.ends_with('%'))
                Log::ContentError(file, fmt::format("the gradient \"{}\" must give {} in percent", id, end));
        }
    }
}

}

// Width and height count only when both are above zero. Otherwise the last two numbers of the
// viewBox do: "0 0 32 16" gives 32 by 16.
Vector2 SvgFile::Size(std::string_view svg) {
    std::string_view tag = RootTag(svg);
    Vector2 size{Numbers(Attribute(tag, "width"))[0], Numbers(Attribute(tag, "height"))[0]};
    if (size.x > 0 && size.y > 0) return size;
    auto box = Numbers(Attribute(tag, "viewBox"));
    return {box[2], box[3]};
}

// Of an attribute given twice the last one holds.
std::string SvgFile::Resized(std::string_view svg, int width, int height) {
    std::string_view tag = RootTag(svg);
    Vector2 size = Size(svg);
    std::string attributes = fmt::format(" width=\"{}\" height=\"{}\" preserveAspectRatio=\"none\"", width, height);
    // Without a viewBox a new width and height would change the canvas but not scale the drawing.
    // One of 24 by 12 gets "0 0 24 12" from its old size.
    if (Attribute(tag, "viewBox").empty()) attributes += fmt::format(" viewBox=\"0 0 {} {}\"", size.x, size.y);
    std::string result(svg);
    return result.insert(static_cast<size_t>(tag.data() + tag.size() - svg.data()), attributes);
}

void SvgFile::Check(std::string_view svg, std::string_view file) {
    constexpr std::string_view unsupported[] = {"<use",     "<clipPath", "<mask",        "<filter", "<text",
                                                "<pattern", "<image",    "currentColor", "rgba(",   "hsl("};
    for (std::string_view feature : unsupported)
        if (svg.find(feature) != svg.npos) Log::ContentError(file, fmt::format("{} is drawn wrongly", feature));
    CheckColors(svg, file);
    CheckGradients(svg, file);
}

}
