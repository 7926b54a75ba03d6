#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <google/protobuf/map.h>
#include <vector>

namespace Engine {
class Label;
}

namespace Game {

// A line with one attribute of a piece of equipment. Build on Content/Views/Widgets/EquipAttribute.json.
class EquipMainAttr : public OrbFramework::BindableScriptlet {
public:
    using Attributes = google::protobuf::Map<int, float>;  // by EAttrType
    // A line for each, as far as there are lines; the others are hidden.
    static void ShowAll(const std::vector<Engine::Ref<EquipMainAttr>>& lines, const Attributes& attributes);
    // The same, marking what is more or less than the old piece has.
    static void ShowAll(const std::vector<Engine::Ref<EquipMainAttr>>& lines, const Attributes& attributes,
                        const Attributes& old);

    // Without marks.
    void SetEquipMainAttr(int type, float value);
    // Marks a change by whole numbers.
    void ChallengeAttr(float oldValue, float newValue);
    void ShowHoldUpDownTag(bool isShown);

private:
    Engine::Ref<Engine::SceneObject> attrUp, attrDown;
    Engine::Ref<Engine::Label> attrTitleTxt, attrNumTxt;
    Engine::Maybe<Engine::Label> descriptionTxt;
    BOOST_DESCRIBE_CLASS(EquipMainAttr, (OrbFramework::BindableScriptlet), (), (),
                         (attrUp, attrDown, attrTitleTxt, attrNumTxt, descriptionTxt))
};

}
