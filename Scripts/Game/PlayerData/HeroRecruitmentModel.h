#pragma once

#include "OrbFramework/Module/ModelMgr/IModel.h"

namespace Game {

// What limits the ways to a new recruitment board.
class HeroRecruitmentModel : public OrbFramework::IModel {
public:
    void InitializeGameData() override;

    static inline int MaxAdCount = 0;  // boards for watching an advert
};

}
