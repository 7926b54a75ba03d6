#pragma once

#include "OrbFramework/Module/TableMgr/L10Mgr.h"

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

namespace OrbFramework {

enum class DisconnectionType : int32_t;

// A function that a higher layer sets at start-up. Until then a call does nothing and answers 0, false or "".
template <class Function>
class Link;

template <class Result, class... Args>
class Link<Result(Args...)> {
public:
    template <class Function>
    Link& operator=(Function&& newFunction) {
        function = std::forward<Function>(newFunction);
        return *this;
    }
    Result operator()(Args... args) const { return function ? function(std::forward<Args>(args)...) : Result(); }
    explicit operator bool() const { return static_cast<bool>(function); }

private:
    std::function<Result(Args...)> function;
};

// The one door for toasts, short messages that fade by themselves: a text, or the id of one with its values.
//     GameLink::ShowToast(Texts::opensAtPlayerLevel, level);
class ToastLink : public Link<void(const std::string& text)> {
public:
    using Link::operator=;
    using Link::operator();
    template <class... Values>
    void operator()(int textId, const Values&... values) const {
        (*this)(L10Mgr::GetText(textId, values...));
    }
};

// What the framework asks of the game above it.
class GameLink {
public:
    // The amount of a player attribute (gold, diamonds, energy ...).
    static inline Link<int64_t(int attributeId)> GetPlayerAttribute;
    // Of the device's account, also while it logs in; 0 before the first login.
    static inline Link<int()> GetUserId;
    // The server has given the device's account this id: keeps it.
    static inline Link<void(int userId)> SetUserId;
    // What servers know this device by.
    static inline Link<std::string()> GetDeviceTag;
    // A row of the table of languages; 0: not chosen yet.
    static inline Link<int()> GetLanguageId;
    // As the device names its language.
    static inline Link<std::string()> GetDeviceLanguage;

    static inline ToastLink ShowToast;
    // The same for a combat power that has changed.
    static inline Link<void(int64_t oldPower, int64_t newPower)> ShowPowerChange;
    // Icons of a reward that fly to where its amount is shown.
    static inline Link<void(int itemId, int64_t count)> FlyReward;
    // Covers the screen while the game waits for a server.
    static inline Link<void()> ShowWaiting;
    static inline Link<void()> HideWaiting;

    // What a lost connection to the game server leads to; IsLaunching tells whether the game still comes up.
    static inline Link<bool()> IsLaunching;
    static inline Link<void()> ReconnectGameServer;
    static inline Link<void()> VerifyLocalResources;
    static inline Link<void()> LogoutAccount;
    static inline Link<void(DisconnectionType kind, int code, bool rollback)> OnGameClientManualDisconnent;
    static inline Link<void()> OnGameClientManualReconnect;
    static inline Link<void()> RestartTheGame;
};

}
