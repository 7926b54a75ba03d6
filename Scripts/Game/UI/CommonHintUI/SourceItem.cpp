/*
 * Shows one source of an item and, at a click, closes the hint dialog and either runs the buy
 * action or leads the player to the place of the source. SetSourceItemShow must come first, since
 * it stores the source and the action that the click uses. LeadsSomewhere decides both whether the
 * arrow shows and whether a click does anything.
 */
#include "Scripts/Game/UI/CommonHintUI/SourceItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/NoviceGuide/Bootstraps.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"

#include <map>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(SourceItem)

// By CommonHintSource.
constexpr int sourceTexts[] = {Texts::sourceBattle,        Texts::sourceTasks,           Texts::sourceMarket,
                               Texts::sourceDismantling,   Texts::sourceRecruiting,      Texts::sourceTower,
                               Texts::sourceAllianceTasks, Texts::sourceAllianceBattles, Texts::sourceShop,
                               Texts::sourceOldGear};

// What the hand points at that shows where tasks are done.
static const std::map<CommonHintSource, std::string_view> places = {
    {CommonHintSource::AdventureGet, "PassLevel"},
    {CommonHintSource::TaskGet, "Task"},
    {CommonHintSource::ShopGet, "Market"},
    {CommonHintSource::EquipResolveGet, "OpenBox"},
    {CommonHintSource::HeroRecruitGet, "Lottery"},
    {CommonHintSource::ChallengeGet, "Tower"},
    {CommonHintSource::BreakdownEquipmentAcquisition, "OpenBox"}};

void SourceItem::OnCreated() { goBtn->Event_Clicked.Add(this, &SourceItem::OnGoBtnClick); }

bool SourceItem::Helps(CommonHintSource source) {
    // A source without a place, such as AllianceTaskGet or BuyGet, counts as helpful; the others
    // depend on LeadsOn.
    auto place = places.find(source);
    return place == places.end() || Bootstraps::LeadsOn(place->second);
}

void SourceItem::SetSourceItemShow(CommonHintSource source, std::function<void()> buy) {
    itemSource = source;
    buyBtnCallBack = std::move(buy);
    // The value of the source is the index: EquipResolveGet is 3 and takes sourceDismantling. A
    // value past the table leaves the label as it was.
    auto index = static_cast<size_t>(source);
    if (index < std::size(sourceTexts)) TextExpansion::SetText(sourceText, sourceTexts[index]);
    arrow->SetActive(LeadsSomewhere());
}

// A battle, and the screen of its result, are left by their own ways, which pay and tidy up.
bool SourceItem::LeadsSomewhere() const {
    return itemSource == CommonHintSource::BuyGet ||
           (GameMgr::CurrentState() == GameState::MergeScene && places.contains(itemSource));
}

void SourceItem::OnGoBtnClick() {
    // Asked anew, because the arrow was set when the item was filled and the state of the game may
    // have changed since.
    if (!LeadsSomewhere()) return;
    CommonHintUICtrl::Close();
    if (itemSource == CommonHintSource::BuyGet) {
        // The copy keeps the function alive if it fills this item anew while it runs.
        if (auto buy = buyBtnCallBack) buy();
        return;
    }
    UIMgr::HideAllUIButMain();
    // The lookup can't fail: BuyGet has returned above, and LeadsSomewhere has found any other
    // source among the places.
    Bootstraps::Run(GameState::MergeScene, places.at(itemSource), {});
}

}
