/*
 * Names the sections of the tutorial by the numbers that table and save use for them, and
 * describes them to Boost so that code can turn a value into its name.
 */
#pragma once

#include <boost/describe/enum.hpp>

namespace Game {

// The sections of the tutorial, each for one feature.
enum class NoviceGuideSection {
    // The numbers are cast to and from stored ids, so changing one would tie saved progress to
    // another section. Gaps are allowed: 14 is followed by 16.
    AdventureGuide = 1,
    Task = 2,
    BuildGuide = 3,
    MergeGuide = 4,
    UnlockForestGuide = 5,
    BossChallengeGuide = 6,
    UnlockSecondForestGuide = 7,
    GetNewHero = 8,
    UnlockFirstChallenge = 9,
    NewBuild = 10,
    UnlockFirstForestGuide = 11,
    Equip = 12,
    Recruitment = 13,
    Lottery = 14,
    Talent = 16,
    UnlockThirdChallenge = 19,
    SecondTalent = 20,
    SecondOpenChest = 21,
    OpenChest = 22,
    GoToAdventure = 23,
    Tower = 24
};
BOOST_DESCRIBE_ENUM(NoviceGuideSection, AdventureGuide, Task, BuildGuide, MergeGuide, UnlockForestGuide,
                    BossChallengeGuide, UnlockSecondForestGuide, GetNewHero, UnlockFirstChallenge, NewBuild,
                    UnlockFirstForestGuide, Equip, Recruitment, Lottery, Talent, UnlockThirdChallenge, SecondTalent,
                    SecondOpenChest, OpenChest, GoToAdventure, Tower)

}
