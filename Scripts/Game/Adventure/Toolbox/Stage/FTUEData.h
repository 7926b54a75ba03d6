#pragma once

#include "Scripts/Game/Adventure/Point.h"

#include <string_view>
#include <vector>

namespace Game {

// One speech bubble of a stage's tutorial, with what it points out on the board.
struct FTUEData {
    std::string headImage, dialog, pic;
    Point from{Point::UnAvailableX, 0}, to{Point::UnAvailableX, 0};  // the swap that it asks for
    bool bHighLightBackground = false, bHighLightBlock = true;
    std::vector<Point> highLightPosList;
    int dialogPos = 0, picturePos = 9;

    FTUEData() = default;
    // The words of a line, at least six; the first is the number of its step.
    explicit FTUEData(const std::vector<std::string_view>& words);
};

}
