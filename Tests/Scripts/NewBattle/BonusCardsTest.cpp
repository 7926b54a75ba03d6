/*
 * Runs chapter battles in which one kill is enough for a bonus card, and checks whom the card's
 * buff reaches, how the time scale behaves while cards are on offer, and what the end of a battle
 * clears away. The fixture writes its table rows first and starts a battle at once in its
 * constructor. A test that needs other rows writes them, ends that battle and starts another. Two
 * checks stand apart: one counts drops over many kills, the other measures the card texts without
 * a battle.
 */
#include "Engine/Run/Time.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/NewBattle/System/BonusMgr.h"
#include "Scripts/Support/BattleScreens.h"

#include <set>

using namespace Game;

// Each monster of this kind is worth a card.
class BonusCardsTest : public BattleScreens {
protected:
    // Both cards name buff 1 in their addition column, so this id stands for either of them.
    static constexpr int monsterId = 6001, cardBuff = 1;

    BonusCardsTest() {
        // A duration of 900 outlasts what a test runs, so a missing buff was not granted, rather
        // than over.
        BeginWith("BuffTableData",
                  R"([{"id": 1, "scriptId": "Modifier", "effectParam": "[12,5]", "durationTime": 900}])");
        BeginWith("AdditionTableData", R"([
            {"id": 1, "quality": 3, "addition": 1, "targetType": 3, "icon": "battleSkill_blades"},
            {"id": 2, "quality": 4, "addition": 1, "targetType": 4, "icon": "battleSkill_blades"}])");
        // Quality 4 has weight 0 in the first row and is absent from the second, so card 2 never
        // comes up. With card 1 taken, nothing is left to offer.
        BeginWith("AdditionRandomTableData",
                  R"([{"id": 1, "needExp": 1, "qualityRandomList": [{"id": 3, "weights": 1}, {"id": 4, "weights": 0}]},
                                                 {"id": 2, "needExp": 1, "qualityRandomList": [{"id": 3, "weights": 1}]}])");
        Start(GameModel::Chapter, 1);
        // The choice then stays open until the test clicks a card or hides the screen.
        stage.choosesCards = false;
    }
    // Attribute 2 is life. The unit manager owns the monster; callers only borrow the reference.
    static MapMonster& AddMonster() {
        return BattleStage::Units().InstantiateMonster(1, monsterId,
                                                       std::vector<OrbFramework::AttributeValue>{{2, 1000}});
    }
    // No frame passes between arrival and death, so several calls in a row fall into the same
    // step.
    static void KillOne() { BattleStage::Units().Kill(AddMonster(), nullptr); }
    static bool IsChoosing() { return OrbFramework::UIMgr::IsOpen("BattleSkillChooseUI"); }
};

TEST_F(BonusCardsTest, TheBattleWaitsForTheChoiceWhichHoldsForAllWhoComeLater) {
    // This one is there before the card is chosen; the one added after the click tests the other
    // case.
    MapMonster& monster = AddMonster();
    // Speed 4 is set before the choice opens, so that a return to the earlier speed can be told
    // from a reset to 1.
    GameModelMgr::SetBattleTimeScale(4);
    KillOne();
    EXPECT_TRUE(IsChoosing());
    EXPECT_EQ(Engine::Time::Scale(), 0);
    EXPECT_FALSE(Shown("battleSkillItems_1")) << "the other card has no weight";
    Click("battleSkillItems_0");
    EXPECT_FALSE(IsChoosing());
    EXPECT_EQ(Engine::Time::Scale(), 4);
    EXPECT_EQ(BattleStage::Units().Heroes().front()->Buffs.count(cardBuff), 1);
    EXPECT_EQ(monster.Buffs.count(cardBuff), 1);
    EXPECT_EQ(AddMonster().Buffs.count(cardBuff), 1);
    // The card holds for heroes and monsters, but the castle is left out.
    EXPECT_EQ(BattleStage::Units().TheCastle->Buffs.count(cardBuff), 0);

    KillOne();
    EXPECT_FALSE(IsChoosing()) << "no card is left that could be drawn";
    EXPECT_EQ(Engine::Time::Scale(), 4);
}

TEST_F(BonusCardsTest, TheNextCardWaitsUntilThisOneIsChosen) {
    // With both cards of quality 3, one is left to offer after the first has been taken.
    BeginWith("AdditionTableData", R"([
        {"id": 1, "quality": 3, "addition": 1, "targetType": 1, "icon": "battleSkill_blades"},
        {"id": 2, "quality": 3, "addition": 1, "targetType": 1, "icon": "battleSkill_blades"}])");
    // The battle from the constructor began with the old rows, so it has to make way for a new
    // one.
    GameModelMgr::EndGame(GameModel::Chapter);
    Start(GameModel::Chapter, 1);
    for (int i = 0; i < 2; i++) KillOne();  // in the same step
    Click("battleSkillItems_0");
    // Two kills have been paid in, yet one click closes the screen; the second card is offered
    // with the next kill.
    EXPECT_FALSE(IsChoosing());
    KillOne();
    EXPECT_TRUE(IsChoosing());
}

TEST_F(BonusCardsTest, TheBattleIsHeldUntilNoCardIsOffered) {
    KillOne();
    // The speed is asked for while the choice holds the battle, and must not set time going.
    GameModelMgr::SetBattleTimeScale(4);
    EXPECT_EQ(Engine::Time::Scale(), 0) << "the speed button lies beside the cards";
    OrbFramework::UIMgr::ShowUI("PauseUI");
    Click("buttonContinue");
    // Closing the pause screen ends only its own hold; the choice beneath still keeps time at 0.
    EXPECT_EQ(Engine::Time::Scale(), 0);
    OrbFramework::UIMgr::HideAllUIButMain();  // without an answer
    // Time goes on at 1, not at the 4 that was asked for during the hold.
    EXPECT_EQ(Engine::Time::Scale(), 1);
    EXPECT_FALSE(GameModelMgr::Chapter().PauseSwitch());
}

