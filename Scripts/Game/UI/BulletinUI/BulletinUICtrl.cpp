/*
 * Shows the launch notices on a board with tabs, or the short message instead, depending on the
 * type given to Show. On opening, the tabs are filled and the texts cleaned, then the board is
 * fitted to them, then the first notice is shown. All of this works on the one list in
 * LaunchMgr::Notice, and cleaning changes that list itself. Closing hides the board and hands
 * control back to LaunchMgr.
 */
#include "Scripts/Game/UI/BulletinUI/BulletinUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/Layout.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/SavedRecords.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/UI/BulletinUI/BulletinModel.h"
#include "Scripts/Game/UI/BulletinUI/BulletinView.h"

#include <algorithm>
#include <boost/algorithm/string/erase.hpp>
#include <boost/algorithm/string/replace.hpp>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(BulletinView)
REGISTER_COMPONENT(BulletinUICtrl)

// None until a launch has asked for them.
static std::vector<NoticeData>& Notices() {
    // An empty list is created if there is none, so callers get a valid reference and needn't
    // check for null.
    if (!LaunchMgr::Notice) LaunchMgr::Notice = std::make_shared<NoticeInfo>();
    return LaunchMgr::Notice->result;
}

// The type is the only argument; OnShow reads it at position 0.
void BulletinUICtrl::Show(BulletinModel::BulletinType type) { UIMgr::ShowUI<BulletinUICtrl>({type}); }

void BulletinUICtrl::OnCreate() {
    for (const auto& button : view->closeBtns) button->Event_Clicked.Add(this, &BulletinUICtrl::OnCloseBtnClick);
    view->smallCanelBtn->Event_Clicked.Add(this, &BulletinUICtrl::OnCloseBtnClick);
    TextExpansion::SetText(view->smallCanelBtnTxt, Texts::cancel);
    TextExpansion::SetText(view->smallConfirmBtnTxt, Texts::confirm);
    for (size_t i = 0; i < view->bigToggles.size(); i++)
        view->bigToggles[i]->Event_Changed.Add(this, [this, i](bool isOn) {
            // A tab also reports when it goes off, and that must not change the page.
            if (isOn) ShowNotice(i);
        });
}

void BulletinUICtrl::OnShow(const UIArgs& args) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    bool isSmall = BulletinModel::IsSmall(args.Get<BulletinModel::BulletinType>(0));
    view->bigGo->SetActive(!isSmall);
    view->smallGo->SetActive(isSmall);
    // Has to come before FitBoard, which measures the cleaned texts: with their line ends still
    // written as tags they would get another height.
    FillTabs();
    FitBoard();
    view->bigToggles[0]->SetOn(true);
    // FitBoard leaves the last notice in the text, and a tab that was already on needn't report a
    // change, so the first notice is set here in any case.
    ShowNotice(0);
}

// Notices come as they were typed for a web page, where blanks and line ends mean nothing.
void BulletinUICtrl::FillTabs() {
    auto& notices = Notices();
    for (size_t i = 0; i < view->bigToggles.size(); i++) {
        // The toggles are a fixed set: those without a notice are hidden, and a notice beyond the
        // last toggle gets no tab.
        bool isUsed = i < notices.size();
        view->bigToggles[i]->Owner().SetActive(isUsed);
        if (!isUsed) continue;
        // Blanks go first, so that "<br />" becomes "<br/>" and is caught by the next line. The
        // stored text is changed, but a second pass finds nothing more to do, so the board can be
        // opened again.
        boost::erase_all(notices[i].desc, " ");
        boost::replace_all(notices[i].desc, "<br/>", "\n");
        view->bigToggleTxts[i]->SetText(notices[i].name);
    }
}

void BulletinUICtrl::FitBoard() {
    constexpr float tallest = 836, textEdges = 40;
    auto heightOf = [](const Engine::SceneObject& object) { return Engine::Layout::Measure(object, 1)->preferred; };
    Engine::Layout::Rebuild(*view->outLine);  // lines end where the page does
    // The height starts from the parent of the tabs, so short notices can't make the board lower
    // than its tabs, up to the limit.
    float height = heightOf(*view->bigToggles[0]->Owner().Parent());
    for (const auto& notice : Notices()) {
        view->bigContentTxt->SetText(notice.desc);
        // A text of 500 asks for 540 with its edges; one of 900 asks for 940 and is cut to 836
        // below.
        height = std::max(height, heightOf(view->bigContentTxt->Owner()) + textEdges);
    }
    auto& board = view->bigGo->transform;
    board.SetSize({board.Size().x, std::min(height, tallest)});
}

void BulletinUICtrl::ShowNotice(size_t index) {
    const auto& notices = Notices();
    // Also covers an empty list, since OnShow asks for notice 0 without checking; title and text
    // then stay as they are.
    if (index >= notices.size()) return;
    view->bigContentTxt->SetText(notices[index].desc);
    view->titleTxts[0]->SetText(notices[index].name);
}

void BulletinUICtrl::OnCloseBtnClick() {
    UIMgr::HideUI(*this);
    LaunchMgr::CloseNormalAnnouncementButtonClickHandler();
}

}
