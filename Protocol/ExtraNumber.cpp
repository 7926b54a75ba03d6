/*
 * Keeps numbers and whole records in a record's unknown fields, which are encoded along with it.
 * Setting goes through Without, so a field number is held once; reading goes through Find.
 */
#include "Protocol/ExtraNumber.h"

#include <google/protobuf/unknown_field_set.h>

namespace Protocol {

using Field = google::protobuf::UnknownField;

static const Field* Find(const Record& record, ExtraField field, Field::Type type) {
    const auto& fields = record.GetReflection()->GetUnknownFields(record);
    // The kind must match as well as the number: a record stored under the field isn't read as a
    // number.
    for (int i = 0; i < fields.field_count(); i++)
        if (fields.field(i).number() == static_cast<int>(field) && fields.field(i).type() == type)
            return &fields.field(i);
    return nullptr;
}

static google::protobuf::UnknownFieldSet& Without(Record& record, ExtraField field) {
    auto& fields = *record.GetReflection()->MutableUnknownFields(&record);
    // Adding only appends, so old entries must go first or Find would still give the oldest.
    fields.DeleteByNumber(static_cast<int>(field));
    return fields;
}

std::optional<int64_t> ExtraNumber(const Record& record, ExtraField field) {
    const Field* found = Find(record, field, Field::TYPE_VARINT);
    return found ? std::optional(static_cast<int64_t>(found->varint())) : std::nullopt;
}

void SetExtraNumber(Record& record, ExtraField field, int64_t value) {
    // A negative number survives the casts: -1 is stored as 2^64 - 1 and read as -1 again.
    Without(record, field).AddVarint(static_cast<int>(field), static_cast<uint64_t>(value));
}

bool ReadExtraRecord(const Record& record, ExtraField field, Record& found) {
    const Field* bytes = Find(record, field, Field::TYPE_LENGTH_DELIMITED);
    // Also false when the bytes don't parse; `found` may then be partly filled. Without the field
    // it isn't touched.
    return bytes && found.ParseFromString(bytes->length_delimited());
}

void SetExtraRecord(Record& record, ExtraField field, const Record& value) {
    Without(record, field).AddLengthDelimited(static_cast<int>(field), Encode(value));
}

void RemoveExtra(Record& record, ExtraField field) { Without(record, field); }

}
