/*
 * Looks up an id in the handbook and shows the sprite named in its row. An id without a row is
 * logged, and the picture stays as it was.
 */
#include "Scripts/CommonComponent/Toolbox/TaskItemTip.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

namespace Game {

REGISTER_COMPONENT(TaskItemTip)

void TaskItemTip::SetData(int id) {
    itemId = id;
    const auto* row = OrbFramework::TableDataMgr::GetSingle<OrbFramework::HandbookTableData>(id);
    if (!row) return OrbFramework::Debug::LogE([id] { return OrbFramework::Format("the handbook has no {0}", id); });
    auto* sprite = SpriteAtlasMgr::LoadSprite(row->imageName, row->atlasName);
    itemImage->SetSprite(sprite);
    constexpr float width = 50;
    Engine::Transform& place = itemImage->GetTransform();
    // The height keeps the sprite's proportions at a width of 50: a sprite of 100 by 80 gets 80 /
    // 100 * 50 = 40.
    place.SetSize({place.Size().x, sprite->Size().y / sprite->Size().x * width});
}

}
