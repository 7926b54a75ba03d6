#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/UI/MergeSceneUI/CastleInfoUI.h"
#include "Scripts/Game/UI/MergeSceneUI/Chapter/ChapterModel.h"
#include "Scripts/Game/UI/MergeSceneUI/MoveingPartBg.h"
#include "Scripts/Game/UI/MergeSceneUI/RecoverFatigue.h"

namespace Game {

using OrbFramework::Debug;
using OrbFramework::TextExpansion;
using OrbFramework::UIMgr;

REGISTER_COMPONENT(HomeSceneObjectsUICtrl)

static void ShowSoon() { AnimMgr::ShowThirdLevelTip(OrbFramework::L10Mgr::GetText(200013005)); }

void HomeSceneObjectsUICtrl::OnCreated() {
    struct Entry {
        Engine::Ref<Engine::Button> button;
        std::function<void()> onClick;
        Engine::Ref<Engine::Label> label = nullptr;
        int text = 0;
    };
    const Entry entries[] = {
        {trainButton, [] { UIMgr::ShowUI("TowerUI"); }, trainButtonText, 116013016},
        {heroRecruitmentButton, [] { UIMgr::ShowUI("HeroRecruitmentUI"); }, heroRecruitmentButtonText, 116013017},
        {fairShopButton, [] { UIMgr::ShowUI("FairShopUI"); }, fairShopButtonText, 116013008},
        {heroButton, [this] { OnHeroButtonClick(); }, heroButtonText, 116013029},
        {adventureButton, [this] { OnAdventureButtonClick(); }, adventureButtonText, 116013018},
        {activityButton, ShowSoon, activityButtonText, 116013030},
        {buildButton, ShowSoon, buildButtonText, 116013031},
        {strongButton, ShowSoon, strongButtonText, 116013032},
        {vipBtn, [] { UIMgr::ShowUI("PayMallUI", {2}); }},
        {settingtBtn, [] { UIMgr::ShowUI("SettingNewUI"); }},
        {levelSelectButton, [] { Debug::LogI("not built yet: LevelSelectPanel"); }},
    };
    for (const Entry& entry : entries) {
        entry.button->Event_Clicked.Add(this, entry.onClick);
        if (entry.label) TextExpansion::SetText(entry.label, entry.text);
    }
    vsSkeletal->Owner().SetActive(false);
}

void HomeSceneObjectsUICtrl::InitHomeObjects() {
    castleInfo->UpdateCastleInfo();
    recoverFatigue->Owner().SetActive(true);
    recoverFatigue->UpdateText();
    TextExpansion::SetText(levelSelectButtonText, 116013033, ChapterModel::CurrentChapterId());
    movePart->ChangeBgImage();
}

void HomeSceneObjectsUICtrl::OnHeroButtonClick() {
    HeroModel::CurrentSeat = -1;
    UIMgr::ShowUI("HeroChooseUI", {1});
}

void HomeSceneObjectsUICtrl::OnAdventureButtonClick() {
    vsSkeletal->Owner().SetActive(true);
    vsSkeletal->Play(0, "animation", false).Event_Completed.Add(this, [this] { vsSkeletal->Owner().SetActive(false); });
    Challenge(ChapterModel::CurrentChapterId());
}

void HomeSceneObjectsUICtrl::Challenge(int) { Debug::LogI("not built yet: the chapter battle"); }

}
