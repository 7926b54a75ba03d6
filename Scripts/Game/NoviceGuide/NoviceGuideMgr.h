#pragma once

#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "Scripts/Game/Adventure/Point.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideSection.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideSystem.h"

#include <vector>

namespace Game {

class NoviceGuide_Hand;

// The game's tutorial: its steps come from the table Tutorial, its progress lies in the player's save. Screens call a
// hook when the player reaches a moment of a section: Check... begins the section or goes on with it, Forward... takes
// the step that the player has just done. Each hook does nothing outside its section. Screens call only both hooks of
// UnlockFirstChallenge and of GetNewHero, and Forward... of UnlockThirdChallenge, Talent, SecondTalent and Recruitment.
// Its sources:
//     NoviceGuideMgr.cpp        table and save
//     NoviceGuideMgr.Hooks.cpp  the hooks of the screens
//     NoviceGuideMgr.Map.cpp    the hooks of the map
class NoviceGuideMgr : public NoviceGuideSystem, public OrbFramework::IModel {
public:
    static inline NoviceGuideMgr* Instance = nullptr;

    void Initialize() override;
    void InitializeGameData() override;
    void Skip() override;
    void Clear() override;
    void Correct() override;

    // What has no steps counts as finished.
    static bool IsFinishTheSection(NoviceGuideSection section);
    static bool IsFinishTheGuide(int guide);
    static bool IsRunning(NoviceGuideSection section);
    static bool ExistUnLockGuide();

    // ---- the hooks of the screens ----
    static void CheckUnlockFirstChallengeGuide();  // home, for the first time after a login
    static void ForwardUnlockFirstChallengeGuide();
    static void CheckTalentGuide();
    static void ForwardTalentGuide();
    static void CheckSecondTalentGuide();
    static void ForwardSecondTalentGuide();
    static void CheckRecruitmentGuide();
    static void ForwardRecruitmentGuide();
    static void CheckGetNewHeroGuide();
    static void ForwardGetNewHeroGuide();
    static void CheckUnlockThirdChallengeGuide();
    static void ForwardUnlockThirdChallengeGuide();
    static void CheckEquipGuide();
    static void ForwardEquipGuide();
    static void CheckGoToAdventureGuide();
    static void ForwardGoToAdventureGuide();
    static void CheckLotteryGuide();
    static void ForwardLotteryGuide();
    static void CheckOpenChestGuide();
    static bool ForwardOpenChestGuide();  // whether the section was running

    // ---- the hooks of the map ----
    static void CheckBuildNoviceGuide(NoviceGuideSection section);
    static void CheckShouldForwardGuide(NoviceGuideSection section);
    static void CheckMergeGuide();
    static void ForwardTheMergeSection();
    static void CheckTheForestGuide();
    static void ForwardTheUnlockForestGuide();
    static void ForwardSecondTheUnlockForestGuide();
    static void CheckBuildGuide();
    static void ForwardBuildGuide();
    static void CheckUnlockFirstForestGuide();
    static void ForwardUnlockFirstForestGuide();

    // ---- what the player may do with the map meanwhile ----
    static bool CanPinch() { return canPinch; }
    static bool NoviceCanDown() { return true; }
    static bool NoviceCanDragMap() { return canDragMap; }
    static bool CanMoveTheObject(Point cell);

    // Hands for who wants to point at something in the world.
    static NoviceGuide_Hand* GetNoviceGuideHand();
    static void RecycleNoviceGuideHand(NoviceGuide_Hand* hand);

private:
    bool AreWidgetsMoving() const override;
    void LoadTableData();
    void RestoreProgress();
    void Request_UpdateNoviceGuide() const;
    static void GuideUnlockAnlysis(const NoviceGuideSingleData& guide);
    static void GuideAnlysis(const NoviceGuideSingleData& guide);

    struct Opening {
        NoviceGuideSection section;
        bool isHomeOnly = false;
        bool clearsViews = false;  // down to the home screen
        bool locksMap = false;
    };
    static void StartOrResume(const Opening& opening);
    static const NoviceGuideSectionData& Get(NoviceGuideSection section);
    // False when the section isn't running.
    static bool Advance(NoviceGuideSection section);
    static void AdvanceLater(NoviceGuideSection section, NoviceGuideSection unlessFinished);
    static void AdvanceTalents(NoviceGuideSection section, int greatTalentGuide, size_t talent);
    static void CheckAndShowFinger(NoviceGuideSection section);
    static void UpdatePositionList(const NoviceGuideSingleData* guide);
    static void ShowBuildingSite();

    std::vector<int> sectionOrder;  // as the table brings them

    static inline bool canPinch = true, canDragMap = true, moveObjectLocked = false;
    static inline std::vector<Point> postionList;  // the cells that may be used while moveObjectLocked
    static inline Engine::Vector2 Merge_CamarePos{1, 18.1f};
    static constexpr Engine::Vector2 Forest_CamarePos{5.7f, 22};
};

}
