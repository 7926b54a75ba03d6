/*
 * Instantiates each widget template and runs some frames; a content error in the log fails the
 * test when the fixture is destroyed.
 */
#include "Engine/Assets/Assets.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Label.h"
#include "Support/EngineTest.h"

using namespace Engine;

// A broken template is a content error, on which the test fails.
TEST_F(EngineTest, TheBaseTemplatesAreSound) {
    auto names = Assets::List("Views/Widgets");
    // Without this, an empty listing would pass with nothing checked.
    EXPECT_GE(names.size(), 12u);
    for (const std::string& name : names) Scene::Instantiate(Assets::Load<Template>(name)->Root());
    Run(.1);
    auto button =
        Template::Parse(R"({"template": "ButtonJade", "set": {"label": {"Label": {"text": "自动"}}}})", "test");
    EXPECT_EQ(button->Root().Find("label")->Get<Label>()->Text(), "自动");
}
