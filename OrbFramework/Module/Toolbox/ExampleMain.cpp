#include "OrbFramework/Module/Toolbox/ExampleMain.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Column.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/Toolbox/EventSysExample.h"

using namespace Engine;

namespace EventSysExample {

REGISTER_COMPONENT(ExampleMain)

static void SendTest() { ExampleMain::events.Notify(TestMsg::Test, {std::string("自定义数据")}); }

void ExampleMain::OnCreated() {
    Owner().GetOrAdd<Column>();
    AddButton("发送消息", &SendTest);
    AddButton("销毁订阅事件的对象,发送消息", [] {
        Scene::DestroyNow(Scene::Find("EventSysExample"));
        SendTest();
    });
}

void ExampleMain::AddButton(std::string_view text, std::function<void()> action) {
    auto* button = Instantiate(*OrbFramework::ResMgr::Load<Button>("ButtonPaper"), &Owner());
    button->GetTransform().SetSize({640, 92});
    button->Owner().GetInChildren<Label>()->SetText(text);
    button->Event_Clicked.Add(this, std::move(action));
}

}
