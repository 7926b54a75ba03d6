#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "Scripts/Game/NewBattle/System/BonusMgr.h"

#include <functional>
#include <vector>

namespace Game {

class BattleSkillChooseView;

// Offers some bonus cards, drawn by their quality. BonusMgr holds the battle meanwhile:
//     UIMgr::ShowUI("BattleSkillChooseUI", {weights, cards, choose});      the last a std::function<void(int)>
class BattleSkillChooseUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    void OnRefreshButtonClick();  // draws anew, as often as the player likes
    // Takes it out of the cards.
    int Draw(BonusMgr::Cards& cards) const;
    void OnBonusChoose(int cardId);

    Engine::Ref<BattleSkillChooseView> view;
    BOOST_DESCRIBE_CLASS(BattleSkillChooseUICtrl, (OrbFramework::UIBase), (), (), (view))
    std::vector<OrbFramework::ItemRate> curWeights;
    BonusMgr::Cards curBonusDic;
    std::function<void(int)> choose;
};

}
