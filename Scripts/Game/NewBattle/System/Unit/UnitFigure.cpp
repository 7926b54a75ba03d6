/*
 * Drives what is seen of a unit: animations, hit flash, tint, size, mirroring and the offset of
 * its parts. Other code sets the wanted values in FigureState, and OnStep brings the scene objects
 * up to them, first the flash, then size and parts. OnCreated reads the template's colour and
 * layout once, and the other methods build on these. ResetFigure prepares the figure for another
 * life.
 */
#include "Scripts/Game/NewBattle/System/Unit/UnitFigure.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/HpBar.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(UnitFigure)

constexpr float flashLength = .3f, flashPause = .4f;  // seconds

void UnitFigure::OnCreated() {
    // Kept before anything tints the skeleton, since SetAlpha and ResetFigure go back to it.
    ownColor = skeleton->GetColor();
    flash = OrbFramework::ResMgr::Load<Material>("HitFlash");
    for (const char* name : {"hpBar", "title", "talkText"})
        if (SceneObject* upright = Owner().Find(name)) uprights.push_back(upright);
    // The root itself stays on the unit's place; only these children are shifted, each from the
    // position noted here.
    for (int i = 0; i < Owner().ChildCount(); i++)
        if (Owner().Child(i)->Name() != "bulletRoot")  // aiming starts there
            parts.push_back({Owner().Child(i), Owner().Child(i)->transform.LocalPosition()});
}

// Assigns the FigureState base alone, so references and layout survive. partsAside is not part of
// it and keeps the old offset; that is how the next PlaceParts notices the change and puts the
// parts back.
void UnitFigure::ResetFigure() {
    static_cast<FigureState&>(*this) = {};
    skeleton->ClearTracks();
    skeleton->SetTimeScale(1);
    skeleton->SetColor(ownColor);
    ShowFlash();
}

// ---- animations ----

void UnitFigure::PlayAnimation(std::string_view animationName, bool loop, bool sameAnim) {
    // The suffix belongs to the compared name, so a new animSuffix starts the animation again even
    // when animationName is the same.
    std::string name = std::string(animationName) + animSuffix;
    if (sameAnim || skeleton->CurrentName(0) != name) skeleton->Play(0, name, loop);
}

// Never loops, as the callback waits for the completion of this one track entry.
void UnitFigure::PlayOnce(std::string_view animationName, std::function<void()> whenOver) {
    skeleton->Play(0, std::string(animationName) + animSuffix, false).Event_Completed.Add(std::move(whenOver));
}

// ---- looks ----

// Who is hit all the time isn't white all the time.
void UnitFigure::ChangeMaterial() {
    // A hit during the flash or the pause after it is ignored, which keeps the running countdown
    // whole.
    if (flashSeconds > 0) return;
    flashSeconds = flashLength + flashPause;
    ShowFlash();
}

void UnitFigure::UpdateFlash() {
    if (flashSeconds <= 0) return;
    flashSeconds = std::max(0.f, flashSeconds - Time::Delta());
    ShowFlash();
}

// White, and fading: even under fire the face is still seen.
void UnitFigure::ShowFlash() {
    constexpr float brightest = .9f;
    // Starts at .3 + .4 = .7 seconds: the share is 1 and the overlay .9. At .55 left the share is
    // .5 and the overlay .45. From .4 down to 0 nothing is shown, but new flashes are still held
    // off.
    const float share = std::max(0.f, flashSeconds - flashPause) / flashLength;
    skeleton->SetOverlay(flash, brightest * share);
}

// Multiplies the template's colour, so its tint stays and its own alpha is scaled.
void UnitFigure::SetAlpha(float alpha) { skeleton->SetColor(ownColor * Color{1, 1, 1, alpha}); }

void UnitFigure::SetOrder(int order) { skeleton->SetSorting(skeleton->SortingLayer(), order); }

void UnitFigure::OnStep() {
    UpdateFlash();
    UpdateSize();
}

void UnitFigure::UpdateSize() {
    // The clamp keeps a very long step from shooting past the wanted size. With a share of .1, a
    // size of 1 that should be 1.5 becomes 1.05.
    float share = std::clamp(Time::Delta() * Time::Scale(), 0.f, 1.f);
    curScaleCoefficient = Lerp(curScaleCoefficient, scaleCoefficient, share);
    // The sign carries the facing, the amount the size: facing -1 at size 1.2 gives -1.2.
    float width = facing * curScaleCoefficient;
    GetTransform().SetLocalScale({width, curScaleCoefficient, width});
    for (const auto& upright : uprights) {
        Vector3 scale = upright->transform.LocalScale();
        // Turned only when the signs differ, so the product is positive again and the text reads
        // the right way round: -1 under a width of -1.2 gives 1.2.
        if (scale.x * width < 0) upright->transform.SetLocalScale({-scale.x, scale.y, scale.z});
    }
    PlaceParts();
}

void UnitFigure::PlaceParts() {
    // The offset is divided by the scale that the parent applies again: .6 aside at a width of
    // -1.2 is -.5 locally, and -.5 * -1.2 is .6. A width of zero gets no offset, which avoids the
    // division.
    const Vector2 scale = GetTransform().LocalScale();
    const Vector2 offset = scale.x == 0 ? Vector2() : Vector2{aside.x / scale.x, aside.y / scale.y};
    // Stores the new offset and compares the old one, so the parts are touched only after a change
    // of offset, size or facing.
    if (std::exchange(partsAside, offset) == offset) return;
    for (const Part& part : parts) part.object->transform.SetLocalPosition(part.home + Vector3(offset));
}

// ---- places ----

Vector3 UnitFigure::Pos() const { return GetTransform().Position(); }

Vector3 UnitFigure::BonePos(std::string_view bone) const {
    // The root doesn't move with its parts, so the shift is added to be where the figure is seen.
    return bone.empty() ? Pos() + Vector3(aside) : skeleton->BonePosition(bone);
}

// An empty name is true because BonePos answers it with the unit's place. Without skeleton data, a
// named bone is not found.
bool UnitFigure::HasBone(std::string_view bone) const {
    auto data = skeleton->GetData();
    auto isIt = [bone](const auto& part) { return part.name == bone; };
    return bone.empty() || (data && std::ranges::any_of(data->Parts(), isIt));
}

}
