#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"
#include "Scripts/Game/PlayerData/TalentModel.h"

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

class BookHouseItem;

// The details of a talent, over the list: what it brings, and the button to learn it. A tap beside them closes them.
class GiftUIPopMaskItem : public Engine::Component {
public:
    using Row = OrbFramework::TalentTableData;
    using Part = TalentModel::Part;

    Engine::Event<const Row&, Part> Event_OnPopMaskBtnClick;  // to be learned

    // The level that it takes.
    void ShowTalentLevelDetail(const BookHouseItem& item);
    void ShowNormalTalentDetail(const BookHouseItem& item);
    void ShowGreateTalent(const BookHouseItem& item);
    void HidePop();

    void OnCreated() override;

private:
    void ShowPopMask(Engine::SceneObject& panel, const Engine::SceneObject& place);
    void ShowPart(const BookHouseItem& item, Part part, const Engine::SceneObject& place);
    void CheckToUpDataText();
    void SetBtnStatus(int status);

    Engine::Ref<Engine::Button> selfBtn, lvUpBtn, unlockBtn;
    Engine::Ref<Engine::SceneObject> attributeInfoGo, bookHouseInfoGo, finishImg;
    Engine::Ref<Engine::Label> attributeInfoTxt, lvUpBtnTxt, bookHouseInfo;
    Engine::Ref<Engine::Image> lvUpBtnIcom;
    BOOST_DESCRIBE_CLASS(GiftUIPopMaskItem, (Engine::Component), (), (),
                         (selfBtn, lvUpBtn, unlockBtn, attributeInfoGo, bookHouseInfoGo, finishImg, attributeInfoTxt,
                          lvUpBtnTxt, bookHouseInfo, lvUpBtnIcom))
    const Row* row = nullptr;
    Part talentType = Part::Normal;
};

}
