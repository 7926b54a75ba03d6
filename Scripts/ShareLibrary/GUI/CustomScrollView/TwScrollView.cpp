/*
 * Shows a long list with few items by reusing those that leave the view. Refresh sets up once,
 * asks for sizes, lays them out and then runs UpdateItemInViewRange, the pass that scrolling and
 * size changes also end in. The pass parks items outside the view, takes or creates others for new
 * entries and has handlers fill them. usingItems maps entries to their items and parkedItems holds
 * the spare ones; an item is in one of the two, and either may refer to an object that is gone.
 */
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(TwScrollView)

ScrollRect* TwScrollView::ScrollRect() const { return scrollRect.Get(); }
SceneObject& TwScrollView::Content() const { return *scrollRect->Content(); }
Vector2 TwScrollView::ContentOffset() const { return Content().transform.AnchoredPosition(); }

// ---- set-up ----

void TwScrollView::Initialize(bool refreshAlways) {
    if (isInitailized) return;
    isInitailized = true;
    forceRefresh = refreshAlways;
    // Differs from each valid count, so the next Refresh lays everything out.
    dataCount = -1;
    scrollRect = Owner().Get<Engine::ScrollRect>();
    // Preview runs this set-up again; without the removal the handler would be called twice for
    // each change.
    scrollRect->Event_Changed.Remove(this);
    scrollRect->Event_Changed.Add(this, &TwScrollView::OnScrollRectValueChanged);
    // The layout works on copies, so later changes to these settings count only after another
    // set-up.
    layout.direction = direction;
    layout.spacing = spacing;
    layout.padding = padding;
    // At least 1, because the layout divides by it.
    layout.perLine = std::max(1, IsVertical(direction) ? column : row);
    MeasureBlueprint();
    PrepareContent();
    // A blueprint within the scene would otherwise show as an extra entry; one from outside needs
    // no hiding.
    if (itemBlueprint->IsInScene()) itemBlueprint->SetActive(false);
}

// Items hold on to the corner where the list begins, those of a list from left to right to the upper left one.
static Vector2 CornerOf(SliderDirection direction) {
    return {direction == SliderDirection::RightToLeft ? 1.f : 0.f,
            direction == SliderDirection::BottomToTop ? 0.f : 1.f};
}

void TwScrollView::MeasureBlueprint() {
    const Transform::Data& item = itemBlueprint->transform.GetData();
    // The part of the size that comes from stretched anchors. In content 400 wide, anchors from 0
    // to 1 and a size delta of -20 make an item 380 wide.
    Vector2 content = Content().transform.Size(), span = (item.anchorMax - item.anchorMin) * content;
    Vector2 place = content * item.anchorMin + span * item.pivot + item.anchoredPosition;
    layout.itemSize = span + item.sizeDelta;
    layout.pivot = item.pivot;
    // Measured from the same corner to which CreateItem anchors the items; the two must agree or
    // all would be shifted.
    layout.origin = place - content * CornerOf(direction);
}

void TwScrollView::PrepareContent() {
    bool isVertical = IsVertical(direction);
    float start = IsReversed(direction) ? 1.f : 0.f;
    Vector2 edge = isVertical ? Vector2{.5f, start} : Vector2{start, .5f};
    Transform& transform = Content().transform;
    // Read before the anchors change, since the size depends on them. Once they meet in one point
    // the size delta is the whole size, so stretched content would otherwise collapse.
    Vector2 size = transform.Size();
    transform.SetAnchors(edge, edge);
    transform.SetPivot(edge);
    transform.SetSizeDelta(size);
    scrollRect->SetHorizontal(!isVertical);
    scrollRect->SetVertical(isVertical);
}

void TwScrollView::Refresh(int count, bool forceUpdateData) {
    if (count < 0) return;
    Initialize(false);
    if (count != dataCount || forceUpdateData) {
        dataCount = count;
        move.Kill();  // where it leads may be gone
        // The new sizes must come before the position, which is clamped to the new length.
        ResetAllItemSizes();
        ResetContentPosition();
    }
    // Runs even for an unchanged count, so Refresh with the same number still renews the data
    // shown.
    UpdateItemInViewRange(true);
    // Needs the items that the pass above has just put into use.
    if (useGalleryMode) ForceRefreshItemForGallery();
}

