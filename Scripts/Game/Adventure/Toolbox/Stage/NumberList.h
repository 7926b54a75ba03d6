#pragma once

#include <string_view>
#include <vector>

namespace Game {

// "3,0,12"; what is no number counts as 0. "None" is an empty list.
std::vector<int> ReadNumberList(std::string_view text);

}
