/*
 * Gives the first count children the lit sprite and the others the normal one, so each child needs
 * an SImage.
 */
#include "Scripts/CommonComponent/Toolbox/StarProgressBar.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Scripts/Game/GlobalInterface/Toolbox/SImage.h"

namespace Game {

REGISTER_COMPONENT(StarProgressBar)

void StarProgressBar::SetLightingStarCount(int count) {
    for (int i = 0; i < Owner().ChildCount(); i++)
        Owner().Child(i)->Get<SImage>()->SetSprite(i < count ? lightingStar : normalStar);
}

}
