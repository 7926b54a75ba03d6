/*
 * Checks where SpriteAtlasMgr finds a picture and which one it picks for an object. Two tests draw
 * square pictures, each with a width of its own, so the width found tells which file was used; the
 * other goes by sprite names. Files and folders are set up before ResMgr::Initialize is called.
 */
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

#include "Engine/Assets/Archive.h"
#include "Engine/Device/Files.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/CommonComponent/Toolbox/ObjectInfo.h"
#include "Support/EngineTest.h"

using namespace Game;
using OrbFramework::ResMgr;

class SpriteAtlasMgrTest : public EngineTest {
protected:
    // A square picture; its width tells which one was found.
    void Draw(const std::string& file, int width) const {
        Engine::Files::EnsureFolder((folder / file).parent_path());
        Engine::Files::Replace(
            folder / file, fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" width="{0}" height="{0}"/>)", width));
    }
    // Equipment has only the row 80, and every other table gets the same three objects, told apart
    // by mainType. Id 81 is therefore unknown equipment and 103 an unknown object.
    static std::string Table(const std::string& name) {
        if (name == "EquipmentTableData") return R"([{"id":80}])";
        return R"([{"id":101,"mainType":1},{"id":5001,"mainType":3},{"id":9,"mainType":6}])";
    }
    static float Width(std::string_view sprite, std::string_view atlas) {
        const Engine::Sprite* found = SpriteAtlasMgr::LoadSprite(sprite, atlas);
        return found ? found->Size().x : 0;
    }
};

TEST_F(SpriteAtlasMgrTest, LooksInPackagesThenInTheGameThenTakesTheStandIn) {
    Draw("game/Atlas/Supplies/supplies_equip5.svg", 1);
    Draw("game/Atlas/Common/panel.svg", 2);
    Draw("game/Atlas/Common/button.svg", 3);
    Draw("game/Atlas/MapObject_2/7.svg", 4);
    Draw("game/Atlas/MapObject_1/8.svg", 5);
    Draw("game/Atlas/Head/8.svg", 6);
    Draw("new/panel.svg", 9);
    Engine::Files::Replace(folder / "game/resIni.txt",
                           "Supplies|Atlas\nCommon|Atlas\nMapObject_1|Atlas\nMapObject_2|Atlas\nHead|Atlas\n");
    Engine::Assets::SetFolders({folder / "game"});
    Engine::Files::EnsureFolder(folder / "AssetBundle");
    // Packs the new panel under the name of the game's own one, so both places answer to it and
    // the order of search shows: 9 from the package, 2 from the game.
    Engine::Archive::Pack(folder / "AssetBundle/ui", {{folder / "new/panel.svg", "Common/panel.svg"}});
    Engine::Files::Replace(folder / "AssetBundle/assetBundleIni.txt", "Common|Common|ui\n");
    ResMgr::Initialize();

    EXPECT_EQ(Width("panel", "Common"), 9);
    EXPECT_EQ(Width("button", "Common"), 3);
    // MapObject covers the numbered folders together: 7 lies in the second and 8 in the first.
    EXPECT_EQ(Width("7", SpriteAtlasMgr::MapObject), 4);
    EXPECT_EQ(Width("8", SpriteAtlasMgr::MapObject), 5);
    ExpectError("Resource下的Common图集中没有图片：8");
    EXPECT_EQ(Width("8", "Common"), 1);
    ExpectError("Resource下的Nowhere图集中没有图片：8");
    EXPECT_EQ(Width("8", "Nowhere"), 1);
    EXPECT_EQ(CountLogged("Resource中不存在此图集:Nowhere"), 1);

    Engine::Files::Delete(folder / "AssetBundle");
    ResMgr::ReInitialize();
    SpriteAtlasMgr::Clear();
    EXPECT_EQ(Width("panel", "Common"), 2);
}

TEST_F(SpriteAtlasMgrTest, IconsGoByTheKindOfThing) {
    ResMgr::Initialize();
    OrbFramework::TableDataMgr::Event_OnLoadOneTableData.Add(&Table);
    struct {
        int id;
        const char* sprite;
    } const cases[] = {
        {101, "supplies_101"}, {5001, "heroHead_5001"}, {103, "supplies_103"}, {12345, "supplies_equip5"}};
    ExpectError("supplies_12345");
    for (const auto& [id, sprite] : cases) EXPECT_EQ(SpriteAtlasMgr::GetObjectIcon(id)->Name(), sprite);
    EXPECT_EQ(SpriteAtlasMgr::GetObjectIcon(9), nullptr);
    EXPECT_EQ(SpriteAtlasMgr::GetEquipSprite(81), nullptr);
}

TEST_F(SpriteAtlasMgrTest, ADescribedObjectsIconGoesByWhatItIs) {
    Draw("game/Atlas/Supplies/supplies_7.svg", 1);
    Draw("game/Atlas/CombatUnit/7.svg", 2);
    Draw("game/Atlas/MapObject_1/7.svg", 3);
    Engine::Files::Replace(folder / "game/resIni.txt", "Supplies|Atlas\nCombatUnit|Atlas\nMapObject_1|Atlas\n");
    Engine::Assets::SetFolders({folder / "game"});
    ResMgr::Initialize();
    struct {
        bool isSupplies, isMonster, showAvatar;
        float width;
    } const cases[] = {{true, true, true, 1}, {false, true, true, 2}, {false, true, false, 3}, {false, false, true, 3}};
    // One object is reused with its flags changed, so its icon must be chosen anew at each call.
    // Supplies win over a monster, and showAvatar counts only for a monster; the rest comes from
    // the map's pictures.
    ObjectInfo info;
    info.Id = 7;
    for (const auto& [isSupplies, isMonster, showAvatar, width] : cases) {
        info.IsSupplies = isSupplies;
        info.IsMonster = isMonster;
        EXPECT_EQ(info.GetObjectIcon(showAvatar)->Size().x, width);
    }
}
