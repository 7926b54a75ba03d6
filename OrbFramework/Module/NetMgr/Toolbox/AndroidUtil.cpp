#include "OrbFramework/Module/NetMgr/Toolbox/AndroidUtil.h"

#include "Engine/Device/NativeHost.h"

#include <stdexcept>

namespace OrbFramework {

static void Require(bool isDone, const char* what) {
    if (!isDone) throw std::runtime_error(std::string(what) + " is not supported by this device");
}

void AndroidUtil::TryApplyPatch(const std::string& oldFile, const std::string& patchFile, const std::string& newFile,
                                const std::string& temporaryFile) {
    Require(Engine::NativeHost::CallBool("applyPatch", oldFile, patchFile, newFile, temporaryFile), "applyPatch");
}

void AndroidUtil::InstallApk(const std::string& package) {
    Require(Engine::NativeHost::CallBool("installApk", package), "installApk");
}

}
