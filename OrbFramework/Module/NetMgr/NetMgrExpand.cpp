#include "OrbFramework/Module/NetMgr/NetMgrExpand.h"

#include "Engine/Assets/TextAsset.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/Text.h"

#include <charconv>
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
    std::string_view text = file->Text();
    while (!text.empty()) {
        std::string_view line = text.substr(0, text.find("\r\n"));
        text.remove_prefix(std::min(text.size(), line.size() + 2));
        if (line.empty()) continue;
        Fields fields = Split(line, '|');
        int32_t id = 0;
        const char* end = fields[0].data() + fields[0].size();
        auto [read, error] = std::from_chars(fields[0].data(), end, id);
        if (fields.size() < fieldCount || error != std::errc() || read != end || !add(id, fields))
            throw std::runtime_error(Format("{0}: wrong line or repeated number: {1}", asset, line));
    }
}

void NetMgrExpand::Initialize() {
    cmdDescriptionDic.clear();
    codeDescriptionDic.clear();
    ReadLines("cmd_config", 2,
              [](int32_t cmd, const Fields& fields) { return cmdDescriptionDic.try_emplace(cmd, fields[1]).second; });
    ReadLines("responseCode_config", 3, [](int32_t code, const Fields& fields) {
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
