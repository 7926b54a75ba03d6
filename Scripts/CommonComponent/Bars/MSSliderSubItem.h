#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class Image;
}

namespace Game {

// One lamp of an MSSlider.
class MSSliderSubItem : public Engine::Component {
public:
    void Init(bool isLit, bool isBlinking);

private:
    Engine::Ref<Engine::Image> fImage, hImage;  // the light, and its highlight
    BOOST_DESCRIBE_CLASS(MSSliderSubItem, (Engine::Component), (), (), (fImage, hImage))
    Engine::Tween tween;
};

}
