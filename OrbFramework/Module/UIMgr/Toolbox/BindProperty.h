#pragma once

#include "Engine/Animation/Ease.h"
#include "Engine/Drawing/Sprite.h"
#include "Engine/Scene/Fields.h"
#include "OrbFramework/Util/Debug.h"

#include <boost/core/demangle.hpp>
#include <string>
#include <string_view>
#include <vector>

namespace OrbFramework {

// The objects at and below a component's, to be found by name whatever its case.
class CacheSceneObjet {
public:
    CacheSceneObjet(const Engine::Component& parent, bool includeInactive);
    // Depth first; none when there is no such.
    Engine::SceneObject* GetObj(std::string_view name) const;

private:
    std::vector<Engine::SceneObject*> allChilds;
};

namespace Detail {

template <class T>
constexpr bool isPlainValue = boost::mp11::mp_contains<
    boost::mp11::mp_list<float, int, double, std::string, Engine::Vector2, Engine::Vector3, Engine::Rect,
                         Engine::Ref<Engine::Sprite>, Engine::EaseCurve, std::function<void()>>,
    T>::value;

// Gives whether the object has what the field wants.
template <class T>
bool Point(T& field, Engine::SceneObject& object) {
    if constexpr (std::is_same_v<T, Engine::Ref<Engine::SceneObject>>) {
        field = &object;
        return true;
    } else if constexpr (Engine::Detail::isSceneRef<T>) {
        auto* found = object.Get<typename T::Target>();
        if (found) field = found;
        return found;
    } else {
        return false;
    }
}

}

// For views that are put together while running: points each described field of the view at the child of its name, and
// reports in the log. Templates do this by themselves.
template <class View>
void BindProperty(View& target, bool includeInactive = false) {
    CacheSceneObjet children(target, includeInactive);
    std::vector<std::string> report;
    Engine::ForEachField<View>([&](auto described) {
        auto& field = target.*described.pointer;
        using Field = std::remove_cvref_t<decltype(field)>;
        if constexpr (!Detail::isPlainValue<Field>) {
            std::string name = described.name, type = boost::core::demangle(typeid(Field).name());
            Engine::SceneObject* object = children.GetObj(name);
            if (!object)
                return Debug::Log("<color=red>请注意，这个变量没有赋值(不存在此名字的Object)！！这个变量:[" + name +
                                  "]</color>");
            Field before = field;
            if (!Detail::Point(field, *object))
                return Debug::Log("<color=red>请注意，这个变量没有赋值！！这个变量:[" + name +
                                  "]1.有对应的SceneObject,但是没有想要的组件：" + type + "</color>");
            constexpr bool isObject = std::is_same_v<Field, Engine::Ref<Engine::SceneObject>>;
            if constexpr (Engine::Detail::isSceneRef<Field>)
                if (!before)
                    report.push_back("Type:" + type + (isObject ? " Name:<color=blue>" : "  Name:<color=green>") +
                                     name + "</color>");
        }
    });
    Debug::Log("赋值列表数：" + std::to_string(report.size()) + "\n");
    for (const std::string& line : report) Debug::Log(line + "\n");
}

template <class View>
void BindPropertyIncludeInActive(View& target) {
    BindProperty(target, true);
}

}
