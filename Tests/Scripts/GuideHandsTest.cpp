/*
 * Runs the pointing hands of the guide through drags, clicks and fading, and checks where they are
 * at chosen moments. Make builds a hand from its template, which needs the ResMgr that the
 * constructor sets up. The last test needs no scene: it looks at which parameters each decorator
 * passes on.
 */
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/Game/NoviceGuide/DragHandPointer.h"
#include "Scripts/Game/NoviceGuide/NoviceGuide_Hand.h"
#include "Scripts/Game/NoviceGuide/Toolbox/BootstrapDecorators.h"
#include "Support/EngineTest.h"

using namespace Engine;
using namespace Game;

class GuideHandsTest : public EngineTest {
protected:
    GuideHandsTest() { OrbFramework::ResMgr::Initialize(); }

    template <class Hand>
    static Hand* Make(std::string_view name) {
        return Scene::Instantiate(OrbFramework::ResMgr::Load<Template>(name)->Root())->Get<Hand>();
    }
};

TEST_F(GuideHandsTest, ADragIsShownSoManyTimes) {
    auto* hand = Make<DragHandPointer>("DragHandPointer");  // a run takes 1.5 seconds
    hand->ShowDrag({0, 0}, {4, 0}, 2);
    Run(.65);
    EXPECT_NEAR(hand->GetTransform().Position().x, 2, .2);
    // Adds one whole run, so the hand should be near the middle again, now on its second and last
    // drag.
    Run(1.5);
    EXPECT_NEAR(hand->GetTransform().Position().x, 2, .4);
    hand->Hide();
    Run(.1);
    EXPECT_TRUE(hand->IsActive()) << "it fades";
    Run(.4);
    EXPECT_FALSE(hand->IsActive());
    // Zero times must not wake the hidden hand.
    hand->ShowDrag({0, 0}, {4, 0}, 0);
    EXPECT_FALSE(hand->IsActive());
}

TEST_F(GuideHandsTest, AHandFromThePoolForgetsItsDrag) {
    auto* hand = Make<NoviceGuide_Hand>("NoviceGuide_Hand");
    hand->ShowDrag({0, 0}, {4, 0}, "UI", 1);
    Run(.7);
    EXPECT_GT(hand->GetTransform().Position().x, 0);
    // The drag is stopped halfway here. If it went on, it would pull the hand away from the click
    // at (1, 1) during the next second.
    hand->Clear();
    hand->ShowClick({1, 1}, "UI", 1);
    Run(1);
    EXPECT_EQ(Vector2(hand->GetTransform().Position()), (Vector2{1, 1}));
}

TEST_F(GuideHandsTest, DecoratorsDecideWhatABootstrapIsTold) {
    std::string told;
    // Writes down how many parameters arrive. Of {3, 4} the first decorator passes none and the
    // second one; the third does not call the target here, so nothing follows "0 1 ".
    auto target = [&](const std::vector<int>& param) { told += std::to_string(param.size()) + " "; };
    NoneParamDecorator(target).Bootstrap({3, 4});
    SingleParam(target).Bootstrap({3, 4});
    TaskFinishConditionDecorator(target).Bootstrap({3, 4});
    EXPECT_EQ(told, "0 1 ");
}
