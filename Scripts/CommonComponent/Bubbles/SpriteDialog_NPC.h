#pragma once

#include "Engine/Drawing/Sprite.h"
#include "Engine/Scene/Component.h"

#include <string_view>

namespace Engine {
class Label;
class SpriteRenderer;
}

namespace Game {

// Somebody says something over a place in the world. The sheet grows with the text, and so does the face beside it.
class SpriteDialog_NPC : public Engine::Component {
public:
    void Show(std::string_view content, Engine::Ref<Engine::Sprite> character);
    void Hide();

private:
    Engine::Ref<Engine::SpriteRenderer> arrow, background, npcBg, npc;
    Engine::Ref<Engine::Label> describe;
    BOOST_DESCRIBE_CLASS(SpriteDialog_NPC, (Engine::Component), (), (), (arrow, background, npcBg, npc, describe))
};

}
