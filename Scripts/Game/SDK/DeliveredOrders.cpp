/*
 * Keeps order ids inside a protobuf record as unknown fields, one varint per order under a shared
 * field number. Protobuf carries unknown fields through parsing and writing, so the ids need no
 * field in the schema.
 */
#include "Scripts/Game/SDK/DeliveredOrders.h"

#include "Protocol/ExtraNumber.h"

#include <google/protobuf/unknown_field_set.h>

namespace Game {

constexpr int fieldNumber = static_cast<int>(Protocol::ExtraField::DeliveredOrder);

// -1: none.
static int Find(const google::protobuf::UnknownFieldSet& fields, int64_t orderId) {
    for (int i = 0; i < fields.field_count(); i++) {
        const auto& field = fields.field(i);
        // The type is tested first, because varint() may only be read from a varint field.
        if (field.number() == fieldNumber && field.type() == field.TYPE_VARINT &&
            field.varint() == static_cast<uint64_t>(orderId))
            return i;
    }
    return -1;
}

bool DeliveredOrders::Contains(const Protocol::Record& record, int64_t orderId) {
    return Find(record.GetReflection()->GetUnknownFields(record), orderId) >= 0;
}

void DeliveredOrders::Add(Protocol::Record& record, int64_t orderId) {
    // Doesn't look for duplicates, and Remove deletes one entry per call, so ask Contains first.
    record.GetReflection()->MutableUnknownFields(&record)->AddVarint(fieldNumber, static_cast<uint64_t>(orderId));
}

void DeliveredOrders::Remove(Protocol::Record& record, int64_t orderId) {
    auto& fields = *record.GetReflection()->MutableUnknownFields(&record);
    if (int place = Find(fields, orderId); place >= 0) fields.DeleteSubrange(place, 1);
}

}
