#include "App/Program.h"

#include "App/DesktopHost.h"
#include "App/StartUp.h"
#include "Engine/Assets/Assets.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Preferences.h"
#include "Engine/Scene/Layers.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Sound/AudioOutput.h"

using namespace Engine;

namespace Game {

Program::Program(const std::filesystem::path& dataFolder, const std::function<DeviceInfo()>& detect) {
    auto folder = std::filesystem::read_symlink("/proc/self/exe").parent_path();
    Assets::SetFolders({folder / "Content", folder / "Generated"});
    LoadLayers();

    lock.emplace(dataFolder);
    App::SetDataFolder(dataFolder);
    Preferences::Load();
    DeviceInfo device = detect();
    device.packageId = "com.lanternwatch.game";
    Device::Install(std::move(device));
    NativeHost::Install(std::make_unique<DesktopHost>());
    StartUp();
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
