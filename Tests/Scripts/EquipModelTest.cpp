/*
 * Follows pieces from creation through wearing to strengthening. CreateEquip of EquipUtil draws a
 * plain piece, that of EquipModel adds the bonus of the slot's strengthening level, WearEquip puts
 * a piece in its slot and settles combat power and copper, and UpdateEquipLevel tries to raise the
 * slot. The level belongs to the slot, not to the piece, so a piece saved without the bonus is
 * raised on restart. Tests reach into the player's record to set up levels, chances and damaged
 * entries.
 */
#include "Scripts/Game/PlayerData/EquipModel.h"

#include "Engine/Run/Random.h"
#include "OrbFramework/Module/TableMgr/EquipmentRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/EquipUtil.h"
#include "Scripts/Support/NewPlayer.h"

using namespace Game;
using namespace OrbFramework;
using gameNetworkData::EquipItemData;

class EquipModelTest : public NewPlayer {
public:
    // Combat power is given, not computed, so a test can choose which piece counts as stronger
    // whatever its attributes.
    static EquipItemData Piece(int slot, int64_t power) {
        EquipItemData piece;
        piece.set_fieldid(slot);
        piece.set_level(1);
        piece.set_combatpower(power);
        (*piece.mutable_attribute())[static_cast<int>(EAttrType::Attack)] = 100;
        return piece;
    }
};

TEST_F(EquipModelTest, CombatPowerFollowsItsFormula) {
    struct Case {
        float baseAttack, critRate, speed, addition;
        int speedParam;
        int64_t power;
    };
    // Without speed, the power is the attack times 1 plus the ratios: 1200 * (1 + 1) = 2400 and
    // 1000 * (1 + .5 + .25) = 1750. Multiplied one after the other, the last two ratios would give
    // 1875.
    for (const Case& c : {
             Case{1200, 0, 0, 1, 100, 2400},        // a hero at normal speed
             Case{1200, 0, 0, 0, 100, 1200},        // a piece without bonuses
             Case{1000, 0, 10, 0, 1000, 1924},      // a fast one
             Case{1000, 0.5f, 0, .25f, 100, 1750},  // ratios add up
         }) {
        EquipUtil::AtkParam = 1;
        EquipUtil::AttackSpeedParam = c.speedParam;
        auto base = [&](EAttrType type) { return type == EAttrType::Attack ? c.baseAttack : 0; };
        auto ratio = [&](EAttrType type) { return type == EAttrType::CritSkillRate ? c.critRate : 0; };
        EXPECT_EQ(EquipUtil::CombatPower(10000, base, ratio, c.speed, c.addition), c.power);
    }
}

TEST_F(EquipModelTest, ChestsYieldSoundPieces) {
    for (int i = 0; i < 600; i++) {
        // The remainders run through chest levels 1 to 30 and player levels 1 to 50. Their pairs
        // repeat after 150 pieces, so 600 draws try each pair four times.
        EquipItemData piece = EquipUtil::CreateEquip(1 + i % 30, 1 + i % 50);
        const auto* quality = TableDataMgr::GetSingle<EquipmentQualityTableData>(piece.quality());
        ASSERT_TRUE(quality);
        EXPECT_GE(piece.entry().size(), static_cast<size_t>(quality->entryCount->min));
        EXPECT_LE(piece.entry().size(), static_cast<size_t>(quality->entryCount->max));
        // For example, slot 3, level 1 and quality 5 give 803 * 10000 + 100 + 5 = 8030105. The
        // level has to stay below 100 or it would run into the slot's digits.
        EXPECT_EQ(piece.id(), (800 + piece.fieldid()) * 10000 + piece.level() * 100 + piece.quality());
        for (const auto& [type, value] : piece.attribute()) EXPECT_EQ(value, std::trunc(value));
        EXPECT_GT(piece.combatpower(), 0);
    }
}

