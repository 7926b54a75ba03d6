/*
 * Reads and writes one text and two numbers in the device preferences, each under a key that ends
 * in the current user id.
 */
#include "Scripts/Game/Adventure/BoardProfile.h"

#include "Engine/Device/Preferences.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/GameLink.h"

using namespace Engine;
using namespace OrbFramework;

namespace Game {

// Built anew at each call, so it follows a change of account: with user id 42, MapGridData becomes
// MapGridData_42. Changing an entry name loses sight of what is already saved.
static std::string AccountKey(std::string_view entry) { return Format("{0}_{1}", entry, GameLink::GetUserId()); }

std::string BoardProfile::LoadMapGridData() { return Preferences::GetText(AccountKey("MapGridData")); }

void BoardProfile::SaveMapGridData(std::string_view text) { Preferences::SetText(AccountKey("MapGridData"), text); }

int BoardProfile::LoadGridMapBoxProgress() { return Preferences::GetInt(AccountKey("GridMapBoxProgress")); }

void BoardProfile::SaveGridMapBoxProgress(int value) { Preferences::SetInt(AccountKey("GridMapBoxProgress"), value); }

int BoardProfile::LoadGridMapBoxStageCount() { return Preferences::GetInt(AccountKey("GridMapBoxStageCount")); }

void BoardProfile::SaveGridMapBoxStageCount(int value) {
    Preferences::SetInt(AccountKey("GridMapBoxStageCount"), value);
}

}
