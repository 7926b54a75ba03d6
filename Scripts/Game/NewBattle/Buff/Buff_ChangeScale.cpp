/*
 * Hands the row's scaleCoefficient to the host at the start and its negation in Undo.
 */
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// Makes its host larger, or smaller.
class Buff_ChangeScale : public BuffBase {
public:
    using BuffBase::BuffBase;

    void OnBuffStart() override {
        BuffBase::OnBuffStart();
        Parent->UpdateScaleCoefficient(DATA().scaleCoefficient);
    }

protected:
    // The row stays the same during use, so both calls cancel out: 0.5 first, then -0.5.
    void Undo() override { Parent->UpdateScaleCoefficient(-DATA().scaleCoefficient); }
};
REGISTER_POOLED(BuffBase, Buff_ChangeScale)

}
