#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <vector>

namespace Engine {
class Button;
class SkeletonView;
}

namespace Game {

class BaseItemUI;
class TwScrollView;

// Shows what the player has just been given. Celebrations opens it.
class CommonAwardUICtrl : public OrbFramework::UIBase {
public:
    static void Show(const std::vector<OrbFramework::Article>& rewards);

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;
    // More of the same raises its amount.
    void Add(const std::vector<OrbFramework::Article>& rewards);

private:
    void OnCloseBtnClick();
    void HideThisUI() override;

    Engine::Ref<Engine::SceneObject> outLine, recttrans_grid;
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<Engine::SkeletonView> titlePainting;
    std::vector<Engine::Ref<BaseItemUI>> itemList;  // the slots of the grid
    Engine::Ref<TwScrollView> scrollView;           // for more rewards than those
    BOOST_DESCRIBE_CLASS(CommonAwardUICtrl, (OrbFramework::UIBase), (), (),
                         (outLine, recttrans_grid, closeBtn, titlePainting, itemList, scrollView))
    std::vector<OrbFramework::Article> list;
};

}
