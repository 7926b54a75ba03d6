/*
 * Turns pointer events into a drag of a hero's figure and reports its begin, its moves and its end
 * with the seat's number. SetSkeletalData has to come first, as it gives the figure and the seat.
 * isDragging ties the steps together: moves and an end count after a begin that was accepted.
 */
#include "Scripts/Game/UI/HeroUI/HeroStandDrag.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

namespace Game {

using Engine::PointerKind;

REGISTER_COMPONENT(HeroStandDrag)

void HeroStandDrag::SetSkeletalData(Engine::SkeletonView& figure, int seat) {
    heroSkeletonAnimation = &figure;
    seatIndex = seat;
    figure.Owner().SetActive(true);
    figure.Initialize(true);
    figure.Play(0, "idle", true);
}

bool HeroStandDrag::OnPointer(PointerKind kind, Engine::PointerEvent& event) {
    Engine::Transform& figure = heroSkeletonAnimation->GetTransform();
    switch (kind) {
    case PointerKind::BeginDrag:
        // An empty seat has its figure hidden, so the drag is refused there.
        isDragging = heroSkeletonAnimation->Owner().IsActive();
        if (!isDragging) return false;
        Event_DragBegin.Raise(seatIndex);
        // Remembered for ResetPosition, which OnDisabled calls when a drag is broken off.
        localPos = figure.LocalPosition();
        return true;
    case PointerKind::Drag:
        if (!isDragging) return false;
        heroSkeletonAnimation->Owner().SetActive(false);
        Follow(event.position);
        Event_OnDrag.Raise(seatIndex);
        return true;
    case PointerKind::EndDrag:
        // Clears the flag at once, so an end after OnDisabled does nothing.
        if (!std::exchange(isDragging, false)) return false;
        heroSkeletonAnimation->Owner().SetActive(true);
        Event_DragEnd.Raise(seatIndex);
        // Comes after the event, so listeners still find the figure where it was dropped.
        figure.SetLocalPosition({0, -20});
        return true;
    default: return false;
    }
}

void HeroStandDrag::Follow(Engine::Vector2 pointer) {
    Engine::Vector3 place = OrbFramework::UIMgr::UICamera()->ScreenToWorld(pointer);
    // Takes x and y from the pointer, not the depth that ScreenToWorld gives.
    heroSkeletonAnimation->GetTransform().SetPosition({place.x, place.y});
}

// Another finger may close the screen meanwhile.
void HeroStandDrag::OnDisabled() {
    if (std::exchange(isDragging, false)) ResetPosition();
}

void HeroStandDrag::ResetPosition() { heroSkeletonAnimation->GetTransform().SetLocalPosition(localPos); }

}
