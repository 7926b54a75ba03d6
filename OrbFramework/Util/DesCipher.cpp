/*
 * Encrypts text with DES in CBC mode and writes it as base64, and does the reverse. Both
 * directions go through Run, which makes a fresh OpenSSL context each time, so no call depends on
 * an earlier one and equal input gives equal output. Decrypt reports input it can't read as an
 * empty optional, while Encrypt throws when OpenSSL fails.
 */
#include "OrbFramework/Util/DesCipher.h"

#include <memory>
#include <openssl/evp.h>
#include <openssl/provider.h>
#include <stdexcept>

namespace OrbFramework {

using Context = std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)>;

static const unsigned char* Bytes(std::string_view data) { return reinterpret_cast<const unsigned char*>(data.data()); }
static unsigned char* Bytes(std::string& data) { return reinterpret_cast<unsigned char*>(data.data()); }

// The method is an old one: its provider is loaded apart, so that nothing else in the program can fall back on it.
static const EVP_CIPHER* Method() {
    static const EVP_CIPHER* method = [] {
        // The library context is kept for good, because the one static method fetched from it
        // serves all later calls.
        OSSL_LIB_CTX* library = OSSL_LIB_CTX_new();
        OSSL_PROVIDER_load(library, "legacy");
        return EVP_CIPHER_fetch(library, "DES-CBC", nullptr);
    }();
    if (!method) throw std::runtime_error("the system's OpenSSL has no legacy provider");
    return method;
}

DesCipher::DesCipher(std::string_view key, std::string_view initialVector) : key(key), initialVector(initialVector) {
    if (key.size() != 8 || initialVector.size() != 8)
        throw std::invalid_argument("the key and the initial vector must have 8 characters");
}

std::optional<std::string> DesCipher::Run(std::string_view data, bool isEncrypting) const {
    Context context(EVP_CIPHER_CTX_new(), &EVP_CIPHER_CTX_free);
    // Room for the padding, which adds 1 to 8 bytes: 5 bytes become 8, and 16 become 24.
    std::string out(data.size() + 8, '\0');
    int size = 0, rest = 0;
    // The final step adds or checks the padding, so it writes behind the bytes of the update; a
    // wrong key usually fails there.
    if (!EVP_CipherInit_ex2(context.get(), Method(), Bytes(key), Bytes(initialVector), isEncrypting, nullptr) ||
        !EVP_CipherUpdate(context.get(), Bytes(out), &size, Bytes(data), static_cast<int>(data.size())) ||
        !EVP_CipherFinal_ex(context.get(), Bytes(out) + size, &rest))
        return std::nullopt;
    out.resize(static_cast<size_t>(size + rest));
    return out;
}

std::string DesCipher::Encrypt(std::string_view text) const {
    std::string data = Run(text, true).value();
    std::string base64((data.size() + 2) / 3 * 4 + 1, '\0');  // one more for the end that OpenSSL writes
    base64.resize(static_cast<size_t>(EVP_EncodeBlock(Bytes(base64), Bytes(data), static_cast<int>(data.size()))));
    return base64;
}

std::optional<std::string> DesCipher::Decrypt(std::string_view base64) const {
    std::string data(base64.size() / 4 * 3 + 3, '\0');
    int size = EVP_DecodeBlock(Bytes(data), Bytes(base64), static_cast<int>(base64.size()));
    // EVP_DecodeBlock counts each '=' as a zero byte: 12 characters with one '=' give 9 bytes, of
    // which 8 are data.
    size_t padding = base64.size() - base64.find_last_not_of('=') - 1;
    if (size <= 0 || padding > 2) return std::nullopt;
    data.resize(static_cast<size_t>(size) - padding);
    return Run(data, false);
}

}
