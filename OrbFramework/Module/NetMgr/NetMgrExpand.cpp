/*
 * Fills two tables from pipe-separated text assets and answers lookups of commands and response
 * codes from them. Until Initialize has run, and for a number that isn't listed, a lookup gives a
 * fixed default text. A found text is returned by reference into its table, so it must not be kept
 * across another Initialize.
 */
#include "OrbFramework/Module/NetMgr/NetMgrExpand.h"

#include "Engine/Assets/TextAsset.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/Text.h"

#include <stdexcept>
#include <unordered_map>

namespace OrbFramework {

static std::unordered_map<int32_t, std::string> cmdDescriptionDic;
static std::unordered_map<int64_t, std::pair<std::string, std::string>> codeDescriptionDic;

using Fields = std::vector<std::string_view>;

// Adds each line of a text asset, as its first field's number and all its fields.
template <class Add>
static void ReadLines(std::string_view asset, size_t fieldCount, Add add) {
    auto* file = ResMgr::Load<Engine::TextAsset>(asset);
    if (!file) throw std::runtime_error(Format("the game has no {0}", asset));
    for (std::string_view line : SplitLines(file->Text())) {
        if (line.empty()) continue;
        Fields fields = Split(line, '|');
        auto id = ParseNumber<int32_t>(fields[0]);
        // The count is checked before add runs, because add reads fields by index: "7|x" passes
        // where two are needed and fails where three are. For a repeated number try_emplace
        // inserts nothing and add gives false.
        if (!id || fields.size() < fieldCount || !add(*id, fields))
            throw std::runtime_error(Format("{0}: wrong line or repeated number: {1}", asset, line));
    }
}

void NetMgrExpand::Initialize() {
    // Without this a second call would take its own numbers for repeated ones and throw.
    cmdDescriptionDic.clear();
    codeDescriptionDic.clear();
    ReadLines("cmd_config", 2,
              [](int32_t cmd, const Fields& fields) { return cmdDescriptionDic.try_emplace(cmd, fields[1]).second; });
    ReadLines("responseCode_config", 3, [](int32_t code, const Fields& fields) {
        // The second field must be present but isn't kept.
        return codeDescriptionDic.try_emplace(code, fields[0], fields[2]).second;
    });
}

const std::string& NetMgrExpand::GetCmdDescription(int32_t cmd) {
    static const std::string DefaultDescription_Cmd = "未定义注释";
    auto found = cmdDescriptionDic.find(cmd);
    return found == cmdDescriptionDic.end() ? DefaultDescription_Cmd : found->second;
}

const std::pair<std::string, std::string>& NetMgrExpand::GetRespondCodeDescription(int64_t code) {
    static const std::pair<std::string, std::string> unknown{"未定义错误", "未定义注释"};
    auto found = codeDescriptionDic.find(code);
    return found == codeDescriptionDic.end() ? unknown : found->second;
}

}
