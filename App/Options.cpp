#include "App/Options.h"

#include "OrbFramework/Util/ParseText.h"

#include <chrono>
#include <cstdio>
#include <map>
#include <stdexcept>

namespace Game {

const char* const Options::help = R"(Plays the game in a window, or a script without one.

  --play FILE   play this script, then end; fails when the game does not do what the script expects
  --window      show the script being played
  --seed N      the script's chance, 1 unless given
  --data DIR    where the player's data lies; a script starts with a new, empty folder unless given
  --now TIME    the script's first moment, like 2026-01-01T12:00 or 2026-01-01T12:00+08:00
  --language ID the script's device speaks zh unless given; en is the other language of the game
  --screen SIZE the script's screen, 750x1624 unless given; 1218x1624 is a tablet's
  --scene NAME  the script begins with this scene, like Sample, not with the game

  --template CLASS  writes a first template for this view or other component to Content/Views, and does nothing else
)";

namespace {

uint64_t ReadNumber(const std::string& text) {
    auto number = OrbFramework::ParseNumber<uint64_t>(text);
    if (!number) throw std::invalid_argument("--seed expects a whole number, not " + text);
    return *number;
}

void ReadMoment(const std::string& text, Options& options) {
    int year = 0, month = 0, day = 0, hour = 0, minute = 0, zoneHour = 8, zoneMinute = 0, read = 0;
    char sign = '+';
    std::sscanf(text.c_str(), "%4d-%2d-%2dT%2d:%2d%n%c%2d:%2d%n", &year, &month, &day, &hour, &minute, &read, &sign,
                &zoneHour, &zoneMinute, &read);
    std::chrono::year_month_day date{std::chrono::year{year}, std::chrono::month{static_cast<unsigned>(month)},
                                     std::chrono::day{static_cast<unsigned>(day)}};
    bool isTime = hour >= 0 && hour < 24 && minute >= 0 && minute < 60 && (sign == '+' || sign == '-');
    if (read == 0 || read != static_cast<int>(text.size()) || !date.ok() || !isTime)
        throw std::invalid_argument("--now expects a moment like 2026-01-01T12:00+08:00, not " + text);
    options.zoneOffset = (zoneHour * 60 + zoneMinute) * (sign == '-' ? -60 : 60);
    int64_t days = std::chrono::sys_days{date}.time_since_epoch().count();
    options.now = (days * 86400 + hour * 3600 + minute * 60 - options.zoneOffset) * 1000;
}

void ReadScreen(const std::string& text, Options& options) {
    int width = 0, height = 0, read = 0;
    std::sscanf(text.c_str(), "%4dx%4d%n", &width, &height, &read);
    if (read != static_cast<int>(text.size()) || width <= 0 || height <= 0)
        throw std::invalid_argument("--screen expects a size like 750x1624, not " + text);
    options.screen = {static_cast<float>(width), static_cast<float>(height)};
}

const std::map<std::string, void (*)(const std::string&, Options&)> optionsWithValue = {
    {"--play", [](auto& value, auto& options) { options.script = value; }},
    {"--seed", [](auto& value, auto& options) { options.seed = ReadNumber(value); }},
    {"--data", [](auto& value, auto& options) { options.data = value; }},
    {"--language", [](auto& value, auto& options) { options.language = value; }},
    {"--screen", ReadScreen},
    {"--template", [](auto& value, auto& options) { options.draftClass = value; }},
    {"--scene", [](auto& value, auto& options) { options.scene = value; }},
    {"--now", ReadMoment}};

}

Options Options::Parse(const std::vector<std::string>& arguments) {
    Options options;
    for (size_t i = 0; i < arguments.size(); i++) {
        const std::string& argument = arguments[i];
        if (argument == "--window") {
            options.inWindow = true;
        } else if (argument == "--help") {
            options.wantsHelp = true;
        } else {
            auto found = optionsWithValue.find(argument);
            if (found == optionsWithValue.end()) throw std::invalid_argument("unknown option " + argument);
            if (i + 1 == arguments.size()) throw std::invalid_argument(argument + " expects a value");
            found->second(arguments[++i], options);
        }
    }
    return options;
}

}
