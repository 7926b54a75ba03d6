/*
 * Puts buffs on units and checks when their conditions let them act, what they change and what is
 * gone once they end. A test adds its rows before Start, casts them by id and lets time pass in
 * steps of BattleStage::frame. A Modifier with "[12,n]" adds n to the defence, so the defence
 * often serves as the gauge of whether and how often a buff has fired. Blows come through Hit,
 * with the hero as their source.
 */
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Support/Combat.h"

using namespace Game;

class BuffTest : public Combat {
public:
    // Conditions 3 and 4 list kinds of skill in their parameters; a blow with this skill meets
    // those that list 1.
    static constexpr int swordSkill = 400101;  // of kind 1

    static MapMonster& AddTough() { return AddMonster({{1, 100}, {2, 1000}}); }
    // The blow brings no attributes and cannot be critical, so the loss is plain damage minus
    // defence. The struct needs its full name because this method hides it.
    static void Hit(CombatUnitBase& unit, float damage) {
        ::Game::Hit hit{.sourceSkillId = swordSkill, .damage = damage};
        BattleStage::Units().CauseDamage(Hero().OnlyId, {}, unit, hit, false);
    }
};

TEST_F(BuffTest, FiresOnceAllItsConditionsAreMet) {
    // Condition 7 sets a pace of one second and condition 9 asks for at most 0.3 of the life. Both
    // must hold at once.
    BeginWithMore("BuffTableData", R"(
        {"id": 1, "scriptId": "Modifier", "effectParam": "[12,5]", "durationTime": -1,
         "triggerConditions": [7, 9], "triggerConditionParams": "[1,0],[0.3]"})");
    Start();
    MapMonster& monster = AddTough();
    Cast(1, monster);
    Run(1.5, BattleStage::frame);
    EXPECT_EQ(Defence(monster), 0);
    // 300 of 1000 is exactly 0.3, so the limit itself counts as met. The buff fires in the next
    // frame, since the pace has long allowed it.
    monster.SetHP(300);  // just low enough; the time is long over
    RunFrame(BattleStage::frame);
    EXPECT_EQ(Defence(monster), 5);
    Run(.9, BattleStage::frame);
    EXPECT_EQ(Defence(monster), 5);
    // Now 1.1 s have passed since the first firing, so it fires again: 5 + 5 = 10.
    Run(.2, BattleStage::frame);
    EXPECT_EQ(Defence(monster), 10);
}

TEST_F(BuffTest, ChangesOnlyTheDamageOfTheKindsItLists) {
    BeginWithMore("BuffTableData", R"(
        {"id": 1, "scriptId": "ChangeValue", "effectParam": "[0.5]", "durationTime": -1,
         "triggerConditions": [4], "triggerConditionParams": "[1]"},
        {"id": 2, "scriptId": "ChangeValue", "effectParam": "[0.5]", "durationTime": -1,
         "triggerConditions": [4], "triggerConditionParams": "[2,3]"})");
    Start();
    for (int buff : {1, 2}) {
        MapMonster& monster = AddTough();
        // A defence of 10 shows the order of the two steps. Halving first gives 100 * 0.5 - 10 =
        // 40 lost, the other order would give 45. The buff that lists only kinds 2 and 3 leaves
        // 100 - 10 = 90.
        monster.Attribute.ResetAttrValue(EAttrType::Defence, 10);
        Cast(buff, monster);
        Hit(monster, 100);
        EXPECT_EQ(monster.HP(), buff == 1 ? 960 : 910);  // halved before the defence
    }
}

TEST_F(BuffTest, WhatItDerivesIsRenewedAndLeavesWithIt) {
    // Buff 1 brings 2 and 3 along. Buff 2 could last longer than its source, and buff 3 has no
    // limit.
    BeginWithMore("BuffTableData", R"(
        {"id": 1, "scriptId": "DeriveBuffs", "effectParam": "[2,3]", "durationTime": 2},
        {"id": 2, "scriptId": "Modifier", "effectParam": "[12,5]", "durationTime": 3},
        {"id": 3, "scriptId": "Modifier", "effectParam": "[12,100]", "durationTime": -1})");
    Start();
    MapMonster& monster = AddTough();
    Cast(1, monster);
    Run(1.5, BattleStage::frame);
    // Cast again at 1.5 s, so buff 1 lasts until 3.5 s and buff 2 by itself until 4.5 s.
    Cast(1, monster);
    Run(1.8, BattleStage::frame);
    EXPECT_EQ(Defence(monster), 105);  // longer than without the second cast
    // At 3.6 s buff 1 is over and takes buff 2 with it, ahead of that one's own time.
    Run(.3, BattleStage::frame);
    EXPECT_EQ(Defence(monster), 100);  // what has no limit stays
}

