#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Label;
}

namespace Game {

// A row that names a bonus, how large it is, and by how much it grows.
class BonusTextItem : public Engine::Component {
public:
    // -1 leaves a number out.
    void SetItemInfo(int textId, int difference, int current);

private:
    Engine::Ref<Engine::Label> bonusText, currText, nextText;
    BOOST_DESCRIBE_CLASS(BonusTextItem, (Engine::Component), (), (), (bonusText, currText, nextText))
};

}
