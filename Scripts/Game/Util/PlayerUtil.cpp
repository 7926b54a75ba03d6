#include "Scripts/Game/Util/PlayerUtil.h"

#include "Engine/Run/Random.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/Util/ConstValue.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

gameNetworkData::AccountData PlayerUtil::CreateAccountData(int userId) {
    gameNetworkData::AccountData account;
    account.set_isnew(true);
    account.set_userid(userId);
    account.set_nickname(GenerateNickName());
    account.set_avatarid(1);
    account.set_freerenamecount(ConstValue(1005));
    account.set_registertime(TimerMgr::TimestampSecond());
    return account;
}

static constexpr int startingAttributes[] = {
    gameNetworkData::Box,
    gameNetworkData::Copper,
    gameNetworkData::Banknote,
    gameNetworkData::Meat,
    gameNetworkData::Stone,
    gameNetworkData::TalentStone,
    gameNetworkData::BigTalentStone,
    gameNetworkData::RecruitTicket,
    gameNetworkData::FatigueValue,
};

gameNetworkData::GameData PlayerUtil::CreateGameData() {
    gameNetworkData::GameData game;
    // The amount of each stands under its own id.
    for (int type : startingAttributes) Protocol::Attribute(game, type) = ConstValue(type);
    return game;
}

// In the player's language, whose id is their type; all there are when it has none of its own.
static std::vector<const RandomNameTableData*> NameParts() {
    const auto& all = TableDataMgr::GetAll<RandomNameTableData>();
    std::vector<const RandomNameTableData*> parts;
    std::ranges::copy_if(all, std::back_inserter(parts),
                         [language = GameLink::GetLanguageId()](const auto* row) { return row->type == language; });
    return parts.empty() ? all : parts;
}

std::string PlayerUtil::GenerateNickName() {
    const auto names = NameParts();
    if (names.empty()) return "";
    // The first rows hold both parts of a name, the others only a last one.
    auto firstNamesEnd = std::ranges::find_if(names, [](const auto* row) { return row->firstName.empty(); });
    auto draw = [&](int64_t count) {
        return names[static_cast<size_t>(Engine::Random::Range(0, static_cast<int>(count)))];
    };
    std::string firstName = draw(firstNamesEnd - names.begin())->firstName;
    return firstName + draw(std::ssize(names))->lastName;
}

}
