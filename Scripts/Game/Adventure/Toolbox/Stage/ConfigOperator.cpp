/*
 * Turns text into a dictionary of keys, values and trailing comments, and back into text. Read
 * fills the dictionary, the getters look a key up and parse its string anew at each call, and Save
 * writes what Content builds from the entries. ReadTextTable stands apart: it splits lines into
 * words without touching the dictionary.
 */
#include "Scripts/Game/Adventure/Toolbox/Stage/ConfigOperator.h"

#include "Engine/Assets/TextAsset.h"
#include "Engine/Device/Device.h"
#include "Engine/Device/Files.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/Text.h"

using namespace Engine;
using namespace OrbFramework;

namespace Game {

static constexpr std::string_view comment = "//";

bool ConfigOperator::Read() {
    auto* file = ResMgr::LoadFromResource<TextAsset>(_path);
    // When the text can't be loaded, the values of an earlier read stay as they were.
    if (file) Read(file->Text(), true);
    return file;
}

// A line that is a comment has its number for a key.
void ConfigOperator::Read(std::string_view content, bool clearExist) {
    if (clearExist) _dictValues.Clear();
    int number = 0;
    for (std::string_view line : SplitLines(content)) {
        // Without a comment, find gives npos and end becomes the line's size, so the description
        // taken from there is empty.
        size_t end = std::min(line.find(comment), line.size());
        std::string commentKey = Format("{0}{1}", comment, number++);
        auto words = SplitWords(line.substr(0, end));
        // Only a comment at the very start of a line gets here. The empty value makes two words of
        // it, so it passes the test below, and the whole line becomes its description. An empty
        // line has end == 0 as well and must be kept out.
        if (end == 0 && !line.empty()) words = {commentKey, ""};
        if (words.size() == 2 && !Has(words[0]))
            _dictValues[std::string(words[0])] = {std::string(words[1]), std::string(line.substr(end))};
    }
}

int ConfigOperator::GetIntValue(std::string_view key) const {
    return ParseNumber<int>(GetStringValue(key)).value_or(0);
}
float ConfigOperator::GetFloatValue(std::string_view key) const {
    return ParseNumber<float>(GetStringValue(key)).value_or(0);
}
bool ConfigOperator::GetBoolValue(std::string_view key) const { return ParseBool(GetStringValue(key)).value_or(false); }

const std::string& ConfigOperator::GetStringValue(std::string_view key) const {
    // The result is a reference, so a missing key needs a string that outlives the call.
    static const std::string none;
    const ConfigItem* item = _dictValues.Find(key);
    return item ? item->Value : none;
}

std::string ConfigOperator::Content() const {
    std::string content;
    // Read cuts a line before its "//", so a key that it made holds one only when it stands for a
    // whole comment line. Then the description alone is written.
    for (const auto& [key, item] : _dictValues)
        content += key.find(comment) == key.npos
                       ? Format("{0}\t\t\t{1}\t\t\t\t{2}\n", key, item.Value, item.Description)
                       : item.Description + "\n";
    return content;
}

void ConfigOperator::Save() const {
    if (!Device::SystemName().starts_with("Windows")) return;
    std::filesystem::path folder = "Assets/Config/Resources";
    Files::EnsureFolder(folder);
    Files::Replace(folder / (_path + ".txt"), Content());
}

// The words are views into content, which must outlive the rows.
std::vector<std::vector<std::string_view>> ConfigOperator::ReadTextTable(std::string_view content,
                                                                         std::string_view separators) {
    std::vector<std::vector<std::string_view>> rows;
    for (std::string_view line : SplitLines(content)) {
        if (line.find(comment) != line.npos) continue;
        auto words = SplitWords(line, separators);
        if (!words.empty()) rows.push_back(std::move(words));
    }
    return rows;
}

}
