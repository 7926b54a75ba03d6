/*
 * Moves a content object behind a viewport, with positions and distances reckoned in the
 * viewport's local space. Dragging, the wheel, the scrollbars and the glide after a drag all end
 * in MoveContent, which only shifts the object. Once a frame OnLateStep measures the drag's speed
 * or glides, then TellChanges compares the rectangles with those last told, updates the bars and
 * raises the event. The bars are updated silently, so their handlers don't answer back.
 */
#include "Engine/Widgets/ScrollRect.h"

#include "Engine/Input/ScreenPoint.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(ScrollRect)

void ScrollRect::OnCreated() {
    if (horizontalScrollbar)
        horizontalScrollbar->Event_Changed.Add(this, [this](float value) {
            // A reversed bar counts from the other end, so its value is turned over here and again
            // in Show.
            SetHorizontalPosition(IsReversed(horizontalScrollbar->Direction()) ? 1 - value : value);
        });
    if (verticalScrollbar)
        verticalScrollbar->Event_Changed.Add(this, [this](float value) {
            SetVerticalPosition(IsReversed(verticalScrollbar->Direction()) ? 1 - value : value);
        });
}

Rect ScrollRect::ContentRect() const {
    if (!content) return {};
    Rect rect = content->transform.GetRect();
    const Transform& view = Viewport().transform;
    Vector2 a = view.ToLocal(content->transform.ToWorld(rect.Min()));
    Vector2 b = view.ToLocal(content->transform.ToWorld(rect.Max()));
    // The smaller corner and absolute lengths keep the rectangle upright even if the content is
    // mirrored or turned by half against the viewport.
    return {std::min(a.x, b.x), std::min(a.y, b.y), std::abs(b.x - a.x), std::abs(b.y - a.y)};
}

// ---- position ----

static float NormalizedAlong(float viewMin, float viewLength, float contentMin, float contentLength,
                             float whenFitting) {
    // A view from 0 to 100 over content that starts at -50 and is 300 long hides 200, which gives
    // 50 / 200 = .25. If nothing is hidden there is nothing to divide by, so a fixed answer stands
    // in: 0 for the left, 1 for the top.
    float hidden = contentLength - viewLength;
    return hidden > .01f ? (viewMin - contentMin) / hidden : whenFitting;
}

Vector2 ScrollRect::NormalizedPosition() const {
    Rect view = Viewport().transform.GetRect(), inner = ContentRect();
    return {NormalizedAlong(view.x, view.width, inner.x, inner.width, 0),
            NormalizedAlong(view.y, view.height, inner.y, inner.height, 1)};
}

void ScrollRect::SetNormalizedPosition(Vector2 position) {
    Rect view = Viewport().transform.GetRect(), inner = ContentRect();
    Vector2 hidden = inner.Size() - view.Size();
    // The reverse of NormalizedAlong: with 200 hidden and a position of .25 the content must start
    // 50 before the view. An axis on which the content fits isn't moved.
    Vector2 wanted = view.Min() - position * hidden;
    MoveContent({hidden.x > .01f ? wanted.x - inner.x : 0, hidden.y > .01f ? wanted.y - inner.y : 0});
    velocity = {};
}

void ScrollRect::MoveContent(Vector2 offset) {
    if (!content || offset == Vector2{}) return;
    Transform& transform = content->transform;
    const Transform& view = Viewport().transform;
    // Turned as a direction, not as a point, so the viewport's own place doesn't get added to the
    // offset.
    Vector2 inWorld = view.LocalToWorld().ApplyDirection(offset);
    transform.SetPosition(transform.Position() + Vector3(inWorld));
}

static float ExcessAlong(float viewMin, float viewLength, float contentMin, float contentLength, float pivot) {
    float hidden = contentLength - viewLength;
    // Content of 60 in a view from 0 to 100 with pivot 1 has -40 hidden and rests at 40, its far
    // edge on the view's. Larger content may start anywhere from viewMin - hidden to viewMin;
    // beyond that the result leads back to the nearer edge.
    if (hidden <= 0) return viewMin - pivot * hidden - contentMin;
    return std::clamp(contentMin, viewMin - hidden, viewMin) - contentMin;
}

// What fits into the view rests where its pivot says: a list that hangs by its upper edge at the top.
Vector2 ScrollRect::Excess(Vector2 offset) const {
    // Needs content: Drag, Scroll and OnLateStep return early without it.
    Rect view = Viewport().transform.GetRect(), inner = ContentRect();
    Vector2 pivot = content->transform.Pivot();
    return {horizontal ? ExcessAlong(view.x, view.width, inner.x + offset.x, inner.width, pivot.x) : 0,
            vertical ? ExcessAlong(view.y, view.height, inner.y + offset.y, inner.height, pivot.y) : 0};
}

// ---- the pointer ----

bool ScrollRect::OnPointer(PointerKind kind, PointerEvent& event) {
    switch (kind) {
    case PointerKind::PotentialDrag: PotentialDrag(event); return true;
    case PointerKind::BeginDrag: BeginDrag(event); return true;
    case PointerKind::Drag: Drag(event); return true;
    case PointerKind::EndDrag: EndDrag(event); return true;
    case PointerKind::Scroll: Scroll(event); return true;
    default: return false;
    }
}

