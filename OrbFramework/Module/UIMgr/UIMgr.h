#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Ref.h"
#include "Engine/Scene/ComponentType.h"
#include "OrbFramework/Module/UIMgr/SortingLayerName.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {
class Camera;
}

namespace OrbFramework {

// Creates, shows and hides all views. A view goes by its name, which is its class's without "Ctrl", and so does its
// template; it is created when it is first shown and kept for the next time.
//     UIMgr::ShowUI("PayMallUI", {1});
//     auto* dialog = UIMgr::ShowUI<PopupWindowsUI_Small>();
//     UIMgr::HideUI(*this);
class UIMgr {
public:
    static inline Engine::Event<UIBase&> Event_UICreated;
    // Only when it is shown with arguments.
    static inline Engine::Event<UIBase&> Event_UIWillShow;
    // Its sorting order is final by now.
    static inline Engine::Event<UIBase&> Event_UIShow;
    static inline Engine::Event<UIBase&> Event_UIHide;
    // After every hide, with the view that was hidden.
    static inline Engine::Event<UIBase&> Event_UIBecameTopCauseByOtherUIClose;

    // For the views that are created from now on.
    static void Initialize(Engine::Camera* camera, SortingLayerName defaultLayer = SortingLayerName::UI);
    static void PredefindeSortingLayer(std::string_view name, SortingLayerName layer);

    // On top of all others. The view that is on top already is shown again without arguments, and left alone with some.
    static UIBase* ShowUI(std::string_view name, const UIArgs& args = {});
    static void HideUI(std::string_view name);
    static void HideUI(UIBase& view);
    // Only while it is shown.
    static UIBase* GetUI(std::string_view name);
    static bool IsOpen(std::string_view name) { return GetUI(name) != nullptr; }
    // A panel before a dark mask, not a screen.
    static bool IsDialog(const UIBase& view);
    // A panel on a backdrop that covers the screen.
    static bool IsPage(const UIBase& view);
    // Callers hide it first.
    static void DestoryUI(std::string_view name);

    // The same by class.
    template <class View>
    static View* ShowUI(const UIArgs& args = {}) {
        return dynamic_cast<View*>(ShowUI(NameOf<View>(), args));
    }
    template <class View>
    static void HideUI() {
        HideUI(NameOf<View>());
    }
    template <class View>
    static View* GetUI() {
        return dynamic_cast<View*>(GetUI(NameOf<View>()));
    }
    template <class View>
    static bool IsOpen() {
        return IsOpen(NameOf<View>());
    }
    template <class View>
    static void DestoryUI() {
        DestoryUI(NameOf<View>());
    }
    template <class View>
    static std::string NameOf() {
        return GetUIName(Engine::TypeOf<View>().name);
    }
    static std::string GetUIName(std::string_view className);

    // The top view; none when nothing is shown.
    static UIBase* CurrentUI();
    // Nothing lies above the home screen.
    static bool IsMainOnTop();
    static void HideAllUI() { HideDownTo(0); }
    static void HideAllUIKeepBottom() { HideDownTo(1); }
    // Down to the home scene.
    static void HideAllUIButMain();
    // Hides what lies above it.
    static void BackwardToUI(UIBase& view);
    static void BackwardToUI(std::string_view name);

    // The parent of all views.
    static Engine::SceneObject& UIRoot();
    static Engine::Camera* UICamera();
    static void SetUICamera(Engine::Camera* camera);

private:
    friend class UIBase;
    using ViewList = std::vector<Engine::Ref<UIBase>>;

    static UIBase* CreateUI(const std::string& name);
    static void Show(UIBase& view, const UIArgs& args);
    static int NextSortingOrder();
    static void HideDownTo(size_t count);
    static UIBase* Neighbour(const UIBase& view, int distance);
    static UIBase* Created(std::string_view name);
    // Bottom first, without those that a change of scene took away.
    static ViewList& Shown();

    static constexpr int Default_SortingOrder = 1000;
    static constexpr int orderStep = 200;  // room for what a view sorts inside itself
    static inline std::map<std::string, Engine::Ref<UIBase>, std::less<>> uiDic;
    static inline ViewList uiList;
    static inline std::map<std::string, SortingLayerName, std::less<>> sortingLayerDic;
    static inline SortingLayerName sortingLayer = SortingLayerName::UI;
    static inline Engine::Ref<Engine::SceneObject> uiRoot;
    static inline Engine::Ref<Engine::Camera> uiCamera;
};

}
