/*
 * Builds trees of objects from JSON and registers the loader that turns them into Template assets.
 * Template::Parse hands the parsed text to TemplateReader::Read, which goes down through
 * ReadObject and Apply; there each key leads to ReadOwnKey or ReadComponent. The member path
 * follows the object being read, and context.place carries it into the messages. Most problems are
 * reported and passed over, so one run can show several. The objects stay outside the scene and
 * inactive, so no component callbacks run while they are read.
 */
#include "Engine/Scene/TemplateReader.h"

#include "Engine/Core/Log.h"
#include "Engine/Scene/Layers.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"

#include <cctype>
#include <map>

namespace Engine {

namespace {

// Corners as fractions of the parent, with y pointing up. Equal corners hold the object at a
// point; corners that lie apart stretch it with the parent.
struct Anchors {
    Vector2 min, max;
};

// "anchor": where in its parent an object holds on. The pivot follows, unless it is given: an object at the top right
// hangs by its own top right corner.
const std::map<std::string_view, Anchors> anchorsByName = {
    {"center", {{.5f, .5f}, {.5f, .5f}}}, {"top", {{.5f, 1}, {.5f, 1}}},
    {"bottom", {{.5f, 0}, {.5f, 0}}},     {"left", {{0, .5f}, {0, .5f}}},
    {"right", {{1, .5f}, {1, .5f}}},      {"topLeft", {{0, 1}, {0, 1}}},
    {"topRight", {{1, 1}, {1, 1}}},       {"bottomLeft", {{0, 0}, {0, 0}}},
    {"bottomRight", {{1, 0}, {1, 0}}},    {"fill", {{0, 0}, {1, 1}}},
    {"topEdge", {{0, 1}, {1, 1}}},        {"bottomEdge", {{0, 0}, {1, 0}}},
    {"leftEdge", {{0, 0}, {0, 1}}},       {"rightEdge", {{1, 0}, {1, 1}}},
    {"middleRow", {{0, .5f}, {1, .5f}}},  {"middleColumn", {{.5f, 0}, {.5f, 1}}}};

// The keys in lower case that place an object; "name", "active", "layer", "template", "set" and "children" come on top.
const std::map<std::string_view, void (*)(const json::value&, Transform::Data&, ReadContext&)> placementKeys = {
    {"pivot", [](auto& value, auto& data, auto& context) { ReadValue(value, data.pivot, context); }},
    {"position", [](auto& value, auto& data, auto& context) { ReadValue(value, data.anchoredPosition, context); }},
    {"z", [](auto& value, auto& data, auto& context) { ReadValue(value, data.z, context); }},
    // With anchors that lie apart: how much larger than the span between them.
    {"size", [](auto& value, auto& data, auto& context) { ReadValue(value, data.sizeDelta, context); }},
    {"angle", [](auto& value, auto& data, auto& context) { ReadValue(value, data.eulerAngles.z, context); }},
    {"scale",
     [](auto& value, auto& data, auto& context) {
         // A plain number scales x and y alike: 0.5 gives 0.5 for both. Anything else is read as a
         // whole scale.
         if (!value.is_number()) return ReadValue(value, data.scale, context);
         ReadValue(value, data.scale.x, context);
         data.scale.y = data.scale.x;
     }},
    // Left, bottom, right, top: how far inside its anchors each edge lies.
    {"margins", [](auto& value, auto& data, auto& context) {
         Rect edges;
         ReadValue(value, edges, context);
         // Right and top count inwards, hence the minus signs. Margins 10, 20, 30, 40 give min
         // (10, 20) and max (-30, -40), so sizeDelta is (-40, -60); with a pivot of (0.5, 0.5) the
         // position is (-10, -10). The pivot must therefore be known before this runs.
         Vector2 min{edges.x, edges.y}, max{-edges.width, -edges.height};
         data.sizeDelta = max - min;
         data.anchoredPosition = min + (max - min) * data.pivot;
     }}};

}

SceneObject* TemplateReader::Read(const json::value& value) {
    SceneObject* root = ReadObject(value, nullptr);
    if (!root) return nullptr;
    // Work that was put off runs only when the whole tree stands, and binding comes after it.
    // Passing true includes components on inactive objects.
    context.RunWaiting();
    for (Component* component : root->GetAllInChildren<Component>(true)) component->Type().bind(*component);
    return root;
}

SceneObject* TemplateReader::ReadObject(const json::value& value, SceneObject* parent) {
    context.place = path;
    if (!value.is_object()) {
        context.Problem("expects an object");
        return nullptr;
    }
    const json::object& description = value.as_object();
    SceneObject* object = nullptr;
    // Starts from a copy, so the keys that follow change this object and not the shared template.
    // CopyTree also keeps it out of the scene, which Instantiate would not. If the template is
    // missing, an empty object takes its place and the rest of the description is still read.
    if (const json::value* base = description.if_contains("template"); base && base->is_string()) {
        if (const auto* original = Assets::Load<Template>(base->as_string()))
            object = Scene::CopyTree(original->Root());
        else
            context.Problem("names a missing template \"" + std::string(base->as_string()) + "\"");
    }
    if (!object) object = new SceneObject("");
    // Linked before Apply, so that a path with "../" can already climb from the new object.
    if (parent) {
        object->parent = parent;
        parent->children.push_back(object);
    }
    Apply(description, *object);
    return object;
}

void TemplateReader::Apply(const json::object& description, SceneObject& object) {
    // The name comes before all else because path is built from it.
    if (const json::value* name = description.if_contains("name"); name && name->is_string())
        object.SetName(name->as_string());
    std::string outerPath = path;
    // Inside "Panel" the child "title" makes this "Panel/title". The old path is put back at the
    // end, so the next sibling starts from "Panel" again.
    path += (path.empty() ? "" : "/") + object.Name();
    // First the anchors: they bring a pivot along, on which positions and margins lean.
    if (const json::value* anchor = description.if_contains("anchor")) ReadAnchor(*anchor, object.transform.data);
    // The loop below meets "pivot" once more and sets the same value. The other keys run in the
    // order they are written: a "set" finds the children of the base template and of a "children"
    // key before it, but not those of a later one.
    if (const json::value* pivot = description.if_contains("pivot")) ReadOwnKey("pivot", *pivot, object);
    for (const auto& [key, value] : description) {
        // Set anew for each key, since reading the one before may have left the place of a child
        // or a field here.
        context.place = path;
        // The cast matters: isupper isn't defined for negative values, which a plain char may
        // hold.
        if (!key.empty() && std::isupper(static_cast<unsigned char>(key[0])))
            ReadComponent(key, value, object);
        else
            ReadOwnKey(key, value, object);
    }
    path = outerPath;
}

void TemplateReader::ReadOwnKey(std::string_view key, const json::value& value, SceneObject& object) {
    // The first three have been dealt with by ReadObject and Apply; a "comment" is accepted and
    // ignored.
    if (key == "name" || key == "template" || key == "anchor" || key == "comment") return;
    // Only the object's own flag is set. Whether a copy is really active is worked out when it
    // enters the scene.
    if (key == "active") return ReadValue(value, object.isActiveSelf, context);
    if (key == "set") return ApplyToDescendants(value, object);
    if (key == "layer") {
        std::string layer;
        ReadValue(value, layer, context);
        object.layer = layers.Find(layer);
        if (object.layer < 0) context.Problem("names an unknown layer \"" + layer + "\"");
        return;
    }
    if (key == "children") {
        if (!value.is_array()) return context.Problem("expects a list of children");
        // New children are appended, so those that came with a base template stay and keep their
        // places in front.
        for (const json::value& child : value.as_array()) ReadObject(child, &object);
        return;
    }
    auto found = placementKeys.find(key);
    if (found == placementKeys.end()) return context.Problem("unknown key \"" + std::string(key) + "\"");
    found->second(value, object.transform.data, context);
}

void TemplateReader::ApplyToDescendants(const json::value& changes, SceneObject& object) {
    if (!changes.is_object()) return context.Problem("expects changes by path");
    for (const auto& [target, change] : changes.as_object()) {
        // The change goes through Apply, so it may hold whatever an object's description may, even
        // "children" or a further "set". A path of "." leads back to the object itself.
        SceneObject* descendant = Detail::FindByPath(object, target);
        if (descendant && change.is_object())
            Apply(change.as_object(), *descendant);
        else
            context.Problem("finds no \"" + std::string(target) + "\" to change");
    }
}

void TemplateReader::ReadComponent(std::string_view name, const json::value& fields, SceneObject& object) {
    const ComponentType* type = ComponentType::Find(name);
    if (!type || !type->create) return context.Problem("unknown component \"" + std::string(name) + "\"");
    // A list adds a new component for each of its elements, even if the object already has some of
    // this type. A single set of fields changes the existing component and adds one only when
    // there is none.
    if (fields.is_array()) {
        for (const json::value& each : fields.as_array()) ReadFields(each, *object.Add(*type));
        return;
    }
    Component* component = nullptr;
    // The type must be the very same, not a derived one. The loop doesn't stop at a match, so of
    // several the last is changed.
    for (Component* existing : object.Components())
        if (&existing->Type() == type) component = existing;
    ReadFields(fields, component ? *component : *object.Add(*type));
}

void TemplateReader::ReadFields(const json::value& fields, Component& component) {
    const std::string name(component.Type().name);
    if (!fields.is_object()) return context.Problem("expects the fields of " + name);
    for (const auto& [field, value] : fields.as_object()) {
        // Makes messages point at the field, as in "Panel/title: Label.text".
        context.place = path + ": " + name + "." + std::string(field);
        context.owner = &component.Owner();
        // Belongs to every component, so it is handled before the type's own fields are asked.
        if (field == "enabled")
            ReadValue(value, component.isEnabled, context);
        else if (!component.Type().read(component, field, value, context))
            context.Problem("is no such field");
    }
}

void TemplateReader::ReadAnchor(const json::value& value, Transform::Data& data) {
    if (value.is_array()) {
        // The four numbers are two corners, so width and height hold the upper right one here and
        // not a size: 0, 0, 1, 0.5 spans the lower half of the parent. Unlike a named anchor, this
        // leaves the pivot as it was.
        Rect corners;
        ReadValue(value, corners, context);
        data.anchorMin = corners.Min();
        data.anchorMax = {corners.width, corners.height};
        return;
    }
    auto found = value.is_string() ? anchorsByName.find(value.as_string()) : anchorsByName.end();
    if (found == anchorsByName.end()) return context.Problem("unknown anchor");
    data.anchorMin = found->second.min;
    data.anchorMax = found->second.max;
    // The middle of the two corners: "leftEdge" runs from (0, 0) to (0, 1) and gives (0, 0.5).
    data.pivot = (data.anchorMin + data.anchorMax) / 2;
}

// ---- the asset ----

std::unique_ptr<Template> Template::Parse(std::string_view text, std::string_view file) {
    auto value = ParseJson(text, file);
    // Null comes back when the text can't be parsed or its top value isn't an object. Otherwise
    // the Template takes over the tree and deletes it in the end.
    SceneObject* root = value ? TemplateReader(file).Read(*value) : nullptr;
    return root ? std::make_unique<Template>(root) : nullptr;
}

static std::string PathBelow(const SceneObject& root, const SceneObject& object) {
    // The object must be the root or lie below it, since the walk up the parents stops only there.
    if (&object == &root) return object.Name();
    return PathBelow(root, *object.Parent()) + "/" + object.Name();
}

void Template::CheckFields() const {
    for (const Component* component : root->GetAllInChildren<Component>(true))
        for (std::string_view field : component->Type().emptyFields(*component))
            Log::ContentError(PathBelow(*root, component->Owner()),
                              std::string(component->Type().name) + "." + std::string(field) + " finds no widget");
}

static Asset* ReadTemplate(const std::string& name, const std::filesystem::path& file) {
    auto text = Assets::ReadFile(file.string());
    auto found = Template::Parse(text.value_or(""), file.string());
    // A root that has no name of its own is called after the asset, so copies of it can be found
    // by name.
    if (found && found->Root().Name().empty()) found->Root().SetName(name);
    return found.release();
}

// Made during static initialisation; it ties the ".json" ending to ReadTemplate for the Template
// type.
static const AssetRegistration<Template> registration{{{".json"}, ReadTemplate}};

}
