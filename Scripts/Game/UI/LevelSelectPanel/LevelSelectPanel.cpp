/*
 * Lists levels from the player's current one downwards and passes a challenge on as OnLevelSelect.
 * The current level is read when the panel is enabled, and both the rows and PointAt count from
 * that value, so PointAt needs an enabled panel.
 */
#include "Scripts/Game/UI/LevelSelectPanel/LevelSelectPanel.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/UI/LevelSelectPanel/LevelSelectItem.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"

namespace Game {

REGISTER_COMPONENT(LevelSelectPanel)

void LevelSelectPanel::OnCreated() {
    scrollView->Initialize(false);
    scrollView->Event_OnCreateScrollViewItem.Add(this, [this](Engine::SceneObject& item) {
        item.Get<LevelSelectItem>()->OnChallenge.Add(this, [this](int level) { OnLevelSelect.Raise(level); });
    });
    // Row 0 is the current level: at level 12, row 3 shows level 9.
    scrollView->Event_OnRefreshScrollViewItem.Add(
        this, [this](Engine::SceneObject& item, int index) { item.Get<LevelSelectItem>()->SetData(_levelId - index); });
}

void LevelSelectPanel::OnEnabled() {
    _levelId = ChapterModel::CurrentLevel()->id;
    // Keeps the numbers above 0: at level 2 there are at most two rows.
    int count = std::min(_levelId, showCount);
    scrollView->Refresh(count, true);
    // The paper ends below the last row.
    float free = 1 - static_cast<float>(count) / static_cast<float>(showCount);
    // With 2 rows where 5 would fit, free is 0.6, so the paper's lower edge rises by 60 percent of
    // the list's height.
    paper->transform.SetOffsets({0, scrollView->Owner().transform.Size().y * free}, {});
    hand->SetActive(false);
}

void LevelSelectPanel::PointAt(int level) {
    // Turns a level back into its row: at level 12, level 9 is row 3.
    const TwScrollViewItem* item = scrollView->GetItem(_levelId - level);
    // Without an item for that row, the hand stays as it is.
    if (!item) return;
    // The row needs a child with exactly this name.
    const Engine::SceneObject& button = *item->Owner().Find("challengeButton");
    hand->transform.SetPosition(button.transform.WorldRect().Center());
    hand->SetActive(true);
}

}
