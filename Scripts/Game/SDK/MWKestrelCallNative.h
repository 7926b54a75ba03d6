#pragma once

#include "Engine/Device/NativeHost.h"

#include <string>

namespace Game {

// What the game asks of the phone around it. Its answers to longer questions come as messages to the scene object
// "MWNativeCallKestrel".
class MWKestrelCallNative {
public:
    static std::string GetAppVersion() { return Engine::NativeHost::CallText("getAppVersion"); }
    static std::string GetDeviceLanguage() { return Engine::NativeHost::CallText("getDeviceLanguage"); }
    static std::string GetAndroidScreenSafeArea() { return Engine::NativeHost::CallText("getAndroidScreenSafeArea"); }
    // Ends the game and starts it anew.
    static void RestartApplication() { Engine::NativeHost::Call("restart"); }
    // False when the phone has no such dialog.
    static bool ShowNativeQuitDialog() { return Engine::NativeHost::CallBool("showNativeQuitDialog"); }
};

}