// Stops a gliding list at once, whether or not a drag follows.
void ScrollRect::PotentialDrag(PointerEvent&) { velocity = {}; }

void ScrollRect::BeginDrag(PointerEvent& event) {
    isDragging = true;
    dragStart = ScreenToLocal(Viewport(), event.position);
    contentStart = lastPosition = ContentRect().Min();
}

// Beyond its edges the content follows ever more reluctantly, by a view's length at most.
static float Resisted(float excess, float viewLength) {
    // Pulling 100 past the edge of a view of 300 shows as 100 * 300 / 400 = 75.
    return viewLength > 0 ? excess * viewLength / (viewLength + std::abs(excess)) : 0;
}

void ScrollRect::Drag(PointerEvent& event) {
    if (!isDragging || !content) return;
    // Reckoned from where the drag began, not from the last event, so rounding doesn't add up and
    // the resistance applies to the whole pull. If the finger has gone 30 and the content 20, the
    // offset is 10.
    Vector2 offset = contentStart + ScreenToLocal(Viewport(), event.position) - dragStart - ContentRect().Min();
    offset = {horizontal ? offset.x : 0, vertical ? offset.y : 0};
    Vector2 excess = Excess(offset), view = Viewport().transform.Size();
    // Adding the excess puts the content exactly at its edge; with elasticity the resisted part is
    // then let out again.
    offset += excess;
    if (elasticity > 0) offset -= {Resisted(excess.x, view.x), Resisted(excess.y, view.y)};
    MoveContent(offset);
}

void ScrollRect::EndDrag(PointerEvent&) { isDragging = false; }

void ScrollRect::Scroll(PointerEvent& event) {
    if (!content) return;
    Vector2 offset = -event.scroll * scrollStep;
    // A scroll of (0, -1) gives an offset of (0, 60), which becomes (-60, 0).
    if (!vertical) offset = {offset.x - offset.y, 0};  // any wheel turns a row
    if (!horizontal) offset.x = 0;
    // The excess is added in full, so the wheel stops at the edges even when dragging is elastic.
    MoveContent(offset + Excess(offset));
    velocity = {};
}

// ---- every frame ----

void ScrollRect::OnLateStep() {
    if (!content) return;
    float seconds = Time::UnscaledDelta();  // lists scroll in a paused game too
    Vector2 position = ContentRect().Min();
    // The speed is smoothed: at 60 frames a second it moves a third of the way to the newest
    // measurement, and from 50 ms a frame it takes that over whole. Without inertia it stays zero,
    // so letting go leaves only the spring.
    if (isDragging && seconds > 0)
        velocity =
            inertia ? Lerp(velocity, (position - lastPosition) / seconds, std::min(1.f, seconds * 20)) : Vector2{};
    lastPosition = position;
    if (!isDragging) Glide(seconds);
    // Comes last, so that bars and listeners get the place where the content ends up in this
    // frame.
    TellChanges();
}

void ScrollRect::Glide(float seconds) {
    Vector2 excess = Excess();
    constexpr float still = .05f;
    // The decay below never quite reaches zero, so a crawl is cut off here.
    if (velocity.Length() < 1) velocity = {};
    if (velocity == Vector2{} && std::abs(excess.x) < still && std::abs(excess.y) < still) return;
    // The power makes the decay independent of the frame rate: two half seconds leave as much
    // speed as one whole one.
    velocity = velocity * std::pow(deceleration, seconds);
    // Past an edge the speed on that axis is dropped and only the spring moves the content.
    if (std::abs(excess.x) >= still) velocity.x = 0;
    if (std::abs(excess.y) >= still) velocity.y = 0;
    Vector2 offset = velocity * seconds;
    if (elasticity > 0)
        offset += excess.Length() < .5f ? excess : excess * (1 - std::exp(-seconds / elasticity));
    else
        offset += Excess(offset);
    MoveContent(offset);
}

static void Show(Scrollbar* bar, float position, float viewLength, float contentLength) {
    if (!bar) return;
    bar->SetSize(contentLength > 0 ? viewLength / contentLength : 1);
    // With a notification the bar's handler would call SetNormalizedPosition, which clears the
    // velocity and would end the glide.
    bar->SetValueWithoutNotify(IsReversed(bar->Direction()) ? 1 - position : position);
}

void ScrollRect::TellChanges() {
    Rect inner = ContentRect(), view = Viewport().transform.GetRect();
    if (inner == toldContent && view == toldViewport) return;
    // Stored before the event is raised, so if a listener moves the content again, the next frame
    // notices and tells that too.
    toldContent = inner;
    toldViewport = view;
    Vector2 position = NormalizedPosition();
    Show(horizontalScrollbar.Get(), position.x, view.width, inner.width);
    Show(verticalScrollbar.Get(), position.y, view.height, inner.height);
    Event_Changed.Raise(position);
}

}
