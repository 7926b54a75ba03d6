/*
 * Checks what a chapter battle shows of its heroes: the heal effect, the return of the dead and
 * their speech. The fixture starts a battle of chapter 1; the tests change heroes directly through
 * BattleStage::Units(), run battle frames and then look at the units or at pooled objects. Only
 * the last test leaves time alone and measures texts against a label.
 */
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "Scripts/CommonComponent/PoolMgr/FloatingText.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/Support/BattleStage.h"
#include "Scripts/Support/NewPlayer.h"

using namespace Game;

class MiscellaneousTest : public NewPlayer {
protected:
    // Members are built before this body runs, so stage already exists when the battle starts.
    MiscellaneousTest() { BattleStage::Start(GameModel::Chapter, 1); }
    static HeroCombat& Hero() { return *BattleStage::Units().Heroes().front(); }
    // A pool that is not in the scene counts as showing nothing.
    static bool IsShown(const char* effect) {
        Engine::SceneObject* pool = Engine::Scene::Find(effect);
        for (int i = 0; pool && i < pool->ChildCount(); i++)
            if (pool->Child(i)->IsActive()) return true;
        return false;
    }

    BattleStage stage;
};

TEST_F(MiscellaneousTest, AHealedHeroShinesOnceAndNotBeyondItsDeath) {
    for (bool dies : {false, true}) {
        Hero().SetHP(1);
        Hero().ApplyHeal(5);
        Run(.6, BattleStage::frame);
        Hero().ApplyHeal(5);
        EXPECT_TRUE(IsShown("HealEffect"));
        if (dies)
            BattleStage::Units().Kill(Hero(), nullptr);
        else
            Run(.5, BattleStage::frame);
        EXPECT_FALSE(IsShown("HealEffect"));
    }
}

TEST_F(MiscellaneousTest, AFallenHeroComesBackWhereItStood) {
    Engine::Vector3 seat = Hero().Pos();
    // Moved away first, or a revival on the spot would pass as a return to the seat.
    Hero().UpdatePos({3, 15});
    BattleStage::Units().Kill(Hero(), nullptr);
    while (Hero().CurrentStatus != StatusType::Dead) RunFrame(BattleStage::frame);
    Run(5, BattleStage::frame);
    // Health grows back gradually, counted from the Dead status and not from the kill: half after
    // 5 s, over nine tenths after 10.1 s.
    EXPECT_NEAR(Hero().HP(), Hero().MaxHP() / 2, Hero().MaxHP() * .01f);
    EXPECT_EQ(Hero().Pos().y, seat.y);
    Run(5.1, BattleStage::frame);
    EXPECT_GT(Hero().HP(), Hero().MaxHP() * .9f);
    EXPECT_TRUE(IsShown("HeroRevive"));
    Run(5, BattleStage::frame);
    EXPECT_FALSE(IsShown("HeroRevive"));
}

TEST_F(MiscellaneousTest, OneHeroSpeaksAtATime) {
    auto killAll = [] {
        for (HeroCombat* hero : BattleStage::Units().Heroes()) BattleStage::Units().Kill(*hero, nullptr);
        return PoolMgr_FloatingText::Out().size();
    };
    // With a single hero, one text would prove nothing.
    ASSERT_GT(BattleStage::Units().Heroes().size(), 1);
    EXPECT_EQ(killAll(), 1);
    GameModelMgr::EndGame(GameModel::Chapter);
    EXPECT_TRUE(PoolMgr_FloatingText::Out().empty());
    BattleStage::Start(GameModel::Chapter, 1);
    EXPECT_EQ(killAll(), 1) << "the last battle's words are forgotten";
}

// Chinese is broken by hand; left to itself it breaks inside words.
TEST_F(MiscellaneousTest, WhatHeroesSayFitsTheirBubble) {
    constexpr int firstText = 148210001, lastText = 148250020;
    constexpr float pixelsPerUnit = 100;
    auto& words = *Hero().Owner().FindDescendant("talkText")->Get<Engine::Label>();
    for (const auto* row : OrbFramework::TextTableMgr::GetAllTextTableData()) {
        if (row->id < firstText || row->id > lastText) continue;
        words.SetText(OrbFramework::L10Mgr::GetText(row->id));
        // The label's size is in units and the text's width in pixels: a bubble 2.5 units wide
        // holds 250 pixels.
        EXPECT_LE(words.PreferredWidth(), words.GetTransform().Size().x * pixelsPerUnit) << words.Text();
    }
}
