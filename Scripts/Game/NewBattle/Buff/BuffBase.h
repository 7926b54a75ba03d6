#pragma once

#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "Scripts/Game/NewBattle/Condition/IConditionContainer.h"
#include "Scripts/Game/NewBattle/PoolItem.h"
#include "Scripts/Game/NewBattle/System/Unit/AttributeCollection.h"
#include "Scripts/Game/NewBattle/UnitEffect.h"

#include <string>
#include <vector>

namespace Game {

class BuffBase;
class NewBulletBase;

struct BuffArguments : PoolArguments {
    std::optional<int> caster;
    CombatUnitBase* target = nullptr;
    const AttributeCollection* attribute = nullptr;
    int sourceSkillId = 0;
    NewBulletBase* triggerBullet = nullptr;
};

// What one use of a buff changes; renewed as a whole for the next one.
struct BuffUse {
    std::optional<int> Caster;
    CombatUnitBase* Parent = nullptr;  // its host
    AttributeCollection CASTER_ATTRIBUTE;
    int sourceSkillId = 0;  // or the id of a bonus card
    NewBulletBase* TriggerBullet = nullptr;
    float Duration = 0;               // seconds since it started
    std::optional<float> RemainTime;  // none: without end
    int Layer = 0;                    // 0 until it starts
    int triggerdTimes = 0;
    UnitEffect vfx;
    Engine::Event<BuffBase&> Event_OnBuffEnd, Event_OnBuffRemove;
};

// An effect on a unit for a while. Kinds register with REGISTER_POOLED(BuffBase, Buff_...) and read the row in their
// constructor. They work in OnBuffStart or OnTriggerSuccess and take it back in Undo; what they keep in between stands
// in a struct that Initialize renews.
class BuffBase : public PoolItem<BuffBase, BuffArguments>, public IConditionContainer, public BuffUse {
public:
    explicit BuffBase(const BuffArguments& arguments);

    const int ID;
    const std::vector<std::string> PARSED_DATAS;  // the row's effectParam: "[18,0.3],[4]" gives 18, 0.3 and 4
    const OrbFramework::BuffTableData& DATA() const {
        return static_cast<const OrbFramework::BuffTableData&>(*DATA_BASE);
    }
    std::string ToString() const;

    BuffBase* Initialize(const BuffArguments& arguments) override;
    BattleSystemBase* BattleSystem() const override { return battleSystem; }
    CombatUnitBase* Container() const override { return Parent; }

    bool HasStarted() const { return Layer > 0; }
    virtual void OnBuffStart();
    // Cast again, by that one; none: its time starts anew with the buff that it came from.
    virtual void OnRefresh(const BuffBase* otherBuff);
    virtual void OnUpdate(float deltaTime);  // only with a time limit
    void OnBuffEnd();
    void OnBuffRemove();
    // In any case, also when it never started and at a battle's end.
    virtual void OnRecycle();
    void AdjustVFXPos() const;

protected:
    // Takes back what it did to its host. Doesn't run at a battle's end.
    virtual void Undo() {}
    bool TriggerLimitation() const override;
    std::optional<float> OnTriggerSuccess(const TriggerArgument&) override { return {}; }

    // On behalf of its own caster; none when it was merged, or is over at once.
    BuffBase* CastBuff(int buffId, CombatUnitBase& target) const;

    // PARSED_DATAS as whole numbers or floats. Throws for what is none.
    template <class Number>
    std::vector<Number> ParseNumbers() const;
    // PARSED_DATAS two by two. Throws for what isn't a number, and for an odd one.
    std::vector<std::pair<int, float>> ParsePairs() const;

private:
    void SetBuffCondition();
    bool WaitsForEvent() const;
    const int onlyId;
};

}
