#pragma once

#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"

namespace Engine {
class Button;
class Label;
}

namespace Game {

// A language in the list of languages, under its own name.
class LanguageItem : public TwScrollViewItem {
public:
    Engine::Event<int> OnLanguageBtnClickAction;  // the language's id

    void OnCreated() override;
    void SetLanguageItemShow(int newLanguageId);

private:
    Engine::Ref<Engine::SceneObject> unSelectBg, selectBg;
    Engine::Ref<Engine::Label> languageText;
    Engine::Ref<Engine::Button> languageBtn;
    BOOST_DESCRIBE_CLASS(LanguageItem, (TwScrollViewItem), (), (), (unSelectBg, selectBg, languageText, languageBtn))
    int languageId = 0;
};

}
