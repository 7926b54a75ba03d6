#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
}
namespace gameNetworkData {
class EquipItemData;
}

namespace Game {

class StatusDotComponent;

enum class EquipLockStatus { Locked = 0, UnLocked = 1 };

// One of the slots for equipment, empty or with its piece, on all screens that show them. Build on
// Content/Views/Widgets/EquipSlot.json.
class BaseEquipItem : public Engine::Component {
public:
    Engine::Event<BaseEquipItem&> Event_BaseEquipItemBtnClick;
    Engine::Event<int> Event_redDotChange;

    int feild = 0;       // the slot, an EquipType
    int equipLevel = 0;  // how far it is strengthened
    EquipLockStatus lockStatus = EquipLockStatus::Locked;

    void SetBaseEquipItemInfo(const gameNetworkData::EquipItemData& piece);
    void SetEmptyEquipItemData(int slot);
    void SetLockStatus(EquipLockStatus status, int slot);
    // After the slot has been strengthened.
    void SetGradeLevel();
    void ShowItemLevel();
    // The shine of high qualities; none for an index without one.
    void SetVfx(int index);
    void HideVfx() { SetVfx(-1); }
    void SetRedDot(int count) { Event_redDotChange.Raise(count); }
    void SetItemSelectStatus(bool isSelected);
    // Name and quality.
    void ShowEquipOtherInfo(bool isShown);

    void OnCreated() override;

private:
    void ShowEmptyIcon(int slot);

    Engine::Ref<Engine::Label> equipLvTxt, equipStrengthenTxt, equipQualityTxt, equipNameTxt;
    Engine::Ref<Engine::Image> equipQualityIcon, equipIcon;
    Engine::Ref<Engine::SceneObject> selectGo, equipOtherInfoGo, equipBaseInfoGo;
    Engine::Ref<Engine::Button> selfBtn;
    Engine::Ref<StatusDotComponent> redDot;
    std::vector<Engine::Ref<Engine::SceneObject>> vfxs;  // from the quality "Purple" on
    BOOST_DESCRIBE_CLASS(BaseEquipItem, (Engine::Component), (), (),
                         (equipLvTxt, equipStrengthenTxt, equipQualityTxt, equipNameTxt, equipQualityIcon, equipIcon,
                          selectGo, equipOtherInfoGo, equipBaseInfoGo, selfBtn, redDot, vfxs))
    int pieceLevel = 0;
};

}
