#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace OrbFramework {

// One way to recognise an advertisement: any of these words is in the text.
struct SingleRule {
    bool matchPinYin = false;  // look at how the text is spoken
    bool useRegex = false;     // the words are patterns
    std::vector<std::string> wordList;

    // The word that was found; empty without one.
    std::string_view Match(std::string_view text, std::string_view pinYin) const;
};

// Several signs that are harmless alone.
struct CombineRule {
    int minMatchCount = 0;
    std::vector<SingleRule> rules;
};

struct FilterRule {
    double similarityThreshold = 1;  // from there on, two messages are the same
    std::vector<SingleRule> singleRule;
    std::vector<CombineRule> combineRule;

    // What gives the text away as an advertisement; empty when it isn't one.
    std::string FindAdvertisement(std::string_view text) const;
};

}
