/*
 * Changes scene objects and what hangs below them. The layer goes to the whole tree, clearing
 * looks at direct children only, and Reset touches just the object itself.
 */
#include "OrbFramework/Util/Toolbox/SceneObjectExtend.h"

#include "Engine/Scene/Layers.h"
#include "Engine/Scene/Scene.h"

#include <stdexcept>

namespace OrbFramework {

void SceneObjectExtend::SetLayerRecursively(SceneObject& object, int layer) {
    object.SetLayer(layer);
    for (int i = 0; i < object.ChildCount(); i++) SetLayerRecursively(*object.Child(i), layer);
}

void SceneObjectExtend::SetLayerRecursively(SceneObject& object, std::string_view layerName) {
    int layer = Engine::layers.Find(layerName);
    // An unknown name throws before any object has changed.
    if (layer < 0) throw std::invalid_argument("no layer " + std::string(layerName));
    SetLayerRecursively(object, layer);
}

// Children with the given name stay; an empty name spares none.
void SceneObjectExtend::ClearChildernImmediateExp(SceneObject& parent, std::string_view name) {
    // Children go at once, so counting down keeps the remaining indices right.
    for (int i = parent.ChildCount() - 1; i >= 0; i--)
        if (name.empty() || parent.Child(i)->Name() != name) Engine::Scene::DestroyNow(parent.Child(i));
}

// The rotation stays as it is.
void SceneObjectExtend::Reset(SceneObject& object) {
    object.transform.SetLocalPosition({});
    object.transform.SetLocalScale({1, 1, 1});
}

}
