#pragma once

#include "Engine/Widgets/Graphic.h"

#include <vector>

namespace OrbFramework {

// Greys out all images and texts at and below its object, and gives them their look back.
class UIGray : public Engine::Component {
public:
    // The first call decides for good whether texts keep their look.
    void SetGray(bool isGray, bool isRemoveText = false);

protected:
    struct Look {
        Engine::Ref<Engine::Graphic> graphic;
        Engine::Color color;
        Engine::Ref<Engine::Material> material;
    };
    virtual void Gray(Engine::Graphic& graphic) const = 0;
    virtual void Restore(const Look& look) const = 0;

private:
    void FindGraphics(bool isRemoveText);

    bool mIsGray = false;
    std::vector<Look> looks;
    BOOST_DESCRIBE_CLASS(UIGray, (Engine::Component), (), (), ())
};

// A mark for objects that aren't to be greyed out. UIGray doesn't look for it.
class UINotGray : public Engine::Component {
    BOOST_DESCRIBE_CLASS(UINotGray, (Engine::Component), (), (), ())
};

}
