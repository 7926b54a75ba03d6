#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/SceneObject.h"

using namespace Engine;

namespace OrbFramework {

UIAnimation& TransformExpansion::GetUIAnimation(SceneObject& panel, Image* mask) {
    if (auto* existing = panel.Get<UIAnimation>()) return *existing;
    auto* added = panel.Add<UIAnimation>();
    added->InitAnimation(mask);
    return *added;
}

void TransformExpansion::PlayUIAnimation4Panel(SceneObject& panel, UIAnimationEnum state) {
    if (state != UIAnimationEnum::Appear) return;
    auto* group = panel.GetOrAdd<CanvasGroup>();
    group->SetAlpha(0);
    panel.SetActive(true);
    FadeTo(*group, 1, .17f);
    panel.transform.SetLocalScale({.7f, .7f, 1});
    Sequence(&panel).Append(ScaleTo(panel, 1.05f, .23f)).Append(ScaleTo(panel, 1, .06f));
}

}
