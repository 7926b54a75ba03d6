/*
 * Writes pictures to files and reads them back, as sprites through Assets or directly through
 * Picture. Load puts the content into the test's folder, names that folder to Assets and loads the
 * sprite by its name without the ending. Further tests cover limits for photos, scaling, SVG
 * drawing, messages about unusable files and the borders kept beside the sprites.
 */
#include "Engine/Assets/Assets.h"
#include "Engine/Drawing/Sprite.h"
#include "Support/EngineTest.h"

#include <fstream>

using namespace Engine;

class PictureTest : public EngineTest {
public:
    Sprite* Load(const std::string& name, const std::string& content) {
        // The stream is a temporary and closes at the end of this statement, so the content is in
        // the file before Assets looks for it.
        std::ofstream(folder / name, std::ios::binary) << content;
        Assets::SetFolders({folder});
        return Assets::Load<Sprite>(name.substr(0, name.find('.')));
    }
};

TEST_F(PictureTest, ComesBackFromFiles) {
    Picture picture(3, 2, {200, 100, 50, 255});
    picture.At(0, 0) = {1, 2, 3, 128};
    // PNG must keep even the colour below a half transparent pixel; JPEG loses a little, hence the
    // tolerance and the pixel from the middle.
    EXPECT_EQ(Picture::Decode(picture.EncodePng())->Pixels(), picture.Pixels());
    auto jpeg = Picture::Decode(Picture(16, 16, {200, 100, 50, 255}).EncodeJpeg());
    EXPECT_NEAR(jpeg->At(8, 8).r, 200, 4);
    EXPECT_EQ(Picture::Decode("no picture at all"), std::nullopt);

    // An ofstream makes no folders, so Load can write to "new" only because Save has put a file
    // there before.
    picture.Save(folder / "new" / "shot.png");
    Sprite* sprite = Load("new/shot.png", picture.EncodePng());
    EXPECT_EQ(sprite->Size(), (Vector2{3, 2}));
    EXPECT_EQ(sprite->Draw(3, 2).At(0, 0), picture.At(0, 0));
}

// What a stranger sends may be as small as a letter and as large as a house.
TEST_F(PictureTest, PhotosAreMeasuredBeforeTheyAreDecoded) {
    const Picture picture(30, 20, {200, 100, 50, 255});
    for (const std::string& file : {picture.EncodePng(), picture.EncodeJpeg()}) {
        const auto photo = Picture::DecodePhoto(file, 30);
        ASSERT_TRUE(photo);
        EXPECT_EQ(std::pair(photo->Width(), photo->Height()), std::pair(30, 20));
        // The limit is for the longer side and includes it: 30 x 20 passes at 30 and fails at 29.
        EXPECT_FALSE(Picture::DecodePhoto(file, 29));
        // Files cut off within their first 40 bytes must give nothing, and nothing may be read
        // past their end.
        for (size_t length = 0; length < 40; length++)
            EXPECT_FALSE(Picture::DecodePhoto(std::string_view(file).substr(0, length), 30)) << length;
    }
    EXPECT_FALSE(Picture::DecodePhoto(R"(<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>)", 30));
}

TEST_F(PictureTest, ShrinksWithoutDarkRims) {
    Picture picture(40, 40);
    // Columns 0 to 20 are opaque. Shrunk by 4, the sixth column mixes one opaque column with three
    // empty ones. A plain average would make it 250 / 4, almost black; weighted by alpha, the
    // colour stays 250 and only the alpha falls.
    for (int y = 0; y < 40; y++)
        for (int x = 0; x < 21; x++) picture.At(x, y) = {250, 250, 250, 255};
    Picture small = picture.Stretched(10, 10);
    for (Pixel pixel : small.Pixels()) EXPECT_TRUE(pixel.a == 0 || pixel.r == 250);
}

TEST_F(PictureTest, DrawsSvgAtTheSizeShown) {
    Sprite* sprite = Load("half.svg", R"(<svg xmlns="http://www.w3.org/2000/svg" width="10" height="10">
        <rect width="5" height="10" fill="#ff0000"/></svg>)");
    EXPECT_EQ(sprite->Size(), (Vector2{10, 10}));
    Picture picture = sprite->Draw(200, 40);
    EXPECT_EQ(picture.Width(), 200);
    // The edge lies at half of 200. Two pixels to either side the colour is already full or gone,
    // which a stretched 10 x 10 picture couldn't give, as each of its pixels would be 20 wide.
    EXPECT_EQ(picture.At(98, 38), (Pixel{255, 0, 0, 255}));
    EXPECT_EQ(picture.At(102, 2).a, 0);
}

TEST_F(PictureTest, TellsWhichFilesAreWrong) {
    struct Case {
        std::string name, content, problem;
    };
    auto svg = [](const std::string& body) {
        return "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"8\" height=\"8\">" + body + "</svg>";
    };
    for (const auto& [name, content, problem] :
         {Case{"use.svg", svg("<use href=\"#a\"/>"), "<use is drawn wrongly"},
          Case{"colour.svg", svg("<rect fill=\"tomato\"/>"), "\"tomato\""},
          Case{"alpha.svg", svg("<rect style=\"fill: #11223344\"/>"), "\"#11223344\""},
          Case{"late.svg", svg("<rect fill=\"url(#g)\"/><linearGradient id=\"g\"/>"), "must stand before its use"},
          Case{"share.svg", svg("<linearGradient id=\"g\" x2=\"0.5\"/><rect fill=\"url(#g)\"/>"), "x2 in percent"},
          Case{"noPicture.png", "hello", "is no picture"}, Case{"noSvg.svg", "hello", "is no picture"}}) {
        // The error must be announced before the call that reports it.
        ExpectError(problem);
        Load(name, content);
    }
    // 40 bytes hold the PNG header with the size, but not the pixels. So the sprite still loads,
    // and the damage shows only when it is drawn, as an empty picture.
    std::string cut = Picture(30, 30, {1, 2, 3, 255}).EncodePng().substr(0, 40);
    ExpectError("the picture is broken");
    EXPECT_TRUE(Load("cut.png", cut)->Draw(30, 30).IsEmpty());
}

TEST_F(PictureTest, FindsBordersBesideTheSprites) {
    // Edges begin with the left and end with the top. The bad entry is reported by its name and
    // doesn't spoil the good one.
    std::ofstream(folder / "borders.json") << R"({"panel": [1, 2, 3, 4], "wrong": [1]})";
    ExpectError("wrong needs four edges");
    Sprite* panel = Load("panel.png", Picture(9, 9, {}).EncodePng());
    EXPECT_EQ(panel->Border().left, 1);
    EXPECT_EQ(panel->Border().top, 4);
}
