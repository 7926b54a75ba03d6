/*
 * Checks the framework's widgets and helpers, from panel animations, dialogs and buttons to texts,
 * tabs, input blocking and field binding. The fixture starts ResMgr and builds objects from JSON
 * given in the test; others come from UIMgr as whole dialogs. A test then clicks or raises events
 * directly, lets time pass with Run or RunFrame, and reads the widgets. Where the time scale is
 * set to 0, the behaviour has to go on while the game is paused. Tests with translated texts first
 * hook up the table loaders.
 */
#include "Engine/Animation/Tween.h"
#include "Engine/Assets/TextAsset.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/InputField.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/InputFieldTextBlocker.h"
#include "OrbFramework/Module/UIComponent/ManualDisconnectUICtrl.h"
#include "OrbFramework/Module/UIComponent/PopupWindowsUI_Small.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIComponent/TextFilter.h"
#include "OrbFramework/Module/UIComponent/Toolbox/OrbTabControl.h"
#include "OrbFramework/Module/UIComponent/Toolbox/SButton.h"
#include "OrbFramework/Module/UIComponent/Toolbox/TypewriterEffect.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "OrbFramework/Module/UIMgr/Toolbox/BindProperty.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Support/EngineTest.h"

using namespace OrbFramework;
using namespace Engine;

// Handler for the table events: the name asked for is taken as an asset name, and the whole file
// comes back as text.
static std::string LoadTable(const std::string& name) { return ResMgr::Load<TextAsset>(name)->Text(); }

class UIWidgetsTest : public EngineTest {
public:
    UIWidgetsTest() { ResMgr::Initialize(); }
    // Builds an object from JSON. The template is stored before its root is used, and it stays
    // until the test ends.
    SceneObject* Make(std::string_view json) {
        templates.push_back(Template::Parse(json, "test"));
        return Scene::Instantiate(templates.back()->Root());
    }
    // Held by pointer, so a template keeps its address when the vector grows.
    std::vector<std::unique_ptr<Template>> templates;
};

TEST_F(UIWidgetsTest, PanelsPopUpWhileTheGameIsPaused) {
    // The panel needs a parent, since the mask is put beside it as a sibling. Its pointer is taken
    // now because the mask will become child 0 and push the panel to index 1.
    SceneObject* panel = Make(R"({"children": [{"name": "panel"}]})")->Child(0);
    Time::SetScale(0);
    int ended = 0;
    TransformExpansion::PlayUIAnimation(*panel, UIAnimationEnum::Appear).OnComplete([&] { ended++; });
    auto* group = panel->Get<CanvasGroup>();
    EXPECT_EQ(group->Alpha(), 0);
    SceneObject* mask = panel->Parent()->Child(0);
    EXPECT_TRUE(mask->IsActive()) << "an early tap must not reach what lies behind";
    EXPECT_FALSE(group->BlocksTouches()) << "nor the panel itself";
    Run(.4);
    EXPECT_TRUE(group->BlocksTouches());
    EXPECT_EQ(ended, 1);
    EXPECT_EQ(group->Alpha(), 1);
    EXPECT_EQ(panel->transform.LocalScale(), Vector3(1, 1, 1));
    EXPECT_EQ(mask->Name(), "Mask");
    EXPECT_FLOAT_EQ(mask->Get<Image>()->Alpha(), .86f);

    TransformExpansion::PlayUIAnimation(*panel, UIAnimationEnum::Hide);
    // The mask goes at once, while the panel stays active until its animation is over.
    EXPECT_FALSE(mask->IsActive());
    Run(.1);
    TransformExpansion::PlayUIAnimation(*panel, UIAnimationEnum::Appear);  // in the middle of it
    // Long enough for the interrupted hiding to have ended, too. If it still ran, it would switch
    // the panel off in the end.
    Run(.4);
    EXPECT_TRUE(panel->IsActive());
    TransformExpansion::PlayUIAnimation(*panel, UIAnimationEnum::Hide);
    Run(.4);
    EXPECT_FALSE(panel->IsActive());

    // The hiding starts from within the end of the appearing, when that animation is just being
    // cleared away; the new one must neither be lost nor finish at once.
    TransformExpansion::PlayUIAnimation(*panel, UIAnimationEnum::Appear).OnComplete([&] {
        TransformExpansion::PlayUIAnimation(*panel, UIAnimationEnum::Hide);
    });
    Run(.05);
    EXPECT_FLOAT_EQ(mask->Get<Image>()->Alpha(), .86f) << "only the first time it fades in";
    // At .35 seconds the appearing is over and the hiding under way, so the panel is still active;
    // .3 seconds later it is gone.
    Run(.3);
    EXPECT_TRUE(panel->IsActive()) << "a play that the last one's end asks for takes its time, too";
    Run(.3);
    EXPECT_FALSE(panel->IsActive());

    TransformExpansion::PlayUIAnimation(*panel, UIAnimationEnum::Appear);
    // Hides without an animation and has to stop the one in progress.
    TransformExpansion::HideUIAnimation(*panel);
    EXPECT_FALSE(panel->IsActive());
    // Switched on by hand, so that anything left of the cancelled animation would have its chance
    // to act on the panel.
    panel->SetActive(true);
    Run(.4);
    EXPECT_TRUE(panel->IsActive()) << "what was called off doesn't go on";
}

