/*
 * Lays four colliders along the screen edges and tells which one the pointer is on. They are sized
 * once at creation and again whenever a game state is entered. The query finds them by the layer
 * BoundaryLimit, so the strips have to be on it.
 */
#include "Scripts/Game/Adventure/BoundaryLimit.h"

#include "Engine/Contacts/BoxCollider.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Input/Input.h"
#include "Engine/Scene/Layers.h"
#include "Engine/Scene/Register.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(BoundaryLimit)

void BoundaryLimit::OnCreated() {
    ChangeBoundary(GameState::MergeScene);
    GameMgr::OnGameStateEnter.Add(this, [this](GameState, GameState state) { ChangeBoundary(state); });
}

void BoundaryLimit::ChangeBoundary(GameState state) {
    // Comes before the size is read, as the strips are measured from the fitted canvas.
    Owner().GetInParents<Canvas>()->FitToScreen();
    Vector2 screen = GetTransform().Size();
    Rect strips = state == GameState::FightScene ? LevelSence : state == GameState::MergeScene ? MainSence : Rect();
    auto place = [](BoxCollider& strip, Vector2 size, Vector2 inwards) {
        strip.SetSize(size);
        // Moves the strip inwards by half its thickness: an upper strip 100 thick gets the offset
        // (0, -50).
        strip.SetOffset(size * inwards / 2);
        strip.SetEnabled(size.x * size.y > 0);
    };
    place(*upBoxCollider2D, {screen.x, strips.x}, {0, -1});
    place(*downBoxCollider2D, {screen.x, strips.y}, {0, 1});
    place(*leftBoxCollider2D, {strips.width, screen.y}, {1, 0});
    place(*rightBoxCollider2D, {strips.height, screen.y}, {-1, 0});
}

std::optional<Vector3> BoundaryLimit::CheckCanMoveCamer() {
    Vector3 pointer = ScreenGestureTool::Instance->UICamera().ScreenToWorld(Input::Pointer().position);
    const auto* strip = BoxCollider::At(pointer, 1u << layers.Find("BoundaryLimit"));
    if (!strip) return std::nullopt;
    return strip->GetTransform().Position();
}

}
