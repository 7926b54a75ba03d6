/*
 * Sets up a game without a picture: first the stepped clock, then data folder and content, then
 * the models, and last the login with new records.
 */
#include "Bench/Scripts/BenchGame.h"

#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Run/Content.h"
#include "Scripts/Support/GameStart.h"

using namespace Engine;

SteppedClock& StartBenchGame() {
    auto stepped = std::make_unique<SteppedClock>(1767240000000);
    // Taken before the pointer is moved away; it holds as long as this clock stays installed.
    SteppedClock& clock = *stepped;
    Clock::Install(std::move(stepped));
    App::SetDataFolder(std::filesystem::temp_directory_path() / "LanternWatchBench");
    OpenContent();
    Log::toConsole = false;
    GameStart::CreateModels();
    GameStart::Login(GameStart::NewRecords());
    return clock;
}
