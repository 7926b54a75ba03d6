/*
 * Declares the tab, which tells its listeners about a tap and leaves the choice to them. It keeps
 * a copy of its category for that.
 */
#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"
#include "Scripts/Game/UI/RecommendGiftUI/GiftCategory.h"

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

class StatusDotComponent;

// A tab of the list of offers.
class CategoryItem : public Engine::Component {
public:
    Engine::Event<GiftCategory> OnClick;

    void OnCreated() override;
    // Can be called again to turn the item into another tab. The highlight comes from the caller,
    // as the item does not track the selection.
    void SetCategoryItem(const GiftCategory& newCategory, bool isSelected);

private:
    Engine::Ref<Engine::Button> selfBtn;
    // On while this tab is the selected one.
    Engine::Ref<Engine::SceneObject> chargeImgLight;
    Engine::Ref<Engine::Image> chargeImg;
    Engine::Ref<Engine::Label> categoryNameTxt;
    Engine::Ref<StatusDotComponent> redDot;
    BOOST_DESCRIBE_CLASS(CategoryItem, (Engine::Component), (), (),
                         (selfBtn, chargeImgLight, chargeImg, categoryNameTxt, redDot))
    GiftCategory category;
};

}