TEST_F(BuffTest, BurstsWhenItsTimeIsOverAndNotWhenItsHostFalls) {
    // Condition 6 fires at the end of the duration and gives the hero buff 2, which does nothing
    // and serves only as a mark.
    BeginWithMore("BuffTableData", R"(
        {"id": 1, "scriptId": "GainBuff4Caster", "effectParam": "[2]", "durationTime": 1,
         "triggerConditions": [6], "triggerConditionParams": "[]"},
        {"id": 2, "scriptId": "Null", "durationTime": -1})");
    Start();
    MapMonster &falls = AddTough(), &lives = AddTough();
    Cast(1, falls);
    // The death also ends the buff, but before its time, so the hero must not get the mark.
    BattleStage::Units().Kill(falls, nullptr);
    EXPECT_FALSE(Hero().Buffs.contains(2));
    Cast(1, lives);
    Run(1.1, BattleStage::frame);
    EXPECT_TRUE(Hero().Buffs.contains(2));
}

TEST_F(BuffTest, ABlowThatAnswersBlowsDoesNotAnswerItself) {
    BeginWithMore("BuffTableData", R"(
        {"id": 1, "scriptId": "DamageByAttribute", "effectParam": "[101,1]", "durationTime": -1,
         "triggerConditions": [3], "triggerConditionParams": "[1]"})");
    Start();
    MapMonster& monster = AddTough();
    Hero().Attribute.ResetAttrValue(EAttrType::Attack, 20);
    // Cast with the sword skill, so that the answering blow is of the listed kind too. If it could
    // set off its own buff, the answers would never stop.
    Cast(1, monster, swordSkill);
    for (int blows : {1, 2}) {
        Hit(monster, 100);
        // Each blow costs 100 plus the answer of 20 from the hero's attack: 880 is left, then 760.
        EXPECT_EQ(monster.HP(), 1000 - blows * 120);
    }
}

TEST_F(BuffTest, AnswersWhoHasShotUnlessThatOneHasLeft) {
    BeginWithMore("BuffTableData", R"(
        {"id": 1, "scriptId": "GainBuff4TriggerTarget", "effectParam": "[2]", "durationTime": -1,
         "triggerConditions": [3], "triggerConditionParams": "[1]"},
        {"id": 2, "scriptId": "Null", "durationTime": -1})");
    Start();
    MapMonster &host = AddTough(), &shooter = AddTough();
    // Copied, because the damage must still name the shooter after it has been recycled, as with a
    // shot that is still in the air.
    const int shooterId = shooter.OnlyId;
    const auto arrive = [&] {
        BattleStage::Units().CauseDamage(shooterId, {}, host, {.sourceSkillId = swordSkill, .damage = 10}, false);
    };
    Cast(1, host);
    arrive();
    EXPECT_TRUE(shooter.Buffs.contains(2));
    BattleStage::Units().RecycleUnit(shooter);
    arrive();
    // The logged text says that no target was passed in. A shooter who has left is an ordinary
    // case and must not be reported as an error.
    EXPECT_EQ(CountLogged("没有传入目标"), 0) << "nothing is wrong with the row";
}

TEST_F(BuffTest, DoesNotFireOnceAnotherHasEndedIt) {
    BeginWithMore("BuffTableData", R"(
        {"id": 1, "scriptId": "EndBuffByType", "effectParam": "[77]", "durationTime": -1,
         "triggerConditions": [3], "triggerConditionParams": "[1]"},
        {"id": 2, "objectType": 77, "scriptId": "Modifier", "effectParam": "[12,5]", "durationTime": -1,
         "triggerConditions": [3], "triggerConditionParams": "[1]"})");
    Start();
    MapMonster& monster = AddTough();
    // The order matters: buff 1 is first in line for the blow and ends buff 2, which waits for the
    // same blow. A defence of 5 would mean that the ended buff still had its turn.
    for (int buff : {1, 2}) Cast(buff, monster);
    Hit(monster, 10);
    EXPECT_EQ(Defence(monster), 0);
}

