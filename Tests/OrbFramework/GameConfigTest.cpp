/*
 * Writes build records into a test folder, loads them through GameConfig and checks the switches
 * that follow from the build type. An opened package and broken records must leave those decisions
 * alone.
 */
#include "OrbFramework/Util/GameConfig.h"

#include "Engine/Assets/Assets.h"
#include "OrbFramework/Module/NetMgr/ServerSettings.h"
#include "Support/EngineTest.h"

#include <fstream>

using namespace OrbFramework;

class GameConfigTest : public EngineTest {
protected:
    // The temporary stream closes at the end of its statement, so the file is complete before
    // Initialize reads it.
    void Read(const std::string& text) {
        std::ofstream(folder / "gameConfig.json") << text;
        Engine::Assets::SetFolders({folder});
        GameConfig::Initialize();
    }
};

TEST_F(GameConfigTest, EveryBuildButAReleaseHasItsTools) {
    for (int type : {1, 2, 4, 8, 16}) {
        Read(R"({"buildTimestamp": "today", "buildType": )" + std::to_string(type) + "}");
        EXPECT_EQ(GameConfig::LogViewerEnable, type != 4);
        EXPECT_EQ(GameConfig::IsRelease(), type == 4);
        EXPECT_EQ(GameConfig::IsDev(), type == 1);
    }
    EXPECT_EQ(GameConfig::Config.buildTimestamp, "today");
    // Five records were loaded, but just the one with type 4 may log this.
    EXPECT_EQ(CountLogged(",Release"), 1);
}

TEST_F(GameConfigTest, APackageDecidesNothingAboutTrust) {
    const auto package = folder / "package";
    std::filesystem::create_directory(package);
    std::ofstream(package / "gameConfig.json") << R"({"buildTimestamp": "", "buildType": 8})";
    // The package brings its own copies of both files, and neither value may get through.
    std::ofstream(package / "Servers.json") << R"({"webApi": "http://thief"})";
    Engine::Assets::OpenFolder(package);
    GameConfig::Initialize();
    EXPECT_FALSE(GameConfig::IsAdCreatives());
    EXPECT_NE(ServerSettings::Get().webApi, "http://thief");
}

TEST_F(GameConfigTest, ABrokenRecordStopsTheStartAndSwitchesNothing) {
    // Starts from false, so a switch made before the exception would show.
    GameConfig::LogViewerEnable = false;
    EXPECT_THROW(Read("{}"), std::exception);
    EXPECT_THROW(Read(R"({"buildTimestamp": "", "buildType": 3})"), std::exception);
    EXPECT_FALSE(GameConfig::LogViewerEnable);
}