void TwScrollView::Clear() {
    for (auto& [index, item] : usingItems)
        if (item) Scene::DestroyNow(&item->Owner());
    for (ItemRef& item : parkedItems)
        if (item) Scene::DestroyNow(&item->Owner());
    usingItems.clear();
    parkedItems.clear();
    layout.SetSizes({});
    // Makes a later Refresh with the same count lay out the list again.
    dataCount = -1;
}

void TwScrollView::Preview() {
    // Saved because the set-up resets it. If nothing was shown yet it is -1, and Refresh then does
    // nothing.
    int count = dataCount;
    isInitailized = false;
    Initialize(true);
    Refresh(count, true);
}

// ---- sizes ----

void TwScrollView::ResetAllItemSizes() {
    std::vector<Vector2> sizes(static_cast<size_t>(dataCount), layout.itemSize);
    // Entries side by side share the length of their line, so single sizes are asked for only with
    // one per line.
    if (layout.perLine == 1 && !Event_OnCalculateItemSize.Empty())
        for (int i = 0; i < dataCount; i++) sizes[static_cast<size_t>(i)] = Event_OnCalculateItemSize.Raise(i);
    SetSizes(std::move(sizes));
}

void TwScrollView::SetSizes(std::vector<Vector2> sizes) {
    layout.SetSizes(std::move(sizes));
    Transform& transform = Content().transform;
    Vector2 size = transform.SizeDelta();
    (IsVertical(direction) ? size.y : size.x) = layout.Length();
    transform.SetSizeDelta(size);
}

void TwScrollView::UpdateItemSize(int index, Vector2 size) {
    if (!Has(index)) return;
    std::vector<Vector2> sizes = layout.Sizes();
    sizes[static_cast<size_t>(index)] = size;
    // Lays out all entries anew, but items already shown stay where they are until the next pass.
    SetSizes(std::move(sizes));
}

void TwScrollView::Response_ItemSizeChanged(int index, Vector2 newSize) {
    // The size that the layout already has is no change; the tolerance absorbs rounding.
    if (layout.perLine > 1 || !Has(index) || (layout.Size(index) - newSize).SquaredLength() < 1e-10f) return;
    UpdateItemSize(index, newSize);
    // The pass waits for OnStep. Many changes then cost one pass, and a change reported during a
    // pass doesn't start another inside it.
    sizeChanged = true;
}

void TwScrollView::OnStep() {
    if (std::exchange(sizeChanged, false)) UpdateItemInViewRange(false);
}

// ---- items ----

void TwScrollView::UpdateItemInViewRange(bool force) {
    auto [first, last] = layout.Between(Offset(), Offset() + ViewLength());
    ParkItemsOutside(first, last);
    for (int i = first; i <= last && Has(i); i++) {  // a handler may shorten the list
        // Also null when the item was destroyed elsewhere; the entry then gets another one.
        TwScrollViewItem* shown = GetItem(i);
        TwScrollViewItem& item = shown ? *shown : TakeItem(i);
        item.GetTransform().SetAnchoredPosition(layout.Position(i));
        // In the gallery the item keeps its full size, and its scale makes it smaller.
        item.GetTransform().SetSizeDelta(useGalleryMode ? layout.itemSize : layout.Size(i));
        if (!shown || force || forceRefresh) UpdateOneItemData(item, i);
    }
    // What found no new entry is hidden now, but kept for later passes.
    for (const ItemRef& item : parkedItems)
        if (item) item->Owner().SetActive(false);
}

// They stay active until the pass is over: most get another entry at once.
void TwScrollView::ParkItemsOutside(int first, int last) {
    // An empty range, such as 0 to -1, parks all.
    std::erase_if(usingItems, [&](const auto& entry) {
        bool isOutside = entry.first < first || entry.first > last;
        if (isOutside) parkedItems.push_back(entry.second);
        return isOutside;
    });
}

