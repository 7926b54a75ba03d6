#include "Scripts/Game/NewBattle/StatusMachine/Hero/Status_Hero_Move2Attack_Tower.h"

namespace Game {

// The manager knows who is on its way, to call them back when all monsters have left.
class Status_Hero_Move2Attack_Chapter : public Status_Hero_Move2Attack_Tower {
    void StatusEnter() override {
        ChapterUnits().need2Move2IdleHeroes.insert(&Unit());
        Status_Hero_Move2Attack_Tower::StatusEnter();
    }
    void StatusQuit() override {
        ChapterUnits().need2Move2IdleHeroes.erase(&Unit());
        Status_Hero_Move2Attack_Tower::StatusQuit();
    }
    StatusType StatusWhenNoTarget() const override { return StatusType::Move2Idle; }
};
REGISTER_STATUS(Status_Hero_Move2Attack_Chapter)

}
