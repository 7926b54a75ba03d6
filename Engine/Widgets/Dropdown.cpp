/*
 * Keeps a chosen index into a row of options and shows them in a list copied from a template
 * object. Open builds the list, fits its height and lays a blocker over the screen; a click on an
 * item or on the blocker closes both. An index of -1 stands for no choice.
 */
#include "Engine/Widgets/Dropdown.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Layout.h"

namespace Engine {

REGISTER_COMPONENT(Dropdown)

constexpr int topOrder = 30000;  // above all else in the same sorting layer

void Dropdown::SetOptions(std::vector<std::string> newOptions) {
    options = std::move(newOptions);
    // Fits the old index to the new options and renews the caption.
    SetValueWithoutNotify(value);
}

void Dropdown::SetValue(int index) {
    int before = value;
    SetValueWithoutNotify(index);
    // Compared after clamping: with three options and value 2, SetValue(9) ends at 2 and raises
    // nothing.
    if (value != before) Event_Changed.Raise(value);
}

void Dropdown::SetValueWithoutNotify(int index) {
    int last = static_cast<int>(options.size()) - 1;
    // Without options an index above 0 becomes 0 and a negative one stays; last is then -1, so the
    // caption is empty.
    value = options.empty() ? std::min(index, 0) : std::clamp(index, -1, last);
    if (caption) caption->SetText(value >= 0 && value <= last ? options[static_cast<size_t>(value)] : "");
}

// ---- the list ----

void Dropdown::Open() {
    if (openList || !list) return;
    openList = Scene::Instantiate(*list, &Owner());
    openList->SetName("Dropdown List");
    openList->GetOrAdd<Canvas>()->SetSorting("", topOrder);
    openList->SetActive(true);
    // Filled before it is shrunk, as the height depends on the items.
    FillList();
    ShrinkList();
    CoverScreen();
}

void Dropdown::FillList() {
    SceneObject* original = openList->Find("Viewport/Content/Item");
    if (!original) throw std::logic_error("the dropdown's list has no Viewport/Content/Item: " + Owner().Name());
    original->SetActive(false);
    for (int i = 0; i < static_cast<int>(options.size()); i++) {
        SceneObject* item = Scene::Instantiate(*original, original->Parent());
        item->SetName("Item " + std::to_string(i));
        item->SetActive(true);
        item->GetOrAdd<Button>()->Event_Clicked.Add(this, [this, i] {
            // Closed first, so that those who hear of the new value find no open list.
            Close();
            SetValue(i);
        });
        FillItem(*item, i);
    }
    // Removed at once, before ShrinkList measures the content.
    Scene::DestroyNow(original);
}

// A few options need no long list.
void Dropdown::ShrinkList() {
    Layout::Rebuild(*openList);
    SceneObject* content = openList->Find("Viewport/Content");
    float unused = content->Parent()->transform.Size().y - content->transform.Size().y;
    Vector2 size = openList->transform.Size();
    // A viewport of 300 with content of 120 has 180 unused, so a list of 400 shrinks to 220.
    // Taller content leaves the list as it is.
    if (unused > 0) openList->transform.SetSize({size.x, size.y - unused});
}

void Dropdown::FillItem(SceneObject& item, int index) {
    if (SceneObject* label = item.FindDescendant("Item Label"))
        if (auto* text = label->Get<Label>()) text->SetText(options[static_cast<size_t>(index)]);
    if (SceneObject* checkmark = item.FindDescendant("checkmark")) checkmark->SetActive(index == value);
}

void Dropdown::CoverScreen() {
    SceneObject* root = &Owner();
    // Runs to the top without stopping, so the outermost canvas wins; without one, the blocker
    // goes under the dropdown itself.
    for (SceneObject* object = root; object; object = object->Parent())
        if (object->Get<Canvas>()) root = object;
    blocker = Scene::Create("Blocker", root);
    blocker->transform.SetAnchors({0, 0}, {1, 1});
    // One below the list, so that the items stay above the blocker.
    blocker->Add<Canvas>()->SetSorting("", topOrder - 1);
    blocker->Add<TouchArea>();
    blocker->Add<Button>()->Event_Clicked.Add(this, &Dropdown::Close);
}

void Dropdown::Close() {
    for (auto* part : {&openList, &blocker}) {
        if (*part) (*part)->SetActive(false);
        Scene::Destroy(part->Get());
        *part = nullptr;
    }
}

void Dropdown::OnDisabled() {
    Control::OnDisabled();
    // The blocker may hang from an object further up, which stays active, and would go on covering
    // the screen.
    Close();
}

}
