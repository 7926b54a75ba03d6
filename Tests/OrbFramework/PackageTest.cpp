/*
 * Checks the packets exchanged with the game server, from single values in a buffer to whole
 * streams. Requests are compared as hex text. Answers are built by the GameServer helper and given
 * to the decoder in chunks, and since it keeps unfinished packets between calls, what one call
 * returns depends on those before it. The last case looks up descriptions of commands and codes.
 */
#include "OrbFramework/Module/NetMgr/BytesTool.h"
#include "OrbFramework/Module/NetMgr/Decoder.h"
#include "OrbFramework/Module/NetMgr/Encoder.h"
#include "OrbFramework/Module/NetMgr/NetMgrExpand.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Support/EngineTest.h"
#include "Support/GameServer.h"

#include <boost/algorithm/hex.hpp>

using namespace OrbFramework;

class PackageTest : public EngineTest {
protected:
    // "cmd:flow:code:body" of each packet.
    std::string Decode(std::string_view chunk) {
        std::string text;
        for (const PackageBody& package : decoder.Decode(chunk))
            text += Format("{0}:{1}:{2}:{3} ", package.cmd, package.flow, package.responseCode, package.data);
        return text;
    }
    Encoder encoder{ByteMap(ServerSettings::Get().encryptMap)};
    // One decoder serves a whole test, so bytes left over from one call are put before those of
    // the next.
    Decoder decoder{ByteMap(ServerSettings::Get().decryptMap)};
};

TEST_F(PackageTest, RequestsAreBigEndian) {
    // Length, "MW", command, encryption, number, code, body.
    auto expect = [](const std::string& packet, std::string hex) {
        std::erase(hex, ' ');
        EXPECT_EQ(boost::algorithm::hex(packet), hex);
    };
    // The length covers the header too: 4 + 2 + 4 + 1 + 4 + 4 = 19 bytes, 13 in hex, and 15 with
    // the two bytes of "ab". Command 4099 is 1003 in hex.
    expect(encoder.Encode(PackageHeader::GetMsgHeader(4099, 1), ""), "00000013 4D57 00001003 00 00000001 00000000");
    expect(encoder.Encode(PackageHeader::GetMsgHeader(4099, 3), "ab", false),
           "00000015 4D57 00001003 00 00000003 00000000 6162");
    // Encryption is on by default and changes the body, which starts after the 19 bytes of the
    // header.
    EXPECT_NE(encoder.Encode(PackageHeader::GetMsgHeader(4099, 3), "ab").substr(19), "ab");
}

TEST_F(PackageTest, CutsTheStreamWhereverItBreaks) {
    const std::string stream = GameServer::Packet(4100, 1, 0, "first body") + GameServer::Packet(4098, 3) +
                               GameServer::Packet(5000, 5, 7, std::string(300, 'x'));
    const std::string expected = "4100:1:0:first body 4098:3:0: 5000:5:7:" + std::string(300, 'x') + " ";
    // The sizes run from single bytes, which break the stream at every place, to more than the
    // whole stream at once. Each round ends with complete packets, so the next starts with an
    // empty decoder.
    for (size_t size : {1, 2, 10, 22, 23, 24, 40, 1000}) {
        std::string text;
        for (size_t place = 0; place < stream.size(); place += size) text += Decode(stream.substr(place, size));
        EXPECT_EQ(text, expected) << size;
    }
    EXPECT_EQ(Decode(""), "");
}

TEST_F(PackageTest, BrokenHeadersLoseTheRestOfTheChunkOnly) {
    std::string wrongFlag = GameServer::Packet(1, 1), tooLong = GameServer::Packet(1, 1), negative = tooLong;
    // Bytes 0 to 3 are the length, so byte 4 is the first of the two flag letters. In answers the
    // length has its highest byte last, unlike in requests, which is why byte 3 makes it huge with
    // 7f or negative with 80.
    wrongFlag[4] = 'X';
    tooLong[3] = '\x7f';
    negative[3] = '\x80';
    const std::string good = GameServer::Packet(4100, 1, 0, "good");
    // The good packet before the broken one is delivered and the one behind it is lost with the
    // chunk. The next call decodes normally again.
    EXPECT_EQ(Decode(good + wrongFlag + good), "4100:1:0:good ");
    EXPECT_EQ(CountLogged("X,W"), 1);
    EXPECT_EQ(Decode(good + tooLong + good), "4100:1:0:good ");
    EXPECT_EQ(CountLogged("校验码 'M''W'验证失败"), 2);
    for (char lowest : {'\0', '\x16', '\x17'}) {  // up to the smallest number there is
        negative[0] = lowest;
        // A negative length is taken as a packet without a body. It uses up its header only, so
        // the good packet after it is still found.
        EXPECT_EQ(Decode(negative + good), "1:1:0: 4100:1:0:good ");
    }

    EXPECT_EQ(Decode(good.substr(0, 25)), "");
    // Without this the 25 bytes of the unfinished packet would be joined to the next chunk and
    // garble it.
    decoder.Reset();
    EXPECT_EQ(Decode(good), "4100:1:0:good ");
}

TEST_F(PackageTest, BytesToolMovesOn) {
    std::string bytes(23, '\0');
    size_t place = 0;
    BytesTool::Write(bytes, place, 'M');
    BytesTool::Write(bytes, place, int32_t{-2});
    BytesTool::Write(bytes, place, 1.5f);
    BytesTool::WriteBoolean(bytes, place, true);
    BytesTool::WriteString(bytes, place, "好");
    // 1 for the char, 4 for the int, 4 for the float, 1 for the boolean and 7 for the string: a
    // length of 4 bytes and 3 bytes of UTF-8 make 17.
    EXPECT_EQ(place, 17);
    // Of the 23 bytes 6 are left, too few for the length and 8 letters, and below too few for an
    // 8-byte integer.
    EXPECT_THROW(BytesTool::WriteString(bytes, place, "too long"), std::out_of_range);
    place = 0;
    EXPECT_EQ(BytesTool::ReadChar(bytes, place), 'M');
    EXPECT_EQ(BytesTool::ReadInt32(bytes, place), -2);
    EXPECT_EQ(BytesTool::ReadFloat(bytes, place), 1.5f);
    EXPECT_TRUE(BytesTool::ReadBoolean(bytes, place));
    EXPECT_EQ(BytesTool::ReadString(bytes, place), "好");
    EXPECT_THROW(BytesTool::ReadInt64(bytes, place), std::out_of_range);
}

TEST_F(PackageTest, CommandsAndCodesHaveDescriptions) {
    ResMgr::Initialize();
    NetMgrExpand::Initialize();
    EXPECT_EQ(NetMgrExpand::GetCmdDescription(4097), "HeartRequest");
    EXPECT_EQ(NetMgrExpand::GetCmdDescription(1), "未定义注释");
    EXPECT_EQ(NetMgrExpand::GetRespondCodeDescription(6), std::pair(std::string("6"), std::string("Less Diamond")));
    // An unknown code gets a placeholder where a known one has its number as text.
    EXPECT_EQ(NetMgrExpand::GetRespondCodeDescription(-1).first, "未定义错误");
}
