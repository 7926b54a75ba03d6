#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Task/TaskModel.h"
#include "Scripts/Game/TriggerSystem/Triggers/IntParamsTrigger.h"

#include <gameNetworkData.pb.h>

namespace Game {

namespace {

// A new account plays for the first time. Only while it is bound.
class RegisterTrigger : public IntParamsTrigger {
public:
    void BindTrigger(IBeTriggered& beTriggered) override {
        if (PlayerModel::AccountData().isnew()) beTriggered.Trigger();
    }
};
REGISTER_CLASS(Triggers, RegisterTrigger)

// Parameter: task, 0 for any.
class CompleteTaskTrigger : public IntParamsTrigger {
public:
    void BindTrigger(IBeTriggered& beTriggered) override {
        TaskModel::OnTaskCompleted.Add(&beTriggered, [&beTriggered, taskId = Param(0)](const Task& task) {
            if (Matches(taskId, task.Row().id)) beTriggered.Trigger();
        });
    }
};
REGISTER_CLASS(Triggers, CompleteTaskTrigger)

// Parameter: hero, 0 for any.
class FirstGetHeroTrigger : public IntParamsTrigger {
public:
    void BindTrigger(IBeTriggered& beTriggered) override {
        HeroModel::OnGetHeroPieces.Add(&beTriggered, [&beTriggered, wanted = Param(0)](bool isNew, int heroId) {
            if (isNew && Matches(wanted, heroId)) beTriggered.Trigger();
        });
    }
};
REGISTER_CLASS(Triggers, FirstGetHeroTrigger)

// Parameter: seconds since the last purchase. Only while it is bound.
class NoPurchaseSecondsTrigger : public IntParamsTrigger {
public:
    void BindTrigger(IBeTriggered& beTriggered) override {
        if (PlayerModel::GetNoPurchaseSeconds() >= Param(0)) beTriggered.Trigger();
    }
};
REGISTER_CLASS(Triggers, NoPurchaseSecondsTrigger)

// Parameter: level. Fires at each rise to it or beyond.
class OnPlayerLevelUpToTrigger : public IntParamsTrigger {
public:
    void BindTrigger(IBeTriggered& beTriggered) override {
        PlayerModel::OnLevelChanged.Add(&beTriggered, [&beTriggered, target = Param(0)](int, int level) {
            if (level >= target) beTriggered.Trigger();
        });
    }
};
REGISTER_CLASS(Triggers, OnPlayerLevelUpToTrigger)

// Parameters: resource, amount. Fires at each change that leaves less than that.
class SuppliesUnderTrigger : public IntParamsTrigger {
public:
    void BindTrigger(IBeTriggered& beTriggered) override {
        PlayerModel::OnPlayerAttributeChanged.Add(
            &beTriggered, [&beTriggered, suppliesId = Param(0), count = Param(1)](int type, int64_t, int64_t left) {
                if (type == suppliesId && left < count) beTriggered.Trigger();
            });
    }
};
REGISTER_CLASS(Triggers, SuppliesUnderTrigger)

}

}
