#pragma once

#include "Engine/Core/Ref.h"
#include "Engine/Scene/Component.h"
#include "Scripts/Game/Manage/GameMgr/GameState.h"

#include <functional>

namespace Engine {
class Template;
}

namespace Game {

// One in each of the two scenes. "Loading" brings the services up and goes on to "Main", where the whole game takes
// place; there it makes what outlives every scene.
class SceneMgr : public Engine::Component {
public:
    static inline Engine::Ref<SceneMgr> Instance;

    // Goes from one state of the game to another, with its music, battle and screens. Throws, and changes nothing, when
    // `lastState` is not the current one.
    static void SwitchScene(GameState lastState, GameState newState);
    // The same behind clouds, which come from below on the way up. `then` runs before they open.
    static void SwitchBehindClouds(GameState lastState, GameState newState, std::function<void()> then = {});
    // Any other change. Nobody can touch the screen until the clouds are gone.
    static void ChangeBehindClouds(bool isWayUp, std::function<void()> change);
    // From one floor of the tower to the next.
    static void ClimbBehindClouds(std::function<void()> then);
    // Nothing happens while nobody fights.
    static void EndBattle();

    void OnCreated() override;
    void OnStart() override;

private:
    Engine::Ref<Engine::Template> manager, plugins, screenMask, nativeCallKestrel, logViewer;
    BOOST_DESCRIBE_CLASS(SceneMgr, (Engine::Component), (), (),
                         (manager, plugins, screenMask, nativeCallKestrel, logViewer))
};

}
