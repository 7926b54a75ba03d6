/*
 * Makes the JSON text of a first template from the registered fields of a component class, and
 * writes it among the views. DraftTemplate lets a Draft walk the fields and sort them into plain
 * values, child widgets and a view on the same object, then joins the gathered lists.
 * WriteTemplateDraft adds the file's name and refuses to replace a file that exists.
 */
#include "App/TemplateDraft.h"

#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "Engine/Scene/Component.h"
#include "Engine/Scene/ComponentType.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <fmt/format.h>
#include <fmt/ranges.h>
#include <map>
#include <stdexcept>
#include <vector>

using Engine::ComponentType;

namespace Game {

namespace {

// Widgets that have a look of their own in Content/Views/Widgets.
const std::map<std::string_view, std::string_view> looks = {
    {"Button", "ButtonLantern"},       {"Toggle", "Toggle"},        {"Slider", "Slider"},
    {"InputField", "InputField"},      {"Dropdown", "Dropdown"},    {"ScrollRect", "ScrollList"},
    {"TwScrollView", "RecyclingList"}, {"PriceButton", "ButtonBuy"}};

// None for abstract classes either: no template can hold them.
const ComponentType* FindClass(std::string_view name) {
    const ComponentType* type = ComponentType::Find(name);
    return type && type->create ? type : nullptr;
}

// "Label" for a field of the type Ref<Engine::Label>, or a list of them; empty when it refers to nothing in a scene.
std::string TargetOf(const std::string& type) {
    constexpr std::string_view reference = "Ref<";
    size_t start = type.find(reference);
    if (start == type.npos) return "";
    start += reference.size();
    // The first closing bracket ends the inner type, so a list of references to Engine::Label
    // yields that name too. The next line cuts up to the last colon; without one, npos + 1 wraps
    // to 0 and nothing is cut.
    std::string target = type.substr(start, type.find('>', start) - start);
    target.erase(0, target.rfind(':') + 1);
    return target == "SceneObject" || FindClass(target) ? target : "";
}

std::string DraftChild(const std::string& name, const std::string& target) {
    if (auto look = looks.find(target); look != looks.end())
        return fmt::format(R"({{"name": "{}", "template": "{}"}})", name, look->second);
    if (target == "SceneObject") return fmt::format(R"({{"name": "{}", "size": [100, 100]}})", name);
    if (target == "Label")
        return fmt::format(R"({{"name": "{0}", "size": [200, 40], "Label": {{"text": "{0}"}}}})", name);
    return fmt::format(R"({{"name": "{}", "size": [100, 100], "{}": {{}}}})", name, target);
}

// The parts of a template, gathered class by class.
struct Draft {
    std::vector<std::string> components, children, values;

    void Add(const ComponentType& type) {
        std::string settings;
        // The class takes its place before its fields are read, so it stands ahead of its view. An
        // index is kept because Add can call itself, and the vector may move as it grows.
        const size_t place = components.size();
        components.emplace_back();
        for (const auto& field : type.fields()) {
            const std::string name(field.name), target = TargetOf(field.type);
            const ComponentType* view = name == "view" ? FindClass(target) : nullptr;
            if (target.empty()) {
                values.push_back(name);
            } else if (view) {  // it holds the widgets of its controller, on the same object
                settings = R"("view": ".")";
                Add(*view);
            } else if (field.type.starts_with("std::vector")) {
                // Two samples stand for the list: a field called rows gives rows_0 and rows_1.
                for (int i : {0, 1}) children.push_back(DraftChild(fmt::format("{}_{}", name, i), target));
            } else {
                children.push_back(DraftChild(name, target));
            }
        }
        components[place] = fmt::format("\"{}\": {{{}}}", type.name, settings);
    }
};

bool IsView(const ComponentType& type) {
    // Made just to learn its base class. FindClass has made sure that there is a create to call.
    std::unique_ptr<Engine::Component> sample(type.create());
    return dynamic_cast<OrbFramework::UIBase*>(sample.get());
}

}

std::string DraftTemplate(std::string_view className) {
    const ComponentType* type = FindClass(className);
    if (!type) throw std::invalid_argument(fmt::format("there is no component class {}", className));
    Draft draft;
    draft.Add(*type);
    std::string text = "{";
    if (!draft.values.empty())
        text += fmt::format("\"comment\": \"Can be set: {}.\",\n ", fmt::join(draft.values, ", "));
    // The canvas depends on the class that was asked for, not on a view that it holds.
    text += fmt::format("{}{}", IsView(*type) ? "\"Canvas\": {}, " : "", fmt::join(draft.components, ", "));
    if (!draft.children.empty())
        text += fmt::format(",\n \"children\": [\n     {}]", fmt::join(draft.children, ",\n     "));
    return text + "}\n";
}

std::filesystem::path WriteTemplateDraft(const std::string& className) {
    constexpr std::string_view controller = "Ctrl";
    std::string text = DraftTemplate(className), name = className;
    // BagCtrl is written to Bag.json. The draft above needs the full name, and an unknown class
    // throws there, before the disk is touched.
    if (name.ends_with(controller)) name.resize(name.size() - controller.size());
    auto content = std::filesystem::canonical(Engine::App::ProgramFolder() / "Content");  // that of the checkout
    auto file = content / "Views" / (name + ".json");
    if (std::filesystem::exists(file)) throw std::invalid_argument(file.string() + " is there already");
    Engine::Files::Replace(file, text);
    return file;
}

}
