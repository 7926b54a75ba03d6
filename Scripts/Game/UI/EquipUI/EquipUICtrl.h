#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <functional>

namespace gameNetworkData {
class EquipItemData;
}

namespace Game {

class EquipView;

// Offers the piece that a chest has yielded: to be worn in place of the old one, or to be dismantled. The piece exists
// only here until the player has decided, so nothing else closes the screen. EquipModel::CreateEquip shows it.
class EquipUICtrl : public OrbFramework::UIBase {
public:
    using EquipItemData = gameNetworkData::EquipItemData;

    static inline Engine::Ref<EquipUICtrl> instance;

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;
    // Decides for the player.
    void AutoEquipLogic();

private:
    void Event_OnEquipBtnClick(const EquipItemData& piece);
    void Event_OnBreakBtnClick(const EquipItemData& piece);
    static void Wear(const EquipItemData& piece);
    void Dismantle(const EquipItemData& piece);
    static void Ask(int question, std::function<void()> onConfirm);

    Engine::Ref<EquipView> view;
    BOOST_DESCRIBE_CLASS(EquipUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
