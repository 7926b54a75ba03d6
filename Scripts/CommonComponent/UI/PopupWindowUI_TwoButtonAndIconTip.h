/*
 * Declares a dialog that is filled by one of two calls, with a cancel button or without. It keeps
 * the actions as members, because they are needed only at a click, long after the fill has
 * returned.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <functional>
#include <string_view>

namespace Engine {
class Button;
class Label;
}
namespace OrbFramework {
struct Article;
}

namespace Game {

class CommonRewardItem;

// A message dialog that shows a resource with its amount, such as a price. Fill it after each show.
class PopupWindowUI_TwoButtonAndIconTip : public OrbFramework::UIBase {
public:
    using Action = std::function<void()>;
    using Text = std::string_view;

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

    // Confirm and cancel each bring a label and an action; the close button has no action to pass.
    void RefreshUI(Text title, Text describe, const OrbFramework::Article& resource, Text confirm, Action onConfirm,
                   Text cancel, Action onCancel, bool hasCloseButton);
    // For a message that leaves nothing to choose. It can follow a fill with two buttons on the
    // same dialog.
    void RefreshUI_OneButton(Text title, Text describe, const OrbFramework::Article& resource, Text confirm,
                             Action onConfirm, bool hasCloseButton);

private:
    // The part that OnShow animates.
    Engine::Ref<Engine::SceneObject> panel;
    Engine::Ref<Engine::Label> titleText, describeText, confirmButtonText, cancleButtonText;
    Engine::Ref<Engine::Button> confirmButton, cancleButton, closeButton;
    Engine::Ref<CommonRewardItem> commonRewardItem;
    // Lists the references for reflection by name, so a renamed or added one must be changed here
    // too. The actions stay out of it, since they are set at run time.
    BOOST_DESCRIBE_CLASS(PopupWindowUI_TwoButtonAndIconTip, (OrbFramework::UIBase), (), (),
                         (panel, titleText, describeText, confirmButtonText, cancleButtonText, confirmButton,
                          cancleButton, closeButton, commonRewardItem))
    Action confirmCallback, cancleCallback;
};

}
