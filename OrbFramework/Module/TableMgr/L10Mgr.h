#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Core/Ref.h"
#include "OrbFramework/Util/Format.h"

#include <map>
#include <span>
#include <string>
#include <vector>

namespace Engine {
class Label;
}

namespace OrbFramework {

struct LanguageTableData;

// Resolves text ids to the texts of the current language. A missing text shows as "无：" or "空：" with its id.
class L10Mgr {
public:
    static void Initialize() { InitializTextTable(); }
    // After an update that brought new texts or languages.
    static void Reinitialize() { InitializTextTable(); }
    static void InitializTextTable();

    // Stays readable for ever.
    static const std::string& GetText(int id);
    // Fills the placeholders {0}, {1} ... of the text.
    template <class First, class... Rest>
    static std::string GetText(int id, const First& first, const Rest&... rest) {
        return Format(GetText(id), first, rest...);
    }
    static std::string GetText(int id, std::span<const FormatArgument> values) {
        return FormatList(GetText(id), values);
    }
    static const std::string& GetRaityText(int rarity) { return GetText(103000000 + rarity); }

    static const LanguageTableData* GetDeviceLanguageData();

    // The languages that the first text has, in its order.
    static inline std::vector<const LanguageTableData*> effectiveList;

    // Shows an amount of a player attribute, in a warning colour while the player holds less.
    static void SetSupplies(Engine::Label* label, int suppliesEnum, int count);
    static void RefreshSuppliesColor(Engine::Label* label, int suppliesEnum, int count);
    // Colours the labels of this attribute again.
    static void SuppliesChangedHandler(int suppliesEnum);

private:
    struct SuppliesTextData {
        int suppliesEnum = 0;
        int suppliesCount = 0;
        Engine::Color defaultColor;
    };
    static inline std::map<Engine::Ref<Engine::Label>, SuppliesTextData> suppliesTextDic;
};

}
