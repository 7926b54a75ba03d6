#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/Game/PlayerData/DailyModel.h"

#include <vector>

namespace OrbFramework {
struct ChapterTableData;
}

namespace Game {

enum class BuyType { Free = 0, Ad = 1, Price = 2 };

// A gift of the player's chapter, to be had a few times a day: free, for an advert, and for a price.
class DailyCountOfForgingGetModel : public DailyModel {
public:
    void Initialize() override;

    static const std::vector<OrbFramework::Article>& GetReward();
    static OrbFramework::Article GetPrice();
    static int GetBuyTypeMaxCount(BuyType type);
    static int GetBuyTypeLeftCount(BuyType type);
    // Takes the gift once. Does nothing when none is left or the player can't pay.
    static void Buy(BuyType type);
    static inline Engine::Event<BuyType, int> OnBuyTypeLeftCountChanged;  // with what is left

protected:
    void ResetDay() override;
    void OnNewDay() override;

private:
    static const OrbFramework::ChapterTableData& Chapter();
    static void TellLeftCount(BuyType type);
    static void Issue(BuyType type, const std::vector<OrbFramework::Article>& reward);
};

}
