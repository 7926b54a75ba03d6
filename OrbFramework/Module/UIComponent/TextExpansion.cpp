/*
 * Bind writes a text at once and keeps its id and arguments, from which UpdateAllText builds it
 * anew.
 */
#include "OrbFramework/Module/UIComponent/TextExpansion.h"

#include "OrbFramework/Module/TableMgr/L10Mgr.h"

using namespace Engine;

namespace OrbFramework {

std::string TextInfo::Text() const { return FormatList(L10Mgr::GetText(TextId), ParamsObj); }

void TextExpansion::Bind(Label& label, TextInfo info) {
    label.SetText(info.Text());
    // A label has one entry; a new text replaces its old one.
    StaticTextDic.insert_or_assign(&label, std::move(info));
}

void TextExpansion::UpdateAllText() {
    // Must come first: the loop below dereferences every label.
    std::erase_if(StaticTextDic, [](const auto& binding) { return !binding.first; });
    for (const auto& [label, info] : StaticTextDic) label->SetText(info.Text());
}

}
