#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <string_view>

namespace gameNetworkData {
enum PlatformType : int;
}

namespace Game {

class LaunchView;

// The first screen: the picture, the start button, and what an update of the game has to say. The launch listens to its
// events.
class LaunchUICtrl : public OrbFramework::UIBase {
public:
    static inline Engine::Event<> Event_OnNotUpdateButtonClick;
    static inline Engine::Event<> Event_OnForceUpdateButtonClick;
    static inline Engine::Event<> Event_OnAssetUpdateButtonClick;
    // Nil: as a guest.
    static inline Engine::Event<gameNetworkData::PlatformType> Event_OnLoginButtonClick;

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;
    void OnStep() override;

    // Nothing but the picture and the start button.
    void ShowBackground() { RefreshUI(false, false); }
    void ShowForceUpdateView(std::string_view content);
    void ShowNonMandatoryUpdate(std::string_view content);
    void ShowAssetUpdateView(int64_t size);  // bytes
    void ShowAssetDownloadView();
    // The logins by accounts of others.
    void ShowRegisterAccount();

private:
    void LightLanterns();
    void RefreshUI(bool versionControl, bool assetUpdate);
    void OnAnnouncementButtonClick();

    Engine::Ref<LaunchView> view;
    BOOST_DESCRIBE_CLASS(LaunchUICtrl, (OrbFramework::UIBase), (), (), (view))
    float currentProgress = 0;  // of the download
};

}
