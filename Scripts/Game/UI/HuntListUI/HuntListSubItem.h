/*
 * Declares the tile of one monster, which its owner fills through SetData and listens to through
 * Event_OnClick.
 */
#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"
#include "Scripts/Game/UI/HuntListUI/HuntListModel.h"

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

class StatusDotComponent;

// A monster of the hunt list. A tap takes its reward.
class HuntListSubItem : public Engine::Component {
public:
    // Raised for a monster that is still locked as well as for one whose reward was already taken.
    Engine::Event<const OrbFramework::HandbookTableData&> Event_OnClick;  // while there is no reward to take

    void OnCreated() override;
    void SetData(const HuntListModel::HandBookData& newTarget);

private:
    void OnSelfBtnClick();

    Engine::Ref<Engine::Button> selfBtn;
    Engine::Ref<Engine::Image> iconBg, icon, monsterTypeImg;
    Engine::Ref<Engine::Label> scoreValue, monsterTypeText;
    // scoreGo and maskGetGo exclude each other: the mask replaces the score once the reward is
    // taken. unLockGo shows together with the score.
    Engine::Ref<Engine::SceneObject> monsterTypeGo, scoreGo, maskGetGo, unLockGo;
    Engine::Ref<StatusDotComponent> redDot;
    // The widgets are listed for reflection; target is left out, as it comes from SetData.
    BOOST_DESCRIBE_CLASS(HuntListSubItem, (Engine::Component), (), (),
                         (selfBtn, iconBg, icon, monsterTypeImg, scoreValue, monsterTypeText, monsterTypeGo, scoreGo,
                          maskGetGo, unLockGo, redDot))
    HuntListModel::HandBookData target{};
};

}
