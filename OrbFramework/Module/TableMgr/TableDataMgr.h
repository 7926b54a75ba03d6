#pragma once

#include "Engine/Core/Math.h"
#include "OrbFramework/Module/TableMgr/ConfigTable.h"

#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace OrbFramework {

struct LanguageTableData;

// Owns the tables that designers tune, and the rolls and look-ups that several features make on them. Each table loads
// at its first use. Rows are const and stay readable for ever, also after a reload.
//     const auto* hero = TableDataMgr::GetSingle<HeroTableData>(id);   none when no row has the id
class TableDataMgr {
public:
    static inline TableSupplier Event_OnLoadOneTableData;

    template <class Row>
    static const Row* GetSingle(int id) {
        return Rows<Row>().GetDataByID(id);
    }
    template <class Row>
    static bool TryGetSingle(int id, const Row*& data) {
        return Rows<Row>().TryGetDataByID(id, data);
    }
    // In the order of the file.
    template <class Row>
    static const std::vector<const Row*>& GetAll() {
        return Rows<Row>().GetAllData();
    }
    template <class Row>
    static void Check() {
        TableOf<Row>::table.Check(Event_OnLoadOneTableData);
    }
    // Loads the tables that are missing.
    static void LoadAllTableData();
    static void UnloadAllTableData();
    static void ReloadAllTableData();
    // In the order in which they load.
    static std::span<ConfigTable* const> Tables();

    static constexpr int LanguageID_CN = 101;
    static constexpr int LanGuageID_EN = 102;  // the language of all that find no other

    // A whole number between the bounds, both included; 0 without a range.
    static int GetRandomValue(const std::optional<Range>& range);
    static float GetRandomFloatValue(const std::optional<Range>& range);

    // Draws one id, each with its share of all weights; 0 when there is no weight.
    static int CalculateOutput(std::span<const ItemRate> rates);
    // Draws as often as `count` says and sums up by id, in the order in which the ids first came.
    static std::vector<Article> CalculateOutput(std::span<const ItemRate> rates, const std::optional<Range>& count);
    // Sums the rolls of four groups, and one of `extra` with a chance in ten-thousandths.
    static std::vector<Article> GetItemRateOutput(std::span<const ItemRate> a, const std::optional<Range>& aCount,
                                                  std::span<const ItemRate> b, const std::optional<Range>& bCount,
                                                  std::span<const ItemRate> c, const std::optional<Range>& cCount,
                                                  std::span<const ItemRate> d, const std::optional<Range>& dCount,
                                                  std::span<const ItemRate> extra, int prabalility);
    // The item that a special output becomes; 0 and 0 when there is no such output.
    static Article CalculateSpecialOutput(int specialId, int64_t count);
    static Article GetSmallClickOutPut(int id);
    static int GetOutputId_EqualProbability(std::span<const int> dataList, int defaultValue);

    static std::string RandomNickName();
    // English when no language has the name.
    static const LanguageTableData* GetSingleLanguageTableDataByLanguage(std::string_view language);
    static const LanguageTableData* GetSingleLanguageTableDataByDeviceLanguage(std::string_view deviceLanguage);
    static int64_t GetTableDataVersion();

    // Works out the order in which each formation draws its slots: from the right, and from the top where x is equal.
    static void Initialize();
    static inline std::vector<std::vector<int>> formationSortinOrderList;
    static inline std::vector<std::vector<Engine::Vector3>> formationPositionList;

private:
    template <class Row>
    static const DataSet<Row>& Rows() {
        return TableOf<Row>::table.Rows(Event_OnLoadOneTableData);
    }
};

}
