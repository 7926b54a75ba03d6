/*
 * Pins down the bytes that records are written as, and what happens to bytes that come from
 * elsewhere. Fixed cases compare JSON, bytes and log text with each other; others feed in unusual,
 * damaged or random input. Bytes and Hex translate between readable hex and raw bytes, Rewritten
 * sends bytes through a record and back, and SomeSave gives the tests of damage a filled record to
 * start from. Decoding has two forms here: into a record that exists already, or returning a new
 * one.
 */
#include "Protocol/Encoding.h"

#include "Protocol/Collections.h"
#include "Protocol/LogText.h"
#include "Protocol/RecordTypes.h"

#include <boost/algorithm/hex.hpp>
#include <gameNetworkData.pb.h>
#include <google/protobuf/util/json_util.h>
#include <gtest/gtest.h>
#include <limits>
#include <random>

using gameNetworkData::GameData;

namespace {

// The spaces only make the cases readable and have to go first, as unhex throws on anything that
// is no hex digit.
std::string Bytes(std::string hex) {
    std::erase(hex, ' ');
    return boost::algorithm::unhex(hex);
}

std::string Hex(const std::string& bytes) { return boost::algorithm::hex(bytes); }

// What comes out is the form that this encoder prefers, which may differ from the bytes that went
// in.
std::string Rewritten(const char* type, const char* hex) {
    auto record = Protocol::NewRecord(type);
    Protocol::Decode(Bytes(hex), *record);
    return Protocol::Encode(*record);
}

GameData SomeSave() {
    GameData game;
    // The powers differ so that the numbers take different lengths: type 205 gets 2^25, written in
    // 4 bytes, and type 103 gets 2^43, written in 7.
    for (int type : {100, 101, 103, 205}) Protocol::Attribute(game, type) = int64_t{1} << (type % 60);
    for (int i = 1; i < 5; i++) {
        auto& hero = *game.add_heros();
        hero.set_id("hero");
        hero.set_templateid(5000 + i);
        (*hero.mutable_attribute())[i] = 1.5f;
        game.add_claimedtimedrewards(i);
    }
    game.mutable_tutorial()->add_data()->set_name("新手");
    (*game.mutable_equip()->mutable_equips())[3].set_level(-1);
    return game;
}

}

TEST(Encoding, WritesAndReadsWhatPeersSpeak) {
    // The JSON serves twice, as the source of the record and as its expected log text. In "0A 04
    // 08 64 10 05", 0A announces field 1, 04 its length, 08 64 the key 100 and 10 05 the value 5.
    // An empty record that is present still takes two bytes, as in "2A 00".
    struct {
        const char *type, *json, *hex;
    } cases[] = {
        {"GameNetworkData.GameData", "{}", ""},
        {"GameNetworkData.GameData", R"({"playerAttributes":{"100":"5"}})", "0A 04 08 64 10 05"},
        {"GameNetworkData.GameData", R"({"monthCard":{}})", "2A 00"},
        {"GameNetworkData.GameData", R"({"claimedTimedRewards":[3,5]})", "BA 01 02 03 05"},
        {"GameNetworkData.GameData", R"({"guideStatus":{"fightGuide":true}})", "AA 02 02 08 01"},
        {"GameNetworkData.HeroData", R"({"templateId":5001,"lv":1,"attribute":{"1":100}})",
         "10 89 27 18 01 92 01 07 08 01 15 00 00 C8 42"},
        {"GameNetworkData.MailData",
         R"({"onlyId":"7","status":"MailStatusNotReceived","reward":[{"id":101,"count":"500"}]})",
         "0A 01 37 20 02 32 05 08 65 10 F4 03"},
        {"GameNetworkData.CommonItem", R"({"type":999})", "18 E7 07"},
        {"GameNetworkData.GuildBaseData", R"({"memberCount":4294967295})", "18 FF FF FF FF 0F"},
        {"GameNetworkData.FamilyEvent", R"({"eventId":"a","param":["x",""]})", "12 01 61 1A 01 78 1A 00"},
        {"GameNetworkData.BuildingItemData", R"({"id":1,"unlockLevel":5,"limit":3})", "08 01 10 05 20 03"},
        {"GameNetwork.RequestHeroInSecretRoom", R"({"heroID":5001,"secretRoomID":3})", "08 89 27 10 03"},
        {"GameNetwork.RequestSecretRoomOutPutResResponse", R"({"leftTime":"-1"})", "08 FF FF FF FF FF FF FF FF FF 01"},
        {"GameNetwork.CumulativeRechargeLotteryStatesResponse", R"({"beenDrawnIds":[1,3]})", "0A 02 01 03"},
        {"GameNetwork.OpenArenaPanelResponse", R"({"totalSocreNum":5})", "80 01 05"},
        {"GameNetwork.BuyItemEvent", R"({"id":4294967295,"coord":{}})", "10 FF FF FF FF 0F 22 00"},
        {"Client.UpdateTutorialEvent", R"({"data":{}})", "0A 00"},
        {"Recharge.OrderItemInfo", R"({"platform":"Android","type":"MonthCard","sandbox":true})", "08 02 10 03 28 01"},
        {"Test.DemoMessage", R"({"id":1,"point":{}})", "08 01 22 00"},
    };
    for (const auto& c : cases) {
        auto written = Protocol::NewRecord(c.type);
        ASSERT_TRUE(google::protobuf::util::JsonStringToMessage(c.json, written.get()).ok()) << c.json;
        EXPECT_EQ(Protocol::Encode(*written), Bytes(c.hex)) << c.json;

        auto read = Protocol::NewRecord(c.type);
        Protocol::Decode(Bytes(c.hex), *read);
        EXPECT_EQ(Protocol::LogText(*read), c.json);
        EXPECT_TRUE(Protocol::Equals(*read, *written)) << c.json;
    }
}

