/*
 * Finds or makes the one root that holds the parents of the pools, and puts numbers and words over
 * the map. A Show call takes a FloatingText from its pool, fills it and, except for drops, looks
 * for a free place. The text is filled before that search, since the search measures it.
 */
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Run/Random.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/ColorUtil.h"
#include "OrbFramework/Util/ComText.h"
#include "Scripts/CommonComponent/PoolMgr/FloatingText.h"
#include "Scripts/CommonComponent/PoolMgr/OpenField.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"

#include <algorithm>
#include <utility>
#include <vector>

using namespace Engine;
using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(PoolMgr)

PoolMgr& PoolMgr::Instance() {
    static Ref<PoolMgr> instance;
    // Looked up again whenever the Ref is empty; only a root made here is marked to be kept across
    // loads.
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

// Returns the area after clamping, so at an edge it may differ from the place asked for.
static Rect PlaceAt(FloatingText& text, Vector3 position, const Rect& field) {
    text.GetTransform().SetPosition(position);
    text.KeepInside(field);
    return text.Area();
}

// At the nearest place where no other text is: above its unit, then beside that, first towards the middle of the map.
// Where all are taken, the newest text puts out what was there.
static void PlaceWhereItCanBeRead(FloatingText& text, Vector3 start) {
    constexpr int rows = 5, columns = 5;
    constexpr float rowHeight = .5f;
    const Camera* camera = Camera::For(text.Owner());
    // Without a camera there is no field to keep to, so the start is taken as it is.
    if (!camera) return text.GetTransform().SetPosition(start);
    const Rect field = OpenField::SeenBy(*camera);
    std::vector<std::pair<FloatingText*, Rect>> others;  // with what they cover: measuring them costs most
    // The bubble is no FloatingText, so it stands with null, and RecycleOne leaves it alone.
    if (OpenField::speech && OpenField::speech->IsActive())
        others.emplace_back(nullptr, OpenField::speech->transform.WorldRect());
    for (FloatingText* other : PoolMgr_FloatingText::Out())
        if (other != &text) others.emplace_back(other, other->Area());

    // One step aside is a text's width; the sign points towards x = 0.
    const float inwards = start.x > 0 ? -text.Area().width : text.Area().width;
    for (int i = 0; i < rows * columns; i++) {
        // Columns 0 to 4 give steps 0, 1, -1, 2, -2. For i = 7, column 1 and row 2: one width
        // inwards and 1 unit up.
        const int column = i / rows, steps = column % 2 == 1 ? (column + 1) / 2 : -column / 2;
        const Vector3 way{inwards * static_cast<float>(steps), rowHeight * static_cast<float>(i % rows), 0};
        const Rect area = PlaceAt(text, start + way, field);
        if (std::ranges::none_of(others, [&](const auto& other) { return other.second.Overlaps(area); })) return;
    }
    // All 25 places were taken: back to the start, and the texts it overlaps go.
    const Rect area = PlaceAt(text, start, field);
    for (const auto& [other, covered] : others)
        if (covered.Overlaps(area)) PoolMgr_FloatingText::RecycleOne(other);
}

void PoolMgr::ShowDemage(const SceneObject& target, float amount, std::string_view color, bool isCrit, Vector2 aside) {
    constexpr float aboveTarget = 1.5f;
    FloatingText* text = PoolMgr_FloatingText::Get();
    std::string number = ComText::ConvertIntToString_K(std::floor(amount));
    text->Show((isCrit ? L10Mgr::GetText(Texts::criticalHit) : "") + number, ColorUtil::ParseHexString(color),
               isCrit ? 1.6f : 1, FloatingText::FLOATING_DURATION);
    PlaceWhereItCanBeRead(*text, target.transform.Position() + Vector3(aside) + Vector3(0, aboveTarget));
}

void PoolMgr::ShowDeadText(const SceneObject& hero, float seconds) {
    constexpr int firstText = 148300001, behindLastText = 148300021;
    FloatingText* text = PoolMgr_FloatingText::Get();
    text->Show(L10Mgr::GetText(Random::Range(firstText, behindLastText)), {}, 1, seconds);
    // As high as ShowDemage starts, so words and numbers over one unit contend for the same
    // places.
    PlaceWhereItCanBeRead(*text, hero.transform.Position() + Vector3(0, 1.5f));
}

}
