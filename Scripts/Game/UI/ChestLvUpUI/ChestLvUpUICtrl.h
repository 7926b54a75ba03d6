#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <vector>

namespace OrbFramework {
struct TreasureOutputTableData;
}

namespace Game {

class ChestLvUpView;

// Raises the level of the home board's chests: what they yield now and would yield then, and the price.
class ChestLvUpUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    using Row = OrbFramework::TreasureOutputTableData;

    void UpdateUI();
    void UpdateRewardInfo();
    void UpdateCostInfo();
    void Event_OnRefreshScrollViewItemHandler(Engine::SceneObject& item, int index);
    void OnLvUpBtnClick();
    void Celebrate();

    Engine::Ref<ChestLvUpView> view;
    BOOST_DESCRIBE_CLASS(ChestLvUpUICtrl, (OrbFramework::UIBase), (), (), (view))
    const Row* currentTableData = nullptr;
    const Row* nextTableData = nullptr;  // none on the highest level
};

}
