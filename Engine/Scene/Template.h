#pragma once

#include "Engine/Assets/Assets.h"
#include "Engine/Scene/SceneObject.h"

#include <memory>

namespace Engine {

// A tree of objects read once from a JSON file and copied ever after: Scene::Instantiate(template.Root()).
//     {"name": "Panel", "anchor": "center", "size": [640, 760], "Image": {"sprite": "Common/panel"},
//      "children": [{"name": "title", "template": "TitleRibbon", "set": {"text": {"Label": {"text": "..."}}}}]}
// Lower-case keys place the object (see TemplateReader.cpp), capitalised ones name components and set their fields.
// "template" starts from a copy of another template; "set" changes objects below it by their path.
class Template : public Asset {
public:
    explicit Template(SceneObject* root) : root(root) {}
    SceneObject& Root() const { return *root; }
    // The component of this type on the root; none when it has no such.
    template <class T>
    T* Get() const {
        return root->Get<T>();
    }

    // Reports each field of its components that lacks its widget; for whole views, since parts are filled by what uses
    // them. What may be absent is a Maybe<>.
    void CheckFields() const;

    // From a text, for tests and tools; none after a content error.
    static std::unique_ptr<Template> Parse(std::string_view json, std::string_view file);

private:
    std::unique_ptr<SceneObject> root;
};

}
