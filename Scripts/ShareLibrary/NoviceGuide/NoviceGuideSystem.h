#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Ref.h"
#include "OrbFramework/Module/SoundMgr/PlayingSound.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideData.h"

#include <map>

namespace Engine {
class SceneObject;
}

namespace Game {

// Runs a tutorial: sections of guides, each with a view that comes when the guide is unlocked and goes when the player
// has done it. It knows neither tables nor saves: who derives from it fills in guides and sections, and calls it from
// the game's screens. Unknown guides and sections leave a line in the log.
class NoviceGuideSystem {
public:
    // What completes a guide, besides Forward, which completes any.
    static constexpr int CompleteType_1 = 1;
    static constexpr int CompleteType_2 = 2;  // a tap on the mask of its view
    static constexpr int CompleteType_3 = 3;  // a tap on a button of the game's screens
    static constexpr int CompleteType_4 = 4;

    // The one that views belong to.
    static NoviceGuideSystem& BaseInstance();
    virtual ~NoviceGuideSystem() = default;

    // ---- the way through ----
    // Ends the section's current guide and opens what follows. A guide whose completion is on its way stays as it is.
    void Forward(int section);
    // The same for a tap that belongs to this guide: nothing once another one is current.
    void ForwardFrom(int guide);
    // From its first guide, whatever its state.
    void UnlockTheSection(int section);
    void UnlockTheGuide(int guide);
    // Ends the current guide of this guide's section; nothing follows.
    void FinishTheGuide(int guide);
    void FinishTheSection(int section);
    virtual void Skip();
    // Forgets all guides and sections, with their views.
    virtual void Clear();
    // For progress that comes from a save: moves each open section back to where it can go on.
    virtual void Correct();

    // ---- what there is ----
    // A section that doesn't exist counts as completed.
    const NoviceGuideSectionData& GetSection(int section) const;
    const NoviceGuideSingleData* GetGuide(int id) const;  // none: there is no such

    // ---- views alone ----
    void ShowTheGuide(int guide);
    void HideTheGuide(int guide);
    void CloseTheGuide(int guide);
    void ClearAllGuildUI();
    // After another screen or scene came or went: a view waits until its widget is on the topmost one. Words that the
    // player has had time to read don't come back.
    void FollowScreens();

    // In this order when a guide ends: it is finished, then perhaps its section, then perhaps all; then the next one
    // is unlocked.
    Engine::Event<int, int> Event_OnGuideFinished;  // section, guide
    Engine::Event<int> Event_OnSectionFinished;
    Engine::Event<> Event_OnAllNoviceGuideCompleted;
    Engine::Event<int, int> Event_OnGuideUnlocked;  // section, guide
    Engine::Event<> Event_OnSkipTheNoviceGuide;

protected:
    // One scene gives way to another: no view belongs to a widget meanwhile.
    virtual bool AreWidgetsMoving() const { return false; }

    static void SetBaseInstance(NoviceGuideSystem& system) { baseInstance = &system; }

    std::map<int, NoviceGuideSingleData> guideDic;
    std::map<int, NoviceGuideSectionData> sectionDic;
    Engine::Ref<Engine::SceneObject> UICanvas;  // where views are unless they belong to a widget

private:
    using Guide = NoviceGuideSingleData;
    using Section = NoviceGuideSectionData;

    Guide* Find(int guide);
    Section* FindSection(int section, const char* purpose);
    void UnlockTheSpecifiedGuide(Guide& guide);
    void FinishTheSpecifiedGuide(Guide& guide, bool triggerNext);
    void FinishTheSpecifiedGuide_Actual(Guide& guide, bool triggerNext);
    void FinishTheSpecifiedSection(Section& section);
    static void Complete(Section& section);

    void ShowUI(Guide& guide);
    void HideUI(Guide& guide);
    void Close(Guide& guide);
    void FollowScreen(Guide& guide);
    Engine::SceneObject* FindPlace(const Guide& guide) const;
    void TakeTheWord(const Guide& next);
    Engine::SceneObject* PutInPlace(const Guide& guide);
    Engine::SceneObject* TakeBack(const Guide& guide);
    static void Listen(Guide& guide);
    static void StopListening(Guide& guide);

    static inline NoviceGuideSystem* baseInstance = nullptr;
    std::map<int, Engine::Ref<Engine::SceneObject>> uiDic;  // by guide, from its first show on
    OrbFramework::PlayingSound audioSource;                 // says the words of the guide shown last
};

}
