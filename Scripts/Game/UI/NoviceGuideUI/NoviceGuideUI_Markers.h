#pragma once

#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideUI.h"

namespace Game {

// Parts of a guide's view that only come and go.

// Where the tap really counts.
class NoviceGuideUI_ActualClickRange : public NoviceGuideUI {
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_ActualClickRange, (NoviceGuideUI), (), (), ())
};

// What is drawn around the place to tap, with a hand on it.
class NoviceGuideUI_ShowClickRange : public NoviceGuideUI {
public:
    static bool IsShown() { return shown > 0; }
    void OnEnabled() override { shown++; }
    void OnDisabled() override { shown--; }

private:
    static inline int shown = 0;
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_ShowClickRange, (NoviceGuideUI), (), (), ())
};

class NoviceGuideUI_Hand : public NoviceGuideUI {
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_Hand, (NoviceGuideUI), (), (), ())
};

}
