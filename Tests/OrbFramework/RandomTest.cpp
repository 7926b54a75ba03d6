/*
 * Checks the seeded generator against fixed numbers, and the weighted and the distinct draws,
 * whose outcome is random, by ranges, counts and sorted results.
 */
#include "OrbFramework/Util/RandomUtil.h"
#include "OrbFramework/Util/SimpleRandom.h"
#include "Support/EngineTest.h"

using namespace OrbFramework;

class RandomUtilTest : public EngineTest {};

TEST(SimpleRandom, RepeatsItsSequence) {
    SimpleRandom random(0);
    EXPECT_EQ(random.Next(), 1013904223u);
    EXPECT_EQ(random.Next(), 1196435762u);
    // A range of one number is answered without a draw, so Previous still holds the second number.
    EXPECT_EQ(random.Next(5, 5), 5);
    EXPECT_EQ(random.Previous, 1196435762u) << "nothing was drawn";
    for (int i = 0; i < 1000; i++) {
        int drawn = random.Next(0, 9);
        EXPECT_TRUE(drawn >= 0 && drawn <= 9);
    }
}

TEST_F(RandomUtilTest, PicksByWeight) {
    const int one[] = {0, 5, 0}, none[] = {0, 0}, mixed[] = {1, 3};
    EXPECT_EQ(RandomUtil::RouletteAlogrithm(none), 0);
    int second = 0;
    for (int i = 0; i < 1000; i++) {
        EXPECT_EQ(RandomUtil::RouletteAlogrithm(one), 1);
        second += RandomUtil::RouletteAlogrithm(mixed);
    }
    // Weights 1 and 3 give index 1 a chance of 3/4, so about 750 of 1000 draws; 60 is more than
    // four standard deviations of 13.7.
    EXPECT_NEAR(second, 750, 60);
}

TEST_F(RandomUtilTest, DrawsDifferentNumbers) {
    auto drawn = RandomUtil::GetRandomInRange(1, 5, 5);
    ASSERT_TRUE(drawn);
    std::sort(drawn->begin(), drawn->end());
    EXPECT_EQ(*drawn, (std::vector<int>{1, 2, 3, 4, 5}));
    EXPECT_FALSE(RandomUtil::GetRandomInRange(1, 5, 6));
    EXPECT_FALSE(RandomUtil::GetRandomInRange(3, 3, 1));
}
