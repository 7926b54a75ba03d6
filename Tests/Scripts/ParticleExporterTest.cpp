#include "Scripts/Game/ParticleExporter/ParticleExporter.h"

#include "Support/EngineTest.h"

using namespace Engine;

TEST(ParticleExporterTest, WhatShinesThroughIsTransparent) {
    Picture black(3, 1), white(3, 1);
    black.At(0, 0) = {0, 0, 0, 255}, white.At(0, 0) = {255, 255, 255, 255};
    black.At(1, 0) = white.At(1, 0) = {200, 100, 0, 255};
    black.At(2, 0) = {100, 50, 0, 255}, white.At(2, 0) = {228, 178, 128, 255};
    Picture both = Game::ParticleExporter::Combine(black, white);
    EXPECT_EQ(both.At(0, 0), Pixel(0, 0, 0, 0));
    EXPECT_EQ(both.At(1, 0), Pixel(200, 100, 0, 255));
    EXPECT_EQ(both.At(2, 0), Pixel(100, 50, 0, 127));
}
