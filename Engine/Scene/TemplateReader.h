#pragma once

#include "Engine/Core/Json.h"
#include "Engine/Scene/SceneObject.h"

namespace Engine {

// Builds the tree of a template from its JSON.
class TemplateReader {
public:
    explicit TemplateReader(std::string_view file) : context(file) {}
    SceneObject* Read(const json::value& value);

private:
    SceneObject* ReadObject(const json::value& value, SceneObject* parent);
    void Apply(const json::object& description, SceneObject& object);
    void ApplyToDescendants(const json::value& changes, SceneObject& object);
    // A list of fields makes several components of the kind.
    void ReadComponent(std::string_view name, const json::value& fields, SceneObject& object);
    void ReadFields(const json::value& fields, Component& component);
    void ReadOwnKey(std::string_view key, const json::value& value, SceneObject& object);
    void ReadAnchor(const json::value& value, Transform::Data& data);

    ReadContext context;
    std::string path;  // of the object that is being read
};

}
