#pragma once

#include "Engine/Core/Ref.h"
#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"
#include "OrbFramework/Module/UIMgr/UIArgs.h"

#include <functional>
#include <string>
#include <utility>

namespace Engine {
class Canvas;
}

namespace OrbFramework {

// Base of every view controller: a full screen or a popup, on the root of its template beside a Canvas. Template
// Content/Views/MainSceneUI.json belongs to the class MainSceneUICtrl. UIMgr creates, shows and hides it.
class UIBase : public BindableScriptlet {
public:
    // Once, before the first show: listen to buttons, set up lists and fixed texts.
    virtual void OnCreate() {}
    // At each show: fill the view from the models, listen to their events, play the appear animation.
    virtual void OnShow(const UIArgs&) {}
    // At each hide: stop listening to the models.
    virtual void OnHide() {
        if (hideCallback) hideCallback();
    }

    const std::string& Name() const { return name; }
    // The name of its scene object, the same as the view's.
    const std::string& ObjectName() const;
    Engine::Canvas* UICanvas() const;
    // The views directly below and above; none at the ends, and while it is hidden.
    UIBase* PreviousUI() const;
    UIBase* NextUI() const;
    // Run by the base's OnHide.
    void SetHideCallback(std::function<void()> callback) { hideCallback = std::move(callback); }
    // What its close buttons do.
    virtual void HideThisUI();
    // For a dialog's buttons. The action, if any, may show the dialog again, with other actions.
    void HideThen(std::function<void()> action);
    // Of its own canvas.
    std::pair<std::string, int> GetSortingLayer() const;

    // Darkens what lies behind the view's content. Every hide takes the mask away.
    void ShowMask();
    void HideMask();

private:
    friend class UIMgr;
    std::string name;
    std::function<void()> hideCallback;
    Engine::Ref<Engine::SceneObject> mask;
    BOOST_DESCRIBE_CLASS(UIBase, (BindableScriptlet), (), (), ())
};

}
