#pragma once

#include "Engine/Assets/Assets.h"

namespace Engine {

// A text or JSON file as it stands, without a leading byte order mark; line ends are kept.
class TextAsset : public Asset {
public:
    explicit TextAsset(std::string text) : text(std::move(text)) {}
    const std::string& Text() const { return text; }

private:
    std::string text;
};

}
