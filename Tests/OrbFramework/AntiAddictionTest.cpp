/*
 * Checks when a player may play, by birthday, holiday and hour, and which identity numbers and
 * names are accepted. Initialize decides on entry; Update, called in each frame, refuses a minor
 * whose time runs out during play. The tests move the clock and the list of holidays, and the
 * fixture counts the refusals.
 */
#include "OrbFramework/Module/AntiAddiction/OrbAntiAddictionMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Support/EngineTest.h"

using namespace OrbFramework;
using Minors = OrbAntiAddictionMgr;

// The clock stands at noon of 2026-01-01.
class AntiAddictionTest : public EngineTest {
protected:
    AntiAddictionTest() {
        TimerMgr::ResetSeverTimestamp(Engine::Clock::UtcMilliseconds());
        // Reads the member at the time of the call, so a test can replace the list in between.
        Minors::HolidayProvider = [this] { return holidays; };
        Minors::Event_GameDisableTime.Add([this] { refused++; });
    }
    std::vector<std::string> holidays{"2026-01-01"};
    int refused = 0;
};

TEST_F(AntiAddictionTest, MinorsPlayOnHolidaysInTheirHour) {
    EXPECT_TRUE(Minors::Initialize(false, false, false, ""));  // nobody knows the age
    // Turns 18 tomorrow and is refused at noon even on a holiday; the birthday below makes 18
    // today.
    EXPECT_FALSE(Minors::Initialize(false, true, false, "20080102"));
    EXPECT_EQ(Minors::GetGeneration(), Generation::Juvenile);
    EXPECT_TRUE(Minors::Initialize(true, true, false, "20080101"));
    EXPECT_EQ(Minors::GetGeneration(), Generation::Adults);

    clock->Step(8.5 * 3600);  // 20:30
    EXPECT_TRUE(Minors::Initialize(false, true, false, "20150601"));
    EXPECT_FALSE(Minors::Initialize(true, true, false, "20150601"));
    // Admits the player again after the refusal above, so that playOn starts from a running game.
    EXPECT_TRUE(Minors::Initialize(false, true, false, "20150601"));
    auto playOn = [this] {
        refused = 0;
        for (int i = 0; i < 60; i++) {
            RunFrame();
            Minors::Update();
        }
        return refused;
    };
    EXPECT_EQ(playOn(), 0);
    // From 20:30 to 21:00, when the hour ends. The 60 frames bring one refusal, not one per frame.
    clock->Step(1800);
    EXPECT_EQ(playOn(), 1);

    // 20:30 of the next day, which isn't in the list yet.
    clock->Step(23.5 * 3600);
    EXPECT_FALSE(Minors::Initialize(false, true, false, "20150601")) << "yesterday's holiday is over";

    holidays = {"2026-01-02"};
    EXPECT_TRUE(Minors::Initialize(false, true, false, "20150601"));
    clock->Step(24 * 3600);
    EXPECT_EQ(playOn(), 1) << "it's the right hour, but another day";
}

TEST_F(AntiAddictionTest, ChecksNumbersAndNames) {
    EXPECT_TRUE(Minors::VerifyIDCard("11010519491231002X"));
    EXPECT_TRUE(Minors::VerifyIDCard("11010519491231002x"));
    // A wrong check character, an X before the last place, and a number one character short.
    for (const char* wrong : {"", "110105194912310021", "1101051949123100X2", "11010519491231002"})
        EXPECT_FALSE(Minors::VerifyIDCard(wrong)) << wrong;
    for (const char* name : {"张三", "买买提·艾力"}) EXPECT_TRUE(Minors::VerifyName(name)) << name;
    // The dot may stand between two characters, but not at an end or twice in a row, and Latin
    // letters are refused.
    for (const char* name : {"", "张三·", "·张三", "张··三", "张a"}) EXPECT_FALSE(Minors::VerifyName(name)) << name;
}
