#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <cstdint>
#include <string_view>

namespace Engine {
class Animator;
class CanvasGroup;
class Image;
class Label;
}

namespace Game {

// A toast: stays two seconds, rises a little while it fades, and is over. AnimMgr shows it.
class ThirdLevelTip : public Engine::Component {
public:
    enum class Layout { Text = 1, TextAtPlace = 2, BattleScore = 3 };

    Engine::Event<ThirdLevelTip&> Event_Over;

    void Show(std::string_view message, Layout newLayout, bool withEffect = false);
    // Counts the battle score. One that counts already goes on, up to the new one.
    void ShowScore(int64_t oldScore, int64_t newScore);
    bool ShowsScore() const { return layout == Layout::BattleScore; }
    // Changes the words that are shown; the background keeps its size.
    void SetText(std::string_view message);
    // Once for each showing.
    void PlayHideAnimation();
    // Stops all that it does.
    void Clear();

    void OnCreated() override;
    void OnStep() override;

private:
    Engine::Label& ShownLabel() const;
    void FitBackground();
    void ResetAnimation();
    void PlayScoreAnimation();
    void GoOn();

    Engine::Ref<Engine::SceneObject> rectTrans;  // moves; holds all the rest
    Engine::Ref<Engine::CanvasGroup> canvasGroup;
    Engine::Ref<Engine::Image> tagertImage;
    Engine::Ref<Engine::Label> text, text2;
    Engine::Ref<Engine::SceneObject> third3;  // of the battle score: its caption and its value
    Engine::Ref<Engine::Label> text3;
    Engine::Ref<Engine::SceneObject> vfx;
    Engine::Ref<Engine::Animator> animator;
    BOOST_DESCRIBE_CLASS(ThirdLevelTip, (Engine::Component), (), (),
                         (rectTrans, canvasGroup, tagertImage, text, text2, third3, text3, vfx, animator))

    Layout layout = Layout::Text;
    float timer = 0;  // seconds shown
    bool canHide = false;
    bool vfxEnable = false;
    int64_t firstScore = 0, shownScore = 0;
    Engine::Tween counting;
    Engine::Tween sequeue;  // the fade that runs, if any
};

}
