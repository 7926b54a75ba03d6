#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"

namespace Engine {
class Button;
class Label;
}
namespace OrbFramework {
struct ItemTableData;
}

namespace Game {

// For developers: an item that can be had for a tap.
class AddArticleItem : public TwScrollViewItem {
public:
    Engine::Event<int> Event_OnSelectedButtonClick;  // the item's id

    void OnCreated() override;
    void RefreshUI(const OrbFramework::ItemTableData& row);

private:
    Engine::Ref<Engine::Button> selectedButton;
    Engine::Ref<Engine::Label> articleName;
    BOOST_DESCRIBE_CLASS(AddArticleItem, (TwScrollViewItem), (), (), (selectedButton, articleName))
    int id = 0;
};

}
