#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class FirstGiftView;

// Offers the first gift: a hero, and a seat for it.
class FirstGiftUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void SetHeroShow(int heroId);
    void HideThisUI() override;

    Engine::Ref<FirstGiftView> view;
    BOOST_DESCRIBE_CLASS(FirstGiftUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
