/*
 * Keeps a fixed set of clouds going between two points. Init creates them, Start gives each a
 * place, a speed and a time of arrival, and OnStep moves them and calls Start again once that time
 * has come. No cloud is created or destroyed on the way.
 */
#include "Scripts/Game/Adventure/Toolbox/Map/CloudFlow.h"

#include "Engine/Core/Log.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "OrbFramework/Util/RandomUtil.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(CloudFlow)

void CloudFlow::OnCreated() {
    if (cloudBlueprints.empty()) Log::Warning("cloudBlueprints is empty");
    if (!startPoint) Log::Warning("startPoint is null");
    if (!endPoint) Log::Warning("endPoint is null");
    Init();
}

float CloudFlow::Length() const {
    return Vector2(endPoint->transform.Position() - startPoint->transform.Position()).Length();
}

void CloudFlow::Init() {
    for (const CloudInfo& info : cloudInfos)
        if (info.cloud) Scene::Destroy(info.cloud.Get());
    cloudInfos.clear();
    // Comes after the old clouds are gone, so an incomplete setup leaves an empty list and OnStep
    // never reaches the missing points.
    if (cloudBlueprints.empty() || !startPoint || !endPoint || !cloudsParent) return;
    for (int i = 0; i < cloudCount; i++) {
        const auto& blueprint = OrbFramework::RandomUtil::OneOf(cloudBlueprints);
        cloudInfos.push_back({.cloud = Scene::Instantiate(*blueprint, cloudsParent.Get())});
        cloudInfos.back().cloud->SetActive(true);
        // A random part of the way counts as covered, so that the clouds are spread along it from
        // the beginning instead of leaving together.
        Start(cloudInfos.back(), Random::Range(0.f, Length()));
    }
}

void CloudFlow::Start(CloudInfo& info, float covered) const {
    const Transform& start = startPoint->transform;
    Transform& cloud = info.cloud->transform;
    // Must come before the position is set: both that line and OnStep use the cloud's right axis
    // as the direction of travel.
    cloud.SetRight(endPoint->transform.Position() - start.Position());
    Vector2 place = start.Position();
    cloud.SetPosition(place + start.Up() * Random::Range(-yRandomRange, yRandomRange) + cloud.Right() * covered);
    info.Speed = Random::Range(speedSectionStart, speedSectionEnd);
    // With a way of 100, of which 40 are covered, and a speed of 5, the cloud begins anew in 12
    // seconds.
    info.RefreshTime = Time::Now() + (Length() - covered) / info.Speed;
}

void CloudFlow::OnStep() {
    for (CloudInfo& info : cloudInfos) {
        Transform& cloud = info.cloud->transform;
        cloud.SetPosition(Vector2(cloud.Position()) + cloud.Right() * (info.Speed * Time::Delta()));
        // A new round also draws a new speed and a new offset to the side.
        if (Time::Now() >= info.RefreshTime) Start(info, 0);
    }
}

}
