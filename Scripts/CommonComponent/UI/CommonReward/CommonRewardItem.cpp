/*
 * Fills a reward item from an id and a count: the frame by size and grade, then the hero's avatar
 * or the object's icon, then the amount. The static helpers find a template for a wanted size, by
 * name or by loading it, and need no item.
 */
#include "Scripts/CommonComponent/UI/CommonReward/CommonRewardItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/AssetBundleLoader.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <map>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CommonRewardItem)

void CommonRewardItem::RefreshRewardItem(const Article& article) {
    currentArticle = article;
    // Size 55 and grade 2 give quality_box_55_2, so the atlas needs a sprite for each pair in use.
    bgImage->SetSprite(SpriteAtlasMgr::LoadSprite(
        Format("quality_box_{0}_{1}", static_cast<int>(qualityBoxSize), GetRewardGrade(article.id)),
        SpriteAtlasMgr::Common));
    bool isHero = ComUtil::IsHero(article.id);
    // Both parts are switched on every refresh, so an item that showed a hero can be filled with
    // an object next, and the other way round.
    heroIcon->Owner().SetActive(isHero);
    safeFrame->SetActive(!isHero);
    if (isHero)
        heroIcon->SetSprite(SpriteAtlasMgr::GetHeroAvatar(article.id));
    else
        icon->SetSprite(SpriteAtlasMgr::GetObjectIcon(article.id));
    // A count of 0 or less hides the number, for a reward shown without an amount.
    countText->Owner().SetActive(article.count > 0);
    countText->SetText(std::to_string(article.count));
}

int CommonRewardItem::GetRewardGrade(int id) {
    if (const auto* row = TableDataMgr::GetSingle<VariableTableData>(id)) return row->quality;
    Debug::LogI([id] { return Format("未知Icon，默认为低级品质框等级。 id: {0}", id); });
    // An id without a row still gets a grade, so that a frame can be named for it.
    return 2;
}

// The number in the name is the size of the whole item, not of its frame: a frame of 55 belongs to
// CommonRewardItem_92.
std::string CommonRewardItem::GetCommonRewardItemBlueprintName(QualityBoxSize size) {
    static const std::map<QualityBoxSize, std::string> names{{QualityBoxSize::QualityBox_55, "CommonRewardItem_92"},
                                                             {QualityBoxSize::QualityBox_60, "CommonRewardItem_97"},
                                                             {QualityBoxSize::QualityBox_75, "CommonRewardItem_112"}};
    auto found = names.find(size);
    std::string name = found == names.end() ? "" : found->second;
    Debug::LogI(name);
    return name;
}

void CommonRewardItem::GetCommonRewardItemBlueprintAsync(CommonRewardSize size,
                                                         std::function<void(Engine::SceneObject*)> callback) {
    // The enum's value is the number in the name, so Huge asks for CommonRewardItem_154. A new
    // size needs a template named to match.
    AssetBundleLoader::LoadAsync(Format("CommonRewardItem_{0}", static_cast<int>(size)), std::move(callback));
}

}
