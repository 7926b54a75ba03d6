#pragma once

#include "Engine/Scene/Component.h"

#include <functional>
#include <vector>

namespace Engine {
class Image;
class Label;
}

namespace Game {

class SourceItem;

// What an item is, and where to get it.
class CommonHintPanel_ItemSource : public Engine::Component {
public:
    int itemId = 0;
    // The action is what the source "buy" does.
    void SetCommonItemSourcePanelShow(int id, const std::function<void()>& buy);

private:
    Engine::Ref<Engine::Label> titleText, describeText;
    Engine::Ref<Engine::Image> itemIcon;
    std::vector<Engine::Ref<SourceItem>> sourceItems;
    BOOST_DESCRIBE_CLASS(CommonHintPanel_ItemSource, (Engine::Component), (), (),
                         (titleText, describeText, itemIcon, sourceItems))
};

}
