/*
 * Ties the tutorial to its table, the player's save and the analytics. At login the old data is
 * cleared, the table is loaded and the saved progress is laid over it; the order matters, as
 * progress is matched to sections already loaded. Events for unlocked steps, finished steps and
 * finished sections then write the whole progress to the save and send it to the server. The
 * static questions such as IsFinishTheSection read the same sections on behalf of the hooks.
 */
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"

#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPool.h"
#include "Scripts/Game/Manage/GameAnalysisMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/NoviceGuide/NoviceGuide_Hand.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneView.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <algorithm>
#include <client.pb.h>
#include <cmd.pb.h>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(NoviceGuideMgr)

void NoviceGuideMgr::Initialize() {
    Instance = this;
    SetBaseInstance(*this);
    // One handler serves three events: it takes whatever arguments they bring and ignores them,
    // since the whole progress is sent each time.
    auto report = [this](const auto&...) { Request_UpdateNoviceGuide(); };
    Event_OnGuideUnlocked.Add(report);
    Event_OnGuideFinished.Add(report);
    Event_OnSectionFinished.Add(report);
    // An id that the table lacks makes at() throw, where operator[] would quietly add an empty
    // step.
    Event_OnGuideUnlocked.Add([this](int, int guide) { GuideUnlockAnlysis(guideDic.at(guide)); });
    Event_OnGuideFinished.Add([this](int, int guide) { GuideAnlysis(guideDic.at(guide)); });
    // Entering the login state removes the guide's widgets; any other state, like a view shown or
    // hidden below, makes the guide look again at what is on screen.
    GameMgr::OnGameStateEnter.Add(
        [this](GameState, GameState entered) { entered == GameState::Login ? ClearAllGuildUI() : FollowScreens(); });
    UIMgr::Event_UIShow.Add([this](UIBase&) { FollowScreens(); });
    UIMgr::Event_UIHide.Add([this](UIBase&) { FollowScreens(); });
}

void NoviceGuideMgr::InitializeGameData() {
    Clear();  // a player who logs in may be another one
    UICanvas = Engine::Scene::FindPath("UIRoot/GuideCanvas/Outline");
    LoadTableData();
    // A player without saved progress keeps the sections just as the table made them.
    if (PlayerModel::GameData().has_tutorial()) RestoreProgress();
}

void NoviceGuideMgr::Clear() {
    NoviceGuideSystem::Clear();
    // Has to be emptied together with sectionDic, or the next load would append the same ids a
    // second time and reports would repeat them.
    sectionOrder.clear();
}

bool NoviceGuideMgr::AreWidgetsMoving() const {
    // Before the home screen exists nothing counts as moving.
    const auto home = MainSceneUICtrl::Instance;
    return home && home->view->homeSceneObjects->IsOnTheWay();
}

void NoviceGuideMgr::LoadTableData() {
    for (const auto* row : TableDataMgr::GetAll<TutorialTableData>()) {
        NoviceGuideSingleData& guide = guideDic[row->id];
        guide.id = row->id;
        guide.section = row->section;
        guide.correctId = row->correctId;
        guide.nextId = row->nextStepId;
        guide.completeType = row->nextStepUnlockType;
        guide.completeCondition = row->nextStepUnlockCondition;
        guide.nextSection = row->nextSectionId;
        guide.uiName = row->uiName;
        guide.uiAttackTo = row->uiAttachTo;
        guide.title = row->title;
        guide.describe = row->describe;
        guide.sound = row->sound;
        guide.buttonText = row->button;
        guide.extraData = row->extraData;
        guide.npcId = row->avatar;
        guide.delayComplete = row->delayComplete;
        guide.finishAnalysisId = row->GameAnlysisId;
        guide.unlockAnalysisId = row->GameAnlysisIdUnlock;
        // Has to be asked before the next line, whose operator[] creates the section and would
        // make the answer always yes. So an id enters the order once, at its first row.
        if (!sectionDic.contains(row->section)) sectionOrder.push_back(row->section);
        NoviceGuideSectionData& section = sectionDic[row->section];
        section.section = row->section;
        // The list holds pointers into guideDic, so steps must stay in place there for as long as
        // the sections are used.
        section.guideList.push_back(&guide);
    }
}

// ---- progress ----

