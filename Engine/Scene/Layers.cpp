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
    static const std::string none;
    return index >= 0 && index < static_cast<int>(names.size()) ? names[static_cast<size_t>(index)] : none;
}

void LoadLayers() {
    constexpr std::string_view file = "Project.json";
    auto text = Assets::ReadFile(file);
    if (!text) return Log::ContentError(file, "is missing");
    auto content = ParseJson(*text, file);
    if (!content) return;
    std::map<std::string, std::vector<std::string>> lists;
    ReadContext context(file);
    ReadValue(*content, lists, context);
    layers.Set(lists["layers"]);
    sortingLayers.Set(lists["sortingLayers"]);
}

}
