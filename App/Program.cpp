/*
 * Brings engine and game up in a fixed order, and at the end lets the scene quit before the
 * preferences are saved, so that what it still stores is kept.
 */
#include "App/Program.h"

#include "App/DesktopHost.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Preferences.h"
#include "Engine/Run/Content.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Sound/AudioOutput.h"
#include "OrbFramework/Module/Managers.h"

using namespace Engine;

namespace Game {

Program::Program(const std::filesystem::path& dataFolder, const std::function<DeviceInfo()>& detect) {
    OpenContent();
    // Taken before the preferences are loaded. It is released after the destructor's body, so the
    // last save still happens under it.
    lock.emplace(dataFolder);
    App::SetDataFolder(dataFolder);
    Preferences::Load();
    DeviceInfo device = detect();
    device.packageId = "com.lanternwatch.game";
    Device::Install(std::move(device));
    NativeHost::Install(std::make_unique<DesktopHost>());

    OrbFramework::CreateManagers();
    Scene::Load("Loading");
}

Program::~Program() {
    Scene::Quit();
    Preferences::Flush();
}

void Program::Pause() {
    AudioOutput::Pause(true);
    Scene::Pause(true);
    Preferences::Flush();
}

void Program::Resume() {
    AudioOutput::Pause(false);
    Scene::Pause(false);
}

}
