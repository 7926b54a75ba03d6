/*
 * Checks how tables are parsed from JSON texts, kept, looked up and unloaded, how rewards are
 * drawn by weight, and how texts are picked by language. A test that needs tables calls Supply,
 * which hooks one loader into the events of both table managers. The first request for a row type
 * then pulls its text from `texts` through that loader and notes its name in `asked`, so the
 * length of `asked` shows whether a table was loaded again. The L10Mgr tests build on the same
 * fixture, with a language table and a text table filled in beforehand.
 */
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"

#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Support/EngineTest.h"

#include <map>

using namespace OrbFramework;

namespace {

// Tables by the texts that a test gives them; `asked` lists the names in the order in which they were loaded.
class TableDataMgrTest : public EngineTest {
public:
    // The loader reads `texts` at the moment of loading, so a test may fill in or change a text
    // after this call. A name without an entry gives an empty string.
    void Supply() {
        auto supply = [this](const std::string& name) {
            asked.push_back(name);
            return texts[name];
        };
        TableDataMgr::Event_OnLoadOneTableData.Add(supply);
        TextTableMgr::Event_OnLoadOneTableData.Add(supply);
    }
    static std::vector<int> Ids() {
        std::vector<int> ids;
        for (const auto* row : TableDataMgr::GetAll<ConstValueTableData>()) ids.push_back(row->id);
        return ids;
    }

    std::map<std::string, std::string> texts;
    std::vector<std::string> asked;
};

TEST_F(TableDataMgrTest, KeepsRepeatedRowsButAnswersWithTheFirst) {
    Supply();
    // Four elements give three rows, because the null is skipped while the second 5 stays in the
    // list. Lookups by id find the earlier 5, whose value is 1.
    texts["ConstValueTableData"] = R"([{"id":5,"value":1},{"id":3},null,{"id":5,"value":2}])";
    EXPECT_EQ(Ids(), (std::vector{5, 3, 5}));
    EXPECT_EQ(TableDataMgr::GetSingle<ConstValueTableData>(5)->value, 1);
    EXPECT_EQ(TableDataMgr::GetSingle<ConstValueTableData>(4), nullptr);
    EXPECT_EQ(CountLogged("表ConstValueTableData中存在重复的id:5"), 1);
    EXPECT_EQ(&TableDataMgr::GetAll<ConstValueTableData>(), &TableDataMgr::GetAll<ConstValueTableData>());
}

TEST_F(TableDataMgrTest, DamagedTablesStayEmptyAndTheRestLoads) {
    Supply();
    // One bad row costs the whole table: the sound row with id 1 isn't kept either.
    texts["BuffTableData"] = R"([{"id":1},{"id":"two"}])";
    texts["VipTableData"] = "[]";
    texts["LevelTableData"] = "null";
    texts["ConstValueTableData"] = R"([{"id":1}])";
    ExpectError("BuffTableData.json: line 1: \"id\" holds the wrong kind of value");
    TableDataMgr::LoadAllTableData();
    EXPECT_EQ(Ids(), std::vector{1});
    EXPECT_TRUE(TableDataMgr::GetAll<BuffTableData>().empty());
    // Four ways to end up empty: a row of the wrong type, an empty array, a JSON null, and no text
    // at all for Hero.
    for (const char* name : {"Buff", "Vip", "Level", "Hero"}) {
        EXPECT_EQ(CountLogged(Format("反序列化{0}TableData.json文件不成功", name)), 1);
        EXPECT_EQ(CountLogged(Format("数据集{0}TableData在赋值时，源数据为空", name)), 1);
    }
    EXPECT_EQ(asked.size(), 74u) << "an empty table isn't asked for again";
}

TEST_F(TableDataMgrTest, LoadsEachTableOnceUntilItIsUnloaded) {
    // A lookup without a loader must not mark the table as loaded, or the lookup after Supply
    // would find nothing.
    EXPECT_EQ(TableDataMgr::GetSingle<ConstValueTableData>(1), nullptr);  // nobody supplies texts yet
    Supply();
    texts["ConstValueTableData"] = R"([{"id":1,"value":10}])";
    const auto* old = TableDataMgr::GetSingle<ConstValueTableData>(1);
    ASSERT_TRUE(old);
    TableDataMgr::LoadAllTableData();
    EXPECT_EQ(asked.size(), 74u);
    // ConstValueTableData comes first because the lookup above asked for it; loading everything
    // then skips it.
    EXPECT_EQ((std::vector(asked.begin(), asked.begin() + 3)),
              (std::vector<std::string>{"ConstValueTableData", "BuffTableData", "VipTableData"}));

    texts["ConstValueTableData"] = R"([{"id":1,"value":20}])";
    TableDataMgr::UnloadAllTableData();
    EXPECT_EQ(TableDataMgr::GetSingle<ConstValueTableData>(1)->value, 20);
    // 74 loads before the unloading, and one more for the single table that was looked up again.
    EXPECT_EQ(asked.size(), 75u);
    EXPECT_EQ(old->value, 10) << "a row outlives its table";
}

TEST_F(TableDataMgrTest, DrawsByWeight) {
    std::map<int, int> drawn;
    const ItemRate rates[] = {{7, 0}, {8, 1}, {9, 2}, {8, 1}};
    // The weights add up to 4 and id 8 holds 1 + 1 of them, so about 2000 of 4000 draws give 8. Id
    // 7 has weight 0 and is never drawn, which leaves two distinct ids.
    for (int i = 0; i < 4000; i++) drawn[TableDataMgr::CalculateOutput(rates)]++;
    EXPECT_EQ(drawn.size(), 2u);
    EXPECT_NEAR(drawn[8], 2000, 150);
    // With only the zero weight to choose from, the answer is 0 instead of an id.
    EXPECT_EQ(TableDataMgr::CalculateOutput(std::span(rates, 1)), 0);

    drawn.clear();
    // Both ends of a range can be drawn: 2, 3, 4 and 5 make four values.
    for (int i = 0; i < 400; i++) drawn[TableDataMgr::GetRandomValue(Range{2, 5})]++;
    EXPECT_EQ(drawn.size(), 4u);
    EXPECT_EQ(drawn.begin()->first, 2);
    EXPECT_EQ(TableDataMgr::GetRandomValue(std::nullopt), 0);
}

TEST_F(TableDataMgrTest, SumsRollsById) {
    const ItemRate five[] = {{5, 10}}, six[] = {{6, 1}};
    EXPECT_EQ(TableDataMgr::CalculateOutput(five, Range{3, 3}), (std::vector<Article>{{5, 3}}));
    EXPECT_EQ(TableDataMgr::CalculateOutput(five, Range{0, 0}), std::vector<Article>());
    // Draws are summed over all the lists: id 6 gets 1 + 1 and id 5 gets 2 + 1. The last argument
    // decides on the extra draw from the list before it: 10000 grants it, 0 doesn't.
    EXPECT_EQ(
        TableDataMgr::GetItemRateOutput(six, Range{1, 1}, five, Range{2, 2}, {}, {}, five, Range{1, 1}, six, 10000),
        (std::vector<Article>{{6, 2}, {5, 3}}));
    EXPECT_EQ(TableDataMgr::GetItemRateOutput({}, {}, {}, {}, {}, {}, {}, {}, six, 0), std::vector<Article>());

    Supply();
    texts["SpecialOutputTableData"] = R"([{"id":1,"weightOutput":[{"id":5,"weights":1}]}])";
    EXPECT_EQ(TableDataMgr::CalculateSpecialOutput(1, 4), (Article{5, 4}));
    EXPECT_EQ(TableDataMgr::CalculateSpecialOutput(2, 4), Article());
}

TEST_F(TableDataMgrTest, OrdersTheSlotsOfFormations) {
    Supply();
    // The numbers pair up into the slots (0,0), (1,0) and (0,1), and the odd 9 is ignored. A row
    // without locations keeps an empty entry, and initializing twice must not append the rows
    // again.
    texts["FormationTableData"] = R"([{"pointLocation":[0,0,1,0,0,1,9]},{}])";
    TableDataMgr::Initialize();
    TableDataMgr::Initialize();
    EXPECT_EQ(TableDataMgr::formationSortinOrderList, (std::vector<std::vector<int>>{{2, 0, 1}, {}}));
}

class L10MgrTest : public TableDataMgrTest {
public:
    L10MgrTest() {
        texts["LanguageTableData"] = R"([{"id":101,"name":"Chinese","gamerLevel":["Chinese","ChineseSimplified"]},
                                         {"id":102,"name":"English","gamerLevel":["English"]}])";
        texts["TextTableData"] = R"([{"id":1,"dataDic":{"French":"un","Chinese":"{0}级","English":"Level {0}"}},
                                     {"id":2,"dataDic":{"Chinese":"二","English":""}}, {"id":103000003}])";
        Supply();
        // The language is read through `this` at each call, so a test can switch it between two
        // lookups.
        GameLink::GetLanguageId = [this] { return language; };
    }
    int language = 0;
};

