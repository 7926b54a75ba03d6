#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"

#include <optional>
#include <vector>

namespace Game {

class BattleResultView;

// Ends a battle: pays what it has brought, moves the player on, and leads home or to the next floor.
//     UIMgr::ShowUI("BattleResultUI", {GameModel::Tower, success});      each time it is shown, it pays once
class BattleResultUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;
    void OnHide() override;

private:
    // Both give what is to be paid.
    static std::vector<OrbFramework::Article> FinishChapter(bool success);
    static std::vector<OrbFramework::Article> FinishFloor(bool success);
    void OnCloseBtnClick();
    void GoHome();
    void Event_GoToNextTower();

    Engine::Ref<BattleResultView> view;
    BOOST_DESCRIBE_CLASS(BattleResultUICtrl, (OrbFramework::UIBase), (), (), (view))
    std::optional<GameModel> curModel;  // none while it is hidden
    void (*advice)() = nullptr;         // that the player follows from here; none when he just closes it
};

}
