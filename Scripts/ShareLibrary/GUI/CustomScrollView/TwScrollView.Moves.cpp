/*
 * Moves the list to an entry, at once or animated, and lays out the gallery, where items shrink
 * away from the middle. Targets are computed as offsets, which grow from the start of the list in
 * each direction; Offset and PositionAt translate between them and the content's anchored
 * position. Each move first stops what still runs, then shifts the content and brings the items in
 * view up to date. The layout must hold the current sizes before a target is computed.
 */
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"

using namespace Engine;

namespace Game {

float TwScrollView::ViewLength() const { return layout.Along(scrollRect->Viewport().transform.Size()); }

// The content hangs at its starting edge, so scrolling on moves it left or down in a plain list,
// but right or up in a reversed one.
float TwScrollView::Offset() const {
    float position = layout.Along(ContentOffset());
    return IsReversed(direction) ? position : -position;
}

// Zero when the content fits into the view, which keeps the clamps below valid.
float TwScrollView::LargestOffset() const { return std::max(0.f, layout.Length() - ViewLength()); }

Vector2 TwScrollView::PositionAt(float offset) const {
    float position = IsReversed(direction) ? offset : -offset;
    return IsVertical(direction) ? Vector2{0, position} : Vector2{position, 0};
}

void TwScrollView::ResetContentPosition() { MoveContent(PositionAt(std::clamp(Offset(), 0.f, LargestOffset()))); }

// ---- to an entry ----

// Lists from the left and from the top bring its leading edge to the start of the view.
float TwScrollView::OffsetOf(int index, bool isBeginOrEnd) const {
    // Callers add up to a line to the index, which may lead past the end. Of 10 entries with 3 per
    // line, 9 + 3 becomes 9.
    auto pivotPlace = [this](int other) { return layout.PivotPlace(std::min(other, layout.Count() - 1)); };
    switch (direction) {
    case SliderDirection::LeftToRight:
        // Half of the left padding stays in view before the entry: with padding 10, the offset is
        // 5 less than its start.
        return isBeginOrEnd ? layout.Start(index) - std::trunc(padding.left / 2) : pivotPlace(index);
    case SliderDirection::RightToLeft:
        return isBeginOrEnd ? layout.Start(std::min(index + layout.perLine, layout.Count() - 1)) - padding.right
                            : pivotPlace(index + layout.perLine) - ViewLength();
    case SliderDirection::BottomToTop: return pivotPlace(index) - (isBeginOrEnd ? ViewLength() : 0);
    case SliderDirection::TopToBottom:
        return isBeginOrEnd ? layout.Start(index) : pivotPlace(index + layout.perLine - 1) - padding.bottom;
    }
    return 0;
}

Vector2 TwScrollView::CalculateContentPositionByIndex(int index, bool isBeginOrEnd, bool clampResult) const {
    // An unknown entry yields the present position, so a move to it changes nothing.
    if (!Has(index)) return ContentOffset();
    if (useGalleryMode && !isBeginOrEnd) {
        OrbFramework::Debug::LogError("TwWrapContent Gallery 暂不支持此模式，原因：计算过于烦繁");
        return {};
    }
    // Entries before the target count with their smallest size in the gallery, because they will
    // lie outside the view.
    float offset = useGalleryMode ? layout.Along(layout.itemSize) * SmallestScale() * static_cast<float>(index)
                                  : OffsetOf(index, isBeginOrEnd);
    return PositionAt(clampResult ? std::clamp(offset, 0.f, LargestOffset()) : offset);
}

Vector2 TwScrollView::CalculateContentCenterOnPosition(int index) const {
    if (!Has(index)) return ContentOffset();
    // An entry with its middle at 300 in a view of 400 gives 100. With its middle at 150 the
    // result would be -50, and the clamp makes it 0.
    if (!useGalleryMode) return PositionAt(std::clamp(layout.Middle(index) - ViewLength() / 2, 0.f, LargestOffset()));
    if (!IsVertical(direction)) return PositionAt(GalleryCenterOffset(index));
    OrbFramework::Debug::LogError("TwWrapContent 尚未实现的Feature");
    return {};
}

// Only along the list.
Vector2 TwScrollView::MoveContent(Vector2 position) {
    // Starts from the present position to keep the part across the list, which PositionAt leaves
    // at 0.
    Vector2 target = ContentOffset();
    (IsVertical(direction) ? target.y : target.x) = layout.Along(position);
    Content().transform.SetAnchoredPosition(target);
    return target;
}

void TwScrollView::StopMoving() {
    // Both can drive the content: the tween, and the ScrollRect with its own movement. Either one
    // would pull it away from a new target.
    move.Kill();
    scrollRect->StopMovement();
}

Vector2 TwScrollView::MoveToTargetPosition(int index, bool isBeginOrEnd) {
    StopMoving();
    Vector2 position = MoveContent(CalculateContentPositionByIndex(index, isBeginOrEnd, true));
    // Forced, so entries already shown get their data again; MoveTargetToCenter refreshes only
    // those that newly come into view.
    UpdateItemInViewRange(true);
    return position;
}

Vector2 TwScrollView::MoveTargetToCenter(int index) {
    StopMoving();
    Vector2 position = MoveContent(CalculateContentCenterOnPosition(index));
    UpdateItemInViewRange(false);
    return position;
}

Tween TwScrollView::MoveContentAnimated(Vector2 position, float shortest, float longest) {
    StopMoving();
    float from = layout.Along(ContentOffset()), to = layout.Along(position);
    // The time grows with the distance in views: 100 in a view of 800 takes half a second, within
    // the limits. The lower bound of 1 avoids a division by zero.
    float seconds = std::clamp(4 * std::abs(to - from) / std::max(1.f, ViewLength()), shortest, longest);
    move = IsVertical(direction) ? MoveAnchoredYTo(Content(), to, seconds) : MoveAnchoredXTo(Content(), to, seconds);
    // Entries that come into view on the way need items at each step, not just at the end.
    return move.OnUpdate([this] { UpdateItemInViewRange(false); });
}

Tween TwScrollView::MoveToTargetPositionAnimated(int index, bool isBeginOrEnd) {
    return MoveContentAnimated(CalculateContentPositionByIndex(index, isBeginOrEnd, true), .1f, .2f);
}

Tween TwScrollView::MoveTargetToCenterAnimated(int index) {
    return MoveContentAnimated(CalculateContentCenterOnPosition(index), .3f, 1);
}

void TwScrollView::MoveTargetToCenter(float offset, std::function<void()> callback) {
    StopMoving();
    // The offset is an anchored y as it stands, neither converted nor clamped. The items are
    // updated before the callback, which thus finds them in place.
    move = MoveAnchoredYTo(Content(), offset, .2f).OnComplete([this, callback = std::move(callback)] {
        UpdateItemInViewRange(false);
        if (callback) callback();
    });
}

// ---- the gallery ----

constexpr float SCALE_MIN_SIZE = .2f;

// The curve takes the distance from the middle as a share of half the view, so 1 is the edge and
// beyond.
float TwScrollView::SmallestScale() const { return std::max(galleryItemScaleCurve(1), SCALE_MIN_SIZE); }

void TwScrollView::UpdateItemInViewRangeForGallery() {
    float half = ViewLength() / 2, middle = Offset() + half;
    // Entries without an item count with the smallest size; the loop replaces it for those that
    // have one.
    std::vector<Vector2> sizes(layout.Sizes().size(), layout.itemSize * SmallestScale());
    for (auto& [index, item] : usingItems) {
        if (!item || !Has(index)) continue;
        // In a view of 400 at offset 100 the middle is 300, so an entry with its middle at 400 has
        // distance .5.
        float distance = (layout.Middle(index) - middle) / half, share = std::min(std::abs(distance), 1.f);
        // Turned round for reversed lists, so that positive means right or up on the screen in
        // each direction.
        item->SetRelativePosToCenter(IsReversed(direction) ? -distance : distance);
        item->Scale(std::max(galleryItemScaleCurve(share), SCALE_MIN_SIZE));
        item->Owner().GetOrAdd<CanvasGroup>()->SetAlpha(galleryItemAlphaCurve(share));
        sizes[static_cast<size_t>(index)] = item->Size();
    }
    SetSizes(std::move(sizes));
}

// The items' sizes depend on where they lie, and the other way round: each round comes closer.
void TwScrollView::ForceRefreshItemForGallery() {
    // These rounds work on the items already in use; only the pass after them takes or parks items
    // for the new sizes.
    for (int i = 0; i < 10; i++) UpdateItemInViewRangeForGallery();
    UpdateItemInViewRange(false);
}

// Counts how many items fill the view around the one in the middle; those before them have their smallest size.
float TwScrollView::GalleryCenterOffset(int index) const {
    // The entry in the middle has its full size, so the filled length starts with it.
    float item = layout.itemSize.x, view = ViewLength(), smallest = SmallestScale() * item, filled = item;
    int count = 0;
    for (; filled < view; count++) {
        float width = item / 2;
        for (int round = 0; round < 20; round++) {
            // A neighbour's size depends on its distance, which depends on its size. Averaging
            // guess and result narrows this down to a difference of 1, or ends after 20 rounds.
            float wanted = galleryItemScaleCurve((filled + width) / view) * item;
            if (std::abs(wanted - width) <= 1) break;
            width = (wanted + width) / 2;
        }
        // Twice, for one neighbour on each side.
        filled += 2 * std::max(width, smallest);
    }
    // The first part is what sticks out of the view on one side. With an item of 100, a view of
    // 300 and neighbours of 50, two fit on each side and nothing sticks out; entry 5 then has
    // three small ones before the view, which gives 150.
    return (filled - view) / 2 + smallest * static_cast<float>(std::max(index - count, 0));
}

}
