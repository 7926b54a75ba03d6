/*
 * Plays the screens that upgrade heroes, show their skills and put them on the seats of the wall.
 * Most tests change the player's records, act through buttons or touches, and then compare the
 * records with what the screens show. Seats gives the arrangement as the records have it and
 * checks on the way that they agree with each other, so a test that calls it also proves that no
 * seat is held twice. Waiting heroes and the chosen seat are kept by the model between screens,
 * which is why one screen's click can change what the next one does.
 */
#include "Engine/Animation/SkeletonView.h"
#include "Engine/Input/Input.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/UI/HeroUI/HeroChooseUICtrl.h"
#include "Scripts/Game/UI/HeroUI/HeroInfoUICtrl.h"
#include "Scripts/Game/UI/HeroUI/HeroSkillItem.h"
#include "Scripts/Game/UI/HeroUI/HeroStand.h"
#include "Scripts/Support/ScreenTest.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace Game;
using namespace OrbFramework;

namespace {

// A new player has the heroes 5001 to 5003 on three of four seats.
class HeroScreensTest : public ScreenTest {
protected:
    // A reference to the model's own record: what a test sets on it is what the screens see.
    static HeroModel::HeroData& Hero(int id) { return HeroModel::GetHeroDataById(id); }
    // The second argument is the occasion the screen is opened for, and it decides which buttons
    // appear; see ButtonsFitTheHeroAndTheOccasion.
    static void ShowHero(int id, int lineUp = 1) { HeroInfoUICtrl::Show(Hero(id), lineUp); }
    // Asks for a seat as a player does. Which one the hero gets, or whether he has to wait, is
    // left to the game.
    static void Seat(int id) {
        ShowHero(id);
        Click("HeroInfoUI", "battleBtn");
    }
    // Hero ids by seat, as the records say.
    static std::map<int, int> Seats() {
        std::map<int, int> seats;
        // Counted apart from the map, which would silently keep only one of two heroes with the
        // same seat: three seated heroes on two seats give a map of 2 and a count of 3.
        int seated = 0;
        for (const auto& hero : HeroModel::heroDatas())
            if (hero.battle() != 0) seats[hero.battle()] = hero.templateid(), seated++;
        EXPECT_EQ(std::ssize(seats), seated) << "two heroes on one seat";
        // The lookup by seat has to name the same hero as the list of records.
        for (const auto& [seat, id] : seats) EXPECT_EQ(HeroModel::GetHeroDataBySeat(seat)->templateid(), id);
        return seats;
    }
    static int64_t Power() { return Amount(gameNetworkData::playerBattleScore); }
};

}

TEST_F(HeroScreensTest, AHeldButtonUpgradesUntilItIsReleased) {
    // Plenty of both costs, so that only the finger decides when the upgrades stop.
    Hero(5001).set_pieces(50);
    PlayerModel::SetPlayerAttribute(gameNetworkData::Meat, 5000);
    ShowHero(5001);
    // What the player's power holds besides this hero. If power is 300 and the hero's part 100,
    // this is 200, and it stays 200 when both grow by 30.
    const int64_t gain = Power() - Hero(5001).battlescore();
    // The button's place is read after the screen has settled, or the touch could miss it.
    Run(1);
    const Vector2 button =
        UIMgr::UICamera()->WorldToScreen(Find("HeroInfoUI", "upgradeBtn").transform.WorldRect().Center());
    Input::Touch(0, TouchPhase::Began, button);
    // One level comes in the first stretch and two in the shorter second one.
    Run(1.25);
    EXPECT_EQ(Hero(5001).lv(), 2);
    Run(1.1);
    EXPECT_EQ(Hero(5001).lv(), 4);
    EXPECT_EQ(TextOf("HeroInfoUI", "heroLevelText"), "4");
    Input::Touch(0, TouchPhase::Ended, button);
    Run(2);
    EXPECT_EQ(Hero(5001).lv(), 4) << "letting go is no click";
    EXPECT_EQ(Power() - Hero(5001).battlescore(), gain) << "a seated hero's growth counts";
}

