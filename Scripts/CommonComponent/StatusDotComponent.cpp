/*
 * Shows and hides a badge at the call of events. The Init methods tie it to a count, or to a pair
 * of events for showing and hiding, and leave it hidden until one is raised. The handlers then
 * switch the object on or off, and SetIcon puts in text and picture and works out the size.
 */
#include "Scripts/CommonComponent/StatusDotComponent.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(StatusDotComponent)

static Sprite* PlainBadge() { return SpriteAtlasMgr::LoadSprite("icon_map_tip", "BaseCampUITexture"); }

// ---- set-up ----

void StatusDotComponent::Init(Event<int>& countEvent) {
    // Adds to the listeners that are there, while InitWithSize and InitForOrder clear them first.
    countEvent.Add(this, &StatusDotComponent::CallbackHandler);
    CallBackHideHandler();
}

void StatusDotComponent::InitWithSize(SceneObject& parent, Vector2 position, Vector2 size, Event<int>& countEvent) {
    PutOn(parent, position);
    // Also puts in the plain badge. The size holds until SetIcon runs, which sets its own.
    SetSizeDelta(size);
    countEvent.Clear();
    Init(countEvent);
}

void StatusDotComponent::InitForOrder(SceneObject& parent, Vector2 position, Event<Sprite>& showEvent,
                                      Event<>& hideEvent) {
    PutOn(parent, position);
    // Clearing both events drops badges that were tied to them before, so only this one answers.
    showEvent.Clear();
    showEvent.Add(this, &StatusDotComponent::CallBackShowWithSpriteHandler);
    hideEvent.Clear();
    hideEvent.Add(this, &StatusDotComponent::CallBackHideHandler);
    CallBackHideHandler();
}

void StatusDotComponent::PutOn(SceneObject& parent, Vector2 position) {
    Owner().SetParent(&parent);
    GetTransform().SetAnchoredPosition(position);
}

// ---- what it shows ----

void StatusDotComponent::CallbackHandler(int count) {
    Owner().SetActive(count >= 1);
    // Without Func_GetSprite only the visibility changes: picture and number stay as they are.
    if (count >= 1 && Func_GetSprite) SetIcon(std::to_string(count), Func_GetSprite());
}

void StatusDotComponent::CallBackShowWithSpriteHandler(Sprite sprite) {
    SetIcon("", sprite);
    Owner().SetActive(true);
}

void StatusDotComponent::CallBackHideHandler() { Owner().SetActive(false); }

void StatusDotComponent::SetSizeDelta(Vector2 size) {
    statusDotIcon->SetSprite(PlainBadge());
    statusDotIcon->GetTransform().SetSizeDelta(size);
}

// Badges are drawn at twice the size that they are shown in, but for that of the mail.
void StatusDotComponent::SetIcon(std::string_view countText, Sprite sprite) {
    // The number is optional: a badge without a label shows just its picture.
    if (contentNum) contentNum->SetText(countText);
    statusDotIcon->SetSprite(sprite ? sprite : Sprite(PlainBadge()));
    // Has to come before the halving below, which starts from the present size. A picture of 64 by
    // 64 is shown at 32 by 32 each time; without this line a second call would make it 16 by 16.
    statusDotIcon->SetNativeSize();
    if (sprite && sprite->Name() == "icon_map_tip_mail") return;
    OrbFramework::ImageExpand::SetSpriteWithSize(*statusDotIcon, statusDotIcon->GetSprite(),
                                                 statusDotIcon->GetTransform().SizeDelta() / 2);
}

}
