/*
 * Sets up the engine's global state for each test, steps its time and judges its log. The
 * constructor resets what is static, then listens to the log; Receive matches each fault with the
 * announcements, and the destructor reports what is left on either side.
 */
#include "Support/EngineTest.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Device.h"
#include "Engine/Device/Preferences.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Run/Content.h"
#include "Engine/Run/Frame.h"
#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Scene.h"

#include <algorithm>
#include <thread>
#include <unistd.h>

using namespace Engine;

constexpr int64_t noonOfNewYear = 1767240000000;  // in UTC+8

EngineTest::EngineTest() {
    auto stepped = std::make_unique<SteppedClock>(noonOfNewYear);
    // Clock takes ownership; this pointer is kept to step it.
    clock = stepped.get();
    Clock::Install(std::move(stepped));
    Random::Seed(1);
    Screen::Set({750, 1624});
    Device::Install({});
    App::showPage = nullptr;
    Preferences::Event_WriteFailed.Clear();

    const auto* info = testing::UnitTest::GetInstance()->current_test_info();
    std::string name = std::string(info->test_suite_name()) + "." + info->name();
    // Names of parameterised tests contain slashes, which would make nested folders.
    std::replace(name.begin(), name.end(), '/', '_');
    name += "-" + std::to_string(getpid());  // other checkouts may be testing, too
    folder = std::filesystem::temp_directory_path() / ("LanternWatchTests-" + std::to_string(getuid())) / name;
    std::filesystem::remove_all(folder);
    App::SetDataFolder(folder);
    Preferences::Load();

    OpenContent();
    Log::Event_Received.Add([this](const std::string& text, const std::string& stack, LogKind kind) {
        Receive(text, stack, kind == LogKind::Exception || text.starts_with("content: "));
    });
}

EngineTest::~EngineTest() {
    Time::SetScale(1);
    Tweens::KillAll();
    // Goes through a copy, since destroying a root changes the list.
    for (SceneObject* root : std::vector(Scene::Roots())) Scene::DestroyNow(root);
    RunFrame();
    // The handler holds `this`. It goes only after the teardown, so faults logged there still
    // count.
    Log::Event_Received.Clear();
    for (const auto& fault : faults) ADD_FAILURE() << "not announced: " << fault;
    for (const auto& text : announced) ADD_FAILURE() << "announced, but never logged: " << text;
    std::error_code ignored;
    std::filesystem::remove_all(folder, ignored);
}

void EngineTest::Run(double seconds, float frame) {
    // The tolerance keeps rounding from adding a frame: Run(.1) makes six of 1/60. A started frame
    // passes whole, and `frame` must be above zero or the loop doesn't end.
    for (double passed = 0; passed < seconds - 1e-6; passed += static_cast<double>(frame)) {
        clock->Step(static_cast<double>(frame));
        Frame::Run(frame);
    }
}

bool EngineTest::WaitFor(const std::function<bool()>& hasHappened, float frame) {
    // The condition is asked before each frame and once more at the end, so it must bear being
    // called repeatedly.
    for (int i = 0; i < 60'000 && !hasHappened(); i++) {
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        RunFrame(frame);
    }
    return hasHappened();
}

void EngineTest::ExpectError(std::string text) { announced.push_back(std::move(text)); }

int EngineTest::CountLogged(std::string_view text) const {
    std::scoped_lock guard(lock);
    return static_cast<int>(
        std::count_if(logged.begin(), logged.end(), [text](const auto& line) { return line.find(text) != line.npos; }));
}

void EngineTest::Receive(const std::string& text, const std::string& stack, bool isFault) {
    std::scoped_lock guard(lock);
    logged.push_back(text);
    if (!isFault) return;
    // An announcement covers one fault and is then used up; two equal errors need two
    // announcements, made beforehand.
    auto found = std::find_if(announced.begin(), announced.end(),
                              [&](const auto& expected) { return text.find(expected) != text.npos; });
    if (found == announced.end())
        faults.push_back(text + " | " + stack);
    else
        announced.erase(found);
}