TEST_F(HeroScreensTest, WhoCantPayLearnsWhereToGetMore) {
    ShowHero(5001);
    Click("HeroInfoUI", "upgradeBtn");
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::tooFewPieces));
    EXPECT_TRUE(UIMgr::IsOpen("CommonHintUI"));
    // Closed so that finding it open again below proves the second refusal.
    UIMgr::HideUI("CommonHintUI");

    // One piece is enough for this level, which leaves the buns as the only thing missing.
    Hero(5001).set_pieces(1);
    PlayerModel::SetPlayerAttribute(gameNetworkData::Meat, 29);
    Click("HeroInfoUI", "upgradeBtn");
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::tooFewBuns));
    EXPECT_TRUE(UIMgr::IsOpen("CommonHintUI"));
    // A refusal takes nothing, not even the part of the price that was there.
    EXPECT_EQ(Hero(5001).lv(), 1);
    EXPECT_EQ(Hero(5001).pieces(), 1);
}

TEST_F(HeroScreensTest, AHeroNeverTakesASeatThatIsTaken) {
    PlayerModel::AddRewards({{5004, 1}, {5005, 1}});
    // Seat 2 belongs to 5002, so the choice can't be honoured and 5004 goes to the free seat 4.
    HeroModel::CurrentSeat = 2;  // the player looked at the hero who sits there
    Seat(5004);
    EXPECT_EQ(Seats(), (std::map<int, int>{{1, 5001}, {2, 5002}, {3, 5003}, {4, 5004}}));

    HeroModel::CurrentSeat = 2;
    // All four seats are taken now: the hero has to wait, and the dialog asks who makes room.
    Seat(5005);
    EXPECT_TRUE(UIMgr::IsOpen("ReplaceHeroUI"));
    EXPECT_EQ(toast, "") << "the dialog says why";
    EXPECT_EQ(Seats().size(), 4u);
}

TEST_F(HeroScreensTest, WhoRestsMakesRoomForTheWaitingHero) {
    PlayerModel::AddRewards({{5004, 1}, {5005, 1}});
    Seat(5004);
    // No seat is left for 5005, so he is the one who waits while the dialog is open.
    Seat(5005);
    EXPECT_TRUE(TextOf("ReplaceHeroUI", "battleHeroCountTxt").ends_with("4/4"));
    // Items count from 0 here: item 3 is the fourth seat, and item 4 would be a fifth that isn't
    // open yet.
    EXPECT_TRUE(IsShown("ReplaceHeroUI", "heroStandItem_3"));
    EXPECT_FALSE(IsShown("ReplaceHeroUI", "heroStandItem_4"));

    // Item 1 is seat 2, where 5002 sits. His rest gives exactly that seat to 5005.
    Click("ReplaceHeroUI", "heroStandItem_1/selfBtn");
    EXPECT_EQ(TextOf("HeroInfoUI", "restBtnText"), L10Mgr::GetText(Texts::swapHero)) << "not just: withdraw";
    Click("HeroInfoUI", "restBtn");
    EXPECT_EQ(Seats(), (std::map<int, int>{{1, 5001}, {2, 5005}, {3, 5003}, {4, 5004}}));
    EXPECT_FALSE(UIMgr::IsOpen("ReplaceHeroUI"));
    EXPECT_FALSE(UIMgr::IsOpen("HeroInfoUI"));

    // With the swap done, a second rest must only empty the seat and not call 5005 again.
    ShowHero(5001);
    Click("HeroInfoUI", "restBtn");
    EXPECT_EQ(Seats(), (std::map<int, int>{{2, 5005}, {3, 5003}, {4, 5004}})) << "nobody waits any more";
}

TEST_F(HeroScreensTest, TheLastHeroStays) {
    // The first two leave; the third is refused because the wall would stand empty.
    for (int id : {5001, 5002, 5003}) {
        ShowHero(id);
        Click("HeroInfoUI", "restBtn");
    }
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::lastHeroStays));
    EXPECT_EQ(Seats(), (std::map<int, int>{{3, 5003}}));
}

