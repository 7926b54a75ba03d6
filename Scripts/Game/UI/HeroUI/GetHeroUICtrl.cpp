/*
 * Presents one hero in a popup: Show passes the id through UIMgr, and OnShow finds the table row,
 * fills the widgets from it and starts the sounds. Two unscaled delays follow, one for the hero's
 * voice and one for the way out, so neither depends on the game's time scale. Closing moves the
 * recruitment guide on, stops the voice and hides the popup.
 */
#include "Scripts/Game/UI/HeroUI/GetHeroUICtrl.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/UI/HeroUI/GetHeroView.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"
#include "Scripts/Game/UI/HeroUI/HeroTagItem.h"
#include "Scripts/Game/UI/HeroUI/SkillDescribeItem.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(GetHeroView)
REGISTER_COMPONENT(GetHeroUICtrl)

void GetHeroUICtrl::Show(int heroId) { UIMgr::ShowUI<GetHeroUICtrl>({heroId}); }

void GetHeroUICtrl::OnCreate() { view->closeBtn->Event_Clicked.Add(this, &GetHeroUICtrl::OnCloseBtnClick); }

void GetHeroUICtrl::OnShow(const UIArgs& args) {
    if (args.IsEmpty()) return;  // it shows its hero already
    const auto* row = HeroModel::GetHeroTableData(args.Get<int>(0));
    if (!row) {
        // The popup is already being shown at this point, so an unknown id has to close it again;
        // otherwise it would stay up with whatever it held before.
        Debug::LogE([&] { return Format("there is no hero {0}", args.Get<int>(0)); });
        return UIMgr::HideUI(*this);
    }
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear)
        .SetIntervalValue(ChangeEnum::MaskAlpha, 0, .97f);
    Fill(*row);
    SoundMgr::Instance().Play(SDEnum::sfx_ui_lottery_reward);
    constexpr float landing = .5f;  // on the stage, by the template
    // The row is captured by pointer, so it has to outlive the half second until the voice starts.
    Engine::Delay(landing, &Owner()).SetUnscaled().OnComplete([this, row] { HeroLooks::Speak(*row, audioSource); });
    ShowWayOut(false);
    Engine::Delay(1, &Owner()).SetUnscaled().OnComplete([this] { ShowWayOut(true); });
}

// Who taps on and on for the next hero would miss this one.
void GetHeroUICtrl::ShowWayOut(bool isShown) {
    view->closeBtn->Owner().SetActive(isShown);
    view->tipsText->SetActive(isShown);
}

void GetHeroUICtrl::Fill(const HeroTableData& hero) {
    heroId = hero.id;
    HeroLooks::ShowQuality(hero, *view->qualityImg, view->qualityText);
    HeroLooks::ShowFigure(hero, *view->heroPainting, *view->heroImg);
    TextExpansion::SetText(view->heroNameText, hero.nameText);
    view->kindIcon->SetSprite(HeroLooks::SectIcon(hero.sect));
    HeroTagItem::ShowAll(view->heroTags, hero);
    // Items and skill types are matched by position, so the view must not have more items than the
    // row has skill types.
    for (size_t i = 0; i < view->skillDescribeItems.size(); i++)
        view->skillDescribeItems[i]->SetSkill(hero.skillType.at(i));
    // Effect 0 belongs to quality 2, so a hero of quality 5 lights number 3 and switches the
    // others off. A quality of 1 gives -1, which matches no index, and all stay dark.
    for (int i = 0; i < std::ssize(view->vfxs); i++)
        view->vfxs[static_cast<size_t>(i)]->SetActive(i == hero.quality - 2);
}

void GetHeroUICtrl::OnCloseBtnClick() {
    NoviceGuideMgr::ForwardRecruitmentGuide();
    // The voice may still be speaking when the player closes the popup.
    SoundMgr::Instance().Stop(audioSource);
    UIMgr::HideUI(*this);
}

}
