#pragma once

#include "Engine/Run/Fiber.h"
#include "OrbFramework/Module/SoundMgr/PlayingSound.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace gameNetworkData {
class HeroData;
}
namespace OrbFramework {
struct HeroTableData;
}

namespace Game {

class HeroInfoView;

// One hero: what it is worth, what it can do, and the way to its next level and to a seat.
class HeroInfoUICtrl : public OrbFramework::UIBase {
public:
    using HeroData = gameNetworkData::HeroData;

    // The line-up: 1 the main one, 2 the trial's, 3 the alliance's.
    static void Show(HeroData& hero, int lineUp);
    // Only to look at. The record has to stay while the screen is open.
    static void ShowPreview(HeroData& hero);

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    bool IsPreview() const { return curBattleType < 1; }
    void ShowHero();
    void ShowActions();
    void RefreshValues();
    void ShowLevel();
    void ShowPrice();

    void OnUpgradeBtnClick();
    Engine::Fiber UpgradeWhileHeld();
    void StopUpgrading();
    void OnGetBtnClick();
    void OnRestBtnClick();
    void OnBattleBtnClick();
    void OnHeroBtnClick();
    void HideThisUI() override;

    Engine::Ref<HeroInfoView> view;
    int heroRecruitmentLv = 0;  // player level that opens the recruitment
    BOOST_DESCRIBE_CLASS(HeroInfoUICtrl, (OrbFramework::UIBase), (), (), (view, heroRecruitmentLv))

    HeroData* heroData = nullptr;
    const OrbFramework::HeroTableData* heroTableData = nullptr;
    int curBattleType = 0;
    OrbFramework::PlayingSound audioSource;  // the hero's voice
    uint64_t upgrading = 0;
    bool highLightUnlock = false;  // what the hero's level has just brought
};

}
