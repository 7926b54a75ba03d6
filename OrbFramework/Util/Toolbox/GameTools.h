#pragma once

#include "Engine/Scene/Scene.h"
#include "OrbFramework/Util/Format.h"

#include <algorithm>
#include <functional>
#include <string_view>
#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
class Toggle;
}

namespace OrbFramework {

// Calls that put up with absent widgets: those that would show something say so in the log.
class GameTools {
public:
    using SceneObject = Engine::SceneObject;

    // The token takes the listener away again.
    static Engine::EventToken SafeAddListener(Engine::Button* button, std::function<void()> action);
    static Engine::EventToken SafeAddListener(Engine::Toggle* toggle, std::function<void(bool)> action);
    static void SafeRemoveListener(Engine::Button* button, Engine::EventToken token);
    static void SafeRemoveListener(Engine::Toggle* toggle, Engine::EventToken token);
    static void SafeRemoveAllListeners(Engine::Button* button);
    static void SafeRemoveAllListeners(Engine::Toggle* toggle);

    // Shows the picture once its package is open.
    static void LoadTexture(Engine::Image* image, const std::string& textureName);
    static void SetSafeText(Engine::Label* label, std::string_view text);
    template <class... Values>
    static void SetSafeText(Engine::Label* label, std::string_view format, const Values&... values) {
        SetSafeText(label, std::string_view(Format(format, values...)));
    }
    static void SafeSetAcvtive(SceneObject* object, bool active);
    // Turns and grows around the point that its sprite names.
    static void ApplyTexturePivotToImage(Engine::Image& image);

    // With all below it; texts may keep their look. An absent object is left alone.
    static void SetColorGray(SceneObject* object, bool isGray, bool isRemoveText);
    static void SetMaterialGray(SceneObject* object, bool isGray, bool isRemoveText);
    static bool AddUINotGray(SceneObject* object);
    static bool RemoveUINotGray(SceneObject* object);  // whether there was a mark

    // From this child on.
    static void ClearChildren(SceneObject* parent, int index = 0);
    // An active copy.
    static SceneObject* AddChild(const SceneObject& blueprint, SceneObject* parent);

    // None when no element fits.
    template <class List, class Test>
    static auto Find(List& list, Test test) -> decltype(&*list.begin()) {
        auto found = std::find_if(list.begin(), list.end(), test);
        return found == list.end() ? nullptr : &*found;
    }
    // All components T at and below the object: those that are also one of the Kinds, and the others; last first.
    template <class T, class... Kinds>
    static void FindChildComponent(const SceneObject& object, bool includeInactive, std::vector<T*>& contain,
                                   std::vector<T*>& notContain) {
        contain.clear();
        notContain.clear();
        auto all = object.GetAllInChildren<T>(includeInactive);
        for (auto each = all.rbegin(); each != all.rend(); ++each)
            ((dynamic_cast<Kinds*>(*each) || ...) ? contain : notContain).push_back(*each);
    }
    template <class T>
    static T* GetOrAddComponent(SceneObject* object) {
        return object ? object->GetOrAdd<T>() : nullptr;
    }
};

}
