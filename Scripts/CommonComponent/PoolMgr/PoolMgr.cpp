#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"

#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/ColorUtil.h"
#include "OrbFramework/Util/ComText.h"
#include "Scripts/CommonComponent/PoolMgr/FloatingText.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"

using namespace Engine;
using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(PoolMgr)

PoolMgr& PoolMgr::Instance() {
    static Ref<PoolMgr> instance;
    if (!instance) instance = Scene::FindComponent<PoolMgr>();
    if (!instance) {
        SceneObject* made = Scene::Instantiate(*ResMgr::Load<SceneObject>("PoolMgr"));
        Scene::KeepAcrossLoads(*made);
        instance = made->Get<PoolMgr>();
    }
    return *instance;
}

void PoolMgr::ShowDrop(Vector3 position, int64_t count) {
    FloatingText* text = PoolMgr_FloatingText::Get();
    text->GetTransform().SetPosition(position);
    text->Show(ToText(count), ColorUtil::ParseHexString("b3f092"), 1, FloatingText::FLOATING_DURATION);
}

// One above the other; what no longer fits stands beside them, right and left in turn.
static Vector3 PlaceInStack(int number) {
    constexpr int rows = 4;
    constexpr float bottom = 1.5f, height = .5f, width = 1.2f;
    int column = number / rows;
    auto side = static_cast<float>(column % 2 == 1 ? (column + 1) / 2 : -column / 2);
    return {side * width, bottom + height * static_cast<float>(number % rows)};
}

void PoolMgr::ShowDemage(const SceneObject& target, float amount, std::string_view color, bool isCrit) {
    constexpr int countedForTime = 3;
    NumberStack& stack = floatingDic[const_cast<SceneObject*>(&target)];
    if (stack.count++ < countedForTime) stack.remaining = FloatingText::FLOATING_DURATION;

    FloatingText* text = PoolMgr_FloatingText::Get();
    text->GetTransform().SetPosition(target.transform.Position() + PlaceInStack(stack.count - 1));
    std::string number = ComText::ConvertIntToString_K(std::floor(amount));
    text->Show((isCrit ? L10Mgr::GetText(Texts::criticalHit) : "") + number, ColorUtil::ParseHexString(color),
               isCrit ? 1.6f : 1, FloatingText::FLOATING_DURATION);
}

void PoolMgr::ShowDeadText(const SceneObject& hero) {
    constexpr int firstText = 148300001, behindLastText = 148300021;
    FloatingText* text = PoolMgr_FloatingText::Get();
    text->GetTransform().SetPosition(hero.transform.Position() + Vector3(hero.transform.Up() * 1.5f));
    text->Show(L10Mgr::GetText(Random::Range(firstText, behindLastText)), {}, 1, 2).KeepOnScreen();
}

void PoolMgr::OnStep() {
    for (auto& [target, stack] : floatingDic) stack.remaining -= Time::Delta();
    std::erase_if(floatingDic, [](const auto& entry) { return entry.second.remaining <= 0; });
}

}
