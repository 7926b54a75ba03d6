#pragma once

#include "OrbFramework/Module/SoundMgr/PlayingSound.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace OrbFramework {
struct HeroTableData;
}

namespace Game {

class GetHeroView;

// Celebrates a hero who has just joined.
class GetHeroUICtrl : public OrbFramework::UIBase {
public:
    static void Show(int heroId);

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;
    // The one it shows, or has shown last.
    int HeroId() const { return heroId; }

private:
    void Fill(const OrbFramework::HeroTableData& hero);
    void ShowWayOut(bool isShown);
    void OnCloseBtnClick();

    Engine::Ref<GetHeroView> view;
    BOOST_DESCRIBE_CLASS(GetHeroUICtrl, (OrbFramework::UIBase), (), (), (view))
    int heroId = 0;
    OrbFramework::PlayingSound audioSource;  // the hero's voice
};

}
