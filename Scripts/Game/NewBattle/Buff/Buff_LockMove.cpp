/*
 * Holds an entry in the host's lockMove list from start to Undo.
 */
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// Keeps its host where it is.
class Buff_LockMove : public BuffBase {
public:
    using BuffBase::BuffBase;

    void OnBuffStart() override {
        BuffBase::OnBuffStart();
        Parent->lockMove.push_back(this);
    }

protected:
    // The entry is the buff's own pointer, so locks by other buffs stay in force.
    void Undo() override { std::erase(Parent->lockMove, this); }
};
REGISTER_POOLED(BuffBase, Buff_LockMove)

}
