#include "OrbFramework/Module/ResMgr/ResMgr.h"

#include "Engine/Assets/TextAsset.h"
#include "Support/EngineTest.h"

#include <fstream>

using namespace OrbFramework;
using Engine::TextAsset;

class ResMgrTest : public EngineTest {};

TEST_F(ResMgrTest, FindsTheGamesTablesByName) {
    ResMgr::Initialize();
    ASSERT_TRUE(ResMgr::Have("HeroTableData"));
    EXPECT_TRUE(ResMgr::Load<TextAsset>("HeroTableData")->Text().starts_with("["));
    EXPECT_FALSE(ResMgr::Have("NoSuchTable"));
    EXPECT_EQ(ResMgr::Load<TextAsset>("NoSuchTable"), nullptr);
    EXPECT_EQ(CountLogged("你要加载的资源不存在 资源名称：NoSuchTable"), 1);
}
