#pragma once

#include <vector>

namespace Game {

class CombatUnitBase;

// Who fights on one spot would hide the others: lets their figures step aside, frame by frame, and back once there is
// room. Large ones stay behind the heroes' seats. Where the units are, and whom they reach, stays as it is.
void GiveElbowRoom(const std::vector<CombatUnitBase*>& units);

}
