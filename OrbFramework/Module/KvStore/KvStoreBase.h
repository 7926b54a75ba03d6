#pragma once

namespace OrbFramework {

// Base of the records that KvStoreMgr keeps. Their described members are stored.
struct KvStoreBase {
    int id = 0;

    virtual ~KvStoreBase() = default;
    // For what can't be described: puts it into described members before a save, and takes it out after a load.
    virtual void SaveUnsuppoertedTypesField() {}
    virtual void LoadUnsuppoertedTypesField() {}
};

}
