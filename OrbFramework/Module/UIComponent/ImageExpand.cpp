/*
 * Sizes an image to its sprite, and switches single images or whole buttons between the grey
 * material and none of their own, which is set as null.
 */
#include "OrbFramework/Module/UIComponent/ImageExpand.h"

#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"

using namespace Engine;

namespace OrbFramework {

static Material* Gray() { return ResMgr::Load<Material>("GrayMaterial_Image"); }

void ImageExpand::SetSpriteWithSize(Image& image, Ref<Sprite> sprite, Vector2 size) {
    // Without a sprite the image keeps its old picture and size.
    if (!sprite) return;
    image.SetPreserveAspect(true);
    image.SetSprite(sprite);
    image.GetTransform().SetAnchors({.5f, .5f}, {.5f, .5f});
    // A sprite of 50x50 in a box of 100x100 keeps its own size. One of 200x100 gets the size of
    // the box, and the preserved aspect fits it in undistorted.
    bool hasRoom = size.x > sprite->Size().x && size.y > sprite->Size().y;
    image.GetTransform().SetSizeDelta(hasRoom ? sprite->Size() : size);
}

void ImageExpand::SetToGrayMode(Image& image) { image.SetMaterial(Gray()); }
void ImageExpand::SetToNormalMode(Image& image) { image.SetMaterial(nullptr); }

void ImageExpand::SetGrayMode(Button& button, bool grayMode) {
    Ref<Material> material = grayMode ? Gray() : nullptr;
    const bool withHidden = !grayMode;  // they may have been greyed while they were shown
    for (Image* image : button.Owner().GetAllInChildren<Image>(withHidden)) image->SetMaterial(material);
    for (Label* label : button.Owner().GetAllInChildren<Label>(withHidden)) label->SetMaterial(material);
}

}
