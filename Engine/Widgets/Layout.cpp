/*
 * Keeps a list of the enabled layout components and applies them in order of depth, one axis after
 * the other. Run does so for the whole scene once redraw requests have come in since its last
 * pass, while Rebuild does it at once for one object and what lies below it. Measure is what the
 * components ask for sizes: it takes the content's own wishes and lets a LayoutElement override
 * them.
 */
#include "Engine/Widgets/Layout.h"

#include "Engine/Core/Log.h"
#include "Engine/Core/Redraw.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/LayoutElement.h"
#include "Engine/Widgets/LayoutGroup.h"

#include <algorithm>

namespace Engine {

static std::vector<LayoutComponent*>& ActiveLayouts() {
    // Never destroyed, so layouts that are disabled while the program shuts down still find it.
    static auto& layouts = *new std::vector<LayoutComponent*>;
    return layouts;
}

void LayoutComponent::OnEnabled() { ActiveLayouts().push_back(this); }

void LayoutComponent::OnDisabled() { std::erase(ActiveLayouts(), this); }

// ---- what an object asks for ----

static std::optional<LayoutSize> MeasureContent(const SceneObject& object, int axis) {
    // A group comes before a label or picture on the same object, which then has no say in the
    // size.
    if (const auto* group = object.Get<LayoutGroup>()) return group->Measure(axis);
    if (const auto* label = object.Get<Label>()) {
        float length = axis == 0 ? label->PreferredWidth() : label->PreferredHeight();
        return LayoutSize{0, length, -1};
    }
    // A sliced picture fits any size.
    const auto* image = object.Get<Image>();
    const Sprite* sprite = image ? image->GetSprite().Get() : nullptr;
    if (!sprite || !sprite->Border().IsEmpty()) return {};
    float length = Along(sprite->Size(), axis);
    return LayoutSize{length, length, -1};
}

// Each value of the element that is 0 or more replaces the content's, one by one. A label that
// prefers 80 under an element with a min of 120 ends up preferring 120, as preferred is never left
// below min.
std::optional<LayoutSize> Layout::Measure(const SceneObject& object, int axis) {
    auto size = MeasureContent(object, axis);
    const auto* element = object.Get<LayoutElement>();
    if (!element) return size;
    float min = Along(element->min, axis), preferred = Along(element->preferred, axis);
    float flexible = Along(element->flexible, axis);
    // An element that sets nothing along this axis must not turn "no wish" into a wish for size 0.
    if (!size && min < 0 && preferred < 0 && flexible < 0) return {};
    if (!size) size = LayoutSize{0, 0, -1};
    if (min >= 0) size->min = min;
    if (preferred >= 0) size->preferred = preferred;
    if (flexible >= 0) size->flexible = flexible;
    size->preferred = std::max(size->preferred, size->min);
    return size;
}

// ---- the pass ----

// First all widths, then all heights, since a text's height follows from its width. Parents go before their children,
// and what fits an object to its content goes before what places the content.
static void Apply(const SceneObject* within) {
    struct Due {
        int rank;
        Ref<LayoutComponent> layout;
    };
    // Collected before anything is applied, so layouts that get enabled or disabled during the
    // pass don't disturb the loop over the active ones. Each is held by a Ref and checked again
    // before its turn.
    std::vector<Due> due;
    for (LayoutComponent* layout : ActiveLayouts()) {
        const SceneObject& owner = layout->Owner();
        if (within && &owner != within && !owner.IsChildOf(*within)) continue;
        int rank = dynamic_cast<LayoutGroup*>(layout) ? 1 : 0;
        // Two ranks for each level: at the root FitContent has 0 and a group 1, on a child of the
        // root they have 2 and 3.
        for (const SceneObject* parent = owner.Parent(); parent; parent = parent->Parent()) rank += 2;
        due.push_back({rank, layout});
    }
    std::stable_sort(due.begin(), due.end(), [](const Due& a, const Due& b) { return a.rank < b.rank; });
    for (int axis : {0, 1})
        for (const Due& each : due)
            if (each.layout) Guarded("layout", [&] { each.layout->Apply(axis); });
}

void Layout::Run() {
    static uint64_t settled = 0;
    if (settled == Redraw::Requests()) return;
    Canvas::FitAll();
    Apply(nullptr);
    // Read again after the pass, so requests that the pass itself has made don't set off another
    // one in the next frame.
    settled = Redraw::Requests();
}

void Layout::Rebuild(const SceneObject& object) { Apply(&object); }

}
