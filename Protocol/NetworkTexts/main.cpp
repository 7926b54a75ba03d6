// Writes the texts that label commands and response codes in the network log, from the schemas' own names:
// "cmd_config" (command|description) and "responseCode_config" (code|name|description), with CR LF line ends.
#include <cmd.pb.h>
#include <cstdlib>
#include <error.pb.h>
#include <filesystem>
#include <fmt/format.h>
#include <fstream>
#include <string>

namespace {

// Each family of commands has a zero value of its own; the ids in one text must differ.
std::string Commands() {
    std::string lines;
    const auto& schema = *cmd::AccessCmd_descriptor()->file();
    for (int family = 0; family < schema.enum_type_count(); ++family) {
        const auto& values = *schema.enum_type(family);
        for (int i = 0; i < values.value_count(); ++i) {
            const auto& value = *values.value(i);
            if (value.number() != 0) lines += fmt::format("{}|{}\r\n", value.number(), value.name());
        }
    }
    return lines;
}

// "StatusLessDiamond" tells of "Less Diamond".
std::string Description(const std::string& status) {
    constexpr std::string_view prefix = "Status";
    const auto isSmall = [](char c) { return c >= 'a' && c <= 'z'; };
    std::string words;
    for (size_t i = prefix.size(); i < status.size(); ++i) {
        if (i > prefix.size() && !isSmall(status[i]) && isSmall(status[i - 1])) words += ' ';
        words += status[i];
    }
    return words;
}

std::string ResponseCodes() {
    std::string lines;
    const auto& values = *error::ErrorStatus_descriptor();
    for (int i = 0; i < values.value_count(); ++i) {
        const auto& value = *values.value(i);
        lines += fmt::format("{}|{}|{}\r\n", value.number(), value.name(), Description(value.name()));
    }
    return lines;
}

bool Write(const std::filesystem::path& path, const std::string& text) {
    std::ofstream file(path, std::ios::binary);
    file << text;
    return static_cast<bool>(file.flush());
}

}

int main(int count, char** arguments) {
    if (count != 2) return EXIT_FAILURE;
    const std::filesystem::path folder = arguments[1];
    std::filesystem::create_directories(folder);
    const bool written =
        Write(folder / "cmd_config.txt", Commands()) && Write(folder / "responseCode_config.txt", ResponseCodes());
    return written ? EXIT_SUCCESS : EXIT_FAILURE;
}
