#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"

#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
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

void PoolMgr::ShowDemage(const SceneObject& target, float amount, std::string_view color, bool isCrit) {
    constexpr int critText = 200016001, countedForTime = 3;
    constexpr float bottom = 1.5f, distance = .5f;
    NumberStack& stack = floatingDic[const_cast<SceneObject*>(&target)];
    if (stack.count++ < countedForTime) stack.remaining = FloatingText::FLOATING_DURATION;

    FloatingText* text = PoolMgr_FloatingText::Get();
    float height = bottom + distance * static_cast<float>(stack.count - 1);
    text->GetTransform().SetPosition(target.transform.Position() + Vector3(0, height));
    std::string number = ComText::ConvertIntToString_K(std::floor(amount));
    text->Show((isCrit ? L10Mgr::GetText(critText) : "") + number, ColorUtil::ParseHexString(color), isCrit ? 1.6f : 1,
               FloatingText::FLOATING_DURATION);
}

void PoolMgr::ShowDeadText(const SceneObject& hero) {
    constexpr int firstText = 148300001, behindLastText = 148300021;
    FloatingText* text = PoolMgr_FloatingText::Get();
    text->GetTransform().SetPosition(hero.transform.Position() + Vector3(hero.transform.Up() * 1.5f));
    text->Show(L10Mgr::GetText(Random::Range(firstText, behindLastText)), {}, 1, 2);
}

void PoolMgr::OnStep() {
    for (auto& [target, stack] : floatingDic) stack.remaining -= Time::Delta();
    std::erase_if(floatingDic, [](const auto& entry) { return entry.second.remaining <= 0; });
}

}
