#pragma once

#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/SubModuleMgr.h"

#include <map>
#include <optional>
#include <vector>

namespace Game {

class AttributeCollection;
class BuffBase;
class CombatUnitBase;
class NewBulletBase;

// Casts buffs, lets them age and keeps them for the next time.
class BuffMgr : public SubModuleMgr {
public:
    explicit BuffMgr(BattleSystemBase& battleSystem);
    ~BuffMgr() override;

    // None when it was merged into one that is there, or is over at once.
    BuffBase* CastBuffToTarget(int buffId, std::optional<int> caster, CombatUnitBase& target,
                               const AttributeCollection& attribute, int sourceSkillId,
                               NewBulletBase* triggerBullet = nullptr);
    void RecycleBuff(BuffBase& buff);

    void Update() override;
    void Stop() override;

private:
    std::map<int, ReflectionPool<BuffBase>> buffPoolDic;  // by id
    std::vector<BuffBase*> updateBuffs;                   // those on units
};

}
