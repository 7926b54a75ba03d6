/*
 * Runs the first screen: its opening animation, the login buttons, and the panels for updating the
 * game or its assets. The Show methods choose a panel and pass through RefreshUI, which keeps the
 * panels and their common mask in step. Taps leave through static events, apart from the start
 * button, which calls LaunchMgr directly. During a download OnStep carries the progress from
 * ResUpdateMgr to the bar and the texts.
 */
#include "Scripts/Game/UI/LaunchUI/LaunchUICtrl.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResUpdateMgr.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "OrbFramework/Util/ComText.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/Manage/GameAnalysisMgr.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/UI/LaunchUI/EnterGameUI.h"
#include "Scripts/Game/UI/LaunchUI/LaunchView.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(LaunchView)
REGISTER_COMPONENT(LaunchUICtrl)

void LaunchUICtrl::OnCreate() {
    // Both panels are set up with the shared mask before any Show method plays their Appear
    // animation.
    TransformExpansion::SetUIAnimation(*view->versionControl, view->mask.Get());
    TransformExpansion::SetUIAnimation(*view->assetUpdate, view->mask.Get());

    struct Answer {
        Engine::Button& button;
        int analysisId;
        Engine::Event<>& event;
    };
    // Two buttons raise the same force update event but report different ids, 2901 and 2903. The
    // event's address can be kept because the events are static, while the Answer objects are gone
    // after the loop.
    for (const Answer& answer : {Answer{*view->updateVersionButton, 2901, Event_OnForceUpdateButtonClick},
                                 {*view->notUpdateVersionButton, 2902, Event_OnNotUpdateButtonClick},
                                 {*view->forceUpdateButton, 2903, Event_OnForceUpdateButtonClick},
                                 {*view->updateAssetButton, 2907, Event_OnAssetUpdateButtonClick}})
        answer.button.Event_Clicked.Add(this, [id = answer.analysisId, event = &answer.event] {
            GameAnalysisMgr::GameAnalysisMethod(id);
            event->Raise();
        });
    view->announcementButton->Event_Clicked.Add(this, &LaunchUICtrl::OnAnnouncementButtonClick);
    // The platform is copied into each handler, as the pairs live no longer than the loop.
    for (const auto& [button, platform] : {std::pair(view->facebookButton, gameNetworkData::Facebook),
                                           {view->googleButton, gameNetworkData::Google},
                                           {view->appleButton, gameNetworkData::Apple}})
        button->Event_Clicked.Add(this, [platform = platform] { Event_OnLoginButtonClick.Raise(platform); });
    LightLanterns();
}

void LaunchUICtrl::OnShow(const UIArgs&) { SoundMgr::Instance().Play(SDEnum::sfx_bgm_login); }

static void Spring(Engine::SceneObject& object, float delay) {
    // The size has to be read before the scale is set to zero, as it is the target of the
    // animation. A second call during the animation would take a half-grown size for the full one.
    const Engine::Vector3 size = object.transform.LocalScale();
    object.transform.SetLocalScale({0, 0, 1});
    ScaleTo(object, size, .3f).SetEase(Engine::Ease::OutBack).SetDelay(delay);
}

// The town wakes up: its name comes down, and its lanterns are lit one by one.
void LaunchUICtrl::LightLanterns() {
    // The title's place in the layout is both the start of the sum and the end of the movement: it
    // is lifted by 420 and comes back to where it was.
    const Engine::Vector2 place = view->title->transform.AnchoredPosition(), above{0, 420};
    view->title->transform.SetAnchoredPosition(place + above);
    MoveAnchoredTo(*view->title, place, .4f).SetEase(Engine::Ease::OutBack);
    float delay = .25f;
    for (const auto& lantern : view->lantern) {
        Spring(*lantern, delay);
        // The lanterns start at 0.25, 0.30, 0.35 seconds and so on; the fifth, if there is one,
        // starts at 0.45 together with the start button below.
        delay += .05f;
    }
    Spring(view->announcementButton->Owner(), .45f);
}

