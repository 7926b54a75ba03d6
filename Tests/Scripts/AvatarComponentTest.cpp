/*
 * Builds a small card with an AvatarComponent and checks that its labels show a new player's
 * values, then follow changes made through PlayerModel. The component finds its labels by the
 * names of the children, and the changes reach them without a frame being run.
 */
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Support/NewPlayer.h"

using AvatarComponentTest = NewPlayer;

TEST_F(AvatarComponentTest, FollowsThePlayer) {
    OrbFramework::ResMgr::Initialize();
    auto card = Engine::Template::Parse(R"({"AvatarComponent": {}, "children": [
        {"name": "avatarIcon", "Image": {}}, {"name": "levelTxt", "Label": {}}, {"name": "nameTxt", "Label": {}},
        {"name": "vipLevelTxt", "Label": {}}, {"name": "battleScoreTxt", "Label": {}}]})",
                                        "test");
    auto* shown = Engine::Scene::Instantiate(card->Root());
    auto textOf = [&](std::string_view name) { return shown->Find(name)->Get<Engine::Label>()->Text(); };
    EXPECT_EQ(textOf("levelTxt"), "1");
    EXPECT_EQ(textOf("vipLevelTxt"), "VIP 0");
    Game::PlayerModel::ModifyNickName("林小鱼");
    Game::PlayerModel::SetPlayerAttribute(gameNetworkData::playerBattleScore, 2500000);
    EXPECT_EQ(textOf("nameTxt"), "林小鱼");
    EXPECT_EQ(textOf("battleScoreTxt"), "2.5M");
    // The change below comes after the card is gone, so a listener left behind would write to
    // destroyed labels.
    Engine::Scene::DestroyNow(shown);
    Game::PlayerModel::ModifyNickName("gone");
}
