/*
 * Checks that PriorityList sorts by descending priority, drops duplicates and varies the order of
 * ties.
 */
#include "Scripts/Game/NewBattle/System/Unit/PriorityList.h"

#include "Support/EngineTest.h"

#include <set>

using namespace Game;

class PriorityListTest : public EngineTest {};

TEST_F(PriorityListTest, PutsHigherPrioritiesFirstAndEqualOnesInAnyOrder) {
    std::set<std::vector<char>> orders;
    for (int i = 0; i < 200; i++) {
        PriorityList<char> list;
        for (auto [priority, item] : {std::pair{1, 'z'}, {5, 'a'}, {3, 'm'}, {3, 'n'}, {3, 'n'}, {3, 'o'}, {9, 'x'}})
            list.Add(priority, item);
        list.Remove('x');
        std::vector<char> order = list.ToList();
        ASSERT_EQ(order.size(), 5u);
        EXPECT_EQ(order.front(), 'a');
        EXPECT_EQ(order.back(), 'z');
        orders.insert(order);
    }
    // Without x and the second n, five items remain. Only m, n and o tie, which gives 3! = 6
    // orders; 200 lists leave ample room for each to turn up.
    EXPECT_EQ(orders.size(), 6u);
}
