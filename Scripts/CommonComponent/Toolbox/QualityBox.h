#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <string_view>
#include <utility>

namespace Engine {
class Image;
}

namespace Game {

// An icon in a double frame whose colours tell its rarity.
class QualityBox : public Engine::Component {
public:
    void Init(int rarity, std::string_view spriteName, std::string_view atlasName);
    // Of the outer and the inner frame.
    static std::pair<Engine::Color, Engine::Color> GetRarity2Color(int rarity);

private:
    Engine::Ref<Engine::Image> image, image2, iconImage;
    BOOST_DESCRIBE_CLASS(QualityBox, (Engine::Component), (), (), (image, image2, iconImage))
};

}
