/*
 * Starts the whole game from its Loading scene and drives it by pressing buttons and letting time
 * run. Start comes first; a test then goes on with PressStart or answers the message windows that
 * come up. The launch steps are gathered in a list on the way, for tests to compare.
 */
#pragma once

#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/Managers.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Support/EngineTest.h"

#include <filesystem>
#include <gameNetworkData.pb.h>
#include <string>
#include <string_view>
#include <vector>

// The game as a player starts it, offline.
class StartedGameTest : public EngineTest {
public:
    // Up to the launch screen, or on from there for a known account.
    void Start(int knownUserId = 0) {
        // A known account must be saved before the managers are created and the scene is loaded,
        // or the launch wouldn't find it. With 0 nothing is saved.
        OrbFramework::PlayerAccountData account;
        account.userId = knownUserId;
        if (knownUserId) OrbFramework::PlayerProfile::SaveAccountData(account);
        // Added before anything is created or loaded, so that the first steps are not missed.
        Game::LaunchMgr::Event_OnLaunchProgressChanged.Add(
            [this](Game::LaunchProgress step) { steps.push_back(step); });
        OrbFramework::CreateManagers();
        Engine::Scene::Load("Loading");
        Run(.2);
    }
    void Click(std::string_view button) {
        Engine::Scene::Find(button)->Get<Engine::Button>()->Click();
        Run(.1);
    }
    void PressStart() {
        Click("announcementButton");
        Run(1.4);
    }
    template <class... Values>
    static void ExpectMessage(int textId, const Values&... values) {
        // Stops here if another view is on top, as the text would then be sought in the wrong one
        // or in none.
        ASSERT_EQ(TopView(), "PopupWindowsUI_Small");
        EXPECT_EQ(OrbFramework::UIMgr::CurrentUI()->Owner().FindDescendant("describe")->Get<Engine::Label>()->Text(),
                  OrbFramework::L10Mgr::GetText(textId, values...));
    }
    template <class... Values>
    void AnswerMessage(int textId, const Values&... values) {
        ExpectMessage(textId, values...);
        Click("confirmButton");
    }
    static std::string TopView() {
        // Empty when no view is open, so that a comparison fails instead of reaching through null.
        return OrbFramework::UIMgr::CurrentUI() ? OrbFramework::UIMgr::CurrentUI()->Name() : "";
    }
    std::filesystem::path SaveOf(const std::string& record) const { return folder / "Saves" / (record + ".sv"); }

    static int64_t Gems() { return Game::PlayerModel::GetPlayerAttribute(gameNetworkData::Banknote); }
    static int64_t Wood() { return Game::PlayerModel::GetPlayerAttribute(gameNetworkData::Wood); }
    static void SetWood(int64_t value) { Game::PlayerModel::SetPlayerAttribute(gameNetworkData::Wood, value); }

    std::vector<Game::LaunchProgress> steps;
};
