/*
 * Numbers the attributes and describes them for Boost.Describe. EquipUtil casts between these
 * values and the plain ints in tables and pieces, so an existing number must not change. The
 * numbers have gaps: 15, 16 and 19 to 97 have no name.
 */
#pragma once

#include <boost/describe.hpp>

namespace Game {

// The attributes that heroes, equipment and fighting units have.
enum class EAttrType {
    None = 0,
    Attack = 1,
    MaxHp = 2,
    AttackSpeed = 3,
    MoveSpeed = 4,
    AttackRatio = 5,
    MaxHpRatio = 6,
    CritAttackRate = 7,
    CritAttackDamageRatio = 8,
    CritSkillRate = 9,
    CritSkillDamageRatio = 10,
    DefenceRatio = 11,
    Defence = 12,
    LifeStealingRatio = 13,
    SkillCoolDown = 14,
    AttackSpeedRatio = 17,
    MoveSpeedRatio = 18,
    BulletScaleRatio = 98,
    HealAddictionRatio = 99,
};
// A new attribute has to be added here as well, or the description doesn't contain it.
BOOST_DESCRIBE_ENUM(EAttrType, None, Attack, MaxHp, AttackSpeed, MoveSpeed, AttackRatio, MaxHpRatio, CritAttackRate,
                    CritAttackDamageRatio, CritSkillRate, CritSkillDamageRatio, DefenceRatio, Defence,
                    LifeStealingRatio, SkillCoolDown, AttackSpeedRatio, MoveSpeedRatio, BulletScaleRatio,
                    HealAddictionRatio)

}
