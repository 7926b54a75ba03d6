/*
 * Loads the two name lists of the project and turns sorting layer names into indexes. A
 * SortingLayer keeps only its index, so the lists must be set before one is made from a name.
 */
#include "Engine/Scene/Layers.h"

#include "Engine/Assets/Assets.h"
#include "Engine/Core/Log.h"

#include <algorithm>

namespace Engine {

int NameList::Find(std::string_view name) const {
    auto found = std::find(names.begin(), names.end(), name);
    return found == names.end() ? -1 : static_cast<int>(found - names.begin());
}

const std::string& NameList::Name(int index) const {
    // The result is a reference, so the name for an index out of range must outlive the call.
    static const std::string none;
    return index >= 0 && index < static_cast<int>(names.size()) ? names[static_cast<size_t>(index)] : none;
}

// A name that the project doesn't list sorts as the first.
SortingLayer::SortingLayer(std::string_view name) : index(name.empty() ? -1 : std::max(0, sortingLayers.Find(name))) {}

void ReadValue(const json::value& value, SortingLayer& out, ReadContext& context) {
    std::string name;
    ReadValue(value, name, context);
    out = SortingLayer(name);
    // The value is already set to the first layer here; the problem is only reported. No name at
    // all is allowed and leaves the layer without its own.
    if (!name.empty() && sortingLayers.Find(name) < 0)
        context.Problem("names an unknown sorting layer \"" + name + "\"");
}

void LoadLayers() {
    constexpr std::string_view file = "Project.json";
    auto text = Assets::ReadFile(file);
    // Both early returns leave the lists as they were.
    if (!text) return Log::ContentError(file, "is missing");
    auto content = ParseJson(*text, file);
    if (!content) return;
    std::map<std::string, std::vector<std::string>> lists;
    ReadContext context(file);
    ReadValue(*content, lists, context);
    // A list that the file leaves out becomes empty.
    layers.Set(lists["layers"]);
    sortingLayers.Set(lists["sortingLayers"]);
}

}
