#pragma once

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Component.h"

#include <string_view>

namespace Game {

// The blast over an eaten line block or bomb. Each one returns to its pool when its animation has ended.
//     EatCubeEffect_Skeletal::GetDombPoolInstance().GetTransform().SetPosition(place);
class EatCubeEffect_Skeletal : public Engine::Component {
public:
    // Playing already.
    static EatCubeEffect_Skeletal& GetDir1Instance();  // along a row
    static EatCubeEffect_Skeletal& GetDir0Instance();  // along a column
    static EatCubeEffect_Skeletal& GetDombPoolInstance();
    static void ClearPools();

    // Seconds until the end.
    float Show();
    float ShowBomb();

private:
    struct Kind;
    static EatCubeEffect_Skeletal& Take(Kind& kind);
    static Kind dir1Pool, dir0Pool, dombPool;

    Engine::Ref<Engine::SkeletonView> sk1, sk2;
    BOOST_DESCRIBE_CLASS(EatCubeEffect_Skeletal, (Engine::Component), (), (), (sk1, sk2))
};

}
