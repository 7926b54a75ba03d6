/*
 * Flies an icon across the map. SetData stores the message, picks the picture and sets the sizes;
 * PlayTipFlyAnimation then builds the flight from that stored data, so the data has to be there
 * first.
 */
#include "Scripts/CommonComponent/TipFly/TipFlyWorld.h"

#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/Register.h"
#include "Scripts/CommonComponent/TipFly/TipFlyMgr.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(TipFlyWorld)

void TipFlyWorld::SetData(TipFlyMessage message, float multiple) {
    data = std::move(message);
    sprite->SetSprite(data.flyStr.empty() ? SpriteAtlasMgr::GetObjectIcon(data.iconId)
                                          : SpriteAtlasMgr::LoadSprite(data.flyStr, "Common"));
    sprite->GetTransform().SetLocalScale({multiple, multiple, 1});
    // A flight leaves the owner at scale 2, so a tip that is shown again has to start from 1.
    GetTransform().SetLocalScale({1, 1, 1});
}

Sequence TipFlyWorld::PlayTipFlyAnimation(float delay) {
    constexpr float flyTime = .25f, fadeTime = .2f, landedScale = 2;
    GetTransform().SetPosition(data.startPos);
    sprite->SetAlpha(delay > 0 ? 0.f : 1.f);
    // The event is raised on landing, not at the end: without a delay it comes at 0.25 s, and the
    // fade lasts until 0.45 s.
    return Sequence(&Owner())
        .Wait(delay)
        .Call([this] { sprite->SetAlpha(1); })
        .Append(MoveXTo(Owner(), data.endPos.x, flyTime).SetCurve(TipFlyMgr::X_Curve()))
        .Join(MoveYTo(Owner(), data.endPos.y, flyTime).SetCurve(TipFlyMgr::Y_Curve()))
        .Join(ScaleTo(Owner(), landedScale, flyTime))
        .Call([this] { Event_AnimationOver.Raise(*this); })
        .Append(FadeTo(*sprite, 0, fadeTime));
}

}
