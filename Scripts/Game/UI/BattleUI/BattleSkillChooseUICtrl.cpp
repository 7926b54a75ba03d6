/*
 * Lets the player choose one of several randomly drawn bonus cards and passes its id to a
 * callback. OnShow stores the weights, the cards and the callback, then draws the first hand the
 * same way as the refresh button does. A click on a card ends in OnBonusChoose, which hides the
 * screen and then answers.
 */
#include "Scripts/Game/UI/BattleUI/BattleSkillChooseUICtrl.h"

#include "Engine/Run/Random.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/RandomUtil.h"
#include "Scripts/Game/UI/BattleUI/BattleSkillChooseView.h"
#include "Scripts/Game/UI/BattleUI/BattleSkillItem.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(BattleSkillChooseView)
REGISTER_COMPONENT(BattleSkillChooseUICtrl)

void BattleSkillChooseUICtrl::OnCreate() {
    view->refreshButton->Event_Clicked.Add(this, &BattleSkillChooseUICtrl::OnRefreshButtonClick);
    for (const auto& item : view->battleSkillItems)
        item->Event_OnBonusChoose.Add(this, &BattleSkillChooseUICtrl::OnBonusChoose);
}

void BattleSkillChooseUICtrl::OnShow(const UIArgs& args) {
    curWeights = args.Get<std::vector<ItemRate>>(0);
    curBonusDic = args.Get<BonusMgr::Cards>(1);
    choose = args.Get<std::function<void(int)>>(2);
    OnRefreshButtonClick();
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
}

void BattleSkillChooseUICtrl::OnRefreshButtonClick() {
    // Works on a copy: no card comes twice in one hand, yet the next refresh draws from the full
    // stock again.
    BonusMgr::Cards cards = curBonusDic;
    for (const auto& item : view->battleSkillItems) {
        // Draw needs something drawable, so this is asked anew before each card. If only two
        // drawable cards are left for three items, the third item is hidden.
        bool isLeft = !BonusMgr::Drawable(curWeights, cards).empty();
        item->Owner().SetActive(isLeft);
        if (isLeft) item->SetBattleSkillItemShow(Draw(cards));
    }
}

int BattleSkillChooseUICtrl::Draw(BonusMgr::Cards& cards) const {
    std::vector<ItemRate> drawable = BonusMgr::Drawable(curWeights, cards);
    std::vector<int> weights;
    for (const ItemRate& rate : drawable) weights.push_back(rate.weights);
    // The quality is drawn by weight first and a card within it afterwards, so a quality with many
    // cards is no likelier for it.
    auto quality = cards.find(drawable.at(static_cast<size_t>(RandomUtil::RouletteAlogrithm(weights))).id);
    auto card = quality->second.begin() + Engine::Random::Range(0, static_cast<int>(quality->second.size()));
    // Read before the erase, which makes the iterator invalid.
    int id = *card;
    quality->second.erase(card);
    if (quality->second.empty()) cards.erase(quality);
    return id;
}

void BattleSkillChooseUICtrl::OnBonusChoose(int cardId) {
    SoundMgr::Instance().Play(SDEnum::sfx_skill_add_buff);
    for (const auto& item : view->battleSkillItems)
        if (item->IsActive()) item->Leave(cardId);
    auto answer = choose;  // the card may bring the next choice at once
    // Hidden before the answer, so that a new choice opened by it isn't closed again here.
    UIMgr::HideUI(*this);
    answer(cardId);
}

}
