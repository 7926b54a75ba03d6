/*
 * Hands out skeleton effects that already play and go back to their pool on their own. The getters
 * differ only in the Kind they give to Take, which builds the pool at first use, starts the show
 * and sets a delay of the animation's length for the return. ClearPools drops the pools but keeps
 * each Kind's blueprint and show, so the next Take builds a new pool under the current
 * EntityPoolMgr::poolParent.
 */
#include "Scripts/Game/Adventure/EatCubeEffect_Skeletal.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/ObjectPool/ScriptletPool.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/Game/Adventure/EntityPoolMgr.h"

using namespace Engine;
using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(EatCubeEffect_Skeletal)

struct EatCubeEffect_Skeletal::Kind {
    std::string_view blueprint;
    // Starts the animation and returns its seconds, which decide when the instance is recycled.
    float (EatCubeEffect_Skeletal::*show)();
    std::unique_ptr<ScriptletPool<EatCubeEffect_Skeletal>> pool{};
};

EatCubeEffect_Skeletal::Kind EatCubeEffect_Skeletal::dir1Pool{"Dir1Effect_Skeletal", &EatCubeEffect_Skeletal::Show};
EatCubeEffect_Skeletal::Kind EatCubeEffect_Skeletal::dir0Pool{"Dir0Effect_Skeletal", &EatCubeEffect_Skeletal::Show};
EatCubeEffect_Skeletal::Kind EatCubeEffect_Skeletal::dombPool{"BombEatEffect_Skeletal",
                                                              &EatCubeEffect_Skeletal::ShowBomb};

EatCubeEffect_Skeletal& EatCubeEffect_Skeletal::GetDir1Instance() { return Take(dir1Pool); }
EatCubeEffect_Skeletal& EatCubeEffect_Skeletal::GetDir0Instance() { return Take(dir0Pool); }
EatCubeEffect_Skeletal& EatCubeEffect_Skeletal::GetDombPoolInstance() { return Take(dombPool); }

void EatCubeEffect_Skeletal::ClearPools() {
    for (Kind* kind : {&dir1Pool, &dir0Pool, &dombPool}) kind->pool = nullptr;
}

EatCubeEffect_Skeletal& EatCubeEffect_Skeletal::Take(Kind& kind) {
    if (!kind.pool)
        kind.pool = std::make_unique<ScriptletPool<EatCubeEffect_Skeletal>>(
            ResMgr::Load<EatCubeEffect_Skeletal>(kind.blueprint), EntityPoolMgr::poolParent.Get());
    EatCubeEffect_Skeletal& effect = *kind.pool->GetInstance();
    float seconds = (effect.*kind.show)();
    Delay(seconds, &effect.Owner()).OnComplete([&kind, ref = Ref(&effect)] { kind.pool->RecycleInstance(ref.Get()); });
    return effect;
}

float EatCubeEffect_Skeletal::Show() {
    if (sk2) sk2->Play(0, "hengxiao", false);
    // Only sk1 sets the length; sk2 just plays along.
    return sk1 ? sk1->Play(0, "hengxiao", false).end : 0;
}

float EatCubeEffect_Skeletal::ShowBomb() { return sk1 ? sk1->Play(0, "baozha", false).end : 0; }

}
