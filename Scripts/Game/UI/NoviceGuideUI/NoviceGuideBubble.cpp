/*
 * Animates a guide's bubble with two sequences side by side, one for the portrait and one for the
 * bubble with its words, over distances from the Motion that each subclass returns. OnCreated
 * notes the places and the background colour that later moves start from, so it has to run before
 * them. Show fills in words and picture and starts the way in. Hide only starts the way out, and
 * the portrait's sequence deactivates the bubble at its end. Close skips all animation and puts
 * every part to rest.
 */
#include "Scripts/Game/UI/NoviceGuideUI/NoviceGuideBubble.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideSystem.h"

using namespace Engine;
using OrbFramework::TextExpansion;

namespace Game {

REGISTER_COMPONENT(NoviceGuideBubble)

void NoviceGuideBubble::OnCreated() {
    backGroundColor = background->GetColor();
    // Relative kinds measure their offsets from where the template puts portrait and words. For
    // the others only the portrait's height is taken over, so that moving it sideways doesn't
    // shift it up or down.
    if (GetMotion().isRelative) {
        describePosition = describe_show->GetTransform().AnchoredPosition();
        npcPosition = npc->GetTransform().AnchoredPosition();
    } else {
        npcPosition.y = npc->GetTransform().AnchoredPosition().y;
    }
    // The guide is read at the tap, not when the handler is added, so one subscription serves
    // every guide the bubble shows.
    if (forwardButton)
        forwardButton->Event_Clicked.Add(this, [this] { NoviceGuideSystem::BaseInstance().ForwardFrom(guide); });
}

// ---- what it shows ----

void NoviceGuideBubble::Show(int guideId) {
    NoviceGuideUI::Show(guideId);
    const auto* shown = NoviceGuideSystem::BaseInstance().GetGuide(guide);
    // Without a row for the guide, the old words and picture stay and this method starts no
    // animation.
    if (!shown) return;
    SetWords(shown->describe);
    if (forwardText) TextExpansion::SetText(forwardText, shown->buttonText);
    npc->SetSprite(SpriteAtlasMgr::LoadSprite(shown->npcId, SpriteAtlasMgr::NoviceGuide));
    PlayShowAnimation();
}

void NoviceGuideBubble::SetWords(int textId) {
    TextExpansion::SetText(describe_show, textId);
    if (describe_hide) TextExpansion::SetText(describe_hide, textId);
}

void NoviceGuideBubble::Hide() { PlayHideAnimation(); }

void NoviceGuideBubble::Close() {
    NoviceGuideUI::Close();
    // Puts back what a stopped animation may have left halfway, such as a folded dialog or a faded
    // background.
    Rest();
}

// ---- how it moves ----

void NoviceGuideBubble::PutNpc(float x) { npc->GetTransform().SetAnchoredPosition(npcPosition + Vector2{x, 0}); }
void NoviceGuideBubble::PutText(float x) {
    describe_show->GetTransform().SetAnchoredPosition(describePosition + Vector2{x, 0});
}
Tween NoviceGuideBubble::MoveNpc(float x, float seconds) {
    return MoveAnchoredXTo(npc->Owner(), npcPosition.x + x, seconds);
}
Tween NoviceGuideBubble::MoveText(float x, float seconds) {
    return MoveAnchoredXTo(describe_show->Owner(), describePosition.x + x, seconds);
}

// The portrait comes from beyond the screen, which may be wider than the bubble.
float NoviceGuideBubble::NpcAway() const {
    // The sign of npcAway is the side, its size the distance. With -350, a bubble 720 wide and the
    // screen's left edge at local x -500, the screen reaches 500 - 360 = 140 past the bubble, and
    // the result is -490. A screen no wider than the bubble adds nothing, as the excess is held at
    // 0 or more. Half the width is subtracted on the premise that the local origin is the bubble's
    // middle.
    const float away = GetMotion().npcAway;
    const Camera* camera = Camera::For(Owner());
    if (!camera) return away;
    const Vector2 edge = camera->ScreenToWorld({away < 0 ? 0 : Screen::Size().x, 0});
    const float aside = std::abs(GetTransform().ToLocal(edge).x) - GetTransform().Size().x / 2;
    return away + std::copysign(std::max(aside, 0.f), away);
}

void NoviceGuideBubble::StopAnimations() {
    for (Tween* tween : {&npcEnter, &backgroundEnter, &npcQuit, &backgroundQuit}) tween->Kill();
}

void NoviceGuideBubble::Rest() {
    const Motion& motion = GetMotion();
    StopAnimations();
    PutNpc(motion.npcRest);
    PutText(motion.textRest);
    dialog->transform.SetLocalScale({1, 1, 1});
    background->SetColor(backGroundColor);
    describe_show->SetAlpha(1);
}

void NoviceGuideBubble::PlayShowAnimation() {
    constexpr float glow = .55f;  // of the light
    const Motion& motion = GetMotion();
    // Has to be read before StopAnimations ends npcQuit. A portrait still on its way out turns
    // back from where it is; otherwise it starts beyond the screen with its light out.
    const bool isStillThere = npcQuit.IsPlaying();
    StopAnimations();
    if (!isStillThere) {
        PutNpc(NpcAway());
        if (light) light->SetAlpha(0);
    }
    PutText(motion.textEnter);
    dialog->transform.SetLocalScale({motion.folded, 1, 1});
    background->SetAlpha(0);
    if (motion.textFadesIn) describe_show->SetAlpha(0);
    // The reply stays hidden until the bubble's sequence ends and calls ShowReply.
    if (forwardButton) forwardButton->Owner().SetActive(false);

    // Three moves of .1, .23 and .33 s, .66 s in all: for the left kind to -8, back to 4 and then
    // to its place at -44. The light fades in over the first .5 s of it.
    Sequence portrait(&Owner());
    portrait.Append(MoveNpc(motion.npcEnter[0], .1f));
    portrait.Append(MoveNpc(motion.npcEnter[1], .23f));
    portrait.Append(MoveNpc(motion.npcEnter[2], .33f));
    if (light) portrait.Insert(0, FadeTo(*light, glow, .5f));
    // Unscaled, so the bubble also moves while game time is slowed or stopped.
    npcEnter = portrait.SetUnscaled();

    Sequence bubble(&Owner());
    // The bubble waits .267 s for the portrait to swing in, then unfolds and turns opaque together
    // in .067 s. The dialog then stretches to 1.02 and settles at 1.
    bubble.Wait(.267f).Append(FadeTo(*background, 1, .067f)).Join(ScaleXTo(*dialog, 1, .067f));
    bubble.Append(ScaleXTo(*dialog, 1.02f, .2f));
    bubble.Join(FadeTo(*describe_show, 1, .267f)).Join(MoveText(motion.textRest, .267f));
    bubble.Append(ScaleXTo(*dialog, 1, .233f)).Call([this] { ShowReply(); });
    backgroundEnter = bubble.SetUnscaled();
}

void NoviceGuideBubble::ShowReply() {
    // Kinds without a reply button share the same sequence and end here.
    if (!forwardButton) return;
    SceneObject& reply = forwardButton->Owner();
    reply.SetActive(true);
    reply.transform.SetLocalScale({.5f, .5f, .5f});
    Sequence(&reply).Append(ScaleTo(reply, 1.2f, .1f)).Append(ScaleTo(reply, 1, .2f)).SetUnscaled();
}

void NoviceGuideBubble::PlayHideAnimation() {
    const Motion& motion = GetMotion();
    StopAnimations();

    Sequence bubble(&Owner());
    // A short swell to 1.02 comes before the fold, which takes the background and the words with
    // it.
    bubble.Append(ScaleXTo(*dialog, 1.02f, .167f)).Join(MoveText(motion.textLeave, .167f));
    bubble.Append(ScaleXTo(*dialog, motion.folded, .1f));
    bubble.Join(FadeTo(*background, 0, .1f)).Join(FadeTo(*describe_show, 0, .1f));
    backgroundQuit = bubble.SetUnscaled();

    Sequence portrait(&Owner());
    // The portrait starts .167 s after the bubble and takes .167 + .167 + .1 = .434 s, while the
    // bubble needs .267. That is why Deactivate hangs on this sequence: on the other it would cut
    // the portrait off. The light's fade, .167 + .267, ends at the same moment.
    portrait.Wait(.167f).Append(MoveNpc(motion.npcLeave, .167f)).Append(MoveNpc(NpcAway(), .1f));
    portrait.Call([this] { Deactivate(); });
    if (light) portrait.Insert(.167f, FadeTo(*light, 0, .267f));
    npcQuit = portrait.SetUnscaled();
}

}
