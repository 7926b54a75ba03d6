/*
 * Runs tweens and sequences on a scene object in fixed frames and compares its position, its scale
 * and the callbacks with what the elapsed time demands. Most moves are linear, so a position can
 * be worked out from the time: 10 units in 1 s are 5 after half a second. Loops, delays, killing
 * and time scale are checked the same way.
 */
#include "Engine/Animation/Tween.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Scene.h"
#include "Support/EngineTest.h"

using namespace Engine;

class TweenTest : public EngineTest {
public:
    SceneObject* object = Scene::Create("object");
    float X() const { return object->transform.LocalPosition().x; }
};

TEST_F(TweenTest, MovesToItsEndAndSaysSo) {
    int completed = 0;
    MoveLocalXTo(*object, 10, 1).SetEase(Ease::Linear).SetDelay(.5f).OnComplete([&] { completed++; });
    // Half of this second is the delay, so the move is half done. It ends at 1.5 s, inside the
    // next run.
    Run(1, .1f);
    EXPECT_NEAR(X(), 5, .01);
    EXPECT_TRUE(Tweens::IsAnimated(*object));
    Run(.6, .1f);
    EXPECT_EQ(X(), 10);
    EXPECT_EQ(completed, 1);
    EXPECT_FALSE(Tweens::IsAnimated(*object));
}

TEST_F(TweenTest, KilledStopsWithoutCompletion) {
    int completed = 0;
    Tween tween = MoveLocalXTo(*object, 10, 1).SetEase(Ease::Linear).OnComplete([&] { completed++; });
    Run(.5, .1f);
    Tweens::KillAll(*object);
    Run(1, .1f);
    EXPECT_NEAR(X(), 5, .01);
    EXPECT_FALSE(tween.IsPlaying());
    tween = MoveLocalXTo(*object, 20, 1).OnComplete([&] { completed++; });
    tween.Complete();
    // Complete jumps to the end without a frame and calls the callback; the killed tween never
    // called its own, hence a count of 1.
    EXPECT_EQ(X(), 20);
    EXPECT_EQ(completed, 1);
}

TEST_F(TweenTest, LoopsBackAndForth) {
    MoveLocalXTo(*object, 10, 1).SetEase(Ease::Linear).SetLoops(-1, LoopKind::Yoyo);
    // At 1.5 s the second pass is halfway back, at 2.5 s the third is halfway forth, and at 3 s it
    // reaches the end.
    Run(1.5, .1f);
    EXPECT_NEAR(X(), 5, .01);
    Run(1, .1f);
    EXPECT_NEAR(X(), 5, .01);
    Run(.5, .1f);
    EXPECT_NEAR(X(), 10, .01);
}

TEST_F(TweenTest, LongFramesLeaveNoLoopOut) {
    int passes = 0;
    // Five waits of 0.019 s take 0.095 s and fit into one frame of 0.1 s; a sixth would end at
    // 0.114 s. So the endless beat also adds exactly 5.
    auto beat = [&](int loops) { return Sequence().Wait(.019f).Call([&] { passes++; }).SetLoops(loops); };
    beat(5);
    RunFrame(.1f);
    EXPECT_EQ(passes, 5);
    beat(-1);
    RunFrame(.1f);
    EXPECT_EQ(passes, 10);
}

TEST_F(TweenTest, SequencesKeepTheirOrder) {
    std::string order;
    Sequence()
        .Call([&] { order += "a"; })
        .Append(MoveLocalXTo(*object, 10, .3f).SetEase(Ease::Linear).OnComplete([&] { order += "b"; }))
        .Join(MoveLocalYTo(*object, 4, .2f))
        .Wait(.2f)
        .Append(ScaleTo(*object, 2.f, .1f))
        .Call([&] { order += "c"; })
        .OnComplete([&] { order += "d"; });
    // Both moves start together and end by 0.3 s, the wait lasts until 0.5 s and the scaling until
    // 0.6 s. At 0.4 s the scale is therefore still untouched.
    Run(.4, .1f);
    EXPECT_EQ(order, "ab");
    EXPECT_EQ(object->transform.LocalPosition(), (Vector3{10, 4, 0}));
    EXPECT_EQ(object->transform.LocalScale().x, 1);
    Run(.3, .1f);
    EXPECT_EQ(order, "abcd");
    EXPECT_EQ(object->transform.LocalScale().x, 2);
}

TEST_F(TweenTest, SequencesRepeatAllTheirParts) {
    int passes = 0;
    auto there = [&] {
        return Sequence()
            .Append(MoveLocalXTo(*object, 10, 1).SetEase(Ease::Linear))
            .Append(MoveLocalXTo(*object, 20, 1).SetEase(Ease::Linear))
            .Call([&] { passes++; });
    };
    Tween running = there().SetLoops(-1);
    Run(2.5, .1f);
    // A pass takes 2 s, so this is 0.5 s into the second one. X is 5 because the first move starts
    // from 0 again, not from the 20 where the pass ended.
    EXPECT_NEAR(X(), 5, .01);
    EXPECT_EQ(passes, 1);
    Run(2, .1f);
    EXPECT_NEAR(X(), 5, .01);
    EXPECT_EQ(passes, 2);

    // The old sequence must stop before the position is reset, or both would move the same object.
    running.Kill();
    object->transform.SetLocalPosition({});
    there().SetLoops(-1, LoopKind::Yoyo);
    // After 2 s forth and 1.5 s back, the sequence stands where it was at 0.5 s, inside its first
    // move.
    Run(3.5, .1f);
    EXPECT_NEAR(X(), 5, .01);
}

TEST_F(TweenTest, FollowsItsClockAndItsTarget) {
    Time::SetScale(0);
    MoveLocalXTo(*object, 10, 1).SetUnscaled();
    SceneObject* other = Scene::Create("other");
    MoveLocalXTo(*other, 10, 1);
    Run(1.1, .1f);
    EXPECT_EQ(X(), 10);
    EXPECT_EQ(other->transform.LocalPosition().x, 0);
    Time::SetScale(1);
    int updates = 0;
    MoveLocalXTo(*other, 10, 1).OnUpdate([&] { updates++; });
    Scene::DestroyNow(other);
    Run(.5, .1f);
    // The target went before the first frame, so its tween never reports an update.
    EXPECT_EQ(updates, 0);
}
