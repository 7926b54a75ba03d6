/*
 * Turns text ids into texts of the current language and colours labels by whether the player holds
 * the amount they show. Loading the text table also rebuilds the list of languages. Single
 * look-ups return references into table rows or into a cache of markers. For amounts, a shared map
 * keeps each label's attribute, count and first colour, so that a change of the attribute can
 * colour the label again.
 */
#include "OrbFramework/Module/TableMgr/L10Mgr.h"

#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "OrbFramework/Util/GameLink.h"

#include <algorithm>
#include <map>

namespace OrbFramework {

static const LanguageTableData* CurrentLanguage() {
    const int id = GameLink::GetLanguageId();
    return TableDataMgr::GetSingle<LanguageTableData>(id == 0 ? TableDataMgr::LanguageID_CN : id);
}

// Made once for each id, so that all texts can be handed out by reference.
static const std::string& Marker(const char* format, int id) {
    static std::map<std::pair<const char*, int>, std::string> markers;
    // The key compares the format's address, not its characters, so callers pass the same static
    // array each time. Later insertions leave references to map elements valid.
    std::string& marker = markers[{format, id}];
    if (marker.empty()) marker = Format(format, id);
    return marker;
}

void L10Mgr::InitializTextTable() {
    TextTableMgr::LoadAllTableData();
    effectiveList.clear();
    const auto& texts = TextTableMgr::GetAllTextTableData();
    if (texts.empty()) return;
    for (const auto& [language, text] : texts.front()->dataDic)
        if (!text.empty())
            if (const auto* row = TableDataMgr::GetSingleLanguageTableDataByLanguage(language))
                effectiveList.push_back(row);
}

const std::string& L10Mgr::GetText(int id) {
    static constexpr char noRow[] = "无：{0}", noText[] = "空：{0}";
    const auto* row = TextTableMgr::GetSingleTextTableData(id);
    if (!row) return Marker(noRow, id);
    if (const auto* language = CurrentLanguage())
        for (const auto& [name, text] : row->dataDic)
            if (name == language->name && !text.empty()) return text;
    return Marker(noText, id);
}

const LanguageTableData* L10Mgr::GetDeviceLanguageData() {
    return TableDataMgr::GetSingleLanguageTableDataByDeviceLanguage(GameLink::GetDeviceLanguage());
}

void L10Mgr::SetSupplies(Engine::Label* label, int suppliesEnum, int count) {
    auto [entry, isNew] = suppliesTextDic.try_emplace(label);
    // Only the first call records the colour. By a later call the label may already wear the
    // warning colour, which would then pass for its normal one.
    if (isNew) entry->second.defaultColor = label->GetColor();
    entry->second.suppliesEnum = suppliesEnum;
    entry->second.suppliesCount = count;
    label->SetText(std::to_string(count));
    RefreshSuppliesColor(label, suppliesEnum, count);
}

void L10Mgr::RefreshSuppliesColor(Engine::Label* label, int suppliesEnum, int count) {
    constexpr Engine::Color insufficient{0xe3 / 255.f, 0x57 / 255.f, 0x4d / 255.f, 1};
    auto entry = suppliesTextDic.find(label);
    Engine::Color normal = entry == suppliesTextDic.end() ? label->GetColor() : entry->second.defaultColor;
    label->SetColor(GameLink::GetPlayerAttribute(suppliesEnum) >= count ? normal : insufficient);
}

void L10Mgr::SuppliesChangedHandler(int suppliesEnum) {
    // Null references go first, since the loop passes label.Get() on to be dereferenced. Colouring
    // only searches the map, so the loop over it stays valid.
    std::erase_if(suppliesTextDic, [](const auto& entry) { return !entry.first; });
    for (const auto& [label, data] : suppliesTextDic)
        if (data.suppliesEnum == suppliesEnum) RefreshSuppliesColor(label.Get(), suppliesEnum, data.suppliesCount);
}

}
