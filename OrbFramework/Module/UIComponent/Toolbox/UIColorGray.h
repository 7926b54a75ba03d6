/*
 * Sets a graphic's alpha to Alpha for greying and later puts the whole saved colour back, so
 * colour changes made in between are lost.
 */
#pragma once

#include "OrbFramework/Module/UIComponent/Toolbox/UIGray.h"

namespace OrbFramework {

// Greys out by letting images and texts fade.
class UIColorGray : public UIGray {
protected:
    void Gray(Engine::Graphic& graphic) const override { graphic.SetAlpha(Alpha); }
    void Restore(const Look& look) const override { look.graphic->SetColor(look.color); }

private:
    float Alpha = .4f;
    BOOST_DESCRIBE_CLASS(UIColorGray, (UIGray), (), (), (Alpha))
};

}
