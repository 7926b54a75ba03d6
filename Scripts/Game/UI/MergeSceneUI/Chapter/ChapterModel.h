#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

#include <optional>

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

    // The highest that is open.
    static int CurrentChapterId();
    // Its row; the last one there is for who has won them all. None when the table is empty.
    static const OrbFramework::LevelTableData* CurrentLevel();
    // After a battle is won: the next chapter opens when it was the highest.
    static void ModifyChapterId();

    static void StartTimerCount();
    static void StopTimerCount();
    // Seconds since the battle's clock was started; none when it doesn't run.
    static std::optional<float> RoundTime();
    // Throws when the player's level has no row.
    static const OrbFramework::RoleLevelTableData& GetRoleLevelTableData();

    void InitializeGameData() override;

private:
    static inline int ChapterTimerId = 0;
};

}
