#pragma once

#include "Engine/Widgets/Label.h"
#include "OrbFramework/Util/Format.h"

#include <unordered_map>
#include <vector>

namespace OrbFramework {

// What a label shows: a text of the text table and what fills its placeholders.
struct TextInfo {
    int TextId = 0;
    std::vector<FormatArgument> ParamsObj;

    std::string Text() const;
};

// Puts texts of the text table on labels, and remembers them: all labels follow a change of language, hidden ones too.
//     TextExpansion::SetText(title, Texts::recruit);
//     TextExpansion::SetText(levelText, Texts::stageNumber, level);
class TextExpansion {
public:
    // Throws for an absent label.
    template <class... Args>
    static void SetText(Engine::Ref<Engine::Label> label, int textId, const Args&... args) {
        Bind(*label, {textId, {FormatArgument(args)...}});
    }
    // After a change of language.
    static void UpdateAllText();

private:
    static void Bind(Engine::Label& label, TextInfo info);
    static inline std::unordered_map<Engine::Ref<Engine::Label>, TextInfo> StaticTextDic;
};

}
