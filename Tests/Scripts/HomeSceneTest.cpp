/*
 * Cuts single parts out of the home screen's template, or parses small templates of its own, and
 * checks how they follow the player's data. A test changes the data through the models, lets time
 * pass with Run or RunFrame where an animation or a timer is involved, and then reads labels and
 * active flags. Where no time passes between the change and the check, the part has to react
 * within the call itself, through an event. The data belongs to the models and not to the parts,
 * so what is set before a part is made is already there when it starts.
 */
#include "Engine/Animation/ParticleSystem.h"
#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/AnimMgr/RewardTargets.h"
#include "Scripts/CommonComponent/CurrencyItemUICtrl.h"
#include "Scripts/Game/Adventure/GestureBaseMgr.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Task/TaskModel.h"
#include "Scripts/Game/UI/HeroUI/HeroStand.h"
#include "Scripts/Game/UI/MergeSceneUI/ActivityButtonsCtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/HeroStandPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/MainExpBar.h"
#include "Scripts/Game/UI/MergeSceneUI/RecoverFatigue.h"
#include "Scripts/Game/UI/MergeSceneUI/TaskPanel.h"
#include "Scripts/Game/UI/SevenDaySignInUI/SevenDaySignInModel.h"
#include "Scripts/Support/NewPlayer.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace Game;

// The parts of the home screen, each on its own.
class HomeSceneTest : public NewPlayer {
public:
    // A part of the home screen's template.
    template <class T>
    T* Make(std::string_view path) {
        // The path has to exist below the root of the template and the object has to carry a T
        // there, because the result is used without a check.
        const auto* screen = OrbFramework::ResMgr::Load<Template>("MainSceneUI");
        // Copies just the subtree at the path, so the controllers elsewhere on the screen take no
        // part in the test.
        return Scene::Instantiate(*screen->Root().FindDescendant(path))->Get<T>();
    }
};

TEST_F(HomeSceneTest, ABarFollowsItsCurrency) {
    auto* bar = Make<CurrencyItemUICtrl>("currency101");
    // 2^41 is about 2,199 billion, more than the bar can write with its largest unit, so it stops
    // at 999B and adds a plus.
    PlayerModel::SetPlayerAttribute(gameNetworkData::Copper, int64_t{1} << 41);
    // A gain may be counted up over time; three seconds are enough for the final text to stand.
    Run(3);
    EXPECT_EQ(bar->txtCurrencyCount->Text(), "999B+");
    // A drop needs no Run, since lower amounts are shown at once. 123456 is 123.456 thousand,
    // rounded to one decimal: 123.5K.
    PlayerModel::SetPlayerAttribute(gameNetworkData::Copper, 123456);
    EXPECT_EQ(bar->txtCurrencyCount->Text(), "123.5K");

    // Moves the bar from Copper to Banknote. The Copper change comes last on purpose: a listener
    // left over from the old currency would overwrite the 7 with an 8.
    bar->SetCurrencyInfo(gameNetworkData::Banknote);
    PlayerModel::SetPlayerAttribute(gameNetworkData::Banknote, 7);
    PlayerModel::SetPlayerAttribute(gameNetworkData::Copper, 8);
    EXPECT_EQ(bar->txtCurrencyCount->Text(), "7") << "it listens to the old currency";
}

TEST_F(HomeSceneTest, ABarCountsUpWhenRewardsLand) {
    auto* bar = Make<CurrencyItemUICtrl>("currency101");
    // Reads the label as a plain number, which works here because the amounts stay below 1000 and
    // carry no unit.
    auto shown = [&] { return std::stoi(bar->txtCurrencyCount->Text()); };
    PlayerModel::SetPlayerAttribute(gameNetworkData::Copper, 100);
    // The model holds 900 from here on, while the bar waits at 100 until it is told that the
    // reward has landed.
    PlayerModel::ModifyPlayerAttribute(gameNetworkData::Copper, 800);
    Run(1);
    EXPECT_EQ(shown(), 100) << "nothing has landed yet";
    RewardTargets::TellLanded(gameNetworkData::Copper, false);
    // 0.2 s after the landing the count is under way, strictly between 100 and 900; 0.5 s later it
    // has arrived.
    Run(.2);
    EXPECT_GT(shown(), 100);
    EXPECT_LT(shown(), 900);
    Run(.5);
    EXPECT_EQ(shown(), 900);

    PlayerModel::ModifyPlayerAttribute(gameNetworkData::Copper, 50);
    // 900 + 50 - 20 = 930. The 50 has not landed yet, but spending makes the bar drop its waiting
    // and jump to the true amount.
    PlayerModel::ModifyPlayerAttribute(gameNetworkData::Copper, -20);
    EXPECT_EQ(shown(), 930) << "what is spent is seen at once";
    // The 50 that was waiting must not be added a second time later, which would give 980.
    Run(3);
    EXPECT_EQ(shown(), 930);
}

