/*
 * Puts together the device texts that need more than a single call to the phone.
 */
#include "Scripts/Game/SDK/MWKestrelCallNative.h"

#include "Engine/Device/Device.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/HashUtil.h"

using Engine::Device;

namespace Game {

std::string MWKestrelCallNative::GetEquipmentTag() {
    // The first two places stay empty: with advertising id A and device id D the tag is "|||A|D|".
    constexpr std::string_view EquipmentTag = "|{0}|{1}|{2}|{3}|";
    return OrbFramework::Format(EquipmentTag, "", "", Engine::NativeHost::CallText("getAAID"), Device::UniqueId());
}

std::string MWKestrelCallNative::GetDeviceInfo() { return Device::Model() + "-" + Device::SystemName(); }

std::string MWKestrelCallNative::GetFileMD5(const std::filesystem::path& file) {
    return OrbFramework::HashUtil::ComputeMD5(file);
}

}
