/*
 * Sends a record with many kinds of members through JsonHelper in both directions. Reading is
 * lenient about what is absent, unknown or repeated, but one value of the wrong kind makes the
 * whole text fail. Written text is compared character by character in the round trip, so the order
 * of members and the form of numbers count too.
 */
#include "OrbFramework/Module/TableMgr/JsonHelper.h"

#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <gtest/gtest.h>

using namespace OrbFramework;

namespace {

struct Stall : TableDataBase {
    std::string name;
    int64_t stock = 0;
    float discount = 0;
    bool isOpen = false;
    std::vector<int> days;
    std::vector<Article> goods;
    std::optional<Article> price;
    TextMap notes;
};
// Members are written in the order of this list, and the id from the base comes last.
BOOST_DESCRIBE_STRUCT(Stall, (TableDataBase), (name, stock, discount, isOpen, days, goods, price, notes))

const std::string fresh =
    R"({"name":"","stock":0,"discount":0,"isOpen":false,"days":[],"goods":[],"price":null,"notes":{},"id":0})";

TEST(JsonHelperTest, WritesAllMembersAndReadsThemBack) {
    // The numbers are chosen to show lost precision: 9007199254740993 is 2^53 + 1, which a double
    // cannot hold, 5000000000 needs more than 32 bits, and 0.1 must not come out with the extra
    // digits of a float widened to double. The notes stand as b before a, so the map has to keep
    // the order it was given.
    const std::string text =
        R"({"name":"\"灯\"\n","stock":9007199254740993,"discount":0.1,"isOpen":true,"days":[1,-2],)"
        R"("goods":[{"id":1,"count":5000000000},{"id":2,"count":0}],"price":{"id":103,"count":7},)"
        R"("notes":{"b":"2","a":"1"},"id":5})";
    auto stall = JsonHelper::Read<Stall>(text);
    ASSERT_TRUE(stall);
    EXPECT_EQ(stall->name, "\"灯\"\n");
    EXPECT_EQ(stall->goods[0].count, 5000000000);
    EXPECT_EQ(JsonHelper::Write(*stall), text);
    EXPECT_EQ(JsonHelper::Write(Stall()), fresh);
}

TEST(JsonHelperTest, ReadsWhatItKnowsAndSkipsTheRest) {
    // A repeated member replaces the earlier one as a whole: days ends as [3], not [1,2,3], and
    // the second price has id 0 because the 1 of the first does not carry over. Null is accepted
    // for texts, lists, maps and optional records, though not for numbers, as the next test shows.
    struct {
        const char *text, *member;  // what reads, and how the one member that differs from a fresh record is written
    } const cases[] = {
        {R"({})", ""},
        {R"({"id":3,"unknown":{"deep":[[1,{"id":9}],"x"]},"stock":4})", R"("stock":4)"},
        {R"({"ID":1,"\u0069d":2,"i\u0064":2,"stock":4})", R"("stock":4)"},
        {R"({"stock":1,"stock":2})", R"("stock":2)"},
        {R"({"days":[1,2],"days":[3]})", R"("days":[3])"},
        {R"({"price":{"count":3}})", R"("price":{"id":0,"count":3})"},
        {R"({"price":{"id":1},"price":{"count":2}})", R"("price":{"id":0,"count":2})"},
        {R"({"name":null,"days":null,"goods":null,"price":null,"notes":null})", ""},
        {R"({"notes":{"\u0061":"\u706f"}})", R"("notes":{"a":"灯"})"},
        {R"({"isOpen":true,"id":0})", R"("isOpen":true)"},
    };
    for (const auto& [text, member] : cases) {
        auto stall = JsonHelper::Read<Stall>(text);
        ASSERT_TRUE(stall) << text;
        EXPECT_NE(JsonHelper::Write(*stall).find(member), std::string::npos) << text;
    }
}

TEST(JsonHelperTest, RefusesTheWholeTextForOneWrongValue) {
    // The texts fail for different reasons: nothing to read, an unfinished object, something after
    // its end, a number out of range (3000000000 does not fit an int), a fraction for an int, or a
    // value of another kind. No conversion is tried, so "1" is not a number and 1 is not true.
    for (const char* text : {"", " ", "[]", "{", R"({"id":1}x)", R"({"id":"1"})", R"({"id":1.5})", R"({"id":null})",
                             R"({"id":3000000000})", R"({"name":1})", R"({"isOpen":1})", R"({"days":{}})",
                             R"({"days":["1"]})", R"({"price":[]})", R"({"goods":[1]})", R"({"notes":{"a":1}})"})
        EXPECT_FALSE(JsonHelper::Read<Stall>(text)) << text;

    std::string problem;
    JsonHelper::Read<std::vector<Stall>>("[\n{\"id\":1},\n{\"days\":7}]", &problem);
    EXPECT_EQ(problem, "line 3: \"days\" holds the wrong kind of value");
}

}
