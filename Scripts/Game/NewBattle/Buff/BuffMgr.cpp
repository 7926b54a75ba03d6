/*
 * Takes buffs from one pool for each id, puts them on a unit, ages them and returns them to their
 * pool. A cast flows from the table row through the pool into the target's AddBuff, which starts
 * the buff, merges it or refuses it. A buff stands in updateBuffs from before AddBuff until
 * RecycleBuff, which that call may already reach.
 */
#include "Scripts/Game/NewBattle/Buff/BuffMgr.h"

#include "Engine/Run/Time.h"
#include "OrbFramework/Util/EnumText.h"
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/Buff/BuffType.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace OrbFramework;

namespace Game {

BuffMgr::BuffMgr(BattleSystemBase& battleSystem) : SubModuleMgr(battleSystem) {}
BuffMgr::~BuffMgr() = default;

// Rows name the class behind "Buff_", or give its number.
static std::string KindOf(const BuffTableData& row) {
    // A scriptId that parses as a BuffType becomes that enumerator's text; anything else is used
    // as it stands.
    const auto numbered = ParseEnum<BuffType>(row.scriptId);
    return numbered ? ToText(*numbered) : row.scriptId;
}

BuffBase* BuffMgr::CastBuffToTarget(int buffId, std::optional<int> caster, CombatUnitBase& target,
                                    const AttributeCollection& attribute, int sourceSkillId,
                                    NewBulletBase* triggerBullet) {
    const auto& row = RowOf<BuffTableData>(buffId);
    auto& pool = buffPoolDic.try_emplace(buffId, KindOf(row), "Buff").first->second;
    BuffBase& buff =
        *pool.GetInstance({{&BattleSystem(), &row}, caster, &target, &attribute, sourceSkillId, triggerBullet});
    updateBuffs.push_back(&buff);
    // AddBuff also returns true for a buff that ended during its own start, so HasBuff is asked as
    // well.
    return target.AddBuff(buff) && target.HasBuff(buff) ? &buff : nullptr;
}

void BuffMgr::RecycleBuff(BuffBase& buff) {
    buff.OnRecycle();
    buffPoolDic.at(buff.ID).RecycleInstance(&buff);
    std::erase(updateBuffs, &buff);
}

// The end of one may end or cast others.
void BuffMgr::Update() {
    for (BuffBase* buff : std::vector(updateBuffs))
        if (buff->HasStarted()) buff->OnUpdate(Engine::Time::Delta());
    // Walks the list itself, not the copy, so buffs recycled by the updates above are left out.
    for (const BuffBase* buff : updateBuffs) buff->AdjustVFXPos();
}

// The units have forgotten them by now, and nothing is taken back.
void BuffMgr::Stop() {
    while (!updateBuffs.empty()) RecycleBuff(*updateBuffs.back());
}

}
