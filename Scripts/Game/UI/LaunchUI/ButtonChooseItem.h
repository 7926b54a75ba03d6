#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"

#include <boost/describe/enum.hpp>

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

// In the choice of a server: an area, or one of the fixed choices above the areas.
class ButtonChooseItem : public TwScrollViewItem {
public:
    enum class ButtonType { None, History, Recommend };
    BOOST_DESCRIBE_NESTED_ENUM(ButtonType, None, History, Recommend)

    Engine::Event<ButtonChooseItem&> Event_ClickButton;

    ButtonType Type() const { return buttonType; }
    int AreaIndex() const { return index; }
    void SetNormalButtonInfo(int textId, int select);
    void SetServerAreaInfo(int areaIndex);
    // Looks chosen when it is the selected one.
    void SetBtnSprite(int select);

    void OnCreated() override;

private:
    ButtonType buttonType = ButtonType::None;
    int index = 0;  // of the area; the fixed choices lie below 0
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> imgButton;
    Engine::Ref<Engine::Label> textBtnName;
    BOOST_DESCRIBE_CLASS(ButtonChooseItem, (TwScrollViewItem), (), (),
                         (buttonType, index, button, imgButton, textBtnName))
};

}
