/*
 * Tells a returning player where not to spend. Stranger asks Forbids when it weighs a spot that no
 * hand points at, and reports its taps through NoteTap, whose count feeds the limit on recruiting.
 * That count starts at zero with each Stranger and is never reset in between.
 */
#include "Play/Stranger/Thrift.h"

#include "Engine/Run/Clock.h"
#include "Play/Stranger/Sight.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/FairShopUI/FairShopModel.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

namespace Game {

namespace {

constexpr int heroesADay = 5;  // better chests take tokens, too

bool IsMorning() {
    constexpr int64_t hour = 3'600'000, zone = 8;
    // Whole hours since 1970, moved to UTC+8: at 20:00 UTC this is (20 + 8) % 24 = 4, so morning.
    return (Engine::Clock::UtcMilliseconds() / hour + zone) % 24 < 12;
}

// Its place among its neighbours, whose names are this and a number; none elsewhere.
std::optional<int> PlaceIn(std::string_view list, const Spot& spot) {
    const size_t place = spot.key.find(list);
    if (place == std::string::npos) return {};
    // Reading stops at the first character that is no digit; without a number the place is 0.
    return std::atoi(spot.key.c_str() + place + list.size());
}

bool HasPlentyOfGoods(int stall) {
    const auto& slots = FairShopModel::shopData().list();
    // Stalls count from 0, fields from 1.
    const auto slot = std::ranges::find(slots, stall + 1, &FairShopModel::Slot::field);
    return slot != slots.end() && PlayerModel::GetPlayerAttribute(slot->itemid()) > 5 * slot->itemcount();
}

}

void Thrift::NoteTap(const Spot& spot) { recruited += spot.Name() == "recruitmentBtn"; }

bool Thrift::Forbids(const Spot& spot) const {
    if (spot.isTooDear) return true;
    if (spot.Name() == "heroRecruitmentButton" || spot.Name() == "recruitmentBtn")
        return !IsMorning() || recruited >= heroesADay;
    if (auto stall = PlaceIn("/goodsList_", spot)) return HasPlentyOfGoods(*stall);
    // Levels and training for a hero who isn't in the team.
    if (auto hero = PlaceIn("/selectHero/sheet/heroScrollView/viewport/content/itemBlueprint_", spot))
        return HeroModel::GetAllOwnedHeros().at(static_cast<size_t>(*hero))->battle() == 0;
    const Engine::SceneObject* check = spot.entry->object->FindDescendant("checkIcon");
    // A spot without this icon is allowed.
    return check && !check->IsActiveSelf();
}

}
