#pragma once

#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Button;
class InputField;
class Toggle;
}
namespace OrbFramework {
struct ItemTableData;
}

namespace Game {

class TwScrollView;

// The developers' page that gives any item, and shows what is drawn on the map for them alone.
class DebugUI_ObjectSubInterface : public Engine::Component {
public:
    void OnCreated() override;

private:
    // Those whose names hold what was typed.
    void ListArticles();

    Engine::Ref<Engine::Button> addArticleButton;
    Engine::Ref<Engine::InputField> inputField;
    Engine::Ref<Engine::Toggle> pathVisibleToggle;
    Engine::Ref<TwScrollView> scrollView;
    BOOST_DESCRIBE_CLASS(DebugUI_ObjectSubInterface, (Engine::Component), (), (),
                         (addArticleButton, inputField, pathVisibleToggle, scrollView))
    std::vector<const OrbFramework::ItemTableData*> articles;
};

}
