#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace OrbFramework {
struct HeroTableData;
}

namespace Game {

class HeroPackView;

// The hero pack: the hero that it is about, and the gifts for recruits. HeroPackModel opens it when it has some.
class HeroPackUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void Event_DrawFundDataChanged();
    void RefreshList();
    void SetHeroInfo();
    static void OnBuyBtnClick();

    Engine::Ref<HeroPackView> view;
    BOOST_DESCRIBE_CLASS(HeroPackUICtrl, (OrbFramework::UIBase), (), (), (view))
    const OrbFramework::HeroTableData* hero = nullptr;
};

}
