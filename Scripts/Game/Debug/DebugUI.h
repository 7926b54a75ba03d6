#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Dropdown;
}

namespace Game {

// The developers' menu, a page for each kind of trouble. It can change accounts and grant anything, so there is none in
// a release build.
class DebugUI : public Engine::Component {
public:
    static inline Engine::Ref<DebugUI> Instance;

    // From now on DebugUIGestureMgr's gesture opens and closes it.
    static void ListenToGesture();

    void OnCreated() override;

private:
    static void Show(bool isOpen);
    void ShowPage(int index);

    Engine::Ref<Engine::Dropdown> modelSelectDropDown;
    Engine::Ref<Engine::SceneObject> pages;  // in the order of the dropdown
    BOOST_DESCRIBE_CLASS(DebugUI, (Engine::Component), (), (), (modelSelectDropDown, pages))
};

}
