/*
 * Does what the game asks of the system around it: finds folders, opens pages, copies text. An
 * address must pass IsWebAddress before showPage sees it; with no showPage set, the page is logged
 * and counts as opened.
 */
#include "Engine/Device/App.h"

#include "Engine/Core/Log.h"
#include "Engine/Device/Files.h"

#include <algorithm>
#include <cctype>

namespace Engine {

// Exactly what a browser may be given: the opener also starts programs for files and other schemes.
static bool IsWebAddress(std::string_view url) {
    auto startsWith = [url](std::string_view scheme) {
        return url.size() > scheme.size() && std::equal(scheme.begin(), scheme.end(), url.begin(), [](char a, char b) {
                   return a == std::tolower(static_cast<unsigned char>(b));
               });
    };
    bool isPlain = std::none_of(url.begin(), url.end(), [](unsigned char c) { return c <= ' ' || c == 0x7f; });
    return isPlain && (startsWith("https://") || startsWith("http://"));
}

std::filesystem::path App::ProgramFolder() { return std::filesystem::read_symlink("/proc/self/exe").parent_path(); }

void App::SetDataFolder(const std::filesystem::path& folder) {
    Files::EnsureFolder(folder);
    // Kept absolute, so a later change of working directory doesn't move it.
    dataFolder = std::filesystem::absolute(folder);
}

bool App::OpenUrl(const std::string& url) {
    if (!IsWebAddress(url)) {
        Log::Error("refuses to open what is no web address: " + url);
        return false;
    }
    if (showPage) return showPage(url);
    Log::Info("would open " + url);
    return true;
}

void App::SetClipboard(const std::string& text) {
    if (writeClipboard) writeClipboard(text);
}

}
