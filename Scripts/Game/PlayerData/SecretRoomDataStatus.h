#pragma once

namespace Game {

// What a training room does.
enum class SecretRoomDataStatus { Min = -1, Locked, Idel, Training, TrainingEnd, Max };

}
