/*
 * Holds references to the widgets of the launch screen and describes them for reflection, without
 * any behaviour of its own. The widgets form three groups: the start of the game with its login
 * buttons, the question about a newer version, and the question about new resources with their
 * download.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Label;
}
namespace OrbFramework {
class TwSlider;
}

namespace Game {

class EnterGameUI;

// The widgets of the launch screen.
class LaunchView : public OrbFramework::BindableScriptlet {
public:
    // Shortens the declarations below. It also takes widget types that are only forward declared
    // here, such as Button and Label.
    template <class Widget>
    using Ref = Engine::Ref<Widget>;

    Ref<Engine::SceneObject> title;
    // The one field that holds several objects.
    std::vector<Ref<Engine::SceneObject>> lantern;
    Ref<Engine::Image> mask;                 // behind the panels
    Ref<Engine::Button> announcementButton;  // starts the game
    Ref<EnterGameUI> enterGame;
    Ref<Engine::Button> facebookButton, googleButton, appleButton;

    // A newer version: one may be put off, the other not.
    Ref<Engine::SceneObject> versionControl, nonMandatoryUpdate, forceUpdate;
    Ref<Engine::Label> nonMandatoryContent;
    Ref<Engine::Button> updateVersionButton, notUpdateVersionButton;
    Ref<Engine::Label> forceContent;
    Ref<Engine::Button> forceUpdateButton;

    // New resources: the question, and their download.
    Ref<Engine::SceneObject> assetUpdate, auTipUI, auDownloadUI;
    Ref<Engine::Label> auContent, downloadDes, downloadProgress;
    Ref<Engine::Button> updateAssetButton;
    Ref<OrbFramework::TwSlider> downloadSlider;

    // Boost.Describe knows only the members named here, so a widget added above must be added to
    // this list too, or reflection won't see it.
    BOOST_DESCRIBE_CLASS(LaunchView, (OrbFramework::BindableScriptlet),
                         (title, lantern, mask, announcementButton, enterGame, facebookButton, googleButton,
                          appleButton, versionControl, nonMandatoryUpdate, forceUpdate, nonMandatoryContent,
                          updateVersionButton, notUpdateVersionButton, forceContent, forceUpdateButton, assetUpdate,
                          auTipUI, auDownloadUI, auContent, downloadDes, downloadProgress, updateAssetButton,
                          downloadSlider),
                         (), ())
};

}
