/*
 * Gives a button its look at run time: the face comes from the atlas Common, the words' colour
 * goes to a label among its children.
 */
#include "Scripts/CommonComponent/ButtonLook.h"

#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

namespace Game {

void ButtonLook::PutOn(Engine::SceneObject& button) const {
    button.Get<Engine::Image>()->SetSprite(SpriteAtlasMgr::LoadSprite(sprite, SpriteAtlasMgr::Common));
    button.GetInChildren<Engine::Label>()->SetColor(words);
}

}
