#pragma once

#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Image;
class Label;
}

namespace OrbFramework {

// A progress bar that is cut into as many parts as there are steps.
class DivideLine : public Engine::Component {
public:
    void Init(int maximum, int current);
    void UpdateDivideLine(int current);

private:
    void InitDivides();

    Engine::Ref<Engine::Image> progressBar;
    Engine::Ref<Engine::Label> textCount;
    std::vector<Engine::Ref<Engine::Image>> division;  // at least as many as there are steps
    int width = 120;
    BOOST_DESCRIBE_CLASS(DivideLine, (Engine::Component), (), (), (progressBar, textCount, division, width))
    int maxCount = 0;
};

}
