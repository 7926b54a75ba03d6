#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// Casts further buffs on its host. Those with a time limit start anew when it is cast again, and leave with it.
// Parameters: the buffs.
class Buff_DeriveBuffs : public BuffBase {
public:
    explicit Buff_DeriveBuffs(const BuffArguments& arguments) : BuffBase(arguments), buffs(ParseNumbers<int>()) {}

    void OnRefresh(const BuffBase* otherBuff) override {
        BuffBase::OnRefresh(otherBuff);
        for (auto [id, derived] : std::map(generatedBuffs)) derived.buff->OnRefresh(nullptr);
    }
    void OnRecycle() override {
        RemoveGeneratedBuff();
        BuffBase::OnRecycle();
    }

protected:
    std::optional<float> OnTriggerSuccess(const TriggerArgument&) override {
        for (int id : buffs) {
            BuffBase* buff = CastBuff(id, *Parent);
            if (buff && buff->RemainTime > 0.f) Follow(*buff);
        }
        return {};
    }

private:
    struct Derived {
        BuffBase* buff;
        Engine::EventToken end, removal;
    };

    void Follow(BuffBase& buff) {
        auto forget = [this](BuffBase& gone) { OnGeneratedBuffEnd(gone); };
        generatedBuffs[buff.ID] = {&buff, buff.Event_OnBuffEnd.Add(forget), buff.Event_OnBuffRemove.Add(forget)};
    }
    void OnGeneratedBuffEnd(BuffBase& buff) {
        auto derived = generatedBuffs.extract(buff.ID);
        buff.Event_OnBuffEnd.Remove(derived.mapped().end);
        buff.Event_OnBuffRemove.Remove(derived.mapped().removal);
    }
    // At a battle's end the host has forgotten all of them.
    void RemoveGeneratedBuff() {
        while (!generatedBuffs.empty()) {
            BuffBase& buff = *generatedBuffs.begin()->second.buff;
            if (Parent->HasBuff(buff))
                Parent->RemoveBuff(buff, true);
            else
                OnGeneratedBuffEnd(buff);
        }
    }

    const std::vector<int> buffs;
    std::map<int, Derived> generatedBuffs;  // by id
};
REGISTER_POOLED(BuffBase, Buff_DeriveBuffs)

}
