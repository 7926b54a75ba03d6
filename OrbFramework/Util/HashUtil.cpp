/*
 * Computes digests of texts and files through OpenSSL and builds a list of a folder's files from
 * them. The public digest methods differ only in the algorithm and the source they hand to Digest.
 * ComputeVersionAndHash uses the file versions for each line of its list.
 */
#include "OrbFramework/Util/HashUtil.h"

#include "Engine/Device/Files.h"
#include "Engine/Run/Clock.h"

#include <array>
#include <fmt/format.h>
#include <openssl/evp.h>
#include <stdexcept>

namespace OrbFramework {

static std::string Digest(std::string_view data, const EVP_MD* method) {
    std::array<unsigned char, EVP_MAX_MD_SIZE> digest;
    // Set by EVP_Digest to the bytes really used: 16 for MD5 and 20 for SHA1, which give 32 and 40
    // characters.
    unsigned int length = 0;
    if (!EVP_Digest(data.data(), data.size(), digest.data(), &length, method, nullptr))
        throw std::runtime_error("can't compute a digest");
    std::string text;
    for (unsigned int i = 0; i < length; i++) text += fmt::format("{:02x}", digest[i]);
    return text;
}

static std::string DigestOfFile(const std::filesystem::path& file, const EVP_MD* method) {
    auto content = Engine::Files::Read(file);
    return content ? Digest(*content, method) : "";
}

std::string HashUtil::ComputeMD5(const std::filesystem::path& fileName) { return DigestOfFile(fileName, EVP_md5()); }
std::string HashUtil::ComputeSHA1(const std::filesystem::path& fileName) { return DigestOfFile(fileName, EVP_sha1()); }

std::string HashUtil::ComputeMD5WithString(std::string_view text) {
    return text.empty() ? "" : Digest(text, EVP_md5());
}

std::string HashUtil::ComputeVersionAndHash(const std::filesystem::path& sourceFolder,
                                            const std::string& outputFileName, HashType hashType) {
    auto now = Engine::Clock::LocalNow();
    // The first line is the local time in 14 digits, so lists of unchanged files still differ from
    // one run to a later one.
    std::string list =
        fmt::format("{:04}{:02}{:02}{:02}{:02}{:02}\n", now.year, now.month, now.day, now.hour, now.minute, now.second);
    auto files = Engine::Files::List(sourceFolder, "*", true);
    for (size_t i = 0; i < files.size(); i++) {
        std::string name = files[i].filename();
        // The list of an earlier run must not describe itself, so its name is skipped, in
        // subfolders too.
        if (name.ends_with(".manifest") || name.ends_with(".meta") || name == outputFileName) continue;
        // A line looks like "a/b.txt|digest|12"; generic_string gives forward slashes on every
        // platform.
        list += fmt::format("{}|{}|{}{}", files[i].lexically_relative(sourceFolder).generic_string(),
                            hashType == HashType::SHA1 ? ComputeSHA1(files[i]) : ComputeMD5(files[i]),
                            Engine::Files::Size(files[i]), i + 1 < files.size() ? "\n" : "");
    }
    Engine::Files::Replace(sourceFolder / outputFileName, list);
    return list;
}

}
