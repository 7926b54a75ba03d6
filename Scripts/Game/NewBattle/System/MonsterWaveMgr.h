#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/Game/NewBattle/System/SubModuleMgr.h"

#include <deque>
#include <map>
#include <optional>
#include <vector>

namespace Game {

// Sends the level's monsters, wave by wave.
class MonsterWaveMgr : public SubModuleMgr {
public:
    using SubModuleMgr::SubModuleMgr;
    using Attributes = std::vector<OrbFramework::AttributeValue>;

    Engine::Event<int> Event_OnWaveChange;  // the number of the wave, before each of its monsters and when it is over

    // Before the modules start. Throws for a level without monsters.
    virtual void Config(int level) = 0;
    int WaveCount() const { return static_cast<int>(WAVES.size()); }
    // Its number. Throws when none is left.
    int LastWave() const { return WAVES.at(WAVES.size() - 1).wave; }
    // One more, whatever the waves say.
    void InitMonster(int level, int tableId);

    void Update() override;
    void Stop() override { WAVES.clear(); }

protected:
    struct WaveData {
        int wave = 0;  // its number
        int monsterLevel = 0;
        std::optional<OrbFramework::Range> maveInterval, waveGapInterval;  // seconds to the next monster and wave
        std::map<int, int> monsterCount;                                   // still to come, by id
        float timer = 0;                                                   // seconds to the next step
    };
    std::deque<WaveData> WAVES;  // the first one is coming

    // Monsters appear somewhere between these corners.
    struct Corners {
        Engine::Vector2 first, second;
    };
    virtual Corners RrefreshRange() const = 0;
    virtual Attributes GetAttrs(int id, int level) const = 0;
    // What a unit has at a level: its factors times the level's values. Throws when the level lacks one.
    static Attributes Multiply(const Attributes& factors, const Attributes& levelValues);

private:
    void SendOne(WaveData& wave);
};

}
