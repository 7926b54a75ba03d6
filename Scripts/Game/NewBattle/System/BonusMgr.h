#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/Game/NewBattle/System/SubModuleMgr.h"

#include <deque>
#include <map>
#include <vector>

namespace OrbFramework {
struct AdditionRandomTableData;
struct AdditionTableData;
}

namespace Game {

class CombatUnitBase;
class MapMonster;

// Counts what fallen monsters leave, and offers bonus cards at each step of experience.
class BonusMgr : public SubModuleMgr {
public:
    using SubModuleMgr::SubModuleMgr;
    using Cards = std::map<int, std::vector<int>>;  // ids by quality

    Engine::Event<int, int> Event_OnBonusProgressing;  // gathered and needed; 0 when no card is left
    // What the battle has brought, in the order in which it came; readable until the next Start.
    std::vector<OrbFramework::Article> REWARD_DIC;
    void AddReward(const OrbFramework::Article& reward);

    // How likely each quality is to be drawn from these cards: none that they lack, none without weight.
    static std::vector<OrbFramework::ItemRate> Drawable(const std::vector<OrbFramework::ItemRate>& weights,
                                                        const Cards& cards);

    void Start() override;
    void Stop() override;

private:
    using Card = OrbFramework::AdditionTableData;
    using Step = OrbFramework::AdditionRandomTableData;

    void OnMonsterDead(const MapMonster& monster);
    void CollectDrops(const MapMonster& monster);
    void OfferCards(const Step& step);
    void OnBonusChoose(int cardId);
    void Cast(const Card& card, CombatUnitBase& unit) const;

    Cards BONUS_DIC;                          // still to be drawn
    std::deque<const Step*> EXP_AND_WEIGHTS;  // still to be reached
    const Step* unanswered = nullptr;         // its card isn't chosen yet
    int curExp = 0;                           // since the last step
    Engine::EventToken deaths;
};

}
