/*
 * Turns the attribute maps of equipment into lines of title, number and up or down marks. ShowAll
 * sorts the map and hands one attribute to each line; SetEquipMainAttr writes it without marks,
 * and the comparing version then lets ChallengeAttr set them. How a number is written depends on
 * the attribute's type.
 */
#include "Scripts/Game/UI/EquipUI/EquipMainAttr.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/ComText.h"
#include "Protocol/Collections.h"
#include "Scripts/CommonComponent/ShowEach.h"
#include "Scripts/Game/Util/ShownPercent.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(EquipMainAttr)

void EquipMainAttr::ShowAll(const std::vector<Engine::Ref<EquipMainAttr>>& lines, const Attributes& attributes) {
    // A protobuf map has no fixed order, so it is sorted to keep the attributes from changing
    // places between two showings.
    ShowEach(lines, Protocol::Sorted(attributes), [](EquipMainAttr& line, const auto& attribute) {
        line.SetEquipMainAttr(attribute.first, attribute.second);
    });
}

void EquipMainAttr::ShowAll(const std::vector<Engine::Ref<EquipMainAttr>>& lines, const Attributes& attributes,
                            const Attributes& old) {
    ShowEach(lines, Protocol::Sorted(attributes), [&old](EquipMainAttr& line, const auto& attribute) {
        const auto& [type, value] = attribute;
        // An attribute that the old piece lacks counts as 0 there. One that only the old piece has
        // gets no line, as the loop runs over the new attributes.
        const float* oldValue = Protocol::Find(old, type);
        line.SetEquipMainAttr(type, value);
        line.ChallengeAttr(oldValue ? *oldValue : 0, value);
    });
}

static std::string NumberText(EAttrType type, float value) {
    switch (type) {
    case EAttrType::Attack:
    case EAttrType::MaxHp:
    case EAttrType::AttackSpeed:
    case EAttrType::Defence: return ComText::ConvertIntToString_K(std::trunc(value));
    // Shown as a whole number a hundred times as large: 3.5 becomes 350.
    case EAttrType::MoveSpeed: return Format("{0:0}", value * 100);
    default: return Format("{0:0.0}%", ShownPercent(type, value));
    }
}

void EquipMainAttr::SetEquipMainAttr(int type, float value) {
    // Lines are used again for other pieces, so old marks go first. ChallengeAttr therefore has to
    // come after this method.
    ShowHoldUpDownTag(false);
    attrNumTxt->SetText(NumberText(static_cast<EAttrType>(type), value));
    const auto* row = TableDataMgr::GetSingle<AttributeTableData>(type);
    // Without a table row the number is already set, but title and description stay as they were.
    if (!row) return;
    TextExpansion::SetText(attrTitleTxt, row->textID);
    if (descriptionTxt) TextExpansion::SetText(descriptionTxt, row->describeID);
}

void EquipMainAttr::ChallengeAttr(float oldValue, float newValue) {
    // Both values are cut before subtracting, to match whole numbers on show: 10.2 to 10.9 gives
    // no mark, 10.9 to 11.1 gives one up.
    const float gained = std::trunc(newValue) - std::trunc(oldValue);
    attrUp->SetActive(gained > 0);
    attrDown->SetActive(gained < 0);
}

void EquipMainAttr::ShowHoldUpDownTag(bool isShown) {
    attrUp->SetActive(isShown);
    attrDown->SetActive(isShown);
}

}
