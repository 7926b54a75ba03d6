#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class Dropdown;
class SkeletonView;
class Toggle;
}

namespace Game {

// A pop-up of the chest panel: when chests that open by themselves should stop. Its other part leads to the chests.
class EquipChestInfoPanel : public Engine::Component {
public:
    static inline Engine::Event<> Event_StartAutoOpenChest;

    void OnCreated() override;
    // Above the target.
    void ShowAutoModel(const Engine::SceneObject& target);
    void HideSelf();

private:
    void SetQualityOptions();
    void OnAutoStarBtnClick();
    void OnGoToBtnClick();

    Engine::Ref<Engine::SceneObject> autoModelGo, unLockEquipSlot;
    Engine::Ref<Engine::Button> selfBtn, autoStarBtn, gotoBtn;
    Engine::Ref<Engine::Toggle> combatToggle, chestCountToggle;
    Engine::Ref<Engine::Dropdown> selectQuality;
    Engine::Ref<Engine::SkeletonView> chestLvPopFinger;
    BOOST_DESCRIBE_CLASS(EquipChestInfoPanel, (Engine::Component), (), (),
                         (autoModelGo, unLockEquipSlot, selfBtn, autoStarBtn, gotoBtn, combatToggle, chestCountToggle,
                          selectQuality, chestLvPopFinger))
};

}
