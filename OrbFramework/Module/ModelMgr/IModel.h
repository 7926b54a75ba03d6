#pragma once

namespace OrbFramework {

// Holds the rules and the state of one feature.
class IModel {
public:
    virtual ~IModel() = default;
    virtual void Initialize() {}               // once, at start-up
    virtual void InitializeGameData() {}       // each time the player's data has been loaded
    virtual void InitializeDependentData() {}  // after all models have done that
    virtual void Clear() {}
};

}