TEST_F(EquipModelTest, NoPieceHasMoreBonusesThanThereAre) {
    // Asks for five bonuses where only three kinds exist. Drawing has to end at three rather than
    // look for a fourth for ever.
    BeginWith("EquipmentQualityTableData", R"([{"id": 1, "param": 1, "entryCount": {"min": 5, "max": 5},
        "entryWeight": [{"id": 7, "weights": 90}, {"id": 8, "weights": 1}, {"id": 9, "weights": 5}]}])");
    BeginWith("TreasureOutputTableData", R"([{"id": 1, "outputQuality": [{"id": 1, "weights": 1}],
        "outputPosition": [{"id": 3, "weights": 1}]}])");
    EquipItemData piece = EquipUtil::CreateEquip(1, 1);
    EXPECT_EQ(piece.entry().size(), 3u);
    EXPECT_EQ(piece.fieldid(), 3);
}

// The same piece by chance, without the bonus of its slot.
static std::pair<EquipItemData, EquipItemData> CreateTwice() {
    Engine::Random::Seed(5);
    const EquipItemData plain =
        EquipUtil::CreateEquip(EquipModel::EquipData().equipoutputlevel(), PlayerModel::Level());
    Engine::Random::Seed(5);
    return {plain, EquipModel::CreateEquip()};
}

TEST_F(EquipModelTest, StrengtheningRaisesWhateverPieceTheSlotWears) {
    const int attack = static_cast<int>(EAttrType::Attack);
    // Which slot the piece will get isn't known yet, so all of them are set to level 30.
    for (auto& [slot, state] : *EquipModel::EquipData().mutable_equipupgradeleveldata()) state.set_upgradelevel(30);
    auto [plain, piece] = CreateTwice();
    const float factor = 1 + EquipUtil::GetStrengthenRow(piece.fieldid(), 30)->percentAddition;
    EXPECT_FLOAT_EQ(piece.attribute().at(attack), plain.attribute().at(attack) * factor);
    EXPECT_GT(piece.combatpower(), plain.combatpower());

    // As a save from before has it: raised once, and what is stronger stays.
    EquipModel::WearEquip(plain);
    Restart();
    // A copy, since the next Restart loads the record anew and the two states are compared.
    const EquipItemData raised = *EquipModel::IsWornEquip(plain.fieldid());
    EXPECT_GT(raised.attribute().at(attack), plain.attribute().at(attack));
    EXPECT_LE(raised.attribute().at(attack), piece.attribute().at(attack));
    Restart();
    // The second restart must change nothing: a raise repeated on each load would make the piece
    // grow without end.
    EXPECT_TRUE(Protocol::Equals(*EquipModel::IsWornEquip(plain.fieldid()), raised));
    EquipModel::WearEquip(piece);
    Restart();
    EXPECT_TRUE(Protocol::Equals(*EquipModel::IsWornEquip(plain.fieldid()), piece));

    for (auto& [slot, state] : *EquipModel::EquipData().mutable_equipupgradeleveldata()) state.set_upgradelevel(5000);
    Restart();
    EXPECT_GT(EquipModel::CreateEquip().combatpower(), 0) << "a damaged save holds nothing up";
}

TEST_F(EquipModelTest, WearingReplacesAndPaysForTheOldPiece) {
    const int64_t power = Amount(gameNetworkData::playerBattleScore), copper = Amount(gameNetworkData::Copper);
    EquipModel::WearEquip(Piece(5, 100));
    EXPECT_EQ(Amount(gameNetworkData::Copper), copper);
    EXPECT_EQ(Amount(gameNetworkData::playerBattleScore), power + 100);
    // Slot 5 holds 100, so 60 - 100 = -40; slot 6 is empty and the whole 60 is the gain.
    EXPECT_EQ(EquipModel::CombatDiffWithOldEquip(Piece(5, 60)), -40);
    EXPECT_EQ(EquipModel::CombatDiffWithOldEquip(Piece(6, 60)), 60);
    EquipModel::WearEquip(Piece(5, 60));
    EXPECT_GT(Amount(gameNetworkData::Copper), copper);
    // 60 more than at the start, not 160: the old piece's share leaves the score.
    EXPECT_EQ(Amount(gameNetworkData::playerBattleScore), power + 60);
    EXPECT_EQ(EquipModel::IsWornEquip(5)->combatpower(), 60);

    EXPECT_EQ(*EquipChestModel::GetEquipAttrs().Find(static_cast<int>(EAttrType::Attack)), 100);
}

