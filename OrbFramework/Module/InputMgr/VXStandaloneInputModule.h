#pragma once

#include "OrbFramework/Module/InputMgr/OrbPointerRelay.h"

namespace OrbFramework {

// The input of the game's scenes. The widgets can be switched off, wholly or while the map is being pinched.
class VXStandaloneInputModule : public OrbPointerRelay {
public:
    static inline bool DisableUIOperating = false;
    static inline bool PinchDisableUIOperating = false;

    void Process() override;

protected:
    bool ProcessTouchEvents() override;
    BOOST_DESCRIBE_CLASS(VXStandaloneInputModule, (OrbPointerRelay), (), (), ())
};

}
