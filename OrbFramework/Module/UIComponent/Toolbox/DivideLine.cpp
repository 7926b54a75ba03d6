/*
 * Init stores the maximum, from which InitDivides places the marks and UpdateDivideLine works out
 * fill and text, so it must run before any update.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/DivideLine.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Util/Format.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(DivideLine)

void DivideLine::Init(int maximum, int current) {
    Owner().SetActive(true);
    maxCount = maximum;
    InitDivides();
    UpdateDivideLine(current);
}

void DivideLine::InitDivides() {
    float distance = maxCount > 0 ? static_cast<float>(width) / static_cast<float>(maxCount) : 0;
    float x = -static_cast<float>(width / 2);
    for (size_t i = 0; i < division.size(); i++) {
        // cmp_less compares by value: a negative maximum hides all marks instead of turning into a
        // huge number.
        division[i]->Owner().SetActive(std::cmp_less(i, maxCount));
        // Moves on before placing: width 120 and 4 steps put the marks at -30, 0, 30 and 60.
        division[i]->GetTransform().SetLocalPosition({x += distance, 0});
    }
}

void DivideLine::UpdateDivideLine(int current) {
    // Progress shows a hidden bar, but 0 doesn't hide it.
    if (current > 0) Owner().SetActive(true);
    progressBar->SetFillAmount(maxCount > 0 ? static_cast<float>(current) / static_cast<float>(maxCount) : 0);
    textCount->SetText(Format("{0}/{1}", current, maxCount));
}

}
