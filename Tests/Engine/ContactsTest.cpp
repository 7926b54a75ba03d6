/*
 * Plays small scenes of colliders and compares what a trigger was told in each fixed step with an
 * expected text. A test places shapes, changes them between steps and calls Step, which empties
 * the record, runs one frame and returns what the handlers wrote. Changes made between steps show
 * only in the next Step, so the order of calls is part of each test. Bodies are checked by their
 * position instead of by the record.
 */
#include "Engine/Contacts/Body.h"
#include "Engine/Contacts/BoxCollider.h"
#include "Engine/Contacts/CapsuleCollider.h"
#include "Engine/Contacts/CircleCollider.h"
#include "Engine/Contacts/PolygonCollider.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Scene.h"
#include "Support/EngineTest.h"

using namespace Engine;

// One trigger, and what it tells: "+name" for an entry, "-name" for an exit, "=name" for a stay.
class ContactsTest : public EngineTest {
public:
    template <class Shape = CircleCollider>
    Shape* Add(const char* name, Vector2 place) {
        SceneObject* object = Scene::Create(name);
        object->transform.SetPosition(place);
        return object->Add<Shape>();
    }
    // The handlers write into the fixture's record through the captured this. They are added
    // first, so the tests' own handlers come after them in the list. Stays are not recorded here;
    // a test that wants them adds its own handler.
    template <class Shape = CircleCollider>
    Shape* AddTrigger(Vector2 place) {
        Shape* trigger = Add<Shape>("trigger", place);
        trigger->SetTrigger(true);
        auto note = [this](const char* sign) {
            return [this, sign](Collider& other) { told += sign + other.Owner().Name() + " "; };
        };
        trigger->Event_Enter.Add(note("+"));
        trigger->Event_Exit.Add(note("-"));
        return trigger;
    }
    std::string Step() {
        told.clear();
        // The small extra keeps rounding from leaving the frame just short of a fixed step.
        RunFrame(Time::FixedDelta() + 1e-5f);
        return told;
    }
    std::string told;
};

TEST_F(ContactsTest, TellEntriesAndExitsInTheStepOnly) {
    Collider *trigger = AddTrigger({0, 0}), *unit = Add("unit", {5, 0});
    Add("far", {50, 0});
    EXPECT_EQ(Step(), "");
    // The result fits circles of radius .5: centres .9 apart touch, centres 5 apart don't.
    unit->GetTransform().SetPosition({.9f, 0});
    EXPECT_EQ(told, "");
    EXPECT_EQ(Step(), "+unit ");
    int stays = 0;
    trigger->Event_Stay.Add([&](Collider&) { stays++; });
    EXPECT_EQ(Step(), "") << "lying still it stays";
    EXPECT_EQ(stays, 1);
    trigger->GetTransform().SetPosition({30, 0});
    EXPECT_EQ(Step(), "-unit ");
}

TEST_F(ContactsTest, SwitchingOffIsLeavingAndComingBackIsEnteringAnew) {
    Collider *trigger = AddTrigger({0, 0}), *unit = Add("unit", {0, 0});
    Step();
    unit->SetEnabled(false);
    // The record still holds the entry from the Step before, since only Step clears it.
    EXPECT_EQ(told, "+unit ") << "nothing is told inside the call";
    EXPECT_EQ(Step(), "-unit ");
    unit->SetEnabled(true);
    EXPECT_EQ(Step(), "+unit ");
    unit->Owner().SetActive(false);
    unit->Owner().SetActive(true);
    EXPECT_EQ(Step(), "-unit +unit ") << "another life between two steps, as pooled objects have";
    trigger->Owner().SetActive(false);
    trigger->Owner().SetActive(true);
    // The exit is missing here, unlike after the unit's restart: the trigger forgets its contacts
    // when it is switched off itself.
    EXPECT_EQ(Step(), "+unit ") << "a trigger's new life knows nothing of the last";
    Scene::DestroyNow(&unit->Owner());
    // Destroying the unit ends the contact without an exit, while disabling it told one.
    EXPECT_EQ(Step(), "");
}

TEST_F(ContactsTest, HandlersMaySwitchWhatTheyLike) {
    Collider *trigger = AddTrigger({0, 0}), *first = Add("first", {0, 0}), *second = Add("second", {0, 0});
    // The contacts of a step are settled before the handlers run, so second is still told as
    // entering although it was disabled a moment before. Its exit follows one step later.
    trigger->Event_Enter.Add([&](Collider& other) {
        if (&other == first) second->SetEnabled(false);
    });
    EXPECT_EQ(Step(), "+first +second ") << "they did touch in this step";
    EXPECT_EQ(Step(), "-second ");
    second->SetEnabled(true);
    trigger->Event_Enter.Add([&](Collider& other) { Scene::DestroyNow(&other.Owner()); });
    EXPECT_EQ(Step(), "+second ");
    EXPECT_EQ(Step(), "");
    // The trigger goes off while it is telling the exit of first, so the entry of late, due in the
    // same step, is dropped.
    trigger->Event_Exit.Add([&](Collider&) { trigger->Owner().SetActive(false); });
    first->SetEnabled(false);
    Add("late", {0, 0});
    EXPECT_EQ(Step(), "-first ") << "switched off on the way it hears no more";
}

