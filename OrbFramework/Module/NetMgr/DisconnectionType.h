#pragma once

#include <boost/describe/enum.hpp>
#include <cstdint>

namespace OrbFramework {

// Why the connection to the game server has closed. Numbers without a name may occur.
enum class DisconnectionType : int32_t {
    SocketException = -1,
    CutBackStageTimeout = -2,
    ServerReplyError = -4,  // the server answered with a failure
    HeartbeatStopped = -5,
    Logout = -6,
    Test_MaulDisconnectRollback = -8,
    Test_MaulDisconnectNoRollback = -9,
    Test_NextStepManualDisconnected = -10,
    Test_NextStepAutoDisconnected = -11,
    NetworkConnectionChanged = -12,
    GameServerDisconnected = -14,
    NetworkConnectionChanged_Expection = -15,  // the same while the game comes up
    EmergencyStart = -16,
    TestSwitch = -17,
    AutoReconnect = -18,
    AnotherDeviceLogin = -20
};
BOOST_DESCRIBE_ENUM(DisconnectionType, SocketException, CutBackStageTimeout, ServerReplyError, HeartbeatStopped, Logout,
                    Test_MaulDisconnectRollback, Test_MaulDisconnectNoRollback, Test_NextStepManualDisconnected,
                    Test_NextStepAutoDisconnected, NetworkConnectionChanged, GameServerDisconnected,
                    NetworkConnectionChanged_Expection, EmergencyStart, TestSwitch, AutoReconnect, AnotherDeviceLogin)

}
