#pragma once

#include "OrbFramework/Module/ModelMgr/IModel.h"

#include <memory>
#include <string_view>
#include <vector>

namespace OrbFramework {

// Makes the one instance of every model and leads them all through their life, always in the order of the table in
// ModelMgr.cpp.
class ModelMgr {
public:
    static void Initialize();
    static void InitializeGameData();
    static void InitializeDependentData();
    static void Clear();

    using Factory = std::unique_ptr<IModel> (*)();
    static bool Register(std::string_view name, Factory factory);
    static const std::vector<std::unique_ptr<IModel>>& Models();
};

// Beside the definition of a model class.
#define REGISTER_MODEL(Class)                                                                                          \
    static const bool isRegistered##Class = ::OrbFramework::ModelMgr::Register(                                        \
        #Class, []() -> std::unique_ptr<::OrbFramework::IModel> { return std::make_unique<Class>(); });

}
