/*
 * Shows a share as the width of two sprites: the front one changes at once, the back one eases
 * towards it in OnStep. Both widths are parts of fullSize, which is read in OnCreated, so that has
 * to run before a value is set.
 */
#include "Scripts/Game/NewBattle/System/Unit/HPBar_HPContent.h"

#include "Engine/Animation/Ease.h"
#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Scripts/Game/NewBattle/System/Unit/HpBar.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(HPBar_HPContent)

void HPBar_HPContent::OnCreated() { fullSize = hpFillback->Size(); }

void HPBar_HPContent::Initialize(float value, bool isAttacker) {
    if (hpSprite) hpSprite->SetColor(HpBar::ColorOf(isAttacker));
    SetHpValue(value);
    // SetHpValue has just started the easing; this ends it, so a new bar doesn't slide in from its
    // old value.
    passed = easeTime;
    ShowBack(hpValue);
    shownValue = hpValue;
}

void HPBar_HPContent::SetHpValue(float value) {
    hpValue = std::clamp(value, 0.f, 1.f);
    if (hpSprite) hpSprite->SetSize(fullSize * Vector2{hpValue, 1});
    // Starts from what is shown now, so a second hit on the way causes no jump. From 1 to .5, half
    // the time shows .625, and the next easing begins there.
    startValue = shownValue;
    passed = 0;
}

void HPBar_HPContent::OnStep() {
    if (passed >= easeTime) return;
    passed = std::min(passed + Time::Delta(), easeTime);
    shownValue = Lerp(startValue, hpValue, Evaluate(Ease::OutQuad, passed / easeTime));
    ShowBack(shownValue);
}

void HPBar_HPContent::ShowBack(float share) const { hpFillback->SetSize(fullSize * Vector2{share, 1}); }

void HPBar_HPContent::SetSortingLayer(std::string_view sortingLayer, int sortingOrder) {
    hpBg->SetSorting(sortingLayer, sortingOrder);
    hpFillback->SetSorting(sortingLayer, sortingOrder + 1);
}

void HPBar_HPContent::Clear() {
    hpValue = shownValue = 1;
    passed = easeTime;
    ShowBack(1);
}

}
