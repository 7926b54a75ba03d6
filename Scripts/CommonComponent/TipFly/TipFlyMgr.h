#pragma once

#include "Engine/Animation/Curve.h"
#include "Engine/Animation/Ease.h"
#include "Engine/Core/Ref.h"
#include "Engine/Scene/Component.h"
#include "Scripts/CommonComponent/TipFly/TipFlyMessage.h"
#include "Scripts/CommonComponent/TipFly/TipFlyType.h"

#include <vector>

namespace OrbFramework {
struct Article;
}

namespace Game {

class TipFly;

// Lets icons of what the player gains fly to where it is counted. Beside PoolMgr. Start and end are places in the
// world, for those on the screen as its camera sees them. The returned messages may still be changed until the next
// frame.
class TipFlyMgr : public Engine::Component {
public:
    using Vector3 = Engine::Vector3;
    using Article = OrbFramework::Article;
    using Callback = std::function<void(const TipFlyMessage&)>;  // once for each icon that has landed

    static TipFlyMgr& Instance();

    // One icon.
    TipFlyMessage& PlayFlyAnimation(const Article& article, Vector3 start, Vector3 end, TipFlyType type,
                                    Callback callBack);
    TipFlyMessage& PlayFlyAnimation(int id, int64_t changeCount, Vector3 start, Vector3 end, TipFlyType type,
                                    Callback callBack, float zoomScale);
    TipFlyMessage& PlayFlyAnimation(std::string_view flyStr, Vector3 start, Vector3 end, TipFlyType type,
                                    Callback callBack);
    TipFly& PlayFlyAnimationBackTipFly(int id, int changeCount, Vector3 start, Vector3 end, TipFlyType type,
                                       Callback callBack);
    // As many icons as there are, but 25 at most, that scatter first; with the amount of a currency above them.
    void PlayFlyAnimations(const Article& article, Vector3 start, Vector3 end, TipFlyType type, Callback callBack,
                           float zoomScale, bool showNumber);
    // The same with at most 20 icons.
    void PlayFlyAnimations_LoveValueRemove(const Article& article, Vector3 start, Vector3 end, TipFlyType type,
                                           Callback callBack, float zoomScale, bool showNumber);
    // Ever more icons for ever larger amounts, but never many.
    std::vector<TipFly*> PlayFlyAnimationsBackTipFlys(const Article& article, Vector3 start, Vector3 end,
                                                      TipFlyType type, const Callback& callBack);
    // All that fly are gone at once; no callback runs.
    static void ClearAllTipFly();

    static Engine::EaseCurve X_Curve() { return Instance().x_Curve; }
    static Engine::EaseCurve Y_Curve() { return Instance().y_Curve; }
    static Engine::EaseCurve GemBurst_Curve() { return Instance().gemBurst_Curve; }
    // Of a flight over the screen, in seconds.
    static float GetMoveTime(const TipFlyMessage& flight);

    void OnStep() override;

private:
    TipFly& Fly(TipFlyMessage message, TipFlyType type, float multiple);
    void FlyMany(int64_t count, const Article& article, Vector3 start, Vector3 end, TipFlyType type,
                 const Callback& callBack, float zoomScale, bool showNumber);
    void ShowAmount(const Article& article, Vector3 start) const;
    Vector3 ToCanvas(Vector3 place, bool isOnMap) const;
    Vector3 ToMap(Vector3 place) const;

    Engine::Curve x_Curve, y_Curve, gemBurst_Curve;
    float time = 1, distance = 1500;  // a flight over this distance takes so many seconds
    float delayTime = .05f;           // between two icons that start from the same place
    BOOST_DESCRIBE_CLASS(TipFlyMgr, (Engine::Component), (), (),
                         (x_Curve, y_Curve, gemBurst_Curve, time, distance, delayTime))
    std::vector<Engine::Ref<TipFly>> tipList;  // leave with the next frame
};

}
