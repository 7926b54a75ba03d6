/*
 * Exercises the lookup of assets by name, both from the game's folders and from packages that
 * replace them. The tests write index files, loose texts and archives into the test folder and
 * then initialize ResMgr, so the files have to stand there first. Text turns a load into a string,
 * which lets one comparison cover the found and the missing asset alike.
 */
#include "OrbFramework/Module/ResMgr/ResMgr.h"

#include "Engine/Assets/Archive.h"
#include "Engine/Assets/TextAsset.h"
#include "OrbFramework/Module/ResMgr/AssetBundleLoader.h"
#include "Support/EngineTest.h"

#include <fstream>

namespace fs = std::filesystem;
using namespace OrbFramework;
using Engine::TextAsset;

class ResMgrTest : public EngineTest {
protected:
    void Write(const fs::path& file, std::string_view text) const {
        fs::create_directories((folder / file).parent_path());
        std::ofstream(folder / file) << text;
    }
    // A package with one text asset.
    void Pack(const std::string& package, const std::string& asset, std::string_view text) const {
        Write("source.txt", text);
        fs::create_directories(folder / "AssetBundle");
        Engine::Archive::Pack(folder / "AssetBundle" / package, {{folder / "source.txt", asset}});
    }
    static std::string Text(std::string_view name) {
        auto* asset = ResMgr::Load<TextAsset>(name);
        return asset ? asset->Text() : "none";
    }
};

TEST_F(ResMgrTest, FindsTheGamesTablesByName) {
    ResMgr::Initialize();
    ASSERT_TRUE(ResMgr::Have("HeroTableData"));
    EXPECT_TRUE(Text("HeroTableData").starts_with("["));
    EXPECT_FALSE(ResMgr::Have("NoSuchTable"));
    EXPECT_EQ(Text("NoSuchTable"), "none");
    EXPECT_EQ(CountLogged("你要加载的资源不存在 资源名称：NoSuchTable"), 1);
}

TEST_F(ResMgrTest, TheMapEndsAtItsFirstEmptyLineAndItsLastWordCounts) {
    // The later line for a wins, so its text comes from y. The line without a bar is skipped, and
    // c stands behind the empty line, where reading has ended.
    Write("game/resIni.txt", "a|x\nbroken\na|y\nb|y\n\nc|y\n");
    Write("game/y/a.txt", "right");
    Write("game/x/a.txt", "wrong");
    Engine::Assets::SetFolders({folder / "game"});
    ResMgr::Initialize();
    EXPECT_EQ(Text("a"), "right");
    EXPECT_FALSE(ResMgr::Have("c"));
    EXPECT_EQ(ResMgr::GetAssetsByDirectoryPath("y"), (std::vector<std::string>{"a", "b"}));
}

TEST_F(ResMgrTest, PackagesReplaceTheGamesAssetsUntilTheyAreGone) {
    // An empty folder name points at the top of the game folder.
    Write("game/resIni.txt", "greeting|\n");
    Write("game/greeting.txt", "old");
    Engine::Assets::SetFolders({folder / "game"});
    Pack("texts", "greeting.txt", "new");
    // texts and base need each other, so loading has to cope with a circle. base gets opened
    // although no asset of it is asked for.
    Pack("AssetBundle", "AssetBundleManifest.json", R"({"texts": ["base"], "base": ["texts"]})");
    Pack("base", "other.txt", "needed");
    // Name, file and package. The second line names a package that doesn't exist, the third has
    // too few parts.
    Write("AssetBundle/assetBundleIni.txt", "greeting|greeting.txt|texts\nmissing|missing.txt|nowhere\nbad\n");

    ResMgr::Initialize();
    // What loads between start and stop is booked to View, which is how UnloadUIAsset later finds
    // texts to let go.
    ResMgr::StartRecordUIAsset("View");
    EXPECT_EQ(Text("greeting"), "new");
    ResMgr::StopRecordUIAsset();
    EXPECT_TRUE(ResMgr::GetCachedAssetBundle("base"));
    EXPECT_EQ(Text("missing"), "none");
    EXPECT_EQ(CountLogged("加载AssetBundle:nowhere出错"), 1);

    ResMgr::UnloadUIAsset("View");
    EXPECT_FALSE(ResMgr::GetCachedAssetBundle("texts"));
    EXPECT_EQ(Text("greeting"), "new") << "opened again";

    // Without the packages the same name must lead back to the game's own file.
    fs::remove_all(folder / "AssetBundle");
    ResMgr::ReInitialize();
    EXPECT_EQ(Text("greeting"), "old");
}

TEST_F(ResMgrTest, LoadsWithoutHoldingUpTheGame) {
    Pack("AssetBundle", "AssetBundleManifest.json", R"({"texts": ["base", "more"], "base": ["more"]})");
    for (const char* package : {"texts", "base", "more"}) Pack(package, std::string(package) + ".txt", package);
    Write("AssetBundle/assetBundleIni.txt", "texts|texts.txt|texts\nbroken|broken.txt|nowhere\n");
    ResMgr::Initialize();
    std::string heard;
    auto hear = [&](TextAsset* asset) { heard += asset ? asset->Text() + " " : "none "; };
    // The broken name is answered before the two requests for texts, which wait for three
    // packages.
    for (const char* name : {"texts", "texts", "broken"}) AssetBundleLoader::LoadAsync<TextAsset>(name, hear);
    EXPECT_EQ(heard, "") << "one package a frame";
    Run(.1);
    EXPECT_EQ(heard, "none texts texts ");
    AssetBundleLoader::LoadAsync<TextAsset>("texts", hear);
    // With the package open the answer comes inside the call, before another frame runs.
    EXPECT_EQ(heard, "none texts texts texts ") << "open already";
}

TEST_F(ResMgrTest, APackageCannotWriteOutsideItsFolder) {
    Pack("bad", "../escaped.txt", "x");
    ResMgr::Initialize();
    ResMgr::LoadAssetBundle("bad");
    EXPECT_FALSE(ResMgr::GetCachedAssetBundle("bad"));
    EXPECT_EQ(CountLogged("refuses the entry ../escaped.txt"), 1);
}
