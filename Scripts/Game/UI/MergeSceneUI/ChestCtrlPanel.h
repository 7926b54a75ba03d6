#pragma once

#include "Engine/Scene/Component.h"

#include <cstdint>
#include <vector>

namespace Engine {
class Button;
class Label;
class SkeletonView;
}
namespace gameNetworkData {
class EquipItemData;
}

namespace Game {

class BaseEquipItem;
class EquipChestInfoPanel;

// The panel above the home board: the player's combat power, the level of the chests, the twelve slots of equipment,
// and the way to the talents. Content/Views/ChestPanel.json; the main screen calls Show.
class ChestCtrlPanel : public Engine::Component {
public:
    Engine::Ref<Engine::Button> talentBtn;  // what tasks point at

    void OnCreated() override;
    void Show();
    // All that is there only at home.
    void SetSceneObjectActive(bool isActive);

private:
    using EquipItemData = gameNetworkData::EquipItemData;

    void SetEquipItems();
    void SetEquipItemData(const EquipItemData& piece);
    void SetFunctionBtnShow();
    void ShowPower();
    void ShowChestLevel();
    void ShowStrengthenDot();

    void Event_UpGradeEquipSucceed(int slot);
    void OnEquipItemClick(BaseEquipItem& item);
    void OnTalentBtnClick();
    void OnGemBtnClick();

    Engine::Ref<Engine::SceneObject> chestCtrlPanelGO, backgroundGO, heroStandGO, talentNews;
    std::vector<Engine::Ref<BaseEquipItem>> equipItems;  // by slot
    Engine::Ref<Engine::Button> gemBtn;
    Engine::Ref<Engine::Label> chestLevelTxt, powerTxt;
    Engine::Ref<Engine::SkeletonView> chestLvPopFinger;
    Engine::Ref<EquipChestInfoPanel> InfoPanel;
    int talentLv = 0;  // of the player, for the talents to open
    BOOST_DESCRIBE_CLASS(ChestCtrlPanel, (Engine::Component), (talentBtn), (),
                         (chestCtrlPanelGO, backgroundGO, heroStandGO, talentNews, equipItems, gemBtn, chestLevelTxt,
                          powerTxt, chestLvPopFinger, InfoPanel, talentLv))
};

}
