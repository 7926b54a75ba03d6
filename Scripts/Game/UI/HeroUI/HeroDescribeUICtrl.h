#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace OrbFramework {
class OrbAudioSource;
}

namespace Game {

class HeroDescribeView;

// A hero's card: UIMgr::ShowUI("HeroDescribeUI", {heroId})
class HeroDescribeUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    Engine::Ref<HeroDescribeView> view;
    BOOST_DESCRIBE_CLASS(HeroDescribeUICtrl, (OrbFramework::UIBase), (), (), (view))
    Engine::Ref<OrbFramework::OrbAudioSource> audioSource;  // the hero's voice
};

}
