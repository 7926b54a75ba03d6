/*
 * Small helpers for widgets and scene objects that may be absent. Functions that take a pointer to
 * a widget or to the object they change test it first and then do nothing, with a log entry where
 * something should have been shown. ApplyTexturePivotToImage and the blueprint of AddChild are
 * references and must exist. The gray helpers leave the work to a component that they add to the
 * object on first use.
 */
#include "OrbFramework/Util/Toolbox/GameTools.h"

#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/Toggle.h"
#include "Engine/Widgets/ToggleGroup.h"
#include "OrbFramework/Module/ResMgr/AssetBundleLoader.h"
#include "OrbFramework/Module/UIComponent/Toolbox/UIColorGray.h"
#include "OrbFramework/Module/UIComponent/Toolbox/UIMaterialGray.h"
#include "OrbFramework/Util/Debug.h"

namespace OrbFramework {

using Engine::Button;
using Engine::EventToken;
using Engine::Toggle;

// An absent button gives an empty token.
EventToken GameTools::SafeAddListener(Button* button, std::function<void()> action) {
    return button ? button->Event_Clicked.Add(std::move(action)) : EventToken();
}
EventToken GameTools::SafeAddListener(Toggle* toggle, std::function<void(bool)> action) {
    return toggle ? toggle->Event_Changed.Add(std::move(action)) : EventToken();
}
void GameTools::SafeRemoveListener(Button* button, EventToken token) {
    if (button) button->Event_Clicked.Remove(token);
}
void GameTools::SafeRemoveListener(Toggle* toggle, EventToken token) {
    if (toggle) toggle->Event_Changed.Remove(token);
}
// Clears the whole event, including listeners that other code added.
void GameTools::SafeRemoveAllListeners(Button* button) {
    if (button) button->Event_Clicked.Clear();
}
void GameTools::SafeRemoveAllListeners(Toggle* toggle) {
    if (toggle) toggle->Event_Changed.Clear();
}

void GameTools::LoadTexture(Engine::Image* image, const std::string& textureName) {
    if (!image) return Debug::LogE("rawImage组件为nil,请检查代码");
    // The picture may arrive after the image is gone, so the callback holds a Ref and tests it
    // again. If loading gives no sprite, the image keeps what it shows.
    AssetBundleLoader::LoadAsync<Engine::Sprite>(textureName, [image = Engine::Ref(image)](Engine::Sprite* texture) {
        if (texture && image) image->SetSprite(texture);
    });
}

void GameTools::SetSafeText(Engine::Label* label, std::string_view text) {
    if (!label) return Debug::LogE("text组件为nil,请检查代码");
    label->SetText(text);
}

void GameTools::SafeSetAcvtive(SceneObject* object, bool active) {
    if (!object) return Debug::LogE("go组件为nil,请检查代码");
    object->SetActive(active);
}

// The sprite's pivot is turned into pixels and then into a share of the image's own size: a 100 x
// 50 sprite with pivot (0.5, 0.5) in a 200 x 100 image gives (0.25, 0.25).
void GameTools::ApplyTexturePivotToImage(Engine::Image& image) {
    Engine::Vector2 size = image.GetTransform().SizeDelta();
    // Without a sprite there is no pivot to read, and a zero size would be a divisor below.
    if (!image.GetSprite() || size.x == 0 || size.y == 0) return;
    Engine::Vector2 place = image.GetSprite()->Pivot() * image.GetSprite()->Size();
    image.GetTransform().SetPivot({place.x / size.x, place.y / size.y});
}

void GameTools::SetColorGray(SceneObject* object, bool isGray, bool isRemoveText) {
    if (object) object->GetOrAdd<UIColorGray>()->SetGray(isGray, isRemoveText);
}

void GameTools::SetMaterialGray(SceneObject* object, bool isGray, bool isRemoveText) {
    if (object) object->GetOrAdd<UIMaterialGray>()->SetGray(isGray, isRemoveText);
}

// The component pointer becomes the answer, so an absent object gives false.
bool GameTools::AddUINotGray(SceneObject* object) { return GetOrAddComponent<UINotGray>(object); }

bool GameTools::RemoveUINotGray(SceneObject* object) {
    auto* mark = object ? object->Get<UINotGray>() : nullptr;
    if (mark) Engine::Scene::Destroy(mark);
    return mark;
}

void GameTools::ClearChildren(SceneObject* parent, int index) {
    if (!parent) return;
    // Going down from the last child keeps the lower indices valid while children go. With index
    // 2, children 0 and 1 stay.
    for (int i = parent->ChildCount() - 1; i >= index; i--) Engine::Scene::Destroy(parent->Child(i));
}

Engine::SceneObject* GameTools::AddChild(const SceneObject& blueprint, SceneObject* parent) {
    SceneObject* child = Engine::Scene::Instantiate(blueprint, parent);
    // The blueprint may itself be switched off, so the copy is switched on.
    child->SetActive(true);
    return child;
}

}
