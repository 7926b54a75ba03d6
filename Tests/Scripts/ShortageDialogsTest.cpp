/*
 * Opens the dialogs that appear when stone, energy or gems run short and checks what they offer,
 * what they charge and where they lead. Tests open a dialog through CommonHintUICtrl or UIMgr,
 * press buttons by name and read back labels, toasts and balances. Many expected sums count down
 * from the 200 gems that the fixture grants. Purchases within a test add up, so the order of its
 * steps matters.
 */
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/InputField.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/Slider.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/AmountField.h"
#include "Scripts/Game/NewBattle/TowerModel.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/FatigueModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Task/TaskModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_MoneyDeficit.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/CommonHintUI/SourceItem.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Support/ScreenTest.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace Game;
using gameNetworkData::Banknote, gameNetworkData::Box, gameNetworkData::Copper, gameNetworkData::FatigueValue,
    gameNetworkData::Stone;
using OrbFramework::UIMgr, OrbFramework::TableDataMgr, OrbFramework::ItemTableData;

// Stone is sold in groups of 20 for 20 gems, energy in refills of 30 for 50 gems.
class ShortageDialogsTest : public ScreenTest {
protected:
    ShortageDialogsTest() { PlayerModel::SetPlayerAttribute(Banknote, 200); }
    template <class Part>
    static Part& Find(const char* name) {
        // The first active panel wins, so a name is looked up only in what is shown. Both panels
        // must exist in the dialog, hidden or not, and the open one must hold the name with a Part
        // on it.
        for (const char* panel : {"commonHint_MoneyDeficitGroup", "commonHint_BuyTimes"})
            if (auto* shown = UIMgr::GetUI<CommonHintUICtrl>()->Owner().FindDescendant(panel); shown->IsActive())
                return *shown->FindDescendant(name)->Get<Part>();
        throw std::logic_error("no panel is open");
    }
};

TEST_F(ShortageDialogsTest, WhatSaysThatItCanBeBoughtIsSold) {
    for (const auto* item : TableDataMgr::GetAll<ItemTableData>()) {
        if (std::ranges::count(item->sourceType, static_cast<int>(CommonHintSource::BuyGet)) == 0) continue;
        CommonHintUICtrl::OfferMore(item->id);
        EXPECT_TRUE(UIMgr::CurrentUI()) << item->id;
        // Closes the dialog, so that CurrentUI can't be satisfied by the one from the item before.
        UIMgr::HideAllUI();
    }
}

