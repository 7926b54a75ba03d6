/*
 * Shows one bonus card and reports a click on it with the card's id. SetBattleSkillItemShow stores
 * that id, which the click and Leave both use afterwards, so it has to run before them. Leave
 * moves a copy of the card, not the card itself, which lets the screen close while the picture is
 * still on its way.
 */
#include "Scripts/Game/UI/BattleUI/BattleSkillItem.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace Engine;
using OrbFramework::TextExpansion;

namespace Game {

REGISTER_COMPONENT(BattleSkillItem)

void BattleSkillItem::OnCreated() {
    // Reads ID at the time of the click, so one handler serves whatever card the item shows by
    // then.
    thisButton->Event_Clicked.Add(this, [this] { Event_OnBonusChoose.Raise(ID); });
}

void BattleSkillItem::SetBattleSkillItemShow(int skillId) {
    ID = skillId;
    const auto& card = RowOf<OrbFramework::AdditionTableData>(skillId);
    // Quality 3 takes the first colour and background, quality 5 the third. A quality below 3
    // turns into a huge index, at which at() throws.
    auto look = static_cast<size_t>(card.quality - 3);
    TextExpansion::SetText(skillNameText, card.skillName);
    TextExpansion::SetText(skillDescriptionText, card.describeText);
    skillDescriptionText->SetColor(colors.at(look));
    itemBg->SetSprite(bgSprites.at(look));
    itemIcon->SetSprite(SpriteAtlasMgr::LoadSprite(card.icon, "BattleSkill"));
}

void BattleSkillItem::Leave(int chosenId) const {
    constexpr float swelling = .1f, leaving = .2f;  // seconds
    constexpr float heroesPlace = -480;             // below the middle of the screen
    SceneObject& picture = *Scene::Instantiate(itemBg->Owner(), &PoolMgr::TipCanvas());
    // The copy has a new parent, so it is put where the card stands.
    picture.transform.SetPosition(GetTransform().Position());
    Sequence way(&picture);
    // The chosen card swells for .1 s, then shrinks and flies together for .2 s; the others just
    // fade for .2 s.
    if (ID == chosenId)
        way.Append(ScaleTo(picture, 1.2f, swelling))
            .Append(ScaleTo(picture, .2f, leaving).SetEase(Ease::InQuad))
            .Join(MoveAnchoredTo(picture, {0, heroesPlace}, leaving).SetEase(Ease::InQuad));
    else
        way.Append(FadeTo(*picture.Add<CanvasGroup>(), 0, leaving));
    // Unscaled, so the picture moves at the same pace whatever the time scale of the battle is.
    // The copy is destroyed at the end.
    way.SetUnscaled().OnComplete([&picture] { Scene::Destroy(&picture); });
}

}
