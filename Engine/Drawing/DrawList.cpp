/*
 * Walks the active part of the scene tree and gathers its visuals with the sorting, camera, fade
 * and clip they take over from above, then sorts them back to front. Visit hands the surroundings
 * down by value, so a change in one branch doesn't reach its siblings. The items live in one
 * static buffer that each Collect refills, so a later call overwrites an earlier result.
 */
#include "Engine/Drawing/DrawList.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/Mask.h"
#include "Engine/Drawing/Visual.h"
#include "Engine/Scene/Scene.h"

#include <algorithm>
#include <tuple>

namespace Engine {

namespace {

// What an object takes over from those above it.
struct Surroundings {
    int layer = 0, order = 0;
    const Camera* camera = nullptr;  // of the canvas; outside each object has that of its layer
    float alpha = 1;
    Rect clip;
    bool isClipped = false;
    bool isInCanvas = false;
};

class Collector {
public:
    std::vector<DrawList::Item> items;

    void Visit(const SceneObject& object, Surroundings around) {
        // A pass of its own before the visuals, so that a mask or group listed after a visual of
        // the same object still counts for it.
        for (Component* component : object.Components())
            if (component->IsActive()) Enter(*component, around);
        for (Component* component : object.Components())
            if (auto* visual = dynamic_cast<Visual*>(component); visual && visual->IsActive()) Add(*visual, around);
        for (int i = 0; i < object.ChildCount(); i++)
            if (object.Child(i)->IsActive()) Visit(*object.Child(i), around);
    }

private:
    static void Enter(const Component& component, Surroundings& around) {
        if (auto* canvas = dynamic_cast<const Canvas*>(&component)) return Enter(*canvas, around);
        if (auto* group = dynamic_cast<const CanvasGroup*>(&component)) around.alpha *= group->Alpha();
        if (auto* mask = dynamic_cast<const Mask*>(&component)) Clip(mask->Area(), around);
    }

    // An order without a layer counts inside the layer of the canvas above.
    static void Enter(const Canvas& canvas, Surroundings& around) {
        if (canvas.OwnLayer().IsOwn()) around.layer = canvas.OwnLayer().Index();
        // Below layer 2, order 5: order 7 without a layer gives 2 and 7, a layer of its own with
        // order 0 resets the order to 0, and neither leaves 2 and 5.
        if (canvas.OwnLayer().IsOwn() || canvas.SortingOrder() != 0) around.order = canvas.SortingOrder();
        // A nested canvas keeps the camera of the outermost one.
        if (!around.isInCanvas) around.camera = canvas.ShownBy();
        around.isInCanvas = true;
    }

    static const Camera* CameraFor(const SceneObject& object, const Surroundings& around) {
        return around.isInCanvas ? around.camera : Camera::For(object);
    }

    static void Clip(const SceneObject& object, Surroundings& around) {
        const Camera* camera = CameraFor(object, around);
        if (!camera) return;
        Rect clip = camera->AreaOf(object);
        // The start value means nothing until isClipped is set, so the first clip replaces it;
        // nested ones narrow it.
        around.clip = around.isClipped ? around.clip.Intersection(clip) : clip;
        around.isClipped = true;
    }

    void Add(Visual& visual, const Surroundings& around) {
        const Camera* camera = CameraFor(visual.Owner(), around);
        if (!camera) return;
        // Inside a canvas a visual's own order counts just when it has its own layer.
        bool hasOwnSorting = !around.isInCanvas || visual.OwnLayer().IsOwn();
        int layer = hasOwnSorting ? visual.OwnLayer().Index() : around.layer;
        int order = hasOwnSorting ? visual.SortingOrder() : around.order;
        items.push_back({layer, order, static_cast<int>(items.size()), &visual, camera, around.alpha, around.clip,
                         around.isClipped, around.isInCanvas});
    }
};

}

const std::vector<DrawList::Item>& DrawList::Collect() {
    static auto& collector = *new Collector;  // keeps its memory from frame to frame
    collector.items.clear();
    for (const SceneObject* root : Scene::Roots())
        if (root->IsActive()) collector.Visit(*root, {});
    // std::sort may reorder equals, but place differs for each item, so the result is definite.
    std::sort(collector.items.begin(), collector.items.end(), [](const Item& a, const Item& b) {
        return std::tie(a.layer, a.order, a.place) < std::tie(b.layer, b.order, b.place);
    });
    return collector.items;
}

}
