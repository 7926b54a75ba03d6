#pragma once

#include "Engine/Scene/Component.h"
#include "Scripts/Game/Adventure/Toolbox/Map/TilingRule.h"

namespace Game {

// A tile of a map that looks as its neighbours ask for: edges, corners, the pattern of bright and dark.
class CustomRuleTile : public Engine::Component {
public:
    void Refresh(const TileNeighbourhood& around, bool brightOrDark);

private:
    std::vector<TilingRule> m_TilingRules;
    BOOST_DESCRIBE_CLASS(CustomRuleTile, (Engine::Component), (), (), (m_TilingRules))
};

}