TEST(Encoding, ReadsOtherWritersForms) {
    // In the first case 18 03 is a single element of field 3 and 1A 02 00 01 a packed pair; they
    // come out as one packed list of 3, 0 and 1. The last two show that fields which don't fit the
    // schema are kept and written after the known ones.
    struct {
        const char *type, *read, *written;
    } cases[] = {
        {"GameNetworkData.TaskData", "18 03 1A 02 00 01", "1A 03 03 00 01"},                       // a list in pieces
        {"GameNetworkData.GameData", "0A 04 08 64 10 05 0A 04 08 64 10 07", "0A 04 08 64 10 07"},  // a key twice
        {"GameNetworkData.GameData", "2A 02 08 01 2A 02 10 02", "2A 04 08 01 10 02"},  // a record in two halves
        {"GameNetworkData.IdMsg", "28 01 10 02", "10 02 28 01"},                       // a field of a newer schema
        {"GameNetworkData.IdMsg", "08 01 10 02", "10 02 08 01"},                       // a number in place of a text
    };
    for (const auto& c : cases) EXPECT_EQ(Hex(Rewritten(c.type, c.read)), Hex(Bytes(c.written))) << c.read;
}

TEST(Encoding, IsTheSameForEqualRecords) {
    GameData rising, falling;
    // The maps are filled in opposite orders, so the bytes may not depend on the order of
    // insertion.
    for (int i = 0; i < 50; i++) {
        Protocol::Attribute(rising, i) = i;
        Protocol::Attribute(falling, 49 - i) = 49 - i;
    }
    EXPECT_EQ(Protocol::Encode(rising), Protocol::Encode(falling));

    gameNetworkData::HeroData hero, other;
    // NaN is unequal to itself as a float, so comparing the fields by value would fail here.
    hero.set_hp(std::numeric_limits<float>::quiet_NaN());
    other = hero;
    EXPECT_TRUE(Protocol::Equals(hero, other));
    other.mutable_point();
    EXPECT_FALSE(Protocol::Equals(hero, other)) << "an absent record is no empty one";
    // Both are empty, so only their types tell them apart.
    EXPECT_FALSE(Protocol::Equals(GameData(), gameNetworkData::AccountData()));
}

TEST(Encoding, RefusesDamagedInput) {
    const std::string deep(100'000, '\x13');  // groups in groups of the unused field 2
    // In turn: a field without its length, one shorter than its length says, field number 0, a
    // length of 4294967295, a number of eleven bytes where ten are the limit, the wire type 7,
    // which doesn't exist, and the deep groups.
    for (const std::string& bytes : {Bytes("2A"), Bytes("2A 05 08"), Bytes("00"), Bytes("2A FF FF FF FF 0F"),
                                     Bytes("50 FF FF FF FF FF FF FF FF FF FF 01"), Bytes("0F"), deep}) {
        // The record starts out filled, so the size of 0 below shows that a refusal drops the old
        // content as well as the new.
        GameData game = SomeSave();
        EXPECT_THROW(Protocol::Decode(bytes, game), Protocol::DecodeError) << Hex(bytes.substr(0, 20));
        EXPECT_EQ(game.ByteSizeLong(), 0) << "a part of it was taken";
    }
    const std::string_view huge("", size_t{1} << 32);  // refused by its size alone, before a byte is read
    EXPECT_THROW(Protocol::Decode<GameData>(huge), Protocol::DecodeError);
}

TEST(Encoding, SurvivesRandomDamage) {
    const google::protobuf::LogSilencer silencer;
    const std::string good = Protocol::Encode(SomeSave());
    // A fixed seed gives the same damage on every run, so a failure can be repeated.
    std::mt19937 random(1);
    int refused = 0;
    for (int i = 0; i < 5000; i++) {
        std::string bytes = good;
        // Flips one to three bits: i % 3 = 2 counts through 2, 1 and 0.
        for (int flips = i % 3; flips >= 0; flips--)
            bytes[random() % bytes.size()] ^= static_cast<char>(1 << random() % 8);
        // Every second round also loses its end, and may be left with nothing.
        if (i % 2) bytes.resize(random() % bytes.size());
        try {
            auto game = Protocol::Decode<GameData>(bytes);
            // Damage may still leave a readable record, such as one with another number in it.
            // Whatever is accepted has to survive being written and read again.
            EXPECT_TRUE(Protocol::Equals(Protocol::Decode<GameData>(Protocol::Encode(game)), game));
        } catch (const Protocol::DecodeError&) {
            refused++;
        }
    }
    // Guards the test itself: if hardly anything were refused, the damage wouldn't be reaching the
    // decoder's checks.
    EXPECT_GT(refused, 1000);
}

TEST(Encoding, TakesBackBrokenText) {
    const google::protobuf::LogSilencer silencer;
    GameData game = SomeSave();
    // E6 89 are the first two bytes of a character of three, and FF never occurs in UTF-8. Each of
    // these bytes becomes one question mark, and the whole characters around them stay.
    game.mutable_tutorial()->mutable_data(0)->set_name("新\xE6\x89手\xFF");
    auto read = Protocol::Decode<GameData>(Protocol::Encode(game));
    EXPECT_EQ(read.tutorial().data(0).name(), "新??手?");
    EXPECT_EQ(read.heros_size(), game.heros_size());
}
