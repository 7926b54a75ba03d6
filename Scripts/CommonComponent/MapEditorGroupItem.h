#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Image;
class Label;
}

namespace Game {

// Numbers a group of cells while a map is being built.
class MapEditorGroupItem : public Engine::Component {
public:
    void Init(int index);

private:
    Engine::Ref<Engine::Image> iconImage;
    Engine::Ref<Engine::Label> tipText;
    BOOST_DESCRIBE_CLASS(MapEditorGroupItem, (Engine::Component), (), (), (iconImage, tipText))
};

}
