/*
 * Runs texts through the expression evaluator and the method-call parser and compares the typed
 * results, including the inputs that must throw.
 */
#include "OrbFramework/Util/Toolbox/ExpressionUtil.h"
#include "OrbFramework/Util/Toolbox/StringMethodCallUtil.h"

#include <gtest/gtest.h>

using namespace OrbFramework;
using Value = ExpressionUtil::Value;

TEST(ExpressionTest, BindsAsWritten) {
    auto evaluate = [](std::string_view text) {
        return ExpressionUtil::EvaluateSuffixExpression(
            ExpressionUtil::InfixExpressionToPostfixExpression(ExpressionUtil::AnalyticalExpression(text)));
    };
    // Division binds before subtraction, so 10-4/2 is 8, and equal operators group from the left:
    // 7-2-1 is 4, not 6. Dividing by zero gives 0, and integer overflow wraps round to the
    // smallest int, which is written as a subtraction because 2147483648 doesn't fit an int
    // literal.
    struct {
        const char* text;
        Value value;
    } const cases[] = {{"3>2", true},         {"10-4/2", 8},        {"(1+2)*3", 9},
                       {"1<2&2<3", true},     {"!TRUE", false},     {"!!true", true},
                       {"7 - 2 - 1", 4},      {"5/0", 0},           {"1+1=2|false", true},
                       {"true!=false", true}, {"2>=3|3<=2", false}, {"2147483647+1", -2147483647 - 1}};
    for (const auto& [text, value] : cases) EXPECT_EQ(evaluate(text), value) << text;
    for (const char* wrong : {"=1", "1+", "", "abc", "1&2"}) EXPECT_ANY_THROW(evaluate(wrong)) << wrong;
}

TEST(ExpressionTest, ReadsMethodCalls) {
    StringMethodCall call = StringMethodCallUtil::AnalysisMethodCall(" Add (1, 'x', true, y)");
    EXPECT_EQ(call.MethodName, "Add");
    // Numbers arrive as floats, quoted text loses its quotes, and the bare word y becomes a
    // default value.
    EXPECT_EQ(call.Param, (std::vector<StringMethodCall::Value>{1.f, "x", true, {}}));
    EXPECT_TRUE(StringMethodCallUtil::AnalysisMethodCall("Run(").Param.empty());
    EXPECT_EQ(StringMethodCallUtil::AnalysisMethodCalls("A(), B(2)")[1].MethodName, "B");
    for (const char* wrong : {"Run", ")("})
        EXPECT_THROW(StringMethodCallUtil::AnalysisMethodCall(wrong), std::exception);
}
