// The two names of an enumeration's value. Record texts print the schema name, log lines the code name.
//
//     Protocol::SchemaName(gameNetworkData::UpdateTypeMandatory)  // "UpdateTypeMandatory"
//     Protocol::CodeName(gameNetworkData::UpdateTypeMandatory)    // "Mandatory"
//     Protocol::CodeName(error::ErrorStatus(104))                 // "104": a number without a name
//     Protocol::FromCodeName<error::ErrorStatus>("StatusRpcerror") // StatusRPCError; nothing for an unknown name
#pragma once

#include <google/protobuf/generated_enum_reflection.h>
#include <optional>
#include <string>
#include <string_view>

namespace Protocol {

namespace EnumNames {

using Type = google::protobuf::EnumDescriptor;

std::string Schema(const Type& type, int value);
std::string Code(const Type& type, int value);
std::optional<int> FromCode(const Type& type, std::string_view name);

}

template <class T>
concept RecordEnum = google::protobuf::is_proto_enum<T>::value;

template <RecordEnum Enum>
std::string SchemaName(Enum value) {
    return EnumNames::Schema(*google::protobuf::GetEnumDescriptor<Enum>(), value);
}

template <RecordEnum Enum>
std::string CodeName(Enum value) {
    return EnumNames::Code(*google::protobuf::GetEnumDescriptor<Enum>(), value);
}

template <RecordEnum Enum>
std::optional<Enum> FromCodeName(std::string_view name) {
    const auto value = EnumNames::FromCode(*google::protobuf::GetEnumDescriptor<Enum>(), name);
    return value ? std::optional(static_cast<Enum>(*value)) : std::nullopt;
}

}
