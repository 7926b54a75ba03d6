#include "OrbFramework/Module/ModelMgr/ModelMgr.h"

#include <algorithm>
#include <stdexcept>

namespace OrbFramework {

static std::vector<std::unique_ptr<IModel>> models;

const std::vector<std::unique_ptr<IModel>>& ModelMgr::Models() { return models; }

void ModelMgr::Initialize(std::span<const std::string_view> order) {
    for (const auto& [name, maker] : ModelClasses::All().All())
        if (std::find(order.begin(), order.end(), name) == order.end())
            throw std::logic_error("a model is missing in the order of models: " + name);
    models.clear();
    for (std::string_view name : order)
        if (auto model = ModelClasses::Make(name)) models.push_back(std::move(model));
    for (const auto& model : models) model->Initialize();
}

void ModelMgr::InitializeGameData() {
    for (const auto& model : models) model->InitializeGameData();
}

void ModelMgr::InitializeDependentData() {
    for (const auto& model : models) model->InitializeDependentData();
}

void ModelMgr::Clear() {
    for (const auto& model : models) model->Clear();
}

}
