/*
 * Plays one pooled visual effect and keeps it on a unit. Play fetches it, Follow is to be called
 * again whenever the unit has moved, and Stop hands it back.
 */
#include "Scripts/Game/NewBattle/UnitEffect.h"

#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/VFXMgr/VFXMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace Engine;
using OrbFramework::VFXMgr;

namespace Game {

// A higher speed shortens the life to match: 2 seconds at speed 2 last 1. The speed must not be 0,
// as it divides.
void UnitEffect::Play(int vfxId, float playSpeed) {
    if (vfxId == 0) return;
    const auto& row = RowOf<OrbFramework::VFXTableData>(vfxId);
    isLoop = row.isLoop;
    // Each Play gets a new cell that the callback shares. A late end of an earlier effect thus
    // clears its own cell, not the newer one, and the callback may outlive this object.
    instance = std::make_shared<Ref<SceneObject>>();
    *instance = VFXMgr::GetVFXInstance(row.blueprintName, !isLoop,
                                       {.duration = row.durationTime / playSpeed, .playSpeed = playSpeed},
                                       [playing = instance] { *playing = nullptr; });
}

void UnitEffect::Follow(const CombatUnitBase& unit, std::string_view bone, bool isMirrored) const {
    if (!instance || !*instance) return;
    Vector3 scale = unit.GetTransform().LocalScale();
    Transform& transform = (*instance)->transform;
    // The unit's x scale is negative when it is mirrored; an effect that must not be mirrored
    // takes the amount only.
    transform.SetLocalScale({isMirrored ? scale.x : std::abs(scale.x), scale.y, scale.z});
    transform.SetPosition(unit.BonePos(bone));
}

void UnitEffect::Stop() {
    // Does nothing when the effect has already ended or none was played.
    if (instance && *instance) VFXMgr::RecycleVFXInstance(instance->Get());
}

// Lets an effect that doesn't loop play to its end.
void UnitEffect::StopLoop() {
    if (isLoop) Stop();
}

}