void NoviceGuideMgr::RestoreProgress() {
    using enum NoviceGuideState;
    const auto saved = PlayerModel::GameData().tutorial().data();
    for (const auto& progress : saved) {
        const auto found = sectionDic.find(static_cast<int>(progress.id()));
        // Progress for a section that the table doesn't have is skipped. As reports list only
        // sections of the table, it also drops out of the save with the next one.
        if (found == sectionDic.end()) continue;
        NoviceGuideSectionData& section = found->second;
        section.currentIndex = progress.progress();
        // One number carries both state and place: -1 is completed, 0 is locked, and anything else
        // is the id of the current step. A saved 110004 means unlocked and standing at step
        // 110004.
        section.state = section.currentIndex == -1 ? Completed : section.currentIndex == 0 ? Locked : Unlocked;
        // The save has no state for single steps, so those of a completed section are marked here;
        // IsFinishTheGuide depends on it.
        if (section.state == Completed)
            for (auto* guide : section.guideList) guide->state = Completed;
    }
    // Needs the states of all sections, so it follows the loop. It also writes the result back to
    // save and server.
    Correct();
}

// The server's copy and the player's own.
void NoviceGuideMgr::Request_UpdateNoviceGuide() const {
    client::UpdateTutorialEvent report;
    // Goes by sectionOrder to keep the order of the table, and includes sections that haven't
    // changed.
    for (int id : sectionOrder) {
        auto& progress = *report.mutable_data()->add_data();
        progress.set_id(id);
        progress.set_name(ToText(static_cast<NoviceGuideSection>(id)));
        progress.set_progress(GetSection(id).currentIndex);
    }
    *PlayerModel::GameData().mutable_tutorial() = report.data();
    // The save has been replaced by now, so the player's own copy doesn't wait for the server's
    // answer.
    GameNetMgr::CacheSend(cmd::UpdateTutorial, &report, &HasAgreed);
}

void NoviceGuideMgr::Correct() {
    // The base class goes first, so that the report holds the corrected state. Skip keeps the same
    // order.
    NoviceGuideSystem::Correct();
    Request_UpdateNoviceGuide();
}

void NoviceGuideMgr::Skip() {
    NoviceGuideSystem::Skip();
    Request_UpdateNoviceGuide();
}

const NoviceGuideSectionData& NoviceGuideMgr::Get(NoviceGuideSection section) {
    return BaseInstance().GetSection(static_cast<int>(section));
}

bool NoviceGuideMgr::IsFinishTheSection(NoviceGuideSection section) {
    return Get(section).state == NoviceGuideState::Completed;
}

bool NoviceGuideMgr::IsRunning(NoviceGuideSection section) { return Get(section).state == NoviceGuideState::Unlocked; }

bool NoviceGuideMgr::IsFinishTheGuide(int id) {
    const auto* guide = BaseInstance().GetGuide(id);
    // The null test has to come first, as an unknown id has no state to read.
    return !guide || guide->state == NoviceGuideState::Completed;
}

bool NoviceGuideMgr::ExistUnLockGuide() {
    return std::ranges::any_of(Instance->sectionDic,
                               [](const auto& entry) { return entry.second.state == NoviceGuideState::Unlocked; });
}

// ---- for analytics ----

constexpr int firstMarketGuide = 15000;

void NoviceGuideMgr::GuideUnlockAnlysis(const NoviceGuideSingleData& guide) {
    GameAnalysisMgr::GameAnalysisMethod(guide.unlockAnalysisId, PlayerModel::Level());
    // This step sends a second event of its own, without the player's level.
    if (guide.id == firstMarketGuide) GameAnalysisMgr::GameAnalysisMethod(20060);
}

void NoviceGuideMgr::GuideAnlysis(const NoviceGuideSingleData& guide) {
    constexpr int reportedElsewhere = 10056, bossGuide = 50010;
    // Only this analysis id is held back. The checks below go by the id of the step, so they run
    // either way.
    if (guide.finishAnalysisId != reportedElsewhere)
        GameAnalysisMgr::GameAnalysisMethod(guide.finishAnalysisId, PlayerModel::Level());
    if (guide.id == firstMarketGuide) GameAnalysisMgr::GameAnalysisMethod(20061);
    if (guide.id == bossGuide) GameAnalysisMgr::GameAnalysisMethod(20030, PlayerModel::Level());
}

// ---- hands ----

using HandPool = WidgetPool<NoviceGuide_Hand, &PoolMgr::PoolRoot>;

// Whoever takes a hand returns it through RecycleNoviceGuideHand; both use one alias and so the
// same pool.
NoviceGuide_Hand* NoviceGuideMgr::GetNoviceGuideHand() { return HandPool::Get(); }
void NoviceGuideMgr::RecycleNoviceGuideHand(NoviceGuide_Hand* hand) { HandPool::RecycleOne(hand); }

}
