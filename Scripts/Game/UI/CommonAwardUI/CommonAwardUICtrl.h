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

// Shows what the player has just been given.
//     CommonAwardUICtrl::Grant(row.reward);             gives it as well
//     UIMgr::ShowUI<CommonAwardUICtrl>({rewards});      a std::vector<Article>
class CommonAwardUICtrl : public OrbFramework::UIBase {
public:
    static void Grant(const std::vector<OrbFramework::Article>& rewards);

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    void OnCloseBtnClick();
    void FlyTaken();
    void HideThisUI() override;

    Engine::Ref<Engine::SceneObject> outLine, recttrans_grid;
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<Engine::SkeletonView> titlePainting;
    std::vector<Engine::Ref<BaseItemUI>> itemList;  // the slots of the grid
    Engine::Ref<TwScrollView> scrollView;           // for more rewards than those
    BOOST_DESCRIBE_CLASS(CommonAwardUICtrl, (OrbFramework::UIBase), (), (),
                         (outLine, recttrans_grid, closeBtn, titlePainting, itemList, scrollView))
    std::vector<OrbFramework::Article> list, taken;  // taken: on their way to where they are counted
};

}