TEST_F(HomeSceneTest, OfChangesThatComeTogetherABarShowsTheLast) {
    // A bar with nothing but the children this test needs. They are found by name, so the names
    // have to match those in the real template.
    auto content = Template::Parse(R"({"CurrencyItemUICtrl": {"currencyType": 101}, "children": [
        {"name": "imgCurrencyIcon", "Image": {}}, {"name": "txtCurrencyCount", "Label": {}},
        {"name": "addNumberTxt", "Label": {}}]})",
                                   "test");
    auto* bar = Scene::Instantiate(content->Root())->Get<CurrencyItemUICtrl>();
    SceneObject* number = bar->Owner().Find("addNumberTxt");
    // A gain does not appear in the same moment, which leaves room for a later change to take its
    // place.
    bar->SetAddNumAnimation(5, 2);
    EXPECT_FALSE(number->IsActive());
    // The loss follows before any frame has run. It is shown at once, with its sign, in place of
    // the 5.
    bar->SetAddNumAnimation(-7, 2);
    EXPECT_TRUE(number->IsActive());
    EXPECT_EQ(number->Get<Label>()->Text(), "-7");
    // After 0.4 s the number is gone, and the earlier gain has not come up in its stead.
    Run(.4);
    EXPECT_FALSE(number->IsActive());
}

TEST_F(HomeSceneTest, StaminaShowsItsLimitAndWhenItComesBack) {
    auto* bar = Make<RecoverFatigue>("recoverFatigue");
    // One frame lets the part start and fill in its texts.
    RunFrame();
    Label* count = bar->Owner().FindDescendant("txtCurrencyCount")->Get<Label>();
    SceneObject* countdown = bar->Owner().FindDescendant("recoverText");
    EXPECT_EQ(count->Text(), "60/60");
    EXPECT_FALSE(countdown->IsActive());
    // 60 - 6 = 54. Below the limit the countdown to the next point appears; at the full 60/60 it
    // was hidden.
    PlayerModel::ModifyPlayerAttribute(gameNetworkData::FatigueValue, -6);
    Run(1.1);
    EXPECT_EQ(count->Text(), "54/60");
    EXPECT_TRUE(countdown->IsActive());
}

TEST_F(HomeSceneTest, ATaskThatIsDoneShowsItsFullCountAlsoAfterARestart) {
    // Replaces the task table by a single task of five steps, so that the counts are known and no
    // other task follows it.
    BeginWith("TaskDefinitionTableData", R"([{"id": 1, "unlockTrigger": "Register", "counterType": "MatchSpecific",
        "stepCount": 5, "reward": [{"id": 104, "count": 7}]}])");
    auto* slip = Make<TaskPanel>("taskPanel");
    const Label* progress = slip->Owner().FindDescendant("taskProgress")->Get<Label>();
    slip->RefreshTaskShow();
    EXPECT_EQ(progress->Text(), "0/5");
    // Finishes the task without claiming its reward, the state that has to survive the restart.
    TaskModel::Complete(TaskModel::ActiveTask);
    // The account must no longer count as new, so that the restart carries on with the saved
    // progress.
    Account().set_isnew(false);
    Restart();
    // The panel was made before the restart and is asked to read the task again: a finished task
    // shows 5/5, not a count begun anew at 0/5.
    slip->RefreshTaskShow();
    EXPECT_TRUE(progress->IsActive());
    EXPECT_EQ(progress->Text(), "5/5");
    TaskModel::ClaimTaskReward();
    EXPECT_FALSE(slip->IsActive()) << "there is nothing left to do";
}

