/*
 * Checks helpers that sort item ids, compare costs with what the player owns, sum up server
 * rewards, open the hint for an item and squeeze an object. Tables and player amounts are replaced
 * by small functions, so the results depend on the few rows and numbers given here.
 */
#include "Scripts/Game/Util/ComUtil.h"

#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Support/EngineTest.h"

#include <gameNetworkData.pb.h>
#include <map>

using namespace Game;
using namespace OrbFramework;

class ComUtilTest : public EngineTest {
protected:
    ComUtilTest() { ResMgr::Initialize(); }
    static std::string Table(const std::string& name) {
        // Of the two items only 101 names a source, which decides the panel it opens below.
        if (name == "ItemTableData") return R"([{"id":101,"mainType":1,"sourceType":[8]},{"id":102,"mainType":1}])";
        return R"([{"id":801}])";
    }
};

TEST_F(ComUtilTest, KnowsWhatIdsStandForAndWhetherThePlayerCanPay) {
    // Both ends of the hero range are excluded.
    EXPECT_FALSE(ComUtil::IsHeroId(5000) || ComUtil::IsHeroId(6000));
    EXPECT_EQ(ComUtil::HeroId2SupplyId(5101), 501);
    EXPECT_TRUE(ComUtil::IsSupplies(0) && ComUtil::IsSupplies(101));
    EXPECT_FALSE(ComUtil::IsSupplies(109));
    // The player owns 50 of item 101 and nothing else, so a cost of exactly 50 can be paid, 51
    // can't, and a cost of 0 needs nothing.
    GameLink::GetPlayerAttribute = [](int id) { return id == 101 ? int64_t{50} : 0; };
    EXPECT_TRUE(ComUtil::AreSuppliesSufficient(101, 50) && ComUtil::AreSuppliesSufficient(102, 0));
    EXPECT_FALSE(ComUtil::AreSuppliesSufficient({101, 51}));
}

TEST_F(ComUtilTest, SumsUpWhatAServerHasGranted) {
    gameNetworkData::GetRewardsSucceedData data;
    auto* item = data.add_addres();
    item->set_id(101);
    // A count above 32 bits: 4294967296 + 5 must arrive whole.
    item->set_count((int64_t{1} << 32) + 5);
    for (bool isNew : {true, false}) {
        auto* hero = data.add_heropieces();
        hero->set_cardid(5001);
        hero->set_piecesnum(3);
        // A new hero counts as one piece more, so 3 pieces become 4; for a known hero they stay 3.
        hero->set_isnewherro(isNew);
    }
    std::string sum;
    for (const Article& article : ComUtil::GetRewardCommon(data).rewardList)
        sum += fmt::format("{}x{} ", article.id, article.count);
    EXPECT_EQ(sum, "101x4294967301 5001x4 5001x3 ");
}

TEST_F(ComUtilTest, AnItemsSlotOpensWhatExplainsIt) {
    TableDataMgr::Event_OnLoadOneTableData.Add(&Table);
    std::string toast;
    GameLink::ShowToast = [&](const std::string& text) { toast = text; };
    std::string panels;
    for (int id : {101, 102, 801}) {
        ComUtil::SetBaseItemClickShow(id, 1);
        const auto& dialog = CommonHintUICtrl::Instance->Owner();
        panels += dialog.FindDescendant("commonHint_ItemSource")->IsActive() ? "source " : "description ";
        CommonHintUICtrl::Close();
    }
    EXPECT_EQ(panels, "source description description ");
    // This id is in neither table, so the call logs an error and tells the player.
    ComUtil::SetBaseItemClickShow(601, 1);
    EXPECT_EQ(CountLogged("道具产出表及装备表中不存在：601"), 1);
    EXPECT_NE(toast, "");
}

TEST_F(ComUtilTest, ANewSqueezeStopsTheOneBefore) {
    auto* first = Engine::Scene::Create("first");
    auto* second = Engine::Scene::Create("second");
    ComUtil::ShakeObject(*first);
    // Stops in the middle of the squeeze. The first object then keeps its changed scale, as its
    // animation is cut off, while the second has time to return to 1.
    Run(.05);
    ComUtil::ShakeObject(*second);
    Run(.2);
    EXPECT_NE(first->transform.LocalScale().x, 1);
    EXPECT_EQ(second->transform.LocalScale().x, 1);
}
