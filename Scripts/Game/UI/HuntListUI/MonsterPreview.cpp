/*
 * Shows the animated figure of one monster above the tile that was tapped, and hides itself on a
 * tap. Bosses and other monsters have separate skeleton views, of which one is active at a time.
 */
#include "Scripts/Game/UI/HuntListUI/MonsterPreview.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Util/Format.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(MonsterPreview)

void MonsterPreview::OnCreated() {
    selfBtn->Event_Clicked.Add(this, [this] { Owner().SetActive(false); });
    // The click handler is added first, and the preview then stays hidden until
    // ShowMonsterPreview.
    Owner().SetActive(false);
}

void MonsterPreview::ShowMonsterPreview(const HandbookTableData& monster, Engine::SceneObject& anchor) {
    constexpr int boss = 5;
    const bool isBoss = monster.quality == boss;
    bossSkeletonGraphic->Owner().SetActive(isBoss);
    normalSkeletonGraphic->Owner().SetActive(!isBoss);
    auto& figure = isBoss ? *bossSkeletonGraphic : *normalSkeletonGraphic;
    // The asset's name comes from the monster's id: 1203 loads "1203_SkeletonData". The data goes
    // in before Play, which needs its "idle" animation.
    figure.SetData(ResMgr::Load<Engine::SkeletonData>(Format("{0}_SkeletonData", monster.monsterId)));
    figure.Play(0, "idle", true);
    frameBg->transform.SetPosition(anchor.transform.Position());
    Owner().SetActive(true);
}

}
