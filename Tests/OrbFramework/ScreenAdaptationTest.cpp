#include "Engine/Device/NativeHost.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "OrbFramework/Util/ScreenAdaptationUtil.h"
#include "Support/EngineTest.h"

using namespace OrbFramework;
using Engine::Vector2;

class ScreenAdaptationTest : public EngineTest {
protected:
    // The screen size outlives a test, so it is set back for the next one.
    ~ScreenAdaptationTest() override { Engine::Screen::Set({750, 1624}); }

    struct Phone : Engine::NativeHost {
        Value Answer(std::string_view, std::span<const Value>) override { return insets; }
        std::string insets;
    };
    // The margins on a screen of this size with these insets: lower left, upper right.
    static std::pair<Vector2, Vector2> Margins(Vector2 screen, std::string insets, const char* fields = "{}") {
        auto phone = std::make_unique<Phone>();
        phone->insets = std::move(insets);
        Engine::NativeHost::Install(std::move(phone));
        Engine::Screen::Set(screen);
        auto blueprint = Engine::Template::Parse(
            std::string(R"({"anchor": "fill", "ScreenAdaptationUtil": )") + fields + "}", "test");
        auto* object = Engine::Scene::Instantiate(blueprint->Root());
        auto* adaptation = object->Get<ScreenAdaptationUtil>();
        adaptation->AdjustUILayoutForNotch(object->transform, ScreenAdaptationUtil::GetDeviceSafeArea());
        return {object->transform.OffsetMin(), object->transform.OffsetMax()};
    }
};

TEST_F(ScreenAdaptationTest, KeepsClearOfNotches) {
    auto [min, max] = Margins({1080, 2400}, "0,80,0,0");
    EXPECT_EQ(min, Vector2());
    // The second inset is the top one. A width of 1080 pixels maps to 750 units, so 80 pixels
    // become 80 * 750 / 1080 = 55.56.
    EXPECT_NEAR(max.y, -55.56f, .01f);

    // Insets that can't be read count as none.
    std::tie(min, max) = Margins({1080, 1920}, "broken");
    EXPECT_EQ(min, Vector2());
    EXPECT_EQ(max, Vector2());

    std::tie(min, max) = Margins({1080, 2400}, "30,0,0,0", R"({"customPatch": {"x": 9, "y": 1, "z": 2, "w": 3}})");
    EXPECT_NEAR(min.x, 30 * 750 / 1080.f + 1, .01f);
    // The patch of 1 is added on the left, where there is an inset; the right has none and stays
    // at 0 despite its patch.
    EXPECT_NEAR(max.x, 0, .01f);
}
