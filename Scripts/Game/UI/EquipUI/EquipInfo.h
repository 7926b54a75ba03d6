#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <memory>
#include <vector>

namespace Engine {
class Animator;
class Button;
class Label;
}
namespace gameNetworkData {
class EquipItemData;
}

namespace Game {

class BaseEquipItem;
class EquipMainAttr;

// One side of the comparison on the new-equipment screen: a piece with its attributes. The side of the new piece also
// shows what it brings, and has the buttons.
class EquipInfo : public Engine::Component {
public:
    using EquipItemData = gameNetworkData::EquipItemData;

    static inline Engine::Event<const EquipItemData&> Event_OnEquipBtnClick;
    static inline Engine::Event<const EquipItemData&> Event_OnBreakBtnClick;

    void OnCreated() override;
    void Show(const EquipItemData& piece);
    void Hide();
    // Wears the piece when it is stronger than the worn one, else dismantles it.
    void AutoEquipLogic();

private:
    void SetEquipInfo();
    void SetDiffData();
    void Unpack();
    // Than the worn piece.
    bool IsBetter() const;
    void OnEquipBtnClick();
    void OnBreakBtnClick();

    bool isNewEquip = true;
    Engine::Ref<Engine::Label> powerTxt, equipName_Quality;
    Engine::Ref<BaseEquipItem> equipItem;
    Engine::Ref<Engine::SceneObject> rays;
    std::vector<Engine::Ref<EquipMainAttr>> equipMainAttrs, equipEntrys;
    // Of the new piece.
    Engine::Maybe<Engine::Label> combatTxt;
    Engine::Maybe<Engine::Button> equipBtn, breakBtn;
    Engine::Maybe<Engine::Animator> unpacking;  // knows how a "common" and a "rare" piece come into sight
    BOOST_DESCRIBE_CLASS(EquipInfo, (Engine::Component), (), (),
                         (isNewEquip, powerTxt, equipName_Quality, equipItem, rays, equipMainAttrs, equipEntrys,
                          combatTxt, equipBtn, breakBtn, unpacking))
    std::shared_ptr<const EquipItemData> equipData;  // its own: a worn piece goes when another takes its slot
};

}