TEST_F(ShortageDialogsTest, WhatIsMissingIsSoldInGroups) {
    bool isTriedAgain = false;
    // A negative count is a shortage: -60 means that 60 stones are missing. The callback stands
    // for the action that the shortage interrupted.
    auto open = [&](int64_t count) -> AmountField& {
        auto* hint = UIMgr::ShowUI<CommonHintUICtrl>({CommonHintType::Type_MoneyDeficit});
        hint->CommonHint_MoneyDeficit({Stone, count}, [&] { isTriedAgain = true; });
        return Find<AmountField>("amount");
    };
    // The shortage divided by 20 and rounded up, held between 1 and 999: 21 missing take two
    // groups, 30,000 would take 1,500 and get 999. Zero or a surplus still proposes one group.
    const std::pair<int64_t, int> cases[] = {{1, 1}, {0, 1}, {-1, 1}, {-20, 1}, {-21, 2}, {-30'000, 999}};
    for (const auto& [count, groups] : cases) {
        EXPECT_EQ(open(count).Amount(), groups) << count;
        CommonHintUICtrl::Close();
    }
    AmountField& amount = open(-60);
    EXPECT_EQ(amount.Amount(), 3);
    // Counted before the sale, because a new player may own stones already. Three groups cost 60
    // of the 200 gems and leave 140.
    const int64_t stones = Amount(Stone);
    Find<Button>("confirm").Click();
    EXPECT_EQ(Amount(Banknote), 140);
    EXPECT_EQ(Amount(Stone), stones + 60);
    EXPECT_TRUE(isTriedAgain);

    PlayerModel::SetPlayerAttribute(Banknote, 5'000'000'000);  // more than 32 bits hold
    open(-60);
    // The price's colour is written into the label's text; this code is there while the gems cover
    // the 60 asked.
    EXPECT_NE(Find<Label>("costCount").Text().find("#90F716"), std::string::npos);
    PlayerModel::SetPlayerAttribute(Banknote, 59);
    Find<Button>("confirm").Click();
    EXPECT_EQ(Amount(Banknote), 59);
    EXPECT_EQ(toast, "灵石不足");
    EXPECT_TRUE(UIMgr::IsOpen("PayMallUI"));
    PlayerModel::SetPlayerAttribute(Banknote, 60);  // bought there
    // The dialog has stayed open and follows the balance without being shown again. Exactly the
    // price is enough.
    EXPECT_NE(Find<Label>("costCount").Text().find("#90F716"), std::string::npos);
}

TEST_F(ShortageDialogsTest, WhatAPriceLacksIsProposed) {
    PlayerModel::SetPlayerAttribute(Stone, 5);
    // 66 asked less 5 owned leaves 61, and three groups give only 60, so a fourth is needed.
    CommonHintUICtrl::ShowShortage({Stone, 66});
    Click("CommonHintUI", "sourceItems_0");
    EXPECT_EQ(Find<AmountField>("amount").Amount(), 4) << "for 61 stones";
}

TEST_F(ShortageDialogsTest, EachCurrencyNamesItself) {
    const std::pair<int, const char*> cases[] = {{Stone, "石材不足"}, {gameNetworkData::ScoreShop, "积分不足"}};
    for (const auto& [currency, words] : cases) {
        CommonHintUICtrl::ShowShortage({currency, 1});
        EXPECT_EQ(toast, words);
    }
}

TEST_F(ShortageDialogsTest, TheAmountKeepsUpWithAFastFinger) {
    CommonHintUICtrl::ShowShortage({Stone, 1});
    Click("CommonHintUI", "sourceItems_0");
    auto& more = Find<Button>("plus");
    // No frame is run between the taps, so the button may not lock itself until the next one. The
    // amount starts at one group, and three taps make four.
    for (int tap = 0; tap < 3; tap++) {
        ASSERT_TRUE(more.IsInteractable());
        more.Click();
    }
    EXPECT_EQ(Find<AmountField>("amount").Amount(), 4);
}

TEST_F(ShortageDialogsTest, AnItemNamesItsSources) {
    bool isBought = false;
    auto* hint = UIMgr::ShowUI<CommonHintUICtrl>({CommonHintType::Type_ItemSource});
    // Records whether the dialog had already closed when the callback ran, so this checks the
    // order as well as the call.
    hint->CommonHint_ItemSource(Banknote, [&] { isBought = !UIMgr::IsOpen("CommonHintUI"); });
    EXPECT_TRUE(IsShown("CommonHintUI", "sourceItems_1"));
    EXPECT_FALSE(IsShown("CommonHintUI", "sourceItems_2"));
    Click("CommonHintUI", "sourceItems_0");
    EXPECT_TRUE(isBought);
}

// The first task is a match, the second a chest.
TEST_F(ShortageDialogsTest, OnlyWhatHelpsAtPresentIsOffered) {
    // Joins the texts of the visible rows in row order, each with a space after it. Comparing the
    // whole string checks the order too, and the expected strings end in a space.
    auto sources = [](int item) {
        CommonHintUICtrl::ShowSources(item);
        std::string shown;
        for (const char* row : {"sourceItems_0", "sourceItems_1", "sourceItems_2", "sourceItems_3"})
            if (IsShown("CommonHintUI", row)) shown += TextOf("CommonHintUI", std::string(row) + "/sourceText") + " ";
        return shown;
    };
    EXPECT_EQ(sources(Copper), "直接购买 完成任务 挑战高塔 拆解旧装备 ");
    while (TowerModel::HasCurrentFloor()) TowerModel::ModifyTowerCount();
    EXPECT_EQ(sources(Copper), "直接购买 完成任务 拆解旧装备 ");

    PlayerModel::SetPlayerAttribute(Box, 0);
    EXPECT_EQ(sources(Box), "直接购买 集市购买 ") << "the board stands still";
    // For Box, dismantling is listed only after this call; for Copper it was listed before it.
    EquipChestModel::SetChests(1);
    EXPECT_EQ(sources(Box), "直接购买 集市购买 拆解旧装备 ");
    TaskModel::Complete(TaskModel::ActiveTask);
    EXPECT_EQ(sources(Box), "直接购买 完成任务 集市购买 拆解旧装备 ") << "its reward waits";
}

// In place of the panel with the field.
TEST_F(ShortageDialogsTest, APanelMaySellWhatIsMissingOrHaveASlider) {
    // Builds a panel by itself, with the named component on its root. Both kinds are fetched as
    // CommonHintPanel_MoneyDeficit, so the slider panel must answer to that type as well.
    auto offer = [](const std::string& kind) {
        auto content = Template::Parse(R"({"name": "panel", ")" + kind + R"(": {}, "children": [
            {"name": "itemNumber", "Label": {}}, {"name": "costCount", "Label": {}}, {"name": "itemImg", "Image": {}},
            {"name": "cancel", "Button": {}}, {"name": "confirm", "Button": {}},
            {"name": "slider", "Slider": {"wholeNumbers": true}}]})",
                                       "test");
        auto* panel = Scene::Instantiate(content->Root());
        panel->Get<CommonHintPanel_MoneyDeficit>()->SetCommonMoneyDeficitPanelShow({Stone, -60}, {});
        return panel;
    };
    const int64_t stones = Amount(Stone);
    offer("CommonHintPanel_MoneyDeficit")->FindDescendant("confirm")->Get<Button>()->Click();
    EXPECT_EQ(Amount(Banknote), 140);
    EXPECT_EQ(Amount(Stone), stones + 60);

    auto* panel = offer("CommonHintPanel_MoneyDeficitSlider");
    auto* number = panel->FindDescendant("itemNumber")->Get<Label>();
    auto* slider = panel->FindDescendant("slider")->Get<Slider>();
    // The first sale left 140 gems, which pay for seven groups, so 99 is cut to 7; below, 0 is
    // raised to the three groups that make up 60.
    slider->SetValue(99);
    EXPECT_EQ(number->Text(), "x140") << "no more than the gems pay";
    slider->SetValue(0);
    EXPECT_EQ(number->Text(), "x60") << "no less than is missing";
    // Four groups cost 80: 140 gems become 60, and the stones of both sales come to 60 + 80 = 140.
    slider->SetValue(4);
    panel->FindDescendant("confirm")->Get<Button>()->Click();
    EXPECT_EQ(Amount(Banknote), 60);
    EXPECT_EQ(Amount(Stone), stones + 140);
}