TEST_F(HomeSceneTest, InABattleTheSlipIsThereToBeClaimed) {
    auto* slip = Make<TaskPanel>("battleTask");
    // Unlike the slip at home, this one stays hidden while its task is still running.
    slip->RefreshTaskShow();
    EXPECT_FALSE(slip->IsActive()) << "spirits arrive there";
    // From here on the slip reacts by itself: finishing the task brings it up and claiming the
    // reward takes it away, without another refresh.
    TaskModel::Complete(TaskModel::ActiveTask);
    EXPECT_TRUE(slip->IsActive());
    TaskModel::ClaimTaskReward();
    EXPECT_FALSE(slip->IsActive());
}

TEST_F(HomeSceneTest, TheHighestLevelHasAFullBar) {
    // Set before the bar is made, so the bar has to read the experience when it starts and cannot
    // rely on a change event. The amount lies beyond the last level.
    PlayerModel::SetPlayerAttribute(gameNetworkData::Experience, 99'999'999);
    auto* bar = Make<MainExpBar>("expBar");
    EXPECT_EQ(bar->Owner().FindDescendant("expText")->Get<Label>()->Text(), "满级");
    // With no next level there is no ratio to compute; the fill must still have a real width
    // instead of collapsing to zero.
    EXPECT_GT(bar->Owner().FindDescendant("fill")->transform.Size().x, 100);
}

TEST_F(HomeSceneTest, TheCheckInGoesWithItsLastGift) {
    auto& days = *PlayerModel::GameData().mutable_sevendaysigninbonusstatus();
    // The status list has to hold its seven entries already, since the loop only overwrites them
    // and index 6 is used right after.
    for (int& day : days) day = static_cast<int>(RewardStatus::Claimed);
    // Days count from zero, so 6 is the seventh and last gift. As long as it can be claimed the
    // button stays.
    days[6] = static_cast<int>(RewardStatus::Available);
    const SceneObject& button = *Make<ActivityButtonsCtrl>("activityCtrl")->Owner().FindDescendant("signInBtn");
    EXPECT_TRUE(button.IsActive());
    // Claiming the last gift leaves nothing for the button to offer, and it goes without the
    // control being refreshed by hand.
    SevenDaySignInModel::ReceiveReward(6);
    EXPECT_FALSE(button.IsActive());
}

TEST_F(HomeSceneTest, ASeatWithoutItsHeroCanBeFilled) {
    auto* panel = Make<HeroStandPanel>("heroStandPanel");
    panel->UpdateStandHero();
    // The plus on a seat invites the player to choose a hero. Seat 2 of a new player is taken, so
    // it starts hidden.
    SceneObject* plus = panel->GetHeroStandItem(2).Owner().FindDescendant("popBtn");
    EXPECT_FALSE(plus->IsActive());
    // Removing the hero from the team must reach the panel through the model, as UpdateStandHero
    // is not called again.
    HeroModel::RemoveFormTeam(HeroModel::GetHeroDataBySeat(2)->templateid());
    EXPECT_TRUE(plus->IsActive());
}

TEST_F(HomeSceneTest, HeroesTeleportOneAfterAnother) {
    auto* panel = Make<HeroStandPanel>("heroStandPanel");
    panel->UpdateStandHero();
    Run(1);
    // Asks for the figure's own flag rather than that of its parents, so the answer tells whether
    // this seat's hero was hidden.
    auto isShown = [panel](int seat) {
        return panel->GetHeroStandItem(seat).heroSkeletonAnimation->Owner().IsActiveSelf();
    };
    // A new player has three heroes, so seat 4 is empty. If this does not hold the rest proves
    // nothing, hence ASSERT.
    ASSERT_TRUE(isShown(1) && isShown(2) && isShown(3));
    ASSERT_FALSE(isShown(4));

    // The length is read from the animation itself, so the times below still fit when the art
    // changes.
    float length = panel->GetHeroStandItem(1).DeliverAnimation->Duration("go");
    panel->RefreshHeroTransAnim("go");
    // Seat 1 starts at 0 s and is gone by length + 0.1. Seat 2 starts at 0.2 s, ends at length +
    // 0.2 and so is still seen here.
    Run(length + .1);
    EXPECT_FALSE(isShown(1));
    EXPECT_TRUE(isShown(2)) << "it follows 0.2 s later";
    // Now length + 0.6 has passed, which covers the third hero as well.
    Run(.5);
    EXPECT_FALSE(isShown(3));
    panel->RefreshHeroTransAnim("back");
    // The way back is staggered too and gets half a second more than one animation. Seat 4 must
    // not gain a figure by it.
    Run(length + .5);
    EXPECT_TRUE(isShown(1) && isShown(2) && isShown(3));
    EXPECT_FALSE(isShown(4));
}

