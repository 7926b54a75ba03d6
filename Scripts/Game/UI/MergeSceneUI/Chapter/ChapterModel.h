#pragma once

namespace Game {

// The chapters that the player fights through.
class ChapterModel {
public:
    // Of the battle that is being started or fought.
    static inline int ChallengeChapterId = 0;
};

}
