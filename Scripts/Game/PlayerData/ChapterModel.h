#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

namespace OrbFramework {
struct LevelTableData;
struct RoleLevelTableData;
}

namespace Game {

// The chapters that the player fights through, and the clock of a battle.
class ChapterModel : public OrbFramework::IModel {
public:
    static inline Engine::Event<> OnFail;  // a chapter battle was lost
    // Of the battle that is being started or fought; afterwards of the last one.
    static inline int ChallengeChapterId = 0;
    static inline int MaxRoundTime = 86400;  // seconds

    // The highest that is open; one more than there are for who has won them all.
    static int CurrentChapterId();
    static bool HasWonAll();
    // Where the player is: who has won them all stays in the last one. None when the table is empty.
    static const OrbFramework::LevelTableData* CurrentLevel();
    // After a battle is won: the next chapter opens when it was the highest.
    static void ModifyChapterId();

    // The clock of a battle goes with the battle: it stands still while that is held, and runs as fast as that does.
    static void StartTimerCount();
    static void StopTimerCount();
    static float RoundTime() { return roundTime; }  // seconds since it was started
    // Throws when the player's level has no row.
    static const OrbFramework::RoleLevelTableData& GetRoleLevelTableData();

    void InitializeGameData() override;

private:
    static void PassTime(float seconds);

    static inline Engine::EventToken ChapterTimerId;
    static inline float roundTime = 0;
};

}
