#pragma once

#include "Engine/Core/Log.h"
#include "Engine/Scene/Component.h"

#include <deque>
#include <string>

namespace Engine {
class Label;
}

namespace Game {

// The newest lines of the log, over the game: the key L opens and closes it. Only in builds for developers.
class LogViewer : public Engine::Component {
public:
    void OnCreated() override;
    void OnStep() override;

private:
    static constexpr size_t lineCount = 60;
    static void Receive(const std::string& text, const std::string& stack, Engine::LogKind kind);
    void ShowLines();

    static inline std::deque<std::string> lines;
    Engine::Ref<Engine::SceneObject> panel;
    Engine::Ref<Engine::Label> text;
    BOOST_DESCRIBE_CLASS(LogViewer, (Engine::Component), (), (), (panel, text))
};

}
