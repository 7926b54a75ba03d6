/*
 * Declares a combat unit that is pooled by table id. The pool takes its template name from
 * BlueprintOf, and Init has to follow before the unit is used in a new life.
 */
#pragma once

#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Engine {
class Label;
class SpriteRenderer;
}
namespace OrbFramework {
struct MonsterTableData;
}

namespace Game {

// A monster of a wave, or a guard of the tower.
class MapMonster : public CombatUnitBase {
public:
    // When no template has this name, the pool loads the one named by the part before the first
    // '_'.
    static std::string BlueprintOf(int monsterId);
    // Each value is a single bit, so several kinds fit into one int: Tree and NormalMonster give 1
    // | 8 = 9.
    enum class MonsterType { Tree = 1, Stone = 2, TelentStone = 4, NormalMonster = 8 };
    static MonsterType GetMonsterType(const OrbFramework::MonsterTableData& row);

    // Code that walks the monsters of a battle reads this without a null check, so it has to be
    // set by then.
    const OrbFramework::MonsterTableData* monsterTableData = nullptr;
    float durationOfCorpse = 2;  // seconds

    // A monster that stands still goes on playing its move animation.
    std::string_view AnimationName_Idle() const override { return AnimationName_Move; }
    float AttackRange() const override;
    bool IsLarge() const override;
    bool HasTitle() const override;
    void Init(int onlyId, int lv, int tableId, Attributes attrs, BattleSystemBase& battleSystem) override;
    void OnDead(CombatUnitBase* killer) override;
    void ReturnToPool() override;
    void HideCompanions();  // badge and shadow, when it falls
    void OnCreated() override;
    void OnStep() override;

private:
    void ShowRank();
    void KeepBadgeInSight();

    Engine::Ref<Engine::SpriteRenderer> effectRenderer;  // its shadow on the ground
    Engine::Ref<Engine::SpriteRenderer> title;
    Engine::Ref<Engine::Label> titleText;
    BOOST_DESCRIBE_CLASS(MapMonster, (CombatUnitBase), (durationOfCorpse), (), (effectRenderer, title, titleText))
    float badgeHeight = 0, barHeight = 0;  // as laid out
};

}
