/*
 * Checks the helpers for the maps and lists inside records: finding, adding, walking in order,
 * comparing and removing. Each test builds a small record by hand and looks at it again through
 * the helpers or the record's own accessors.
 */
#include "Protocol/Collections.h"

#include <gameNetworkData.pb.h>
#include <gtest/gtest.h>

using namespace gameNetworkData;

TEST(Collections, ReadingAnAttributeAddsIt) {
    GameData game;
    EXPECT_EQ(Protocol::Find(game.playerattributes(), Copper), nullptr);
    EXPECT_EQ(Protocol::Attribute(game, Copper), 0);
    // Attribute gives a reference into the record, so the sum stays there.
    Protocol::Attribute(game, Copper) += 5;
    ASSERT_TRUE(Protocol::Find(game.playerattributes(), Copper));
    EXPECT_EQ(*Protocol::Find(game.playerattributes(), Copper), 5);
}

TEST(Collections, MapsAreWalkedByAscendingKey) {
    EquipData equip;
    for (int slot : {12, 3, 7, 1, 9}) (*equip.mutable_equips())[slot].set_fieldid(slot);
    // The items are the record's own, not copies: the level 24 set for slot 12 is read back below.
    for (auto& [slot, item] : Protocol::Sorted(*equip.mutable_equips())) item.set_level(slot * 2);

    std::vector<int> levels;
    for (const auto& [slot, item] : Protocol::Sorted(equip.equips())) levels.push_back(item.level());
    EXPECT_EQ(levels, (std::vector{2, 6, 14, 18, 24}));
}

TEST(Collections, ListsFindAndLoseEqualElements) {
    GameData game;
    PassRewardData reward;
    reward.set_id(3);
    *game.add_claimedpassrewards() = reward;
    EXPECT_TRUE(Protocol::Contains(game.claimedpassrewards(), reward));
    // One differing field makes the elements unequal.
    reward.set_purchasetype(1);
    EXPECT_FALSE(Protocol::Contains(game.claimedpassrewards(), reward));

    for (int id : {1, 2, 3, 2}) game.add_purchaseddiamond(id);
    Protocol::RemoveIf(*game.mutable_purchaseddiamond(), [](int id) { return id == 2; });
    // Both 2s go, which leaves 1 and 3.
    EXPECT_EQ(game.purchaseddiamond_size(), 2);
    EXPECT_TRUE(Protocol::Contains(game.purchaseddiamond(), 3));
}

// Models keep pointers to the records that they own.
TEST(Collections, RemovalLeavesTheOthersInPlace) {
    GameData game;
    for (int id : {1, 2, 3}) game.add_taskdata()->set_taskdefinitionid(id);
    const TaskData* last = &game.taskdata(2);
    Protocol::RemoveIf(*game.mutable_taskdata(), [](const TaskData& task) { return task.taskdefinitionid() == 1; });
    ASSERT_EQ(game.taskdata_size(), 2);
    EXPECT_EQ(game.taskdata(0).taskdefinitionid(), 2);
    EXPECT_EQ(last->taskdefinitionid(), 3);
    // The third record has moved from index 2 to 1 but kept its address; copying contents down the
    // list would break such pointers.
    EXPECT_EQ(last, &game.taskdata(1));
}
