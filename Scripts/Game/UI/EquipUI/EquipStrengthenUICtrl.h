#pragma once

#include "Engine/Animation/Tween.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <string>

namespace Game {

class BaseEquipItem;
class EquipStrengthenView;

// Strengthens the slots for equipment: each attempt costs, and may fail.
class EquipStrengthenUICtrl : public OrbFramework::UIBase {
public:
    static void Show(int slot);  // the one that is chosen first

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    void SetSlot();
    void SetSelectedItem(BaseEquipItem& item);
    void ShowEquipInfo();
    void ShowLine(size_t line, int title, const std::string& now, const std::string& next);
    void ShowChance(bool isHighest);
    void UpdateCostText();
    void OnStrengthenBtnClick();
    // The piece swells, or shakes its head.
    void PlayOutcome(bool hasSucceeded);

    Engine::Ref<EquipStrengthenView> view;
    BOOST_DESCRIBE_CLASS(EquipStrengthenUICtrl, (OrbFramework::UIBase), (), (), (view))
    Engine::Ref<BaseEquipItem> equipItem;  // the chosen slot
    OrbFramework::Article upGradeCost;     // of its next attempt
    Engine::Tween outcome;
};

}
