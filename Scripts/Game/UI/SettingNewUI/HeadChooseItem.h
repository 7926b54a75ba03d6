/*
 * Declares a list item that remembers which avatar it shows and passes that id on when tapped.
 */
#pragma once

#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"

namespace Engine {
class Button;
class Image;
}

namespace Game {

// An avatar that can be chosen.
class HeadChooseItem : public TwScrollViewItem {
public:
    Engine::Event<int> OnSelect;  // the avatar's id

    void OnCreated() override;
    // Has to run before a tap means anything: until then the id is 0, while avatars count from 1.
    void InitItemInfo(int newAvatarId);

private:
    Engine::Ref<Engine::Button> btnSelect;
    Engine::Ref<Engine::SceneObject> selectedObject;
    Engine::Ref<Engine::Image> imageHead;
    BOOST_DESCRIBE_CLASS(HeadChooseItem, (TwScrollViewItem), (), (), (btnSelect, selectedObject, imageHead))
    int avatarId = 0;
};

}
