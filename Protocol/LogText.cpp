#include "Protocol/LogText.h"

#include <algorithm>
#include <array>
#include <google/protobuf/descriptor.h>
#include <google/protobuf/util/json_util.h>
#include <memory>
#include <vector>

namespace Protocol {

namespace {

using google::protobuf::FieldDescriptor;

// What opens an account, proves a payment or tells a device: members of records and of web requests.
constexpr std::array<std::string_view, 7> secretFields{"token",      "platformIdentity", "equipmentIdentity", "receipt",
                                                       "DeviceCode", "PurchaseReceipt",  "Authorization"};

void MaskSecrets(Record& record);

void MaskSecrets(Record& record, const FieldDescriptor& field) {
    const auto& access = *record.GetReflection();
    if (field.cpp_type() == FieldDescriptor::CPPTYPE_STRING && !field.is_repeated()) {
        if (IsSecret(field.name())) access.SetString(&record, &field, std::string(maskedSecret));
        return;
    }
    if (field.cpp_type() != FieldDescriptor::CPPTYPE_MESSAGE) return;
    if (!field.is_repeated()) return MaskSecrets(*access.MutableMessage(&record, &field));
    for (int i = 0; i < access.FieldSize(record, &field); ++i) {
        MaskSecrets(*access.MutableRepeatedMessage(&record, &field, i));
    }
}

void MaskSecrets(Record& record) {
    std::vector<const FieldDescriptor*> setFields;
    record.GetReflection()->ListFields(record, &setFields);
    for (const auto* field : setFields) MaskSecrets(record, *field);
}

}

bool IsSecret(std::string_view fieldName) { return std::ranges::find(secretFields, fieldName) != secretFields.end(); }

std::string LogText(const Record& record) {
    const std::unique_ptr<Record> shown(record.New());
    shown->CopyFrom(record);
    MaskSecrets(*shown);

    google::protobuf::util::JsonPrintOptions options;
    options.preserve_proto_field_names = true;
    std::string text;
    const auto status = google::protobuf::util::MessageToJsonString(*shown, &text, options);
    return status.ok() ? text : status.ToString();
}

}
