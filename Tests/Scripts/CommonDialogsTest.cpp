/*
 * Opens the shared dialogs with real templates and tables and uses them as a player would: it
 * clicks or taps a widget, runs time and reads labels or visibility. Widgets are looked up in the
 * view on top, so a test has to open its dialog first and can't reach one that is covered. Many
 * dialogs are opened more than once, because a view that is shown again must not keep slots, ticks
 * or sizes from before.
 */
#include "Engine/Animation/SkeletonView.h"
#include "Engine/Assets/TextAsset.h"
#include "Engine/Run/Time.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/SavedRecords.h"
#include "OrbFramework/Util/Text.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/CommonComponent/UI/PopupWindowUI_TwoButtonAndIconTip.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/PlayerData/FirstGiftUIModel.h"
#include "Scripts/Game/UI/BulletinUI/BulletinUICtrl.h"
#include "Scripts/Game/UI/CommonAwardUI/CommonAwardUICtrl.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/CommonUI/HasToggleTipUICtrl.h"
#include "Scripts/Game/UI/CommonUI/LinkServerUICtrl.h"
#include "Support/WidgetTest.h"

using namespace Engine;
using namespace Game;
using namespace OrbFramework;

namespace {

// Tables are text assets with the table's own name, so both table managers can share this loader.
std::string LoadTable(const std::string& name) { return ResMgr::Load<TextAsset>(name)->Text(); }

class CommonDialogsTest : public WidgetTest {
protected:
    CommonDialogsTest() {
        ResMgr::Initialize();
        TableDataMgr::Event_OnLoadOneTableData.Add(LoadTable);
        TextTableMgr::Event_OnLoadOneTableData.Add(LoadTable);
    }
    // A widget of the view on top: "panel/button" is the button somewhere in the panel.
    static SceneObject* Part(std::string_view path) {
        SceneObject* found = &UIMgr::CurrentUI()->Owner();
        // Each name is searched for below the one before, which tells apart buttons of the same
        // name in different panels.
        for (std::string_view name : Split(path, '/')) found = found->FindDescendant(name);
        return found;
    }
    static std::string TextOf(std::string_view path) { return Part(path)->Get<Label>()->Text(); }
    static void Click(std::string_view path) { Part(path)->Get<Button>()->Click(); }
    static bool IsHintOpen() { return UIMgr::IsOpen<CommonHintUICtrl>(); }
    static CommonHintUICtrl& ShowHint(CommonHintType type) {
        // Has to come before Instance is used, as the dialog is opened here.
        UIMgr::ShowUI<CommonHintUICtrl>({type});
        return *CommonHintUICtrl::Instance;
    }
};

}

TEST_F(CommonDialogsTest, TheRightActionMayOpenTheHintDialogAgain) {
    // Both start as the opposite of what is expected, so an action that didn't run fails the test.
    bool wasOpenAtLeft = false, wasOpenAtRight = true;
    auto ask = [&] {
        // The left action runs while the dialog is open, which closes after it. The right one runs
        // after closing; otherwise the dialog it opens would be closed again at once.
        ShowHint(CommonHintType::Type_TwoBtn)
            .CommonHint_TwoBtn([&] { wasOpenAtLeft = IsHintOpen(); },
                               [&] {
                                   wasOpenAtRight = IsHintOpen();
                                   // The last argument, false, keeps the dialog open when its
                                   // button is clicked.
                                   ShowHint(CommonHintType::Type_OneBtn)
                                       .CommonHint_OneBtn(nullptr, "again", Texts::signOutQuestion, "yes", false);
                               },
                               "title", "text", "no", "yes", CommonHintBtn::Green, CommonHintBtn::Red);
    };
    ask();
    Click("commonHint_TwoBtn/leftBtn");
    EXPECT_TRUE(wasOpenAtLeft);
    EXPECT_FALSE(IsHintOpen());

    ask();
    Click("commonHint_TwoBtn/rightBtn");
    EXPECT_FALSE(wasOpenAtRight);
    ASSERT_TRUE(IsHintOpen());
    // The reopened dialog has changed its type, so the panel from before must be hidden.
    EXPECT_FALSE(Part("commonHint_TwoBtn")->IsActive());
    EXPECT_EQ(TextOf("commonHint_OneBtn/titleText"), "again");
    Click("commonHint_OneBtn/leftBtn");
    EXPECT_TRUE(IsHintOpen()) << "it was told to stay";
}

