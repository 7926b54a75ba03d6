/*
 * Flattens an object's tree into a list, each parent before its children, and searches it by name.
 * The list is a snapshot: objects added later are not found.
 */
#include "OrbFramework/Module/UIMgr/Toolbox/BindProperty.h"

#include <algorithm>

using namespace Engine;

namespace OrbFramework {

static void Collect(SceneObject& object, bool includeInactive, std::vector<SceneObject*>& list) {
    list.push_back(&object);
    // An inactive child is skipped with its whole branch; the starting object is listed
    // regardless.
    for (int i = 0; i < object.ChildCount(); i++)
        if (includeInactive || object.Child(i)->IsActiveSelf()) Collect(*object.Child(i), includeInactive, list);
}

CacheSceneObjet::CacheSceneObjet(const Component& parent, bool includeInactive) {
    Collect(parent.Owner(), includeInactive, allChilds);
}

SceneObject* CacheSceneObjet::GetObj(std::string_view name) const {
    auto isSame = [](unsigned char a, unsigned char b) { return std::toupper(a) == std::toupper(b); };
    for (SceneObject* child : allChilds)
        if (std::equal(child->Name().begin(), child->Name().end(), name.begin(), name.end(), isSame)) return child;
    return nullptr;
}

}
