#pragma once

#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace OrbFramework {

// Expressions over whole numbers and truth values: "1<2&2<3", "(1+2)*3". One '=' compares; there is no sign.
class ExpressionUtil {
public:
    enum class Operator {
        Greater,
        Less,
        Equals,
        GreaterOrEquals,
        LessOrEquals,
        NotEquals,
        And,
        Or,
        Not,
        Plus,
        Minus,
        Multiply,
        Divide,
        LeftBracket,
        RightBracket
    };
    using Value = std::variant<int, bool>;
    using Token = std::variant<Operator, int, bool, std::string>;

    // Nobody needs it yet: always false.
    static bool Evaluate(std::string_view) { return false; }

    static std::vector<Token> AnalyticalExpression(std::string_view expressionStr);
    static std::vector<Token> InfixExpressionToPostfixExpression(const std::vector<Token>& infixExpression);
    // Throws when an operand is missing or of the wrong kind.
    static Value EvaluateSuffixExpression(const std::vector<Token>& expression);
};

}
