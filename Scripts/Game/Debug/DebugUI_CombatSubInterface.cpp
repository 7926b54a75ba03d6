/*
 * Turns two typed numbers into actions, each started by its own button: one brings a monster into
 * the current battle, the other adds pieces to the owned heroes.
 */
#include "Scripts/Game/Debug/DebugUI_CombatSubInterface.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/InputField.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/ParseText.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/MonsterWaveMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(DebugUI_CombatSubInterface)

void DebugUI_CombatSubInterface::OnCreated() {
    ensureGenerateMonsterButton->Event_Clicked.Add(this, &DebugUI_CombatSubInterface::SendMonster);
    heroPieceButton->Event_Clicked.Add(this, &DebugUI_CombatSubInterface::GivePieces);
}

void DebugUI_CombatSubInterface::SendMonster() {
    // Text that is not a number becomes id 0, and the table lookup below then decides, as for any
    // other id.
    const int id = ParseNumber<int>(generateMonsterInputField->Text()).value_or(0);
    // The model is fetched at each click, and without one nothing is sent.
    const auto model = GameModelMgr::CurModel();
    if (model && TableDataMgr::GetSingle<MonsterTableData>(id))
        GameModelMgr::SystemOf(*model).MonsterWavaMgr->InitMonster(1, id);
}

void DebugUI_CombatSubInterface::GivePieces() {
    const auto count = ParseNumber<int>(heroPieceInputField->Text());
    // Only a failed parse or a missing login stops this: a typed 0 passes, and the heroes are
    // updated by 0.
    if (!count || !PlayerModel::IsLoggedIn()) return;
    for (const auto* hero : HeroModel::GetAllOwnedHeros()) HeroModel::UpdateHeroPieces(hero->templateid(), *count);
}

}
