#pragma once

#include "Engine/Core/Catalog.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

#include <memory>
#include <span>
#include <string_view>
#include <vector>

namespace OrbFramework {

// Makes the one instance of every model and leads them all through their life, always in the same order.
class ModelMgr {
public:
    // In this order, which names every model.
    static void Initialize(std::span<const std::string_view> order);
    static void InitializeGameData();
    static void InitializeDependentData();
    static void Clear();

    static const std::vector<std::unique_ptr<IModel>>& Models();
};

using ModelClasses = Engine::Classes<IModel>;

// Beside the definition of a model class.
#define REGISTER_MODEL(Class) REGISTER_CLASS(::OrbFramework::ModelClasses, Class)

}
