#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
}

namespace Game {

class TwScrollView;

// Where the player chooses the language: a part of the settings screen.
class LanguageChangePanel : public OrbFramework::BindableScriptlet {
public:
    void OnCreated() override;

private:
    void OnLanguageChosen(int languageId);

    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<TwScrollView> languageScrollView;
    BOOST_DESCRIBE_CLASS(LanguageChangePanel, (OrbFramework::BindableScriptlet), (), (), (closeBtn, languageScrollView))
};

}
