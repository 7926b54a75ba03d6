#pragma once

#include "Engine/Drawing/Sprite.h"
#include "Engine/Drawing/Visual.h"
#include "OrbFramework/Util/Toolbox/OrbMeshUtil.h"

namespace OrbFramework {

// Draws a picture as a grid whose corners have its colours: soft like a watercolour.
class ImageToColorMesh : public Engine::Visual {
public:
    // From the source picture; nothing without one.
    void CreateColorMesh();
    void Draw(Engine::Painter& painter) override;

private:
    Engine::Ref<Engine::Sprite> sourceImage;
    float vertexXDetla = 1, vertexYHdelta = 1;
    int vertexRowCount = 50, vertexColumnCount = 50;
    Mesh mesh;
    BOOST_DESCRIBE_CLASS(ImageToColorMesh, (Engine::Visual), (), (),
                         (sourceImage, vertexXDetla, vertexYHdelta, vertexRowCount, vertexColumnCount))
};

}
