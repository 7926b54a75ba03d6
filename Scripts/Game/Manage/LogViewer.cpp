/*
 * Gathers log texts from other threads and shows the newest in a panel. Receive hands each text
 * over to the main thread, where OnStep and ShowLines read the same lines, so the list needs no
 * lock.
 */
#include "Scripts/Game/Manage/LogViewer.h"

#include "Engine/Input/Input.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ThreadMgr/ThreadUtil.h"

namespace Game {

REGISTER_COMPONENT(LogViewer)

void LogViewer::OnCreated() { Engine::Log::Event_Received.Add(&LogViewer::Receive); }

// Any thread may log.
void LogViewer::Receive(const std::string& text, const std::string&, Engine::LogKind) {
    OrbFramework::ThreadUtil::QueueActionToMainThread([text] {
        lines.push_back(text);
        // Drops the oldest line, so the 61st text pushes out the 1st.
        if (lines.size() > lineCount) lines.pop_front();
    });
}

void LogViewer::OnStep() {
    if (Engine::Input::WentDown(Engine::Key::L)) panel->SetActive(!panel->IsActiveSelf());
    if (panel->IsActive()) ShowLines();
}

void LogViewer::ShowLines() {
    std::string all;
    for (const std::string& line : lines) all += line + "\n";
    text->SetText(all);
}

}
