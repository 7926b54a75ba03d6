#pragma once

#include "Engine/Animation/Curve.h"
#include "Engine/Animation/Tween.h"
#include "OrbFramework/Module/SoundMgr/PlayingSound.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "Scripts/Game/PlayerData/HeroLotteryModel.h"

namespace Game {

class HeroRecruitmentItem;
class HeroRecruitmentView;

// The recruitment board on its stage: choose a multiple, draw, and a light runs from card to card until it stays on the
// one that was drawn. What it brings is the player's from the start, and shown then.
class HeroRecruitmentUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;
    void OnHide() override;
    void OnStep() override;

private:
    enum class MarqueeState { Duration, Ending, Ended };

    void RefreshView();
    void SetHeroCardInfoAnimated();
    void SetHeroCardInfo();
    void SetBtnShow();
    void SetPriceShow();
    void SetTimerShow();
    void SetRecruitmentCount();
    void MultipleCut(int multiple);
    void Interactable(bool isEnabled);
    void Event_RefreshLotteryItem();
    void ShowNewBoard();

    void OnRecruitmentBtnClick();
    void MarqueeUpdate();
    void MoveLight();
    void MarqueeEnd(float delay);
    void ProcessLotteryResult();
    void FlyWhatWasWon();
    void HideThisUI() override;

    Engine::Ref<HeroRecruitmentView> view;
    Engine::Curve marqueeAnimationCurve;  // seconds from one card to the next, by those since the start
    BOOST_DESCRIBE_CLASS(HeroRecruitmentUICtrl, (OrbFramework::UIBase), (), (), (view, marqueeAnimationCurve))

    MarqueeState marqueeState = MarqueeState::Ended;
    double marqueeStartTime = 0, lastMarqueeUpdateTime = 0;
    int currentMarqueeIndex = 0;
    bool isDirtyData = false;                  // another board has come during a draw
    HeroLotteryModel::Draw drawn;              // the last one
    Engine::Ref<HeroRecruitmentItem> wonCard;  // until the popup that shows the reward is closed
    Engine::Tween dropping;                    // the cards of a new board
    OrbFramework::PlayingSound spinAudioSource;
};

}