TEST_F(UIWidgetsTest, TheMaskLeavesRoomForATapBesideThePanel) {
    const SceneObject* view = Make(R"({"children": [
        {"name": "behind"}, {"name": "closeArea", "TouchArea": {}, "Button": {}}, {"name": "panel"}]})");
    TransformExpansion::PlayUIAnimation(*view->Find("panel"), UIAnimationEnum::Appear);
    std::string order;
    for (int i = 0; i < view->ChildCount(); i++) order += view->Child(i)->Name() + " ";
    // The mask goes below closeArea and not directly below the panel. There it would cover
    // closeArea and take the tap meant to close the panel.
    EXPECT_EQ(order, "behind Mask closeArea panel ");
}

TEST_F(UIWidgetsTest, DialogHidesBeforeItsActionRuns) {
    auto* dialog = UIMgr::ShowUI<PopupWindowsUI_Small>();
    // Starts as true, so the check below fails as well if the action never runs.
    bool wasOpen = true;
    dialog->RefreshUI_OneButton("title", "text", "yes", [&] {
        wasOpen = UIMgr::IsOpen("PopupWindowsUI_Small");
        // The action opens the same dialog again. If the dialog were hidden only after its action,
        // this second showing would be closed right away.
        UIMgr::ShowUI<PopupWindowsUI_Small>()->RefreshUI_TwoButton("again", "", "yes", nullptr, "no", nullptr);
    });
    EXPECT_FALSE(dialog->Owner().FindDescendant("cancleButton")->IsActive());
    auto* confirm = dialog->Owner().FindDescendant("confirmButton")->Get<Button>();
    confirm->Click();
    EXPECT_FALSE(wasOpen);
    EXPECT_TRUE(UIMgr::IsOpen("PopupWindowsUI_Small"));
    // The dialog is reused, so the two-button form has to bring back the button that the
    // one-button form switched off.
    EXPECT_TRUE(dialog->Owner().FindDescendant("cancleButton")->IsActive());
    EXPECT_EQ(dialog->Owner().FindDescendant("title")->Get<Label>()->Text(), "again");
}

TEST_F(UIWidgetsTest, ReconnectingHasToWait) {
    TableDataMgr::Event_OnLoadOneTableData.Add(LoadTable);
    TextTableMgr::Event_OnLoadOneTableData.Add(LoadTable);
    int reconnected = 0;
    GameLink::OnGameClientManualReconnect = [&] { reconnected++; };
    // The countdown has to go on although game time stands still.
    Time::SetScale(0);
    auto* dialog = UIMgr::ShowUI<ManualDisconnectUICtrl>();
    dialog->RefreshUI(DisconnectionType{}, 7);
    auto* button = dialog->Owner().FindDescendant("reconnectButton")->Get<Button>();
    auto* text = dialog->Owner().FindDescendant("reconnectText")->Get<Label>();
    RunFrame();
    EXPECT_EQ(text->Text(), "重新连接(4)");
    // Comes too early: the dialog stays open, and the count of 1 at the end shows that this click
    // asked for no reconnection.
    button->Click();
    EXPECT_TRUE(UIMgr::IsOpen<ManualDisconnectUICtrl>());
    Run(5);
    // Once the number is gone from the text, a click counts: it calls the handler and closes the
    // dialog.
    EXPECT_EQ(text->Text(), "重新连接");
    button->Click();
    EXPECT_EQ(reconnected, 1);
    EXPECT_FALSE(UIMgr::IsOpen<ManualDisconnectUICtrl>());
}

