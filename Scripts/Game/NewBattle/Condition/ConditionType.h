/*
 * Numbers the kinds of conditions and describes them for Boost, so that a value can be turned into
 * its name. IConditionContainer makes the condition from that text, so each enumerator must be
 * spelled like its registered class.
 */
#pragma once

#include <boost/describe/enum.hpp>

namespace Game {

// The classes of conditions, as the rows of buffs number them.
enum class ConditionType {
    Condition_AfterCalCauseOriginDamageBySkillType = 1,
    Condition_AfterCauseDamageBySkillType = 2,
    Condition_AfterTakeDamageBySkillType = 3,
    Condition_BeforeCalTakeDamageBySkillType = 4,
    Condition_BeforeDead = 5,
    Condition_BeforeEnd = 6,
    Condition_TimeInterval = 7,
    SecondaryCondition_HasBuffType = 8,
    SecondaryCondition_LowHealth = 9,
    SecondaryCondition_Probability = 10,
};
// Boost.Describe knows only the enumerators listed here, so a new one must be added in both
// places.
BOOST_DESCRIBE_ENUM(ConditionType, Condition_AfterCalCauseOriginDamageBySkillType,
                    Condition_AfterCauseDamageBySkillType, Condition_AfterTakeDamageBySkillType,
                    Condition_BeforeCalTakeDamageBySkillType, Condition_BeforeDead, Condition_BeforeEnd,
                    Condition_TimeInterval, SecondaryCondition_HasBuffType, SecondaryCondition_LowHealth,
                    SecondaryCondition_Probability)

}