TEST_F(ShortageDialogsTest, TheAmountStaysWithinItsRange) {
    CommonHintUICtrl::OfferMore(Stone);
    auto& amount = Find<AmountField>("amount");
    auto& input = Find<InputField>("inputField");
    // Empty text and zero count as one group, and 5000 is cut to 999. The last number doesn't fit
    // in 64 bits and must end at the upper limit too, not fail or wrap round.
    const std::pair<const char*, int> cases[] = {
        {"", 1}, {"0", 1}, {"25", 25}, {"5000", 999}, {"99999999999999999999", 999}};
    for (const auto& [typed, groups] : cases) {
        input.SetText(typed);
        EXPECT_EQ(amount.Amount(), groups) << typed;
    }
}

TEST_F(ShortageDialogsTest, EnergyIsSoldUntilTheDayIsSpent) {
    PlayerModel::SetPlayerAttribute(FatigueValue, 0);
    CommonHintUICtrl::OfferMore(FatigueValue);
    auto& amount = Find<AmountField>("amount");
    amount.SetAmount(2);
    EXPECT_EQ(amount.Amount(), FatigueModel::MaxBuyCount);
    Find<Button>("buyBtn").Click();
    EXPECT_EQ(Amount(Banknote), 100);
    EXPECT_EQ(Amount(FatigueValue), 60);
    // One more than allowed leaves -1 purchases, which must count as none left.
    FatigueModel::fatigueData().set_boughtcount(FatigueModel::MaxBuyCount + 1);  // the VIP level was higher
    Find<Button>("buyBtn").Click();
    EXPECT_EQ(Amount(Banknote), 100);
    EXPECT_EQ(toast, "今日购买次数已用完");

    const std::string spent = Find<Label>("remainText").Text();
    // Moves the date on; the second that runs afterwards lets the open panel notice it.
    clock->Step(24 * 3600);
    Run(1);
    EXPECT_NE(Find<Label>("remainText").Text(), spent) << "a new day";
}

TEST_F(ShortageDialogsTest, PricesThatCantBePaidAreRedAndLeadToMore) {
    const std::tuple<const char*, const char*, std::function<void()>> offers[] = {
        {"CommonHintUI", "buyBtn", [] { CommonHintUICtrl::OfferMore(FatigueValue); }},
        {"DailyCountOfForgingGetUI", "buyBtn", [] { UIMgr::ShowUI("DailyCountOfForgingGetUI"); }},
        {"FairShopUI", "refreshBtn", [] { UIMgr::ShowUI("FairShopUI"); }},
        {"RefreshUI", "refreshBtn", [] { UIMgr::ShowUI("RefreshUI"); }}};
    for (const auto& [view, button, show] : offers) {
        SCOPED_TRACE(view);
        PlayerModel::SetPlayerAttribute(Banknote, 0);
        show();
        const auto* price = UIMgr::GetUI(view)->Owner().FindDescendant(button)->FindDescendant("label")->Get<Label>();
        EXPECT_EQ(price->GetColor(), ComUtil::InsufficientSuppliesColor);
        PlayerModel::SetPlayerAttribute(Banknote, 1000);
        EXPECT_EQ(price->GetColor(), Color());
        // The gems go back to zero before the click, since 1000 would cover the price and the
        // click has to lead to the pay view.
        PlayerModel::SetPlayerAttribute(Banknote, 0);
        Click(view, button);
        EXPECT_TRUE(UIMgr::IsOpen("PayMallUI"));
        // Closes PayMallUI too, or the next view could pass its check without opening it.
        UIMgr::HideAllUI();
    }
}
