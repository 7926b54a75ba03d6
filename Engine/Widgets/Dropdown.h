#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Widgets/Control.h"
#include "Engine/Widgets/Label.h"

#include <string>
#include <vector>

namespace Engine {

// One choice out of a list that opens at a tap. The list is a copy of `list`, an inactive child with a ScrollRect whose
// "Viewport/Content/Item" is copied for each option; the option's text goes to the item's "Item Label", and its
// "checkmark", if any, marks the chosen one.
class Dropdown : public Control {
public:
    // Only for a real change, by the player or by code.
    Event<int> Event_Changed;

    const std::vector<std::string>& Options() const { return options; }
    void SetOptions(std::vector<std::string> value);
    int Value() const { return value; }  // -1: nothing chosen
    void SetValue(int index);
    void SetValueWithoutNotify(int index);
    Label* Caption() const { return caption.Get(); }

    bool IsOpen() const { return static_cast<bool>(openList); }
    void Open();
    void Close();

    void OnCreated() override { SetValueWithoutNotify(value); }
    void OnDisabled() override;

protected:
    void OnPointerClick(PointerEvent&) override { Open(); }
    void OnSubmit() override { Open(); }
    virtual void FillItem(SceneObject& item, int index);

private:
    void FillList();
    void ShrinkList();
    void CoverScreen();

    std::vector<std::string> options;
    int value = 0;
    Maybe<Label> caption;
    Ref<SceneObject> list;

    Ref<SceneObject> openList;
    Ref<SceneObject> blocker;  // over all the rest, while the list is open: a tap on it closes the list
    BOOST_DESCRIBE_CLASS(Dropdown, (Control), (), (), (options, value, caption, list))
};

}
