/*
 * Hands values on to the life bar and up to two skill bars. The life bar has to be there, while
 * the skill bars may be missing and are checked before use. OnCreated notes where the skill bars
 * were laid out, and Initialize places the second one from these notes.
 */
#include "Scripts/Game/NewBattle/System/Unit/HpBar.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Scripts/Game/NewBattle/System/Unit/HPBar_HPContent.h"

namespace Game {

REGISTER_COMPONENT(HpBar)

void HpBar::OnCreated() {
    if (skill1Content) skill1Pos = skill1Content->GetTransform().LocalPosition();
    if (skill2Content) skill2Pos = skill2Content->GetTransform().LocalPosition();
}

void HpBar::Initialize(int, bool skill1, bool skill2, float hpPercent, bool isAttacker) {
    hpContent->Initialize(hpPercent, isAttacker);
    if (skill1Content) {
        skill1Content->Initialize(0, isAttacker);
        skill1Content->Owner().SetActive(skill1);
    }
    if (skill2Content) {
        // Set in both cases, because an earlier unit may have left the bar in the other place.
        skill2Content->GetTransform().SetLocalPosition(skill1 ? skill2Pos : skill1Pos);
        skill2Content->Initialize(0, isAttacker);
        skill2Content->Owner().SetActive(skill2);
    }
}

void HpBar::SetHpValue(float value) { hpContent->SetHpValue(value); }

void HpBar::SetSkillValue(int skillClassify, float value) {
    // Classes other than 1 and 2 have no bar, and their values are dropped.
    if (skillClassify == 1 && skill1Content) skill1Content->SetHpValue(value);
    if (skillClassify == 2 && skill2Content) skill2Content->SetHpValue(value);
}

void HpBar::ForEachContent(auto action) const {
    for (const auto& content : {hpContent, skill1Content, skill2Content})
        if (content) action(*content);
}

void HpBar::SetSortingLayer(std::string_view sortingLayer, int sortingOrder) {
    ForEachContent([&](auto& content) { content.SetSortingLayer(sortingLayer, sortingOrder); });
}

void HpBar::Clear() {
    ForEachContent([](auto& content) { content.Clear(); });
}

}
