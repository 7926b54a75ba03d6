/*
 * Looks the same table up twice: while only a .zip of that name exists, nothing is found, and once
 * an archive without an extension has been packed, its text comes back.
 */
#include "Engine/Assets/Archive.h"
#include "Engine/Assets/TextAsset.h"
#include "Engine/Device/Files.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/Game/Manage/Toolbox/LoadAssetBundleMgr.h"
#include "Support/EngineTest.h"

using namespace Engine;
using Game::LoadAssetBundleMgr;

using LoadAssetBundleTest = EngineTest;

TEST_F(LoadAssetBundleTest, FindsPackagesByTheirFile) {
    OrbFramework::ResMgr::Initialize();
    Files::EnsureFolder(folder / "AssetBundle");
    Files::Replace(folder / "rows.txt", "rows");
    Files::Replace(folder / "AssetBundle/GuestTable.zip", "on its way");
    // This miss must not be remembered, or the second lookup would fail too.
    EXPECT_FALSE(LoadAssetBundleMgr::GetTableData<TextAsset>("GuestTable"));
    Archive::Pack(folder / "AssetBundle/GuestTable", {{folder / "rows.txt", "GuestTable.txt"}});
    EXPECT_EQ(LoadAssetBundleMgr::GetTableData<TextAsset>("GuestTable")->Text(), "rows");
}
