/*
 * Exercises hashing and zip packing on small files that each case first writes under the fixture's
 * folder. The digests are compared with the well-known values for "abc", and packed files are
 * unpacked again to look at their contents. A failed digest or single-file zip shows as an empty
 * string, whereas a refused unpacking throws.
 */
#include "Engine/Assets/Archive.h"
#include "Engine/Device/Files.h"
#include "OrbFramework/Util/HashUtil.h"
#include "OrbFramework/Util/Toolbox/CompressUtil.h"
#include "Support/EngineTest.h"

using namespace OrbFramework;
using Engine::Files;

class HashTest : public EngineTest {};

TEST_F(HashTest, DigestsTextsAndFiles) {
    EXPECT_EQ(HashUtil::ComputeMD5WithString(""), "");
    EXPECT_EQ(HashUtil::ComputeMD5WithString("abc"), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(HashUtil::ComputeMD5(folder / "missing"), "");
    Files::Replace(folder / "a.txt", "abc");
    EXPECT_EQ(HashUtil::ComputeSHA1(folder / "a.txt"), "a9993e364706816aba3e25717850c26c9cd0d89d");
}

TEST_F(HashTest, ListsAFolder) {
    Files::EnsureFolder(folder / "x/sub");
    Files::Replace(folder / "x/a.meta", "ignored");
    Files::Replace(folder / "x/sub/b", "abc");
    std::string list = HashUtil::ComputeVersionAndHash(folder / "x", "list.txt", HashType::MD5);
    // After the version line comes a line per file: path relative to the folder, MD5 and size in
    // bytes, here 3 for "abc". The .meta file is left out.
    EXPECT_EQ(list, "20260101120000\nsub/b|900150983cd24fb0d6963f7d28e17f72|3");
    EXPECT_EQ(Files::Read(folder / "x/list.txt"), list);
}

TEST_F(HashTest, PacksFilesAndFolders) {
    Files::EnsureFolder(folder / "x");
    Files::Replace(folder / "x/a.txt", "hello");
    EXPECT_EQ(CompressUtil::CompressFile(folder / "x/a.txt"), folder / "x/a.zip");
    // The a.zip of the call before is in the way, so this one returns an empty path and logs the
    // failure.
    EXPECT_EQ(CompressUtil::CompressFile(folder / "x/a.txt"), "") << "it exists";
    EXPECT_EQ(CountLogged("压缩文件" + (folder / "x/a.txt").string() + "时发生异常:"), 1);
    CompressUtil::CompressDirectory(folder / "x", "*.txt");
    // Unlike the single file, a folder may be packed again while x.zip exists.
    CompressUtil::CompressDirectory(folder / "x", "*.txt");
    Engine::Archive::Unpack(folder / "x.zip", folder / "out");
    EXPECT_EQ(Files::Read(folder / "out/xTemp/a.txt"), "hello");
    // "hello" unpacks to 5 bytes, one more than the limit of 4.
    EXPECT_THROW(Engine::Archive::Unpack(folder / "x.zip", folder / "small", 4), std::runtime_error);
    // By now x also holds a.zip, which the pattern passes over.
    EXPECT_EQ(CompressUtil::CompressDirectoryToSeperateZip(folder / "x", "*.txt", "p_").size(), 1u);
}