TEST_F(BonusCardsTest, WhoClosesTheCardsIsAskedAgain) {
    // The random table has two rows. If an unanswered choice used one up, the third round would
    // find none and the screen would stay shut.
    for (int i = 0; i < 3; i++) {  // more often than there are steps
        KillOne();
        EXPECT_TRUE(IsChoosing()) << i;
        OrbFramework::UIMgr::HideAllUIButMain();
    }
    KillOne();
    Click("battleSkillItems_0");
    // The earlier unanswered choices have cost nothing: card 1 is still there to be taken, and
    // after it none is left.
    EXPECT_EQ(BattleStage::Units().Heroes().front()->Buffs.count(cardBuff), 1);
    KillOne();
    EXPECT_FALSE(IsChoosing()) << "no card is left";
}

TEST_F(BonusCardsTest, WhoLeavesFromAChoiceFindsTimeGoingOnAtHome) {
    KillOne();
    // Leaving by the pause screen skips the answer, so the end of the battle itself has to lift
    // the hold on time.
    OrbFramework::UIMgr::ShowUI("PauseUI");
    Click("buttonGoHome");
    EXPECT_FALSE(BattleStage::IsRunning());
    EXPECT_EQ(Engine::Time::Scale(), 1);
}

TEST_F(BonusCardsTest, AChoiceDoesNotReachTheNextBattle) {
    KillOne();
    // The reference is used again after the second start, which relies on the same unit manager
    // serving both battles.
    CombatUnitMgr_Chapter& units = BattleStage::Units();
    units.Kill(*units.TheCastle, nullptr);  // in the same step
    // The castle has fallen, but the cards can still be clicked. That late answer must neither
    // leave the battle paused nor give its buff to the next one.
    Click("battleSkillItems_0");
    EXPECT_FALSE(GameModelMgr::Chapter().PauseSwitch());
    RunFrame();
    Start(GameModel::Chapter, 1);
    EXPECT_TRUE(units.Heroes().front()->Buffs.empty());
    KillOne();
    EXPECT_TRUE(IsChoosing()) << "the cards are all there again";
}

// By entry: rolls, the average of one, and what may come of them.
TEST_F(BonusCardsTest, DropsAreWhatTheTablesPromise) {
    // Entry 1 rolls once for 1.5, which gives about 400 * 1.5 = 600 over all kills. Entry 2 rolls
    // twice for 2 * 1.5 = 3, which is a whole number and so gives exactly 2400. Entry 3 has rate 0
    // and must not appear at all.
    BeginWith("MonsterLevelTableData", R"([{"id": 1, "randomOutputCountKill": [1, 2, 1],
        "randomOutputKill": [{"id": 101, "rate": 1.5}, {"id": 102, "rate": 2}, {"id": 103, "rate": 0}]}])");
    BeginWith("MonsterTableData", R"([{"id": 6001, "randomOutputKillParam": [1, 1.5, 1]}])");
    // The wave names no monsters, so only those killed by the loop add to the drops.
    BeginWith(
        "WaveTableData",
        R"([{"id": 1, "level": 1, "refreshGapTime": {"min": 9, "max": 9}, "waveGapTime": {"min": 900, "max": 900}}])");
    GameModelMgr::EndGame(GameModel::Chapter);
    Start(GameModel::Chapter, 1);
    constexpr int kills = 400;
    for (int i = 0; i < kills; i++) KillOne();
    const auto& drops = GameModelMgr::Chapter().BonusCardMgr->REWARD_DIC;
    // An assertion that stops the test, because the lines below index both entries.
    ASSERT_EQ(drops.size(), 2);
    // The half is left to chance, hence a margin of 40 around 600.
    EXPECT_NEAR(static_cast<double>(drops[0].count), kills * 1.5, kills * .1);
    EXPECT_EQ(drops[1].count, kills * 2 * 3);
}

// Chinese is broken by hand; English has room for four lines, in smaller letters.
using BonusCardTextsTest = BattleScreens;
TEST_F(BonusCardTextsTest, EachTellsOnItsCardWhatItDoes) {
    using namespace OrbFramework;
    const auto& card = ResMgr::Load<Engine::Template>("BattleSkillItem")->Root();
    // The label is measured on an instance of the real card, so its font and width are those the
    // player sees.
    auto& words = *Engine::Scene::Instantiate(card)->FindDescendant("skillDescriptionText")->Get<Engine::Label>();
    const float width = words.GetTransform().Size().x, fourLines = 150;
    // One set serves all rows and languages, so a text repeated in another language is reported as
    // well.
    std::set<std::string> told;
    for (const auto* row : TableDataMgr::GetAll<AdditionTableData>()) {
        SpriteAtlasMgr::LoadSprite(row->icon, "BattleSkill");  // a missing one is a content error
        for (const auto& [language, text] : TextTableMgr::GetSingleTextTableData(row->describeText)->dataDic) {
            EXPECT_TRUE(told.insert(text).second) << "another card says so, too: " << text;
            words.SetText(text);
            EXPECT_LE(words.PreferredHeight(), fourLines) << text;
            // Only Chinese is held to the width: its lines are broken in the text itself, and a
            // wider one would wrap once more.
            EXPECT_TRUE(language != "Chinese" || words.PreferredWidth() <= width) << text;
        }
    }
}
