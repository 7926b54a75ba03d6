/*
 * Reads a skeleton from JSON and registers the reader for .json assets. The row structs mirror the
 * file's fields; SkeletonReader fills them, turns part names into numbers and builds the parts,
 * their draw order and the animations, in that sequence, because each step refers to the parts
 * made before. Problems in single fields, parts or channels are reported to the context and
 * reading goes on; a value that is not an object gives no skeleton.
 */
#include "Engine/Animation/SkeletonData.h"

#include <algorithm>
#include <numeric>

namespace Engine {

namespace {

// The file's form.
struct PartRow {
    std::string name, parent, sprite;
    float x = 0, y = 0;
    Vector2 pivot{.5f, .5f};
    int order = 0;
};
BOOST_DESCRIBE_STRUCT(PartRow, (), (name, parent, sprite, x, y, pivot, order))

struct EventRow {
    float time = 0;
    std::string name;
};
BOOST_DESCRIBE_STRUCT(EventRow, (), (time, name))

struct ChannelRows {
    // One curve over time for each property; a curve without keys means that the animation leaves
    // the property alone.
    Curve x, y, angle, scaleX, scaleY, alpha;
};
BOOST_DESCRIBE_STRUCT(ChannelRows, (), (x, y, angle, scaleX, scaleY, alpha))

struct AnimationRow {
    float duration = 0;
    bool loop = false;
    std::vector<EventRow> events;
    std::map<std::string, ChannelRows> parts;
};
BOOST_DESCRIBE_STRUCT(AnimationRow, (), (duration, loop, events, parts))

const std::pair<Curve ChannelRows::*, float SkeletonData::Pose::*> properties[] = {
    {&ChannelRows::x, &SkeletonData::Pose::x},           {&ChannelRows::y, &SkeletonData::Pose::y},
    {&ChannelRows::angle, &SkeletonData::Pose::angle},   {&ChannelRows::scaleX, &SkeletonData::Pose::scaleX},
    {&ChannelRows::scaleY, &SkeletonData::Pose::scaleY}, {&ChannelRows::alpha, &SkeletonData::Pose::alpha}};

}

// Serves a single Read: the finished data is moved out at its end, and the reader holds none
// afterwards.
class SkeletonReader {
public:
    explicit SkeletonReader(std::string_view file) : context(file) {}

    std::unique_ptr<SkeletonData> Read(const json::value& value) {
        if (!value.is_object()) {
            context.Problem("expects an object");
            return nullptr;
        }
        for (const auto& [key, element] : value.as_object()) {
            // Tells the context which field is being read, so that a problem reported from here on
            // names its place.
            context.place = key;
            if (key == "atlas")
                ReadValue(element, atlas, context);
            else if (key == "parts")
                ReadValue(element, rows, context);
            else if (key != "animations")
                context.Problem("is no such field");
        }
        // Parts are made after the whole object was read, since their sprites' paths need the
        // atlas, which may stand behind the parts in the file.
        for (const PartRow& row : rows) AddPart(row);
        SortByOrder();
        // Animations come last, as their channels look up parts by name.
        if (const json::value* animations = value.as_object().if_contains("animations");
            animations && animations->is_object())
            for (const auto& [name, animation] : animations->as_object()) AddAnimation(name, animation);
        return std::move(data);
    }

private:
    int IndexOf(std::string_view part) const {
        // The first part of that name wins if a name occurs twice.
        auto found = std::find_if(data->parts.begin(), data->parts.end(),
                                  [part](const auto& other) { return other.name == part; });
        return found == data->parts.end() ? -1 : static_cast<int>(found - data->parts.begin());
    }

    void AddPart(const PartRow& row) {
        context.place = "part " + row.name;
        // The parent is looked up before this part is added, so it can only be an earlier one.
        // Parents therefore have smaller numbers than their children, and no part can hang at
        // itself.
        SkeletonData::Part part{row.name, IndexOf(row.parent), {}, {row.x, row.y}, row.pivot};
        // Without a parent's name, -1 is meant: the part hangs at the figure itself.
        if (part.parent < 0 && !row.parent.empty()) context.Problem("comes before its parent, or has an unknown one");
        if (!row.sprite.empty()) part.sprite = Detail::LoadAsset<Sprite>(atlas + "/" + row.sprite, context);
        // Added even after a problem, because SortByOrder relies on row and part having the same
        // number.
        data->parts.push_back(std::move(part));
    }

    void SortByOrder() {
        data->drawOrder.resize(rows.size());
        std::iota(data->drawOrder.begin(), data->drawOrder.end(), size_t{0});
        // Must be stable, so that parts of equal order keep the file's sequence: orders 1, 0, 1
        // give the draw order 1, 0, 2.
        std::stable_sort(data->drawOrder.begin(), data->drawOrder.end(),
                         [this](size_t a, size_t b) { return rows[a].order < rows[b].order; });
    }

    void AddAnimation(std::string_view name, const json::value& value) {
        context.place = "animation " + std::string(name);
        AnimationRow row;
        ReadValue(value, row, context);
        SkeletonData::Animation animation{std::string(name), row.duration, row.loop, {}, {}};
        for (EventRow& event : row.events) animation.events.push_back({event.time, std::move(event.name)});
        for (auto& [partName, channels] : row.parts) {
            int part = IndexOf(partName);
            if (part < 0) {
                context.Problem("moves an unknown part \"" + partName + "\"");
                // Drops this part's curves alone; the animation keeps the others.
                continue;
            }
            // Makes a channel for each curve that has keys, so a part that just turns costs one
            // channel instead of six. A new property needs a row in the table as well as its
            // members in ChannelRows and Pose.
            for (auto [channel, property] : properties)
                if (!(channels.*channel).Keys().empty())
                    animation.channels.push_back({static_cast<size_t>(part), property, std::move(channels.*channel)});
        }
        data->animations.push_back(std::move(animation));
    }

    ReadContext context;
    std::string atlas;
    std::vector<PartRow> rows;
    std::unique_ptr<SkeletonData> data = std::make_unique<SkeletonData>();
};

const SkeletonData::Animation* SkeletonData::Find(std::string_view animation) const {
    auto found = std::find_if(animations.begin(), animations.end(),
                              [animation](const Animation& other) { return other.name == animation; });
    // Points into the skeleton's own list, so the result must not outlive the skeleton.
    return found == animations.end() ? nullptr : &*found;
}

float SkeletonData::Duration(std::string_view animation) const {
    const Animation* found = Find(animation);
    return found ? found->duration : 0;
}

std::unique_ptr<SkeletonData> SkeletonData::Parse(std::string_view text, std::string_view file) {
    auto value = ParseJson(text, file);
    // Text that does not parse gives no skeleton, just like a value of the wrong kind.
    return value ? SkeletonReader(file).Read(*value) : nullptr;
}

static Asset* ReadSkeleton(const std::string&, const std::filesystem::path& file) {
    // Release hands the bare pointer to the caller, who owns the asset from then on; it is null
    // when parsing failed.
    return SkeletonData::Parse(Assets::ReadFile(file.string()).value_or(""), file.string()).release();
}

static const AssetRegistration<SkeletonData> registration{{{".json"}, ReadSkeleton}};

}
