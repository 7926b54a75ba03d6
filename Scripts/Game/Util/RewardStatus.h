#pragma once

namespace Game {

// How far a reward is from being claimed. One that has to be bought first is UnPurchased until then.
enum class RewardStatus { UnPurchased = 0, Locked = 1, Available = 2, Claimed = 3 };

}
