/*
 * Works out expressions such as "1+2*3" in three steps that the caller runs in order.
 * AnalyticalExpression cuts the text into tokens, InfixExpressionToPostfixExpression puts
 * operators behind their operands, and EvaluateSuffixExpression computes the result on a stack of
 * values. No state is kept between calls. A character's place in the character list is the number
 * of its Operator and the priority list follows the same order, so a change to the enum needs a
 * change to both.
 */
#include "OrbFramework/Util/Toolbox/ExpressionUtil.h"

#include "OrbFramework/Util/ParseText.h"

#include <algorithm>
#include <stdexcept>

namespace OrbFramework {

using Operator = ExpressionUtil::Operator;
using Token = ExpressionUtil::Token;
using Value = ExpressionUtil::Value;

// In the order of the operators that one character makes; '=' may change the one before it.
constexpr std::string_view characters = "><=   &|!+-*/()";
// How loosely each operator binds.
constexpr int priority[] = {6, 6, 7, 6, 6, 7, 11, 12, 2, 4, 4, 3, 3};

// Joins '=' to a '!', '<' or '>' right before it, so "1<=2" gives 1, LessOrEquals, 2. A second '='
// isn't joined: "1==2" makes two Equals and later fails for lack of a value.
static void AddEquals(std::vector<Token>& tokens) {
    if (tokens.empty()) throw std::invalid_argument("an expression can't begin with '='");
    Operator* last = std::get_if<Operator>(&tokens.back());
    if (last && *last == Operator::Not)
        *last = Operator::NotEquals;
    else if (last && *last == Operator::Less)
        *last = Operator::LessOrEquals;
    else if (last && *last == Operator::Greater)
        *last = Operator::GreaterOrEquals;
    else
        tokens.emplace_back(Operator::Equals);
}

// The number is tried first. What reads neither as a number nor as a flag stays a text, which is
// refused only on evaluation.
static Token Operand(const std::string& text) {
    if (auto number = ParseNumber<int>(text)) return *number;
    if (auto flag = ParseBool(text)) return *flag;
    return text;
}

std::vector<Token> ExpressionUtil::AnalyticalExpression(std::string_view expressionStr) {
    std::vector<Token> tokens;
    std::string operand;
    auto endOperand = [&] {
        if (!operand.empty()) tokens.push_back(Operand(std::exchange(operand, {})));
    };
    for (char character : expressionStr) {
        // Blanks don't end an operand: "1 2" is read as 12. Skipping them here also keeps them
        // from matching the blanks in the character list.
        if (character == ' ' || character == '\t') continue;
        size_t code = characters.find(character);
        if (code == characters.npos) {
            operand += character;
            continue;
        }
        // The operand goes in before the operator that ends it, so that AddEquals sees what really
        // stands before '='.
        endOperand();
        if (character == '=')
            AddEquals(tokens);
        else
            tokens.emplace_back(static_cast<Operator>(code));
    }
    endOperand();
    return tokens;
}

// Operators wait on a stack until one that binds no tighter arrives, a bracket closes or the input
// ends: "1<2&2<3" becomes 1 2 < 2 3 < &.
std::vector<Token> ExpressionUtil::InfixExpressionToPostfixExpression(const std::vector<Token>& infixExpression) {
    std::vector<Token> output;
    std::vector<Operator> waiting;
    auto takeLast = [&] {
        Operator last = waiting.back();
        waiting.pop_back();
        return last;
    };
    for (const Token& token : infixExpression) {
        const Operator* next = std::get_if<Operator>(&token);
        if (!next) {
            output.push_back(token);
        } else if (*next == Operator::RightBracket) {
            while (!waiting.empty() && waiting.back() != Operator::LeftBracket) output.emplace_back(takeLast());
            if (!waiting.empty()) takeLast();
        } else {
            // What stands before its value ends nothing that waits for one: "!!true".
            const bool isPrefix = *next == Operator::LeftBracket || *next == Operator::Not;
            // Equal priority also takes the waiting operator out, so "5-3-1" is (5-3)-1 = 1. The
            // bracket tests come first because the priority list has no entries for brackets.
            while (!isPrefix && !waiting.empty() && waiting.back() != Operator::LeftBracket &&
                   priority[static_cast<int>(waiting.back())] <= priority[static_cast<int>(*next)])
                output.emplace_back(takeLast());
            waiting.push_back(*next);
        }
    }
    while (!waiting.empty()) output.emplace_back(takeLast());
    return output;
}

// Numbers wrap around instead of running over.
static int Wrap(int64_t number) { return static_cast<int>(static_cast<uint32_t>(number)); }

static Value Compute(Operator code, const Value& leftValue, const Value& rightValue) {
    if (code == Operator::And) return std::get<bool>(leftValue) && std::get<bool>(rightValue);
    if (code == Operator::Or) return std::get<bool>(leftValue) || std::get<bool>(rightValue);
    // Two flags can only be equal or not; another operator that gets here goes on to
    // std::get<int>, which throws.
    if (std::holds_alternative<bool>(rightValue)) {
        bool isEqual = std::get<bool>(leftValue) == std::get<bool>(rightValue);
        if (code == Operator::Equals) return isEqual;
        if (code == Operator::NotEquals) return !isEqual;
    }
    // 64 bits hold the sum, difference or product of two ints, so nothing overflows before Wrap:
    // 2147483647+1 gives -2147483648.
    int64_t left = std::get<int>(leftValue), right = std::get<int>(rightValue);
    switch (code) {
    case Operator::Greater: return left > right;
    case Operator::Less: return left < right;
    case Operator::Equals: return left == right;
    case Operator::GreaterOrEquals: return left >= right;
    case Operator::LessOrEquals: return left <= right;
    case Operator::NotEquals: return left != right;
    case Operator::Plus: return Wrap(left + right);
    case Operator::Minus: return Wrap(left - right);
    case Operator::Multiply: return Wrap(left * right);
    case Operator::Divide: return right == 0 ? 0 : Wrap(left / right);
    default: throw std::invalid_argument("not an operator of two values");
    }
}

Value ExpressionUtil::EvaluateSuffixExpression(const std::vector<Token>& expression) {
    std::vector<Value> values;
    auto take = [&] {
        if (values.empty()) throw std::invalid_argument("the expression lacks a value");
        Value value = values.back();
        values.pop_back();
        return value;
    };
    for (const Token& token : expression) {
        if (const int* number = std::get_if<int>(&token)) {
            values.emplace_back(*number);
        } else if (const bool* flag = std::get_if<bool>(&token)) {
            values.emplace_back(*flag);
        } else if (const Operator* code = std::get_if<Operator>(&token)) {
            // A left bracket that was not closed stays in the postfix list and has nothing to
            // compute.
            if (*code == Operator::LeftBracket || *code == Operator::RightBracket) continue;
            // The right operand was pushed last and comes off first: 5 3 - takes 3, then 5. Not
            // takes just this one.
            Value right = take();
            values.push_back(*code == Operator::Not ? Value(!std::get<bool>(right)) : Compute(*code, take(), right));
        } else {
            throw std::invalid_argument("the expression holds a text: " + std::get<std::string>(token));
        }
    }
    // An empty expression throws here. Values left over below the last one are ignored.
    return take();
}

}
