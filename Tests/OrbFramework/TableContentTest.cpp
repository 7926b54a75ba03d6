/*
 * Checks the game's tables as data: that reading loses nothing, and that the ids and names in rows
 * and view templates lead somewhere. For each test the fixture loads the tables through the
 * managers and has them written back as JSON, so the checks see what the program holds and not
 * just what the files say. Rows go into tables and their ids into ids, both under the table's name
 * without "TableData". The rules are lists of keys at the top, so a new link between tables needs
 * a new entry there.
 */
#include "Engine/Assets/TextAsset.h"
#include "Engine/Device/App.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "Support/EngineTest.h"

#include <boost/json.hpp>
#include <filesystem>
#include <functional>
#include <map>
#include <set>

using namespace OrbFramework;
namespace json = boost::json;

namespace {

// Serves twice: as the handler from which the managers get a table's text, and as the source of
// the raw file that the rows are compared with. A missing file gives an empty text.
std::string TextOf(const std::string& rowType) {
    auto* asset = Engine::Assets::Load<Engine::TextAsset>("Tables/" + rowType);
    return asset ? asset->Text() : "";
}

// One of the rows that `key` names must stand in one of the tables; 0 names none.
struct Reference {
    const char *table, *key;
    // A row in one of them is enough: a lineup of Tower may name heroes and monsters.
    std::vector<std::string> targets;
};
// Names are spelled as in tables, where an unknown name would yield an empty table and so no
// check. The key has to be in each row of its table, with an integer or a list of integers.
const Reference references[] = {
    {"Hero", "skillType", {"Skill"}},
    {"Hero", "attackId", {"Skill"}},
    {"Hero", "soundEffectList", {"Sound"}},
    {"Skill", "targetSkill", {"Skill"}},
    {"Skill", "bulletId", {"Bullet"}},
    {"Skill", "buffs", {"Buff"}},
    {"Skill", "selfBuffs", {"Buff"}},
    {"Skill", "effectName", {"VFX"}},
    {"Buff", "effectName", {"VFX"}},
    {"Buff", "learnSkill", {"Skill"}},
    {"Bullet", "buffOnCollision", {"Buff"}},
    {"Bullet", "deadBullet", {"Bullet"}},
    {"Monster", "monsterSkill", {"Skill"}},
    {"Wave", "monsterId", {"Monster"}},
    {"Wave", "level", {"Level"}},
    {"Wave", "monsterLevel", {"MonsterLevel"}},
    {"Level", "chapter", {"Chapter"}},
    {"Handbook", "monsterId", {"Monster"}},
    {"Handbook", "chapter", {"Chapter"}},
    {"Addition", "addition", {"Buff"}},
    {"Tower", "enemyLineup", {"Hero", "Monster"}},
    {"Tower", "enemyLineupLevel", {"HeroGrowUp"}},
    {"Teleport", "bossShow", {"Monster"}},
    {"Lottery", "freshCombination", {"SpecialOutput"}},
    {"FixedLottery", "freshCombination", {"Hero"}},
    {"DrawFund", "heroDisplay", {"Hero"}},
    {"Purchase", "productId", {"ProductId"}},
    {"PurchaseGift", "purchaseId", {"Purchase"}},
    {"RecommendGift", "purchaseId", {"Purchase"}},
    {"RecommendGift", "type", {"RecommendGiftType"}},
    {"SecretRoom", "unlockConsumeType", {"Variable"}},
    {"EquipmentLevel", "attribute", {"Attribute"}},
    {"EquipmentEntry", "attribute", {"Attribute"}},
};
// Keys whose integers are ids of texts. Keys that end in "Text" count too, except iconText, and
// need no entry.
const std::set<std::string_view> textKeys = {"skillName",       "skillDescribe", "skillUpgradeDescribe",
                                             "upgradeDescribe", "nameID",        "textID",
                                             "describeID",      "productName",   "title",
                                             "describe",        "button"};
// These hold a sound's name rather than its id, so they are compared with soundName.
const std::set<std::string_view> soundKeys = {"windupSound", "releaseSound", "initSound", "hitSound", "deathSound"};

// The elements of a list, or the one value.
std::vector<json::value> Many(const json::value& value) {
    // An empty list gives no values, so the checks pass over it.
    if (value.is_array()) return {value.as_array().begin(), value.as_array().end()};
    return {value};
}

// The number 0, false and an object without members are values and don't count as empty.
bool IsEmpty(const json::value& value) {
    return value.is_null() || (value.is_string() && value.as_string().empty()) ||
           (value.is_array() && value.as_array().empty());
}

// Whether a row holds what the file says: numbers as exact as floats are, null like an empty text or list.
bool IsSame(const json::value& file, const json::value& row) {
    // A row keeps floats, so 0.1 comes back as about 0.100000001. Rounding both sides to float
    // makes them equal, where comparing doubles would not.
    if (file.is_number() && row.is_number())
        return static_cast<float>(file.to_number<double>()) == static_cast<float>(row.to_number<double>());
    // Comes before the comparison by type, so that null in the file matches "" or [] in the row.
    if (IsEmpty(file)) return IsEmpty(row);
    // Lists of different lengths differ, since both ends are given.
    if (file.is_array() && row.is_array())
        return std::equal(file.as_array().begin(), file.as_array().end(), row.as_array().begin(), row.as_array().end(),
                          IsSame);
    // Texts and truth values are compared as they are, and so are values of different types, which
    // differ.
    if (!file.is_object() || !row.is_object()) return file == row;
    // Goes through the file's members alone: a row may have more, such as fields that the file
    // leaves out, but none less.
    return std::all_of(file.as_object().begin(), file.as_object().end(), [&](const auto& member) {
        const auto* value = row.as_object().if_contains(member.key());
        return value && IsSame(member.value(), *value);
    });
}

class TableContentTest : public EngineTest {
public:
    TableContentTest() {
        // The handlers have to be there before LoadAllTableData, which asks them for the texts.
        TableDataMgr::Event_OnLoadOneTableData.Add(&TextOf);
        TextTableMgr::Event_OnLoadOneTableData.Add(&TextOf);
        TableDataMgr::LoadAllTableData();
        for (const ConfigTable* table : TableDataMgr::Tables()) Collect(table->Name(), table->Write());
        // Texts come from their own manager; just their ids are kept, for Has.
        for (const auto* row : TextTableMgr::GetAllTextTableData()) ids["Text"].insert(row->id);
    }

