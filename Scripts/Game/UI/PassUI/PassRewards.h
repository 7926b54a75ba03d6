#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/Game/Util/ArticleUtil.h"
#include "Scripts/Game/Util/RewardStatus.h"

#include <algorithm>
#include <array>
#include <vector>

namespace Game {

// The columns of gifts of a pass. The first is for everybody, each of the others is bought.
enum class PassPurchaseType { Free = 0, First = 1, Second = 2 };

// A step as the screen shows it: what it takes, and the first gift of each column.
struct PassStep {
    int needed = 0;
    std::array<OrbFramework::Article, 3> gifts;
    std::array<RewardStatus, 3> statuses;
};

// What both passes do alike. Their steps are rows with gifts in each column, in the order in which they are reached;
// their claims are records of a row and a column.
class PassRewards {
public:
    using Article = OrbFramework::Article;
    static constexpr std::array columns{PassPurchaseType::Free, PassPurchaseType::First, PassPurchaseType::Second};

    template <class Row>
    static const std::vector<Article>& Gifts(const Row& row, PassPurchaseType column) {
        if (column == PassPurchaseType::Free) return row.freeRewards;
        return column == PassPurchaseType::First ? row.paidRewardsLevel1 : row.paidRewardsLevel2;
    }

    template <class Claims>
    static RewardStatus Status(const Claims& claims, int row, PassPurchaseType column, bool isOpen, bool isReached) {
        const bool isClaimed = std::ranges::any_of(claims, [&](const auto& claim) {
            return claim.id() == row && claim.purchasetype() == static_cast<int>(column);
        });
        if (isClaimed) return RewardStatus::Claimed;
        if (!isOpen) return RewardStatus::UnPurchased;
        return isReached ? RewardStatus::Available : RewardStatus::Locked;
    }

    template <class Row, class GetStatus>
    static PassStep Step(const Row& row, int needed, GetStatus getStatus) {
        PassStep step{.needed = needed, .gifts = {}, .statuses = {}};
        for (PassPurchaseType column : columns) {
            const auto place = static_cast<size_t>(column);
            step.gifts.at(place) = Gifts(row, column).at(0);
            step.statuses.at(place) = getStatus(row.id, column);
        }
        return step;
    }

    // Everything up to the first step that is out of reach, which is claimed from now on.
    template <class Rows, class Claims, class GetStatus>
    static std::vector<Article> Take(const Rows& rows, Claims& claims, GetStatus getStatus) {
        std::vector<Article> taken;
        for (PassPurchaseType column : columns) {
            for (const auto* row : rows) {
                const RewardStatus status = getStatus(row->id, column);
                if (status == RewardStatus::Claimed) continue;
                if (status != RewardStatus::Available) break;
                auto& claim = *claims.Add();
                claim.set_id(row->id);
                claim.set_purchasetype(static_cast<int>(column));
                const auto& gifts = Gifts(*row, column);
                taken.insert(taken.end(), gifts.begin(), gifts.end());
            }
        }
        return ArticleUtil::MergeArticles(taken);
    }
};

}
