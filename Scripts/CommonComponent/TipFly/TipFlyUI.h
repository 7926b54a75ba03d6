#pragma once

#include "Scripts/CommonComponent/TipFly/TipFly.h"

namespace Engine {
class CanvasGroup;
class Image;
}

namespace Game {

// Flies over the views, on the tip canvas.
class TipFlyUI : public TipFly {
public:
    void SetData(TipFlyMessage message, float multiple) override;

protected:
    Engine::Sequence PlayTipFlyAnimation(float delay) override;

private:
    void ShowIcon();
    void AppendBurst(Engine::Sequence& flight);

    Engine::Ref<Engine::CanvasGroup> group;
    Engine::Ref<Engine::Image> image;
    Engine::Ref<Engine::SceneObject> expVFX;  // flies in place of an image for experience
    BOOST_DESCRIBE_CLASS(TipFlyUI, (TipFly), (), (), (group, image, expVFX))
    float multiple = 1;
};

}
