/*
 * Checks how times, counts, sizes, versions, colours and typed characters are turned into texts or
 * judged. Texts from the table are replaced by rows that show their own number and their
 * arguments, so an expectation tells which row was chosen and what was put into it. Most tests are
 * pairs of input and result, chosen around the limits where the form changes.
 */
#include "OrbFramework/Util/ComText.h"

#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "OrbFramework/Util/ColorUtil.h"
#include "OrbFramework/Util/Format.h"
#include "Support/EngineTest.h"

using namespace OrbFramework;
using C = ComText;

class ComTextTest : public EngineTest {
protected:
    // Shows which text was asked for, and with what.
    ComTextTest() {
        // Row 7 reads "7({0},{1},{2},{3})". A result of "7(1,0,{2},{3})" therefore means that text
        // 7 got the two arguments 1 and 0, and the places left open stay visible.
        std::string rows;
        for (int i = 1; i <= 22; i++)
            rows += Format(R"row({0}{{"id": {1}, "dataDic": {{"CN": "{2}({{0}},{{1}},{{2}},{{3}})"}}}})row",
                           i > 1 ? "," : "[", 200010000 + i, i);
        // The rows are captured by copy, because the local string is gone when the table is
        // loaded. The closing bracket is added here.
        TextTableMgr::Event_OnLoadOneTableData.Add([rows](const std::string&) { return rows + "]"; });
        std::string languages = R"([{"id": 101, "name": "CN"}])";
        TableDataMgr::Event_OnLoadOneTableData.Add([languages](const std::string&) { return languages; });
    }
};

TEST_F(ComTextTest, CountdownsShowTheirLeadingParts) {
    // 90061 seconds are one day, one hour, one minute and one second, so each part shows as 1.
    // 59.9996 is rounded before it is split, which gives 01:00 and not 00:60. The short form
    // changes from hours and minutes to days at 259200, exactly three days.
    struct {
        std::string (*convert)(float);
        // Whole numbers of this size are exact in a float, so neighbours such as 259199 and 259200
        // stay apart.
        float seconds;
        const char* text;
    } cases[] = {
        {C::ConvertSecondsToCountdown_Colon, 59.9996f, "01:00"},
        {C::ConvertSecondsToCountdown_Colon, 3599, "59:59"},
        {C::ConvertSecondsToCountdown_Colon, 3600, "01:00:00"},
        {C::ConvertSecondsToCountdown_Colon, 90061, "01:01:01:01"},
        {C::ConvertSecondsToCountdown_Colon, -1, "00:00"},
        {C::ConvertSecondsToCountdown_Colon2, 90061, "22(01,{1},{2},{3}) 01:01:01"},
        {C::ConvertSencondsToCountdown_LongTime, 90061, "1(1,1,1,1)"},
        {C::ConvertSencondsToCountdown_LongTime, 61, "3(1,1,{2},{3})"},
        {C::ConvertSecondsToCountdown_ShortTime, 59, "8(59,{1},{2},{3})"},
        {C::ConvertSecondsToCountdown_ShortTime, 60, "7(1,0,{2},{3})"},
        {C::ConvertSecondsToCountdown_ShortTime, 259199, "6(71,59,{2},{3})"},
        {C::ConvertSecondsToCountdown_ShortTime, 259200, "5(3,{1},{2},{3})"},
        {C::ConvertSencondsToString_TimeInterval, 86400, "16(1,{1},{2},{3})"},
        {C::ConvertSencondsToString_TimeInterval, 86460, "15(1,0,{2},{3})"},
        {C::ConvertSencondsToString_TimeInterval, 3600, "18(1,{1},{2},{3})"},
        {C::ConvertSencondsToString_TimeInterval, 120, "20(2,{1},{2},{3})"},
        {C::ConvertSencondsToString_TimeInterval, 30, "21(30,{1},{2},{3})"},
        {C::ConvertSecondsToString_TimeSince, 104400, "13(5,{1},{2},{3})"},
        {C::ConvertSecondsToString_TimeSince, 100, "9({0},{1},{2},{3})"},
    };
    for (const auto& c : cases) EXPECT_EQ(c.convert(c.seconds), c.text);
}

