/*
 * Checks the two halves of exporting an effect: working out transparency from two pictures of the
 * same frame, and writing the numbered files.
 */
#include "Scripts/Game/Toolbox/ParticleExporter.h"

#include "Engine/Device/Files.h"
#include "Engine/Run/Frame.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Support/EngineTest.h"

using namespace Engine;

using ParticleExporterTest = EngineTest;

TEST_F(ParticleExporterTest, WhatShinesThroughIsTransparent) {
    Picture black(3, 1), white(3, 1);
    black.At(0, 0) = {0, 0, 0, 255}, white.At(0, 0) = {255, 255, 255, 255};
    black.At(1, 0) = white.At(1, 0) = {200, 100, 0, 255};
    // What differs between the two backgrounds is what shines through: 228 - 100 = 128, so alpha
    // is 255 - 128 = 127. The colour is taken from the black picture as it is.
    black.At(2, 0) = {100, 50, 0, 255}, white.At(2, 0) = {228, 178, 128, 255};
    Picture both = Game::ParticleExporter::Combine(black, white);
    EXPECT_EQ(both.At(0, 0), (Pixel{0, 0, 0, 0}));
    EXPECT_EQ(both.At(1, 0), (Pixel{200, 100, 0, 255}));
    EXPECT_EQ(both.At(2, 0), (Pixel{100, 50, 0, 127}));
}

TEST_F(ParticleExporterTest, WritesAPictureForEachFrameOfAnEffect) {
    // The exporter writes to a path relative to the current folder, so the test moves into its
    // own.
    std::filesystem::current_path(folder);
    Scene::Instantiate(Template::Parse(R"({"ParticleExporter": {"particle": "sparks", "lifeTime": 0.1}, "children": [
        {"name": "sparks", "ParticleSystem": {"playOnEnable": false}}, {"name": "camera", "Camera": {}}]})",
                                       "test")
                           ->Root());
    for (int i = 0; i < 6; i++) RunFrame();
    // This setting is static and would outlast the test.
    Frame::fixedSeconds = 0;
    EXPECT_EQ(Files::List(folder / "sparks").size(), 3u);
    EXPECT_TRUE(Files::Read(folder / "sparks/0003.png"));
    EXPECT_EQ(CountLogged("导出sparks成功，共3张图片"), 1);
}
