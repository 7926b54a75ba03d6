#pragma once

#include "OrbFramework/Module/ModelMgr/IModel.h"

namespace Game {

// Opens the offers that come by themselves: pushed gifts at the first sight of the home screen, a hero or a top-up
// after a lost battle, the month card for who watches adverts.
class Offers : public OrbFramework::IModel {
public:
    void Initialize() override;
};

}
