/*
 * Runs level configuration text through the parser and then through StageData. The fixture writes
 * small level files into a folder, lists them in resIni.txt and reloads the resource index, so a
 * level must be written before LoadStageData is called. One StageData member serves a whole test,
 * which lets repeated and failed loads show what they leave behind.
 */
#include "Scripts/Game/Adventure/Toolbox/Stage/StageData.h"

#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/Game/Adventure/Toolbox/Stage/ConfigOperator.h"
#include "Support/EngineTest.h"

#include <fstream>

using namespace Game;

TEST(ConfigOperatorTest, ReadsTheFirstOfEachKeyAndWritesWhatItRead) {
    ConfigOperator config;
    // Lines end here in \r\n, \r\r and \n. The second Seed is dropped, and so are the lines of one
    // word and of three, which is why Content gives back two lines.
    config.Read("// level 3\r\nSeed 42 // fixed\r\rSeed 7\nlonely\nthree words here\n", true);
    EXPECT_EQ(config.GetIntValue("Seed"), 42);
    EXPECT_FALSE(config.Has("lonely") || config.Has("three"));
    EXPECT_EQ(config.Content(), "// level 3\nSeed\t\t\t42\t\t\t\t// fixed\n");
    config.Write("Seed", 43);
    // A later Read adds new keys but doesn't replace a present one: Seed stays 43, not 1.
    config.Read("Seed 1\nIsOpen true", false);
    EXPECT_EQ(config.GetIntValue("Seed"), 43);
    EXPECT_TRUE(config.GetBoolValue("IsOpen"));
}

class StageDataTest : public EngineTest {
protected:
    void Write(const std::string& name, std::string_view text) {
        std::ofstream(folder / (name + ".txt")) << text;
        // The list grows with each call and is rewritten whole, so files written earlier in the
        // test stay known.
        names += name + "|\n";
        std::ofstream(folder / "resIni.txt") << names;
        Engine::Assets::SetFolders({folder});
        OrbFramework::ResMgr::Initialize();
    }
    static std::string Grid(std::string_view firstCells) {
        std::string cells(firstCells);
        // One cell more than there are commas: "0" is one cell and gets 39 zeros to make 40.
        for (auto given = std::count(cells.begin(), cells.end(), ',') + 1; given < 40; given++) cells += ",0";
        return "StarScore 10,20,30\nGridDataArray " + cells + "\n";
    }
    std::string names;
    StageData stage;
};

TEST_F(StageDataTest, ReadsTheBoardWithItsPortals) {
    Write("Level12", Grid("2,192,0,0,0,0,0,0,6,8224") + "PortalArray 1,2,3,4,5,6,7,0,1,9,11\nSpecialArray 7,4,5");
    // Loading twice must give the counts of a single load, so nothing may pile up.
    for (int i = 0; i < 2; i++) stage.LoadStageData(12);
    EXPECT_EQ(stage.StarScore[2], 30);
    EXPECT_TRUE(stage.CheckFlag(0, 1, JellyDouble)) << "the second row begins with the ninth cell";
    EXPECT_EQ(stage.GetJellyCount(), 2);
    EXPECT_EQ(stage.GetDoubleJellyCount(), 1);
    EXPECT_EQ(stage.ChocolateCount, 1);
    EXPECT_EQ(stage.StoneCount, 2) << "stone and iron";
    // Eleven numbers make two portals of four, (1,2) to (3,4) and (5,6) to (7,0); the three left
    // over are ignored.
    EXPECT_EQ(stage.PortalFromMap.size(), 2u);
    EXPECT_EQ(stage.PortalToMap.at({3, 4}).from, Point(1, 2));
    EXPECT_EQ(stage.SpecialBlock.at({7, 4}), 5);
    EXPECT_EQ(stage.ColorCount, 7);
    EXPECT_EQ(stage.PlusStepMin, 5);
    EXPECT_EQ(stage.Nut1Count, 0);
}

TEST_F(StageDataTest, ReadsTheTutorialStepByStep) {
    Write("Level3", Grid("0"));
    Write("FTUE3",
          "// step head text from to cells\n1 cat hello 1,2 1,3 1,2,1,3,9\n1\tcat\tagain\tNone None None dog\n\n"
          "2 cat bye None None None None 2 4,5\n");
    stage.LoadStageData(3);
    ASSERT_EQ(stage.FTUEMap[1].size(), 2u);
    ASSERT_EQ(stage.FTUEMap[2].size(), 1u);
    const FTUEData &first = stage.FTUEMap[1][0], &second = stage.FTUEMap[1][1], &last = stage.FTUEMap[2][0];
    EXPECT_EQ(first.to, Point(1, 3));
    // Five numbers give two points; the odd 9 is dropped.
    EXPECT_EQ(first.highLightPosList, (std::vector<Point>{{1, 2}, {1, 3}}));
    EXPECT_FALSE(second.from.IsAvailable());
    EXPECT_TRUE(second.bHighLightBlock && !second.bHighLightBackground && second.picturePos == 9);
    EXPECT_TRUE(last.bHighLightBlock && last.bHighLightBackground && last.dialogPos == 4 && last.picturePos == 5);
}

TEST_F(StageDataTest, ABrokenLevelChangesNothing) {
    // Seed stands before the grid that is too short, so storing values while reading would leave
    // 5. Level2 has no file at all.
    Write("Level1", "Seed 5\nStarScore 1,2,3\nGridDataArray 1,2");
    for (const char* name : {"Level1", "Level2"}) ExpectError(name);
    for (int level : {1, 2}) stage.LoadStageData(level);
    EXPECT_EQ(stage.Seed, 0);
}
