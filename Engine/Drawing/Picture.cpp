/*
 * Carries pictures between memory, SDL surfaces and image files. Decoding wraps the bytes in a
 * stream, lets SDL_image make a surface of them and copies that with ToPicture. Encoding goes the
 * other way, through ToSurface into a Writer that collects the bytes. Both directions flip the
 * rows, since a Picture starts at the bottom.
 */
#include "Engine/Drawing/Picture.h"

#include "Engine/Drawing/PhotoHeader.h"
#include "Engine/Drawing/Surface.h"
#include "Engine/Drawing/SvgFile.h"

#include <SDL_image.h>
#include <cstring>
#include <fstream>
#include <stdexcept>

namespace Engine {

// Surfaces count their rows from the top.
std::optional<Picture> ToPicture(Surface decoded) {
    if (!decoded) return std::nullopt;
    // This format has its bytes in the order r, g, b, a on every machine, just like Pixel, so
    // whole rows can be copied as memory.
    Surface surface(SDL_ConvertSurfaceFormat(decoded.get(), SDL_PIXELFORMAT_RGBA32, 0));
    if (!surface) return std::nullopt;
    Picture picture(surface->w, surface->h);
    for (int y = 0; y < surface->h; y++) {
        // Row by row, not in one go: the order is reversed, and a surface's pitch may be longer
        // than its pixels. With a height of 3, y = 0 reads row 2.
        const auto* row = static_cast<const char*>(surface->pixels) + (surface->h - 1 - y) * surface->pitch;
        std::memcpy(&picture.At(0, y), row, static_cast<size_t>(surface->w) * sizeof(Pixel));
    }
    return picture;
}

Surface ToSurface(const Picture& picture) {
    Surface surface(SDL_CreateRGBSurfaceWithFormat(0, picture.Width(), picture.Height(), 32, SDL_PIXELFORMAT_RGBA32));
    if (!surface) throw std::runtime_error(SDL_GetError());
    for (int y = 0; y < picture.Height(); y++) {
        auto* row = static_cast<char*>(surface->pixels) + (surface->h - 1 - y) * surface->pitch;
        // Goes through Pixels() because At gives only a copy when the picture is const.
        std::memcpy(row, &picture.Pixels()[static_cast<size_t>(y) * static_cast<size_t>(picture.Width())],
                    static_cast<size_t>(picture.Width()) * sizeof(Pixel));
    }
    return surface;
}

namespace {

// The stream doesn't copy the bytes: they must stay alive until it is closed.
SDL_RWops* Open(std::string_view bytes) { return SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())); }

// A file in memory that an encoder writes, going back and forth as it likes.
struct Writer {
    std::string bytes;
    Sint64 position = 0;

    static Writer& Of(SDL_RWops* stream) { return *static_cast<Writer*>(stream->hidden.unknown.data1); }
    static size_t Write(SDL_RWops* stream, const void* data, size_t size, size_t count) {
        Writer& writer = Of(stream);
        auto at = static_cast<size_t>(writer.position);
        // Grows only when the write passes the end; going back overwrites. Two bytes written at 4
        // of 10 leave 10.
        writer.bytes.resize(std::max(writer.bytes.size(), at + size * count));
        std::memcpy(writer.bytes.data() + at, data, size * count);
        writer.position += static_cast<Sint64>(size * count);
        // SDL expects the number of items here, not of bytes.
        return count;
    }
    static Sint64 Seek(SDL_RWops* stream, Sint64 offset, int from) {
        Writer& writer = Of(stream);
        Sint64 base = from == RW_SEEK_SET ? 0 : from == RW_SEEK_CUR ? writer.position : Size(stream);
        return writer.position = base + offset;
    }
    static Sint64 Size(SDL_RWops* stream) { return static_cast<Sint64>(Of(stream).bytes.size()); }
    static int Close(SDL_RWops* stream) {
        // Frees the stream alone. The Writer belongs to EncodeWith, which still needs its bytes
        // after the encoder has closed the stream.
        SDL_FreeRW(stream);
        return 0;
    }
};

// The encoder must return 0 when it succeeds, and must close the stream itself; it isn't touched
// afterwards.
template <class Encode>
std::string EncodeWith(const Picture& picture, Encode encode) {
    if (picture.IsEmpty()) throw std::invalid_argument("an empty picture can't be encoded");
    Writer writer;
    SDL_RWops* stream = SDL_AllocRW();
    stream->type = SDL_RWOPS_UNKNOWN;
    stream->hidden.unknown.data1 = &writer;
    stream->write = Writer::Write, stream->seek = Writer::Seek, stream->size = Writer::Size;
    stream->close = Writer::Close, stream->read = nullptr;
    Surface surface = ToSurface(picture);
    if (encode(surface.get(), stream) != 0) throw std::runtime_error(SDL_GetError());
    // A member of a local is copied on return unless it is moved explicitly.
    return std::move(writer.bytes);
}

}

Picture::Picture(int width, int height, Pixel fill) : width(width), height(height) {
    // Checked before the casts below, which would turn a negative side into a huge one.
    if (width < 0 || height < 0) throw std::invalid_argument("a picture can't have a negative size");
    pixels.resize(static_cast<size_t>(width) * static_cast<size_t>(height), fill);
}

std::optional<Picture> Picture::Decode(std::string_view file) { return ToPicture(Surface(IMG_Load_RW(Open(file), 1))); }

std::optional<Picture> Picture::DecodePhoto(std::string_view file, int largestSide) {
    const auto header = PhotoHeader::Read(file);
    // Judged by the header alone, before memory is spent on pixels. A side of exactly the largest
    // size still passes.
    if (!header || std::max(header->width, header->height) > largestSide) return std::nullopt;
    return ToPicture(Surface(IMG_LoadTyped_RW(Open(file), 1, header->format)));
}

std::optional<Picture> Picture::DecodeSvg(std::string_view file, int width, int height) {
    // Needs its own variable: the stream reads from this string while decoding.
    std::string resized = SvgFile::Resized(file, width, height);
    return ToPicture(Surface(IMG_LoadTyped_RW(Open(resized), 1, "SVG")));
}

std::string Picture::EncodePng() const {
    return EncodeWith(*this, [](SDL_Surface* surface, SDL_RWops* to) { return IMG_SavePNG_RW(surface, to, 1); });
}

std::string Picture::EncodeJpeg(int quality) const {
    return EncodeWith(*this,
                      [=](SDL_Surface* surface, SDL_RWops* to) { return IMG_SaveJPG_RW(surface, to, 1, quality); });
}

void Picture::Save(const std::filesystem::path& file) const {
    if (file.has_parent_path()) std::filesystem::create_directories(file.parent_path());
    // Encoded before the file is opened, since opening empties it: when encoding throws, an older
    // picture there survives.
    std::string bytes = EncodePng();
    std::ofstream stream(file, std::ios::binary);
    stream.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    // A failed opening or writing shows up here as well; left to the destructor, a failed flush
    // would go unnoticed.
    if (!stream.flush()) throw std::runtime_error("the picture can't be written: " + file.string());
}

}
