/*
 * Keeps the line-up in two places that must agree: the seat number in each hero's record, where 0
 * means unseated, and the map HeroTeamDatas, which leads to the same records. Launching and
 * removing a hero change both, then tell the screens and move the player's battle score by the
 * hero's power. FillTeam rebuilds the whole team through LaunchHero, while MoveHero only changes
 * seat numbers, since the score doesn't depend on them.
 */
#include "Scripts/Game/PlayerData/HeroModel.h"

#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

// The line-up.
namespace Game {

// Doesn't look whether the seat is free, so the caller must pass a free one. With isAtStart the
// hero is seated without touching the score or raising the event.
void HeroModel::LaunchHero(int templateId, int seat, bool isAtStart) {
    constexpr size_t largestTeam = 10;
    if (HeroTeamDatas.Contains(templateId)) return GameLink::ShowToast(Texts::heroAlreadyInTeam);
    if (HeroTeamDatas.Size() >= largestTeam) return GameLink::ShowToast(Texts::teamFull);

    HeroData& hero = GetHeroDataById(templateId);
    hero.set_battle(seat);
    HeroTeamDatas[templateId] = PlayerModel::Share(hero);
    if (isAtStart) return;
    PlayerModel::ModifyPlayerAttribute(gameNetworkData::playerBattleScore, hero.battlescore());
    Event_HeroLaunch.Raise(seat);
}

bool HeroModel::RemoveFormTeam(int templateId) {
    if (!HeroInTeam(templateId)) {
        GameLink::ShowToast(Texts::heroCannotLeave);
        return false;
    }
    HeroData& hero = GetHeroDataById(templateId);
    // Read before it is cleared, because the event names the seat that became empty.
    int seat = hero.battle();
    hero.set_battle(0);
    HeroTeamDatas.Remove(templateId);
    Event_HeroRest.Raise(seat);
    PlayerModel::ModifyPlayerAttribute(gameNetworkData::playerBattleScore, -hero.battlescore());
    return true;
}

bool HeroModel::HeroInTeam(int templateId) {
    if (HeroTeamDatas.Contains(templateId)) return true;
    GameLink::ShowToast(Texts::heroNotInTeam);
    return false;
}

void HeroModel::FillTeam() {
    // The team's power is taken off in one sum here; LaunchHero then adds that of each hero it
    // seats.
    int64_t power = 0;
    for (auto& [id, seated] : HeroTeamDatas) {
        seated->set_battle(0);
        power += seated->battlescore();
    }
    HeroTeamDatas.Clear();
    PlayerModel::ModifyPlayerAttribute(gameNetworkData::playerBattleScore, -power);

    int seat = 0;
    // Sorted only now that the seats are cleared, so former members get no preference and power
    // decides among owned heroes. Those not owned come last and leave no gap.
    for (const HeroData* hero : GetHeroSortedList()) {
        if (++seat > CurrentMaxSeatCount) return;
        if (IsOwned(*hero)) LaunchHero(hero->templateid(), seat);
    }
}

void HeroModel::MoveHero(int fromSeat, int toSeat) {
    // Both are looked up before either moves: afterwards two heroes would share toSeat and the
    // search could find the wrong one.
    HeroData* moved = GetHeroDataBySeat(fromSeat);
    HeroData* other = GetHeroDataBySeat(toSeat);
    if (!moved) return;
    moved->set_battle(toSeat);
    if (other) other->set_battle(fromSeat);
}

HeroModel::HeroData* HeroModel::GetHeroDataBySeat(int seat) {
    for (auto& [id, hero] : HeroTeamDatas)
        if (hero->battle() == seat) return hero.get();
    return nullptr;
}

int HeroModel::GetEmptySeatCount() { return CurrentMaxSeatCount - static_cast<int>(HeroTeamDatas.Size()); }

int HeroModel::SeatOf(const HeroData& hero, int kind) {
    return kind == 1 ? hero.battle() : kind == 2 ? hero.battletrial() : hero.battlealliance();
}

// With seats 1 and 3 taken it gives 2.
int HeroModel::GetHeroSeat(int kind) {
    for (int seat = 1; seat <= CurrentMaxSeatCount; seat++)
        if (std::ranges::none_of(HeroTeamDatas, [&](const auto& entry) { return SeatOf(*entry.second, kind) == seat; }))
            return seat;
    return 0;
}

void HeroModel::ModifyCurrentMaxHeroSeatCount(int added) {
    // InitializeGameData sets the count back to the table's value, so added seats last until the
    // next login.
    CurrentMaxSeatCount += added;
    Event_HeroLaunchCountChange.Raise();
    Event_CurrentMaxSeatCountChanged.Raise();
}

// Counts from 0, unlike seats; an index outside the ten places gives a default vector.
Engine::Vector2 HeroModel::GetTargetPos(int index) {
    static constexpr Engine::Vector2 positions[] = {{-180, 0}, {180, 0},   {-38, 145}, {44, -125},   {-54, -126},
                                                    {43, 149}, {81, -163}, {-240, 46}, {-114, -165}, {97, 190}};
    return index >= 0 && index < std::ssize(positions) ? positions[index] : Engine::Vector2();
}

}
