/*
 * Sizes a bubble to its text and hides it when its time is up. OnCreated stores the component in
 * instance and hides the panel. Show starts the countdown anew, and OnStep runs it down and calls
 * Hide.
 */
#include "Scripts/CommonComponent/Bubbles/MessageDialogueWindowInMap.h"

#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(MessageDialogueWindowInMap)

// In units, above what speaks.
constexpr float BASE_POSITION_Y = 1.83f, BASE_POSITION_Y_CANTEAT = 2.53f, BASE_POINT_POSITION_Y = -.55f;
constexpr float textPixelsPerUnit = 100;

void MessageDialogueWindowInMap::OnCreated() {
    instance = this;
    Hide();
}

void MessageDialogueWindowInMap::Show(std::string_view message, float maxWidth, bool canEat) {
    waitTime = 5;
    dialoguePanelUpAndDown->SetActive(true);
    dialogueUpAndDownText->SetText(message);
    dialogueUpAndDownText->GetTransform().SetSize({maxWidth - .4f, 4});
    // The .4 is the margin taken off the text's width above. With maxWidth 3, a text of 200 pixels
    // gives 2 + .4 = 2.4 units.
    float width = std::min(dialogueUpAndDownText->PreferredWidth() / textPixelsPerUnit + .4f, maxWidth);
    float height = dialogueUpAndDownText->PreferredHeight() / textPixelsPerUnit + .3f;
    dialoguePanelRender->SetSize({width, height});
    // Adding half the height keeps the lower edge in place however tall the text is.
    dialoguePanelUpAndDown->transform.SetLocalPosition(
        {0, height / 2 + (canEat ? BASE_POSITION_Y : BASE_POSITION_Y_CANTEAT)});
    // This keeps the point .05 below the lower edge: -.55 at height 1, -1.05 at height 2.
    dialoguePanelUpAndDownPoint->transform.SetLocalPosition({0, (1 - height) / 2 + BASE_POINT_POSITION_Y});
}

void MessageDialogueWindowInMap::Hide() { dialoguePanelUpAndDown->SetActive(false); }

void MessageDialogueWindowInMap::OnStep() {
    if (waitTime <= 0) return;
    waitTime -= Time::Delta();
    if (waitTime <= 0) Hide();
}

}
