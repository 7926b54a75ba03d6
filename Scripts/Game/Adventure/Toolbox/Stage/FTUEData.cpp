/*
 * Builds one tutorial bubble from the words of a line. Words 1 to 5 are read without a check of
 * the count, while words 6 to 8 are optional and leave a default when they are absent.
 */
#include "Scripts/Game/Adventure/Toolbox/Stage/FTUEData.h"

#include "Scripts/Game/Adventure/Toolbox/Stage/NumberList.h"

namespace Game {

static std::vector<Point> ReadPoints(std::string_view text) {
    std::vector<Point> points;
    std::vector<int> numbers = ReadNumberList(text);
    // Numbers go in pairs, and a last one without a partner is dropped: "3,0,12" gives just (3,
    // 0).
    for (size_t i = 0; i + 1 < numbers.size(); i += 2) points.emplace_back(numbers[i], numbers[i + 1]);
    return points;
}

FTUEData::FTUEData(const std::vector<std::string_view>& words)
    : headImage(words[1]), dialog(words[2]), pic(words.size() > 6 ? words[6] : "None"),
      highLightPosList(ReadPoints(words[5])) {
    if (auto points = ReadPoints(words[3]); !points.empty()) from = points[0];
    if (auto points = ReadPoints(words[4]); !points.empty()) to = points[0];
    if (words.size() > 7) {
        std::string_view mode = words[7];  // 0 the blocks, 1 what is around them, 2 both
        bHighLightBackground = mode == "1" || mode == "2";
        bHighLightBlock = mode == "0" || mode == "2";
    }
    if (words.size() < 9) return;
    // Not a place on the board: the pair only carries two separate settings.
    if (auto places = ReadPoints(words[8]); !places.empty()) dialogPos = places[0].x, picturePos = places[0].y;
}

}
