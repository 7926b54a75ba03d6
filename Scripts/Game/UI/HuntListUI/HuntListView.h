/*
 * Holds the references to the widgets that HuntListUICtrl works with, and has no behaviour of its
 * own.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
}

namespace Game {

class MonsterPreview;
class TwScrollView;

// The widgets of the hunt list.
class HuntListView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<TwScrollView> scrollView;
    Engine::Ref<MonsterPreview> monsterPreview;

    // The members are in the list for public ones, as the controller reads them directly.
    BOOST_DESCRIBE_CLASS(HuntListView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, scrollView, monsterPreview), (), ())
};

}