TEST_F(UIWidgetsTest, ButtonsRestAfterAClick) {
    auto* button = Make(R"({"template": "ButtonLantern"})")->Get<Button>();
    Time::SetScale(0);
    button->Click();
    EXPECT_FALSE(button->CanBeUsed());
    // The end of the rest must not hang on the button's tweens; otherwise killing them would leave
    // it unusable for good.
    Tweens::KillAll(button->Owner());
    Run(.55);
    EXPECT_TRUE(button->CanBeUsed());
    button->Click();
    // Switching the object off and on ends the rest at once, with no time passing.
    button->Owner().SetActive(false);
    button->Owner().SetActive(true);
    EXPECT_TRUE(button->CanBeUsed());
}

TEST_F(UIWidgetsTest, SliderCountsFullBars) {
    // The foreground's width is a share of the area's 200: a value of .8 gives 160.
    auto* slider = Make(R"({"TwSlider": {"isDynamic": true}, "children": [
        {"name": "foreArea", "size": [200, 20], "children": [{"name": "foreground", "Image": {}}]}]})")
                       ->Get<TwSlider>();
    auto width = [&] { return slider->Owner().FindDescendant("foreground")->transform.SizeDelta().x; };
    int crossed = 0, ended = 0;
    // A right event adds 1 and a wrong one 100, so a sum of exactly 1 means one event, with a
    // value of at least 1.
    slider->Event_OnValueReachMax.Add([&](float value) { crossed += value >= 1 ? 1 : 100; });
    slider->Event_OnAnimationCompleted.Add([&] { ended++; });
    slider->SetValueWithOutAnimation(.8f);
    EXPECT_FLOAT_EQ(width(), 160);
    // Goes from .8 over the full bar to .3 of the next one: one crossing, then a width of .3 * 200
    // = 60. The two runs below place the end between .45 and .55 seconds.
    slider->SetValue(1.3f);
    Run(.45);
    EXPECT_EQ(ended, 0);
    Run(.1);
    EXPECT_EQ(crossed, 1);
    EXPECT_EQ(ended, 1);
    EXPECT_NEAR(width(), 60, .01);
    slider->SetValue(1.3f);  // no way to go: no event
    RunFrame();
    EXPECT_EQ(ended, 1);
}

TEST_F(UIWidgetsTest, GuardedButtonTakesOneClickATime) {
    auto* button = Make(R"({"SButton": {"resetType": "Auto", "autoResetTime": 0.5}})")->Get<SButton>();
    int clicks = 0;
    button->Event_Clicked.Add([&] { clicks++; });
    PointerEvent event;
    button->OnPointer(PointerKind::Click, event);
    // Falls into the reset time of .5 seconds and is dropped.
    button->OnPointer(PointerKind::Click, event);
    EXPECT_EQ(clicks, 1);
    Time::SetScale(0);
    // Game time stands still, so the button opens again only if its reset doesn't depend on the
    // time scale.
    Run(.6);
    button->OnPointer(PointerKind::Click, event);
    EXPECT_EQ(clicks, 2);
}

TEST_F(UIWidgetsTest, TypesColouredTexts) {
    auto* effect = Make(R"({"Label": {}, "TypewriterEffect": {"staticWord": ":"}})")->Get<TypewriterEffect>();
    effect->StartEffect("灯<color=#f00>火a</color>!");
    // Tags aren't words of their own. Each coloured letter gets its own complete pair, so the text
    // is valid markup wherever the typing stops.
    EXPECT_EQ(effect->Words(),
              (std::vector<std::string>{"灯", "<color=#f00>火</color>", "<color=#f00>a</color>", "!"}));
    auto* label = effect->Owner().Get<Label>();
    Run(.41);
    // The static word stands in front from the start and isn't one of the typed words.
    EXPECT_EQ(label->Text(), ":灯<color=#f00>火</color>");
    // Puts in the remaining words at once; the label is read a frame later.
    effect->FinishEffect();
    RunFrame();
    EXPECT_EQ(label->PlainText(), ":灯火a!");
    EXPECT_FALSE(effect->IsStartType());
}

