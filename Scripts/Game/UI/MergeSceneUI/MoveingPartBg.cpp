#include "Scripts/Game/UI/MergeSceneUI/MoveingPartBg.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"

namespace Game {

REGISTER_COMPONENT(MoveingPartBg)

void MoveingPartBg::ChangeBgImage() {
    const auto* level = ChapterModel::CurrentLevel();
    if (!level) return;
    std::string name = OrbFramework::Format("ChapterMap_{0}", level->chapter);
    if (name == bgName) return;
    bgName = name;
    bgImage->SetSprite(OrbFramework::ResMgr::Load<Engine::Sprite>(name));
    std::string sideName = OrbFramework::Format("ChapterSide_{0}", level->chapter);
    for (auto& image : sideImage) image->SetSprite(OrbFramework::ResMgr::Load<Engine::Sprite>(sideName));
}

}
