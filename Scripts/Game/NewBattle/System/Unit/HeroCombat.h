#pragma once

#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Engine {
class Label;
}
namespace OrbFramework {
struct HeroTableData;
}

namespace Game {

// A hero in battle.
class HeroCombat : public CombatUnitBase {
public:
    static std::string BlueprintOf(int heroId);

    const OrbFramework::HeroTableData* HeroTableData = nullptr;
    std::optional<Engine::Vector2> SpawnPos;  // its seat

    void Init(int onlyId, int lv, int tableId, Attributes attrs, BattleSystemBase& battleSystem,
              std::optional<Engine::Vector2> spawnPos);
    void Init(int onlyId, int lv, int tableId, Attributes attrs, BattleSystemBase& battleSystem) override;
    void Arrive();            // in a beam of light, as it has left home
    void OnUpdate();          // each frame
    void SkillChangeScale();  // grows for a moment; once at a time
    void HideShadow();        // for who falls and won't come back

    float AttackRange() const override;
    void SetAttackTarget(std::optional<int> value) override;
    std::optional<float> ApplyHeal(float treatmentAmount) override;
    void OnDead(CombatUnitBase* killer) override;
    void OnRecycle() override;
    void ReturnToPool() override;

protected:
    bool IsBarAlwaysShown() const override { return true; }

private:
    bool KnowsSkillOfClass(int skillClassify) const;
    void TalkNowAndThen();

    Engine::Ref<Engine::SceneObject> shadow, bubble;
    Engine::Ref<Engine::SkeletonView> transSkeleton;
    Engine::Ref<Engine::Label> talkText;
    BOOST_DESCRIBE_CLASS(HeroCombat, (CombatUnitBase), (), (), (shadow, bubble, transSkeleton, talkText))

    // What one life changes here.
    struct Liveliness {
        bool isTalk = false;
        float talkTimes = 0;     // seconds of these words, or of the silence behind them
        float cdTimes = 0;       // how many there will be; 0: not drawn yet
        float grownSeconds = 0;  // left
    } liveliness;
};

}
