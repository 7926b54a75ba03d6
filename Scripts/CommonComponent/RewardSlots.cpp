/*
 * Puts rewards either into the fixed slots or into the scrolling list, never split between both.
 * Show chooses by number, and ShowList can also be called by itself.
 */
#include "Scripts/CommonComponent/RewardSlots.h"

#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

namespace Game {

void RewardSlots::Show(const std::vector<Engine::Ref<BaseItemUI>>& slots, TwScrollView& list,
                       const std::vector<OrbFramework::Article>& rewards) {
    // With 4 slots, 4 rewards stay in the slots, but 5 all go to the list.
    bool needsList = rewards.size() > slots.size();
    list.Owner().SetActive(needsList);
    BaseItemUI::ShowAll(slots, needsList ? std::vector<OrbFramework::Article>() : rewards);
    if (needsList) ShowList(list, rewards);
}

void RewardSlots::ShowList(TwScrollView& list, const std::vector<OrbFramework::Article>& rewards) {
    if (!list.IsInitailized()) list.Initialize(false);
    // Handlers of earlier calls would otherwise still fill the items with their old rewards.
    list.Event_OnRefreshScrollViewItem.Clear();
    // Holds a copy of the rewards, as the list may ask for items after the caller's vector is
    // gone.
    list.Event_OnRefreshScrollViewItem.Add([rewards](Engine::SceneObject& item, int index) {
        item.Get<BaseItemUI>()->SetCommonItemInfo_New(rewards.at(static_cast<size_t>(index)));
    });
    list.Refresh(static_cast<int>(rewards.size()));
}

}
