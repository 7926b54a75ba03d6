/*
 * Reads sprites from SVG and PNG files and makes their pixels when they are asked for. Loading
 * takes only the size, the border and the file's content. Draw then rasterises an SVG at the
 * wanted size, or decodes a PNG once and stretches it from then on. Draw and Natural are const,
 * yet fill the mutable fields that keep their results.
 */
#include "Engine/Drawing/Sprite.h"

#include "Engine/Core/Log.h"
#include "Engine/Drawing/DrawnAhead.h"
#include "Engine/Drawing/SvgFile.h"
#include "Engine/Drawing/Version.h"

#include <map>

namespace fs = std::filesystem;

namespace Engine {

static Vector2 SizeOf(const Picture& picture) {
    return {static_cast<float>(picture.Width()), static_cast<float>(picture.Height())};
}

// The size is measured before the parameter is moved from, because size is declared before picture
// in the class.
Sprite::Sprite(Picture picture, SpriteBorder border)
    : size(SizeOf(picture)), border(border), picture(std::move(picture)), version(NewVersion()) {}

Picture Sprite::Draw(int width, int height) const {
    if (!svg.empty()) {
        // Hits for bordered SVGs drawn last at this very size; without a border nothing is kept
        // here.
        if (picture.Width() == width && picture.Height() == height) return picture;
        auto drawn = DrawnAhead::Take(*this, width, height);
        if (!drawn) drawn = Picture::DecodeSvg(svg, width, height);
        if (!drawn) Log::ContentError(Path(), "the picture can't be drawn");
        // Bars grow and shrink: each length is sliced from the same pixels.
        if (drawn && !border.IsEmpty()) picture = *drawn;
        return drawn ? std::move(*drawn) : Picture();
    }
    if (!file.empty()) {
        auto decoded = Picture::Decode(file);
        if (!decoded) Log::ContentError(Path(), "the picture is broken");
        picture = decoded ? std::move(*decoded) : Picture();
        // Dropped even when broken: the error is logged once, and later calls stretch an empty
        // picture, which stays empty.
        file.clear();
    }
    return picture.Stretched(width, height);
}

const Picture& Sprite::Natural() const {
    // Rounded up, so a side of 10.2 gets 11 pixels. An empty result doesn't count as kept: the
    // next call draws again.
    if (natural.IsEmpty()) natural = Draw(static_cast<int>(std::ceil(size.x)), static_cast<int>(std::ceil(size.y)));
    return natural;
}

// Makes sprites of the content's files, and finds their borders in the borders.json beside them.
class SpriteReader {
public:
    static Asset* Read(const std::string& name, const fs::path& path) {
        std::optional<std::string> content = Assets::ReadFile(path.string());
        if (!content) return nullptr;
        std::unique_ptr<Sprite> sprite(new Sprite);
        bool isSvg = path.extension() == ".svg";
        // Must come before the content is moved into the sprite below. A size of zero also stands
        // for a file that PngSize doesn't accept.
        sprite->size = isSvg ? SvgFile::Size(*content) : PngSize(*content);
        if (sprite->size.x <= 0 || sprite->size.y <= 0) {
            Log::ContentError(path.string(), "is no picture, or says no size");
            return nullptr;
        }
        if (isSvg) SvgFile::Check(*content, path.string());
        (isSvg ? sprite->svg : sprite->file) = std::move(*content);
        sprite->border = BorderOf(name, path.parent_path());
        sprite->version = NewVersion();
        return sprite.release();
    }

private:
    // Its header says it: nothing is decoded before it is drawn.
    static Vector2 PngSize(std::string_view file) {
        // The two sides end at byte 24, so a shorter file can't tell them.
        if (file.size() < 24 || !file.starts_with("\x89PNG")) return {};
        auto number = [file](size_t at) {
            uint32_t value = 0;
            // The highest byte comes first: 00 00 01 2c is 300. Without the cast, bytes above 127
            // could count as negative and spoil the higher bits.
            for (size_t i = at; i < at + 4; i++) value = value << 8 | static_cast<uint8_t>(file[i]);
            return static_cast<float>(value);
        };
        return {number(16), number(20)};
    }

    static SpriteBorder BorderOf(const std::string& name, const fs::path& folder) {
        // Each folder's borders are read once and kept while the program runs, so later changes to
        // the file aren't seen. A folder without the file is remembered too, with no borders.
        static std::map<fs::path, std::map<std::string, std::vector<float>>> known;
        auto [found, isNew] = known.try_emplace(folder);
        if (isNew) ReadBorders(folder / "borders.json", found->second);
        auto border = found->second.find(name);
        if (border == found->second.end()) return {};
        const auto& edges = border->second;
        // Four edges are certain here, as ReadBorders drops every entry with another count.
        return {edges[0], edges[1], edges[2], edges[3]};
    }

    static void ReadBorders(const fs::path& file, std::map<std::string, std::vector<float>>& borders) {
        // A folder needs no borders, so this is no error.
        if (!fs::exists(file)) return;
        std::optional<std::string> text = Assets::ReadFile(file.string());
        std::optional<json::value> value = text ? ParseJson(*text, file.string()) : std::nullopt;
        if (!value) return;
        ReadContext context(file.string());
        ReadValue(*value, borders, context);
        // One wrong entry costs only its own sprite the border; the others stay.
        std::erase_if(borders, [&](const auto& entry) {
            if (entry.second.size() == 4) return false;
            Log::ContentError(file.string(), entry.first + " needs four edges: left, bottom, right, top");
            return true;
        });
    }
};

static const AssetRegistration<Sprite> registration{{{".svg", ".png"}, SpriteReader::Read}};

}
