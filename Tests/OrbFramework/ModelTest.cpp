/*
 * Checks the order in which registered models are set up and that per-frame updates run once for
 * each registered object. The models append a letter, and in later steps a digit, to one shared
 * string, so its text shows the sequence of calls.
 */
#include "OrbFramework/Module/Managers.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/ModelMgr/ScriptletMgr.h"
#include "Support/EngineTest.h"

using namespace OrbFramework;

namespace {

std::string calls;

template <char Name>
struct Model : IModel {
    void Initialize() override { calls += Name; }
    void InitializeGameData() override { calls += Name, calls += '1'; }
    void InitializeDependentData() override { calls += Name, calls += '2'; }
};
using TaskModel = Model<'T'>;
using PlayerModel = Model<'P'>;
// The task model is registered first but listed second in the test, so the order that results must
// come from the list.
REGISTER_MODEL(TaskModel)
REGISTER_MODEL(PlayerModel)

}

class ModelTest : public EngineTest {};

TEST_F(ModelTest, ModelsRunInTheGivenOrderEachStepForAll) {
    constexpr std::string_view order[] = {"PlayerModel", "TaskModel"}, incomplete[] = {"PlayerModel"},
                               misspelt[] = {"PlayerModel", "TaskModel", "TaksModel"};
    // The list must match the registered models exactly: a missing name is refused like an unknown
    // one. Neither attempt may initialise a model, or its letters would stand in front of the
    // expected text.
    EXPECT_THROW(ModelMgr::Initialize(incomplete), std::logic_error);
    EXPECT_THROW(ModelMgr::Initialize(misspelt), std::logic_error);
    ModelMgr::Initialize(order);
    ModelMgr::InitializeGameData();
    ModelMgr::InitializeDependentData();
    // A step finishes for both models before the next begins: P T, then P1 T1, then P2 T2.
    EXPECT_EQ(calls, "PTP1T1P2T2");
}

TEST_F(ModelTest, StepsARegisteredObjectOncePerFrame) {
    struct Counter : IUpdate {
        void Update() override { count++; }
        int count = 0;
    };
    // Static, because the manager is given its address and nothing here takes it back before the
    // function ends.
    static Counter counter;
    CreateManagers();
    ScriptletMgr::RegisterUpdate(&counter);
    // The second registration is logged and dropped; had it been added, one frame would count 2.
    ScriptletMgr::RegisterUpdate(&counter);
    EXPECT_EQ(CountLogged("重复注册IUpdate接口，请检查"), 1);
    RunFrame();
    EXPECT_EQ(counter.count, 1);
}
