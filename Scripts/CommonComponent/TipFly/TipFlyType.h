#pragma once

namespace Game {

// Where a flight starts and where it ends: on the map or on the screen's views.
enum class TipFlyType { MapToMap = 0, MapToUI = 1, UIToMap = 2, UIToUI = 3 };

}
