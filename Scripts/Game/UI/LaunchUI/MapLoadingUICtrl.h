#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Engine {
class Label;
}
namespace OrbFramework {
class TwSlider;
}

namespace Game {

// Covers the screen while the game loads, with a bar.
class MapLoadingUICtrl : public OrbFramework::UIBase {
public:
    void OnShow(const OrbFramework::UIArgs&) override;
    // 1: all is loaded.
    void SetMapLoadValue(float percent);

private:
    Engine::Ref<OrbFramework::TwSlider> loadingSlider;
    Engine::Ref<Engine::Label> progressText;
    BOOST_DESCRIBE_CLASS(MapLoadingUICtrl, (OrbFramework::UIBase), (), (), (loadingSlider, progressText))
};

}
