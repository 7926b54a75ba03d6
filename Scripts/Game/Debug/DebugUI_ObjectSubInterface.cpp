/*
 * Lists the items whose names contain the typed text and grants one of whichever is clicked.
 * ListArticles rebuilds the vector of rows and hands its size to the scroll view, which then asks
 * for cells by index into that same vector. A separate toggle shows or hides a debug layer of the
 * map camera.
 */
#include "Scripts/Game/Debug/DebugUI_ObjectSubInterface.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/InputField.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"
#include "Scripts/Game/Debug/AddArticleItem.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

using namespace OrbFramework;
using Engine::SceneObject;

namespace Game {

REGISTER_COMPONENT(DebugUI_ObjectSubInterface)

static void Give(int id) {
    if (PlayerModel::IsLoggedIn()) Rewards::Grant({{id, 1}});
}

void DebugUI_ObjectSubInterface::OnCreated() {
    // Connected when a cell is created, not when it is refreshed, so refilling a cell adds no
    // second handler and one click grants one item.
    scrollView->Event_OnCreateScrollViewItem.Add(
        this, [](SceneObject& item) { item.Get<AddArticleItem>()->Event_OnSelectedButtonClick.Add(&Give); });
    scrollView->Event_OnRefreshScrollViewItem.Add(this, [this](SceneObject& item, int index) {
        item.Get<AddArticleItem>()->RefreshUI(*articles[static_cast<size_t>(index)]);
    });
    inputField->Event_Changed.Add(this, &DebugUI_ObjectSubInterface::ListArticles);
    addArticleButton->Event_Clicked.Add(this, [this] {
        scrollView->Owner().SetActive(!scrollView->Owner().IsActive());
        // Runs after the switch either way, so the list fits the typed text when it appears.
        ListArticles();
    });
    pathVisibleToggle->Event_Changed.Add(
        this, [](bool isOn) { ScreenGestureTool::Instance->MapCamera().SetShown("PathFindingDebug", isOn); });
}

void DebugUI_ObjectSubInterface::ListArticles() {
    articles.clear();
    // An empty field matches every row, since find gives 0 for an empty string; the match is
    // case-sensitive.
    for (const auto* row : TableDataMgr::GetAll<ItemTableData>())
        if (row->name.find(inputField->Text()) != std::string::npos) articles.push_back(row);
    scrollView->Refresh(static_cast<int>(articles.size()));
}

}