TEST_F(L10MgrTest, GivesTextsInTheCurrentLanguage) {
    EXPECT_EQ(L10Mgr::GetText(1, 5), "5级");
    EXPECT_EQ(L10Mgr::GetText(2), "二");
    language = 102;
    EXPECT_EQ(L10Mgr::GetText(1, "five"), "Level five");
    // An empty text and an unknown id give different marks, each followed by the id. The rarity
    // lookup below adds 3 to 103000000 and finds a row that has no texts.
    EXPECT_EQ(L10Mgr::GetText(2), "空：2");
    EXPECT_EQ(L10Mgr::GetText(123, 5), "无：123");
    EXPECT_EQ(L10Mgr::GetRaityText(3), "空：103000003");
}

TEST_F(L10MgrTest, FindsLanguages) {
    L10Mgr::Initialize();
    std::vector<int> ids;
    for (const auto* row : L10Mgr::effectiveList) ids.push_back(row->id);
    EXPECT_EQ(ids, (std::vector{102, 101, 102}));  // French has no row
    // A device language that no row names still gets an answer: the Chinese row for another kind
    // of Chinese, the English row for the rest.
    for (auto [device, id] : {std::pair("ChineseTraditional", 101), {"English", 102}, {"Korean", 102}}) {
        GameLink::GetDeviceLanguage = [name = std::string(device)] { return name; };
        EXPECT_EQ(L10Mgr::GetDeviceLanguageData()->id, id) << device;
    }
}

TEST_F(L10MgrTest, ColoursCostsThatThePlayerCannotPay) {
    int64_t held = 4;
    GameLink::GetPlayerAttribute = [&](int id) { return id == 103 ? held : 0; };
    auto* label = Engine::Scene::Create("cost")->Add<Engine::Label>();
    L10Mgr::SetSupplies(label, 103, 5);
    EXPECT_EQ(label->Text(), "5");
    EXPECT_NE(label->GetColor(), Engine::Color());
    held = 5;
    // A change of another attribute doesn't recolour the label, even though the player could pay
    // by now; only news about 103 does.
    L10Mgr::SuppliesChangedHandler(104);
    EXPECT_NE(label->GetColor(), Engine::Color());
    L10Mgr::SuppliesChangedHandler(103);
    EXPECT_EQ(label->GetColor(), Engine::Color());
}

}
