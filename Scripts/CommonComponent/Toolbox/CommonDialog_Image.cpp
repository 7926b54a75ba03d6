/*
 * Runs a bubble that shows a reward. Show keeps the article, fills in count, background and
 * portrait and plays the entrance; Hide plays the way out and switches the object off at its end.
 */
#include "Scripts/CommonComponent/Toolbox/CommonDialog_Image.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Util/ComUtil.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CommonDialog_Image)

void CommonDialog_Image::OnCreated() {
    // thisAward is read at the tap, not here, so one listener serves whichever article is shown
    // last.
    thisBtn->Event_Clicked.Add(this, [this] { ComUtil::SetBaseItemClickShow(thisAward.id, 0); });
}

void CommonDialog_Image::Show(const Article& article) {
    Owner().SetActive(true);
    thisAward = article;
    content->SetText(Format("x{0}", article.count));
    // An id without a hero row leaves the background as it was.
    if (const auto* hero = TableDataMgr::GetSingle<HeroTableData>(article.id))
        background->SetSprite(SpriteAtlasMgr::GetQualityBgNameByQuality(hero->quality));
    heroHead->SetSprite(SpriteAtlasMgr::GetHeroHead(article.id));
    AnimMgr::PlayDialogAnimation_Show(*arrow);
}

void CommonDialog_Image::Hide() {
    // A second call while the bubble leaves does not start the animation over.
    if (hideAnimation.IsPlaying()) return;
    hideAnimation = AnimMgr::PlayDialogAnimation_Hide(*arrow).Call([this] { Owner().SetActive(false); });
}

}
