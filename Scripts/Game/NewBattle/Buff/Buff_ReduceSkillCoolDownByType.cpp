/*
 * Shortens running cool-downs once at each firing, by looking up each skill's kind in a map built
 * from the parameters. It has no Undo, so the time taken off stays off when the buff leaves.
 */
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// Takes a share of the whole cool-down off those of its host's skills that cool. Parameters: pairs of kind and share.
class Buff_ReduceSkillCoolDownByType : public BuffBase {
public:
    explicit Buff_ReduceSkillCoolDownByType(const BuffArguments& arguments) : BuffBase(arguments) {
        // A map keeps one share for each kind and emplace would silently drop a second, so a
        // repeated kind throws.
        for (auto [kind, share] : ParsePairs())
            if (!PARSED_DIC.emplace(kind, share).second)
                throw std::logic_error(OrbFramework::Format("buff {0} lists kind {1} twice", ID, kind));
    }

protected:
    std::optional<float> OnTriggerSuccess(const TriggerArgument&) override {
        for (auto& [id, skill] : Parent->skills) {
            auto share = PARSED_DIC.find(skill->DATA().objectType);
            // The share counts from the full cool-down, not from what is left: CoolDown() 6,
            // SkillCoolDown() 10 and share 0.2 set 6 - 2 = 4.
            if (share != PARSED_DIC.end() && skill->progress == SkillProgress::Cooling)
                skill->SetCoolDown(skill->CoolDown() - share->second * skill->SkillCoolDown());
        }
        return {};
    }

private:
    std::map<int, float> PARSED_DIC;
};
REGISTER_POOLED(BuffBase, Buff_ReduceSkillCoolDownByType)

}
