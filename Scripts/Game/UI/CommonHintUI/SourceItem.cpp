#include "Scripts/Game/UI/CommonHintUI/SourceItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/NoviceGuide/Bootstraps.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(SourceItem)

// By CommonHintSource.
constexpr int sourceTexts[] = {Texts::sourceBattle,        Texts::sourceTasks,           Texts::sourceMarket,
                               Texts::sourceDismantling,   Texts::sourceRecruiting,      Texts::sourceTower,
                               Texts::sourceAllianceTasks, Texts::sourceAllianceBattles, Texts::sourceShop,
                               Texts::sourceOldGear};

// With the hand that shows where tasks are done.
static void PointAtSource(CommonHintSource source) {
    if (source == CommonHintSource::HeroRecruitGet) Bootstraps::Run(GameState::MergeScene, "Lottery", {});
    if (source == CommonHintSource::AdventureGet) Bootstraps::Run(GameState::MergeScene, "PassLevel", {});
}

void SourceItem::OnCreated() { goBtn->Event_Clicked.Add(this, &SourceItem::OnGoBtnClick); }

void SourceItem::SetSourceItemShow(CommonHintSource source, std::function<void()> buy) {
    itemSource = source;
    buyBtnCallBack = std::move(buy);
    auto index = static_cast<size_t>(source);
    if (index < std::size(sourceTexts)) TextExpansion::SetText(sourceText, sourceTexts[index]);
    arrow->SetActive(LeadsSomewhere());
}

// A battle, and the screen of its result, are left by their own ways, which pay and tidy up.
bool SourceItem::LeadsSomewhere() const {
    return itemSource == CommonHintSource::BuyGet || GameMgr::CurrentState() == GameState::MergeScene;
}

void SourceItem::OnGoBtnClick() {
    if (!LeadsSomewhere()) return;
    CommonHintUICtrl::Close();
    if (itemSource == CommonHintSource::BuyGet) {
        if (auto buy = buyBtnCallBack) buy();
        return;
    }
    UIMgr::HideAllUIButMain();
    PointAtSource(itemSource);
}

}
