#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPool.h"

#include <string_view>

namespace Engine {
class SkeletonView;
}

namespace Game {

class HeroInMain;

// A monster that walks up to the heroes of the home scene, and never gets further. Distances are in the world.
class MonsterInMain : public Engine::Component {
public:
    Engine::Event<MonsterInMain&> Event_Over;  // it has fallen and faded

    // Comes down on the hero who stands here; looks like those of the chapter that the player is at.
    void InitMonster(Engine::Vector2 hero);
    // One frame's way.
    void MoveToTarget(const HeroInMain& target);
    void PlayerMonsterDeadthAnim();
    bool IsDead() const { return isDead; }

private:
    void PlayAnimation(std::string_view name);
    void ShowChapterMonster();

    Engine::Ref<Engine::SkeletonView> monsterAnim;
    Engine::Vector2 baseScale{1, 1};
    BOOST_DESCRIBE_CLASS(MonsterInMain, (Engine::Component), (), (), (monsterAnim, baseScale))
    bool isDead = false;
};

using PoolMgr_MonsterInMain = WidgetPool<MonsterInMain, PoolMgr::PoolRoot>;

}