TEST_F(UIWidgetsTest, LettersAreShadedFromTopToBottom) {
    TextStyle style;
    style.shade = TextShade{{1, 0, 0, 1}, {0, 0, 1, 1}};
    TextBlock block("|", style);
    block.Fit({100, 100}, false, false);
    Picture picture = block.Draw(1, 100, 100);
    // Takes only fully opaque pixels, as the half-covered ones at the edges would blur the
    // comparison. Rows are walked with growing y, so the front has the smallest y.
    std::vector<Pixel> column;
    for (int y = 0; y < 100; y++)
        for (int x = 0; x < 100; x++)
            if (picture.At(x, y).a == 255) column.push_back(picture.At(x, y));
    // Has to stop the test here: front() and back() are undefined on an empty vector.
    ASSERT_FALSE(column.empty());
    EXPECT_GT(column.front().b, column.back().b);
    EXPECT_LT(column.front().r, column.back().r);
    // Neither colour has any green, so no mixture of them may have it.
    EXPECT_EQ(column.front().g, 0);
}

TEST_F(UIWidgetsTest, LabelsFollowTheLanguage) {
    TableDataMgr::Event_OnLoadOneTableData.Add(LoadTable);
    TextTableMgr::Event_OnLoadOneTableData.Add(LoadTable);
    int language = TableDataMgr::LanguageID_CN;
    // Captures the variable by reference, so the assignment further down changes the language
    // without a new handler.
    GameLink::GetLanguageId = [&] { return language; };

    auto *level = Make(R"({"Label": {}})")->Get<Label>(), *gone = Make(R"({"Label": {}})")->Get<Label>();
    TextExpansion::SetText(gone, Texts::startGame);
    // Replaced by the next call. The update must use the newest text of a label, together with its
    // argument 7.
    TextExpansion::SetText(level, Texts::startGame);
    TextExpansion::SetText(level, Texts::stageNumber, 7);
    EXPECT_EQ(level->Text(), "第 7 关");
    // One label is inactive and the other destroyed when the language changes: the first must
    // still be translated, the second passed over.
    level->Owner().SetActive(false);
    Scene::DestroyNow(&gone->Owner());
    language = TableDataMgr::LanGuageID_EN;
    TextExpansion::UpdateAllText();
    EXPECT_EQ(level->Text(), "Stage 7");
}

TEST_F(UIWidgetsTest, TemplatesNameFixedTexts) {
    TableDataMgr::Event_OnLoadOneTableData.Add(LoadTable);
    TextTableMgr::Event_OnLoadOneTableData.Add(LoadTable);
    int language = TableDataMgr::LanguageID_CN;
    GameLink::GetLanguageId = [&] { return language; };

    // No SetText call here: the component takes the id from the template, fills the label and
    // still follows a change of language.
    auto* hint = Make(R"({"Label": {}, "TextId": {"id": 200006002}})")->Get<Label>();
    EXPECT_EQ(hint->Text(), "点击任意处关闭");
    language = TableDataMgr::LanGuageID_EN;
    TextExpansion::UpdateAllText();
    EXPECT_EQ(hint->Text(), "Tap to close");
}

