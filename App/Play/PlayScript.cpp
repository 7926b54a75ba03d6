#include "App/Play/PlayScript.h"

#include "App/Play/ScriptPlayer.h"
#include "OrbFramework/Util/ParseText.h"

#include <fmt/format.h>
#include <stdexcept>

using OrbFramework::Trim;

namespace Game {

namespace {

constexpr std::string_view blanks = " \t\r";

bool IsQuoted(std::string_view text) { return text.size() >= 2 && text.starts_with('"') && text.ends_with('"'); }

// Takes the first word off the text.
std::string TakeWord(std::string_view& text) {
    bool isQuoted = text.starts_with('"') && text.find('"', 1) != text.npos;
    size_t end = isQuoted ? text.find('"', 1) : text.find_first_of(blanks);
    std::string word(text.substr(isQuoted, end == text.npos ? end : end - isQuoted));
    text = end == text.npos ? "" : Trim(text.substr(end + 1));
    return word;
}

PlayCommand ParseLine(std::string_view text, int line) {
    PlayCommand command{line, std::string(text), TakeWord(text), {}};
    const PlayAction* action = ScriptPlayer::FindAction(command.name);
    if (!action) throw std::invalid_argument(fmt::format("line {}: unknown command \"{}\"", line, command.name));
    while (!text.empty() && command.words.size() + 1 < action->mostWords) command.words.push_back(TakeWord(text));
    if (!text.empty()) command.words.emplace_back(IsQuoted(text) ? text.substr(1, text.size() - 2) : text);
    if (command.words.size() < action->leastWords || command.words.size() > action->mostWords)
        throw std::invalid_argument(fmt::format("line {}: expects {} {}", line, command.name, action->usage));
    return command;
}

}

std::vector<PlayCommand> ParsePlayScript(std::string_view script) {
    std::vector<PlayCommand> commands;
    for (int line = 1; !script.empty(); line++) {
        size_t end = std::min(script.find('\n'), script.size());
        std::string_view text = Trim(script.substr(0, end));
        script.remove_prefix(std::min(end + 1, script.size()));
        if (!text.empty() && !text.starts_with('#')) commands.push_back(ParseLine(text, line));
    }
    return commands;
}

}
