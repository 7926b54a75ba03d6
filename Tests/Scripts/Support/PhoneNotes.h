/*
 * Writes the game's calls to the phone's native side into a list and sends messages the other way.
 * Creating it installs the host and a scene object with the receiving component, whose name Tell
 * must repeat. Host and test share the list, as the host itself is given away on installing.
 */
#pragma once

#include "Engine/Device/NativeHost.h"
#include "Engine/Scene/Scene.h"
#include "Scripts/Game/SDK/MWNativeCallKestrel.h"

#include <fmt/format.h>
#include <memory>
#include <string>
#include <vector>

// A phone that writes down what the game asks of it ("purchase 7 111 gems") and says what the test wants.
class PhoneNotes {
public:
    PhoneNotes() {
        Engine::NativeHost::Install(std::make_unique<Host>(calls));
        Engine::Scene::Create("MWNativeCallKestrel")->Add<Game::MWNativeCallKestrel>();
    }
    // Heard at the start of the next frame.
    void Tell(std::string_view message, std::string_view text = {}) const {
        Engine::NativeHost::Send("MWNativeCallKestrel", message, text);
    }
    std::vector<std::string> TakeCalls() { return std::exchange(*calls, {}); }

private:
    using Calls = std::shared_ptr<std::vector<std::string>>;
    struct Host : Engine::NativeHost {
        explicit Host(Calls calls) : calls(std::move(calls)) {}
        Value Answer(std::string_view method, std::span<const Value> arguments) override {
            std::string call(method);
            for (const Value& value : arguments) {
                // Values of other types than these two leave nothing in the line.
                if (const auto* text = std::get_if<std::string>(&value)) call += " " + *text;
                if (const auto* number = std::get_if<int32_t>(&value)) call += fmt::format(" {}", *number);
            }
            calls->push_back(call);
            return {};
        }
        Calls calls;
    };
    // Made before the constructor's body runs, which hands it to the host.
    Calls calls = std::make_shared<std::vector<std::string>>();
};
