#pragma once

namespace OrbFramework {
struct TableDataBase;
}

namespace Game {

class BattleSystemBase;

// What every pooled battle object is made from. Each kind derives its own arguments and adds what else it needs.
struct PoolArguments {
    BattleSystemBase* battleSystem = nullptr;
    const OrbFramework::TableDataBase* row = nullptr;
};

// Base of battle objects that are used again: skills, buffs, bullets. T is the base class of the kind.
template <class T, class ArgumentType = PoolArguments>
class PoolItem {
public:
    using Arguments = ArgumentType;

    PoolItem() = default;
    explicit PoolItem(const Arguments& arguments) : DATA_BASE(arguments.row), battleSystem(arguments.battleSystem) {}
    virtual ~PoolItem() = default;

    virtual BattleSystemBase* BattleSystem() const { return battleSystem; }
    // Before each use, the first included: starts afresh with these arguments. Gives the object to hand out, as a rule
    // itself. What lasts for all uses, such as the row's parsed parameters, belongs into the constructor.
    virtual T* Initialize(const Arguments& arguments) = 0;

    const OrbFramework::TableDataBase* DATA_BASE = nullptr;

protected:
    BattleSystemBase* battleSystem = nullptr;
};

}
