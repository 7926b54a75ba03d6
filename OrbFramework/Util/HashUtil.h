#pragma once

#include <filesystem>
#include <string>
#include <string_view>

namespace OrbFramework {

enum class HashType { MD5, SHA1 };

// Digests as lower-case hexadecimal texts.
class HashUtil {
public:
    // Empty for a missing file; throws for one that can't be read.
    static std::string ComputeMD5(const std::filesystem::path& fileName);
    static std::string ComputeSHA1(const std::filesystem::path& fileName);
    // Empty for an empty text.
    static std::string ComputeMD5WithString(std::string_view text);
    // Lists all files below a folder with digest and size, writes the list there and gives it.
    static std::string ComputeVersionAndHash(const std::filesystem::path& sourceFolder,
                                             const std::string& outputFileName, HashType hashType);
};

}
