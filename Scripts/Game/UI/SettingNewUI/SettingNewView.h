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
    template <class Widget>
    using Ref = Engine::Ref<Widget>;
    using Button = Ref<Engine::Button>;
    using Label = Ref<Engine::Label>;
    using Toggles = std::vector<Ref<Engine::Toggle>>;  // on, off

    Ref<Engine::SceneObject> outLine;
    Button closeBtn;
    Label titleTxt;

    // The account.
    Ref<Engine::Image> headIcon;
    Button btnHeadChoose, updateNickNameBtn, copyUseIDBtn;
    Label vipLvTxt, nickTitleTxt, nickNameTxt, updateNickNameBtnTxt, useIDTitleTxt, useIDTxt, copyUseIDBtnTxt,
        playerLvTitleTxt, playerLvTxt;

    // Music, sounds, frames.
    Label baseSettingTitleTxt, musicTitleTxt, musicOnTxt, musicOffTxt, soundTitleTxt, soundOnTxt, soundOffTxt,
        highFrameTitleTxt, highFrameOnTxt, highFrameOffTxt;
    Toggles musicToggles, soundOnToggles, highFrameToggles;
    Ref<Engine::Slider> musicSlider, soundSlider;

    // What opens something else.
    Button agreementBtn, policyBtn, packageBtn_2, languageBtn, signOutBtn, exitBtn;
    Label agreementBtnTxt, policyBtnTxt, packageTxt, languageBtnTxt, signOutBtnTxt, exitBtnTxt;
    Ref<UpdateNickNamePanel> updateNickNameBackground;
    Ref<Engine::SceneObject> languageChangePanel, exchangeCodePanel;

    BOOST_DESCRIBE_CLASS(SettingNewView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, titleTxt, headIcon, btnHeadChoose, updateNickNameBtn, copyUseIDBtn,
                          vipLvTxt, nickTitleTxt, nickNameTxt, updateNickNameBtnTxt, useIDTitleTxt, useIDTxt,
                          copyUseIDBtnTxt, playerLvTitleTxt, playerLvTxt, baseSettingTitleTxt, musicTitleTxt,
                          musicOnTxt, musicOffTxt, soundTitleTxt, soundOnTxt, soundOffTxt, highFrameTitleTxt,
                          highFrameOnTxt, highFrameOffTxt, musicToggles, soundOnToggles, highFrameToggles, musicSlider,
                          soundSlider, agreementBtn, policyBtn, packageBtn_2, languageBtn, signOutBtn, exitBtn,
                          agreementBtnTxt, policyBtnTxt, packageTxt, languageBtnTxt, signOutBtnTxt, exitBtnTxt,
                          updateNickNameBackground, languageChangePanel, exchangeCodePanel),
                         (), ())
};

}
