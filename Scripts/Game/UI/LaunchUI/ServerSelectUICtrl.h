/*
 * Declares the controller of the server choice, which keeps no selection itself: the picked area
 * lives in ServerMgr.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class ServerSelectView;

// Where to play: the areas with their servers.
class ServerSelectUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    // Areas count from 1; -1 stands for the recommended servers.
    void SelectArea(int area);

    Engine::Ref<ServerSelectView> view;
    BOOST_DESCRIBE_CLASS(ServerSelectUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
