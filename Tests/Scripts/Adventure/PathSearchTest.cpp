/*
 * Checks two parts of walking: the heap that hands out search nodes by cost, and the control that
 * moves a body along a dragged direction.
 */
#include "Engine/Contacts/Body.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Scripts/Game/Adventure/Toolbox/PathSearch/MinHeap.h"
#include "Scripts/Game/Adventure/Toolbox/PathSearch/MoveControl.h"
#include "Scripts/Game/Adventure/Toolbox/PathSearch/TargetCost.h"
#include "Support/EngineTest.h"

using namespace Engine;
using namespace Game;

TEST(PathSearchTest, TheHeapGivesTheNearestOfTheCheapestFirst) {
    Node nodes[3];
    MinHeap<TargetCost> heap;
    // Nodes 1 and 2 tie at a target cost of 1, so the expected cost decides: 3 comes before 7.
    // Node 0 costs 2 and is last.
    for (auto [node, targetCost, expectedCost] : {std::tuple{0, 2., 0.}, {1, 1., 7.}, {2, 1., 3.}}) {
        nodes[node].UpdateCost(0, expectedCost);
        TargetCost target(nodes[node]);
        target.targetCost = targetCost;
        heap.Enqueue(target);
    }
    for (int expected : {2, 1, 0}) EXPECT_EQ(heap.Dequeue().node, &nodes[expected]);
    EXPECT_THROW(heap.Dequeue(), std::logic_error);
}

class MoveControlTest : public EngineTest {};

TEST_F(MoveControlTest, WalksAtOnePaceAndTurnsRound) {
    auto figure = Template::Parse(R"({"Body": {}, "MoveControl": {"unitRigidbody": ".", "Speed": 6}})", "test");
    auto* control = Scene::Instantiate(figure->Root())->Get<MoveControl>();
    RunFrame();
    control->Move(GesturePhase::Updated, {-.5f, 0});
    Run(.1);
    EXPECT_NEAR(control->GetTransform().Position().x, -.1f, .001f);
    EXPECT_EQ(control->Flip().x, -1);
    // Ending the gesture stops the walk without turning the figure: the direction passed here is
    // ignored and it still faces left.
    control->Move(GesturePhase::Ended, {1, 0});
    EXPECT_EQ(control->Direction().x, -1);
}
