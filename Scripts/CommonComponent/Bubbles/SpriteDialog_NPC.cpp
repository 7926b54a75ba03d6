/*
 * Builds the bubble from the bottom up: the arrow's height, the text's height, the sheet around
 * both margins and text, and last the face, whose scale follows the sheet.
 */
#include "Scripts/CommonComponent/Bubbles/SpriteDialog_NPC.h"

#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(SpriteDialog_NPC)

void SpriteDialog_NPC::Show(std::string_view content, Ref<Sprite> character) {
    Owner().SetActive(true);
    npc->SetSprite(character);

    Transform& tip = arrow->GetTransform();
    // An arrow of 50 pixels at 100 per unit and scale 1 is .5 units high.
    float tipHeight = arrow->GetSprite()->Size().y / arrow->GetSprite()->PixelsPerUnit() * tip.LocalScale().y;
    tip.SetLocalPosition({0, tipHeight / 2});

    describe->SetText(content);
    float textHeight = describe->PreferredHeight() / 100;  // of the text's pixels, in units
    describe->GetTransform().SetSize({describe->GetTransform().Size().x, textHeight});
    Vector2 sheet{background->Size().x, textHeight + .5f};
    background->SetSize(sheet);
    // Raised by tipHeight, so the sheet begins where the arrow ends.
    background->GetTransform().SetLocalPosition({-sheet.x / 2, sheet.y / 2 + tipHeight});

    float face = sheet.y + .25f;
    npcBg->GetTransform().SetLocalScale({face, face, face});
    // At a scale of 1.2 the face is not shifted; a larger one moves left by half of its added
    // width.
    npcBg->GetTransform().SetLocalPosition({npcBg->GetSprite()->Size().x * (face - 1.2f) / -200, 0});
    AnimMgr::PlayDialogAnimation_Show(Owner());
}

void SpriteDialog_NPC::Hide() { AnimMgr::PlayDialogAnimation_Hide(Owner()); }

}
