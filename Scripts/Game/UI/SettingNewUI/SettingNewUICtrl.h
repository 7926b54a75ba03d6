#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class SettingNewView;

// The settings screen: who plays, music and sounds, language, and the ways out.
class SettingNewUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void BindButtons();
    void BindSettings();
    void ShowAccount();
    void ShowAvatar(int avatarId);
    void ShowSettings();
    void ShowSwitches();
    void OnSoundSliderChange(float value);
    void OnNickNameChanged(const std::string& name);

    Engine::Ref<SettingNewView> view;
    BOOST_DESCRIBE_CLASS(SettingNewUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
