#pragma once

#include <boost/describe/enum.hpp>
#include <cstdint>

// Below `Connected` there is no connection, nor one in the making.
enum class SocketState : int32_t { Closed, Closing, Connected, Connecting, Listening };
BOOST_DESCRIBE_ENUM(SocketState, Closed, Closing, Connected, Connecting, Listening)
