#pragma once

#include <string>
#include <string_view>

// Texts from outside as the log may show them: with the values of secrets masked.
namespace OrbFramework {

// JSON. Of another text nobody knows what it holds: only its length.
std::string WithoutSecrets(const std::string& text);
// Words, which may be JSON.
std::string WordsWithoutSecrets(std::string_view words);
std::string AddressWithoutSecrets(std::string_view url);

}