TEST_F(UIWidgetsTest, TabsShowTheirPageAndForgetTheLooksTheyHadBefore) {
    // Buttons, images and pages belong together by the number at the end of their names; nothing
    // else in the template links them.
    auto* tabs = Make(R"({"OrbTabControl": {"buttonSwitchType": "ChangeSprite"}, "children": [
        {"name": "tabButtons_0", "Button": {}}, {"name": "tabButtons_1", "Button": {}},
        {"name": "tabButtonImages_0", "Image": {}}, {"name": "tabButtonImages_1", "Image": {}},
        {"name": "tabPages_0", "CanvasGroup": {}}, {"name": "tabPages_1", "CanvasGroup": {}}]})")
                     ->Get<OrbTabControl>();
    auto part = [&](const char* name) { return tabs->Owner().Find(name); };
    auto sprite = [](const char* name) { return Ref(Assets::Load<Sprite>(std::string("Common/") + name)); };
    auto looks = [&] {
        std::string text;
        for (const char* image : {"tabButtonImages_0", "tabButtonImages_1"})
            text += part(image)->Get<Image>()->GetSprite() == sprite("tab_on") ? "on " : "off ";
        return text;
    };
    // Initialized twice on purpose, as a reused view would do. What the first call set up must not
    // disturb the looks after a click.
    for (int i = 0; i < 2; i++) tabs->Initialize(1, sprite("tab_on"), sprite("tab_off"));
    EXPECT_EQ(looks(), "off on ");
    part("tabButtons_0")->Get<Button>()->Click();
    EXPECT_EQ(looks(), "on off ");
    EXPECT_TRUE(part("tabPages_0")->IsActive());
    EXPECT_FALSE(part("tabPages_1")->IsActive());
    // Colours don't fit a control set to ChangeSprite, which is logged.
    tabs->Initialize(0, {1, 1, 1}, {0, 0, 0});
    EXPECT_EQ(CountLogged("的OrbTabControl的按钮切换模式不是ChangeColor"), 1);
}

TEST_F(UIWidgetsTest, BlockedWordsAreCoveredOnceTheEditEnds) {
    auto* input =
        Make(R"({"template": "InputField", "InputFieldTextBlocker": {"inputLengthLimit": 12}})")->Get<InputField>();
    auto* blocker = input->Owner().Get<InputFieldTextBlocker>();
    // The typed character reaches the handlers by reference, and one that refuses it sets it to 0.
    auto isAccepted = [&](char32_t typed) {
        input->Event_Validate.Raise(input->Text(), 0, typed);
        return typed != 0;
    };
    EXPECT_TRUE(isAccepted(U'灯'));
    EXPECT_FALSE(isAccepted('<'));
    // Four characters of three bytes each in UTF-8 make 12, the whole limit, so not even a
    // one-byte letter fits.
    input->SetText("一二三四");
    EXPECT_FALSE(isAccepted('a')) << "12 bytes are full";

    TextFilter::Init({"bad"});
    input->SetText("bad");
    // Setting the text alone isn't the end of an edit, so the event is raised by hand; that is
    // when the stars go in.
    input->Event_EndEdit.Raise(input->Text());
    EXPECT_EQ(input->Text(), "***");
    // Still true after the covering, though the label holds only stars. The next text that is set
    // clears it.
    EXPECT_TRUE(blocker->HasBlockWords());
    input->SetText("good");
    EXPECT_FALSE(blocker->HasBlockWords());
}

// Each field is a case of its own: Panel and caption differ from their children's names in upper
// and lower case, missing has no child, and count has a child of its name but is a number and
// can't hold it.
struct BoundPart : BindableScriptlet {
    Ref<SceneObject> Panel;
    Ref<Label> caption;
    Ref<Image> missing;
    int count = 0;
    BOOST_DESCRIBE_CLASS(BoundPart, (BindableScriptlet), (Panel, caption, missing, count), (), ())
};
REGISTER_COMPONENT(BoundPart)

TEST_F(UIWidgetsTest, BindsFieldsToChildrenOfTheirNames) {
    SceneObject* root = Make(R"({"children": [{"name": "PANEL", "children": [{"name": "Caption", "active": false,
        "Label": {}}]}, {"name": "count"}]})");
    auto* part = root->Add<BoundPart>();
    BindProperty(*part);
    EXPECT_EQ(part->Panel, root->Child(0));
    // The caption's object is inactive, and this way of binding passes over such children.
    EXPECT_FALSE(part->caption);
    BindPropertyIncludeInActive(*part);
    EXPECT_TRUE(part->caption);
    // Once for each of the two bindings.
    EXPECT_EQ(CountLogged("这个变量:[missing]"), 2);
    EXPECT_EQ(CountLogged("count"), 0);
}
