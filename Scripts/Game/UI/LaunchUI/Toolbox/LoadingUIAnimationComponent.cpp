/*
 * Chooses a group of logo places once the component is created, by comparing the screen's width
 * divided by its height with three known ratios.
 */
#include "Scripts/Game/UI/LaunchUI/Toolbox/LoadingUIAnimationComponent.h"

#include "Engine/Drawing/Screen.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"

#include <cmath>

namespace Game {

REGISTER_COMPONENT(LoadingUIAnimationComponent)

// Three known shapes bring their own logo; every other screen shows the common one.
void LoadingUIAnimationComponent::OnCreated() {
    struct Shape {
        float ratio;
        Engine::SceneObject* places;
    } shapes[] = {{1.7786666f, phoneLowPos.Get()}, {2.1653333f, phoneHightPos.Get()}, {1.3313373f, iPadPosArray.Get()}};
    float ratio = Engine::Screen::Size().x / Engine::Screen::Size().y;
    Engine::SceneObject* chosen = normalPosArray.Get();
    for (const Shape& shape : shapes) {
        shape.places->SetActive(false);
        // A difference below .01 counts as a match, and the first match wins: 1920 by 1080 gives
        // 1.7778, close enough to 1.7787 for phoneLowPos.
        if (chosen == normalPosArray.Get() && std::abs(shape.ratio - ratio) < .01f) chosen = shape.places;
    }
    normalPosArray->SetActive(false);
    logoSceneObject->SetActive(chosen == normalPosArray.Get());
    if (logoSceneObject->IsActiveSelf()) logoSceneObject->Get<Engine::Image>()->SetNativeSize();
    // Comes last, after all four groups were switched off above, so that exactly one of them stays
    // visible.
    chosen->SetActive(true);
}

}
