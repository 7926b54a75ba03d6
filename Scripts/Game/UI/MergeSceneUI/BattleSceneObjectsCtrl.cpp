/*
 * Keeps the display over a chapter's battle in step with it. ShowBeginning fills in what is known
 * beforehand, and StartToBattle, once the battle and its castle exist, connects the wall's life
 * and starts the clock. Waves, card progress and health then arrive as events, while OnStep polls
 * time and speed and redraws them on a change. The buttons change the speed or open the pause
 * screen.
 */
#include "Scripts/Game/UI/MergeSceneUI/BattleSceneObjectsCtrl.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/ComText.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/CommonComponent/PoolMgr/OpenField.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NewBattle/System/BonusMgr.h"
#include "Scripts/Game/NewBattle/System/ChapterBattleSystem.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr_Chapter.h"
#include "Scripts/Game/NewBattle/System/MonsterWaveMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/UI/BattleUI/PauseUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/TaskPanel.h"

#include <algorithm>
#include <cmath>

using OrbFramework::Format;

namespace Game {

REGISTER_COMPONENT(BattleSceneObjectsCtrl)

void BattleSceneObjectsCtrl::OnCreated() {
    OpenField::display = movePartTop;
    pauseButton->Event_Clicked.Add(this, &BattleSceneObjectsCtrl::OnPauseButtonHandler);
    speedUpButton->Event_Clicked.Add(this, &BattleSceneObjectsCtrl::SpeedpButtonHandler);
    // These two are listened to once for all battles, unlike the castle, which is joined anew in
    // StartToBattle.
    const ChapterBattleSystem& battle = GameModelMgr::Chapter();
    battle.MonsterWavaMgr->Event_OnWaveChange.Add(this, &BattleSceneObjectsCtrl::UpdateWaveInfo);
    battle.BonusCardMgr->Event_OnBonusProgressing.Add(this, &BattleSceneObjectsCtrl::Event_ProgressChange);
}

void BattleSceneObjectsCtrl::ShowBeginning() {
    OrbFramework::TextExpansion::SetText(levelText, OrbFramework::Texts::chapterNumber,
                                         ChapterModel::ChallengeChapterId);
    auto wall = static_cast<float>(ChapterModel::GetRoleLevelTableData().wallBlood);
    // Set at once: the bar would otherwise be seen running up from where the last battle left it.
    wallHpBar->SetValueWithOutAnimation(1);
    // One value fills both places, as the wall starts whole.
    wallHpText->SetText(Format("{0}/{0}", wall));
    waveBar->SetValueWithOutAnimation(0);
    for (const auto& text : {waveText, timeText}) text->SetText("");  // they still tell of the last battle
    battleTask->RefreshTaskShow();
}

void BattleSceneObjectsCtrl::StartToBattle() {
    // The castle forgets its listeners when a battle ends.
    Castle& castle = *GameModelMgr::Chapter().Units->TheCastle;
    castle.Event_OnHealthChange.Add(this, &BattleSceneObjectsCtrl::Event_OnHealthChange);

    ShowSpeed();
    // Has to come before the text is written, which reads the count that starts here.
    ChapterModel::StartTimerCount();
    UpdateTimerText();
    UpdateWaveInfo(0);
}

void BattleSceneObjectsCtrl::UpdateWaveInfo(int wave) {
    waveText->SetText(Format("{0}/{1}", wave, GameModelMgr::Chapter().MonsterWavaMgr->LastWave()));
}

void BattleSceneObjectsCtrl::Event_ProgressChange(int gathered, int needed) {
    // With nothing needed the bar is full, which also avoids dividing by 0. Having 3 of 4 gives
    // .75.
    float share = needed == 0 ? 1 : static_cast<float>(gathered) / static_cast<float>(needed);
    // A count back at 0 is a new round, so the bar jumps there and doesn't slide backwards.
    if (gathered == 0) return waveBar->SetValueWithOutAnimation(share);
    waveBar->SetValue(share);
}

// In whole points: a wall that stands has one left.
void BattleSceneObjectsCtrl::Event_OnHealthChange(float hp, float maxHp) {
    wallHpBar->SetValue(maxHp == 0 ? 1 : hp / maxHp);
    // Rounded up, .3 of 500 reads "1/500" and not a standing wall with 0. Damage beyond the last
    // point, such as -20, reads "0/500".
    wallHpText->SetText(Format("{0}/{1}", std::ceil(std::max(hp, 0.f)), std::ceil(maxHp)));
}

// ---- time ----

void BattleSceneObjectsCtrl::OnStep() {
    if (!GameModelMgr::CurModel()) return;  // on its way in or out
    // The text is built anew once a second: going from 12.4 to 12.9 changes nothing, 13.0 does.
    if (static_cast<int>(ChapterModel::RoundTime()) != shownSecond) UpdateTimerText();
    if (GameModelMgr::BattleTimeScale() != shownSpeed) ShowSpeed();  // a rest ends at normal speed
}

void BattleSceneObjectsCtrl::UpdateTimerText() {
    float seconds = ChapterModel::RoundTime();
    shownSecond = static_cast<int>(seconds);
    timeText->SetText(OrbFramework::ComText::ConvertSecondsToCountdown_Colon(seconds));
}

void BattleSceneObjectsCtrl::ShowSpeed() {
    shownSpeed = GameModelMgr::BattleTimeScale();
    // Any speed other than 1 counts as fast, and the image then offers the way back.
    bool isFast = shownSpeed != 1;
    speedUpImage->SetSprite(
        SpriteAtlasMgr::LoadSprite(isFast ? "mainui_btn_unSpeedUp" : "mainui_btn_speedUp", "MainUI"));
    speedParcitle->SetActive(isFast);
}

void BattleSceneObjectsCtrl::SpeedpButtonHandler() {
    if (!GameModelMgr::CurModel()) return;  // home has its own pace
    // Switches between 1 and 4; any other value returns to 1. The image isn't touched here,
    // because OnStep notices the new speed.
    GameModelMgr::SetBattleTimeScale(GameModelMgr::BattleTimeScale() == 1 ? 4 : 1);
}

void BattleSceneObjectsCtrl::OnPauseButtonHandler() {
    if (!GameModelMgr::CurModel()) return;  // there is nothing to rest from yet
    // Time stops only if the screen did open; otherwise the game would stand still with no screen
    // to resume it from.
    if (OrbFramework::UIMgr::ShowUI<PauseUICtrl>()) Engine::Time::SetScale(0);
}

}
