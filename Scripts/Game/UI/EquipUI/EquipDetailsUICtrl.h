#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace gameNetworkData {
class EquipItemData;
}

namespace Game {

class EquipDetailsView;

// Shows a worn piece of equipment, and leads to the strengthening of its slot.
class EquipDetailsUICtrl : public OrbFramework::UIBase {
public:
    static void Show(const gameNetworkData::EquipItemData& piece);

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    void SetEquipData(const gameNetworkData::EquipItemData& piece);
    void OnStrengthenBtnClick();

    Engine::Ref<EquipDetailsView> view;
    BOOST_DESCRIBE_CLASS(EquipDetailsUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
