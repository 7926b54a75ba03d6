/*
 * Sets up what screens need on top of a new player: texts, the view manager with a camera, and the
 * home state. The static helpers then reach into a view by name, to read a label, ask for
 * visibility or press a button. They go through Find, so a name that isn't there throws instead of
 * giving null.
 */
#pragma once

#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Support/NewPlayer.h"

#include <sstream>

// A new player at home who opens screens.
class ScreenTest : public NewPlayer {
public:
    ScreenTest() {
        OrbFramework::L10Mgr::Initialize();
        OrbFramework::UIMgr::Initialize(Engine::Scene::Create("camera")->Add<Engine::Camera>());
        Game::GameMgr::SwitchGameState(Game::GameState::MergeScene);
        OrbFramework::GameLink::ShowToast = [this](const std::string& text) { toast = text; };
    }

    // By names that lie below each other: "NewEquip/attrUp".
    static Engine::SceneObject& Find(const char* view, const std::string& path) {
        Engine::SceneObject* found = &OrbFramework::UIMgr::GetUI(view)->Owner();
        std::istringstream names(path);
        // Each name is sought below the one before, at any depth, so steps between can be left
        // out. An empty path gives the view itself.
        for (std::string name; found && std::getline(names, name, '/');) found = found->FindDescendant(name);
        if (!found) throw std::invalid_argument(std::string(view) + " has no " + path);
        return *found;
    }
    static std::string TextOf(const char* view, const std::string& name) {
        return Find(view, name).Get<Engine::Label>()->PlainText();
    }
    static bool IsShown(const char* view, const std::string& name) { return Find(view, name).IsActive(); }
    static void Click(const char* view, const std::string& name) { Find(view, name).Get<Engine::Button>()->Click(); }

    std::string toast;  // the last one
};
