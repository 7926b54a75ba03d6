/*
 * Checks small scene components that show, hide, move or order objects by themselves. The tests
 * build objects from snippets of JSON, change what a component watches, such as an attribute, an
 * event or the canvas around it, and look at the object afterwards. Frames are run only where a
 * component needs time or a first update.
 */
#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Protocol/Collections.h"
#include "Scripts/CommonComponent/DragAnimation.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Support/NewPlayer.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace Game;

// Widgets that follow counters and levels, or move by themselves.
class SmallWidgetsTest : public NewPlayer {
protected:
    static SceneObject* Show(std::string_view json, SceneObject* parent = nullptr) {
        return Scene::Instantiate(Template::Parse(json, "test")->Root(), parent);
    }
    static void SetCoins(int64_t count) { PlayerModel::SetPlayerAttribute(gameNetworkData::Copper, count); }
};

TEST_F(SmallWidgetsTest, AnObjectIsThereWhileItsCountIsAsWanted) {
    SetCoins(5);
    auto* rich = Show(
        R"({"CounterActiveControl": {"counterName": "Coin", "comparingSymbols": "GreaterOrEqual", "targetValue": 100}})");
    auto* fired = Show(
        R"({"CounterActiveControl": {"counterName": "MatchSpecific", "comparingSymbols": "Equal", "targetValue": 2}})");
    EXPECT_FALSE(rich->IsActive());
    EXPECT_TRUE(fired->IsActive()) << "nothing was counted yet: it stays as it is";
    // The component has to hear of this while its own object is inactive, or nothing could bring
    // the object back.
    SetCoins(100);
    EXPECT_TRUE(rich->IsActive());
    // Written straight into the records, past SetPlayerAttribute, so the changes of state below
    // have to make the object look at its count again.
    Protocol::Attribute(Game(), gameNetworkData::Copper) = 5;  // another player's
    GameMgr::SwitchGameState(GameState::Login);
    GameMgr::SwitchGameState(GameState::MergeScene);
    EXPECT_FALSE(rich->IsActive());
    // One raise makes the count 1, which isn't 2, and the object hides; the second makes it 2 and
    // brings it back.
    GridMapMgr::activeSpecialBlock.Raise();
    EXPECT_FALSE(fired->IsActive());
    GridMapMgr::activeSpecialBlock.Raise();
    EXPECT_TRUE(fired->IsActive());
    // The change of coins after this must not reach the destroyed object.
    Scene::DestroyNow(rich);
    SetCoins(0);
}

TEST_F(SmallWidgetsTest, AnImageShowsWhileOneOfItsCountsIsAsWanted) {
    SetCoins(0);
    auto* image = Show(R"({"Image": {}, "CounterDisplayControl": [
        {"counterName": "Coin", "comparingSymbols": "Greater", "targetValue": 10},
        {"counterName": "MatchSpecific", "comparingSymbols": "Greater", "targetValue": 0}]})")
                      ->Get<Image>();
    EXPECT_FALSE(image->IsEnabled());
    SetCoins(11);
    EXPECT_TRUE(image->IsEnabled());
    // Lifts the second count above its target 0, so the coins may fall without hiding the image.
    GridMapMgr::activeSpecialBlock.Raise();
    SetCoins(0);
    EXPECT_TRUE(image->IsEnabled()) << "the other one still holds";
}

TEST_F(SmallWidgetsTest, AHandDragsAgainAndAgainAndGoesBack) {
    // Starts inactive, so that both ends are set before the animation first runs.
    auto* hand = Show(R"({"active": false, "DragAnimation": {"duration": 1}})");
    hand->transform.SetPosition({1, 2, 0});
    hand->Get<DragAnimation>()->SetEndPosition({5, 2});
    hand->SetActive(true);
    // Half of the one second covers half of the way from 1 to 5, so x is near 3; at 1.1 seconds
    // the next drag has just left 1.
    Run(.5);
    EXPECT_NEAR(hand->transform.Position().x, 3, .2);
    Run(.6);
    EXPECT_NEAR(hand->transform.Position().x, 1, .3) << "the second drag";
    hand->SetActive(false);
    EXPECT_EQ(hand->transform.Position().x, 1);
}

TEST_F(SmallWidgetsTest, APartStaysAboveTheCanvasAroundIt) {
    auto* view = Show(R"({"Canvas": {"sortingLayer": "UI", "sortingOrder": 10}, "children": [
        {"name": "own", "Canvas": {}, "UIRelativelySortingLayer": {"relativelySortingOrder": 2}},
        {"name": "drawn", "UIRelativelySortingLayer": {"relativelySortingOrder": 3}, "children": [{"name": "part", "Image": {}}]}]})");
    RunFrame();
    EXPECT_EQ(view->Find("own")->Get<Canvas>()->SortingOrder(), 12);
    EXPECT_EQ(view->Find("drawn/part")->Get<Image>()->SortingOrder(), 13);
    // The orders are sums: 10 + 2 and 10 + 3 above, 50 + 2 below. The test runs no frame after
    // this change, so showing a view has to renew them.
    view->Get<Canvas>()->SetSorting("UITip", 50);
    OrbFramework::UIMgr::ShowUI("SettingNewUI");
    EXPECT_EQ(view->Find("own")->Get<Canvas>()->SortingOrder(), 52);
    EXPECT_EQ(view->Find("drawn/part")->Get<Image>()->SortingLayer(), "UITip");
}

TEST_F(SmallWidgetsTest, AButtonOpensItsViewFromALevelOn) {
    // showLevelId names the row with id 1, whose value 3 is the level. The table is replaced
    // first, because BeginWith logs in a new player.
    BeginWith("ConstValueTableData", R"([{"id": 1, "value": 3}])");
    auto* button =
        Show(R"({"TouchArea": {}, "Button": {}, "ShowUIButton": {"showLevelId": 1, "uiBlueprint": "SettingNewUI"}})");
    EXPECT_FALSE(button->IsActive());
    PlayerModel::SetPlayerAttribute(gameNetworkData::Experience, PlayerModel::GetExperienceForLevel(3));
    EXPECT_TRUE(button->IsActive());
    button->Get<Button>()->Click();
    EXPECT_TRUE(OrbFramework::UIMgr::IsOpen("SettingNewUI"));
}
