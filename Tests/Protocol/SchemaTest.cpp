/*
 * Holds the compiled schemas to known measures and checks the names by which records and enum
 * values are looked up. The tests walk the descriptors that come with the generated code, so a new
 * message or enum value in a listed file is covered without a new case. Its counts in the first
 * test have to be changed along with it.
 */
#include "Protocol/EnumNames.h"
#include "Protocol/RecordTypes.h"

#include <client.pb.h>
#include <cmd.pb.h>
#include <error.pb.h>
#include <gameNetwork.pb.h>
#include <google/protobuf/descriptor.pb.h>
#include <gtest/gtest.h>
#include <recharge.pb.h>
#include <test.pb.h>

using google::protobuf::FileDescriptor;

namespace {

const FileDescriptor& File(const char* name) {
    // The pool gives null for a file whose generated code isn't linked in, so only names of the
    // schemas included above may be passed.
    return *google::protobuf::DescriptorPool::generated_pool()->FindFileByName(name);
}

}

// Servers and saves of other versions hold to these schemas: a slip in one shows in its size.
TEST(Schema, IsTheOneThatPeersSpeak) {
    struct {
        const char* file;
        size_t bytes;
        int messages, enums, values;
    } cases[] = {
        {"gameNetwork.proto", 19524, 230, 0, 0}, {"gameNetworkData.proto", 15064, 87, 16, 140},
        {"recharge.proto", 1756, 13, 3, 33},     {"test.proto", 193, 2, 0, 0},
        {"client.proto", 265, 3, 0, 0},          {"cmd.proto", 20276, 0, 38, 744},
        {"error.proto", 10607, 0, 2, 383},
    };
    for (const auto& c : cases) {
        const FileDescriptor& file = File(c.file);
        // The size is that of the schema's own description, with its names in it: a field name
        // that is one letter longer already changes it.
        google::protobuf::FileDescriptorProto schema;
        file.CopyTo(&schema);
        int values = 0;
        // Only enums at the top level are counted, as with the messages; nested types show in the
        // size alone.
        for (const auto& type : schema.enum_type()) values += type.value_size();
        EXPECT_EQ(schema.ByteSizeLong(), c.bytes) << c.file;
        EXPECT_EQ(file.message_type_count(), c.messages) << c.file;
        EXPECT_EQ(file.enum_type_count(), c.enums) << c.file;
        EXPECT_EQ(values, c.values) << c.file;
    }
}

TEST(Schema, GivesEveryRecordByItsCodeName) {
    // cmd.proto and error.proto are left out because they have no messages.
    for (const char* name :
         {"gameNetwork.proto", "gameNetworkData.proto", "recharge.proto", "client.proto", "test.proto"})
        for (int i = 0; i < File(name).message_type_count(); i++) {
            const auto* type = File(name).message_type(i);
            std::string codeName = type->full_name();
            // Code names differ from schema names in the first letter: gameNetworkData.IdMsg
            // becomes GameNetworkData.IdMsg.
            codeName[0] = static_cast<char>(std::toupper(codeName[0]));
            auto record = Protocol::NewRecord(codeName);
            ASSERT_TRUE(record) << codeName;
            EXPECT_EQ(record->GetDescriptor(), type);
            EXPECT_EQ(Protocol::CodeName(*record), codeName);
        }
    // The package is required and must begin with a capital, and the entry type behind a map field
    // is no record of its own.
    for (const char* name : {"", ".", "IdMsg", "gameNetworkData.IdMsg", "GameNetworkData.", "GameNetworkData.Nothing",
                             "GameNetworkData.GameData.PlayerAttributesEntry", "GameNetworkData.VariableType"})
        EXPECT_FALSE(Protocol::NewRecord(name)) << name;
}

TEST(EnumNames, DifferInRecordsAndInTheLog) {
    using namespace Protocol;
    EXPECT_EQ(SchemaName(gameNetworkData::UpdateTypeMandatory), "UpdateTypeMandatory");
    // The name of the enum is dropped where a value begins with it, as in UpdateTypeMandatory. In
    // a run of capitals only the first stays large, even where the next word begins: RPCError
    // becomes Rpcerror. A number without a name is written as digits.
    const std::pair<std::string, const char*> names[] = {
        {CodeName(gameNetworkData::UpdateTypeMandatory), "Mandatory"},
        {CodeName(gameNetworkData::EquipQuality_lightBlue), "LightBlue"},
        {CodeName(gameNetworkData::QQ), "Qq"},
        {CodeName(gameNetworkData::MyappQQ), "MyappQq"},
        {CodeName(gameNetworkData::APP360), "App360"},
        {CodeName(gameNetworkData::IPhone), "Iphone"},
        {CodeName(gameNetworkData::viplv), "Viplv"},
        {CodeName(gameNetworkData::VariableNil), "VariableNil"},
        {CodeName(recharge::RechargeItemTypeNil), "Nil"},
        {CodeName(error::StatusRPCError), "StatusRpcerror"},
        {CodeName(error::StatusGuildQuitCError), "StatusGuildQuitCerror"},
        {CodeName(error::ErrorStatus(104)), "104"},
    };
    for (const auto& [name, expected] : names) EXPECT_EQ(name, expected);
    EXPECT_EQ(FromCodeName<error::ErrorStatus>("StatusRpcerror"), error::StatusRPCError);
    // Digits aren't read back, though CodeName writes them.
    EXPECT_FALSE(FromCodeName<error::ErrorStatus>("104"));
}

TEST(EnumNames, GiveEveryValueBack) {
    for (const char* name : {"gameNetworkData.proto", "recharge.proto", "cmd.proto", "error.proto"})
        for (int e = 0; e < File(name).enum_type_count(); e++) {
            const auto& type = *File(name).enum_type(e);
            for (int i = 0; i < type.value_count(); i++) {
                const int value = type.value(i)->number();
                // If two numbers of an enum shared a code name, it could lead back to only one of
                // them, and the other would fail here.
                EXPECT_EQ(Protocol::EnumNames::FromCode(type, Protocol::EnumNames::Code(type, value)), value)
                    << type.value(i)->full_name();
            }
        }
}
