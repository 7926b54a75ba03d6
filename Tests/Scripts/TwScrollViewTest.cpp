/*
 * Checks a recycling scroll list by what it shows, how long its content is and how often it
 * creates or refreshes row objects. A test gets its list from Make, whose handlers count both
 * events in the fixture, then fills it with Refresh and moves it by finger or by call. Unless a
 * test says otherwise, the expected numbers follow from a view 400 high, rows of 100 and gaps of
 * 10.
 */
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include "Engine/Widgets/ScrollRect.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"
#include "Support/WidgetTest.h"

#include <fmt/format.h>

using namespace Engine;
using namespace Game;

namespace {

constexpr Vector2 middle{375, 812};

// A view of 200 x 400 with rows of 200 x 100, or what the fields say.
class TwScrollViewTest : public WidgetTest {
protected:
    TwScrollView* Make(std::string_view fields = "", std::string_view size = "[200, 100]") {
        // The literal braces are doubled because fmt takes a single pair as a place to fill;
        // `fields` lands inside the TwScrollView object, so it must be bare JSON pairs.
        auto* made = Show(fmt::format(R"({{"template": "RecyclingList", "size": [200, 400], "TwScrollView": {{{}}},
            "set": {{"content": {{"anchor": "topLeft", "size": [200, 400], "children": [
                {{"name": "itemBlueprint", "anchor": "topLeft", "pivot": [0.5, 0.5], "position": [100, -50],
                  "size": {}}}]}}}}}})",
                                      fields, size))
                         ->Get<TwScrollView>();
        made->Event_OnCreateScrollViewItem.Add([this](SceneObject&) { created++; });
        // Runs on each refresh of a list from Make, so a reused row that keeps its old index fails
        // whichever test is running.
        made->Event_OnRefreshScrollViewItem.Add([this](SceneObject& item, int index) {
            refreshed++;
            EXPECT_EQ(item.Get<TwScrollViewItem>()->Index(), index);
        });
        return made;
    }
    // What the player sees, in the order of the tree.
    static std::vector<std::string> Shown(const TwScrollView& list) {
        std::vector<std::string> names;
        for (int i = 0; i < list.Content().ChildCount(); i++)
            if (list.Content().Child(i)->IsActive()) names.push_back(list.Content().Child(i)->Name());
        // Reused rows may sit anywhere in the tree, so the names are sorted as text. That puts
        // itemBlueprint_10 before itemBlueprint_2; compare only indices with equally many digits.
        std::sort(names.begin(), names.end());
        return names;
    }
    int created = 0, refreshed = 0;
};

}

