/*
 * Turns a record's schema name into its code name and back by shifting the first letter between
 * small and capital.
 */
#include "Protocol/RecordTypes.h"

#include <algorithm>
#include <google/protobuf/descriptor.h>

namespace Protocol {

namespace {

constexpr char capitalOffset = 'a' - 'A';

// Exactly one point: "GameNetwork.IdMsg" passes, while a name without a package or with a nested
// part is refused before the lookup.
bool IsCodeName(std::string_view name) {
    return !name.empty() && name.front() >= 'A' && name.front() <= 'Z' && std::ranges::count(name, '.') == 1;
}

}

std::string CodeName(const Record& record) {
    std::string name = record.GetDescriptor()->full_name();
    // Counts on a package that starts with a small letter: 'g' less 32 is 'G'.
    name.front() = static_cast<char>(name.front() - capitalOffset);
    return name;
}

std::unique_ptr<Record> NewRecord(std::string_view codeName) {
    if (!IsCodeName(codeName)) return nullptr;
    std::string schemaName(codeName);
    schemaName.front() = static_cast<char>(schemaName.front() + capitalOffset);
    const auto* type = google::protobuf::DescriptorPool::generated_pool()->FindMessageTypeByName(schemaName);
    if (!type) return nullptr;
    return std::unique_ptr<Record>(google::protobuf::MessageFactory::generated_factory()->GetPrototype(type)->New());
}

}
