/*
 * Gives each kind of bubble its row of distances and the few ways in which it departs from
 * NoviceGuideBubble. The base asks GetMotion whenever it plays or rests, so a changed row affects
 * coming, going and resting of all kinds that return it. The tip stands apart: a caller drives it
 * through Init, Show and PlayHideAnimation, without a guide, and can ask whether it is still
 * showing.
 */
#include "Scripts/Game/UI/NoviceGuideUI/NoviceGuideBubbles.h"

#include "Engine/Input/Input.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideSystem.h"

#include <regex>

namespace Game {

REGISTER_COMPONENT(NoviceGuideUI_LeftDialog)
REGISTER_COMPONENT(NoviceGuideUI_RightDialog)
REGISTER_COMPONENT(NoviceGuideUI_LeftDialog_1)
REGISTER_COMPONENT(NoviceGuideUI_RightDialog_1)
REGISTER_COMPONENT(NoviceGuideUI_LeftDialog_2)
REGISTER_COMPONENT(NoviceGuideUI_RightDialog_2)
REGISTER_COMPONENT(NoviceGuide_NoOperationNoviceTip)

// ---- how they move ----

using Motion = NoviceGuideBubble::Motion;

//                              relative  away  enter           leave rest   folded text             fades
static constexpr Motion left{false, -350, {-8, 4, -44}, -16, -44.7f, .15f, 0, 0, 0, true};
// Nearly the mirror image of the left row, except that the words slide to -25.5 on leaving.
static constexpr Motion right{false, 350, {8, -4, 44.7f}, 16, 44.7f, .15f, 0, 0, -25.5f, true};
// In the relative rows a 0 means the template's own place, so portrait and words both end where
// the template has them.
static constexpr Motion fromLeft{true, -361, {-8, 4, 0}, -8, 0, 0, -3, 0, 3, false};
static constexpr Motion fromRight{true, 550, {8, -4, 0}, 8, 0, 0, 3, 0, -3, false};
// Differs from fromRight only in the last value: the words fade in instead of being there when the
// bubble unfolds.
static constexpr Motion answered{true, 550, {8, -4, 0}, 8, 0, 0, 3, 0, -3, true};
static constexpr Motion tip{false, -350, {-8, 4, 0}, -16, -22, .15f, 25.5f, 28.5f, 25.5f, false};

const Motion& NoviceGuideUI_LeftDialog::GetMotion() const { return left; }
const Motion& NoviceGuideUI_RightDialog::GetMotion() const { return right; }
const Motion& NoviceGuideUI_LeftDialog_1::GetMotion() const { return fromLeft; }
const Motion& NoviceGuideUI_RightDialog_1::GetMotion() const { return fromRight; }
const Motion& NoviceGuideUI_LeftDialog_2::GetMotion() const { return fromLeft; }
const Motion& NoviceGuideUI_RightDialog_2::GetMotion() const { return answered; }
const Motion& NoviceGuide_NoOperationNoviceTip::GetMotion() const { return tip; }

// ---- what else is special ----

void NoviceGuideUI_LeftDialog::SetWords(int textId) {
    // Static, so the pattern is compiled once. It matches digits in braces only: "{0} of {1}"
    // becomes "0 of 0", while "{name}" stays as it is.
    static const std::regex placeholder(R"(\{\d+\})");
    describe_show->SetText(std::regex_replace(OrbFramework::L10Mgr::GetText(textId), placeholder, "0"));
}

void NoviceGuideUI_LeftDialog::Hide() {
    const auto* shown = NoviceGuideSystem::BaseInstance().GetGuide(guide);
    // A nextId of -1 means that no guide follows, so the bubble closes without its way out. An
    // unknown guide takes the animated way.
    shown && shown->nextId == -1 ? Close() : PlayHideAnimation();
}

void NoviceGuideUI_RightDialog_2::OnStep() {
    if (Engine::Input::WentDown(Engine::Key::S)) PlayShowAnimation();
    if (Engine::Input::WentDown(Engine::Key::K)) PlayHideAnimation();
}

void NoviceGuide_NoOperationNoviceTip::Init() {
    Close();
    isShowing = false;
}

void NoviceGuide_NoOperationNoviceTip::Show() {
    SetWords(OrbFramework::Texts::lineUpThree);
    isShowing = true;
    Owner().SetActive(true);
    // Activation can start the way in through OnEnabled; this call also starts it for a tip that
    // was active already.
    PlayShowAnimation();
}

void NoviceGuide_NoOperationNoviceTip::PlayHideAnimation() {
    NoviceGuideBubble::PlayHideAnimation();
    // Attached after the base call, because that call creates the npcQuit it belongs to. A tip on
    // its way out thus still counts as showing. The base method isn't virtual, so the flag is
    // cleared here only for calls made through this type.
    npcQuit.OnComplete([this] { isShowing = false; });
}

}
