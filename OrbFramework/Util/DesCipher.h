#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace OrbFramework {

// DES in CBC mode with PKCS7 padding, as Base64 text. Keeps what is stored from being read or edited by hand, no more.
class DesCipher {
public:
    // 8 bytes each.
    DesCipher(std::string_view key, std::string_view initialVector);

    std::string Encrypt(std::string_view text) const;
    // None when it isn't a text that this cipher made.
    std::optional<std::string> Decrypt(std::string_view base64) const;

private:
    std::optional<std::string> Run(std::string_view data, bool isEncrypting) const;
    std::string key;
    std::string initialVector;
};

}
