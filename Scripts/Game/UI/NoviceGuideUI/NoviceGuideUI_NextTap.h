#pragma once

#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideUI.h"

namespace Game {

// Lets words in passing go with the next tap, which still does what it would have done. In the first second, in which
// nobody has read them, a tap doesn't count.
class NoviceGuideUI_NextTap : public NoviceGuideUI {
public:
    void Show(int guideId) override;
    void OnStep() override;

private:
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_NextTap, (NoviceGuideUI), (), (), ())

    float shownFor = 0;
};

}
