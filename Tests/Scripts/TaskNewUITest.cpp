/*
 * Checks the task lists and their rewards against a game server that runs beside the test. The
 * server pushes lists, the model keeps them and raises an event, and the view shows them as rows.
 * A claim goes back as a request and holds the player under a waiting view until an answer, a
 * refusal, a time limit or a lost connection frees him. Pushing a list and awaiting an event let
 * frames run until the event has come, so the checks that follow see the new state.
 */
#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/TaskNewUI/TaskNewItem.h"
#include "Scripts/Game/UI/TaskNewUI/TaskNewModel.h"
#include "Scripts/Game/UI/TaskNewUI/TaskNewUICtrl.h"
#include "Scripts/Game/UI/TaskNewUI/Toolbox/RewardShowPanel.h"
#include "Scripts/Support/ServerTest.h"

#include <cmd.pb.h>
#include <error.pb.h>
#include <gameNetwork.pb.h>

using namespace Engine;
using namespace Game;
using namespace OrbFramework;

class TaskNewUITest : public ServerTest {
protected:
    TaskNewUITest() {
        // The answer to a claim unless a test sets another: 5 of item 104.
        gameNetwork::FinishCommonTaskResponse reply;
        auto* reward = reply.mutable_rewardsdata()->add_addres();
        reward->set_id(104);
        reward->set_count(5);
        Answer(cmd::FinishCommonTask, reply);
        NoviceGuideMgr::Instance->Skip();  // which holds back its rewards
    }

    // The record holds the type as a number and the id as text. Status 1 is a task still to be
    // done, 2 one whose reward can be claimed, and 4 one that is claimed.
    static gameNetworkData::AcceptTaskData TaskOf(TaskNewType type, int id, int status) {
        gameNetworkData::AcceptTaskData task;
        task.set_type(static_cast<int>(type));
        task.set_id(std::to_string(id));
        task.set_status(status);
        return task;
    }
    // Hides the Push of ServerTest, which is therefore called by its full name. It waits for the
    // model's event, so that the list has been taken in before a test goes on.
    void Push(TaskNewType type, const std::vector<gameNetworkData::AcceptTaskData>& tasks) {
        gameNetwork::PushAcceptTaskDataResponse push;
        push.set_type(static_cast<int>(type));
        push.mutable_accepttaskdatalist()->Assign(tasks.begin(), tasks.end());
        ServerTest::Push(cmd::PushSysteAcceptTaskResponse, push);
        AwaitEvent(TaskNewModel::OnTaskListUpdated);
    }

    // The rows of a tab, as "get", "go" or "done".
    static std::string Rows(std::string_view content) {
        std::string text;
        // IsActiveSelf asks for the object's own switch, so the rows of a tab that is hidden can
        // be read too. IsActive would be false for all of them there.
        for (auto* row : List(content).GetAllInChildren<TaskNewItem>())
            text += row->Owner().FindDescendant("getBtn")->IsActiveSelf() ? "get "
                    : row->Owner().FindDescendant("mask")->IsActiveSelf() ? "done "
                                                                          : "go ";
        return text;
    }
    static SceneObject& List(std::string_view content) {
        return *UIMgr::GetUI("TaskNewUI")->Owner().FindDescendant(content);
    }
};

