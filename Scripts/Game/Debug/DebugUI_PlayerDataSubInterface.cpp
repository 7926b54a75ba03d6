/*
 * Grants a typed amount of a chosen player attribute and offers two payment actions. The dropdown
 * is filled from the protobuf descriptor of VariableType, so an option's position is the index of
 * an enum value, and TypeAt turns it back into the enum number. GrantAttribute joins that number
 * with the typed count, changes the player data, then starts the reward animation and logs the
 * grant.
 */
#include "Scripts/Game/Debug/DebugUI_PlayerDataSubInterface.h"

#include "Engine/Core/Log.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Dropdown.h"
#include "Engine/Widgets/InputField.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/ParseText.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/SDK/MWKestrelCallNative.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetworkData.pb.h>

using namespace gameNetworkData;

namespace Game {

REGISTER_COMPONENT(DebugUI_PlayerDataSubInterface)

static std::string GetVariableTypeDescription(int type) {
    static const std::map<int, const char*> names = {{VariableNil, "默认"},
                                                     {Box, "宝箱"},
                                                     {Copper, "铜币"},
                                                     {Experience, "经验"},
                                                     {Banknote, "灵石"},
                                                     {Meat, "肉"},
                                                     {Wood, "木材"},
                                                     {Stone, "石材"},
                                                     {TalentStone, "天赋石"},
                                                     {BigTalentStone, "大天赋石"},
                                                     {RecruitTicket, "招募令"},
                                                     {FatigueValue, "疲劳值"},
                                                     {AllianceTaskPoint, "联盟任务积分奖励"},
                                                     {ArenaScore, "竞技场积分"},
                                                     {AllianceLevelScore, "联盟段位积分"},
                                                     {ScoreShop, "积分商店积分"},
                                                     {TokenNumber, "代币"}};
    // A value without a name still gets a label, so it keeps its place in the dropdown; several
    // such values would look alike and differ by position only.
    auto found = names.find(type);
    return found == names.end() ? "未知" : found->second;
}

// Enum numbers need not be consecutive, so a dropdown index must not be used as a type. The index
// must lie between 0 and value_count() - 1.
static int TypeAt(int index) { return VariableType_descriptor()->value(index)->number(); }

void DebugUI_PlayerDataSubInterface::OnCreated() {
    std::vector<std::string> options;
    // No descriptor value is skipped, or later positions would no longer fit TypeAt.
    for (int i = 0; i < VariableType_descriptor()->value_count(); i++)
        options.push_back(GetVariableTypeDescription(TypeAt(i)));
    playerDataDropDowm->SetOptions(options);
    // SetValue takes a position, so Copper's number is looked up and its index used.
    playerDataDropDowm->SetValue(VariableType_descriptor()->FindValueByNumber(Copper)->index());

    clearTicketsButton->Event_Clicked.Add(this, [] { MWKestrelCallNative::ClearTickets(); });
    restorePurchaseButton->Event_Clicked.Add(this, [] { MWKestrelCallNative::RestorePurchase(); });
    changePlayerDataButton->Event_Clicked.Add(this, &DebugUI_PlayerDataSubInterface::GrantAttribute);
}

void DebugUI_PlayerDataSubInterface::GrantAttribute() {
    auto count = OrbFramework::ParseNumber<int>(changePlayerDataInputField->Text());
    // Empty or non-numeric text ends here; a typed 0 passes.
    if (!count || !PlayerModel::IsLoggedIn()) return;
    // One article feeds the change, the animation and the log, so all three agree on type and
    // count.
    OrbFramework::Article article{TypeAt(playerDataDropDowm->Value()), *count};
    PlayerModel::ModifyAttributeWithArticle(article);
    AnimMgr::AddRewardDataAnimation(article, ComUtil::startPos, TipFlyType::UIToUI);
    Engine::Log::Info(OrbFramework::Format("客户端自行添加货币 {0} 数量：{1}", article.id, article.count));
}

}