TEST_F(ContactsTest, TriggersNoticeTheirLayersAndNoTriggers) {
    Collider* trigger = AddTrigger({0, 0});
    Add("trigger2", {0, 0})->SetTrigger(true);
    Add("two", {0, 0})->Owner().SetLayer(2);
    Add("three", {0, 0})->Owner().SetLayer(3);
    // The mask has one bit for each layer: 1 << 3 admits layer 3 and leaves out layer 2, whose bit
    // is 1 << 2.
    trigger->SetLayerMask(1 << 3);
    EXPECT_EQ(Step(), "+three ");
}

TEST_F(ContactsTest, BodiesMoveTogetherAndTheLastCallCounts) {
    Collider* unit = Add("unit", {0, 0});
    Body* body = unit->Owner().Add<Body>();
    // A move only waits for the next step, and a later call replaces it: x is 0 until then and 2
    // afterwards, without a stop at 1.
    body->MoveTo({1, 0});
    body->MoveTo({2, 0});
    EXPECT_EQ(unit->GetTransform().Position().x, 0);
    Step();
    EXPECT_EQ(unit->GetTransform().Position().x, 2);
    // Switching the object off drops the waiting move, so x stays 2 instead of becoming 9.
    body->MoveTo({9, 0});
    unit->Owner().SetActive(false);
    unit->Owner().SetActive(true);
    Step();
    EXPECT_EQ(unit->GetTransform().Position().x, 2) << "a move doesn't reach the object's next life";
}

TEST_F(ContactsTest, FastOnesNoticeWhatTheyPass) {
    Collider* trigger = AddTrigger({0, 0});
    Add("unit", {5, .4f});
    Add("aside", {5, 2});
    Step();
    // The way from 0 to 10 passes the unit at .4, near enough to touch, and the other circle at 2,
    // too far. A trigger that isn't fast is tested only where it stands.
    trigger->GetTransform().SetPosition({10, 0});
    EXPECT_EQ(Step(), "");
    trigger->SetFast(true);
    EXPECT_EQ(Step(), "") << "it counts from now on";
    trigger->GetTransform().SetPosition({0, 0});
    EXPECT_EQ(Step(), "+unit ");
    // The entry came from the path. Standing at 0, the trigger is 5 away from the unit, so the
    // next step ends the contact.
    EXPECT_EQ(Step(), "-unit ");
    trigger->Owner().SetActive(false);
    trigger->GetTransform().SetPosition({10, 0});
    trigger->Owner().SetActive(true);
    EXPECT_EQ(Step(), "") << "a new life begins where it is";
}

TEST_F(ContactsTest, ShapesTouchAsTheyStand) {
    auto* box = AddTrigger<BoxCollider>({0, 0});
    box->SetSize({4, 2});
    Collider* circle = Add("circle", {2.4f, 1.4f});  // near a corner: .57 away
    EXPECT_EQ(Step(), "");
    circle->GetTransform().SetPosition({2.3f, 1.3f});
    EXPECT_EQ(Step(), "+circle ");
    // The box reaches up to y 1, leaving 1.4 to the centre. Turned by 90 degrees it reaches 2,
    // leaving .4, which is within the radius.
    circle->GetTransform().SetPosition({0, 2.4f});
    EXPECT_EQ(Step(), "-circle ");
    box->GetTransform().SetAngle(90);
    EXPECT_EQ(Step(), "+circle ");
    circle->GetTransform().SetPosition({0, 2.6f});
    EXPECT_EQ(Step(), "-circle ");
    // At 2.6 the gap is .6. Doubling the scale doubles the radius to 1, so the circle touches
    // without moving.
    circle->GetTransform().SetLocalScale({2, 2, 2});
    EXPECT_EQ(Step(), "+circle ");
    Scene::DestroyNow(&circle->Owner());

    auto* laser = Add<CapsuleCollider>("laser", {4, 0});
    // The turned box ends at x 1. A length of 5.8 begins at 4 - 2.9 = 1.1 and misses it; 6.2
    // begins at .9 and touches.
    laser->SetSize({5.8f, 1});
    EXPECT_EQ(Step(), "");
    laser->SetSize({6.2f, 1});
    EXPECT_EQ(Step(), "+laser ");
    Scene::DestroyNow(&laser->Owner());

    auto* hollow = Add<PolygonCollider>("hollow", {0, 0});
    hollow->SetPoints({{-5, -5}, {5, -5}, {5, 5}, {4, 5}, {4, -4}, {-4, -4}, {-4, 5}, {-5, 5}});
    EXPECT_EQ(Step(), "") << "the box stands in the hollow";
    // Turned, the new length runs from y -4.5 to 4.5 and crosses the hollow's floor at -4. Filling
    // the outline's outer bounds would have reported a touch before.
    box->SetSize({9, 2});
    EXPECT_EQ(Step(), "+hollow ");
}
