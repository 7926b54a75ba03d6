#pragma once

#include "Engine/Animation/Tween.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideUI.h"

namespace Engine {
class CanvasGroup;
}

namespace Game {

// A part of a guide's view that fades in and out.
class NoviceGuideUI_Arrow : public NoviceGuideUI {
public:
    void Show(int guideId) override;
    void Hide() override;
    void Close() override;

private:
    Engine::Ref<Engine::CanvasGroup> group;
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_Arrow, (NoviceGuideUI), (), (), (group))

    Engine::Tween tween;
};

}
