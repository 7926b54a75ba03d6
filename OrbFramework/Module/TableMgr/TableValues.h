#pragma once

#include "Engine/Run/Random.h"

#include <boost/describe.hpp>
#include <cstdint>

namespace OrbFramework {

// Base of every row: the key within its table.
struct TableDataBase {
    virtual ~TableDataBase() = default;
    int id = 0;
};
BOOST_DESCRIBE_STRUCT(TableDataBase, (), (id))

// An amount of one thing: a reward, a cost, a price. The id names an item, a resource, a hero or a piece of equipment.
struct Article {
    int id = 0;
    int64_t count = 0;
    bool operator==(const Article&) const = default;
};
BOOST_DESCRIBE_STRUCT(Article, (), (id, count))

// One entry of a weighted roll.
struct ItemRate {
    int id = 0;
    int weights = 0;
};
BOOST_DESCRIBE_STRUCT(ItemRate, (), (id, weights))

struct ItemRateFloat {
    int id = 0;
    float rate = 0;  // the expected amount
};
BOOST_DESCRIBE_STRUCT(ItemRateFloat, (), (id, rate))

struct Range {
    float min = 0;
    float max = 0;
    // Anywhere between the bounds, both included.
    float GetValue() const { return Engine::Random::Range(min, max); }
};
BOOST_DESCRIBE_STRUCT(Range, (), (min, max))

struct AttributeValue {
    int id = 0;
    float attribute = 0;
};
BOOST_DESCRIBE_STRUCT(AttributeValue, (), (id, attribute))

}
