/*
 * Wires up the home screen's buttons and fills its parts with the player's present state. Clicks
 * go one way: either straight to another screen, or into a handler here that opens the level list
 * or asks Challenge for a battle. The level list has one switch, ShowLevels, which the toggle
 * button, the shade, a chosen level and PointAtLevel share. InitHomeObjects can run again and
 * again, as it only rewrites what is shown, while OnCreated adds the listeners.
 */
#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/ButtonLook.h"
#include "Scripts/Game/NewBattle/BabelTowerModel.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/UI/FairShopUI/FairShopUICtrl.h"
#include "Scripts/Game/UI/HeroRecruitmentUI/HeroRecruitmentUICtrl.h"
#include "Scripts/Game/UI/HeroUI/HeroChooseUICtrl.h"
#include "Scripts/Game/UI/LevelSelectPanel/LevelSelectPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleSceneObjectsCtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/CastleInfoUI.h"
#include "Scripts/Game/UI/MergeSceneUI/HeroStandPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/MoveingPartBg.h"
#include "Scripts/Game/UI/MergeSceneUI/RecoverFatigue.h"
#include "Scripts/Game/UI/PayMallUI/PayMallUICtrl.h"
#include "Scripts/Game/UI/SettingNewUI/SettingNewUICtrl.h"
#include "Scripts/Game/UI/TowerUI/TowerUICtrl.h"

namespace Game {

using OrbFramework::GameLink;
using OrbFramework::TextExpansion;
using OrbFramework::Texts;
using OrbFramework::UIMgr;

REGISTER_COMPONENT(HomeSceneObjectsUICtrl)

static void ShowSoon() { GameLink::ShowToast(Texts::comingSoon); }

// The entries copy the button references as this runs, so the buttons have to be linked before it
// is called.
void HomeSceneObjectsUICtrl::OnCreated() {
    struct Entry {
        Engine::Ref<Engine::Button> button;
        std::function<void()> onClick;
    };
    const Entry entries[] = {
        {trainButton, [] { UIMgr::ShowUI<TowerUICtrl>(); }},
        {heroRecruitmentButton, [] { UIMgr::ShowUI<HeroRecruitmentUICtrl>(); }},
        {fairShopButton, [] { UIMgr::ShowUI<FairShopUICtrl>(); }},
        {heroButton, [this] { OnHeroButtonClick(); }},
        {adventureButton, [this] { OnAdventureButtonClick(); }},
        {activityButton, ShowSoon},
        {buildButton, ShowSoon},
        {strongButton, ShowSoon},
        {vipBtn, [] { PayMallUICtrl::ShowVipLevels(); }},
        {settingtBtn, [] { UIMgr::ShowUI<SettingNewUICtrl>(); }},
        {levelSelectButton, [this] { OnLevelSelectButtonClick(); }},
        {levelSelectShade, [this] { ShowLevels(false); }},
    };
    for (const Entry& entry : entries) entry.button->Event_Clicked.Add(this, entry.onClick);
    // The list closes before the battle is asked for, so it is gone even when Challenge refuses.
    levelSelectPanel->OnLevelSelect.Add(this, [this](int level) {
        ShowLevels(false);
        Challenge(level);
    });
    BabelTowerModel::Event_OnOpenBabelTowerResponse.Add(this, [] { UIMgr::ShowUI<TowerUICtrl>(); });
    // Hidden until OnAdventureButtonClick plays it.
    vsSkeletal->Owner().SetActive(false);
}

void HomeSceneObjectsUICtrl::InitHomeObjects() {
    castleInfo->UpdateCastleInfo();
    recoverFatigue->Owner().SetActive(true);
    recoverFatigue->UpdateText();
    // Asked first, because the other branch reads the current level's id without a check for null.
    if (ChapterModel::HasWonAll())
        TextExpansion::SetText(levelSelectButtonText, Texts::victory);
    else
        TextExpansion::SetText(levelSelectButtonText, Texts::stageNumber, ChapterModel::CurrentLevel()->id);
    movePart->ChangeBgImage();
}

void HomeSceneObjectsUICtrl::OnHeroButtonClick() {
    // Overwrites whatever seat an earlier visit left there, and does so before the screen opens.
    HeroModel::CurrentSeat = -1;
    HeroChooseUICtrl::Show();
}

// For who has won all chapters there are only those of the list.
void HomeSceneObjectsUICtrl::OnAdventureButtonClick() {
    if (ChapterModel::HasWonAll()) return ShowLevels(true);
    // A refused battle ends here, so the animation below plays only for one that was accepted.
    if (!Challenge(ChapterModel::CurrentChapterId())) return;
    // Shown before it plays, and played once without looping, so that its completion can hide it
    // again.
    vsSkeletal->Owner().SetActive(true);
    vsSkeletal->Play(0, "animation", false).Event_Completed.Add(this, [this] { vsSkeletal->Owner().SetActive(false); });
}

// The panel's own active state decides, so no second flag can disagree with it after the shade or
// a chosen level closed the list.
void HomeSceneObjectsUICtrl::OnLevelSelectButtonClick() { ShowLevels(!levelSelectPanel->Owner().IsActiveSelf()); }

void HomeSceneObjectsUICtrl::PointAtLevel(int levelId) {
    // Opened first, so that the list is active when it is told where to point.
    ShowLevels(true);
    levelSelectPanel->PointAt(levelId);
}

void HomeSceneObjectsUICtrl::ShowLevels(bool isOpen) {
    levelSelectPanel->Owner().SetActive(isOpen);
    hands->SetActive(!isOpen);  // they point at what lies below
    // Only made transparent: its object stays active, unlike the hands.
    taskPanel->SetAlpha(isOpen ? 0 : 1);
    // The arrow turns between -90 degrees for closed and 0 for open, in a fifth of a second.
    RotateTo(levelSelectTip->Owner(), isOpen ? 0 : -90, .2f);
    levelSelectPill->SetEnabled(!isOpen);
    levelSelectButtonText->SetColor(isOpen ? ButtonLook::ink : ButtonLook::white);
}

}