TEST_F(ComTextTest, LargeNumbersAreShort) {
    // Up to 99999 the number is written out; from 100000 on it is shortened to one decimal, so
    // 123456 gives 123.5K. An exact million has no decimal, while one more makes it 1.0M.
    std::pair<float, const char*> counts[] = {
        {99999, "99999"},  {1.5f, "1.5"},    {100000, "100.0K"}, {123456, "123.5K"}, {1e6f, "1M"},
        {1000001, "1.0M"}, {2.5e6f, "2.5M"}, {2e9f, "2B"},       {3e9f, "3.0B"},     {1e12f, "999B+"}};
    for (auto [count, text] : counts) EXPECT_EQ(C::ConvertIntToString_K(count), text);
    // The unit is chosen before rounding: 9999999 is still counted in millions, 9.999999 of them,
    // and so becomes 10.0百万.
    std::pair<int64_t, const char*> chinese[] = {
        {999, "999"}, {1000, "1.0千"}, {12345, "1.2万"}, {9999999, "10.0百万"}, {123456789, "1.2亿"}};
    for (auto [count, text] : chinese) EXPECT_EQ(C::ConvertIntToString_K2(count), text);
    // Units are steps of 1024, so 1536 bytes are 1.50KB. The last size is beyond 32 bits, hence
    // the int64_t before the shift.
    std::pair<int64_t, const char*> sizes[] = {
        {1023, "1023B"}, {1536, "1.50KB"}, {1 << 20, "1.00MB"}, {int64_t{5} << 29, "2.50GB"}};
    for (auto [size, text] : sizes) EXPECT_EQ(C::ConvertBytesToKB(size), text);
    EXPECT_EQ(C::ConvertIntToString_Space(-1234567), "-1 234 567");
}

TEST_F(ComTextTest, InputIsLimitedInBytesAndCharacters) {
    // Eleven of the twelve bytes are used. 火 needs more than the one that is left, while the a
    // below just fits. A result of 0 means the character is refused.
    EXPECT_EQ(C::OnValidateInput("12345678901", 0, U'火', 12, false), 0u);
    EXPECT_EQ(C::OnValidateInput("12345678901", 0, U'a', 12, true), U'a');
    EXPECT_EQ(C::OnValidateInput("", 0, U'@', 12, true), 0u);
    EXPECT_EQ(C::OnValidateInput("", 0, U'#', 12, true), U'#');
    EXPECT_EQ(C::OnChatValidateInput("", 0, U'\n'), 0u);
    // The Roman numeral is a single Unicode character and counts as a number; a word for a number
    // doesn't.
    EXPECT_TRUE(C::IsNumber("第Ⅳ"));
    EXPECT_FALSE(C::IsNumber("four"));
}

TEST_F(ComTextTest, VersionsCompareByNumber) {
    // As text 1.10.0 would come before 1.9.9; here 10 is compared with 9. The words around the
    // version are skipped.
    EXPECT_EQ(C::CompareVersion("1.10.0", "build 1.9.9-beta"), 1);
    EXPECT_EQ(C::CompareVersion("1.2.3", "1.2.3"), 0);
    // A version needs three parts. With two the answer is -1 and the text is logged.
    EXPECT_EQ(C::CompareVersion("1.2", "1.2.0"), -1);
    EXPECT_EQ(CountLogged("版本不符合格式：1.2"), 1);
}

TEST_F(ComTextTest, ColoursAreFoundInTexts) {
    Engine::Color red{227 / 255.f, 87 / 255.f, 77 / 255.f, 1};
    // E3, 57 and 4D are 227, 87 and 77. Without a fourth pair alpha is 1, and five digits are too
    // few, which gives opaque black.
    EXPECT_EQ(ColorUtil::ParseHexString("zzE3574Dzz"), red);
    EXPECT_EQ(ColorUtil::ParseHexString("#E3574D00").a, 0);
    EXPECT_EQ(ColorUtil::ParseHexString("12345"), (Engine::Color{0, 0, 0, 1}));
    EXPECT_EQ(C::HexToRgb("#E3574D"), red);
    EXPECT_THROW(C::HexToRgb("E357"), std::invalid_argument);
    EXPECT_EQ(C::GetEntryColor(9), Engine::Color());
}
