/*
 * Builds rows, columns and grids from JSON and compares where their children end up. Places turns
 * the children's transforms into rounded rectangles counted from the parent's lower left corner,
 * which the parameterised cases and the single tests share. The cases cover fixed arrangements;
 * the tests after them cover short grid rows, containers that follow their content and the sharing
 * of room. Changed content is laid out by the next frame, or at once by Layout::Rebuild.
 */
#include "Engine/Widgets/Layout.h"

#include "Engine/Core/Redraw.h"
#include "Engine/Widgets/Label.h"
#include "Support/WidgetTest.h"

using namespace Engine;

namespace {

class LayoutTest : public WidgetTest {
public:
    // The children's rectangles inside their parent, from its lower left corner.
    static std::vector<Rect> Places(const SceneObject* object) {
        std::vector<Rect> places;
        Rect own = object->transform.GetRect();
        for (int i = 0; i < object->ChildCount(); i++) {
            const Transform& child = object->Child(i)->transform;
            Rect rect = child.GetRect();
            // The local position leads to the child's own origin. Adding its rectangle's lower
            // corner and taking away the parent's makes the result independent of where either has
            // its origin.
            Vector2 corner = Vector2(child.LocalPosition()) + rect.Min() - own.Min();
            places.push_back(
                {std::round(corner.x), std::round(corner.y), std::round(rect.width), std::round(rect.height)});
        }
        return places;
    }
};

struct Case {
    const char* name;
    const char* layout;
    std::vector<Rect> places;
};

// GoogleTest prints a failing parameter with this; without it the output would be raw bytes.
std::ostream& operator<<(std::ostream& out, const Case& each) { return out << each.name; }

class LayoutCases : public LayoutTest, public testing::WithParamInterface<Case> {};

}

// Three children of 50 x 20, 100 x 40 and (inactive) 10 x 10 in 300 x 100.
TEST_P(LayoutCases, PlacesChildren) {
    SceneObject* box =
        Show(std::string(R"({"name": "box", "size": [300, 100], )") + GetParam().layout + R"(, "children": [
        {"name": "a", "size": [50, 20]}, {"name": "hidden", "active": false}, {"name": "b", "size": [100, 40]}]})");
    auto places = Places(box);
    // The inactive child is taken out of the comparison, but it must also take no room or spacing:
    // in "Row", b begins at 5 + 50 + 10 = 65, right after a.
    places.erase(places.begin() + 1);
    EXPECT_EQ(places, GetParam().places);
}

// Worked by hand from a box of 300 x 100. "FilledRow" shares 300 - 2 * 10 - 20 = 260 into two
// widths of 130. "Column" counts from the top, where the last padding value applies: a lies at 100
// - 5 - 20 = 75, b at 75 - 10 - 40 = 25. "Grid" has one column because two cells of 160 don't fit.
// "GridOfTwo" centres 60 + 10 + 60 = 130, so it begins at 85. The last argument makes each name
// part of a test's name, so names must be unique and hold only letters and digits.
INSTANTIATE_TEST_SUITE_P(
    Layouts, LayoutCases,
    testing::Values(
        Case{"Row", R"("Row": {"spacing": 10, "padding": 5})", {{5, 40, 50, 20}, {65, 30, 100, 40}}},
        Case{"RowAtTheRight", R"("Row": {"alignment": "BottomRight"})", {{150, 0, 50, 20}, {200, 0, 100, 40}}},
        Case{"FilledRow",
             R"("Row": {"fillWidth": true, "fillHeight": true, "spacing": 20, "padding": [10, 0]})",
             {{10, 0, 130, 100}, {160, 0, 130, 100}}},
        Case{
            "Column", R"("Column": {"spacing": 10, "padding": [0, 0, 0, 5]})", {{125, 75, 50, 20}, {100, 25, 100, 40}}},
        Case{"WideColumn", R"("Column": {"fillWidth": true})", {{0, 80, 300, 20}, {0, 40, 300, 40}}},
        Case{"Grid", R"("Grid": {"cell": [160, 30], "spacing": [0, 5]})", {{0, 70, 160, 30}, {0, 35, 160, 30}}},
        Case{"GridOfTwo",
             R"("Grid": {"cell": [60, 30], "spacing": [10, 5], "alignment": "Center"})",
             {{85, 35, 60, 30}, {155, 35, 60, 30}}}),
    [](const auto& info) { return info.param.name; });