// A reused item still shows its former entry, so the caller has to fill it.
TwScrollViewItem& TwScrollView::TakeItem(int index) {
    while (!parkedItems.empty() && !parkedItems.front()) parkedItems.pop_front();
    TwScrollViewItem* item = nullptr;
    if (parkedItems.empty()) {
        item = &CreateItem();
    } else {
        item = parkedItems.front().Get();
        parkedItems.pop_front();
        item->Owner().SetActive(true);
    }
    item->Owner().SetName(OrbFramework::Format("{0}_{1}", itemBlueprint->Name(), index));
    usingItems[index] = item;
    return *item;
}

TwScrollViewItem& TwScrollView::CreateItem() {
    // A new item is made only when none is parked, so the first one gets 0 and later ones count on
    // from those in use.
    int number = static_cast<int>(usingItems.size());
    SceneObject& object = *Scene::Instantiate(*itemBlueprint, &Content());
    object.SetActive(true);
    object.transform.SetLocalScale({1, 1, 1});
    // With both anchors in one point, the position counts from that corner and the size delta is
    // the full size.
    object.transform.SetAnchors(CornerOf(direction), CornerOf(direction));
    auto& item = *object.GetOrAdd<TwScrollViewItem>();
    item.Event_OnWrapContentItemSizeChanged.Add(this, &TwScrollView::Response_ItemSizeChanged);
    // Creation handlers run before the item is filled for the first time, so they can prepare it
    // for the refresh handler.
    Event_OnCreateScrollViewItemIncludeIndex.Raise(object, number);
    Event_OnCreateScrollViewItem.Raise(object);
    return item;
}

void TwScrollView::UpdateOneItemData(TwScrollViewItem& item, int index) {
    item.SetIndex(index);
    if (useGalleryMode) item.ScaleTo(layout.Size(index));
    Event_OnRefreshScrollViewItem.Raise(item.Owner(), index);
}

TwScrollViewItem* TwScrollView::GetItem(int index) const {
    auto found = usingItems.find(index);
    return found == usingItems.end() ? nullptr : found->second.Get();
}

std::vector<TwScrollViewItem*> TwScrollView::ItemList() const {
    std::vector<TwScrollViewItem*> list;
    for (const auto& [index, item] : usingItems)
        if (item) list.push_back(item.Get());
    return list;
}

// ---- scrolling ----

bool TwScrollView::OnPointer(PointerKind kind, PointerEvent&) {
    if (kind != PointerKind::BeginDrag) return false;
    // An animated move would pull against the drag.
    move.Kill();
    Event_OnBeginDrag.Raise();
    return false;  // the drag is the ScrollRect's
}

// Makes near positions equal: .498 and .504 both become 50.
static Vector2 InHundredths(Vector2 value) { return {std::nearbyint(value.x * 100), std::nearbyint(value.y * 100)}; }

void TwScrollView::OnScrollRectValueChanged(Vector2 percent) {
    Vector2 moved = ContentOffset() - lastContentPosition, view = scrollRect->Viewport().transform.Size();
    // Another view size changes the range in view even when the content hasn't moved.
    bool isResized = std::exchange(lastViewSize, view) != view;
    if (!isResized && std::abs(moved.x) < .01f && std::abs(moved.y) < .01f) return;
    lastContentPosition = ContentOffset();
    // Compares with the last position that was acted on, not the last one seen, so slow movement
    // adds up until it reaches another hundredth.
    isScrollStop = jugeDrag && InHundredths(percent) == InHundredths(lastScrollRectPercent);
    if (isScrollStop) return;
    lastScrollRectPercent = percent;
    // Comes before the pass, because it changes the sizes from which the range in view follows.
    if (useGalleryMode) UpdateItemInViewRangeForGallery();
    UpdateItemInViewRange(false);
    Event_OnScrolling.Raise();
}

}
