#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class SkeletonView;
}

namespace Game {

// Announces the boss behind a teleport; a tap takes up the challenge.
class BossChallengeItgemUI : public Engine::Component {
public:
    Engine::Event<> Event_GoToChallengeBoss;

    // The boss of the teleport after this one. Nothing happens while one is announced.
    void InitBossChallengeItem(int teleportId);
    void OnCreated() override;
    void OnEnabled() override;

private:
    void OnChallengeBossHandler();

    Engine::Ref<Engine::Button> btnChallenge;
    Engine::Ref<Engine::SkeletonView> skeletonGraphic;
    BOOST_DESCRIBE_CLASS(BossChallengeItgemUI, (Engine::Component), (), (), (btnChallenge, skeletonGraphic))
};

}
