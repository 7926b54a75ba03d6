#include "Engine/Scene/Layers.h"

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

}
