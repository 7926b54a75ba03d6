/*
 * Declares the screen that lists the adventures, with an optional one highlighted. The choice
 * lasts from one showing until the screen is hidden; while it is empty, no card stands out.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "Scripts/Game/UI/AdventureSelectUI/AdventureSelectItem.h"

#include <optional>

namespace Game {

class AdventureSelectView;

// The adventures away from the wall. The tutorial has one of them stand out.
class AdventureSelectUICtrl : public OrbFramework::UIBase {
public:
    static void Show(AdventureSelectItem::Type standingOut);

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;
    void OnHide() override;

private:
    void Event_OnItemBtnClick(const AdventureSelectItem::Info& info);

    Engine::Ref<AdventureSelectView> view;
    BOOST_DESCRIBE_CLASS(AdventureSelectUICtrl, (OrbFramework::UIBase), (), (), (view))
    std::optional<AdventureSelectItem::Type> highLightAdventureType;
};

}
