/*
 * Shows a card for one hero: OnShow takes the hero's id as its first argument, looks up the table
 * row and fills picture, quality, sect, name and description from it, then lets the hero speak.
 * The handle of that voice stays in audioSource, which is how the close button can stop it before
 * the card is hidden.
 */
#include "Scripts/Game/UI/HeroUI/HeroDescribeUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/UI/HeroUI/HeroDescribeView.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroDescribeView)
REGISTER_COMPONENT(HeroDescribeUICtrl)

void HeroDescribeUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, [this] {
        SoundMgr::Instance().Stop(audioSource);
        UIMgr::HideUI(*this);
    });
}

void HeroDescribeUICtrl::OnShow(const UIArgs& args) {
    if (args.IsEmpty()) return;  // it shows its hero already
    TransformExpansion::PlayUIAnimation(*view->outline, UIAnimationEnum::Appear);
    const HeroTableData& hero = RowOf<HeroTableData>(args.Get<int>(0));
    HeroLooks::ShowQuality(hero, *view->heroQualityImage, view->heroQualityText);
    view->heroTypeImage->SetSprite(HeroLooks::SectIcon(hero.sect));
    ImageExpand::SetSpriteWithSize(*view->heroImage, HeroLooks::Picture(hero), {430, 420});
    TextExpansion::SetText(view->heroName, hero.nameText);
    TextExpansion::SetText(view->heroDescription, hero.describeText);
    // Speak first stops whatever audioSource still plays, so showing another hero on an open card
    // does not mix two voices.
    HeroLooks::Speak(hero, audioSource);
}

}