void LaunchUICtrl::OnAnnouncementButtonClick() {
    // Without the agreement the tap ends in a toast, and no login is tried.
    if (!view->enterGame->IsProtocolToggleOn()) return GameLink::ShowToast(Texts::agreeFirst);
    LaunchMgr::Login([] { GameLink::ShowToast(Texts::checkNetwork); });
}

void LaunchUICtrl::ShowRegisterAccount() {
    // Takes away both update panels and the mask before the login buttons are set.
    RefreshUI(false, false);
    view->googleButton->Owner().SetActive(true);
    view->appleButton->Owner().SetActive(false);
}

// ---- updates ----

void LaunchUICtrl::RefreshUI(bool versionControl, bool assetUpdate) {
    // One mask serves both panels, so it stays on while either is asked for: (false, true) shows
    // the mask and the asset panel and hides the version panel.
    view->mask->Owner().SetActive(versionControl || assetUpdate);
    view->versionControl->SetActive(versionControl);
    view->assetUpdate->SetActive(assetUpdate);
}

void LaunchUICtrl::ShowForceUpdateView(std::string_view content) {
    // Both halves of the version panel are set, as an earlier ShowNonMandatoryUpdate may have left
    // the other one on.
    view->forceUpdate->SetActive(true);
    view->nonMandatoryUpdate->SetActive(false);
    view->forceContent->SetText(content);
    RefreshUI(true, false);
}

void LaunchUICtrl::ShowNonMandatoryUpdate(std::string_view content) {
    TransformExpansion::PlayUIAnimation(*view->versionControl, UIAnimationEnum::Appear);
    view->forceUpdate->SetActive(false);
    view->nonMandatoryUpdate->SetActive(true);
    view->nonMandatoryContent->SetText(content);
    RefreshUI(true, false);
}

void LaunchUICtrl::ShowAssetUpdateView(int64_t size) {
    TransformExpansion::PlayUIAnimation(*view->assetUpdate, UIAnimationEnum::Appear);
    view->auTipUI->SetActive(true);
    view->auDownloadUI->SetActive(false);
    view->auContent->SetText(L10Mgr::GetText(Texts::updateSize, ComText::ConvertBytesToKB(size)));
    RefreshUI(false, true);
}

// Switching on auDownloadUI is also what makes OnStep start its work.
void LaunchUICtrl::ShowAssetDownloadView() {
    view->auTipUI->SetActive(false);
    view->auDownloadUI->SetActive(true);
    // Set without animation, so that a bar left from an earlier download is not seen running back.
    view->downloadSlider->SetValueWithOutAnimation(0);
    RefreshUI(false, true);
    // Must follow RefreshUI, which has just switched the mask on along with the panel.
    view->mask->Owner().SetActive(false);
}

// The bar follows in its own time; the texts tell what it shows.
void LaunchUICtrl::OnStep() {
    if (!view->auDownloadUI->IsActive()) return;
    // The bar gets a new target just when the progress has changed, while the texts below are
    // written at every step, as the bar may still be moving.
    if (currentProgress != ResUpdateMgr::CurrentProgress()) {
        currentProgress = ResUpdateMgr::CurrentProgress();
        view->downloadSlider->SetValue(currentProgress);
    }
    double shown = view->downloadSlider->CurrentValue();
    int64_t total = ResUpdateMgr::TotalSize();
    // Multiplies as double and then cuts to whole bytes: 0.25 shown of 2000000 bytes gives 500000.
    view->downloadProgress->SetText(L10Mgr::GetText(
        Texts::downloadProgress, ComText::ConvertBytesToKB(static_cast<int64_t>(shown * static_cast<double>(total))),
        ComText::ConvertBytesToKB(total)));
    // Cut, not rounded, so 0.999 reads 99% and 100% appears when the bar is full.
    view->downloadDes->SetText(Format("{0}%", static_cast<int>(shown * 100)));
}

}
