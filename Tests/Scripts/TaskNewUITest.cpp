#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/UI/TaskNewUI/TaskNewItem.h"
#include "Scripts/Game/UI/TaskNewUI/TaskNewModel.h"
#include "Scripts/Support/NewPlayer.h"
#include "Support/GameServer.h"

#include <cmd.pb.h>
#include <error.pb.h>
#include <gameNetwork.pb.h>
#include <thread>

using namespace Engine;
using namespace Game;
using namespace OrbFramework;

// The task screen with a small server behind it.
class TaskNewUITest : public NewPlayer {
protected:
    TaskNewUITest() {
        UIMgr::Initialize(Scene::Create("camera")->Add<Camera>());
        GameNetMgr::previousNetworkReachability = Device::NetworkReachability();
        GameNetMgr::GameNetwork->StartConnect("127.0.0.1", server.port);
        Await([this] { return server.connections == 1; });
    }
    ~TaskNewUITest() override { GameNetMgr::GameNetwork = nullptr; }

    template <class Condition>
    void Await(Condition isFulfilled) {
        for (int i = 0; i < 10'000 && !isFulfilled(); i++) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            GameNetMgr::Update();
            RunFrame(.001f);
        }
        ASSERT_TRUE(isFulfilled());
    }

    static gameNetworkData::AcceptTaskData TaskOf(TaskNewType type, int id, int status) {
        gameNetworkData::AcceptTaskData task;
        task.set_type(static_cast<int>(type));
        task.set_id(std::to_string(id));
        task.set_status(status);
        return task;
    }
    void Push(TaskNewType type, const std::vector<gameNetworkData::AcceptTaskData>& tasks) {
        gameNetwork::PushAcceptTaskDataResponse push;
        push.set_type(static_cast<int>(type));
        push.mutable_accepttaskdatalist()->Assign(tasks.begin(), tasks.end());
        int updates = 0;
        EventToken token = TaskNewModel::OnTaskListUpdated.Add([&](TaskNewType) { updates++; });
        server.Send(GameServer::Packet(cmd::PushSysteAcceptTaskResponse, 0, 0, push.SerializeAsString()));
        Await([&] { return updates > 0; });
        TaskNewModel::OnTaskListUpdated.Remove(token);
    }

    // The rows of a tab, as "get", "go" or "done".
    static std::string Rows(std::string_view content) {
        std::string text;
        for (auto* row : List(content).GetAllInChildren<TaskNewItem>())
            text += row->Owner().FindDescendant("getBtn")->IsActiveSelf() ? "get "
                    : row->Owner().FindDescendant("mask")->IsActiveSelf() ? "done "
                                                                          : "go ";
        return text;
    }
    static SceneObject& List(std::string_view content) {
        return *UIMgr::GetUI("TaskNewUI")->Owner().FindDescendant(content);
    }

    std::atomic<int> requests = 0, status = 0;
    GameServer server{[this](const GameServer::Request& request) {
        if (request.cmd != cmd::FinishCommonTask) return std::string();
        requests++;
        gameNetwork::FinishCommonTaskResponse reply;
        auto* reward = reply.mutable_rewardsdata()->add_addres();
        reward->set_id(104);
        reward->set_count(5);
        return GameServer::Packet(cmd::FinishCommonTaskResponse, request.flow, status, reply.SerializeAsString());
    }};
};

TEST_F(TaskNewUITest, ShowsWhatTheServerSendsAndClaimsIt) {
    Push(TaskNewType::DayTask, {TaskOf(TaskNewType::DayTask, 1, 1), TaskOf(TaskNewType::DayTask, 2, 2),
                                TaskOf(TaskNewType::DayTask, 3, 4), TaskOf(TaskNewType::MainTask, 4, 1)});
    UIMgr::ShowUI("TaskNewUI", {2});
    EXPECT_EQ(Rows("mainTaskScrollViewContent"), "go ");
    EXPECT_EQ(Rows("dayTaskScrollViewContent"), "go get done ");
    EXPECT_TRUE(List("dayTaskPanel").IsActive()) << "the tab of the task that is pointed out";
    EXPECT_FALSE(List("mainTaskPanel").IsActive());

    Button* get = List("dayTaskScrollViewContent").Child(1)->FindDescendant("getBtn")->Get<Button>();
    get->Click();
    get->Click();
    Run(.6);
    EXPECT_TRUE(UIMgr::IsOpen("WaitingForUI"));
    Await([] { return !UIMgr::IsOpen("WaitingForUI"); });
    EXPECT_EQ(requests, 1);
    EXPECT_TRUE(UIMgr::IsOpen("CommonAwardUI"));
    EXPECT_EQ(Rows("dayTaskScrollViewContent"), "go done done ");

    Push(TaskNewType::DayTask, {TaskOf(TaskNewType::DayTask, 5, 2)});
    EXPECT_EQ(Rows("dayTaskScrollViewContent"), "get ");
}

TEST_F(TaskNewUITest, AFailureLeavesThePlayerFree) {
    status = error::StatusFailed;
    TaskNewModel::RequestFinishCommonTask(7);
    ASSERT_TRUE(UIMgr::IsOpen("WaitingForUI"));
    Await([] { return !UIMgr::IsOpen("WaitingForUI"); });
    EXPECT_FALSE(UIMgr::IsOpen("CommonAwardUI"));
}
