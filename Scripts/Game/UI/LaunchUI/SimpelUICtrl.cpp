/*
 * Shows one of two long texts on the same screen. The static methods open it with a number, 0 for
 * the terms of service and 1 for the privacy policy, and OnShow reads that number back to fill in
 * title and text.
 */
#include "Scripts/Game/UI/LaunchUI/SimpelUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/UI/LaunchUI/SimpelView.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(SimpelView)
REGISTER_COMPONENT(SimpelUICtrl)

void SimpelUICtrl::ShowTermsOfService() { UIMgr::ShowUI<SimpelUICtrl>({0}); }
void SimpelUICtrl::ShowPrivacyPolicy() { UIMgr::ShowUI<SimpelUICtrl>({1}); }

void SimpelUICtrl::OnCreate() {
    for (const auto& button : {view->closeBtn, view->tipBgBtn}) button->Event_Clicked.Add(this, &UIBase::HideThisUI);
}

// Takes the ids of two texts, not the words themselves.
static void Fill(const SimpelView& view, int title, int content) {
    TextExpansion::SetText(view.titleText, title);
    TextExpansion::SetText(view.contentText, content);
}

void SimpelUICtrl::OnShow(const UIArgs& args) {
    int whichIndex = args.Get<int>(0);
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    // A number other than 0 or 1 leaves both labels as they were.
    if (whichIndex == 0) Fill(*view, Texts::termsOfService, Texts::termsText);
    if (whichIndex == 1) Fill(*view, Texts::privacyPolicy, Texts::privacyText);
    // Goes back to the top of the text, or it could open where the last reading stopped.
    view->scrollRect->SetNormalizedPosition({0, 1});
}

}
