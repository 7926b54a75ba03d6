#pragma once

#include <string_view>

namespace Engine {
class SceneObject;
}

namespace OrbFramework {

// What is done to an object together with all below it.
class SceneObjectExtend {
public:
    using SceneObject = Engine::SceneObject;

    static void SetLayerRecursively(SceneObject& object, int layer);
    // Throws for an unknown name.
    static void SetLayerRecursively(SceneObject& object, std::string_view layerName);

    // At once, not at the end of the frame.
    static void ClearAllChildrenImmediate(SceneObject& parent) { ClearChildernImmediateExp(parent, {}); }
    // Those of this name stay.
    static void ClearChildernImmediateExp(SceneObject& parent, std::string_view name);
    // To its parent's place and size.
    static void Reset(SceneObject& object);
};

}
