#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"

namespace Game {

REGISTER_COMPONENT(MainSceneUICtrl)

}
