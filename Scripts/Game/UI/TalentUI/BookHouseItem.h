#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Engine/Drawing/Material.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
}
namespace OrbFramework {
struct TalentTableData;
}

namespace Game {

// A row of the talent list: the level that it takes, the talent, and the great talent beside it, if any. A lantern is
// lit when it is learned; marks say which one is next, and whether the player can pay it.
class BookHouseItem : public Engine::Component {
public:
    Engine::Event<BookHouseItem&> Event_OnBookHouseOnClick;  // the level
    Engine::Event<BookHouseItem&> Event_OnBookHouseNormalItemOnClick;
    Engine::Event<BookHouseItem&> Event_OnBookHouseExpertItemOnClick;

    void SetBookHouseItem(int talent);
    const OrbFramework::TalentTableData& Row() const { return *talentTableData; }
    // Where the details point.
    Engine::Ref<Engine::SceneObject> bookHousePopPos, normalPopPos, expertPopPos;

    void OnCreated() override;

private:
    struct Node;
    void SetItemStatus();
    void ShowNormalStatus(int status);
    void ShowGreatStatus(int status);
    void ShowNode(const Node& node, int status, bool canPay);

    Engine::Color currentColor, nextColor, previousColor, greenColor, blackColor, yellowColor;
    Engine::Ref<Engine::Material> grayMaterial;
    Engine::Ref<Engine::Image> line;  // from the level to the talent
    Engine::Ref<Engine::SceneObject> lineGroup;
    Engine::Ref<Engine::Button> bookHouseLevelBtn, normalItemBtn, expertItemBtn;
    Engine::Ref<Engine::Label> bookHouseLvTxt, normalAttributeValueTxt;
    Engine::Ref<Engine::Image> normalTopCol, normalBottomCol, normalBottomColLong, normalIcon, normalBg;
    Engine::Ref<Engine::Image> expertTopCol, expertCenterCol, expertBottomCol, expertIcon, expertBg;
    Engine::Ref<Engine::SceneObject> normalLockedMask, expertLockedMask;
    // The next talent: one that the player can pay, and one that costs too much.
    std::vector<Engine::Ref<Engine::SceneObject>> normalLvUpRedDot, expertLvUpRedDot;
    BOOST_DESCRIBE_CLASS(BookHouseItem, (Engine::Component), (bookHousePopPos, normalPopPos, expertPopPos), (),
                         (currentColor, nextColor, previousColor, greenColor, blackColor, yellowColor, grayMaterial,
                          line, lineGroup, bookHouseLevelBtn, normalItemBtn, expertItemBtn, bookHouseLvTxt,
                          normalAttributeValueTxt, normalTopCol, normalBottomCol, normalBottomColLong, normalIcon,
                          normalBg, expertTopCol, expertCenterCol, expertBottomCol, expertIcon, expertBg,
                          normalLockedMask, expertLockedMask, normalLvUpRedDot, expertLvUpRedDot))
    const OrbFramework::TalentTableData* talentTableData = nullptr;
};

}
