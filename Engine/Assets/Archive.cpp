/*
 * Unpacks and writes zip archives with libzip, turning its failures into exceptions through Fail.
 * Both directions get their handle from OpenZip, and it is discarded if an exception passes.
 * Unpack checks every entry name before it writes anything, then hands one shrinking allowance
 * from file to file through UnpackEntry. Pack only lists its sources at first; zip_close does the
 * writing and, when it succeeds, ends the handle's life.
 */
#include "Engine/Assets/Archive.h"

#include "Engine/Device/Files.h"

#include <array>
#include <fstream>
#include <memory>
#include <stdexcept>
#include <zip.h>

namespace fs = std::filesystem;

namespace Engine {

namespace {

struct Discard {
    void operator()(zip_t* archive) const { zip_discard(archive); }
    void operator()(zip_file_t* file) const { zip_fclose(file); }
};
using Zip = std::unique_ptr<zip_t, Discard>;

[[noreturn]] void Fail(const fs::path& archive, std::string_view problem) {
    throw std::runtime_error("archive " + archive.string() + ": " + std::string(problem));
}

Zip OpenZip(const fs::path& archive, int flags) {
    int code = 0;
    // libzip reports a failed open only through this code, as there is no archive yet to ask for
    // its error.
    Zip zip(zip_open(archive.c_str(), flags, &code));
    if (zip) return zip;
    zip_error_t error;
    zip_error_init_with_code(&error, code);
    std::string problem = zip_error_strerror(&error);
    zip_error_fini(&error);
    Fail(archive, problem);
}

// Takes what it writes from the room that is left. A file that is there already is replaced as a whole.
void UnpackEntry(zip_t& zip, zip_uint64_t index, const fs::path& archive, const fs::path& target, int64_t& room) {
    std::unique_ptr<zip_file_t, Discard> source(zip_fopen_index(&zip, index, 0));
    if (!source) Fail(archive, zip_strerror(&zip));
    fs::create_directories(target.parent_path());
    // Written beside the target first, so that a failure halfway leaves an older file as it was.
    const fs::path fresh = target.string() + ".new";
    std::ofstream out(fresh, std::ios::binary | std::ios::trunc);
    std::array<char, 65536> buffer;
    zip_int64_t count = 0;
    while ((count = zip_fread(source.get(), buffer.data(), buffer.size())) > 0) {
        // Counts the bytes that really come out, not a size the archive declares. With 100
        // allowed, an entry of 60 leaves 40; a next one of 50 brings that to -10 and fails before
        // it is written. Exactly 0 still passes.
        room -= count;
        if (room < 0) Fail(archive, "unpacks to more than is allowed");
        out.write(buffer.data(), count);
    }
    if (count < 0) Fail(archive, zip_file_strerror(source.get()));
    // Closing flushes what is still buffered, so the check below also catches an error in the last
    // bytes, before the rename.
    out.close();
    if (!out) Fail(archive, "can't write " + target.string());
    fs::rename(fresh, target);
}

}

void Archive::Unpack(const fs::path& archive, const fs::path& folder, int64_t largestContent) {
    Zip zip = OpenZip(archive, ZIP_RDONLY);
    auto count = static_cast<zip_uint64_t>(zip_get_num_entries(zip.get(), 0));
    std::vector<std::string> names;
    for (zip_uint64_t i = 0; i < count; i++) {
        const char* name = zip_get_name(zip.get(), i, 0);
        if (!name || !Files::StaysInside(name)) Fail(archive, std::string("refuses the entry ") + (name ? name : "?"));
        names.emplace_back(name);
    }
    for (zip_uint64_t i = 0; i < count; i++)
        if (names[i].ends_with('/'))
            fs::create_directories(folder / names[i]);
        else
            UnpackEntry(*zip, i, archive, folder / names[i], largestContent);
}

void Archive::Pack(const fs::path& archive, const std::vector<Entry>& entries) {
    Zip zip = OpenZip(archive, ZIP_CREATE | ZIP_EXCL);
    for (const Entry& entry : entries) {
        zip_source_t* source = zip_source_file(zip.get(), entry.file.c_str(), 0, -1);
        if (!source) Fail(archive, zip_strerror(zip.get()));
        // Once added, the source belongs to the archive; after a failure it is still ours to free.
        if (zip_file_add(zip.get(), entry.name.c_str(), source, ZIP_FL_ENC_UTF_8) < 0) {
            zip_source_free(source);
            Fail(archive, zip_strerror(zip.get()));
        }
    }
    // The files are read only now. After an error the archive still has to be discarded.
    if (zip_close(zip.get()) < 0) Fail(archive, zip_strerror(zip.get()));
    // A successful zip_close has already freed the handle, so the deleter must not get it again.
    zip.release();
}

}
