#include "OrbFramework/Module/ResMgr/ResMgr.h"

#include "Engine/Assets/TextAsset.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/OrderedMap.h"
#include "OrbFramework/Util/Text.h"

namespace OrbFramework {

static OrderedMap<std::string, std::string> folders;  // of the built-in assets

void ResMgr::Initialize() {
    folders.Clear();
    auto* list = Engine::Assets::Load<Engine::TextAsset>("resIni");
    if (!list) return;
    for (std::string_view line : SplitLines(list->Text())) {
        if (line.empty()) break;
        auto fields = Split(line, '|');
        if (fields.size() >= 2) folders[std::string(fields[0])] = fields[1];
    }
}

bool ResMgr::Have(std::string_view name) { return folders.Contains(name); }

std::string ResMgr::PathOf(std::string_view name) {
    const std::string* folder = folders.Find(name);
    if (!folder) {
        Debug::LogE([&] { return "你要加载的资源不存在 资源名称：" + std::string(name); });
        return "";
    }
    return folder->empty() ? std::string(name) : *folder + "/" + std::string(name);
}

}
