/*
 * Cuts a path at its slashes and reads an index in brackets off each name, without copying text,
 * so the path must outlive the steps.
 */
#include "Engine/Scene/Path.h"

#include <algorithm>
#include <charconv>

namespace Engine {

static PathStep ReadStep(std::string_view text) {
    size_t bracket = text.rfind('[');
    if (bracket == text.npos || bracket == 0 || !text.ends_with(']')) return {text};
    const char* end = text.data() + text.size() - 1;
    int index = 0;
    // The number must reach up to the bracket: "Item[2x]" stays a plain name.
    if (std::from_chars(text.data() + bracket + 1, end, index).ptr != end) return {text};
    return {text.substr(0, bracket), index};
}

std::vector<PathStep> SplitPath(std::string_view path) {
    std::vector<PathStep> steps;
    while (!path.empty()) {
        std::string_view name = path.substr(0, path.find('/'));
        // The last name has no slash after it, hence the limit.
        path.remove_prefix(std::min(name.size() + 1, path.size()));
        steps.push_back(ReadStep(name));
    }
    return steps;
}

}
