/*
 * Registers the model, which takes MaxAdCount from constant 614 whenever the game data are
 * initialized.
 */
#include "Scripts/Game/PlayerData/HeroRecruitmentModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "Scripts/Game/Util/ConstValue.h"

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(HeroRecruitmentModel)

void HeroRecruitmentModel::InitializeGameData() { MaxAdCount = ConstValue(614); }

}
