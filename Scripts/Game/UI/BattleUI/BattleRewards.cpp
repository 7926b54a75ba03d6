/*
 * Fills the end-of-battle panel in two separate steps. ShowOutcome sets title, colours, effects
 * and the animation for a victory or a defeat; ShowRewards lists what was gained and starts the
 * deal animation of the slots. Neither keeps a result in a field, so the widgets themselves are
 * the only state.
 */
#include "Scripts/Game/UI/BattleUI/BattleRewards.h"

#include "Engine/Animation/Animator.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/CommonComponent/RewardSlots.h"
#include "Scripts/Game/Util/ArticleUtil.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(BattleRewards)

// After a defeat the lanterns are out.
void BattleRewards::ShowOutcome(bool success) {
    constexpr Engine::Color bright{1, .92156863f, .015686275f}, dull{.5f, .5f, .5f};
    TextExpansion::SetText(titleText, success ? Texts::victory : Texts::defeat);
    titleText->SetColor(success ? bright : dull);
    for (const auto& image : {backImage, titleBgImage})
        success ? ImageExpand::SetToNormalMode(*image) : ImageExpand::SetToGrayMode(*image);
    // These three are visible only after a victory, failObj only after a defeat, so a panel that
    // is used again shows no leftovers of the other outcome.
    for (Engine::SceneObject* joy : {&textWinRewardTitle->Owner(), rays.Get(), confetti.Get()}) joy->SetActive(success);
    failObj->SetActive(!success);
    buildUp->SetTrigger(success ? "won" : "lost");
}

void BattleRewards::ShowRewards(const std::vector<Article>& gained) {
    // All that follows depends on what OfUse returns, not on gained: if that is empty, the whole
    // block stays hidden.
    const std::vector<Article> rewards = ArticleUtil::OfUse(gained);
    gains->SetActive(!rewards.empty());
    // With five slots, five rewards still fit; a sixth hides the fixed slots.
    lessCount->SetActive(rewards.size() <= itemUIs.size());
    RewardSlots::Show(itemUIs, *scrollView, rewards);
    constexpr float sheetUnfolded = .75f;  // by the template
    for (size_t i = 0; i < itemUIs.size(); i++) AnimMgr::PlayDealAnimation(itemUIs[i]->Owner(), i, sheetUnfolded);
}

}