TEST_F(HeroScreensTest, ButtonsFitTheHeroAndTheOccasion) {
    struct {
        int id, lineUp;
        // Names in the order in which the loop below asks for them, each followed by a space, so
        // the order and the last space matter.
        std::string shown;
    } const cases[] = {{5001, 1, "restBtn upgradeBtn cost heroLevelSlider ArrowsIcon "},
                       {5001, 2, "battleBtn upgradeBtn cost heroLevelSlider ArrowsIcon "},
                       {5009, 1, "getBtn heroLevelSlider ArrowsIcon "},
                       {5009, -2, "heorAbout heroLevelSlider "},
                       {5009, 0, "heorAbout "}};
    for (const auto& [id, lineUp, expected] : cases) {
        ShowHero(id, lineUp);
        std::string shown;
        for (const char* part :
             {"getBtn", "battleBtn", "restBtn", "upgradeBtn", "cost", "heorAbout", "heroLevelSlider", "ArrowsIcon"})
            if (IsShown("HeroInfoUI", part)) shown += part + std::string(" ");
        EXPECT_EQ(shown, expected) << id << " in " << lineUp;
        // Each case starts from a closed screen, so nothing shown for the one before can stay.
        UIMgr::HideUI("HeroInfoUI");
    }
}

TEST_F(HeroScreensTest, SkillsWinStarsOnTheLevelsThatNameThem) {
    // A small table in place of the real one: levels 3 and 5 name skill 2 and level 4 names skill
    // 1. The skill under test is the second, so its stars are the rows up to the hero's level that
    // name 2; level 4 still gives 1 and level 5 gives 2.
    BeginWith("HeroGrowUpTableData", R"([
        {"id": 1, "upgradePiecesCost": 1}, {"id": 2, "upgradePiecesCost": 1}, {"id": 3, "skillUpgrade": 2},
        {"id": 4, "skillUpgrade": 1}, {"id": 5, "skillUpgrade": 2}])");
    auto* skill = ResMgr::Load<Template>("HeroSkillItem");
    auto* item = Scene::Instantiate(skill->Root())->Get<HeroSkillItem>();
    // A value no skill reports, so a click that raises nothing isn't taken for 0 stars.
    int stars = -1;
    item->Event_OnSkillBtnClick.Add([&](int, int value) { stars = value; });
    for (const auto& [level, expected] : {std::pair(0, 0), {2, 0}, {3, 1}, {4, 1}, {5, 2}}) {
        item->SetSkill(500121, level);
        item->Owner().Get<Button>()->Click();
        EXPECT_EQ(stars, expected) << "level " << level;
    }
}

TEST_F(HeroScreensTest, TheListFollowsWhatHappensToHeroes) {
    // A fourth hero for three taken seats: a free seat and someone to fill it are what the red dot
    // tells of.
    PlayerModel::AddRewards({{5009, 1}});
    HeroChooseUICtrl::Show();
    auto& screen = *HeroChooseUICtrl::Instance;
    EXPECT_TRUE(TextOf("HeroChooseUI", "heroStandText").ends_with("3/4"));
    EXPECT_FALSE(screen.GetHeroStandItem(5)->Owner().IsActive());
    EXPECT_TRUE(IsShown("HeroChooseUI", "hasSeatRedDot"));

    Click("HeroChooseUI", "heroBattleBtn");
    EXPECT_EQ(Seats().size(), 4u);
    EXPECT_TRUE(TextOf("HeroChooseUI", "heroStandText").ends_with("4/4"));
    EXPECT_TRUE(screen.GetHeroStandItem(4)->IsBattle());
    EXPECT_FALSE(IsShown("HeroChooseUI", "hasSeatRedDot"));

    // Held while the screen is hidden and shown again, so the test counts on the same list being
    // there afterwards.
    auto* list = screen.Owner().FindDescendant("heroScrollView")->Get<ScrollRect>();
    // 0 is the far end of the list and 1 its beginning.
    list->SetVerticalPosition(0);
    UIMgr::HideUI("HeroChooseUI");
    UIMgr::ShowUI("HeroChooseUI", {1});
    Run(.1);
    EXPECT_NEAR(list->NormalizedPosition().y, 1, 1e-4) << "the list begins with those on the wall";
}

