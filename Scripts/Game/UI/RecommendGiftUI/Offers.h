#pragma once

#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGift.h"

#include <functional>

namespace Game {

// Opens the offers that come by themselves: pushed gifts at the first sight of the home screen, a hero or a top-up
// after a lost battle, the month card for who watches adverts.
class Offers : public OrbFramework::IModel {
public:
    void Initialize() override;

    // Asks first, where no store does. The action follows once the gift is bought, or the purchase runs.
    static void AskToBuy(const RecommendedGiftRef& gift, const std::function<void()>& action = {});
};

}
