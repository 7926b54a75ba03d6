/*
 * Checks how text is broken into lines, shrunk, measured and split at its marks. Line breaks,
 * shrinking and typefaces are tried on a bare TextBlock, which needs no scene object; plain text
 * and preferred sizes go through a Label in the scene. Sizes are mostly compared with each other
 * and not with fixed numbers, so the tests hold for fonts of other measures.
 */
#include "Engine/Widgets/Label.h"

#include "Engine/Drawing/TextBlock.h"
#include "Engine/Scene/Scene.h"
#include "Support/EngineTest.h"

using namespace Engine;

class LabelTest : public EngineTest {
public:
    Label* AddLabel(std::string_view text, Vector2 size = {200, 100}) {
        Label* label = Scene::Create("label")->Add<Label>();
        label->GetTransform().SetSizeDelta(size);
        label->SetText(text);
        return label;
    }
};

TEST_F(LabelTest, BreaksLinesWhereReadersExpectIt) {
    struct Case {
        const char* text;
        float width;
        std::vector<std::string> lines;
    };
    // At size 20 a Chinese sign takes 20, so four would fit into 80. Still the first line ends
    // after three, because the comma may not begin a line and takes 渡 down with it; the
    // exclamation mark does the same to 油. A space stays at the end of its line, a number isn't
    // broken at its comma, and a word is cut only when it is wider than the box. Of 攻击力三十的伤害 seven
    // signs would fit, but the line ends after five and leaves 伤害 whole.
    for (const auto& [text, width, lines] :
         {Case{"灯河古渡，加油！", 80, {"灯河古", "渡，加", "油！"}}, Case{"one two three", 100, {"one two ", "three"}},
          Case{"奖励 24,860", 100, {"奖励 ", "24,860"}}, Case{"一\n二\n", 200, {"一", "二", ""}},
          Case{"<b>on</b>e two", 60, {"one ", "two"}}, Case{"灯灯灯", 45, {"灯灯", "灯"}},
          Case{"aaaaaaaa", 45, {"aaaa", "aaaa"}}, Case{"", 100, {""}},
          Case{"攻击力三十的伤害", 140, {"攻击力三十", "的伤害"}},
          Case{"他的书没有字，读的人都不怕黑", 225, {"他的书没有字，读的人", "都不怕黑"}}}) {
        TextBlock block(text, TextStyle{20});
        // Wraps, but doesn't shrink; the height of 1000 leaves room for every case.
        block.Fit({width, 1000}, true, false);
        EXPECT_EQ(block.Lines(), lines) << text;
    }
}

TEST_F(LabelTest, ShrinksToItsBoxDownToHalf) {
    auto heightIn = [](Vector2 box, bool wraps) {
        TextBlock block("eight letters", TextStyle{40});
        block.Fit(box, wraps, true);
        return block.Height();
    };
    float whole = heightIn({1000, 100}, true);
    EXPECT_LT(heightIn({200, 100}, false), whole);
    // No size fits a width of 10, so the text stops at half its size and sticks out.
    EXPECT_NEAR(heightIn({10, 100}, false), whole / 2, 1);
    EXPECT_GT(heightIn({150, 100}, true), whole);  // two lines are larger than one small one
    // A box of 60 is too low for two lines at full size, so wrapped text shrinks as well.
    EXPECT_LE(heightIn({150, 60}, true), 70);
}

TEST_F(LabelTest, TitlesHaveAFaceOfTheirOwnUnlessItLacksALetter) {
    auto widthIn = [](const char* text, Typeface face) {
        return TextBlock(text, TextStyle{.size = 40, .face = face}).NaturalWidth();
    };
    EXPECT_LT(widthIn("守夜成功 100%", Typeface::title), widthIn("守夜成功 100%", Typeface::text));
    // One missing letter moves the whole text to the other face, not just that letter; otherwise
    // the widths would differ.
    EXPECT_EQ(widthIn("守夜人 ω·乕", Typeface::title), widthIn("守夜人 ω·乕", Typeface::text));
}

TEST_F(LabelTest, ReadsMarks) {
    struct Case {
        const char *text, *plain;
    };
    // What isn't a known mark stays as text, while a closing mark without an opening one is
    // dropped.
    for (const auto& [text, plain] :
         {Case{"<color=#ff0000>red</color> <b>bold</b>", "red bold"}, Case{"a < b > c <3", "a < b > c <3"},
          Case{"<size=40>big<i>ger</size>", "bigger"}, Case{"</color>stray", "stray"}, Case{"<color=none>x", "x"}})
        EXPECT_EQ(AddLabel(text)->PlainText(), plain);

    const TextPiece plainLooks;
    // Gives a, b, c, d and e. Marks nest: closing the size brings d back to plain size but leaves
    // it green, and closing the colour brings e back to the plain looks.
    auto pieces = SplitAtMarks("a<color=#00ff00>b<size=9>c</size>d</color>e", plainLooks);
    ASSERT_EQ(pieces.size(), 5u);
    EXPECT_EQ(pieces[2].size, 9);
    EXPECT_EQ(pieces[3].color, (Color{0, 1, 0, 1}));
    EXPECT_EQ(pieces[4].color, Color{});
    ExpectError("names a missing sprite");
    SplitAtMarks("<sprite name=\"nowhere\">", plainLooks);
}

TEST_F(LabelTest, KnowsTheSizeItNeeds) {
    Label* label = AddLabel("灯河");
    float two = label->PreferredWidth(), line = label->PreferredHeight();
    label->SetText("灯河古渡");
    EXPECT_NEAR(label->PreferredWidth(), two * 2, 1);
    EXPECT_EQ(label->PreferredHeight(), line);
    label->GetTransform().SetSizeDelta({two, 0});
    // The box is now as wide as two signs, so four need two lines.
    EXPECT_NEAR(label->PreferredHeight(), line * 2, 1);
    label->SetFontSize(label->FontSize() * 2);
    // The preferred width ignores the box: twice the signs at twice the size make four times the
    // width, though the box still holds only two small signs.
    EXPECT_NEAR(label->PreferredWidth(), two * 4, 2);
}
