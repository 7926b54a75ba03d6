/*
 * Runs one seat of the line-up: figure, lock, sign for an empty seat and speech bubble. Both ways
 * of setting a hero go through Bind, which stores the hero's template id; IsBattle, and with it
 * the click and the talking, depends on that id. A new figure drops in by a tween, while OnStep
 * counts the time until the hero's next line and starts a fiber that spells it out. The seats
 * share one speaker, so a seat has to give it up through ResetShowTalkText before another can
 * talk.
 */
#include "Scripts/Game/UI/HeroUI/HeroStand.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Core/Utf8.h"
#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/PlayerData/FirstGiftUIModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Game/UI/HeroUI/HeroChooseUICtrl.h"
#include "Scripts/Game/UI/HeroUI/HeroInfoUICtrl.h"

#include <gameNetworkData.pb.h>

namespace Game {

using Engine::Vector3;
using OrbFramework::GameLink;
using OrbFramework::L10Mgr;
using OrbFramework::Texts;

REGISTER_COMPONENT(HeroStand)

static const Vector3 restPlace{0, -20}, dropPlace{0, 30};

void HeroStand::OnCreated() {
    selfBtn->Event_Clicked.Add(this, &HeroStand::OnSelfBtnClick);
    if (talkText) talkText->SetActive(false);
    if (selectHeroPopGo) {
        popBtn->Event_Clicked.Add(this, &HeroStand::OnSelfBtnClick);
        Vector3 place = selectHeroPopGo->transform.LocalPosition();
        JumpLocalTo(*selectHeroPopGo, place + Vector3{0, 15}, 5, 1, .5f).SetLoops(-1, Engine::LoopKind::Yoyo);
    }
    heroSkeletonAnimation->GetTransform().SetLocalScale({.8f, .8f, .8f});
    heroSkeletonAnimation->Owner().SetActive(false);
    DeliverAnimation->Owner().SetActive(false);
}

// The template id has to be stored before ShowWayIn, which asks IsBattle. A line of the hero who
// sat here before is cut off.
void HeroStand::Bind(const HeroData* hero, int battleType) {
    templateId = hero ? hero->templateid() : 0;
    curBattleType = battleType;
    if (selectHeroPopGo) selectHeroPopGo->SetActive(!hero);
    if (talkText) ResetShowTalkText();
    ShowWayIn();
}

void HeroStand::SetHeroStandDataForMain(const HeroData* hero, int battleType, std::function<void()> callback) {
    Owner().SetActive(true);
    Bind(hero, battleType);
    heroSkeletonAnimation->Owner().SetActive(hero != nullptr);
    if (!hero) {
        if (callback) callback();
        return;
    }
    // The figure's object bears the name of what it shows.
    std::string figure = OrbFramework::Format("{0}_SkeletonData", templateId);
    // The same hero again leaves the figure as it is: no drop, and the callback doesn't run.
    if (heroSkeletonAnimation->Owner().Name() != figure) DropIn(figure, std::move(callback));
}

void HeroStand::DropIn(const std::string& figure, std::function<void()> callback) {
    Engine::SceneObject& object = heroSkeletonAnimation->Owner();
    // Named before the drop begins, so a refresh for the same hero on the way down doesn't start
    // it again.
    object.SetName(figure);
    heroSkeletonAnimation->SetData(OrbFramework::ResMgr::Load<Engine::SkeletonData>(figure));
    heroSkeletonAnimation->Initialize(true);
    heroSkeletonAnimation->Play(0, "move", true);
    object.transform.SetLocalPosition(dropPlace);
    // Kept in a member so that Settle can finish the drop early.
    dropping = MoveLocalTo(object, restPlace, .4f).OnComplete([view = heroSkeletonAnimation, callback] {
        view->Play(0, "idle", true);
        if (callback) callback();
    });
}

void HeroStand::SetHeroStandData(const HeroData* hero, int battleType) {
    Bind(hero, battleType);
    heroSkeletonAnimation->Owner().SetName("");
    // Hidden, the figure also counts as not seated, so no line starts.
    heroSkeletonAnimation->Owner().SetActive(false);
}

void HeroStand::SetInteractable(bool open) {
    isOpen = open;
    ShowWayIn();
}

void HeroStand::ShowWayIn() {
    // The way to choose a hero shows on an open, empty seat; the lock depends on isOpen alone.
    popBtn->Owner().SetActive(isOpen && !IsBattle());
    lockImg->Owner().SetActive(!isOpen);
}

void HeroStand::OnSelfBtnClick() {
    // A seat with a hero answers the click even when it is locked.
    if (!IsBattle() && !isOpen) return SayWhatOpensIt();
    // Set before a screen opens: the one for choosing gets no seat passed to it.
    HeroModel::CurrentSeat = seat;
    if (IsBattle())
        HeroInfoUICtrl::Show(*HeroModel::GetHeroDataBySeat(seat), curBattleType);
    else
        HeroChooseUICtrl::Show();
}

// Talents, as long as one has a seat to give; then the starter pack and the VIP levels, each for one seat.
void HeroStand::SayWhatOpensIt() const {
    if (TalentModel::HasSeatToLearn()) return GameLink::ShowToast(Texts::talentsUnlockSeats);
    // With 4 seats open, seat 5 gives 0 and seat 6 gives 1. If the starter pack isn't bought, seat
    // 5 names it; for seat 6 the pack uses up the 1, and the next VIP level with a seat is named.
    int earlier = seat - HeroModel::CurrentMaxSeatCount - 1;  // locked seats that open before this one
    if (!FirstGiftUIModel::IsFirstGiftPurchased() && earlier-- == 0)
        return GameLink::ShowToast(Texts::starterPackAddsSeat);
    // Levels the player has already reached are skipped without counting down.
    for (const auto* level : OrbFramework::TableDataMgr::GetAll<OrbFramework::VipTableData>())
        if (level->addTeammate != 0 && level->id > PayMallModel::VipLevel() && earlier-- == 0)
            return GameLink::ShowToast(Texts::vipOpensSeat, level->id);
}

// ---- now and then a line ----

// Not on his way to a battle or back.
bool HeroStand::IsSeated() const { return heroSkeletonAnimation->IsActive() && !DeliverAnimation->IsActive(); }

void HeroStand::OnStep() {
    if (!IsBattle() || !talkText) return;
    // A hero who leaves in the middle of a line frees the speaker for the other seats.
    if (!IsSeated() && speaker == this) ResetShowTalkText();
    if (!IsSeated() || speaker == this) return;
    // Drawn once for each line; ResetShowTalkText sets it back to 0 for the next draw.
    if (cdTimes <= 0) cdTimes = static_cast<float>(Engine::Random::Range(5, 80));
    talkTimes += Engine::Time::Delta();
    // The time runs on while a neighbour speaks, so a hero whose wait is over talks as soon as the
    // speaker is free.
    if (talkTimes < cdTimes || speaker) return;
    speaker = this;
    talkText->SetActive(true);
    talking = Engine::Fibers::Start(*this, ShowText(L10Mgr::GetText(148100000 + Engine::Random::Range(1, 21))));
}

Engine::Fiber HeroStand::ShowText(std::string talk) {
    // "Hi" shows as nothing, "H", then "Hi", with a pause after each. Stepping by whole UTF-8
    // characters keeps substr from cutting one in two.
    for (size_t end = 0;; end = Engine::Utf8::Next(talk, end)) {
        words->SetText(talk.substr(0, end));
        co_await Engine::Seconds(delay);
        if (end == talk.size()) break;
    }
    co_await Engine::Seconds(2);
    ResetShowTalkText();
}

// A battle may begin while he speaks.
void HeroStand::OnDisabled() {
    if (talkText) ResetShowTalkText();
}

// Needs talkText, which the callers check first. A seat that isn't speaking leaves the speaker
// alone, so its reset doesn't take the turn from a neighbour.
void HeroStand::ResetShowTalkText() {
    Engine::Fibers::Stop(talking);
    talkTimes = cdTimes = 0;
    if (speaker == this) speaker = nullptr;
    talkText->SetActive(false);
}

}
