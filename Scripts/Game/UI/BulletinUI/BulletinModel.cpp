/*
 * Registers the announcement model, whose whole content is in its header.
 */
#include "Scripts/Game/UI/BulletinUI/BulletinModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"

namespace Game {

REGISTER_MODEL(BulletinModel)

}
