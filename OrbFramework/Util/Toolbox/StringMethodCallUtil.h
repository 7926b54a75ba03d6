#pragma once

#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace OrbFramework {

struct StringMethodCall {
    using Value = std::variant<std::monostate, std::string, float, bool>;
    std::string MethodName;
    std::vector<Value> Param;
};

// Reads texts like "Add(1, 'x', true)". Numbers become floats; what is neither a number nor a truth value nor a quoted
// text counts as nothing.
class StringMethodCallUtil {
public:
    // Throws for a text without "(".
    static StringMethodCall AnalysisMethodCall(std::string_view str);
    // Several, with commas between them; their parameters can't have any.
    static std::vector<StringMethodCall> AnalysisMethodCalls(std::string_view str);
};

}
