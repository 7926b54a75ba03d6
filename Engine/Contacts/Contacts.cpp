/*
 * Finds in each step what the triggers touch and tells them how that differs from the step before.
 * Active colliders stand in one of two lists, triggers or targets; Find pairs them into a sorted
 * list of contacts. Run compares that list with the last one to get exits, entries and stays. A
 * contact is known by the lives of its two colliders, so one that was switched off and on again
 * counts as new.
 */
#include "Engine/Contacts/Contacts.h"

#include "Engine/Contacts/Body.h"
#include "Engine/Contacts/Collider.h"
#include "Engine/Core/Log.h"
#include "Engine/Scene/SceneObject.h"

#include <algorithm>
#include <iterator>

namespace Engine {

namespace {

struct Contact {
    uint64_t triggerLife, otherLife;
    Ref<Collider> trigger, other;
    bool operator<(const Contact& contact) const {
        return triggerLife != contact.triggerLife ? triggerLife < contact.triggerLife : otherLife < contact.otherLife;
    }
};

// What can be touched, as it stands in this step.
struct Target {
    Rect bounds;
    Collider* collider;
    uint32_t layerBit;
};

}

struct Contacts::State {
    std::vector<Collider*> triggers;
    std::vector<Target> targets;  // by their lower edge; stays nearly sorted from step to step
    std::vector<Contact> touching, before, toTell;
    uint64_t lastLife = 0;

    void Find();
    void SortTargets();
    // Raises the event for each contact in the list `toTell`, and empties it.
    void Tell(Event<Collider&> Collider::*event);
};

Contacts::State& Contacts::Get() {
    // Never freed, so colliders that go while the program ends can still call Remove.
    static State& state = *new State;
    return state;
}

void Contacts::Add(Collider& collider) {
    State& state = Get();
    // Counts from 1; 0 marks a collider that is not active.
    collider.life = ++state.lastLife;
    // Otherwise a fast trigger would sweep here from where it stood before it was switched off.
    collider.way.points.clear();
    if (collider.isTrigger)
        state.triggers.push_back(&collider);
    else
        state.targets.push_back({{}, &collider, 0});
}

void Contacts::Remove(Collider& collider) {
    State& state = Get();
    // No contact holds life 0, so Tell drops what is still waiting for this trigger.
    collider.life = 0;
    std::erase(state.triggers, &collider);
    std::erase_if(state.targets, [&](const Target& target) { return target.collider == &collider; });
}

void Contacts::Run() {
    State& state = Get();
    Body::MoveAll();
    std::swap(state.before, state.touching);
    state.Find();
    auto toTell = std::back_inserter(state.toTell);
    // Both lists must be sorted, which Find sees to. With A, B before and B, C now, A exits, C
    // enters and B stays.
    std::ranges::set_difference(state.before, state.touching, toTell, std::less());
    state.Tell(&Collider::Event_Exit);
    std::ranges::set_difference(state.touching, state.before, toTell, std::less());
    state.Tell(&Collider::Event_Enter);
    std::ranges::set_intersection(state.touching, state.before, toTell, std::less());
    state.Tell(&Collider::Event_Stay);
}

void Contacts::State::Find() {
    touching.clear();
    SortTargets();
    // The list is sorted by lower edge only, so the search starts lower by the tallest height.
    // With reach.y 10 and tallest 4 it starts at 6: a target at 5 ends at 9 or below.
    float tallest = 0;
    for (const Target& target : targets) tallest = std::max(tallest, target.bounds.height);
    for (Collider* trigger : triggers) {
        trigger->Follow();
        const Rect& reach = trigger->reach;
        auto target = std::lower_bound(targets.begin(), targets.end(), reach.y - tallest,
                                       [](const Target& a, float edge) { return a.bounds.y < edge; });
        for (; target != targets.end() && target->bounds.y <= reach.y + reach.height; ++target)
            if (target->bounds.Overlaps(reach) && target->layerBit & trigger->layerMask &&
                trigger->Touches(*target->collider))
                touching.push_back({trigger->life, target->collider->life, trigger, target->collider});
    }
    std::sort(touching.begin(), touching.end());
}

void Contacts::State::SortTargets() {
    for (Target& target : targets) {
        // Called for its effect: it brings the collider's bounds up to date before they are
        // copied.
        target.collider->GetOutline();
        target.bounds = target.collider->bounds;
        // The mask keeps the shift below 32, the width of the bit set.
        target.layerBit = 1u << (target.collider->Owner().Layer() & 31);
    }
    // An insertion sort takes close to one pass when the order has hardly changed since the last
    // step.
    for (size_t i = 1; i < targets.size(); i++)
        for (size_t j = i; j > 0 && targets[j].bounds.y < targets[j - 1].bounds.y; j--)
            std::swap(targets[j], targets[j - 1]);
}

// Handlers may switch, move and destroy whatever they like.
void Contacts::State::Tell(Event<Collider&> Collider::*event) {
    for (const Contact& contact : toTell) {
        Collider *trigger = contact.trigger.Get(), *other = contact.other.Get();
        // An earlier handler may have destroyed either collider or switched the trigger. The
        // other's life isn't compared: an exit still tells of one that was switched off.
        if (!trigger || !other || trigger->life != contact.triggerLife || (trigger->*event).Empty()) continue;
        // A handler that throws is logged, and the remaining contacts are still told.
        Guarded("contact", [&] { (trigger->*event).Raise(*other); });
    }
    toTell.clear();
}

}
