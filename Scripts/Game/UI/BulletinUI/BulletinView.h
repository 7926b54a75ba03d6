/*
 * Holds the widgets of both forms of the announcement, board and short message, of which the
 * controller shows one at a time. It describes them for reflection and has no logic.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Label;
class Toggle;
}

namespace Game {

// The widgets of the announcement board.
class BulletinView : public OrbFramework::BindableScriptlet {
public:
    template <class Widget>
    using Ref = Engine::Ref<Widget>;

    Ref<Engine::SceneObject> outLine;
    // Each of them closes the screen, just as smallCanelBtn does.
    std::vector<Ref<Engine::Button>> closeBtns;
    // The name of the open notice goes into the first.
    std::vector<Ref<Engine::Label>> titleTxts;

    // The board: a tab for each notice.
    Ref<Engine::SceneObject> bigGo;
    // Shows the open notice and also serves to measure all of them when the board is fitted.
    Ref<Engine::Label> bigContentTxt;
    std::vector<Ref<Engine::Toggle>> bigToggles;
    // Runs parallel to bigToggles: label i belongs to toggle i, so there must be at least as many
    // labels as tabs in use.
    std::vector<Ref<Engine::Label>> bigToggleTxts;

    // The short message.
    Ref<Engine::SceneObject> smallGo;
    Ref<Engine::Label> smallContentTxt, smallCanelBtnTxt, smallConfirmBtnTxt;
    Ref<Engine::Button> smallCanelBtn, smallConfirmBtn;

    BOOST_DESCRIBE_CLASS(BulletinView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtns, titleTxts, bigGo, bigContentTxt, bigToggles, bigToggleTxts, smallGo,
                          smallContentTxt, smallCanelBtnTxt, smallConfirmBtnTxt, smallCanelBtn, smallConfirmBtn),
                         (), ())
};

}
