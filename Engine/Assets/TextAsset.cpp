#include "Engine/Assets/TextAsset.h"

#include <fstream>
#include <sstream>

namespace Engine {

static Asset* ReadTextAsset(const std::string&, const std::filesystem::path& file) {
    std::ostringstream text;
    text << std::ifstream(file, std::ios::binary).rdbuf();
    std::string content = std::move(text).str();
    if (content.starts_with("\xEF\xBB\xBF")) content.erase(0, 3);
    return new TextAsset(std::move(content));
}

static const AssetRegistration<TextAsset> registration{{{".json", ".txt"}, ReadTextAsset}};

}
