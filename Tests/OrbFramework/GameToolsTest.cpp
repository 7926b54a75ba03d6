/*
 * Builds small object trees from JSON and runs the helpers for children, greying, effect length
 * and time tags on them. Most checks look at the tree again afterwards, in some cases only after a
 * frame has passed.
 */
#include "OrbFramework/Util/Toolbox/GameTools.h"

#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/UIComponent/Toolbox/OrbRichText.h"
#include "OrbFramework/Util/Toolbox/SceneObjectExtend.h"
#include "OrbFramework/Util/Toolbox/VFXUtil.h"
#include "Support/WidgetTest.h"

using namespace OrbFramework;
using namespace Engine;

class GameToolsTest : public WidgetTest {
protected:
    // Joins the names in list order, so a comparison checks the order as well as the content.
    static std::string Names(const auto& list) {
        std::string names;
        for (const auto* component : list) names += component->Owner().Name();
        return names;
    }
};

TEST_F(GameToolsTest, FindsAndClearsChildren) {
    SceneObject* panel = Show(R"({"name": "panel", "children": [
        {"name": "A", "Image": {}}, {"name": "B", "Label": {}}, {"name": "C", "Image": {}}, {"name": "A"}]})");
    std::vector<Graphic*> labels, others;
    GameTools::FindChildComponent<Graphic, Label>(*panel, true, labels, others);
    // The label goes to the first list and other graphics to the second, filled from the last
    // child to the first. The fourth child has no graphic and appears in neither.
    EXPECT_EQ(Names(labels) + "|" + Names(others), "B|CA");

    SceneObjectExtend::ClearChildernImmediateExp(*panel, "A");
    // The count falls from four to two at once, while the next removal is read only after a frame.
    EXPECT_EQ(panel->ChildCount(), 2);
    GameTools::ClearChildren(panel, 1);
    RunFrame();
    EXPECT_EQ(panel->ChildCount(), 1);
    // A missing label is logged and otherwise ignored.
    GameTools::SetSafeText(nullptr, "{0}", 1);
    EXPECT_EQ(CountLogged("text组件为nil,请检查代码"), 1);
}

TEST_F(GameToolsTest, GreyPanelsGetTheirLookBack) {
    SceneObject* panel = Show(R"({"children": [{"name": "icon", "active": false, "Image": {"color": "#ff0000"}},
                                               {"name": "words", "Label": {}}]})");
    auto* icon = panel->Find("icon")->Get<Image>();
    auto* words = panel->Find("words")->Get<Label>();
    // Greying twice must not compound: the alpha stays .4 instead of falling to .16, and the
    // original 1 must still be known for the way back. The inactive icon is treated too.
    for (int i = 0; i < 2; i++) GameTools::SetColorGray(panel, true, true);
    EXPECT_EQ(icon->GetColor(), (Color{1, 0, 0, .4f}));
    EXPECT_EQ(words->Alpha(), 1);
    GameTools::SetColorGray(panel, false, false);
    EXPECT_EQ(icon->GetColor(), (Color{1, 0, 0, 1}));

    ResMgr::Initialize();
    GameTools::SetMaterialGray(panel, true, false);
    EXPECT_TRUE(icon->GetMaterial() && words->GetMaterial());
    GameTools::SetMaterialGray(panel, false, false);
    EXPECT_FALSE(icon->GetMaterial() || words->GetMaterial());
}

TEST_F(GameToolsTest, AnEffectTakesAsLongAsItsLongestPart) {
    SceneObject* effect = Show(R"({"name": "effect",
        "ParticleSystem": {"duration": 2, "lifetime": {"high": [[0, 0.5], [1, 3]]}}, "children": [
        {"name": "sparks", "active": false, "ParticleSystem": {"startDelay": [1, 4], "lifetime": 2}}]})");
    const auto& particles = *effect->Get<ParticleSystem>();
    // The particle system alone takes its duration of 2 plus the highest lifetime on the curve, 3.
    EXPECT_EQ(VFXUtil::GetParticleTime(particles, false).Sum(), 5);
    // With children, the inactive sparks count as well, and ranges enter with their upper end.
    EXPECT_EQ(VFXUtil::GetParticleTime(particles, true).Sum(), 9);
}

TEST_F(GameToolsTest, TextsShowMomentsInLocalTime) {
    // Moment 0 is shown as eight o'clock, so the expected local time is UTC+8.
    EXPECT_EQ(OrbRichText::WithLocalTime("a<timestamp>0</timestamp>b"), "a1970-01-01 08:00b");
    // Tags in the wrong order are left as they are, whereas an empty pair throws.
    EXPECT_EQ(OrbRichText::WithLocalTime("a</timestamp><timestamp>b"), "a</timestamp><timestamp>b");
    EXPECT_THROW(OrbRichText::WithLocalTime("<timestamp></timestamp>"), std::invalid_argument);
}
