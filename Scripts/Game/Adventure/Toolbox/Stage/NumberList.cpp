/*
 * Splits text at its commas and parses the pieces in order; one that fails still adds an entry, so
 * it isn't dropped from the list.
 */
#include "Scripts/Game/Adventure/Toolbox/Stage/NumberList.h"

#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/Text.h"

namespace Game {

std::vector<int> ReadNumberList(std::string_view text) {
    std::vector<int> numbers;
    if (text == "None") return numbers;
    for (std::string_view number : OrbFramework::SplitWords(text, ","))
        numbers.push_back(OrbFramework::ParseNumber<int>(number).value_or(0));
    return numbers;
}

}
