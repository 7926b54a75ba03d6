/*
 * Builds the models from a list of names and passes each stage of their life on in that order.
 */
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"

#include <algorithm>
#include <stdexcept>

namespace OrbFramework {

static std::vector<std::unique_ptr<IModel>> models;

const std::vector<std::unique_ptr<IModel>>& ModelMgr::Models() { return models; }

void ModelMgr::Initialize(std::span<const std::string_view> order) {
    // Checks that no registered class is left out of the order. It throws before the present
    // models are touched.
    for (const auto& [name, maker] : ModelClasses::All().All())
        if (std::find(order.begin(), order.end(), name) == order.end())
            throw std::logic_error("a model is missing in modelOrder (ModelOrder.h): " + name);
    models.clear();
    for (std::string_view name : order) {
        models.push_back(ModelClasses::Make(name));
        if (!models.back()) throw std::logic_error("the order of models names an unknown one: " + std::string(name));
    }
    // A loop of its own, so that all models exist in Models() before the first is initialized.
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
