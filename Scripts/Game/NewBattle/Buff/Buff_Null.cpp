#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"

namespace Game {

// Does nothing by itself: others look whether it is there, and it can be seen.
class Buff_Null : public BuffBase {
public:
    using BuffBase::BuffBase;
};
REGISTER_POOLED(BuffBase, Buff_Null)

}
