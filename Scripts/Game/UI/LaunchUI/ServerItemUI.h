/*
 * Declares a server row for a scroll list, which reports that it was picked and leaves the
 * reaction to its listeners.
 */
#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

// A server to play on.
class ServerItemUI : public TwScrollViewItem {
public:
    // Passes the row itself, so that one handler can serve several rows and still tell them apart.
    Engine::Event<ServerItemUI&> Event_OnServerSelect;

    void ShowSelectImage(bool isShown);

    void OnCreated() override;

private:
    Engine::Ref<Engine::Button> btnSelect;
    Engine::Ref<Engine::Label> serverName, newServer;
    Engine::Ref<Engine::SceneObject> isNewMark;
    Engine::Ref<Engine::Image> imgServerStatus, imgSelectMark;
    BOOST_DESCRIBE_CLASS(ServerItemUI, (TwScrollViewItem), (), (),
                         (btnSelect, serverName, newServer, isNewMark, imgServerStatus, imgSelectMark))
};

}
