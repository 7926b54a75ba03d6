/*
 * Declares a scroll view row that is given its text from outside and reports clicks through an
 * event, so that its owner decides what a choice does.
 */
#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"

namespace Engine {
class Button;
class Label;
}

namespace Game {

// A row of the repair screen.
class RepairItem : public TwScrollViewItem {
public:
    Engine::Event<int> Event_OnButtonClick;  // its index

    void Refresh(int textId);

    void OnCreated() override;

private:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Label> content;
    BOOST_DESCRIBE_CLASS(RepairItem, (TwScrollViewItem), (), (), (button, content))
};

}
