#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Math.h"
#include "Scripts/CommonComponent/TipFly/TipFlyType.h"

#include <cstdint>
#include <string_view>

namespace Engine {
class CanvasGroup;
class Label;
}

namespace OrbFramework {
struct Article;
}

namespace Game {

class FirstLevelTip;
struct TipFlyMessage;

// The small animations that all screens share: toasts, rewards that fly to their bar, and ready-made tweens.
class AnimMgr {
public:
    using SceneObject = Engine::SceneObject;
    using Action = std::function<void()>;

    // Empties the screen of all that comes and goes: toasts, flying icons, amounts, effects that end by themselves.
    static void Clear();

    // ---- short messages ----

    // The standard toast, behind GameLink::ShowToast. The one before it leaves at once.
    static void ShowThirdLevelTip(std::string_view text);
    static void ShowThirdLevelTip(std::string_view text, Engine::Vector3 worldPosition);
    // The battle score counts from the old to the new one.
    static void ShowThirdLevelTip_Power(int64_t oldScore, int64_t newScore);
    // Says that there is no room for more of this resource; once in three seconds.
    static void ShowPackageFullTip(int itemType);
    // A line that stays for five seconds.
    static void ShowSecondLevelTip(std::string_view text);
    static Engine::Sequence PlayFirstLevelTipAnimation(FirstLevelTip& tip, Action onEnd);

    // ---- rewards ----

    // Icons fly to the reward's target (see RewardTargets); none for rewards without one. A start far outside the
    // screen stands for its middle.
    static void AddRewardDataAnimation(const OrbFramework::Article& reward, Engine::Vector3 start, TipFlyType type);
    // One group of icons with their amount, from the map.
    static void PlayTipFlyAnimationAndSuppliesChange(const OrbFramework::Article& reward, Engine::Vector3 start,
                                                     bool showNumber);
    // The same for what lies on the map as an object.
    static void PlayTipObjectFlyAnimationAndSuppliesChange(const OrbFramework::Article& reward, Engine::Vector3 start);
    // One group of lights with their amount; only for experience, and only at home.
    static void AddRewardDataAnimation_MergeScene(const OrbFramework::Article& reward, Engine::Vector3 start,
                                                  TipFlyType type);
    // What happens when one of them lands: the end action for other flights of resources.
    static void TipFlyAnimeCompleteCallBack(const TipFlyMessage& flight);
    // Only at home.
    static void CheckShuouldShakeBag();

    // ---- speech bubbles: a new animation stops the one that runs on the same bubble ----

    static Engine::Sequence PlayDialogAnimation_Show(SceneObject& dialog);
    static Engine::Sequence PlayDialogAnimation_Hide(SceneObject& dialog);
    // Shows it for a moment.
    static Engine::Sequence PlayDialogAnimation_All(SceneObject& dialog);

    // ---- ready-made tweens; endless ones give none while another runs on the object ----

    static Engine::Tween PlayNumberAnimation(Engine::Label& label, int start, int end, float seconds);
    static Engine::Sequence PlayButtonShakeAnimation(SceneObject& button);
    // Ended by Clear, which runs the action at once.
    static Engine::Tween GlideWait(float seconds, Action onEnd);
    // Runs through again and again, from start to end.
    static Engine::Sequence PlayStreamerAnimation(SceneObject& streamer, float startX, float endX, float seconds,
                                                  float delay);
    static Engine::Tween PlayShakeAnimation(SceneObject& object, float seconds, Engine::Vector2 strength, int vibrato,
                                            int loops);
    static Engine::Tween PlayBreathAnimation(SceneObject& object, float strength, float seconds);
    // In place of whatever runs on the object.
    static Engine::Tween PlayBreathAnimation(SceneObject& object, float start, float end, float seconds);
    static Engine::Tween PlayFloatingAnimation(SceneObject& object, float startY, float distance, float seconds);
    // Springs up after `start` seconds; the later the higher its place, so that a row of goods is dealt one by one.
    static Engine::Tween PlayDealAnimation(SceneObject& object, size_t place, float start = .1f);
    // Turns a card over.
    static Engine::Sequence TurnUpAnime(Engine::CanvasGroup& shown, Engine::CanvasGroup& hidden,
                                        SceneObject& background);

    // ---- the clouds between two scenes; all touches are blocked while they are there ----

    // The action runs when they cover the screen. The flag lets them come from the lower left.
    static void PlaySceneSwitchCloudEnterAnimation(Action onCovered, bool fromLowerLeft = false);
    static void PlaySceneSwitchCloudExitAnimation();
    static bool IsPlayingSceneSwitchAnimation();
    // As soon as they are gone, before anybody can touch the screen; at once when there are none.
    static void RunAfterSceneSwitchAnimation(Action action);

private:
    static void ClearAnimation();
};

}
