/*
 * Keeps at most one buff for each id on a unit and decides what becomes of a newcomer: refused,
 * started or merged. Whatever leaves the map, or never gets in, goes back to BuffMgr here, so
 * callers mustn't recycle it again.
 */
#include "Scripts/Game/NewBattle/Buff/IBuffContainer.h"

#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/Buff/BuffMgr.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"

using OrbFramework::Debug;
using OrbFramework::Format;

namespace Game {

bool IBuffContainer::HasBuff(const BuffBase& buff) const {
    auto held = Buffs.find(buff.ID);
    // The id alone isn't enough: another instance of the same buff may stand there.
    return held != Buffs.end() && held->second == &buff;
}

bool IBuffContainer::AddBuff(BuffBase& buff) {
    // Without a handler, every buff is let in.
    if (Event_OnAddBuff && !Event_OnAddBuff(buff)) {
        buff.BattleSystem()->BuffMgr->RecycleBuff(buff);
        return false;
    }
    auto [held, isNew] = Buffs.emplace(buff.ID, &buff);
    if (isNew) {
        // Already in the map at this point, so the buff can be found, and even ended, during its
        // own start.
        buff.OnBuffStart();
        return true;
    }
    held->second->OnRefresh(&buff);
    // Only now, because OnRefresh still reads the newcomer.
    buff.BattleSystem()->BuffMgr->RecycleBuff(buff);
    return false;
}

bool IBuffContainer::Holds(const BuffBase& buff, const char* ifAnother) const {
    if (HasBuff(buff)) return true;
    Debug::LogE(Buffs.contains(buff.ID) ? Format(ifAnother, buff.ID)
                                        : Format("buff{0}不在当前目标身上", buff.ToString()));
    return false;
}

void IBuffContainer::EndBuff(BuffBase& buff) {
    if (!Holds(buff, "试图用相同id的buff结束不同buff{0}")) return;
    // Leaves the map first: a handler that casts the same id then starts a new buff instead of
    // refreshing the one that ends.
    Buffs.erase(buff.ID);
    buff.Event_BeforeEnd.Raise(buff);
    buff.OnBuffEnd();
    buff.BattleSystem()->BuffMgr->RecycleBuff(buff);
}

void IBuffContainer::RemoveBuff(BuffBase& buff, bool triggerEvent) {
    if (!Holds(buff, "试图用相同id的buff移除不同buff{0}")) return;
    // Unlike in EndBuff, the buff is still in the map while its removal is handled.
    if (triggerEvent) buff.OnBuffRemove();
    Buffs.erase(buff.ID);
    buff.BattleSystem()->BuffMgr->RecycleBuff(buff);
}

void IBuffContainer::EndAll(bool triggerEvent) {
    while (!Buffs.empty()) RemoveBuff(*Buffs.begin()->second, triggerEvent);
}

}