TEST_F(CommonDialogsTest, APurchaseShowsAllThatItBrings) {
    auto& hint = ShowHint(CommonHintType::Type_BuyConfim);
    // One article is shown as a single large icon, and a count of 1 stays hidden.
    hint.CommonHint_BuyConfim({103, 60}, {{101, 1}}, nullptr);
    EXPECT_FALSE(Part("itemCountText")->IsActive()) << "only a count above one is shown";
    EXPECT_TRUE(Part("iconBg")->IsActive());
    EXPECT_FALSE(Part("packItems_0")->IsActive());
    // Filled again without being reopened: two articles swap the icon for pack slots 0 and 1, and
    // slot 2 stays hidden.
    hint.CommonHint_BuyConfim({103, 60}, {{101, 1}, {104, 5}}, nullptr);
    EXPECT_FALSE(Part("iconBg")->IsActive());
    EXPECT_TRUE(Part("packItems_1")->IsActive());
    EXPECT_FALSE(Part("packItems_2")->IsActive());
}

TEST_F(CommonDialogsTest, AFingerThatIsStillTappingBuysNothing) {
    int bought = 0;
    auto ask = [&] {
        ShowHint(CommonHintType::Type_BuyConfim).CommonHint_BuyConfim({103, 60}, {{101, 1}}, [&] { bought++; });
    };
    // The second round shows that a reopened dialog has to wait afresh.
    for (int i = 0; i < 2; i++) {
        ask();
        // Nine taps spread over .9 seconds buy nothing, although a pause of .6 is enough below. So
        // the wait is counted from the last tap, not from the opening.
        for (int tap = 0; tap < 9; tap++) {
            Run(.1);
            Tap(Part("commonHint_BuyConfim/rightBtn"));
        }
        EXPECT_EQ(bought, i);
        Run(.6);
        Tap(Part("commonHint_BuyConfim/rightBtn"));
        EXPECT_EQ(bought, i + 1);
        CommonHintUICtrl::Close();
    }
}

TEST_F(CommonDialogsTest, RewardsFillAGridOrAList) {
    std::vector<Article> rewards{{5001, 1}, {101, 150000}};
    // Adds heroes from 5002 on until there are ten rewards, which is the most the grid is given
    // here; the eleventh, added later, brings the scrolling list.
    for (int hero = 5002; rewards.size() < 10; hero++) rewards.push_back({hero, 1});
    CommonAwardUICtrl::Show(rewards);
    EXPECT_TRUE(Part("itemList_9")->IsActive());
    EXPECT_FALSE(Part("scrollView")->IsActive());
    // Large counts are shortened: 150000 becomes 150.0K.
    EXPECT_EQ(TextOf("itemList_1/textItemCount"), "x150.0K");
    Click("closeBtn");
    CommonAwardUICtrl::Show({{101, 5}, {103, 1}});
    // Slots left over from the ten rewards before must be hidden again.
    EXPECT_FALSE(Part("itemList_2")->IsActive());
    Click("closeBtn");
    rewards.push_back({103, 1});
    CommonAwardUICtrl::Show(rewards);
    Run(.1);
    EXPECT_FALSE(Part("recttrans_grid")->IsActive());
    EXPECT_TRUE(Part("scrollView")->IsActive());
}

TEST_F(CommonDialogsTest, RewardsAreShownWhileABattleIsHeld) {
    Time::SetScale(0);
    CommonAwardUICtrl::Show({{101, 5}});
    Run(1);
    // The slot has grown to its full size though game time stands still.
    EXPECT_EQ(Part("itemList_0")->transform.LocalScale(), Vector3(1, 1, 1));
    EXPECT_TRUE(Part("titlePainting")->Get<SkeletonView>()->Current(0)->loop) << "the title has unrolled";
    // The scale is shared by the whole engine, so it is put back.
    Time::SetScale(1);
}

TEST_F(CommonDialogsTest, ASlotShowsItsStateAndExplainsItsItem) {
    auto* slot = Show(R"({"template": "BaseItem"})")->Get<BaseItemUI>();
    std::string looks;
    for (int state = 0; state < 5; state++) {
        // The same slot goes through all five states, so a mask left on by one would show in the
        // next group.
        slot->SetCommonItemInfo_New(FirstGiftUIModel::seat, static_cast<ItemState>(state));
        for (std::string_view part : {"mask", "maskGet", "maskLock", "imageLight"})
            looks += slot->Owner().Find(part)->IsActive() ? '1' : '0';
        looks += ' ';
    }
    EXPECT_EQ(looks, "0000 1100 1010 1000 0001 ");
    Tap(&slot->Owner());
    EXPECT_TRUE(IsHintOpen());
    CommonHintUICtrl::Close();
    Run(.6);  // the button rests

    int tapped = 0;
    // An action of its own takes the place of the hint, so the tap reports item 103 and opens
    // nothing.
    slot->SetCommonItemInfo_New({103, 5}, ItemState::StateNull, [&](BaseItemUI& item) { tapped = item.itemId; });
    Tap(&slot->Owner());
    EXPECT_EQ(tapped, 103);
    EXPECT_FALSE(IsHintOpen());
}

