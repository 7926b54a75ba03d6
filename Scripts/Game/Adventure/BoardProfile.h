#pragma once

#include <string>
#include <string_view>

namespace Game {

// What the board and its chest bar keep on the device between two starts, for each account.
class BoardProfile {
public:
    static std::string LoadMapGridData();
    static void SaveMapGridData(std::string_view text);
    static int LoadGridMapBoxProgress();
    static void SaveGridMapBoxProgress(int value);
    static int LoadGridMapBoxStageCount();
    static void SaveGridMapBoxStageCount(int value);
};

}
