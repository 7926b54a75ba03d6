/*
 * Checks that DraftTemplate turns the name of a class into template text that Template::Parse can
 * read, with objects named after the widgets the class needs.
 */
#include "App/TemplateDraft.h"

#include "Engine/Scene/ComponentType.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Button.h"
#include "Support/EngineTest.h"

using namespace Engine;

class TemplateDraftTest : public EngineTest {};

TEST_F(TemplateDraftTest, HasAPlaceForEachWidgetOfAClass) {
    auto view = Template::Parse(Game::DraftTemplate("PopupWindowsUI_Small"), "draft");
    // The names must match letter for letter, cancleButton included.
    for (const char* name : {"confirmButton", "cancleButton", "closeButton"})
        EXPECT_TRUE(view->Root().Find(name)->Get<Button>()) << name;
    auto screen = Template::Parse(Game::DraftTemplate("HuntListUICtrl"), "draft");
    EXPECT_TRUE(screen->Root().Find("closeBtn")->Get<Button>()) << "the widgets stand in the class of its view";
    // An unknown name must throw, not give an empty draft.
    EXPECT_THROW(Game::DraftTemplate("Nonsense"), std::invalid_argument);
}

// Whatever it gets wrong is a content error, and fails the test.
TEST_F(TemplateDraftTest, CanBeReadForEveryClass) {
    for (const ComponentType* type : ComponentType::All()) {
        // A type without a create function can't be made by itself, so it needs no draft.
        if (!type->create) continue;
        EXPECT_TRUE(Template::Parse(Game::DraftTemplate(type->name), type->name));
    }
}
