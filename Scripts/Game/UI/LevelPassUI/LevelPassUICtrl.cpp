/*
 * Fits the level pass into PassScreen by answering for one track at a time. The current track is
 * the only state kept here; steps, purchases and claims are all asked of LevelPassModel. A click
 * on a tab goes to ShowTrack, which stores the track, recolours the tabs and refreshes the screen.
 * Changes reported by the model refresh it as well.
 */
#include "Scripts/Game/UI/LevelPassUI/LevelPassUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/LevelPassUI/LevelPassView.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(LevelPassView)
REGISTER_COMPONENT(LevelPassUICtrl)

struct LevelPassUICtrl::Tab {
    LevelPassType track;
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Label> label;
};

std::vector<LevelPassUICtrl::Tab> LevelPassUICtrl::Tabs() const {
    // The cast isn't checked at run time, so this screen must be bound to a LevelPassView and no
    // other kind of PassView.
    const auto& widgets = static_cast<const LevelPassView&>(*view);
    return {{LevelPassType::HeroPass, widgets.heroBtn, widgets.heroBtnText},
            {LevelPassType::DiamondPass, widgets.diamondBtn, widgets.diamondBtnText},
            {LevelPassType::EquipPass, widgets.equipBtn, widgets.equipBtnText}};
}

void LevelPassUICtrl::OnCreate() {
    PassScreen::OnCreate();
    // The track is captured by value, because the list of tabs is a temporary that is gone after
    // the loop.
    for (const Tab& tab : Tabs()) tab.button->Event_Clicked.Add(this, [this, track = tab.track] { ShowTrack(track); });
    // Redraws after a purchase, a claim or a new level.
    LevelPassModel::OnRewardStatusChanged.Add(this, &LevelPassUICtrl::Refresh);
}

void LevelPassUICtrl::OnShow(const UIArgs& args) {
    PassScreen::OnShow(args);
    // Each showing starts on the hero track, not on the tab that was open last.
    ShowTrack(LevelPassType::HeroPass);
}

void LevelPassUICtrl::ShowTrack(LevelPassType track) {
    constexpr Engine::Color selected{29 / 255.f, 34 / 255.f, 56 / 255.f},
        unselected{142 / 255.f, 150 / 255.f, 207 / 255.f};
    // Must be set before the refresh below, because the overrides at the end read the track from
    // here.
    _currentType = track;
    for (const Tab& tab : Tabs()) {
        const bool isSelected = tab.track == track;
        tab.button->Owner().Get<Engine::Image>()->SetSprite(
            SpriteAtlasMgr::LoadSprite(isSelected ? "tab_on" : "tab_off", SpriteAtlasMgr::Common));
        tab.label->SetColor(isSelected ? selected : unselected);
    }
    Refresh();
    // Called for a change of track, but not when the model's event refreshes the screen, which
    // happens through Refresh alone.
    ShowNextStep();
}

void LevelPassUICtrl::ShowProgress() {
    // Puts the level on a line of its own, in yellow by means of a colour tag.
    TextExpansion::SetText(view->expendText, Texts::playerLevelNow,
                           Format("\n<color=#FFEA60>{0}</color>", PlayerModel::Level()));
}

std::vector<PassStep> LevelPassUICtrl::Steps() const {
    std::vector<PassStep> steps;
    // One step for each row of the track, in table order, with the level it needs.
    for (const auto* row : LevelPassModel::GetTypeOfTableData(_currentType))
        steps.push_back(PassRewards::Step(*row, row->needLevel, &LevelPassModel::GetRewardStatus));
    return steps;
}

// These four add the current track, so that the base class only has to name a column.
int LevelPassUICtrl::PurchaseId(Column column) const { return LevelPassModel::GetPurchaseId(_currentType, column); }
bool LevelPassUICtrl::IsPurchased(Column column) const { return LevelPassModel::IsTypePurchased(_currentType, column); }
void LevelPassUICtrl::Purchase(Column column) { LevelPassModel::Purchase(_currentType, column); }
void LevelPassUICtrl::Claim() { LevelPassModel::Claim(_currentType); }

}
