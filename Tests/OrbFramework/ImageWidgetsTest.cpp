/*
 * Builds small widget trees from JSON and checks how images are sized and greyed, which points of
 * a round image can be hit, and how a mask reaches a widget outside its own branch. Sprites are
 * set from code after the tree is shown. The hit tests take points relative to the centre of the
 * image, while the clip case works with places on the screen.
 */
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "OrbFramework/Module/UIComponent/Toolbox/CircleImage.h"
#include "OrbFramework/Module/UIComponent/Toolbox/ClipProxy.h"
#include "Support/WidgetTest.h"

using namespace Engine;
using namespace OrbFramework;

using ImageWidgetsTest = WidgetTest;

TEST_F(ImageWidgetsTest, SpritesFitIntoBoxes) {
    auto* image = Show(R"({"Image": {}})")->Get<Image>();
    Sprite sprite{Picture(40, 20)};
    struct {
        Vector2 box, size;
    } const cases[] = {{{50, 50}, {40, 20}}, {{40, 50}, {40, 50}}, {{10, 50}, {10, 50}}};
    for (const auto& [box, size] : cases) {
        ImageExpand::SetSpriteWithSize(*image, &sprite, box);
        EXPECT_EQ(image->GetTransform().Size(), size);
    }
    // A null sprite changes nothing: the image still shows the one from the loop.
    ImageExpand::SetSpriteWithSize(*image, nullptr, {1, 1});
    EXPECT_EQ(image->GetSprite(), &sprite);
}

TEST_F(ImageWidgetsTest, ButtonsTurnGreyWithAllOnThem) {
    ResMgr::Initialize();
    auto* button = Show(R"({"Image": {}, "Button": {}, "children": [{"Label": {}}]})")->Get<Button>();
    auto* label = button->Owner().GetInChildren<Label>();
    ImageExpand::SetGrayMode(*button, true);
    EXPECT_TRUE(label->GetMaterial());
    EXPECT_TRUE(button->Owner().Get<Image>()->GetMaterial());
    // The label is hidden before the colours come back, so the way back must also visit inactive
    // children. Otherwise the label would still be grey when shown again.
    label->Owner().SetActive(false);
    ImageExpand::SetToNormalMode(*button);
    EXPECT_FALSE(label->GetMaterial()) << "it may be shown again";
}

TEST_F(ImageWidgetsTest, RingsAreHitWhereTheyAreDrawn) {
    auto* disc = Show(R"({"size": [100, 100], "CircleImage": {}})")->Get<CircleImage>();
    EXPECT_TRUE(disc->IsHit({49, 49})) << "without a sprite all of it counts";
    Sprite sprite{Picture(4, 4)};
    disc->SetSprite(&sprite);
    // The corner is about 69 from the centre, outside the radius of 50, although it lies within
    // the rectangle.
    EXPECT_FALSE(disc->IsHit({49, 49}));
    EXPECT_TRUE(disc->IsHit({0, 0}));
    disc->SetFillPercent(.5f);
    // Both points are 30 from the centre and so inside the disc. Half a fill covers the upper one
    // and leaves out the lower.
    EXPECT_TRUE(disc->IsHit({0, 30}));
    EXPECT_FALSE(disc->IsHit({0, -30}));

    auto* ring = Show(R"({"size": [100, 100], "CircleImage": {"fill": false, "thickness": 20}})")->Get<CircleImage>();
    ring->SetSprite(&sprite);
    // With a radius of 50 and a thickness of 20, the ring reaches from 30 to 50: 0 falls in the
    // hole, 40 on the ring and 52 outside.
    EXPECT_FALSE(ring->IsHit({0, 0}));
    EXPECT_TRUE(ring->IsHit({40, 0}));
    EXPECT_FALSE(ring->IsHit({52, 0}));
}

TEST_F(ImageWidgetsTest, AClipProxyPassesItsMaskOn) {
    // "elsewhere" is a sibling of the window, so the mask does not reach it through the tree. The
    // path starts at the proxy and climbs over the window to the screen.
    const auto* screen = Show(R"({"anchor": "fill", "children": [
        {"name": "window", "size": [100, 100], "Mask": {}, "children": [
            {"name": "proxy", "ClipProxy": {"_manualMaskables": ["../../elsewhere"]}}]},
        {"name": "elsewhere", "size": [300, 300], "TouchArea": {}}]})");
    std::vector<Rect> clips;
    // The listener joins after the tree is shown, so the one clip counted at the end belongs to
    // the resize.
    screen->Find("window/proxy")->Get<ClipProxy>()->onSetClipRect.Add([&](Rect clip, bool) { clips.push_back(clip); });
    const Vector2 middle = PlaceOf(screen);
    EXPECT_EQ(Input::AllHits(middle).size(), 1u);
    // 100 to the right is inside "elsewhere", which reaches 150, but outside the window, which
    // reaches 50. Widening the window to 300 brings the same point in.
    EXPECT_TRUE(Input::AllHits(middle + Vector2{100, 0}).empty());
    screen->Find("window")->transform.SetSize({300, 100});
    Run(.1);
    EXPECT_EQ(Input::AllHits(middle + Vector2{100, 0}).size(), 1u);
    EXPECT_EQ(clips.size(), 1u);
}