TEST_F(LayoutTest, AGridAlignsAShortRowLikeTheRest) {
    SceneObject* box = Show(R"({"name": "box", "size": [300, 100],
        "Grid": {"cell": [60, 30], "columns": 2, "alignment": "Top"},
        "children": [{"name": "a"}, {"name": "b"}, {"name": "c"}]})");
    // The full row begins at (300 - 120) / 2 = 90. The single cell of the second row is centred by
    // itself, at (300 - 60) / 2 = 120.
    EXPECT_EQ(Places(box), (std::vector<Rect>{{90, 70, 60, 30}, {150, 70, 60, 30}, {120, 40, 60, 30}}));
}

TEST_F(LayoutTest, AnObjectFitsItsContentAndFollowsIt) {
    SceneObject* bubble = Show(
        R"({"name": "bubble", "anchor": "bottomLeft", "Column": {"padding": 10, "sizeWidths": true, "sizeHeights": true, "spacing": 4},
        "FitContent": {}, "children": [
            {"name": "title", "Label": {"text": "abc", "wrap": false}},
            {"name": "line", "LayoutElement": {"min": [80, 6]}}]})");
    auto* title = bubble->Find("title")->Get<Label>();
    Vector2 before = bubble->transform.Size();
    // The wider child decides the width, and 20 is the padding of both sides. The height adds up
    // both children, the spacing of 4 and the padding.
    EXPECT_NEAR(before.x, std::max(80.f, title->PreferredWidth()) + 20, .02);
    EXPECT_NEAR(before.y, title->PreferredHeight() + 6 + 4 + 20, .02);
    title->SetText("a much longer title than before");
    RunFrame();
    EXPECT_NEAR(bubble->transform.Size().x, title->PreferredWidth() + 20, .02);

    // One more frame lets the last change settle before the requests are counted.
    RunFrame();
    uint64_t requests = Redraw::Requests();
    Run(.2);
    EXPECT_EQ(Redraw::Requests(), requests) << "a layout at rest changes nothing";
    title->SetText("abc");
    // No frame runs between this and the check, so the new size must come from the call itself.
    Layout::Rebuild(*bubble);
    EXPECT_EQ(bubble->transform.Size(), before) << "at once when asked to";
}

TEST_F(LayoutTest, ShareOfTheRoomFollowsTheClaims) {
    SceneObject* row = Show(R"({"name": "row", "size": [300, 50], "Row": {"sizeWidths": true}, "children": [
        {"name": "fixed", "LayoutElement": {"preferred": [60, 10]}},
        {"name": "one", "LayoutElement": {"flexible": [1, 0]}},
        {"name": "note", "size": [30, 30], "LayoutElement": {"ignore": true}},
        {"name": "two", "LayoutElement": {"min": [20, 0], "preferred": [60, 0], "flexible": [2, 0]}}]})");
    auto widths = [&] {
        std::vector<float> list;
        for (const Rect& place : Places(row)) list.push_back(place.width);
        return list;
    };
    // The preferred widths take 60 + 0 + 60 = 120 of 300. The other 180 go out as 1 to 2, so "one"
    // gets 60 and "two" 60 + 120 = 180. "note" is ignored and keeps its 30.
    EXPECT_EQ(widths(), (std::vector<float>{60, 60, 30, 180}));
    row->transform.SetSize({70, 50});
    RunFrame();
    // The least widths are 0, 0 and 20, which leaves 50 of 70. From least to preferred there are
    // 60 + 40 = 100 to fill, so each gets half of its way: 30 for "fixed" and 20 + 20 = 40 for
    // "two".
    EXPECT_EQ(widths(), (std::vector<float>{30, 0, 30, 40})) << "too little: each gives way down to its least";
}
