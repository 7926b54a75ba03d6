/*
 * Sets up the game's two scenes and moves the game between its states. OnCreated makes the lasting
 * objects, except in the loading scene, before OnStart hands over to GameMgr. SwitchScene checks
 * the request, changes the state and the music, and runs the function listed for that pair of
 * states; the cloud functions put such a change behind an animation. The functions for the pairs
 * rely on MapBackgroundMgr::Instance, so that component must exist before the first switch.
 */
#include "Scripts/Game/Manage/SceneMgr.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameConfig.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/MapBackgroundMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NewBattle/TowerModel.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneView.h"
#include "Scripts/Game/UI/TowerUI/TowerSceneUICtrl.h"

#include <stdexcept>

using namespace OrbFramework;
using Engine::Scene;

namespace Game {

REGISTER_COMPONENT(SceneMgr)

// ---- the two scenes ----

static bool IsLoadingScene() { return Scene::ActiveName() == "Loading"; }

// One for the whole life of the program.
static void CreateOnce(std::string_view name, Engine::Ref<Engine::Template> blueprint) {
    // The name is the only mark that the object exists already, so a later visit to the scene
    // finds it and makes no second one.
    if (Scene::Find(name)) return;
    Engine::SceneObject* object = Scene::Instantiate(blueprint->Root());
    object->SetName(name);
    Scene::KeepAcrossLoads(*object);
}

void SceneMgr::OnCreated() {
    Instance = this;
    if (IsLoadingScene()) return;
    // Has to come before LogViewerEnable is read below.
    GameConfig::Initialize();
    CreateOnce("Plugins", plugins);
    CreateOnce("Manager", manager);
    CreateOnce("ScreenMask", screenMask);
    CreateOnce("MWNativeCallKestrel", nativeCallKestrel);
    if (GameConfig::LogViewerEnable) CreateOnce("LogViewer", logViewer);
}

void SceneMgr::OnStart() {
    if (IsLoadingScene())
        GameMgr::StartLoading();
    else
        GameMgr::StartTheMainScene();
}

// ---- going from one state to another ----

static void PlayMusic(GameState state) {
    if (state == GameState::Login) SoundMgr::Instance().Play(SDEnum::sfx_bgm_login);
    // ChallengeMap has no line here, so the way into the tower starts no music from this function.
    if (state == GameState::MergeScene) SoundMgr::Instance().Play(SDEnum::sfx_bgm_main);
    if (state == GameState::AdventureScene) SoundMgr::Instance().Play(SDEnum::sfx_bgm_battle);
}

static void OpenHome() {
    MapBackgroundMgr::Instance->ChangeBackgroundSprite(MapBackgroundMgr::Model_Main);
    UIMgr::ShowUI<MainSceneUICtrl>();
}

static void StartChapter() {
    // The background and the battle both read ChallengeChapterId, so it must be set before the
    // switch.
    MapBackgroundMgr::Instance->ChangeBackgroundSprite(MapBackgroundMgr::Model_Chapter);
    GameModelMgr::StartGame(GameModel::Chapter, ChapterModel::ChallengeChapterId);
}

static void LeaveChapter() {
    SceneMgr::EndBattle();
    if (auto home = MainSceneUICtrl::Instance) home->view->homeSceneObjects->OnReturn();
}

static void ClimbTower() {
    Debug::LogD([] { return Format("进入挑战{0}层", TowerModel::CurrentTower); }, "SwitchScene");
    // Clears the screens away before the tower's own is shown; that is why LeaveTower has to open
    // the main screen again.
    UIMgr::HideAllUI();
    MapBackgroundMgr::Instance->ChangeBackgroundSprite(MapBackgroundMgr::Model_Tower);
    GameModelMgr::StartGame(GameModel::Tower, TowerModel::CurrentTower);
    UIMgr::ShowUI<TowerSceneUICtrl>();
}

static void LeaveTower() {
    SceneMgr::EndBattle();
    UIMgr::HideUI("TowerSceneUI");
    UIMgr::ShowUI<MainSceneUICtrl>();
}

void SceneMgr::EndBattle() {
    // Without a running model there is nothing to end, and only the background is cleared.
    if (auto running = GameModelMgr::CurModel()) GameModelMgr::EndGame(*running);
    MapBackgroundMgr::Instance->ChangeBackgroundSprite(MapBackgroundMgr::Model_Main);
}

void SceneMgr::SwitchScene(GameState lastState, GameState newState) {
    // Comes before any change, so a late request, such as one from MergeScene when the game is
    // already in AdventureScene, leaves state and music as they were.
    if (lastState != GameMgr::CurrentState())
        throw std::logic_error(Format("当前状态不适应转换场景 需要从{0}切到{1} 但当前场景为{2}", lastState, newState,
                                      GameMgr::CurrentState()));
    if (newState == GameState::Login && lastState != GameState::Login)
        throw std::logic_error("only a new launch leads back to the login");
    GameMgr::SwitchGameState(newState);
    PlayMusic(newState);

    struct Way {
        GameState from, to;
        void (*go)();
    };
    static constexpr Way ways[] = {
        {GameState::Login, GameState::MergeScene, &OpenHome},
        {GameState::MergeScene, GameState::AdventureScene, &StartChapter},
        {GameState::MergeScene, GameState::ChallengeMap, &ClimbTower},
        {GameState::AdventureScene, GameState::MergeScene, &LeaveChapter},
        {GameState::ChallengeMap, GameState::MergeScene, &LeaveTower},
    };
    // Each pair stands in the table once, so at most one function runs. A pair that isn't listed,
    // such as Login to AdventureScene, changes state and music and does nothing more.
    for (const Way& way : ways)
        if (way.from == lastState && way.to == newState) way.go();
}

void SceneMgr::ChangeBehindClouds(bool isWayUp, std::function<void()> change) {
    // The callback owns the change, since the animation may call it after this function has
    // returned. Within it the clouds are told to leave first, and the change follows in the same
    // call.
    auto whenCovered = [change = std::move(change)] {
        AnimMgr::PlaySceneSwitchCloudExitAnimation();
        change();
    };
    AnimMgr::PlaySceneSwitchCloudEnterAnimation(whenCovered, isWayUp);
}

void SceneMgr::SwitchBehindClouds(GameState lastState, GameState newState, std::function<void()> then) {
    // The lambda holds copies of both states. They are compared with the current state only when
    // the callback runs, so if the state has changed in the meantime, SwitchScene throws from
    // there and `then` is skipped.
    ChangeBehindClouds(newState == GameState::ChallengeMap, [=] {
        SwitchScene(lastState, newState);
        if (then) then();
    });
}

void SceneMgr::ClimbBehindClouds(std::function<void()> then) {
    ChangeBehindClouds(true, [then = std::move(then)] {
        // The state stays as it is, so SwitchScene isn't needed: one tower battle ends and the
        // next begins. CurrentTower is read only here, and must name the new floor by then. Unlike
        // in SwitchBehindClouds, `then` must hold a function, as it is called unchecked.
        GameModelMgr::EndGame(GameModel::Tower);
        GameModelMgr::StartGame(GameModel::Tower, TowerModel::CurrentTower);
        then();
    });
}

}
