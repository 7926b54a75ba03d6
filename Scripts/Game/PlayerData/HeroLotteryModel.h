#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <optional>

namespace gameNetworkData {
class LotteryHeroData;
class LotteryHeroItemData;
}
namespace OrbFramework {
struct FixedLotteryTableData;
struct LotteryTableData;
}

namespace Game {

// The recruitment board: slots with heroes, whose pieces are drawn one after another. The player's first boards stand
// in a table with the order of their draws, later ones come by chance, and every so often great heroes are likelier. A
// board stays until its last great hero is drawn, its time is up, or the player wants another one.
class HeroLotteryModel : public OrbFramework::IModel {
public:
    using Article = OrbFramework::Article;
    enum class RefreshType { Automatic, Paid, Advertisement };

    void InitializeGameData() override;

    // The board. Throws before the first login.
    static gameNetworkData::LotteryHeroData& LotteryHeroData();
    static inline int LotteryRefreshId = 0;  // timer that ends the board's time
    static inline Engine::Event<> Event_RefreshLotteryItem;
    static inline Engine::Event<> Event_Lottery;  // after a draw

    // Multiplies the price of the next draws and what they bring.
    static int Multiple() { return multiple; }
    static void ModifyMultiple(int value) { multiple = value; }
    // Of the next draw; it rises with those on this board.
    static Article GetCostArticle();
    struct Draw {
        int slot = 0;
        Article pieces;
        int score = 0;  // points for the score shop
        bool isNewHero = false;
    };
    // Pays, which the caller has checked, and gives what was drawn; none when nothing is left. Whoever draws shows it,
    // and calls JudgeToRefreshMethod then.
    static std::optional<Draw> DrawOne();
    // Of a slot, without the multiple.
    static int ScoreOf(const gameNetworkData::LotteryHeroItemData& slot);

    // The number of the next draw; the third and all later ones are one to the price.
    static int GetDrawsCount();
    static int GetHasRewardedCount();
    static int GetTheRestHighQualityHeroCount();
    // Whether the board is one of the first, from the table.
    static bool JugeLottertyTableData();
    // Boards from one with likelier great heroes to the next.
    static int HighQualityRequiredCounts();

    // Another board at once; takes the price of a paid one, which the caller has checked.
    static void DirectRefreshLotteryData(RefreshType type);
    static Article RefreshCost();
    // Another board if no great hero is left to draw.
    static void JudgeToRefreshMethod();

private:
    static void CheckToRefreshLotteryData();
    static void RefreshLotteryData(RefreshType type);
    static void CreateFiexdLotteryData(const OrbFramework::FixedLotteryTableData& row);
    static void CreateLotteryData(const OrbFramework::LotteryTableData& row);
    static void StartTimerCountDown();
    static int NextSlot();

    static inline int multiple = 1;
};

}
