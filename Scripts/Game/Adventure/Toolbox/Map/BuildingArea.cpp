/*
 * Shows at most one of four area sprites, picked by exact size. A size without a sprite, such as 4
 * by 1, shows none.
 */
#include "Scripts/Game/Adventure/Toolbox/Map/BuildingArea.h"

#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/Register.h"

namespace Game {

REGISTER_COMPONENT(BuildingArea)

void BuildingArea::Init(int x, int y, bool isObstacle) {
    area1x1->SetEnabled(!isObstacle && x == 1 && y == 1);
    area2x2->SetEnabled(!isObstacle && x == 2 && y == 2);
    area1x4->SetEnabled(!isObstacle && x == 1 && y == 4);
    area4x4->SetEnabled(!isObstacle && x == 4 && y == 4);
}

}
