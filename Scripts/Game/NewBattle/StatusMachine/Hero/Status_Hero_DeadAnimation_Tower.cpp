#include "Scripts/Game/NewBattle/StatusMachine/Hero/Status_Hero_DeadAnimation_Chapter.h"

namespace Game {

// No buff waits for it: it won't come back.
class Status_Hero_DeadAnimation_Tower : public Status_Hero_DeadAnimation_Chapter {
    void StatusEnter() override {
        Unit().RemoveBuffs();
        Unit().HideShadow();
        Status_Hero_DeadAnimation_Chapter::StatusEnter();
    }
};
REGISTER_STATUS(Status_Hero_DeadAnimation_Tower)

}
