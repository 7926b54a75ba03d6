#pragma once

#include <string_view>
#include <vector>

namespace Engine {

// One name in the path of a widget, with the neighbour that is meant: "Item[2]" is the third active one of this name.
struct PathStep {
    std::string_view name;
    int index = -1;  // any
};

// "Shop/List/Item[2]/Buy": the steps point into the text.
std::vector<PathStep> SplitPath(std::string_view path);

}
