#pragma once

#include "Engine/Animation/Curve.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Core/Event.h"
#include "Engine/Input/Pointer.h"
#include "Engine/Scene/Component.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/ListLayout.h"

#include <deque>
#include <map>

namespace Engine {
class ScrollRect;
}

namespace Game {

class TwScrollViewItem;

// A list of any length that keeps only as many items as reach into the view, beside a ScrollRect. Its items are copies
// of `itemBlueprint`, a template that lies in the content. Build on Content/Views/Widgets/RecyclingList.json.
//     list->Initialize(false);
//     list->Event_OnRefreshScrollViewItem.Add(this, &ShopView::ShowGoods);    given the item and the entry's index
//     list->Refresh(static_cast<int>(goods.size()));                          after every change of the data
class TwScrollView : public Engine::Component, public Engine::PointerHandler {
public:
    using Vector2 = Engine::Vector2;

    // Once for each new item: wire its buttons here. The number counts the items.
    Engine::Event<Engine::SceneObject&> Event_OnCreateScrollViewItem;
    Engine::Event<Engine::SceneObject&, int> Event_OnCreateScrollViewItemIncludeIndex;
    // The item has to show this entry now.
    Engine::Event<Engine::SceneObject&, int> Event_OnRefreshScrollViewItem;
    Engine::Event<> Event_OnScrolling;
    Engine::Event<> Event_OnBeginDrag;
    // The size of an entry; only for lists with one item a line.
    Engine::Question<Vector2, int> Event_OnCalculateItemSize;

    // Once. With forceRefresh, items are filled again with every move of the list.
    void Initialize(bool forceRefresh);
    // Fills all items in view. Sizes are asked for again when the count is another, or with forceUpdateData.
    void Refresh(int count, bool forceUpdateData = false);
    // Ends all items; Refresh makes new ones.
    void Clear();
    void Preview();

    // To an entry, at its start or at its end; gives the content's new position. Entries that don't exist move nothing.
    Vector2 MoveToTargetPosition(int index, bool isBeginOrEnd);
    Engine::Tween MoveToTargetPositionAnimated(int index, bool isBeginOrEnd);
    Vector2 MoveTargetToCenter(int index);
    Engine::Tween MoveTargetToCenterAnimated(int index);
    void MoveTargetToCenter(float offset, std::function<void()> callback);
    // Where the content would have to be.
    Vector2 CalculateContentPositionByIndex(int index, bool isBeginOrEnd, bool clampResult) const;
    Vector2 CalculateContentCenterOnPosition(int index) const;

    TwScrollViewItem* GetItem(int index) const;  // none when it is out of view
    std::vector<TwScrollViewItem*> ItemList() const;
    void UpdateItemSize(int index, Vector2 size);
    void ForceRefreshItemForGallery();

    Engine::SliderDirection Direction() const { return direction; }
    Engine::SceneObject& Content() const;
    Engine::ScrollRect* ScrollRect() const;
    Vector2 ContentOffset() const;
    bool UseGalleryMode() const { return useGalleryMode; }
    bool IsInitailized() const { return isInitailized; }
    bool IsScrollStop() const { return isScrollStop; }
    int DataCount() const { return dataCount; }

    void OnStep() override;
    bool OnPointer(Engine::PointerKind kind, Engine::PointerEvent& event) override;

private:
    using ItemRef = Engine::Ref<TwScrollViewItem>;

    void PrepareContent();
    void MeasureBlueprint();
    void ResetAllItemSizes();
    void SetSizes(std::vector<Vector2> sizes);
    void ResetContentPosition();

    void UpdateItemInViewRange(bool force);
    void ParkItemsOutside(int first, int last);
    TwScrollViewItem& TakeItem(int index);
    TwScrollViewItem& CreateItem();
    void UpdateOneItemData(TwScrollViewItem& item, int index);
    void OnScrollRectValueChanged(Vector2 percent);
    void Response_ItemSizeChanged(int index, Vector2 newSize);

    bool Has(int index) const { return index >= 0 && index < layout.Count(); }
    float ViewLength() const;
    // How far the list has moved on from its start.
    float Offset() const;
    float LargestOffset() const;
    Vector2 PositionAt(float offset) const;
    float OffsetOf(int index, bool isBeginOrEnd) const;
    void StopMoving();
    Vector2 MoveContent(Vector2 position);
    Engine::Tween MoveContentAnimated(Vector2 position, float shortest, float longest);

    void UpdateItemInViewRangeForGallery();
    float SmallestScale() const;
    float GalleryCenterOffset(int index) const;

    Engine::SliderDirection direction = Engine::SliderDirection::TopToBottom;
    Vector2 spacing;
    Engine::Edges padding;
    Engine::Ref<Engine::SceneObject> itemBlueprint;
    int row = 1, column = 1;      // side by side: rows of a horizontal list, columns of a vertical one
    bool useGalleryMode = false;  // items shrink and fade with their distance from the middle of the view
    bool jugeDrag = false;        // moves of less than a hundredth of the way count as a stop
    Engine::Curve galleryItemScaleCurve{{0, 1}}, galleryItemAlphaCurve{{0, 1}};
    BOOST_DESCRIBE_CLASS(TwScrollView, (Engine::Component), (), (),
                         (direction, spacing, padding, itemBlueprint, row, column, useGalleryMode, jugeDrag,
                          galleryItemScaleCurve, galleryItemAlphaCurve))

    Engine::Ref<Engine::ScrollRect> scrollRect;
    ListLayout layout;
    std::map<int, ItemRef> usingItems;  // by the entry that they show
    std::deque<ItemRef> parkedItems;    // hidden, longest parked first
    int dataCount = -1;
    bool isInitailized = false, isScrollStop = true, forceRefresh = false, sizeChanged = false;
    Vector2 lastContentPosition, lastScrollRectPercent, lastViewSize;
    Engine::Tween move;  // the one that runs, if any
};

}
