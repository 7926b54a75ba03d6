#pragma once

#include <filesystem>
#include <functional>
#include <string>
#include <string_view>

namespace Engine {

// The running program, as the game sees it. The host sets the folder and the functions before the first frame.
class App {
public:
    // Where the program lies; beside it all that it is given.
    static std::filesystem::path ProgramFolder();
    // Where all that belongs to this player's device is kept.
    static const std::filesystem::path& DataFolder() { return dataFolder; }
    static void SetDataFolder(const std::filesystem::path& folder);

    // Both take effect after the frame; the components hear of it (OnQuit) and unwritten preferences are saved.
    static void Quit() { ending = Ending::Quit; }
    static void Restart() { ending = Ending::Restart; }
    enum class Ending { None, Quit, Restart };
    static Ending RequestedEnding() { return ending; }

    // Whether frames go on while another window has the keyboard.
    static bool RunsInBackground() { return runsInBackground; }
    static void SetRunInBackground(bool value) { runsInBackground = value; }

    // Shows a web page in the browser. Anything but http and https is refused with an error line.
    static bool OpenUrl(const std::string& url);

    static void SetClipboard(const std::string& text);

    // What the host does for these two; without it pages are only logged and copied texts are lost.
    static inline std::function<bool(const std::string& url)> showPage;
    static inline std::function<void(const std::string&)> writeClipboard;

private:
    static inline std::filesystem::path dataFolder;
    static inline Ending ending = Ending::None;
    static inline bool runsInBackground = false;
};

}