TEST_F(EquipModelTest, AttributesAndBonusesOfWornPiecesCountInTheFight) {
    auto& seated = *HeroModel::HeroTeamDatas.begin()->second;
    // Without this key among the hero's attributes, the piece's bonus has to become a new entry
    // instead of being added to an existing value.
    seated.mutable_attribute()->erase(static_cast<int>(EAttrType::LifeStealingRatio));
    EquipItemData piece = Piece(5, 100);
    (*piece.mutable_entry())[static_cast<int>(EAttrType::CritAttackRate)] = .25f;
    (*piece.mutable_entry())[static_cast<int>(EAttrType::LifeStealingRatio)] = .5f;
    EquipModel::WearEquip(piece);
    const auto fighting = HeroModel::SetHeroAttributeByEquip();
    for (auto [type, added] : {std::pair{EAttrType::Attack, 100.f}, std::pair{EAttrType::CritAttackRate, .25f},
                               std::pair{EAttrType::LifeStealingRatio, .5f}})
        EXPECT_FLOAT_EQ(HeroModel::GetAttributValue(*fighting.begin()->second, type),
                        HeroModel::GetAttributValue(seated, type) + added);
}

TEST_F(EquipModelTest, ADamagedPieceLeavesItsSlotEmpty) {
    EquipModel::WearEquip(Piece(5, 100));
    auto& equips = *Game().mutable_equip()->mutable_equips();
    // Reading equips[3] with operator[] already puts an empty piece there, and another goes under
    // 99. Restart has to drop both and keep slot 5.
    equips[3], equips[99] = Piece(99, 1);
    Restart();
    EXPECT_EQ(EquipModel::EquipData().equips().size(), 1u);
    EXPECT_TRUE(EquipModel::IsWornEquip(5));
}

TEST_F(EquipModelTest, FailedAttemptsMakeSuccessLikelier) {
    EXPECT_EQ(EquipModel::UpdateEquipLevel(2).upgradelevel(), 1) << "the first attempt never fails";
    auto& state = (*EquipModel::EquipData().mutable_equipupgradeleveldata())[2];
    int succeeded = 0;
    // Adds up slot numbers, so 2 at the end means one success, for slot 2.
    EquipModel::Event_UpGradeEquipSucceed.Add([&](int slot) { succeeded += slot; });

    // A chance of -1 is certain to fail and 1 is certain to succeed. A failure keeps the level and
    // adds the increaseRate of its row to the chance; a success starts over with the successRate
    // of the new level.
    state.set_upgradeprobability(-1);
    EquipModel::UpdateEquipLevel(2);
    EXPECT_EQ(state.upgradelevel(), 1);
    EXPECT_FLOAT_EQ(state.upgradeprobability(), -1 + EquipUtil::GetStrengthenRow(2, 1)->increaseRate);
    EXPECT_EQ(succeeded, 0);

    EquipModel::WearEquip(Piece(2, 0));
    state.set_upgradeprobability(1);
    EquipModel::UpdateEquipLevel(2);
    EXPECT_EQ(state.upgradelevel(), 2);
    EXPECT_FLOAT_EQ(state.upgradeprobability(), EquipUtil::GetStrengthenRow(2, 2)->successRate);
    EXPECT_EQ(succeeded, 2);
    // The 100 counts as already raised for level 1, so only the step from there to level 2
    // multiplies it.
    float factor = (1 + EquipUtil::GetStrengthenRow(2, 2)->percentAddition) /
                   (1 + EquipUtil::GetStrengthenRow(2, 1)->percentAddition);
    EXPECT_FLOAT_EQ(EquipModel::IsWornEquip(2)->attribute().at(1), 100 * factor);

    state.set_upgradelevel(EquipModel::MaxEquipLevel);
    state.set_upgradeprobability(1);
    EXPECT_EQ(EquipModel::UpdateEquipLevel(2).upgradelevel(), EquipModel::MaxEquipLevel);
    // At its maximum a slot has just its current row; slot 1 has that and the next one.
    EXPECT_EQ(EquipModel::GetEquipStrengthenTableData(2).size(), 1u);
    EXPECT_EQ(EquipModel::GetEquipStrengthenTableData(1).size(), 2u);
    PlayerModel::SetPlayerAttribute(gameNetworkData::Stone, 1'000'000);
    // Slot 2 isn't among them, however much stone there is.
    EXPECT_EQ(EquipModel::GetAbleToBeStrengthenedEquipment(), 11);
}