TEST_F(HomeSceneTest, HeroesSpeakOneAtATimeAndFallSilentWhenABattleBegins) {
    auto* panel = Make<HeroStandPanel>("heroStandPanel");
    panel->UpdateStandHero();
    auto speakers = [panel] {
        int count = 0;
        // Seats 1 to 3 hold the heroes of a new player. Counting the bubbles that are switched on
        // gives the number of heroes speaking at this moment.
        for (int seat = 1; seat <= 3; seat++)
            count += panel->GetHeroStandItem(seat).Owner().FindDescendant("talkText")->IsActiveSelf();
        return count;
    };
    int spoken = 0;
    // 700 frames of 0.25 s make 175 s, long enough for several speeches.
    for (int frame = 0; frame < 700; frame++) {
        RunFrame(.25f);
        ASSERT_LE(speakers(), 1);
        // At most one hero speaks per frame, so this adds 0 or 1 and counts the frames with a
        // speech; more than 20 mean over 5 s of talk.
        spoken += speakers();
    }
    EXPECT_GT(spoken, 20);

    while (speakers() == 0) RunFrame(.25f);
    // The heroes leave while one of them is speaking, so a running speech has to be cut off and
    // not just the next one held back.
    panel->RefreshHeroTransAnim("go");
    Run(1.2);
    // 400 frames of 0.25 s are 100 s in which a forgotten timer would have time to start a speech.
    for (int frame = 0; frame < 400; frame++) {
        RunFrame(.25f);
        ASSERT_EQ(speakers(), 0);
    }
    panel->RefreshHeroTransAnim("back");
    while (speakers() == 0) RunFrame(.25f);
    // Switching the panel off in the middle of a speech must not leave the bubble standing when it
    // returns, nor may two speech cycles run side by side afterwards.
    panel->Owner().SetActive(false);
    panel->Owner().SetActive(true);
    EXPECT_EQ(speakers(), 0);
    Run(100, .25f);
    EXPECT_LE(speakers(), 1);
}

TEST_F(HomeSceneTest, AButtonsEffectLiesJustAboveTheScreen) {
    const auto effect = Template::Parse(
        R"({"Effect_ButtonUI": {}, "children": [{"name": "renderers_0", "ParticleSystem": {}}]})", "test");
    // Makes a fresh effect per call and gives it a frame to sort itself, so the result reflects
    // the screens open at that moment.
    const auto sorting = [&] {
        const auto* sparks = Scene::Instantiate(effect->Root())->GetInChildren<ParticleSystem>();
        RunFrame();
        return std::pair(sparks->SortingLayer(), sparks->SortingOrder());
    };
    EXPECT_EQ(sorting().second, 0) << "there is no home screen yet";
    // The gesture manager is put into the scene before the home screen is shown.
    Scene::Create("gestures")->Add<GestureBaseMgr>();
    const auto [layer, order] = OrbFramework::UIMgr::ShowUI("MainSceneUI")->GetSortingLayer();
    // Same layer and one order higher: with the screen at order 10 the sparks would lie at 11.
    EXPECT_EQ(sorting(), std::pair(layer, order + 1));
}

TEST_F(HomeSceneTest, AHiddenButtonDrawsAPieceWithoutAChest) {
    // The control finds its buttons by name, so the small template carries both of them.
    const auto panel = Template::Parse(R"({"CommonMainSceneObjectCtrl": {}, "children": [
        {"name": "taskButton", "Button": {}}, {"name": "GetNewEquipButton", "Button": {}}]})",
                                       "test");
    const SceneObject& button = *Scene::Instantiate(panel->Root())->Find("GetNewEquipButton");
    int drawn = 0;
    EquipModel::Event_EquipCreated.Add([&](const auto&) { drawn++; });
    EXPECT_FALSE(button.IsActive());
    // The click is sent straight to the button, which answers although it is hidden, and exactly
    // one piece is created.
    button.Get<Button>()->Click();
    EXPECT_EQ(drawn, 1);
}
