/*
 * Shows one icon on the tip canvas and builds its flight. SetData comes first and chooses between
 * the effect for experience and a sprite. PlayTipFlyAnimation then strings together the wait, a
 * jump aside for bursts, the flight and the fading. It reads the message anew, so changes made
 * after SetData to places, count or burst still take effect.
 */
#include "Scripts/CommonComponent/TipFly/TipFlyUI.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Run/Random.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Scripts/CommonComponent/TipFly/TipFlyMgr.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetworkData.pb.h>

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(TipFlyUI)

void TipFlyUI::SetData(TipFlyMessage message, float newMultiple) {
    data = std::move(message);
    multiple = newMultiple;
    bool isExperience = data.iconId == gameNetworkData::Experience;
    expVFX->SetActive(isExperience);
    // Switched both ways, as a pooled icon may have shown the other kind before.
    image->Owner().SetActive(!isExperience);
    image->GetTransform().SetLocalScale({multiple, multiple, 1});
    if (!isExperience) ShowIcon();
}

// Heroes fly as what their quality is worth, like they lie on the ground.
static Sprite* IconOf(int id) {
    return ComUtil::IsHeroId(id) ? SpriteAtlasMgr::GetSuppliedIcon(ComUtil::HeroId2SupplyId(id))
                                 : SpriteAtlasMgr::GetObjectIcon(id);
}

void TipFlyUI::ShowIcon() {
    image->SetSprite(data.iconId ? IconOf(data.iconId) : SpriteAtlasMgr::LoadSprite(data.flyStr, "MergeScene"));
    // Sprites differ in size, and the last flight shrank or stretched the object, so the size is
    // taken anew from the sprite.
    image->SetNativeSize();
}

Sequence TipFlyUI::PlayTipFlyAnimation(float delay) {
    constexpr float fadeTime = .2f, longestDetour = .5f;
    constexpr Vector2 landedSize{50, 50};
    float seconds = TipFlyMgr::GetMoveTime(data);
    // Up to half a second more for each icon of a burst, so that they land one by one.
    if (data.IsBurstEffect) seconds += Random::Range(0.f, longestDetour);
    GetTransform().SetAnchoredPosition(data.startPos);
    image->GetTransform().SetLocalScale({data.initScale * multiple, data.initScale * multiple, 1});
    // An icon that has to wait stays unseen until the call after the wait shows it.
    group->SetAlpha(delay > 0 ? 0.f : 1.f);

    Sequence flight(&Owner());
    flight.Wait(delay).Call([this] { group->SetAlpha(1); });
    if (data.IsBurstEffect) AppendBurst(flight);
    // X and y run at the same time but on curves of their own, which bends the path where the
    // curves differ. Event_AnimationOver is raised on landing, before the fade; Event_Over follows
    // after it, from MoveToTagert.
    return flight.Append(MoveAnchoredXTo(Owner(), data.endPos.x, seconds).SetCurve(TipFlyMgr::X_Curve()))
        .Join(MoveAnchoredYTo(Owner(), data.endPos.y, seconds).SetCurve(TipFlyMgr::Y_Curve()))
        .Join(ScaleTo(image->Owner(), multiple, seconds))
        .Join(ResizeTo(Owner(), landedSize, seconds))
        .Call([this] { Event_AnimationOver.Raise(*this); })
        .Append(FadeTo(*group, 0, fadeTime));
}

// First it jumps aside; the more fly together, the further.
void TipFlyUI::AppendBurst(Sequence& flight) {
    constexpr float GEM_FLY_MIN_COUNT = 15, GEM_FLY_MAX_COUNT = 139;
    constexpr float GEM_FLY_MIN_BURST_DISTANCE = 200, GEM_FLY_MAX_BURST_DISTANCE = 350;
    constexpr float burstTime = .5f, longestRest = .1f;
    // 77 icons give (77 - 15) / 124 = .5 and so a radius of 275. Up to 15 it stays 200, and from
    // 139 on 350.
    float share = (static_cast<float>(data.count) - GEM_FLY_MIN_COUNT) / (GEM_FLY_MAX_COUNT - GEM_FLY_MIN_COUNT);
    float radius = Lerp(GEM_FLY_MIN_BURST_DISTANCE, GEM_FLY_MAX_BURST_DISTANCE, std::clamp(share, 0.f, 1.f));
    // The radius is only the furthest that an icon can jump, as the point lies anywhere inside the
    // circle.
    Vector2 aside = Vector2(data.startPos) + Random::InsideUnitCircle() * radius;
    // The icon reaches its full scale here already, so the scaling in the flight after it has
    // nothing left to grow.
    flight.Append(MoveAnchoredTo(Owner(), aside, burstTime).SetCurve(TipFlyMgr::GemBurst_Curve()))
        .Join(ScaleTo(image->Owner(), multiple, burstTime))
        .Wait(Random::Range(0.f, longestRest));
}

}
