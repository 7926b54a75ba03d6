#include "Scripts/Game/NewBattle/StatusMachine/Hero/Status_Hero_Attack_Chapter.h"

namespace Game {

// Stays with its target until that has fallen.
class Status_Hero_Attack_Tower : public Status_Hero_Attack_Chapter {
    bool WillFindOtherTarget() const override { return false; }
    StatusType StatusWhenNoTarget() const override { return StatusType::Move2Gate; }
};
REGISTER_STATUS(Status_Hero_Attack_Tower)

}
