#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "Scripts/Game/NewBattle/PoolItem.h"
#include "Scripts/Game/NewBattle/System/Unit/AttributeCollection.h"

#include <optional>
#include <vector>

namespace Game {

class CombatUnitBase;

struct BulletArguments : PoolArguments {
    std::optional<int> caster;
    const AttributeCollection* attribute = nullptr;
    Engine::SceneObject* obj = nullptr;
    int skillId = 0;
};

// What one flight changes; renewed as a whole for the next one.
struct BulletFlight {
    std::optional<int> Caster;
    CombatUnitBase* Target = nullptr;
    AttributeCollection CASTER_ATTRIBUTE;
    Engine::Ref<Engine::SceneObject> Obj;
    int sourceSkillId = 0;  // or the id of a bonus card
    Engine::Vector2 direction;
    int WaveSerialNumber = 0;
    int collisionLayer = 0;
    int hits = 0;
    bool isDead = false;
    float age = 0;                               // seconds
    float attractTimer = 0;                      // seconds since the last pull
    double intervalTimer = 0;                    // seconds since the last hit on all
    std::vector<CombatUnitBase*> preCollisions;  // those that it touches and may hit
    struct Pause {
        const CombatUnitBase* unit;
        double seconds;
    };
    std::vector<Pause> collisionIntervalDic;  // those that it may not hit again yet
    Engine::Event<> Event_OnCollision;        // after it has hit
};

// Flies in frames, hits in fixed steps. Kinds register with REGISTER_POOLED(NewBulletBase, Bullet_...) and say how they
// move; what they keep for one flight starts in Init.
class NewBulletBase : public PoolItem<NewBulletBase, BulletArguments>, public BulletFlight {
public:
    enum CollisionLayer {
        CASTLE_COLLISION_LAYER = 1,
        ENEMY_COLLISION_LAYER = 2,
        MATE_COLLISION_LAYER = 4,
        SELF_COLLISION_LAYER = 8,
        TARGET_COLLISION_LAYER = 16,
    };

    explicit NewBulletBase(const BulletArguments& arguments) : PoolItem(arguments), ID(DATA().id) {}

    const int ID;
    const OrbFramework::BulletTableData& DATA() const {
        return static_cast<const OrbFramework::BulletTableData&>(*DATA_BASE);
    }

    NewBulletBase* Initialize(const BulletArguments& arguments) override;
    virtual void Init() {}  // once it is placed
    virtual void OnDead();
    virtual void OnRecycle();

    Engine::Vector2 Direction() const { return direction; }
    void SetDirection(Engine::Vector2 value) { direction = value.Normalized(); }

    void Update();
    void FixedTick();

    // From its object's collider.
    void OnContactEnter(CombatUnitBase& unit) { AddPreCollisions(unit); }
    virtual void OnContactStay(CombatUnitBase&) {}
    void OnContactExit(CombatUnitBase& unit) { std::erase(preCollisions, &unit); }
    void AddPreCollisions(CombatUnitBase& unit);

protected:
    virtual void MoveMethod() = 0;

private:
    enum IntervalType { EachInItsTime, AllTogether };
    bool MayHit(const CombatUnitBase& unit) const;
    void Attract();
    bool IsSpent() const { return hits > DATA().penetrateCount; }
    std::vector<CombatUnitBase*> FindHits();
    bool IsTimeToHit();
    void Strike(const std::vector<CombatUnitBase*>& units);
    void Split();
};

}
