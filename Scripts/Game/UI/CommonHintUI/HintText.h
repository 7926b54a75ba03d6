#pragma once

#include <string>
#include <variant>

namespace Game {

// What a label of the hint dialog shows: a text of the text table, by its id, or a text as it is.
using HintText = std::variant<int, std::string>;

}
