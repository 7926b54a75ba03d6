#pragma once

#include "Engine/Contacts/Outline.h"
#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

namespace Engine {

// A shape in the world that moves, turns and scales with its object. A trigger tells which other colliders touch it;
// triggers don't notice each other.
class Collider : public Component {
public:
    static constexpr uint32_t allLayers = ~0u;  // a bit per layer index

    // On triggers. Raised after a fixed step (see Contacts), also to components that are switched off. Whoever is
    // switched off, or its object, leaves with the next step and enters anew when it comes back. A trigger that is
    // switched off forgets whom it touched.
    Event<Collider&> Event_Enter, Event_Stay, Event_Exit;

    void SetTrigger(bool value);
    // Layers of the objects that a trigger notices.
    void SetLayerMask(uint32_t value) { layerMask = value; }
    // Whether it also notices what it has passed since the last step: for what flies, not for what jumps.
    void SetFast(bool value) { isFast = value; }

    // In the world, as the object stands now.
    const Outline& GetOutline();

    void OnEnabled() override;
    void OnDisabled() override;

protected:
    // In the object's own space.
    virtual Outline Shape() const = 0;
    template <class T>
    void Change(T& field, const T& value) {
        field = value;
        isShaped = false;
    }

private:
    friend class Contacts;
    void Trace(const Matrix& matrix);
    // Takes up where it stands in this step, and its way from the last one.
    void Follow();
    bool Touches(const Collider& other) const { return outline.Touches(other.outline) || way.Touches(other.outline); }

    bool isTrigger = false;
    bool isFast = false;
    uint32_t layerMask = allLayers;
    BOOST_DESCRIBE_CLASS(Collider, (Component), (), (), (isTrigger, isFast, layerMask))

    uint64_t life = 0;  // another one for each time it is active
    bool isShaped = false;
    Matrix placement;
    Outline shape, outline;
    Rect bounds;  // of the outline
    Outline way;  // of a fast one: from the middle to the middle
    Rect reach;   // of both
};

}
