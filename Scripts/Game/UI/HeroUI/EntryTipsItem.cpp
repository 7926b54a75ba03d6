/*
 * Switches a tip on with a given text, and off again by adding up frame times.
 */
#include "Scripts/Game/UI/HeroUI/EntryTipsItem.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"

namespace Game {

REGISTER_COMPONENT(EntryTipsItem)

void EntryTipsItem::Show(int textId) {
    Owner().SetActive(true);
    OrbFramework::TextExpansion::SetText(tipsText, textId);
}

void EntryTipsItem::OnStep() {
    time += Engine::Time::Delta();
    if (time <= 2) return;
    // Back to zero before hiding, so the next tip gets its full time.
    time = 0;
    Owner().SetActive(false);
}

}
