#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <map>

namespace Game {

class HeroInMain;
class MonsterInMain;

// The little fight on the home scene's wall. It only decorates: nothing is lost or won.
class BattleInMainMgr : public Engine::Component {
public:
    static inline Engine::Ref<BattleInMainMgr> Instance;
    // While a chapter is fought.
    static inline bool StopUpdate = false;
    std::map<int, Engine::Ref<HeroInMain>> heros;  // who takes part, by seat

    // A hero who leaves the seat forgets whom he was about to strike.
    void RemoveHero(int seat);
    // What a fallen monster leaves flies to the gift box; it's only a picture.
    void ShowExperience(Engine::Vector3 from) const;

    void OnCreated() override;
    void OnStep() override;

private:
    // One above each hero.
    void StartCreateMonsters();
    void Step(MonsterInMain& monster);
    HeroInMain* NearestHero(Engine::Vector2 place) const;
    // The one furthest up among those below it.
    HeroInMain* TryGetNearestHeroSameLine(Engine::Vector2 place) const;

    Engine::Ref<Engine::SceneObject> monsterContainer;
    Engine::Ref<Engine::SceneObject> giftBoxBtn;
    Engine::Ref<Engine::SceneObject> levelSelectPanel;  // covers the wall while it is open
    BOOST_DESCRIBE_CLASS(BattleInMainMgr, (Engine::Component), (), (), (monsterContainer, giftBoxBtn, levelSelectPanel))

    float time = 0;  // seconds since the last monsters came
};

}
