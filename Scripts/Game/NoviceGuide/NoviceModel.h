#pragma once

#include "Engine/Core/Math.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

namespace Game {

// The hands outside the tutorial's sections.
class NoviceModel : public OrbFramework::IModel {
public:
    void Initialize() override;

    // ---- hints that come once in a player's life: at the chest, the talents and the battle ----
    static void StopFightGuide();
    static void StopTalentGuide();

    // ---- the special block on the board ----
    // Once for each place.
    static void PointSpecialBlock(Engine::Vector2 pos);
    static void HideSpecialBlockHand();

    // ---- where the task of the moment is done, for so many seconds ----
    // With a delay of 0 a hand stays until something hides it. Places are world positions; without a direction it
    // points up.
    // On the home screen.
    static void TaskUIHandPoint(Engine::Vector2 pos, Engine::Vector2 direction, float delay);
    static void TaskUIHandDrag(Engine::Vector2 pos, Engine::Vector2 endPos, Engine::Vector2 direction, float delay);
    // In a battle.
    static void TaskHandPoint(Engine::Vector2 pos, Engine::Vector2 direction, float delay);

    static void HideTaskUIHand();
    static void HideTaskUIDragHand();
    static void HideTaskHand();

private:
    static void PointAtChest();
    static void OnLevelChanged(int oldLevel, int newLevel);
    static void OnWearEquipSucceed();

    static inline Engine::Vector2 _pointSpecialBlock;
};

}
