#pragma once

#include "Engine/Scene/Component.h"

namespace OrbFramework {

// Puts a fixed text of the text table on the label beside it. The label follows the language.
//     {"name": "titleText", "Label": {"fontSize": 36}, "TextId": {"id": 139001001}}
class TextId : public Engine::Component {
public:
    void OnCreated() override;

private:
    int id = 0;
    BOOST_DESCRIBE_CLASS(TextId, (Engine::Component), (), (), (id))
};

}
