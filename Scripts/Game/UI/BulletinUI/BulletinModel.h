#pragma once

#include "OrbFramework/Module/ModelMgr/IModel.h"

namespace Game {

// The kinds of announcements.
class BulletinModel : public OrbFramework::IModel {
public:
    // The first three are a short message, the others a board with a tab for each notice.
    enum class BulletinType {
        Buttletin_1,
        Buttletin_2,
        Buttletin_3,
        Buttletin_4,
        Buttletin_5,
        Buttletin_6,
        Buttletin_7,
        Buttletin_8
    };
    static bool IsSmall(BulletinType type) { return type < BulletinType::Buttletin_4; }
};

}
