#pragma once

#include "OrbFramework/Module/UIComponent/Toolbox/UIGray.h"

namespace OrbFramework {

// Greys out by taking the colours of images and texts away.
class UIMaterialGray : public UIGray {
protected:
    void Gray(Engine::Graphic& graphic) const override;
    void Restore(const Look& look) const override { look.graphic->SetMaterial(look.material); }
    BOOST_DESCRIBE_CLASS(UIMaterialGray, (UIGray), (), (), ())
};

}
