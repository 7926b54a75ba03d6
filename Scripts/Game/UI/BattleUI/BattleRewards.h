#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Animator;
class Button;
class Image;
class Label;
}
namespace OrbFramework {
struct Article;
}

namespace Game {

class BaseItemUI;
class TwScrollView;

// How the battle ended, what it has brought, and after a defeat what helps.
class BattleRewards : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::Button> btnNext;  // to the next floor

    void ShowOutcome(bool success);
    void ShowRewards(const std::vector<OrbFramework::Article>& gained);

private:
    Engine::Ref<Engine::Label> titleText, textWinRewardTitle;
    Engine::Ref<Engine::Image> backImage, titleBgImage;
    Engine::Ref<Engine::SceneObject> rays, confetti;  // of a victory
    Engine::Ref<Engine::Animator> buildUp;            // to having "won" or "lost"
    Engine::Ref<Engine::SceneObject> lessCount;       // holds the fixed slots
    std::vector<Engine::Ref<BaseItemUI>> itemUIs;
    Engine::Ref<TwScrollView> scrollView;      // for more rewards than those
    Engine::Ref<Engine::SceneObject> gains;    // all of them
    Engine::Ref<Engine::SceneObject> failObj;  // how to become stronger
    BOOST_DESCRIBE_CLASS(BattleRewards, (OrbFramework::BindableScriptlet), (btnNext), (),
                         (titleText, textWinRewardTitle, backImage, titleBgImage, rays, confetti, buildUp, lessCount,
                          itemUIs, scrollView, gains, failObj))
};

}
