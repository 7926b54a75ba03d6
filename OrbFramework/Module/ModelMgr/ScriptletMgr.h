#pragma once

#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/ModelMgr/Registry.h"
#include "OrbFramework/Util/StepOrder.h"

#include <memory>

namespace OrbFramework {

class IUpdate {
public:
    virtual ~IUpdate() = default;
    virtual void Update() = 0;
};

class IAwake {
public:
    virtual ~IAwake() = default;
    virtual void Awake() = 0;
};

// Steps objects that are no components, in the order in which they came.
class ScriptletMgr : public Engine::Component {
public:
    static constexpr int stepOrder = StepOrder::registries;
    static void RegisterUpdate(IUpdate* target) { updates.Add(target, "重复注册IUpdate接口，请检查"); }
    // A class of which one instance is made and woken when this manager is created.
    template <class T>
    static bool RegisterAwake() {
        factories.push_back([]() -> std::unique_ptr<IAwake> { return std::make_unique<T>(); });
        return true;
    }

    void OnCreated() override;
    void OnStep() override { updates.Tell(&IUpdate::Update); }

private:
    static inline Registry<IUpdate> updates;
    static inline std::vector<std::unique_ptr<IAwake> (*)()> factories;
    std::vector<std::unique_ptr<IAwake>> awake;
    BOOST_DESCRIBE_CLASS(ScriptletMgr, (Engine::Component), (), (), ())
};

}
