/*
 * Reads the two text tables of the network log and checks the form of each line, the number of
 * lines and one known line in each.
 */
#include "Engine/Assets/Assets.h"
#include "Support/EngineTest.h"

#include <algorithm>
#include <set>
#include <sstream>

using NetworkTextsTest = EngineTest;

// A line is `id|...`; the network log refuses a text with an id that occurs twice.
TEST_F(NetworkTextsTest, NameEachIdOnce) {
    struct {
        const char *file, *line;
        size_t fields, lines;
    } cases[] = {{"Texts/cmd_config.txt", "4097|HeartRequest", 2, 706},
                 {"Texts/responseCode_config.txt", "6|StatusLessDiamond|Less Diamond", 3, 312}};
    for (const auto& c : cases) {
        auto text = Engine::Assets::ReadFile(c.file);
        ASSERT_TRUE(text) << c.file;
        std::set<int> ids;
        size_t found = 0;
        std::istringstream lines(*text);
        for (std::string line; std::getline(lines, line);) {
            // getline cuts at the line feed only, so the carriage return is still there and has to
            // go before the comparison.
            ASSERT_TRUE(line.ends_with('\r')) << line;
            line.pop_back();
            found += line == c.line;
            EXPECT_EQ(std::count(line.begin(), line.end(), '|') + 1, c.fields) << line;
            // stoi stops at the bar, so "4097|HeartRequest" gives 4097; a repeated id isn't
            // inserted and fails here.
            EXPECT_TRUE(ids.insert(std::stoi(line)).second) << line;
        }
        EXPECT_EQ(ids.size(), c.lines);
        EXPECT_EQ(found, 1) << c.line;
    }
}
