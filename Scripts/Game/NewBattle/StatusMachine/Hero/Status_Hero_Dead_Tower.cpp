#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"

namespace Game {

// Lies there until the floor is over.
class Status_Hero_Dead_Tower : public StatusOf<HeroCombat> {};
REGISTER_STATUS(Status_Hero_Dead_Tower)

}
