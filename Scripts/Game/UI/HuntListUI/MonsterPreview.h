/*
 * Declares the preview that HuntListUICtrl connects to the monster tiles of its cards.
 */
#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class SkeletonView;
}
namespace OrbFramework {
struct HandbookTableData;
}

namespace Game {

// A monster in motion, over what was tapped. A tap anywhere closes it.
class MonsterPreview : public Engine::Component {
public:
    void OnCreated() override;
    // The anchor is read for its position during the call and not kept, so the frame does not
    // follow it when the list scrolls.
    void ShowMonsterPreview(const OrbFramework::HandbookTableData& monster, Engine::SceneObject& anchor);

private:
    Engine::Ref<Engine::Button> selfBtn;
    Engine::Ref<Engine::SceneObject> frameBg;
    // Monsters of quality 5 use the first, the others the second.
    Engine::Ref<Engine::SkeletonView> bossSkeletonGraphic, normalSkeletonGraphic;
    BOOST_DESCRIBE_CLASS(MonsterPreview, (Engine::Component), (), (),
                         (selfBtn, frameBg, bossSkeletonGraphic, normalSkeletonGraphic))
};

}
