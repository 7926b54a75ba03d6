/*
 * Checks which text each placeholder and number pattern produces, and that malformed placeholders
 * stay in the output.
 */
#include "OrbFramework/Util/Format.h"

#include <gtest/gtest.h>

using namespace OrbFramework;

TEST(Format, FillsPlaceholdersAsTheyAsk) {
    EXPECT_EQ(Format("{0}/{1} {{x}} {0}", 3, "four"), "3/four {x} 3");
    // 2.675 must round up although its nearest double lies slightly below it, and -0.4 must round
    // to 0 without a sign. D04 pads the digits alone, so -42 becomes -0042.
    struct {
        const char* pattern;
        FormatArgument value;
        const char* text;
    } cases[] = {
        {"{0}", 0.1f, "0.1"},          {"{0}", 1e10, "10000000000"}, {"{0}", int64_t{-5}, "-5"},
        {"{0:0.00}", 2.675, "2.68"},   {"{0:0.0}", 12, "12.0"},      {"{0:0}", 2.5f, "3"},
        {"{0:0}", -0.4f, "0"},         {"{0:0.#}", 2.0f, "2"},       {"{0:00}", 7, "07"},
        {"{0:D04}", -42, "-0042"},     {"{0:D2}", 123, "123"},       {"{0:F2}", 16777216.f, "16777216.00"},
        {"{0:F7}", 0.1f, "0.1000000"}, {"{0:x4}", 255, "00ff"},      {"{0:x4}", -1, "ffffffff"},
        {"{0:0.00}", "text", "text"},  {"{0:what}", 5, "5"},
    };
    for (const auto& c : cases) EXPECT_EQ(FormatList(c.pattern, {&c.value, 1}), c.text) << c.pattern;
}

TEST(Format, LeavesWrongPlaceholdersStanding) {
    // Only argument 0 exists, so {1} is out of range and stays too.
    for (const char* text : {"{1}", "{", "}", "{x}", "{-1}", "{0", "{99999999999}", "{}"})
        EXPECT_EQ(Format(text, 1), text);
    EXPECT_EQ(Format("{0:D99999999}", 1), "1");
}
