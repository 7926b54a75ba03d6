#pragma once

#include "Engine/Animation/Tween.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <vector>

namespace Game {

class UpGradeLevelView;

// Announces a new level of the player with its rewards, which have been granted already.
class UpGradeLevelUICtrl : public OrbFramework::UIBase {
public:
    static void Show(int oldLevel, int newLevel, const std::vector<OrbFramework::Article>& rewards);

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;
    void OnHide() override;

private:
    void InitInfos(int oldLevel, int newLevel);
    void CloseSoon();
    void HideThisUI() override;

    Engine::Ref<UpGradeLevelView> view;
    BOOST_DESCRIBE_CLASS(UpGradeLevelUICtrl, (OrbFramework::UIBase), (), (), (view))
    std::vector<OrbFramework::Article> _rewards;
    Engine::Tween closing;  // while the board plays by itself
};

}
