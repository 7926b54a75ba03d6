#pragma once

#include "Engine/Core/Math.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <functional>

namespace gameNetworkData {
class EquipItemData;
}

namespace Game {

class EquipView;

// Offers the piece that a chest has yielded: to be worn in place of the old one, or to be dismantled. The piece exists
// only as EquipChestModel's offer until the player has decided, so nothing else closes the screen.
class EquipUICtrl : public OrbFramework::UIBase {
public:
    using EquipItemData = gameNetworkData::EquipItemData;

    static inline Engine::Ref<EquipUICtrl> instance;
    // It leaps out of its chest, whose place in the world this is.
    static void Show(const EquipItemData& piece, Engine::Vector2 chest = {});

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;
    void OnHide() override;
    // Decides for the player.
    void AutoEquipLogic();

private:
    void LeapOutOf(Engine::Vector2 chest);
    void HideWhenDecided();
    void AutoEquipSoon();
    static void Event_OnEquipBtnClick(const EquipItemData& piece);
    static void Event_OnBreakBtnClick(const EquipItemData& piece);
    static void Wear();
    static void Dismantle();
    static void Ask(int question, int confirm, int cancel, std::function<void()> onConfirm);

    Engine::Ref<EquipView> view;
    BOOST_DESCRIBE_CLASS(EquipUICtrl, (OrbFramework::UIBase), (), (), (view))
    int autoEquipTimer = 0;
};

}