TEST_F(TaskNewUITest, ShowsWhatTheServerSendsAndClaimsIt) {
    // Task 4 is a main task but comes among the day tasks, and again in the push for the week. It
    // must go to the list of its own type and stand there only once.
    Push(TaskNewType::DayTask, {TaskOf(TaskNewType::DayTask, 1, 1), TaskOf(TaskNewType::DayTask, 2, 2),
                                TaskOf(TaskNewType::DayTask, 3, 4), TaskOf(TaskNewType::MainTask, 4, 1)});
    Push(TaskNewType::WeekTask, {TaskOf(TaskNewType::MainTask, 4, 1)});
    // Task 2 is a day task, and this decides which tab is open.
    TaskNewUICtrl::Show(2);
    EXPECT_EQ(Rows("mainTaskScrollViewContent"), "go ") << "it is still the same task";
    EXPECT_EQ(Rows("dayTaskScrollViewContent"), "go get done ");
    EXPECT_TRUE(List("dayTaskPanel").IsActive()) << "the tab of the task that is pointed out";
    EXPECT_FALSE(List("mainTaskPanel").IsActive());

    // Child 1 is the second row, task 2, the only one that can be claimed. Two clicks in a row may
    // lead to just one request, which is counted at the server.
    Button* get = List("dayTaskScrollViewContent").Child(1)->FindDescendant("getBtn")->Get<Button>();
    get->Click();
    get->Click();
    // A click doesn't claim at once but by way of a tween, so some time has to run before the
    // waiting view is up.
    Run(.6);
    EXPECT_TRUE(UIMgr::IsOpen("WaitingForUI"));
    Await([] { return !UIMgr::IsOpen("WaitingForUI"); });
    EXPECT_EQ(CountRequests(cmd::FinishCommonTask), 1);
    EXPECT_TRUE(UIMgr::IsOpen("CommonAwardUI"));
    EXPECT_EQ(Rows("dayTaskScrollViewContent"), "go done done ");

    // A claimed task is not asked for again until a push brings it back with status 2, as the next
    // lines do.
    TaskNewModel::RequestFinishCommonTask(2);
    EXPECT_FALSE(UIMgr::IsOpen("WaitingForUI")) << "it is claimed already";
    Push(TaskNewType::DayTask, {TaskOf(TaskNewType::DayTask, 2, 2)});
    EXPECT_EQ(Rows("dayTaskScrollViewContent"), "get ");
    TaskNewModel::RequestFinishCommonTask(2);
    EXPECT_TRUE(UIMgr::IsOpen("WaitingForUI")) << "it is a new day's";
}

TEST_F(TaskNewUITest, AClaimThatALogoutCutsOffHoldsUpNoOther) {
    Push(TaskNewType::DayTask, {TaskOf(TaskNewType::DayTask, 2, 2)});
    TaskNewUICtrl::Show(2);
    auto* get = List("dayTaskScrollViewContent").FindDescendant("getBtn")->Get<Button>();
    get->Click();
    // Takes away the tween that the first click has started, so its claim is never sent. If the
    // row still took itself for busy, the second click would do nothing and no waiting view would
    // come.
    Tweens::KillAll();
    get->Click();
    Run(.6);
    EXPECT_TRUE(UIMgr::IsOpen("WaitingForUI"));
}

TEST_F(TaskNewUITest, TheServersCountOfExperienceStands) {
    constexpr int experience = gameNetworkData::Experience;
    PlayerModel::SetPlayerAttribute(experience, 10);
    gameNetwork::FinishCommonTaskResponse reply;
    auto* reward = reply.mutable_rewardsdata()->add_addres();
    reward->set_id(experience);
    reward->set_count(5);
    int task = 0;
    // An answer with 0 is the same as one that doesn't tell the count, so the reward is added: 10
    // + 5 = 15. The second tells 18, which stands as it is; adding the reward as well would give
    // 20 or 23.
    for (auto [told, expected] : {std::pair(0, 15), std::pair(18, 18)}) {
        reply.set_currentexp(told);
        Answer(cmd::FinishCommonTask, reply);
        // A new id each time, as a task that is claimed already isn't asked for again.
        TaskNewModel::RequestFinishCommonTask(++task);
        AwaitEvent(TaskNewModel::OnScoreUpdated);
        EXPECT_EQ(Amount(experience), expected);
    }
}

TEST_F(TaskNewUITest, AKillTakesNoRewardAlsoDuringTheTutorial) {
    // The constructor has skipped the tutorial; this brings its section for tasks back, during
    // which the reward view stays closed.
    NoviceGuideMgr::Instance->UnlockTheSection(static_cast<int>(NoviceGuideSection::Task));
    const int64_t before = Amount(104);
    TaskNewModel::RequestFinishCommonTask(7);
    AwaitEvent(TaskNewModel::OnScoreUpdated);
    EXPECT_FALSE(UIMgr::IsOpen("CommonAwardUI"));
    // By now the reward must be on the disk, although no view has shown it and nothing else has
    // asked for a save.
    RestartFromDisk();
    EXPECT_EQ(Amount(104), before + 5) << "the server grants it once";
}

