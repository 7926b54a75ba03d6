#pragma once

#include "Protocol/Encoding.h"

#include <cstdint>
#include <optional>

namespace Protocol {

// Fields of records that stand in no schema: a record keeps what it doesn't know, and nobody else reads it.
enum class ExtraField { DeliveredOrder = 1000, ChestPips = 1001, Chests = 1002, ChestPiece = 1003 };

// A single number in such a field; none when the record hasn't got it yet.
std::optional<int64_t> ExtraNumber(const Record& record, ExtraField field);
void SetExtraNumber(Record& record, ExtraField field, int64_t value);

// A whole record in such a field; false when there is none.
bool ReadExtraRecord(const Record& record, ExtraField field, Record& found);
void SetExtraRecord(Record& record, ExtraField field, const Record& value);

void RemoveExtra(Record& record, ExtraField field);

}
