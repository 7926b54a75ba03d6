#pragma once

#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

namespace Game {

// One line of a play script, split into words. Blanks inside a word need quotes: hold "Dropdown List/Item" 2. The last
// word that a command takes may do without: it takes the rest of the line.
struct PlayCommand {
    int line = 0;
    std::string text;  // the line as it stands
    std::string name;
    std::vector<std::string> words;
};

// Throws std::invalid_argument, naming the line, for what is no command or lacks words. "#" begins a comment line.
std::vector<PlayCommand> ParsePlayScript(std::string_view script);

}
