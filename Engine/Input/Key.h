/*
 * Lists the keys the engine tells apart and describes them with Boost.Describe, which makes their
 * names available to code.
 */
#pragma once

#include <boost/describe/enum.hpp>

namespace Engine {

enum class Key {
    None,
    Escape,  // on a phone: the back button
    Enter,
    Space,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    LeftShift,
    RightShift,
    LeftControl,
    RightControl,
    // clang-format off
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z
    // clang-format on
};
// The list is repeated by hand: a key added to the enum must be added here too, or it stays
// undescribed.
BOOST_DESCRIBE_ENUM(Key, None, Escape, Enter, Space, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End,
                    LeftShift, RightShift, LeftControl, RightControl, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q,
                    R, S, T, U, V, W, X, Y, Z)

}