TEST_F(HeroScreensTest, ASeatThatIsBoughtMeanwhileIsThere) {
    // The hero screen stays open beneath the shop, and only the shop's closing may bring it up to
    // date; nothing opens it anew.
    HeroChooseUICtrl::Show();
    UIMgr::ShowUI("PayMallUI");
    PayMallModel::ModifyRecharge(static_cast<int>(PayMallModel::GetRechargeAmountForLevel(3)));
    UIMgr::HideUI("PayMallUI");
    EXPECT_TRUE(TextOf("HeroChooseUI", "heroStandText").ends_with("3/5"));
    EXPECT_TRUE(HeroChooseUICtrl::Instance->GetHeroStandItem(5)->Owner().IsActive());
}

TEST_F(HeroScreensTest, AFigureIsDraggedToAnotherSeat) {
    HeroChooseUICtrl::Show();
    Run(1);
    auto& screen = *HeroChooseUICtrl::Instance;
    // The middle of the figure on a seat, in the screen points that touches use. Seats count from
    // 1.
    auto placeOf = [&](int seat) {
        const auto& figure = screen.GetHeroStandItem(seat)->heroSkeletonAnimation->GetTransform();
        return UIMgr::UICamera()->WorldToScreen(figure.WorldRect().Center());
    };
    // A drag needs frames between its touches for the screen to follow. From x 100 to 300 the
    // finger is seen at 100, 200 and 300 before it lets go, and a second is left for the figure to
    // settle.
    auto drag = [&](int from, Vector2 to) {
        const Vector2 start = placeOf(from);
        Input::Touch(0, TouchPhase::Began, start);
        RunFrame();
        for (float way : {.5f, 1.f}) {
            Input::Touch(0, TouchPhase::Moved, start + (to - start) * way);
            RunFrame();
        }
        Input::Touch(0, TouchPhase::Ended, to);
        Run(1);
    };
    // Each case starts from the seats the one before has left. After the first, 5002 sits on seat
    // 1, and the second takes him to 4, so the third finds seat 1 empty.
    const struct {
        int from, to;
        std::map<int, int> seats;
    } cases[] = {{1, 2, {{1, 5002}, {2, 5001}, {3, 5003}}},   // they change places
                 {1, 4, {{4, 5002}, {2, 5001}, {3, 5003}}},   // free
                 {1, 2, {{4, 5002}, {2, 5001}, {3, 5003}}},   // nobody there to drag
                 {2, 5, {{4, 5002}, {2, 5001}, {3, 5003}}}};  // not open yet
    for (const auto& [from, to, seats] : cases) {
        drag(from, placeOf(to));
        EXPECT_EQ(Seats(), seats) << from << " to " << to;
    }

    // A drag that is never let go: the screen closes in the middle of it and must come back with
    // the figure on its seat.
    const Vector2 start = placeOf(2);
    Input::Touch(0, TouchPhase::Began, start);
    RunFrame();
    for (float way : {30.f, 60.f}) {
        Input::Touch(0, TouchPhase::Moved, start + Vector2{way, 0});
        RunFrame();
    }
    EXPECT_TRUE(IsShown("HeroChooseUI", "dragSkeletal"));
    UIMgr::HideUI("HeroChooseUI");
    HeroChooseUICtrl::Show();
    Run(1);
    EXPECT_FALSE(IsShown("HeroChooseUI", "dragSkeletal")) << "it was closed by another finger";
    EXPECT_LT((placeOf(2) - start).Length(), 1);
    const Vector2 home = placeOf(3);
    // A spot that belongs to no seat.
    drag(3, {375, 100});
    EXPECT_EQ(placeOf(3), home) << "dropped nowhere, it goes back";
    // The arrangement has to outlast a restart, and neither the broken drag nor the one to nowhere
    // may have changed it.
    Restart();
    EXPECT_EQ(Seats(), cases[3].seats);
}
