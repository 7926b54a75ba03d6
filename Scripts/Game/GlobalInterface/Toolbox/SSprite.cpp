/*
 * Sets a named sprite on the SpriteRenderer of the same object at creation, leaving a picture
 * already set alone.
 */
#include "Scripts/Game/GlobalInterface/Toolbox/SSprite.h"

#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/Register.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

namespace Game {

REGISTER_COMPONENT(SSprite)

void SSprite::OnCreated() {
    auto* renderer = Owner().Get<Engine::SpriteRenderer>();
    // With either name empty nothing is looked up, so no content error is logged.
    if (!renderer || renderer->GetSprite() || atlasName.empty() || spriteName.empty()) return;
    renderer->SetSprite(SpriteAtlasMgr::LoadSprite(spriteName, atlasName));
}

}
