/*
 * Fills a level badge with its number and side colour, and stacks its layers for drawing.
 */
#include "Scripts/Game/NewBattle/System/Unit/Toolbox/HPBar_LevelContent.h"

#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "Scripts/Game/NewBattle/System/Unit/HpBar.h"

namespace Game {

REGISTER_COMPONENT(HPBar_LevelContent)

void HPBar_LevelContent::Initialize(int level, bool isAttacker) {
    levelText->SetText(std::to_string(level));
    fgSprite->SetColor(HpBar::ColorOf(isAttacker));
}

// Takes up three orders in a row: with 5, the background gets 5, the foreground 6 and the text 7.
void HPBar_LevelContent::SetSortingLayer(std::string_view sortingLayer, int sortingOrder) {
    // A badge may lack a background, but not the other two.
    if (bgSprite) bgSprite->SetSorting(sortingLayer, sortingOrder);
    fgSprite->SetSorting(sortingLayer, sortingOrder + 1);
    levelText->SetSorting(sortingLayer, sortingOrder + 2);
}

}