// Neither a stun in the moment of its death nor a blow that its death brings.
TEST_F(BuffTest, NothingKeepsWhoFallsFromFallingOnce) {
    BeginWithMore("BuffTableData", R"(
        {"id": 1, "scriptId": "GainBuff4TriggerTarget", "effectParam": "[2]", "durationTime": -1,
         "triggerConditions": [5], "triggerConditionParams": "[]"},
        {"id": 2, "scriptId": "DamageByAttribute", "effectParam": "[101,100]", "durationTime": 0.5},
        {"id": 3, "scriptId": "Vertigo", "durationTime": 1})");
    Start();
    int fallen = 0;
    BattleStage::Units().Event_OnMonsterDead.Add([&](MapMonster&) { fallen++; });
    MapMonster& monster = AddTough();
    Cast(1, monster);
    // 5000 against 1000 life is deadly, and the death sets off buff 1. The stun follows before a
    // frame has passed, while the monster is still falling.
    Hit(monster, 5000);
    Cast(3, monster);
    EXPECT_EQ(fallen, 1);
    Run(5, BattleStage::frame);
    // A stun that stopped the fall would keep the monster in the list, where it could still be
    // found.
    EXPECT_FALSE(BattleStage::Units().TryGetCombatUnit(monster.OnlyId));
}

TEST_F(BuffTest, HandsItsSkillBackAlsoWhenTheBattleEnds) {
    // The buff and the skill it uses share one number, but they are rows of different tables.
    constexpr int dipper = 5018211, stars = 5018211;
    auto take = []() -> NewSkillBase& { return Battle().SkillMgr->GetSkillInstanceUnUpdate(stars, AddTough()); };
    Start();
    NewSkillBase& skill = take();
    // The skill lies in the pool now, ready for the buff that is cast next.
    Battle().SkillMgr->RecycleSkill(skill);
    Cast(dipper, AddTough());
    // The battle ends with the buff still running. If the buff kept its skill, the pool would have
    // to hand out another object below.
    GameModelMgr::EndGame(GameModel::Chapter);
    Start();
    EXPECT_EQ(&take(), &skill);
}

// Whatever a row does to its host, all of it is taken back.
TEST_F(BuffTest, EveryRowOfTheGameEndsWithoutATrace) {
    Start();
    for (const auto* row : OrbFramework::TableDataMgr::GetAll<OrbFramework::BuffTableData>()) {
        for (bool onHero : {true, false}) {
            CombatUnitBase& host =
                onHero ? static_cast<CombatUnitBase&>(Hero()) : AddMonster({{1, 10}, {2, 1e6f}, {3, 200}, {4, 2}});
            // Life is set below a raised maximum, so a row can heal or hurt without filling or
            // killing the host.
            host.Attribute.ResetAttrValue(EAttrType::MaxHp, 1e6f);
            host.SetHP(9e5f);
            // Size and the results 101 to 111 are what is compared before and after.
            auto numbers = [&host] {
                std::vector<float> all{host.scaleCoefficient};
                for (int type = 101; type <= 111; type++)
                    all.push_back(host.Attribute.GetAttrValue(static_cast<EAttrResultType>(type)));
                return all;
            };
            std::vector<float> before = numbers();
            size_t skills = host.skills.size();
            Cast(row->id, host, swordSkill);
            Run(.1, BattleStage::frame);
            while (!host.Buffs.empty()) host.EndBuff(*host.Buffs.begin()->second);
            // The loop above takes the first buff anew each time, because ending one can remove
            // others with it. It stops only because EndBuff takes the buff out of the map.
            std::vector<float> after = numbers();
            // The margin grows with the value, since adding and taking away floats loses digits:
            // about 10 for 1,000,000, but .01 for small ones.
            for (size_t i = 0; i < before.size(); i++)
                EXPECT_NEAR(before[i], after[i], .01f + std::abs(before[i]) * 1e-5f) << row->id;
            EXPECT_TRUE(host.lockMove.empty() && host.lockSkillRelease.empty() && host.taunt.empty()) << row->id;
            EXPECT_EQ(host.skills.size(), skills) << row->id;
            // The hero stays for the rows to come; a monster is used for one row only.
            if (!onHero) BattleStage::Units().RecycleUnit(host);
        }
    }
}
