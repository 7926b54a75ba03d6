/*
 * Gives each Object a slot in a growing table and takes it back on Forget or destruction. Free
 * slots are chained through nextFree; index 0 ends the chain and is never handed out.
 */
#include "Engine/Core/Object.h"

#include <vector>

namespace Engine {

Object::Slot Object::noSlot;
Object::Slot* Object::slots = &Object::noSlot;

// Never freed: objects may outlive every static of the program.
struct SlotTable {
    std::vector<Object::Slot> slots{Object::Slot{}};
    uint32_t firstFree = 0;

    static SlotTable& Get() {
        static SlotTable& table = *new SlotTable;
        return table;
    }

    ObjectId Take(Object* object) {
        if (firstFree == 0) {
            slots.push_back({nullptr, 1, 0});
            // push_back may have moved the array that Object::Find reads through this pointer.
            Object::slots = slots.data();
            firstFree = static_cast<uint32_t>(slots.size() - 1);
        }
        uint32_t index = firstFree;
        firstFree = slots[index].nextFree;
        slots[index].object = object;
        return {index, slots[index].generation};
    }

    void Give(ObjectId id) {
        auto& slot = slots[id.slot];
        slot.object = nullptr;
        // Ids given out earlier stop matching, even after the slot is taken again.
        slot.generation++;
        slot.nextFree = firstFree;
        firstFree = id.slot;
    }
};

Object::Object() : id(SlotTable::Get().Take(this)) {}

Object::~Object() { Forget(); }

void Object::Forget() {
    if (id.slot == 0) return;
    SlotTable::Get().Give(id);
    id = {};
}

}
