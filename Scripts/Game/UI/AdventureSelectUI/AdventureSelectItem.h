/*
 * Declares the card that shows one adventure and reports clicks on it. The owner subscribes to the
 * event, fills the card and then switches its highlight.
 */
#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"
#include "Scripts/Game/NewBattle/BabelTowerModel.h"

namespace Engine {
class Button;
class Image;
class Label;
class SkeletonView;
}

namespace Game {

// The card of an adventure.
class AdventureSelectItem : public Engine::Component {
public:
    using Info = BabelTowerModel::AdventureSelectItemInfo;
    using Type = BabelTowerModel::AdventureType;

    // Carries the data of the card, so a listener needn't know which card was clicked.
    Engine::Event<const Info&> Event_OnItemBtnClick;
    // Public because the screen, not the card, knows which adventure should stand out.
    Engine::Ref<Engine::SceneObject> highLightVfx;
    Type AdventureType() const { return adventureSelectItemInfo.adventureType; }

    void SetAdventureItemInfo(const Info& info);
    void OnCreated() override;

private:
    // What has to be done before one may enter.
    void SetEnterLimit(Type type);

    Engine::Ref<Engine::Image> itemBg;
    Engine::Ref<Engine::SkeletonView> heroPainting;
    Engine::Ref<Engine::SceneObject> openTimeGo, maskGo;
    Engine::Ref<Engine::Label> openTimeTxt, challengerNumTxt, adventureTitleTxt, adventureDescTxt, adventureRemainTxt,
        enterLimitTxt;
    Engine::Ref<Engine::Button> goToTargetBtn;
    // The lists after the base go by access: public, protected, private. A widget that is added,
    // renamed or moved to another access has to be changed here too.
    BOOST_DESCRIBE_CLASS(AdventureSelectItem, (Engine::Component), (highLightVfx), (),
                         (itemBg, heroPainting, openTimeGo, maskGo, openTimeTxt, challengerNumTxt, adventureTitleTxt,
                          adventureDescTxt, adventureRemainTxt, enterLimitTxt, goToTargetBtn))
    Info adventureSelectItemInfo;
};

}
