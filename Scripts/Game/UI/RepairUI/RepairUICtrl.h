#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

class TwScrollView;

// Help for a start that goes wrong: what can be done, and a question before it is done. The answer has to wait for a
// moment, so that nobody confirms by accident.
class RepairUICtrl : public OrbFramework::UIBase {
public:
    enum class RepairTypeEnum { ClearDataCache, ReportLog, ContactUs };

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;
    void OnStep() override;

private:
    void RepairItemButtonClickHandler(int index);
    void ShowDoubleConfirm();
    void ShowTimer();
    void Confirm();
    void CloseDoubleConfirm();

    Engine::Ref<Engine::SceneObject> background, repairContent, doubleConfirm;
    Engine::Ref<Engine::Label> repairTitle, doubleConfimTitle, doubleConfirmContent, confimButtonText, cancleText;
    Engine::Ref<Engine::Button> closeRepairButton, closeDoubleConfimButton, confimButton, cancleButton;
    Engine::Ref<Engine::Image> confimButtonImage;
    Engine::Ref<TwScrollView> scrollView, msgAPScrollView;
    BOOST_DESCRIBE_CLASS(RepairUICtrl, (OrbFramework::UIBase), (), (),
                         (background, repairContent, doubleConfirm, repairTitle, doubleConfimTitle,
                          doubleConfirmContent, confimButtonText, cancleText, closeRepairButton,
                          closeDoubleConfimButton, confimButton, cancleButton, confimButtonImage, scrollView,
                          msgAPScrollView))
    RepairTypeEnum repairType{};
    float timer = 0;  // seconds until the question can be answered
};

}
