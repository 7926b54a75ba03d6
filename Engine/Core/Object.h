#pragma once

#include <compare>
#include <cstdint>

namespace Engine {

class Object;
namespace Detail {
Object* CopyOf(const Object* original);
}

// Names an object for ever: a slot is used again, its generation is not.
struct ObjectId {
    uint32_t slot = 0;
    uint32_t generation = 0;
    auto operator<=>(const ObjectId&) const = default;
};

// Base of all that a Ref can point to: scene objects, components, assets. Main thread only.
class Object {
public:
    Object();
    virtual ~Object();
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;

    ObjectId Id() const { return id; }
    static Object* Find(ObjectId id) {
        return slots[id.slot].generation == id.generation ? slots[id.slot].object : nullptr;
    }

private:
    struct Slot {
        Object* object = nullptr;
        uint32_t generation = 0;
        uint32_t nextFree = 0;
    };
    static Slot noSlot;  // slot 0: what an empty reference finds
    static Slot* slots;

    friend struct SlotTable;
    friend class Scene;
    friend Object* Detail::CopyOf(const Object*);
    // From now on references to it read as absent; its memory may live a little longer.
    void Forget();

    ObjectId id;
    mutable Object* copy = nullptr;  // while a tree is being copied
};

}
