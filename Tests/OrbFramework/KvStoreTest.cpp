/*
 * Stores single values and whole records in a player's database and reads them back, in part after
 * opening it anew. A database has to be chosen first, then the record types are registered, and
 * then the store is enabled. Reading from a store that is not open gives the default or nothing,
 * while enabling it before a database is chosen throws.
 */
#include "OrbFramework/Module/KvStore/BlackPlayerData.h"
#include "OrbFramework/Module/KvStore/KvStoreMgr.h"
#include "OrbFramework/Module/NetMgr/InteractiveData.h"
#include "Protocol/Encoding.h"
#include "Support/EngineTest.h"

#include <gameNetwork.pb.h>

using namespace OrbFramework;

namespace {

// The text is not among the described members, so it reaches the database only through codes. The
// save hook fills codes from the text, and the load hook rebuilds the text from them; without
// either, a loaded letter would be empty.
struct Letter : KvStoreBase {
    std::string text;
    std::vector<int> codes;  // the text as it is stored
    void SaveUnsuppoertedTypesField() override { codes.assign(text.begin(), text.end()); }
    void LoadUnsuppoertedTypesField() override { text.assign(codes.begin(), codes.end()); }
};
BOOST_DESCRIBE_STRUCT(Letter, (), (codes))

class KvStoreTest : public EngineTest {
protected:
    // Calling this again opens the same database a second time, which the tests use to see what
    // has been kept.
    static void Open() {
        KvStoreMgr::InitializeDB("5");
        KvStoreMgr::RegisterTable<BlackPlayerData>();
        KvStoreMgr::RegisterTable<Letter>();
        KvStoreMgr::Enable();
    }
};

}

TEST_F(KvStoreTest, KeepsValuesByKeyAndType) {
    EXPECT_THROW(KvStoreMgr::Enable(), std::logic_error) << "whose?";
    EXPECT_EQ(KvStoreMgr::GetInt("a", 7), 7);  // not open yet
    Open();
    // The key "a" serves four types at once without one value overwriting another. Within a type
    // the later value wins, so 2 remains.
    KvStoreMgr::SetInt("a", 1);
    KvStoreMgr::SetInt("a", 2);
    KvStoreMgr::SetLong("a", 5000000000);
    KvStoreMgr::SetFloat("a", .5f);
    KvStoreMgr::SetBool("a", true);
    // The quote and the SQL in this key must be taken as plain text. If they ran as a statement,
    // the integers read below would be gone.
    KvStoreMgr::SetString("'; DROP TABLE IntTable; --", "灯");
    Open();
    EXPECT_EQ(KvStoreMgr::GetInt("a", 0), 2);
    EXPECT_EQ(KvStoreMgr::GetLong("a", 0), 5000000000);
    EXPECT_EQ(KvStoreMgr::GetFloat("a", 0), .5f);
    EXPECT_TRUE(KvStoreMgr::GetBool("a", false));
    EXPECT_EQ(KvStoreMgr::GetString("'; DROP TABLE IntTable; --", ""), "灯");
    // This removes the integer alone; the next read falls back to its default of 7.
    KvStoreMgr::DeleteInt("a");
    EXPECT_EQ(KvStoreMgr::GetInt("a", 7), 7);
}

TEST_F(KvStoreTest, KeepsTheBytesOfExchanges) {
    KvStoreMgr::InitializeDB("5");
    KvStoreMgr::RegisterTable<InteractiveData>();
    KvStoreMgr::Enable();
    gameNetwork::ServerTimeResponse time;
    time.set_timestamp(1767240000123);  // no text in its bytes
    KvStoreMgr::SetData(*InteractiveData::GetInteractiveData(7, 8, &time));
    // The record lies under id 0; the 7 and 8 it was made with are not its key.
    auto loaded = KvStoreMgr::GetData<InteractiveData>(0);
    ASSERT_TRUE(loaded);
    EXPECT_EQ(Protocol::Encode(*loaded->sendData), Protocol::Encode(time));
}

TEST_F(KvStoreTest, KeepsRecordsByIdUntilTheDatabaseIsDeleted) {
    Open();
    Letter letter;
    letter.id = 3;
    // Both rounds save under id 3, so the second replaces the first and the table holds a single
    // record.
    for (const char* text : {"old", "new"}) {
        letter.text = text;
        KvStoreMgr::SetData(letter);
    }
    EXPECT_EQ(KvStoreMgr::GetData<Letter>(3)->text, "new");
    EXPECT_EQ(KvStoreMgr::GetData<Letter>(4), std::nullopt);
    EXPECT_EQ(KvStoreMgr::GetDataTable<Letter>().size(), 1u);
    // Here the table is named by text, which is the name of the record type.
    EXPECT_TRUE(KvStoreMgr::HaveRecordInTable("Letter", 3));

    KvStoreMgr::DeleteDB("5");
    EXPECT_FALSE(std::filesystem::exists(folder / "DB/5"));
    // After deletion the store reads as empty instead of failing, and opening it again starts with
    // a new database, not the old records.
    EXPECT_EQ(KvStoreMgr::GetData<Letter>(3), std::nullopt);
    Open();
    EXPECT_EQ(KvStoreMgr::GetData<Letter>(3), std::nullopt);
    // Databases lie in folders below DB. The name ".." would lead out of there, so it is refused
    // before anything is deleted.
    EXPECT_THROW(KvStoreMgr::DeleteDB(".."), std::invalid_argument);
}
