/*
 * Runs the screen that covers a wait for a server, with dots that move in its text. OnShow resets
 * the clock, and OnStep advances it and refreshes the text. The shopping sign shows at once, the
 * interacting one after a short delay, and an empty block shows neither.
 */
#include "Scripts/Game/UI/CommonUI/LinkServerUICtrl.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(LinkServerUICtrl)

constexpr std::string_view pointArray[] = {"", ".", "..", "..."};
constexpr float secondsPerPoint = .5f;
constexpr float secondsUnnoticed = .3f;  // most answers come sooner: nothing flickers

void LinkServerUICtrl::OnShow(const UIArgs& args) {
    type = args.IsEmpty() ? Type::EmptyBlock : args.Get<Type>(0);
    seconds = 0;
    // Matches no entry of pointArray, so the first ShowText writes its text even for index 0.
    index = -1;
    interacting->SetActive(false);
    shopping->SetActive(type == Type::Shopping);
    ShowText();
}

void LinkServerUICtrl::OnStep() {
    // Unscaled, so the dots also move while game time stands still.
    seconds += Engine::Time::UnscaledDelta();
    interacting->SetActive(type == Type::Interacting && seconds >= secondsUnnoticed);
    ShowText();
}

void LinkServerUICtrl::ShowText() {
    // 1.7 seconds give 1.7 / 0.5 = 3.4, so index 3; at 2 seconds 4 % 4 starts again at 0.
    int next = static_cast<int>(seconds / secondsPerPoint) % std::ssize(pointArray);
    if (type == Type::EmptyBlock || next == index) return;
    index = next;
    bool isShopping = type == Type::Shopping;
    TextExpansion::SetText(isShopping ? shoppingText : interactingText,
                           isShopping ? Texts::purchasing : Texts::pleaseWait, pointArray[index]);
}

}
