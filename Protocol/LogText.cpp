/*
 * Prints a record as JSON for the log, with secret texts masked. LogText works on a copy, which
 * the two MaskSecrets functions walk in turns: one goes over the set fields of a record, the other
 * masks a text or steps into the records below. IsSecret decides by the field's name alone.
 */
#include "Protocol/LogText.h"

#include <algorithm>
#include <google/protobuf/descriptor.h>
#include <google/protobuf/util/json_util.h>
#include <memory>
#include <strings.h>
#include <vector>

namespace Protocol {

namespace {

using google::protobuf::FieldDescriptor;

// What opens an account, proves a payment, or tells a device or a person: members of records, of web requests and of
// their headers. Longer names that end so are secrets, too: "purchaseToken".
constexpr std::string_view secretFields[] = {"token",       "platformIdentity", "equipmentIdentity", "platformId",
                                             "equipmentId", "receipt",          "deviceCode",        "plantFormId",
                                             "cookie",      "authorization",    "birthday"};

void MaskSecrets(Record& record);

void MaskSecrets(Record& record, const FieldDescriptor& field) {
    const auto& access = *record.GetReflection();
    // Bytes fields have this C++ type too, so they are masked like texts.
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
    // Lists only fields that are set, so absent secrets stay absent and MutableMessage below adds
    // no empty records.
    record.GetReflection()->ListFields(record, &setFields);
    for (const auto* field : setFields) MaskSecrets(record, *field);
}

}

bool IsSecret(std::string_view fieldName) {
    return std::ranges::any_of(secretFields, [fieldName](std::string_view secret) {
        // Keeps the pointer below from starting before the name.
        if (fieldName.size() < secret.size()) return false;
        const char* end = fieldName.data() + fieldName.size() - secret.size();
        // Compares the end of the name, whatever its case: for "purchaseToken" the last five
        // letters. The length is given because a string_view needn't end in a zero.
        return strncasecmp(secret.data(), end, secret.size()) == 0;
    });
}

std::string LogText(const Record& record) {
    // Record is abstract, so New makes an empty one of the same actual type; the caller's record
    // keeps its secrets.
    const std::unique_ptr<Record> shown(record.New());
    shown->CopyFrom(record);
    MaskSecrets(*shown);

    google::protobuf::util::JsonPrintOptions options;
    // Otherwise the printer would turn the names into lowerCamelCase.
    options.preserve_proto_field_names = true;
    std::string text;
    const auto status = google::protobuf::util::MessageToJsonString(*shown, &text, options);
    // A record that can't be printed gives the error's text instead of throwing.
    return status.ok() ? text : status.ToString();
}

}
