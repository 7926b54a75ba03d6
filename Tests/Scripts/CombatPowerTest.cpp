/*
 * Applies thousands of random operations to heroes, equipment, talents and experience, and
 * compares the stored combat power with a full recount after each one. The operations go through
 * the models that the game uses, so every change they make must also adjust the stored sum.
 * FreshCount works from the heroes and equipment alone and doesn't read that sum.
 */
#include "Engine/Run/Random.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Game/UI/HeroUI/ReplaceHeroUICtrl.h"
#include "Scripts/Game/Util/EquipUtil.h"
#include "Scripts/Support/NewPlayer.h"

using namespace Game;
using Engine::Random;

// The player's combat power is kept up to date by differences: one that is forgotten would stay wrong for ever.
class CombatPowerTest : public NewPlayer {
public:
    static int64_t FreshCount() {
        int64_t power = 0;
        // The loop variable is a copy, so recounting doesn't repair the model's own data.
        for (auto hero : HeroModel::heroDatas()) {
            HeroModel::UpdateHeroCombat(hero);
            // Heroes without a seat have a battle value of 0 and add nothing.
            if (hero.battle() != 0) power += hero.battlescore();
        }
        for (auto [slot, piece] : EquipModel::EquipData().equips()) {
            EquipUtil::UpdateEquipCombat(piece);
            power += piece.combatpower();
        }
        return power;
    }
    // The upper end is excluded, so the ids run from 5001 to 5020.
    static int AnyHero() { return Random::Range(5001, 5021); }
    static void LearnATalent(TalentModel::Part part) {
        // Must be asked before the upgrade, which moves the first unlockable talent on. The same
        // row is then used to change the attributes.
        int id = TalentModel::GetFirstUnlockableId(part == TalentModel::Normal);
        const auto* row = OrbFramework::TableDataMgr::GetSingle<OrbFramework::TalentTableData>(id);
        // When there is nothing left to unlock, the operation does nothing.
        if (!row) return;
        TalentModel::UpGradeTalent(id, part);
        TalentModel::ChangeAttribute(*row, part);
    }
};

TEST_F(CombatPowerTest, IsTheSumOfSeatedHeroesAndWornEquipmentWhateverHappens) {
    // The key names the operation in the failure message.
    const std::map<std::string, std::function<void()>> operations{
        {"wear", [] { EquipModel::WearEquip(EquipUtil::CreateEquip(Random::Range(1, 31), PlayerModel::Level())); }},
        {"open a chest", [] { EquipModel::WearEquip(EquipModel::CreateEquip()); }},
        {"strengthen", [] { EquipModel::UpdateEquipLevel(Random::Range(1, 13)); }},
        {"reward",
         [] {
             PlayerModel::AddRewards({{AnyHero(), 9}, {gameNetworkData::Meat, 500}});
         }},
        {"experience",
         [] {
             PlayerModel::AddRewards({{gameNetworkData::Experience, 200}});
         }},
        {"upgrade", [] { HeroModel::UpgradeHero(HeroModel::GetHeroDataById(AnyHero())); }},
        {"launch",
         [] {
             // A seat of 0 means there is none to launch into.
             if (int seat = HeroModel::GetHeroSeat(1)) HeroModel::LaunchHero(AnyHero(), seat);
         }},
        {"rest", [] { HeroModel::RemoveFormTeam(AnyHero()); }},
        {"replace",
         [] {
             int newcomer = AnyHero();
             // Needs someone to replace, and a newcomer who isn't seated yet.
             if (HeroModel::HeroTeamDatas.Empty() || HeroModel::HeroTeamDatas.Contains(newcomer)) return;
             ReplaceHeroUICtrl::Show(HeroModel::GetHeroDataById(newcomer), 1);
             // The open dialog holds the newcomer, who must take the seat as soon as it is freed.
             HeroModel::RemoveFormTeam(HeroModel::HeroTeamDatas.begin()->first);
             EXPECT_TRUE(HeroModel::HeroTeamDatas.Contains(newcomer));
         }},
        {"rest all",
         [] {
             // Takes the first one afresh each time, because removing a hero changes the map that
             // is being walked.
             while (!HeroModel::HeroTeamDatas.Empty())
                 HeroModel::RemoveFormTeam(HeroModel::HeroTeamDatas.begin()->first);
         }},
        {"fill", [] { HeroModel::FillTeam(); }},
        {"move", [] { HeroModel::MoveHero(Random::Range(1, 5), Random::Range(1, 5)); }},
        {"talent", [] { LearnATalent(TalentModel::Normal); }},
        {"great talent", [] { LearnATalent(TalentModel::Great); }},
        {"restart", [this] { Restart(); }},
    };
    for (int i = 0; i < 3000; i++) {
        auto operation = std::next(operations.begin(), Random::Range(0, static_cast<int>(operations.size())));
        operation->second();
        // Compared after every step and stopped at the first difference, since a wrong sum stays
        // wrong and later steps would be blamed for it.
        ASSERT_EQ(PlayerModel::GetPlayerAttribute(gameNetworkData::playerBattleScore), FreshCount())
            << "after " << operation->first << ", step " << i;
    }
    // Shows that the player really advanced, so the sums weren't compared on an idle player.
    EXPECT_GT(PlayerModel::Level(), 5);
}
