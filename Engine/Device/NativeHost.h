#pragma once

#include "Engine/Core/Ref.h"

#include <cstdint>
#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <variant>

namespace Engine {

// The phone around the game: it answers calls by name and sends messages to named scene objects. One is installed
// at start-up; where there is no phone, a stand-in.
class NativeHost {
public:
    using Value = std::variant<std::monostate, bool, int32_t, int64_t, float, std::string>;

    virtual ~NativeHost() = default;
    // None (monostate) for calls without a result.
    virtual Value Answer(std::string_view method, std::span<const Value> arguments) = 0;

    //     NativeHost::Call("enterGame", userId, level, playerName);
    template <class... Arguments>
    static Value Call(std::string_view method, const Arguments&... arguments) {
        const Value values[] = {Value(arguments)..., Value()};  // the last one only so that it is never empty
        return CallWith(method, {values, sizeof...(arguments)});
    }
    // For calls that give a text, or a yes or no; empty or false when the host has no such answer.
    template <class... Arguments>
    static std::string CallText(std::string_view method, const Arguments&... arguments) {
        return As<std::string>(Call(method, arguments...));
    }
    template <class... Arguments>
    static bool CallBool(std::string_view method, const Arguments&... arguments) {
        return As<bool>(Call(method, arguments...));
    }

    // From any thread: the components of the active object of this name hear of it at the start of the next frame.
    static void Send(std::string_view object, std::string_view method, std::string_view text = {});
    static void DeliverMessages();

    static void Install(std::unique_ptr<NativeHost> host);

private:
    template <class T>
    static T As(Value value) {
        T* held = std::get_if<T>(&value);
        return held ? std::move(*held) : T{};
    }
    static Value CallWith(std::string_view method, std::span<const Value> arguments);
};

// For components that hear the host's messages: derive from Component and from this.
class NativeListener {
public:
    virtual ~NativeListener() = default;
    virtual void OnNativeMessage(std::string_view method, const std::string& text) = 0;
};

}
