#pragma once

#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "Scripts/Game/SDK/MWKestrelCallNative.h"

namespace Game {

// Tells the advertising platform of an event of the analytics table.
class OceanengineMgr {
public:
    static void OnEvent(const OrbFramework::GameAnlysisTableData& row) {
        MWKestrelCallNative::OceanEvent(std::to_string(row.id), row.pulseData);
    }
};

}
