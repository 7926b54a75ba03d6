/*
 * Turns requests for flying icons into pooled icons and sends them off one step later. The public
 * methods fill a TipFlyMessage, and Fly converts its places, takes an icon from the pool for map
 * or screen, and queues it in tipList. OnStep empties that queue, spaces out icons that start
 * together and calls MoveToTagert. Because of this gap a message can still be changed after Fly,
 * which the methods for many icons use to set IsBurstEffect.
 */
#include "Scripts/CommonComponent/TipFly/TipFlyMgr.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Input/ScreenPoint.h"
#include "Engine/Run/Random.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/RisingText.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/CommonComponent/TipFly/TipFlyUI.h"
#include "Scripts/CommonComponent/TipFly/TipFlyWorld.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using OrbFramework::GlyphLabel;
using OrbFramework::L10Mgr;
using OrbFramework::Texts;

namespace Game {

REGISTER_COMPONENT(TipFlyMgr)

constexpr float singleScale = .6f, followedScale = 1.2f;

TipFlyMgr& TipFlyMgr::Instance() { return *PoolMgr::Instance().Owner().Get<TipFlyMgr>(); }

// ---- from the map to the screen and back ----

static const Camera& MapCamera() { return *Camera::For(PoolMgr::PoolRoot()); }
static const Camera& UICamera() { return *CameraOf(PoolMgr::TipCanvas()); }

// Goes through the screen: the camera that sees the place gives the point on the screen, and that
// becomes a local place of the tip canvas.
Vector3 TipFlyMgr::ToCanvas(Vector3 place, bool isOnMap) const {
    Vector2 onScreen = (isOnMap ? MapCamera() : UICamera()).WorldToScreen(place);
    return ScreenToLocal(PoolMgr::TipCanvas(), onScreen);
}

// The way back: the UI camera gives the point on the screen, and the map camera the place in the
// world under it.
Vector3 TipFlyMgr::ToMap(Vector3 place) const { return MapCamera().ScreenToWorld(UICamera().WorldToScreen(place)); }

// ---- one icon ----

TipFly& TipFlyMgr::Fly(TipFlyMessage message, TipFlyType type, float multiple) {
    // The end decides the kind of icon: flights to the map use world icons and the world's units,
    // all others use canvas icons and canvas units.
    bool endsOnMap = type == TipFlyType::MapToMap || type == TipFlyType::UIToMap;
    TipFly* icon = nullptr;
    if (endsOnMap) {
        // Only the start is converted, as the end is on the map already.
        if (type == TipFlyType::UIToMap) message.startPos = ToMap(message.startPos);
        icon = PoolMgr_TipFlyWorld::Get();
    } else {
        // The start may be on the map or on the screen, but the end is on the screen in both cases
        // here.
        message.startPos = ToCanvas(message.startPos, type == TipFlyType::MapToUI);
        message.endPos = ToCanvas(message.endPos, false);
        icon = PoolMgr_TipFlyUI::Get();
    }
    icon->SetData(std::move(message), multiple);
    // A pooled icon can be handed out again while its old entry still waits; with two entries
    // OnStep would start it twice.
    std::erase(tipList, icon);  // it may have been taken back before it left
    tipList.push_back(icon);
    return *icon;
}

TipFlyMessage& TipFlyMgr::PlayFlyAnimation(const Article& article, Vector3 start, Vector3 end, TipFlyType type,
                                           Callback callBack) {
    return PlayFlyAnimation(article.id, article.count, start, end, type, std::move(callBack), singleScale);
}

TipFlyMessage& TipFlyMgr::PlayFlyAnimation(int id, int64_t changeCount, Vector3 start, Vector3 end, TipFlyType type,
                                           Callback callBack, float zoomScale) {
    TipFlyMessage message{
        .startPos = start, .endPos = end, .iconId = id, .count = changeCount, .callback = std::move(callBack)};
    return Fly(std::move(message), type, zoomScale).Data();
}

TipFlyMessage& TipFlyMgr::PlayFlyAnimation(std::string_view flyStr, Vector3 start, Vector3 end, TipFlyType type,
                                           Callback callBack) {
    // iconId stays 0, which tells TipFlyUI to take the sprite by its name.
    TipFlyMessage message{
        .startPos = start, .endPos = end, .flyStr = std::string(flyStr), .callback = std::move(callBack)};
    return Fly(std::move(message), type, singleScale).Data();
}

TipFly& TipFlyMgr::PlayFlyAnimationBackTipFly(int id, int changeCount, Vector3 start, Vector3 end, TipFlyType type,
                                              Callback callBack) {
    TipFlyMessage message{
        .startPos = start, .endPos = end, .iconId = id, .count = changeCount, .callback = std::move(callBack)};
    return Fly(std::move(message), type, followedScale);
}

// ---- many ----

void TipFlyMgr::PlayFlyAnimations(const Article& article, Vector3 start, Vector3 end, TipFlyType type,
                                  Callback callBack, float zoomScale, bool showNumber) {
    // 3 pieces give 3 icons and 300 give 25, so callBack runs once per icon and not once per
    // piece. At 0 or less nothing flies.
    FlyMany(std::min<int64_t>(article.count, 25), article, start, end, type, callBack, zoomScale, showNumber);
}

void TipFlyMgr::PlayFlyAnimations_LoveValueRemove(const Article& article, Vector3 start, Vector3 end, TipFlyType type,
                                                  Callback callBack, float zoomScale, bool showNumber) {
    FlyMany(std::min<int64_t>(article.count, 20), article, start, end, type, callBack, zoomScale, showNumber);
}

// The number of icons, not the amount, goes into each message as its count, and so sets how wide
// they jump. For 300 coins that is 25, which gives a radius of about 212 in TipFlyUI::AppendBurst.
void TipFlyMgr::FlyMany(int64_t count, const Article& article, Vector3 start, Vector3 end, TipFlyType type,
                        const Callback& callBack, float zoomScale, bool showNumber) {
    for (int64_t i = 0; i < count; i++) {
        // Up to 2 units to either side and up to 2 down, added before Fly converts the start, so
        // in the world's units.
        Vector3 aside{Random::Range(-2.f, 2.f), Random::Range(-2.f, 0.f)};
        // Setting the flag after the call is in time, as the icon reads it only when OnStep sends
        // it off.
        PlayFlyAnimation(article.id, count, start + aside, end, type, callBack, zoomScale).IsBurstEffect = true;
    }
    // Gets the whole article, so the label tells the full amount even where the icons were capped.
    if (showNumber && count > 0) ShowAmount(article, start);
}

void TipFlyMgr::ShowAmount(const Article& article, Vector3 start) const {
    static const std::map<int, int> texts{{gameNetworkData::Copper, Texts::coinsGained},
                                          {gameNetworkData::Experience, Texts::experienceGained},
                                          {gameNetworkData::Banknote, Texts::gemsGained}};
    auto text = texts.find(article.id);
    // Goods other than these three fly without a label.
    if (text == texts.end()) return;
    constexpr float halfLabel = 130;
    // On a canvas 1000 wide the reach is 500 - 130 = 370, so the middle of the label stays between
    // -370 and 370.
    float reach = PoolMgr::TipCanvas().transform.Size().x / 2 - halfLabel;
    Vector3 place = ToCanvas(start, true);
    place.x = std::clamp(place.x, -reach, reach);  // it stays readable at the edge of the screen
    PoolMgr_GlyphLabel::Get()->Init(L10Mgr::GetText(text->second, article.count), place.x, place.y);
}

std::vector<TipFly*> TipFlyMgr::PlayFlyAnimationsBackTipFlys(const Article& article, Vector3 start, Vector3 end,
                                                             TipFlyType type, const Callback& callBack) {
    // An amount of 100 gives 6.3, rounded up to 7, and so 12 icons; 1000 gives 21, and 0 still
    // gives 5. Negative amounts count as 0, since a negative number has no real power of .4.
    float share = std::pow(static_cast<float>(std::max<int64_t>(article.count, 0)), .4f);
    int count = static_cast<int>(std::ceil(share)) + 5;
    std::vector<TipFly*> icons;
    for (int i = 0; i < count; i++) {
        // The pool keeps the icons; the caller gets plain pointers to them and must not delete
        // them.
        icons.push_back(&PlayFlyAnimationBackTipFly(article.id, count, start, end, type, callBack));
        icons.back()->Data().IsBurstEffect = true;
    }
    return icons;
}

// ---- departure ----

void TipFlyMgr::OnStep() {
    if (tipList.empty()) return;
    float waiting = 0;
    std::optional<Vector3> first;
    // The list is emptied before the loop, so an icon queued meanwhile waits for the next step and
    // doesn't disturb the iteration.
    for (const Ref<TipFly>& icon : std::exchange(tipList, {})) {
        // Icons that were destroyed or switched off since they were queued don't leave.
        if (!icon || !icon->IsActive()) continue;
        // Compared with the first icon that leaves in this step only, not with the one before.
        bool isNear = first && (icon->Data().startPos - *first).Length() < 1;
        if (!first) first = icon->Data().startPos;
        // The wait grows just for icons that are near and ask for it. With .05, three of them from
        // one place leave after 0, .05 and .1 seconds; the others leave at once.
        icon->MoveToTagert(isNear && icon->DelayForSamePoint() ? waiting += delayTime : 0);
    }
}

float TipFlyMgr::GetMoveTime(const TipFlyMessage& flight) {
    // With the default values 750 units take half a second. The distance must not be 0.
    return (flight.endPos - flight.startPos).Length() / Instance().distance * Instance().time;
}

void TipFlyMgr::ClearAllTipFly() {
    PoolMgr_TipFlyUI::RecycleAll();
    PoolMgr_TipFlyWorld::RecycleAll();
}

}
