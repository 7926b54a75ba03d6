#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

class CombatUnitMgr_Chapter;

// The ground that the heroes watch: tells the manager which monsters come and go.
class FindMonsterRange : public Engine::Component {
public:
    static FindMonsterRange* Create(CombatUnitMgr_Chapter& combatUnitMgr);
    void OnCreated() override;

private:
    BOOST_DESCRIBE_CLASS(FindMonsterRange, (Engine::Component), (), (), ())
    CombatUnitMgr_Chapter* combatUnitMgr = nullptr;
};

}
