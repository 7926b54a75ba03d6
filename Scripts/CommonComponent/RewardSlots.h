#pragma once

#include "Engine/Core/Ref.h"
#include "Scripts/CommonComponent/BaseItemUI.h"

#include <vector>

namespace OrbFramework {
struct Article;
}

namespace Game {

class TwScrollView;

// Shows rewards in fixed slots, or in a list that scrolls when there are more than those. Hides what isn't needed.
class RewardSlots {
public:
    static void Show(const std::vector<Engine::Ref<BaseItemUI>>& slots, TwScrollView& list,
                     const std::vector<OrbFramework::Article>& rewards);
    // All in the list.
    static void ShowList(TwScrollView& list, const std::vector<OrbFramework::Article>& rewards);
};

}
