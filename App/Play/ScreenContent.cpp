#include "App/Play/ScreenContent.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/DrawList.h"
#include "Engine/Drawing/Mask.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Drawing/Visual.h"
#include "Engine/Input/Input.h"
#include "Engine/Input/ScreenPoint.h"
#include "Engine/Scene/Path.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Label.h"

#include <fmt/format.h>
#include <map>

using namespace Engine;

namespace Game {

namespace {

// What masks and the screen's edges leave of it; negative sizes where it lies outside.
Rect VisiblePart(const SceneObject& object) {
    const Camera* camera = CameraOf(object);
    if (!camera) return {0, 0, -1, -1};
    Rect part = camera->AreaOf(object), screen{0, 0, Screen::Size().x, Screen::Size().y};
    Vector2 min = part.Min(), max = part.Max();
    auto clip = [&](const Rect& by) {
        min = {std::max(min.x, by.x), std::max(min.y, by.y)};
        max = {std::min(max.x, by.Max().x), std::min(max.y, by.Max().y)};
    };
    clip(screen);
    for (const SceneObject* parent = object.Parent(); parent; parent = parent->Parent())
        if (const auto* mask = parent->Get<Mask>(); mask && mask->IsActive()) clip(camera->AreaOf(mask->Area()));
    return Rect::At(min, max - min);
}

bool IsVisible(const DrawList::Item& item) {
    if (item.alpha * item.visual->Alpha() <= 0) return false;
    Rect part = VisiblePart(item.visual->Owner());
    return part.width >= 0 && part.height >= 0;
}

bool EndsWith(const ScreenContent::Entry* entry, const std::vector<PathStep>& steps) {
    for (auto step = steps.rbegin(); step != steps.rend(); ++step, entry = entry->parent)
        if (!entry || entry->object->Name() != step->name || (step->index >= 0 && step->index != entry->index))
            return false;
    return true;
}

}

ScreenContent::ScreenContent() {
    for (const DrawList::Item& item : DrawList::Collect()) {
        if (!IsVisible(item)) continue;
        for (const SceneObject* object = &item.visual->Owner(); object; object = object->Parent())
            shown.push_back(object);
    }
    std::sort(shown.begin(), shown.end());
    AddAll(Scene::Roots(), nullptr);
}

void ScreenContent::AddAll(const std::vector<SceneObject*>& neighbours, const Entry* parent) {
    std::map<std::string_view, int> counts, indices;
    for (const SceneObject* object : neighbours) counts[object->Name()] += object->IsActive();
    for (SceneObject* object : neighbours) {
        if (!object->IsActive()) continue;
        int index = indices[object->Name()]++;
        if (!std::binary_search(shown.begin(), shown.end(), object)) continue;
        const Entry& entry = entries.emplace_back(Entry{object, parent, parent ? parent->depth + 1 : 0, index,
                                                        counts[object->Name()] == 1, VisiblePart(*object)});
        std::vector<SceneObject*> children;
        for (int i = 0; i < object->ChildCount(); i++) children.push_back(object->Child(i));
        AddAll(children, &entry);
    }
}

std::vector<const ScreenContent::Entry*> ScreenContent::Find(std::string_view path) const {
    std::vector<PathStep> steps = SplitPath(path);
    std::vector<const Entry*> found;
    for (const Entry& entry : entries) {
        if (!EndsWith(&entry, steps)) continue;
        if (entry.depth + 1 == static_cast<int>(steps.size())) return {&entry};
        found.push_back(&entry);
    }
    return found;
}

std::string ScreenContent::FindOne(std::string_view path, const Entry*& found) const {
    auto all = Find(path);
    if (all.empty()) return fmt::format("there is no {}", path);
    if (all.size() > 1) return fmt::format("{} may mean {} or {}", path, WholePathOf(*all[0]), WholePathOf(*all[1]));
    found = all[0];
    if (found->visiblePart.width < 0 || found->visiblePart.height < 0)
        return fmt::format("{} lies outside of what can be seen", path);
    return "";
}

std::string ScreenContent::PathOf(const Entry& entry, int parents) {
    std::string name = entry.object->Name();
    if (!entry.isAlone) name += fmt::format("[{}]", entry.index);
    return parents == 0 || !entry.parent ? name : PathOf(*entry.parent, parents - 1) + "/" + name;
}

std::string ScreenContent::PathOf(const Entry& entry) const {
    for (int parents = 0; parents < entry.depth; parents++)
        if (std::string path = PathOf(entry, parents); Find(path) == std::vector{&entry}) return path;
    return WholePathOf(entry);
}

std::string ScreenContent::PathOf(const SceneObject& object) const {
    auto found =
        std::find_if(entries.begin(), entries.end(), [&](const Entry& entry) { return entry.object == &object; });
    return found == entries.end() ? object.Name() : PathOf(*found);
}

static std::string OnOneLine(std::string text) {
    std::replace(text.begin(), text.end(), '\n', ' ');
    return text;
}

std::string ScreenContent::Describe() const {
    std::string text;
    for (const Entry& entry : entries) {
        text += fmt::format("{:{}}{}", "", entry.depth * 2, PathOf(entry));
        if (const auto* label = entry.object->Get<Label>()) text += " \"" + OnOneLine(label->PlainText()) + '"';
        text += '\n';
    }
    return text;
}

SceneObject* ScreenContent::CoverOf(const SceneObject& object, Vector2 point) {
    auto hits = Input::AllHits(point);
    if (hits.empty()) return nullptr;
    SceneObject& top = hits.front()->Owner();
    bool isFamily = &top == &object || top.IsChildOf(object) || object.IsChildOf(top);
    return isFamily ? nullptr : &top;
}

std::vector<std::string> ScreenContent::TextsOf(const SceneObject& object) {
    std::vector<std::string> texts;
    for (const Label* label : object.GetAllInChildren<Label>())
        if (label->IsActive()) texts.push_back(label->PlainText());
    return texts;
}

}
