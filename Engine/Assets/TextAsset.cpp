/*
 * Registers a reader that turns .json and .txt files into text assets; a file that can't be read
 * becomes an empty text.
 */
#include "Engine/Assets/TextAsset.h"

namespace Engine {

static Asset* ReadTextAsset(const std::string&, const std::filesystem::path& file) {
    std::string content = Assets::ReadFile(file.string()).value_or("");
    if (content.starts_with("\xEF\xBB\xBF")) content.erase(0, 3);
    return new TextAsset(std::move(content));
}

static const AssetRegistration<TextAsset> registration{{{".json", ".txt"}, ReadTextAsset}};

}
