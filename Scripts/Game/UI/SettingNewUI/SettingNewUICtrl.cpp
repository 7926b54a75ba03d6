/*
 * Wires the settings screen once and fills it from the models each time it is shown. What the
 * player changes goes to the settings' model, and after a slider the switches are drawn again from
 * there. Widgets are set without notifying, so that drawing them isn't taken for a change by the
 * player. A new avatar or name comes back through events of the player's model, whichever screen
 * or panel asked for it.
 */
#include "Scripts/Game/UI/SettingNewUI/SettingNewUICtrl.h"

#include "Engine/Device/App.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/InputField.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/Slider.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/LaunchUI/SimpelUICtrl.h"
#include "Scripts/Game/UI/SettingNewUI/HeadIconChooseUICtrl.h"
#include "Scripts/Game/UI/SettingNewUI/SettingNewModel.h"
#include "Scripts/Game/UI/SettingNewUI/SettingNewView.h"
#include "Scripts/Game/UI/SettingNewUI/UpdateNickNamePanel.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(SettingNewView)
REGISTER_COMPONENT(SettingNewUICtrl)

void SettingNewUICtrl::OnCreate() {
    BindButtons();
    BindSettings();
    // The avatar is chosen on another screen, so the picture here follows the event and doesn't
    // wait for OnShow.
    PlayerModel::OnAvatarChanged.Add(this, &SettingNewUICtrl::ShowAvatar);
    PlayerModel::OnNickNameChanged.Add(this, &SettingNewUICtrl::OnNickNameChanged);
}

// ---- buttons ----

// There is no other account to change to yet: both answers only close the question.
static void AskToSignOut() {
    // The pointer may be null, and then no question is asked.
    if (auto* hint = UIMgr::ShowUI<CommonHintUICtrl>({CommonHintType::Type_TwoBtn}))
        hint->CommonHint_TwoBtn({}, {}, Texts::signOutTitle, Texts::signOutQuestion, Texts::leaveCancel,
                                Texts::leaveConfirm, CommonHintBtn::Yellow, CommonHintBtn::Green);
}

static void CopyUserId() {
    Engine::App::SetClipboard(std::to_string(PlayerModel::AccountData().userid()));
    GameLink::ShowToast(Texts::idCopied);
}

void SettingNewUICtrl::BindButtons() {
    view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->btnHeadChoose->Event_Clicked.Add(this, [] { UIMgr::ShowUI<HeadIconChooseUICtrl>(); });
    // Goes through Open, which brings the price and the free renames up to date. The panels for
    // codes and languages are simply activated.
    view->updateNickNameBtn->Event_Clicked.Add(this, [this] { view->updateNickNameBackground->Open(); });
    view->copyUseIDBtn->Event_Clicked.Add(this, &CopyUserId);
    view->agreementBtn->Event_Clicked.Add(this, [] { SimpelUICtrl::ShowTermsOfService(); });
    view->policyBtn->Event_Clicked.Add(this, [] { SimpelUICtrl::ShowPrivacyPolicy(); });
    // This button opens the panel for gift codes.
    view->packageBtn_2->Event_Clicked.Add(this, [this] { view->exchangeCodePanel->SetActive(true); });
    view->languageBtn->Event_Clicked.Add(this, [this] { view->languageChangePanel->SetActive(true); });
    view->signOutBtn->Event_Clicked.Add(this, &AskToSignOut);
    view->exitBtn->Event_Clicked.Add(this, &GameMgr::AskToQuit);
}

// ---- music, sounds, frames ----

// Each pair is a group: the change of its first toggle tells all.
void SettingNewUICtrl::BindSettings() {
    // The first toggle stands for on, so its value is the setting itself: true when on is picked,
    // false when off is.
    view->musicToggles[0]->Event_Changed.Add(this, &SettingNewModel::SetMusicOn);
    view->soundOnToggles[0]->Event_Changed.Add(this, &SettingNewModel::SetSoundOn);
    view->highFrameToggles[0]->Event_Changed.Add(this, &SettingNewModel::SetHighFrameOn);
    // The volume can flip the switch: at 0 the model turns the music off, above 0 on. The toggles
    // must follow.
    view->musicSlider->Event_Changed.Add(this, [this](float value) {
        SettingNewModel::SetMusicValue(value);
        ShowSwitches();
    });
    view->soundSlider->Event_Changed.Add(this, &SettingNewUICtrl::OnSoundSliderChange);
}

// The player hears the new volume; one sound after the other, however fast the slider moves.
void SettingNewUICtrl::OnSoundSliderChange(float value) {
    SettingNewModel::SetSoundValue(value);
    ShowSwitches();
    SoundMgr& sounds = SoundMgr::Instance();
    // The volume was set above, so the sound starts with it. While the list of sources holds one,
    // no other is added.
    if (sounds.SoundEffectAudioSource().empty()) sounds.Play(SDEnum::sfx_ui_button);
}

void SettingNewUICtrl::ShowSettings() {
    // With a notification, opening the screen could change the settings: music switched off at
    // volume 0.5 would be turned on again by SetMusicValue.
    view->musicSlider->SetValueWithoutNotify(SettingNewModel::MusicValue());
    view->soundSlider->SetValueWithoutNotify(SettingNewModel::SoundValue());
    ShowSwitches();
}

void SettingNewUICtrl::ShowSwitches() {
    // Sets both toggles of a pair as opposites, so off gives false and true. A notification from
    // the first would call the model again.
    auto show = [](const SettingNewView::Toggles& toggles, bool isOn) {
        toggles[0]->SetOnWithoutNotify(isOn);
        toggles[1]->SetOnWithoutNotify(!isOn);
    };
    show(view->musicToggles, SettingNewModel::MusicIsOn());
    show(view->soundOnToggles, SettingNewModel::SoundIsOn());
    show(view->highFrameToggles, SettingNewModel::HighFrameOn());
}

// ---- showing ----

void SettingNewUICtrl::OnShow(const UIArgs&) {
    // A rename left open the last time isn't carried over.
    view->updateNickNameBackground->Owner().SetActive(false);
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    ShowAccount();
    ShowSettings();
}

void SettingNewUICtrl::ShowAccount() {
    const auto& account = PlayerModel::AccountData();
    ShowAvatar(account.avatarid());
    // The player typed this name, so it goes through AsPlainText, here as well as after a rename.
    view->nickNameTxt->SetText(Engine::InputField::AsPlainText(account.nickname()));
    view->vipLvTxt->SetText(Format("VIP {0}", PayMallModel::VipLevel()));
    view->playerLvTxt->SetText(std::to_string(PlayerModel::Level()));
    view->useIDTxt->SetText(std::to_string(account.userid()));
    // The line is hidden while the id is 0.
    view->idLine->SetActive(account.userid() > 0);  // a server gives it
}

void SettingNewUICtrl::ShowAvatar(int avatarId) { view->headIcon->SetSprite(SpriteAtlasMgr::GetPlayerHead(avatarId)); }

void SettingNewUICtrl::OnNickNameChanged(const std::string& name) {
    // The change itself closes the panel, not its confirm button. When the model turns a rename
    // down for lack of banknotes, the panel stays open.
    view->updateNickNameBackground->Owner().SetActive(false);
    view->nickNameTxt->SetText(Engine::InputField::AsPlainText(name));
}

}
