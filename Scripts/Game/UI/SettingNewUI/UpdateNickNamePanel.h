#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <string>

namespace Engine {
class Button;
class InputField;
class Label;
}

namespace Game {

// Where the player types a new name: a part of the settings screen. The first names are free.
class UpdateNickNamePanel : public OrbFramework::BindableScriptlet {
public:
    void OnCreated() override;
    void Open();

private:
    void SetUpdateNickNameInfo(int freeRenameCount);
    void OnConfirm();
    void Close();

    Engine::Ref<Engine::Label> placeholder;
    Engine::Ref<Engine::Button> updateNickNameCloseBtn, updateNickNameCancelBtn, updateNickNameConfirmBtn;
    Engine::Ref<Engine::InputField> updateNickNameInputField;
    // The confirm button's text: with a note that it costs nothing, or with the price.
    Engine::Ref<Engine::Label> freeStatus, costStatus, costStatusInfo;
    BOOST_DESCRIBE_CLASS(UpdateNickNamePanel, (OrbFramework::BindableScriptlet), (), (),
                         (placeholder, updateNickNameCloseBtn, updateNickNameCancelBtn, updateNickNameConfirmBtn,
                          updateNickNameInputField, freeStatus, costStatus, costStatusInfo))
    std::string knownText;  // as the player has typed it, or seen it changed
};

}