TEST_F(CommonDialogsTest, TheAnnouncementBoardIsAsTallAsItsLongestNotice) {
    auto heightFor = [this](int lines) {
        std::string text;
        for (int i = 0; i < lines; i++) text += "一行<br/>";
        LaunchMgr::Notice = std::make_shared<NoticeInfo>();
        // The short notice is the one on show, so the height can come only from the long one that
        // isn't.
        LaunchMgr::Notice->result = {{"公告", "", "短", 0}, {"公告", "", text, 0}};
        BulletinUICtrl::Show(BulletinModel::BulletinType::Buttletin_4);
        Run(.1);
        const float height = Part("page")->transform.Size().y;
        EXPECT_EQ(TextOf("bigContentTxt"), "短");
        UIMgr::HideUI<BulletinUICtrl>();
        return height;
    };
    const float ofFew = heightFor(8), ofMore = heightFor(12), ofMany = heightFor(60);
    EXPECT_LT(ofFew, ofMore);
    EXPECT_LT(ofMore, ofMany);
    // From 60 lines on the board has reached its limit, so 80 make it no taller.
    EXPECT_EQ(ofMany, heightFor(80)) << "it scrolls";
    // The board must also shrink again after a long notice.
    EXPECT_EQ(ofFew, heightFor(8));
}

TEST_F(CommonDialogsTest, ShortWaitsForAServerShowNothing) {
    // The second round shows that hiding resets both the delay and the dots.
    for (int i = 0; i < 2; i++) {
        ComUtil::ShowLinkServerUI(LinkServerType::Interacting);
        // Still hidden after .25 seconds and shown by .35, so a quick answer doesn't make the
        // screen flicker.
        Run(.25);
        EXPECT_FALSE(Part("interacting")->IsActive());
        Run(.1);
        EXPECT_TRUE(Part("interacting")->IsActive());
        EXPECT_EQ(TextOf("interactingText"), "请稍候");
        Run(.3);
        // The text gains a dot while the wait goes on.
        EXPECT_EQ(TextOf("interactingText"), "请稍候.");
        ComUtil::ShowLinkShopUI();  // too late: the first one stays
        EXPECT_FALSE(Part("shopping")->IsActive());
        ComUtil::HideLinkServerUI();
    }
    // With no other wait open, the shop has its text ready without a delay.
    ComUtil::ShowLinkShopUI();
    EXPECT_EQ(TextOf("shoppingText"), "正在购买");
}

TEST_F(CommonDialogsTest, TheTickIsReported) {
    std::string answers;
    auto ask = [&] {
        auto* dialog = UIMgr::ShowUI<HasToggleTipUICtrl>();
        dialog->Init("title", "text", "never again", "ok").Event_OkButtonClick = [&](bool isTicked) {
            answers += isTicked ? "ticked " : "plain ";
        };
        // Waits for the dialog to settle before it is clicked.
        Run(.6);
    };
    ask();
    Click("oKButton");
    ask();
    Tap(Part("toggle"));
    Click("oKButton");
    // The tick of the second time must be gone, so this answer is plain again.
    ask();
    Click("oKButton");
    EXPECT_EQ(answers, "plain ticked plain ");
    EXPECT_FALSE(UIMgr::IsOpen<HasToggleTipUICtrl>());
}

TEST_F(CommonDialogsTest, ThePriceDialogCentresALonelyButton) {
    auto* dialog = UIMgr::ShowUI<PopupWindowUI_TwoButtonAndIconTip>();
    auto place = [] {
        Vector2 middle = Part("confirmButton")->transform.WorldRect().Center();
        // Measured from the panel, so the expected numbers don't depend on where the panel stands
        // on the screen.
        return Part("panel")->transform.ToLocal(middle);
    };
    dialog->RefreshUI("title", "text", {103, 5}, "yes", nullptr, "no", nullptr, true);
    Run(.5);
    EXPECT_NEAR(place().x, 107, .1);
    EXPECT_NEAR(place().y, -114, .1);
    // The same open dialog is laid out again: the button moves from x 107 to the middle at 0.
    dialog->RefreshUI_OneButton("title", "text", {103, 5}, "yes", nullptr, false);
    Run(.1);
    EXPECT_NEAR(place().x, 0, .1);
}
