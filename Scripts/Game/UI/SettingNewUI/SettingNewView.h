/*
 * Holds references to the widgets of the settings screen, which its controller wires and fills.
 * The description at the end lists each of them by name, so a new widget has to be added there as
 * well.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
class Slider;
class Toggle;
}

namespace Game {

class UpdateNickNamePanel;

// The widgets of the settings screen.
class SettingNewView : public OrbFramework::BindableScriptlet {
public:
    // Inside the class, Button and Label mean references to the engine's widgets, not the widgets
    // themselves.
    template <class Widget>
    using Ref = Engine::Ref<Widget>;
    using Button = Ref<Engine::Button>;
    using Label = Ref<Engine::Label>;
    using Toggles = std::vector<Ref<Engine::Toggle>>;  // on, off

    Ref<Engine::SceneObject> outLine;
    Button closeBtn;

    // The account.
    Ref<Engine::Image> headIcon;
    Button btnHeadChoose, updateNickNameBtn, copyUseIDBtn;
    Label vipLvTxt, nickNameTxt, useIDTxt, playerLvTxt;
    Ref<Engine::SceneObject> idLine;

    // Music, sounds, frames.
    Toggles musicToggles, soundOnToggles, highFrameToggles;
    // Volumes from 0 to 1. Moving one to 0 also turns its pair of toggles to off.
    Ref<Engine::Slider> musicSlider, soundSlider;

    // What opens something else.
    Button agreementBtn, policyBtn, packageBtn_2, languageBtn, signOutBtn, exitBtn;
    // Has its own type because the controller calls Open on it. The two panels below are only
    // activated, for which a plain scene object is enough.
    Ref<UpdateNickNamePanel> updateNickNameBackground;
    Ref<Engine::SceneObject> languageChangePanel, exchangeCodePanel;

    BOOST_DESCRIBE_CLASS(SettingNewView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, headIcon, btnHeadChoose, updateNickNameBtn, copyUseIDBtn, vipLvTxt,
                          nickNameTxt, useIDTxt, playerLvTxt, idLine, musicToggles, soundOnToggles, highFrameToggles,
                          musicSlider, soundSlider, agreementBtn, policyBtn, packageBtn_2, languageBtn, signOutBtn,
                          exitBtn, updateNickNameBackground, languageChangePanel, exchangeCodePanel),
                         (), ())
};

}
