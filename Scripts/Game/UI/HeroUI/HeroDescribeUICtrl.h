/*
 * Declares the card that presents one hero and speaks for it. The voice handle is a member because
 * showing starts the voice and closing stops it.
 */
#pragma once

#include "OrbFramework/Module/SoundMgr/PlayingSound.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class HeroDescribeView;

// A hero's card: UIMgr::ShowUI<HeroDescribeUICtrl>({heroId})
class HeroDescribeUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    Engine::Ref<HeroDescribeView> view;
    BOOST_DESCRIBE_CLASS(HeroDescribeUICtrl, (OrbFramework::UIBase), (), (), (view))
    OrbFramework::PlayingSound audioSource;  // the hero's voice
};

}
