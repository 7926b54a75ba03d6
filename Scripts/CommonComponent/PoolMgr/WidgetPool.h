#pragma once

#include "Engine/Scene/ComponentType.h"
#include "OrbFramework/Module/ObjectPool/ScriptletPool.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"

#include <algorithm>
#include <vector>

namespace Game {

// The pool of one kind of widget. They are copies of the template that is named like their class, or as the class's
// `blueprint` says, and rest below `parent`. A widget comes back by RecycleOne or, if it has one, by its Event_Over;
// then its Clear, if there is one, stops what it was doing.
//     GlyphLabel* label = PoolMgr_GlyphLabel::Get();
template <class Widget, Engine::SceneObject& (*parent)()>
class WidgetPool {
public:
    // The group names those that are taken back together.
    static Widget* Get(int group = 0) {
        Widget* widget = Pool().GetInstance();
        out.push_back({widget, group});
        return widget;
    }
    // Leaves alone what isn't out.
    static void RecycleOne(Widget* widget) {
        auto found = std::find_if(out.begin(), out.end(), [&](const Taken& taken) { return taken.widget == widget; });
        if (!widget || found == out.end()) return;
        out.erase(found);
        Return(*widget);
    }
    static void RecycleAll() {
        for (const Taken& taken : std::exchange(out, {}))
            if (taken.widget) Return(*taken.widget);
    }
    static void RecycleAll(int group) {
        for (const Taken& taken : std::vector(out))
            if (taken.group == group) RecycleOne(taken.widget.Get());
    }
    // In the order in which they were taken.
    static std::vector<Widget*> Out() {
        std::vector<Widget*> widgets;
        for (const Taken& taken : out)
            if (taken.widget) widgets.push_back(taken.widget.Get());
        return widgets;
    }

private:
    struct Taken {
        Engine::Ref<Widget> widget;
        int group;
    };
    static inline std::vector<Taken> out;

    static void Return(Widget& widget) {
        if constexpr (requires { widget.Clear(); }) widget.Clear();
        Pool().RecycleInstance(&widget);
    }

    static void WaitForEnd(Widget* made) {
        made->Event_Over.Add(made, [made](auto&) { RecycleOne(made); });
    }

    using Instances = OrbFramework::ScriptletPool<Widget>;
    static Instances& Pool() {
        static Instances& pool = *MakePool();
        return pool;
    }
    static Instances* MakePool() {
        std::string_view name = Engine::TypeOf<Widget>().name;
        if constexpr (requires { Widget::blueprint; }) name = Widget::blueprint;
        auto* pool = new Instances(OrbFramework::ResMgr::Load<Widget>(name), &parent());
        if constexpr (requires(Widget & widget) { widget.Event_Over; }) pool->OnCreateBlueprint.Add(&WaitForEnd);
        return pool;
    }
};

}
