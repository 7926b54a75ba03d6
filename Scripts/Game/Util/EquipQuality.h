/*
 * Names the equipment qualities, from UnKnow as 0 to Pink as 11.
 */
#pragma once

namespace Game {

enum class EquipQuality { UnKnow, Gray, White, Green, Blue, Purple, Orange, Yellow, LightBlue, DarkBlue, Red, Pink };

}
