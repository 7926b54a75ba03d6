#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Core/Ref.h"
#include "Engine/Scene/Component.h"
#include "Engine/Scene/SceneObject.h"

#include <string_view>

namespace Game {

// Where the widgets live that come and go during play. On the root of the template "PoolMgr"; the pools themselves
// stand in WidgetPools.h.
class PoolMgr : public Engine::Component {
public:
    using SceneObject = Engine::SceneObject;

    // The one in the scene, or a new one.
    static PoolMgr& Instance();
    // In the world: what belongs to the map, and all that rests in its pool.
    static SceneObject& PoolRoot() { return *Instance().poolRoot; }
    // In the world, over the objects of the map: bars, hints.
    static SceneObject& ObjectCanvas() { return *Instance().objectCanvas; }
    // In the world, over all else: numbers.
    static SceneObject& FloatingCanvas() { return *Instance().floatingCanvas; }
    // On the screen, over all views: toasts, flying icons.
    static SceneObject& TipCanvas() { return *Instance().tipCanvas; }

    // While it is on, all touches end above the views.
    static void BlockScreen(bool isOn) { Instance().FullScreenBlock->SetActive(isOn); }

    // An amount that drops from the map.
    static void ShowDrop(Engine::Vector3 position, int64_t count);
    // Damage or healing over a unit, which is seen that far beside its place. Numbers avoid each other, to be read.
    static void ShowDemage(const SceneObject& target, float amount, std::string_view color, bool isCrit,
                           Engine::Vector2 aside = {});
    // One of a hero's last words, over its head.
    static void ShowDeadText(const SceneObject& hero, float seconds);

private:
    Engine::Ref<SceneObject> poolRoot, objectCanvas, floatingCanvas, tipCanvas, FullScreenBlock;
    BOOST_DESCRIBE_CLASS(PoolMgr, (Engine::Component), (), (),
                         (poolRoot, objectCanvas, floatingCanvas, tipCanvas, FullScreenBlock))
};

}
