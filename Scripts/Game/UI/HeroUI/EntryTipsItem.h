#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Label;
}

namespace Game {

// Says for two seconds what a figure means. Asked again meanwhile, it stays no longer.
class EntryTipsItem : public Engine::Component {
public:
    void Show(int textId);
    void OnStep() override;

private:
    Engine::Ref<Engine::Label> tipsText;
    BOOST_DESCRIBE_CLASS(EntryTipsItem, (Engine::Component), (), (), (tipsText))
    float time = 0;  // seconds since it was shown
};

}
