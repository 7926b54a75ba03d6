/*
 * Declares a list row that shows a text and reports clicks, while its owner decides which row is
 * selected.
 */
#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"

#include <string_view>

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

// A row in the list of announcements.
class AnnouncementItem : public TwScrollViewItem {
public:
    Engine::Event<AnnouncementItem&> Event_OnItemClick;

    void OnCreated() override;
    // When the selection moves, both the old and the new row need this call, since colours change
    // only here.
    void Refresh(int selectedIndex, std::string_view text);

private:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> background;
    Engine::Ref<Engine::Label> content;
    BOOST_DESCRIBE_CLASS(AnnouncementItem, (TwScrollViewItem), (), (), (button, background, content))
};

}
