#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Label;
}
namespace OrbFramework {
class TwSlider;
}

namespace Game {

// The widgets of the launch screen.
class LaunchView : public OrbFramework::BindableScriptlet {
public:
    template <class Widget>
    using Ref = Engine::Ref<Widget>;

    Ref<Engine::Image> mask;                 // behind the panels
    Ref<Engine::Button> announcementButton;  // starts the game
    Ref<Engine::Label> announcementButtonText;

    // A newer version: one may be put off, the other not.
    Ref<Engine::SceneObject> versionControl, nonMandatoryUpdate, forceUpdate;
    Ref<Engine::Label> nonMandatoryTitle, nonMandatoryContent, updateVersionButtonText, notUpdateVersionButtonText;
    Ref<Engine::Button> updateVersionButton, notUpdateVersionButton;
    Ref<Engine::Label> forceTitle, forceContent, forceUpdateButtonText;
    Ref<Engine::Button> forceUpdateButton;

    // New resources: the question, and their download.
    Ref<Engine::SceneObject> assetUpdate, auTipUI, auDownloadUI;
    Ref<Engine::Label> auTitle, auContent, updateAssetText, downloadDes, downloadProgress;
    Ref<Engine::Button> updateAssetButton;
    Ref<OrbFramework::TwSlider> downloadSlider;

    BOOST_DESCRIBE_CLASS(LaunchView, (OrbFramework::BindableScriptlet),
                         (mask, announcementButton, announcementButtonText, versionControl, nonMandatoryUpdate,
                          forceUpdate, nonMandatoryTitle, nonMandatoryContent, updateVersionButtonText,
                          notUpdateVersionButtonText, updateVersionButton, notUpdateVersionButton, forceTitle,
                          forceContent, forceUpdateButtonText, forceUpdateButton, assetUpdate, auTipUI, auDownloadUI,
                          auTitle, auContent, updateAssetText, downloadDes, downloadProgress, updateAssetButton,
                          downloadSlider),
                         (), ())
};

}
