#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/SceneObject.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideUI.h"

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

// Someone leans in from the side, a bubble unfolds beside them, and the words come. The kinds differ in what moves how
// far: NoviceGuideBubbles.cpp.
class NoviceGuideBubble : public NoviceGuideUI {
public:
    // Places are anchored x positions.
    struct Motion {
        bool isRelative;    // to where the template puts portrait and words; else to their anchors
        float npcAway;      // where the portrait comes from and goes to, on a screen as wide as the bubble
        float npcEnter[3];  // its swing on the way in
        float npcLeave;     // how it gathers itself to go
        float npcRest;      // when it is closed
        float folded;       // share of the bubble's width
        float textEnter, textRest, textLeave;
        bool textFadesIn;  // else the words are there when the bubble unfolds
    };

    void Show(int guideId) override;
    void Hide() override;
    void Close() override;
    void PlayShowAnimation();
    void PlayHideAnimation();

    void OnCreated() override;
    // A bubble whose place was covered comes anew.
    void OnEnabled() override { PlayShowAnimation(); }

protected:
    virtual const Motion& GetMotion() const = 0;
    virtual void SetWords(int textId);

    Engine::Ref<Engine::Label> describe_show;
    Engine::Ref<Engine::Image> background, npc;
    Engine::Ref<Engine::SceneObject> dialog;      // what unfolds
    Engine::Maybe<Engine::Image> light;           // around the portrait
    Engine::Maybe<Engine::Label> describe_hide;   // the same words, for who measures them
    Engine::Maybe<Engine::Button> forwardButton;  // the reply
    Engine::Maybe<Engine::Label> forwardText;
    BOOST_DESCRIBE_CLASS(NoviceGuideBubble, (NoviceGuideUI), (),
                         (describe_show, background, npc, dialog, light, describe_hide, forwardButton, forwardText), ())

    void StopAnimations();
    Engine::Tween npcEnter, backgroundEnter, npcQuit, backgroundQuit;

private:
    void ShowReply();
    void Rest();
    float NpcAway() const;
    void PutNpc(float x);
    void PutText(float x);
    Engine::Tween MoveNpc(float x, float seconds);
    Engine::Tween MoveText(float x, float seconds);

    Engine::Vector2 describePosition, npcPosition;
    Engine::Color backGroundColor;
};

}
