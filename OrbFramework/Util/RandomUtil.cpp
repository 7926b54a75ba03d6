/*
 * Makes weighted, yes-or-no and without-repeats draws. The weighted one has a generator of its
 * own, and the other two draw from Engine::Random, whose upper end is excluded. Roll and
 * GetRandomInRange answer arguments they refuse with an error line and false or no list.
 */
#include "OrbFramework/Util/RandomUtil.h"

#include "Engine/Core/Log.h"
#include "Engine/Run/Clock.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/SimpleRandom.h"

#include <numeric>

namespace OrbFramework {

int RandomUtil::RouletteAlogrithm(std::span<const int> weights) {
    static SimpleRandom simpleRandom(static_cast<uint32_t>(Engine::Clock::UtcMilliseconds() * 10000));
    int total = std::accumulate(weights.begin(), weights.end(), 0);
    if (total <= 0) return 0;
    int drawn = simpleRandom.Next(1, total);
    // With weights 2, 0, 3 a draw of 2 falls to 0 at index 0, while a draw of 3 goes to 1, 1, -2
    // and gives index 2. A weight of 0 is never picked.
    for (size_t i = 0; i < weights.size(); i++)
        if ((drawn -= weights[i]) <= 0) return static_cast<int>(i);
    return 0;
}

bool RandomUtil::Roll(int targetProb, int rangeBegin, int rangeEnd) {
    if (rangeEnd < targetProb) {
        Engine::Log::Error(Format("目标概率{0}超出范围{1}~{2}", targetProb, rangeBegin, rangeEnd));
        return false;
    }
    // The + 1 lets rangeEnd itself be drawn. From 0 to 99 a target of 30 is hit by 0 to 29, 30
    // times in 100.
    int drawn = Engine::Random::Range(rangeBegin, rangeEnd + 1);
    Engine::Log::Info(Format("目标概率：{0},随机范围[{1},{2}],命中：{3}", targetProb, rangeBegin, rangeEnd, drawn));
    return drawn < targetProb;
}

std::optional<std::vector<int>> RandomUtil::GetRandomInRange(int rangeBegin, int rangeEnd, int targetCnt) {
    if (rangeEnd - rangeBegin + 1 < targetCnt) {
        Engine::Log::Error(Format("targetCnt不能被满足 Range:[{0},{1}]", rangeBegin, rangeEnd));
        return std::nullopt;
    }
    if (rangeBegin >= rangeEnd) {
        Engine::Log::Error("rangeEnd必须大于rangeBegin");
        return std::nullopt;
    }
    std::vector<int> pool(static_cast<size_t>(rangeEnd - rangeBegin + 1)), drawn;
    std::iota(pool.begin(), pool.end(), rangeBegin);
    // Each number leaves the pool once drawn, so none repeats, and the first check ensures that
    // the pool lasts. A negative count compares as negative and gives an empty list.
    while (std::cmp_less(drawn.size(), targetCnt)) {
        auto place = pool.begin() + Engine::Random::Range(0, static_cast<int>(pool.size()));
        drawn.push_back(*place);
        pool.erase(place);
    }
    return drawn;
}

}
