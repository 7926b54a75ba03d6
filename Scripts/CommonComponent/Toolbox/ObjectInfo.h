#pragma once

#include "Engine/Drawing/Sprite.h"

#include <string>

namespace Game {

// How a resource is shown: its name, picture and rarity. Anything else is an unknown object.
struct ObjectInfo {
    int Id = 0;
    int Describe = 0;  // text id
    int Rarity = 1;
    std::string Name, RarityString;
    Engine::Ref<Engine::Sprite> icon;
    bool IsSupplies = false, IsMonster = false;

    // Made at the first call for this id and kept.
    static const ObjectInfo& Of(int id);
    // The picture goes by what the object is, whatever `icon` holds; a monster has an avatar and one for the map.
    Engine::Sprite* GetObjectIcon(bool showAvatar) const;
};

}
