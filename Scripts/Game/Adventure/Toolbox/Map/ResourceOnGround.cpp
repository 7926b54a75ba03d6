/*
 * Follows a dropped resource from being enabled to being put away. SetData chooses the picture and
 * scatters the object, OnEnabled starts the animation and the clock for the effect, and OnStep
 * lets the effect follow. OnDisabled gives the effect back, shows the gain and sends the icon off,
 * so disabling the object is what triggers the payoff.
 */
#include "Scripts/Game/Adventure/Toolbox/Map/ResourceOnGround.h"

#include "Engine/Animation/Animator.h"
#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/VFXMgr/VFXMgr.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/CommonComponent/TipFly/TipFlyMgr.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Util/ComUtil.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(ResourceOnGround)

static Sprite* PictureOf(int id) {
    if (id == 102) return SpriteAtlasMgr::LoadSprite("supplies_102_drop", SpriteAtlasMgr::Supplies);
    if (ComUtil::IsHeroId(id)) return SpriteAtlasMgr::GetSuppliedIcon(ComUtil::HeroId2SupplyId(id));
    return SpriteAtlasMgr::GetObjectIcon(id);
}

void ResourceOnGround::SetData(Drop drop) {
    // Compares with the previous drop, so it must run before data is replaced. The same article
    // again keeps its picture.
    if (!data || data->article.id != drop.article.id) spriteRenderer->SetSprite(PictureOf(drop.article.id));
    data = std::move(drop);
    // Scatters around the present position, so the object has to be put in place before SetData is
    // called, and each call shifts it again.
    GetTransform().SetPosition(GetTransform().Position() + Vector3(Random::InsideUnitCircle() * randomDistance));
}

void ResourceOnGround::OnEnabled() {
    animator->SetInteger("drop", Random::Range(0, 8));
    lastEnableTime = Time::Now();
}

void ResourceOnGround::OnStep() {
    // Once the duration is over, the effect stays where it is until the object is disabled.
    if (vfx && Time::Now() < lastEnableTime + duration)
        vfx->transform.SetPosition(GetTransform().Position() + vfxOffset);
}

void ResourceOnGround::OnDisabled() {
    if (vfx) OrbFramework::VFXMgr::RecycleVFXInstance(vfx.Get());
    // Forgotten at once, so that the next round neither moves nor returns an instance that was
    // already given back.
    vfx = nullptr;
    // Nothing to show if the object is disabled before it was given a drop.
    if (!data) return;
    Vector3 place = GetTransform().Position();
    PoolMgr::ShowDrop(place, data->count);
    if (!data->endPosition) return;
    constexpr float zoomScale = .6f;
    TipFlyMgr::Instance()
        .PlayFlyAnimation(data->article.id, data->count, place, *data->endPosition, data->type, data->callBack,
                          zoomScale)
        .IsBurstEffect = true;
}

}
