#pragma once

// When in a frame the framework's managers step: before everything else, in this order.
namespace OrbFramework::StepOrder {

constexpr int timers = -500;
constexpr int mainThreadQueue = -400;
constexpr int registries = -300;
constexpr int sound = -200;
constexpr int gameManager = -100;

}
