/*
 * Points the assets at their two folders before loading the layer lists, which are read through
 * them.
 */
#include "Engine/Run/Content.h"

#include "Engine/Assets/Assets.h"
#include "Engine/Device/App.h"
#include "Engine/Scene/Layers.h"

namespace Engine {

void OpenContent() {
    auto folder = App::ProgramFolder();
    Assets::SetFolders({folder / "Content", folder / "Generated"});
    LoadLayers();
}

}
