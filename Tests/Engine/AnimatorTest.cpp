/*
 * Checks that an Animator turns triggers, booleans and integers into tweens, as the motions in its
 * template describe them. The tests set a state, run frames of .1 seconds and then read the
 * transforms, or ask Tweens whether something still moves.
 */
#include "Engine/Animation/Animator.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Support/EngineTest.h"

using namespace Engine;

TEST_F(EngineTest, AnimatorMovesPartsByItsStates) {
    // A state is a trigger's name, a boolean that became true, one with ! that became false, or an
    // integer's name with its value. A motion without a target moves the animator's own object.
    auto content = Template::Parse(R"({"name": "box", "Animator": {"motions": [
        {"state": "add", "target": "icon", "property": "Scale", "from": 2, "to": 1, "seconds": 0.5},
        {"state": "Shake", "property": "Angle", "to": 10, "seconds": 0.1, "loops": -1, "yoyo": true},
        {"state": "!Shake", "property": "Angle", "to": 0, "seconds": 0.1},
        {"state": "drop 3", "target": "icon", "property": "X", "to": 30, "seconds": 0.1}]},
        "children": [{"name": "icon"}]})",
                                   "box");
    auto* animator = Scene::Instantiate(content->Root())->Get<Animator>();
    Transform& box = animator->GetTransform();
    Transform& icon = animator->Owner().Child(0)->transform;

    animator->SetTrigger("add");
    // The starting value applies at once, without waiting for a frame.
    EXPECT_EQ(icon.LocalScale().x, 2);
    animator->SetTrigger("full");  // not described: moves nothing, stops nothing
    Run(.6, .1f);
    EXPECT_EQ(icon.LocalScale().x, 1);

    // It was false already, so this is no change and must not start the motion of !Shake.
    animator->SetBool("Shake", false);
    EXPECT_FALSE(Tweens::IsAnimated(animator->Owner()));
    animator->SetBool("Shake", true);
    Run(.5, .1f);
    // One swing takes .1 seconds, but loops of -1 never end by themselves.
    EXPECT_TRUE(Tweens::IsAnimated(animator->Owner()));
    // Has to stop the endless swing as well as start the way back to 0, or the two would pull at
    // the same angle.
    animator->SetBool("Shake", false);
    Run(.3, .1f);
    EXPECT_NEAR(box.LocalEulerAngles().z, 0, 1e-4);
    EXPECT_FALSE(Tweens::IsAnimated(animator->Owner()));

    animator->Owner().SetActive(false);
    animator->SetInteger("drop", 3);
    Run(.2, .1f);
    EXPECT_EQ(icon.AnchoredPosition().x, 30) << "switched off, it is where it belongs when it shows again";
}

TEST_F(EngineTest, AnimatorSwaysWhatIsShown) {
    // The first motion has no state: it runs for as long as the object is shown.
    auto content = Template::Parse(R"({"name": "lantern", "Animator": {"motions": [
        {"property": "Angle", "from": -4, "to": 4, "seconds": 1, "loops": -1, "yoyo": true, "ease": "Linear"},
        {"state": "add", "property": "Scale", "from": 2, "to": 1, "seconds": 0.5}]}})",
                                   "lantern");
    SceneObject* rope = Scene::Create("rope");
    rope->transform.SetAngle(30);
    SceneObject* lantern = Scene::Instantiate(content->Root(), rope);
    // Plays on the scale and must leave the swaying of the angle alone.
    lantern->Get<Animator>()->SetTrigger("add");
    Run(.6, .1f);
    Time::SetScale(0);
    Run(.9, .1f);
    // The sway ignores the time scale, so 1.5 seconds have passed: one from -4 to 4 and half of
    // the way back, which is 0. Added to the rope's 30, that gives 30.
    EXPECT_NEAR(lantern->transform.Angle(), 30, 1) << "around where its parent leads it";
    lantern->SetActive(false);
    EXPECT_FALSE(Tweens::IsAnimated(*lantern)) << "hidden, it costs nothing";
}
