#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <vector>

namespace Game {

// Sells goods for goods on the spot.
class BuySuppliesModel {
public:
    using Article = OrbFramework::Article;

    // Takes the price, which the caller has checked, gives the goods and shows them.
    static void BuySupplies(const Article& price, const std::vector<Article>& goods);
};

}
