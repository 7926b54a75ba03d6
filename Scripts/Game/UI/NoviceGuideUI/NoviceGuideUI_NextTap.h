#pragma once

#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideUI.h"

#include <limits>

namespace Game {

// Lets words in passing go with the next tap, which still does what it would have done. In the first second, in which
// nobody has read them, a tap doesn't count. Those that hide a fight also go by themselves.
class NoviceGuideUI_NextTap : public NoviceGuideUI {
public:
    void Show(int guideId) override;
    void OnStep() override;

private:
    float stay = std::numeric_limits<float>::infinity();  // seconds
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_NextTap, (NoviceGuideUI), (), (), (stay))

    float shownFor = 0;
};

}