TEST_F(TaskNewUITest, NoListIsLongerThanAScreenCanBear) {
    std::vector<gameNetworkData::AcceptTaskData> tasks;
    // All ids differ, so dropping doubles can't shorten the list; only the limit on its length
    // can.
    for (int id = 0; id < 20'000; id++) tasks.push_back(TaskOf(TaskNewType::DayTask, id, 1));
    Push(TaskNewType::DayTask, tasks);
    EXPECT_LE(TaskNewModel::ListOf(TaskNewType::DayTask)->tasks.size(), 1000u);
}

TEST_F(TaskNewUITest, ALostConnectionLeavesThePlayerFree) {
    UIMgr::ShowUI("TaskNewUI");
    // The fixture has set no reply for this request, so it isn't an answer that ends the wait.
    TaskNewModel::RequestGetScoreAward(1, TaskNewType::DayTask);
    ASSERT_TRUE(UIMgr::IsOpen("WaitingForUI"));
    GameNetMgr::GameNetwork->CloseConnect(DisconnectionType::NetworkConnectionChanged);
    Await([] { return !UIMgr::IsOpen("WaitingForUI"); });
    // Without a connection the wait must not even begin.
    TaskNewModel::RequestGetScoreAward(1, TaskNewType::DayTask);
    EXPECT_FALSE(UIMgr::IsOpen("WaitingForUI")) << "no answer will come";
}

TEST_F(TaskNewUITest, ASilentServerLeavesThePlayerFree) {
    UIMgr::ShowUI("TaskNewUI");
    TaskNewModel::RequestGetScoreAward(1, TaskNewType::DayTask);
    // The time limit lies between 9 and 11 seconds: the first check still finds the player
    // waiting, the second finds him free.
    Run(9);
    EXPECT_TRUE(UIMgr::IsOpen("WaitingForUI"));
    Run(2);
    EXPECT_FALSE(UIMgr::IsOpen("WaitingForUI"));
}

TEST_F(TaskNewUITest, ARefusalLeavesThePlayerFree) {
    UIMgr::ShowUI("TaskNewUI");
    // Takes the place of the constructor's answer. The error code makes it a refusal, so neither a
    // reward nor its view may follow.
    Answer(cmd::FinishCommonTask, gameNetwork::FinishCommonTaskResponse(), error::StatusFailed);
    TaskNewModel::RequestFinishCommonTask(7);
    ASSERT_TRUE(UIMgr::IsOpen("WaitingForUI"));
    Await([] { return !UIMgr::IsOpen("WaitingForUI"); });
    EXPECT_FALSE(UIMgr::IsOpen("CommonAwardUI"));
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::requestRefused));
    EXPECT_EQ(GameNetMgr::GameNetwork->client->State(), SocketState::Connected) << "he would lose what isn't saved";
}

TEST_F(TaskNewUITest, AStripFitsTheRewardsOfItsChest) {
    // Three places for two rewards. They are told apart by the index in their names, and the one
    // left over, baseItem_2, must be switched off.
    const auto strip = Template::Parse(R"({"RewardShowPanel": {}, "children": [
        {"name": "background"}, {"name": "baseItem_0", "template": "BaseItem"},
        {"name": "baseItem_1", "template": "BaseItem"}, {"name": "baseItem_2", "template": "BaseItem"}]})",
                                       "test");
    auto* panel = Scene::Instantiate(strip->Root())->Get<RewardShowPanel>();
    panel->SetRewardShowPanel({{101, 5}, {102, 6}}, 85, 1);
    EXPECT_EQ(panel->GetTransform().LocalPosition(), Vector3(-28, 368));
    EXPECT_EQ(panel->Owner().Find("background")->transform.Size(), Vector2(200, 109));
    EXPECT_EQ(panel->Owner().Find("baseItem_1")->transform.AnchoredPosition(), Vector2(47.5f, -50));
    EXPECT_FALSE(panel->Owner().Find("baseItem_2")->IsActive());
}
