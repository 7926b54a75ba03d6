#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Support/EngineTest.h"

using namespace Engine;

using BaseTemplatesTest = EngineTest;

// A broken one is a content error, which fails the test.
TEST_F(BaseTemplatesTest, AllAreSound) {
    OrbFramework::ResMgr::Initialize();
    for (const char* folder : {"Views/Widgets", "Views/Pooled"}) {
        auto names = Assets::List(folder);
        EXPECT_GE(names.size(), 12u) << folder;
        for (const std::string& name : names)
            if (name != "CounterDot")  // it counts nothing until its screen names a counter
                Scene::Instantiate(Assets::Load<Template>(name)->Root());
    }
    Run(.1);
    auto button =
        Template::Parse(R"({"template": "ButtonJade", "set": {"label": {"Label": {"text": "自动"}}}})", "test");
    EXPECT_EQ(button->Root().Find("label")->Get<Label>()->Text(), "自动");
}