TEST_F(TwScrollViewTest, KeepsOnlyTheRowsInView) {
    TwScrollView* list = Make();
    list->Refresh(10'000);
    // Rows begin at 0, 110, 220 and 330; the fifth, at 440, lies below the view's 400.
    EXPECT_EQ(created, 4);
    EXPECT_EQ(list->Content().transform.Size(), (Vector2{200, 1'000'000 + 10 * 9'999}));

    refreshed = 0;
    // The drag goes in steps of 14. Between offsets 40 and 100, row 0 (0 to 100) and row 4 (from
    // 440) are both in view, which takes a fifth object. At 140 the view spans 140 to 540, and
    // rows 1 to 4 remain.
    Drag(middle, {0, 140});
    RunFrame();
    EXPECT_EQ(created, 5);
    EXPECT_EQ(refreshed, 1) << "only the row that came into view";
    EXPECT_EQ(Shown(*list).size(), 4u);
    Release(middle);

    // The content is 1,099,990 long, so the offset stops at 1,099,590. Row 9996 ends at 1,099,660
    // and still shows; row 9995 ends at 1,099,550 and doesn't.
    list->MoveToTargetPosition(9'999, true);
    RunFrame();
    EXPECT_EQ(Shown(*list), (std::vector<std::string>{"itemBlueprint_9996", "itemBlueprint_9997", "itemBlueprint_9998",
                                                      "itemBlueprint_9999"}));
    EXPECT_EQ(created, 5);
}

TEST_F(TwScrollViewTest, ShortenedListsLeaveNoRowsBehind) {
    TwScrollView* list = Make();
    list->Refresh(20);
    list->MoveToTargetPosition(10, true);
    // Two rows take 210 of the 400, so the offset of 1100 must fall back to 0.
    list->Refresh(2);
    EXPECT_EQ(Shown(*list), (std::vector<std::string>{"itemBlueprint_0", "itemBlueprint_1"}));
    EXPECT_EQ(list->ContentOffset().y, 0);
    list->Refresh(0);
    EXPECT_TRUE(Shown(*list).empty());
    refreshed = 0;
    list->Refresh(3);
    list->Refresh(3);
    EXPECT_EQ(refreshed, 6) << "each refresh fills every row";
    EXPECT_EQ(created, 4);

    list->Clear();
    list->Refresh(3);
    EXPECT_EQ(Shown(*list).size(), 3u);
    // Clear gives up the four old objects, so these three rows are new: 4 + 3.
    EXPECT_EQ(created, 7);
}

TEST_F(TwScrollViewTest, LaysOutInAllDirections) {
    // The padding reads left, bottom, right, top. From the top, row 2 has its middle at 4 + 2 *
    // 110 + 50 = 274; from the bottom, at 2 + 270 = 272. The length is 5 * 100 + 4 * 10 + 6 = 546.
    // With two columns, five items make three lines, 320 long, and item 3 is the second of the
    // second line.
    struct {
        const char* fields;
        int index;
        Vector2 place;  // of the item's middle, from the corner where the list begins
        float length;
    } const cases[] = {
        {R"("direction": "TopToBottom", "padding": [1, 2, 3, 4])", 2, {101, -274}, 546},
        {R"("direction": "BottomToTop", "padding": [1, 2, 3, 4])", 2, {101, 272}, 546},
        {R"("direction": "LeftToRight", "padding": [1, 2, 3, 4])", 2, {521, -54}, 1044},
        {R"("direction": "RightToLeft", "padding": [1, 2, 3, 4])", 2, {-523, -54}, 1044},
        {R"("direction": "LeftToRight", "row": 2)", 3, {310, -160}, 620},
        {R"("direction": "TopToBottom", "column": 2)", 3, {310, -160}, 320},
    };
    for (const auto& [fields, index, place, length] : cases) {
        SCOPED_TRACE(fields);
        TwScrollView* list = Make(fields);
        list->Refresh(5);
        bool isVertical = IsVertical(list->Direction());
        Vector2 size = list->Content().transform.Size();
        EXPECT_FLOAT_EQ(isVertical ? size.y : size.x, length);
        list->MoveTargetToCenter(index);
        ASSERT_TRUE(list->GetItem(index));
        EXPECT_EQ(list->GetItem(index)->Position(), place);
        Vector2 shown = list->GetItem(index)->GetTransform().WorldRect().Center(),
                view = list->GetTransform().WorldRect().Center();
        // The list of 320 is shorter than the view and can't scroll, so its item can't be centred.
        if (isVertical && length > 500) {
            EXPECT_NEAR(shown.y, view.y, .3) << "centred as far as the list goes";
        }
        if (!isVertical && length > 700) {
            EXPECT_NEAR(shown.x, view.x, 1e-3);
        }
        // Takes this case's list off the canvas before the next one is shown.
        Scene::DestroyNow(&list->Owner());
    }
}

TEST_F(TwScrollViewTest, RowsMayGrow) {
    TwScrollView* list = Make(R"("spacing": [0, 0])");
    int open = -1;
    auto sizeOf = [&](int index) { return Vector2{200, index == open ? 300.f : 100.f}; };
    list->Event_OnCalculateItemSize.Add(sizeOf);
    list->Event_OnRefreshScrollViewItem.Add(
        [&](SceneObject& item, int index) { item.Get<TwScrollViewItem>()->SetSize(sizeOf(index)); });
    list->Refresh(10);
    // `sizeOf` reads `open` by reference, so it has to change first; then the list's size event
    // and the row's own size agree.
    open = 1;
    list->GetItem(1)->SetSize(sizeOf(1));
    RunFrame();
    // Nine rows of 100 and one of 300. Row 1 now spans 100 to 400 with its middle at 250, and row
    // 2 follows at 400 to 500.
    EXPECT_EQ(list->Content().transform.Size().y, 1200);
    EXPECT_EQ(list->GetItem(1)->Position().y, -250);
    EXPECT_EQ(list->GetItem(2)->Position().y, -450) << "it makes room, wherever the pivot is";
    EXPECT_FALSE(list->GetItem(5));
}

TEST_F(TwScrollViewTest, MovesToEntries) {
    TwScrollView* list = Make(R"("spacing": [0, 0])");
    list->Refresh(100);
    EXPECT_EQ(list->MoveToTargetPosition(7, true), (Vector2{0, 700}));
    // Entry 99 begins at 9900, but the content of 10,000 lets the view of 400 go no further than
    // 9600.
    EXPECT_EQ(list->MoveToTargetPosition(99, true), (Vector2{0, 9600}));
    EXPECT_EQ(list->MoveToTargetPosition(100, true), (Vector2{0, 9600})) << "there is no such entry";
    // Centring entry 0 would need an offset of 50 - 200 = -150, which is held at 0.
    EXPECT_EQ(list->MoveTargetToCenter(0), (Vector2{0, 0}));
    EXPECT_FLOAT_EQ(list->MoveTargetToCenterAnimated(2).Duration(), .5f);
    // Starts while the half-second move to entry 2 is still under way; the offset of 5000 below
    // shows that the later move wins.
    Tween move = list->MoveToTargetPositionAnimated(50, true);
    EXPECT_FLOAT_EQ(move.Duration(), .2f);
    Run(.25);
    EXPECT_EQ(list->ContentOffset().y, 5000);
    EXPECT_TRUE(list->GetItem(52));

    list->MoveToTargetPositionAnimated(90, true);
    Run(.05);
    // Comes a quarter of the way through the move. Six rows are 600 long, so the furthest offset
    // is now 200.
    list->Refresh(6);
    Run(.25);
    EXPECT_EQ(list->ContentOffset().y, 200) << "the entry that it was moving to is gone";
}

TEST_F(TwScrollViewTest, GalleriesShrinkWhatIsAside) {
    TwScrollView* list = Make(R"("direction": "LeftToRight", "spacing": [0, 0], "useGalleryMode": true,
        "galleryItemScaleCurve": [[0, 1], [1, 0.5]], "galleryItemAlphaCurve": [[0, 1], [1, 0]])",
                              "[80, 100]");
    list->Refresh(9);
    list->MoveTargetToCenter(4);
    list->ForceRefreshItemForGallery();
    // These start at the failing ends, so an empty item list can't pass the checks below.
    float largest = 0, smallest = 1;
    for (TwScrollViewItem* item : list->ItemList()) {
        largest = std::max(largest, item->GetTransform().LocalScale().x);
        smallest = std::min(smallest, item->GetTransform().LocalScale().x);
        // An item's size in the list includes its scale: at 0.5, an item of 80 takes up 40.
        EXPECT_NEAR(item->Size().x, 80 * item->GetTransform().LocalScale().x, .01);
    }
    EXPECT_GT(largest, .9);
    EXPECT_LT(smallest, .7);
    list->MoveToTargetPosition(1, false);
    EXPECT_EQ(CountLogged("TwWrapContent Gallery 暂不支持此模式"), 1);
}
