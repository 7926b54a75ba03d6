#include "Protocol/ExtraNumber.h"

#include <google/protobuf/unknown_field_set.h>

namespace Protocol {

std::optional<int64_t> ExtraNumber(const Record& record, ExtraField field) {
    const auto& fields = record.GetReflection()->GetUnknownFields(record);
    for (int i = 0; i < fields.field_count(); i++) {
        const auto& found = fields.field(i);
        if (found.number() == static_cast<int>(field) && found.type() == found.TYPE_VARINT)
            return static_cast<int64_t>(found.varint());
    }
    return {};
}

void SetExtraNumber(Record& record, ExtraField field, int64_t value) {
    auto& fields = *record.GetReflection()->MutableUnknownFields(&record);
    fields.DeleteByNumber(static_cast<int>(field));
    fields.AddVarint(static_cast<int>(field), static_cast<uint64_t>(value));
}

}
