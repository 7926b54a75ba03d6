#pragma once

#include <string>

namespace OrbFramework {

// Has the phone apply a patch of the app and install a package. Both throw when the phone doesn't do it: only a host
// that checks the package's signature may, and there is none yet.
class AndroidUtil {
public:
    // The new file is made from the old one and the patch, which is unpacked into the temporary one.
    static void TryApplyPatch(const std::string& oldFile, const std::string& patchFile, const std::string& newFile,
                              const std::string& temporaryFile);
    static void InstallApk(const std::string& package);
};

}
