/*
 * Shows a countdown as digit sprites on one image, which swells and shrinks once per digit.
 */
#include "Scripts/Game/UI/MergeSceneUI/ChallengeCountDownItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

namespace Game {

REGISTER_COMPONENT(ChallengeCountDownItem)

void ChallengeCountDownItem::ShowDigit(int digit) {
    imgCount->SetSprite(
        SpriteAtlasMgr::LoadSprite(OrbFramework::Format("Challenge_icon_countDown{0}", digit), "TransmitTrial"));
}

void ChallengeCountDownItem::InitCountDown() {
    imgCount->GetTransform().SetLocalScale({1, 1, 1});
    ShowDigit(3);
}

void ChallengeCountDownItem::StartCountDownAnim(int currentCount) {
    // Each following digit comes through here again, so the maximum keeps the first one: after 3,
    // max(3, 2) is still 3.
    maxCount = std::max(maxCount, currentCount);
    ShowDigit(currentCount);
    Owner().SetActive(true);
    // A start during a running count drops the old sequence, so that two don't scale the same
    // image.
    sequence.Kill();
    auto scale = [this](float size, float seconds) {
        return ScaleTo(imgCount->Owner(), size, seconds).SetEase(Engine::Ease::Linear);
    };
    // .3 + .3 + .4 makes one second for a digit, ending at normal size.
    sequence = Engine::Sequence(&Owner()).Append(scale(1.2f, .3f)).Append(scale(.8f, .3f)).Append(scale(1, .4f));
    sequence.OnComplete([this, currentCount] {
        if (currentCount > 1) return StartCountDownAnim(currentCount - 1);
        Owner().SetActive(false);
    });
}

void ChallengeCountDownItem::StopCountDown() {
    if (!sequence.IsPlaying()) return;
    sequence.Kill();
    ShowDigit(std::exchange(maxCount, 0));
}

}