    void Collect(std::string_view rowType, const std::string& text) {
        // "HeroTableData" has 13 letters and the ending 9, which leaves "Hero". The name has to
        // end this way.
        std::string name(rowType.substr(0, rowType.size() - strlen("TableData")));
        auto& rows = tables[name] = json::parse(text).as_array();
        EXPECT_FALSE(rows.empty()) << name << " has no row";
        // A set drops an id that comes twice, so doubles are looked for in the log instead.
        for (const auto& row : rows) ids[name].insert(row.at("id").as_int64());
    }
    // A table that isn't known gets an empty set here and so has no row.
    bool Has(const std::string& table, int64_t id) { return ids[table].contains(id); }

    // Each with its place, "Hero 5001: skillType".
    template <class Check>
    void ForEachValue(Check check) {
        // Lists are taken apart by one level. An object is handed over whole, and its members are
        // not visited by themselves.
        for (const auto& [table, rows] : tables)
            for (const auto& row : rows)
                for (const auto& [key, values] : row.as_object())
                    for (const auto& value : Many(values))
                        check(fmt::format("{} {}: {}", table, row.at("id").as_int64(), std::string_view(key)), table,
                              std::string_view(key), value);
    }

    std::map<std::string, json::array> tables;
    std::map<std::string, std::set<int64_t>> ids;
};

TEST_F(TableContentTest, EveryValueOfTheFilesStandsInItsRow) {
    for (const auto& [name, rows] : tables) {
        json::array file = json::parse(TextOf(name + "TableData")).as_array();
        ASSERT_EQ(file.size(), rows.size()) << name;
        // Rows are compared by position, so loading has to keep the order of the file.
        for (size_t i = 0; i < rows.size(); i++)
            EXPECT_TRUE(IsSame(file[i], rows[i])) << name << " reads " << file[i] << "\nas " << rows[i];
    }
    // A table that isn't registered would go unchecked, so the number is fixed and changes with
    // each table added or removed.
    EXPECT_EQ(tables.size(), 74u);
    EXPECT_EQ(CountLogged("重复的id"), 0) << "the log names the rows";
}

TEST_F(TableContentTest, EveryRowThatIsNamedExists) {
    for (const auto& [table, key, targets] : references)
        for (const auto& row : tables[table])
            for (const auto& value : Many(row.at(key))) {
                int64_t id = value.as_int64();
                bool isFound = id == 0 || std::any_of(targets.begin(), targets.end(),
                                                      [&](const auto& name) { return Has(name, id); });
                EXPECT_TRUE(isFound) << table << " " << row.at("id") << ": " << key << " names " << id << ", which "
                                     << targets.front() << " lacks";
            }
}

TEST_F(TableContentTest, EveryItemTextAndSoundExists) {
    // The empty name stands for no sound and passes like a known one.
    std::set<std::string> sounds = {""};
    for (const auto& row : tables["Sound"]) sounds.emplace(row.at("soundName").as_string());
    ForEachValue(
        [&](const std::string& place, const std::string& table, std::string_view key, const json::value& value) {
            // An object with a count is an amount of an item. In the two shops its id may also
            // name a row of SpecialOutput, from which the item is drawn.
            if (value.is_object() && value.as_object().contains("count")) {
                int64_t item = value.at("id").as_int64();
                bool isDrawn = (table == "FairShop" || table == "BonusPointShop") && Has("SpecialOutput", item);
                EXPECT_TRUE(isDrawn || Has("Item", item)) << place << " names item " << item << ", which has no row";
            }
            // The same key may hold a plain text in another table, so only integers are taken for
            // ids.
            bool isText = (textKeys.contains(key) || (key.ends_with("Text") && key != "iconText")) && value.is_int64();
            EXPECT_TRUE(!isText || value == 0 || Has("Text", value.as_int64()))
                << place << " names text " << value << ", which has no row";
            // The key is tested first, since as_string throws on a value that is no text.
            EXPECT_TRUE(!soundKeys.contains(key) || sounds.contains(std::string(value.as_string())))
                << place << " names sound " << value;
        });
    // ForEachValue sees an element as an item only if it has a count, so these ids are checked by
    // themselves, with or without one.
    for (const auto& row : tables["SpecialOutput"])
        for (const auto& rate : row.at("weightOutput").as_array())
            EXPECT_TRUE(Has("Item", rate.at("id").as_int64()))
                << "SpecialOutput " << row.at("id") << " yields " << rate;
}

// Calls check(id) for each {"TextId": {"id": ...}} in a template.
void ForEachTextId(const json::value& value, const std::function<void(int64_t)>& check) {
    // Walks down through lists and objects to whatever depth a template nests them. Below a TextId
    // it goes no deeper.
    if (value.is_array())
        for (const auto& element : value.as_array()) ForEachTextId(element, check);
    if (!value.is_object()) return;
    for (const auto& [key, member] : value.as_object()) {
        if (key == "TextId")
            check(member.at("id").as_int64());
        else
            ForEachTextId(member, check);
    }
}

TEST_F(TableContentTest, EveryTextOfTheTemplatesExists) {
    int count = 0;
    // Templates are read as files from the program's folder, not through the asset names, so one
    // that nothing loads is checked too.
    const auto views = Engine::App::ProgramFolder() / "Content/Views";
    for (const auto& file : std::filesystem::recursive_directory_iterator(views)) {
        if (file.path().extension() != ".json") continue;
        const auto text = Engine::Assets::ReadFile(file.path().string());
        ForEachTextId(json::parse(*text), [&](int64_t id) {
            count++;
            EXPECT_TRUE(Has("Text", id)) << file.path() << " names text " << id << ", which has no row";
        });
    }
    // Were the folder empty or the key renamed, the loop would find nothing to complain about; the
    // count makes that fail.
    EXPECT_GT(count, 80);
}

TEST_F(TableContentTest, EveryTextIsThereInEveryLanguage) {
    for (const auto* row : TextTableMgr::GetAllTextTableData())
        for (const auto& language : tables["Language"]) {
            // The languages come from the Language table, so a new row there demands its text in
            // each row of the text table.
            auto text = std::find_if(row->dataDic.begin(), row->dataDic.end(), [&](const auto& entry) {
                return entry.first == std::string_view(language.at("name").as_string());
            });
            // The search may end without a find, so this is tested before the text is read. An
            // empty text counts as lacking.
            EXPECT_TRUE(text != row->dataDic.end() && !text->second.empty())
                << "text " << row->id << " lacks " << language.at("name");
        }
}

}
