/*
 * Drags and releases a panel and checks that it glides on within its limits.
 */
#include "Scripts/CommonComponent/Toolbox/Draggable.h"

#include "Engine/Run/Time.h"
#include "Support/WidgetTest.h"

using namespace Engine;

using DraggableTest = WidgetTest;

TEST_F(DraggableTest, APanelGlidesOnAndStaysInItsLimits) {
    SceneObject* panel = Show(R"({"size": [950, 1824], "TouchArea": {}, "Draggable": {}})");
    auto place = [panel] { return panel->transform.AnchoredPosition(); };
    Drag({300, 800}, {40, 0}, 4);
    Release({340, 800});
    float released = place().x;
    EXPECT_NEAR(released, 40, 15);
    Run(3);
    EXPECT_GT(place().x, released);
    EXPECT_LE(place().x, 100);

    // With time at scale 0, a release speed divided by elapsed time would not be finite.
    Time::SetScale(0);
    Drag({300, 800}, {-90, 0});
    Release({210, 800});
    Time::SetScale(1);
    Run(.1);
    EXPECT_TRUE(std::isfinite(place().x)) << "let go while the game stood still";
    // MoveTo turns the signs: 10 becomes -10, and 500 stops at the limit of 100.
    panel->Get<Game::Draggable>()->MoveTo(10, -500);
    EXPECT_EQ(place(), (Vector2{-10, 100}));
}
