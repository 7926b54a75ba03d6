/*
 * Writes the group's index, as given and without an offset, into the item's label.
 */
#include "Scripts/CommonComponent/MapEditorGroupItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"

namespace Game {

REGISTER_COMPONENT(MapEditorGroupItem)

void MapEditorGroupItem::Init(int index) { tipText->SetText(std::to_string(index)); }

}
