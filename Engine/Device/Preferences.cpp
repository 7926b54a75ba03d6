/*
 * Holds the preferences in a map and mirrors them in one JSON file. Setters and deletes change the
 * map and mark it; WriteSoon, called each frame, then starts a background write once the delay is
 * over, one at a time. When the disk refuses, EndWriting marks the map as changed again, so the
 * next try writes its state at that time. Nothing here is locked: the background task works on
 * copies of path and text, and all calls must come from one thread.
 */
#include "Engine/Device/Preferences.h"

#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "Engine/Run/Time.h"

#include <boost/json.hpp>
#include <cmath>
#include <future>
#include <stdexcept>
#include <system_error>

namespace json = boost::json;

namespace Engine {

// How long a change may wait for others before all are written together; and what the disk has refused, for another
// try.
constexpr double writeDelay = .5, retryDelay = 10;

struct Preferences::Store {
    std::filesystem::path file;
    Entries entries;
    bool isChanged = false;
    double writeAt = 0;
    std::future<bool> writing;  // whether it went well; saving takes longer than a frame may

    void Load() {
        file = App::DataFolder() / "preferences.json";
        entries.clear();
        isChanged = false;
        auto text = Files::Read(file);
        if (!text) return;
        json::parse_options options;
        options.allow_invalid_utf8 = true;  // texts come back as they were given
        boost::system::error_code error;
        json::value content = json::parse(*text, error, {}, options);
        if (!error && content.is_object())
            Take(content.as_object());
        else
            SetAside();
    }

    // The form in the file decides the kind: 3 becomes an integer, 2.5 a float. Other values, such
    // as true or null, are left out.
    void Take(const json::object& content) {
        for (const auto& [key, value] : content) {
            if (value.is_int64())
                entries[key] = static_cast<int32_t>(value.as_int64());
            else if (value.is_double())
                entries[key] = static_cast<float>(value.as_double());
            else if (value.is_string())
                entries[key] = std::string(value.as_string());
        }
    }

    // A damaged file is kept for whoever wants to mend it.
    void SetAside() const {
        std::filesystem::rename(file, file.string() + ".damaged");
        Log::Error("the preferences can't be read and start anew; the old ones are in " + file.string() + ".damaged");
    }

    std::string Serialize() const {
        json::object content;
        // A float is stored as a double, which holds it exactly, so it reads back the same.
        for (const auto& [key, value] : entries)
            std::visit([&, &key = key](const auto& held) { content[key] = held; }, value);
        return json::serialize(content);
    }

    void Change(double delay = writeDelay) {
        // Later changes don't push the time back: with changes at 0 and .3 seconds both are due at
        // .5, and a value set every frame still gets saved.
        if (!isChanged) writeAt = Time::UnscaledNow() + delay;
        isChanged = true;
    }

    void Write() {
        // Cleared before the write starts, so a change made meanwhile is marked for another one.
        isChanged = false;
        if (file.empty()) return;  // never loaded: they live as long as the program
        // Serialize runs here, on the caller's thread; the task doesn't touch the map.
        writing = std::async(std::launch::async, [file = file, text = Serialize()] {
            try {
                Files::Replace(file, text);
                return true;
            } catch (const std::system_error& error) {
                Log::Error(std::string("the preferences can't be saved: ") + error.what());
                return false;
            }
        });
    }

    bool IsWriting() const {
        return writing.valid() && writing.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
    }

    // What could not be written is a change still to be written.
    void EndWriting() {
        // get waits for a running write and empties the future, so each outcome is handled once.
        if (!writing.valid() || writing.get()) return;
        Change(retryDelay);
        Event_WriteFailed.Raise();
    }
};

Preferences::Store& Preferences::Get() {
    static Store store;
    return store;
}

void Preferences::Load() { Get().Load(); }

template <class T>
T Preferences::Read(std::string_view key, T otherwise) {
    const Entries& entries = Get().entries;
    auto found = entries.find(key);
    const T* value = found == entries.end() ? nullptr : std::get_if<T>(&found->second);
    return value ? *value : std::move(otherwise);
}

void Preferences::Write(std::string_view key, Value value) {
    Store& store = Get();
    auto [entry, isNew] = store.entries.try_emplace(std::string(key));
    // A new entry starts as the integer 0, so setting 0 under a new key must not pass for no
    // change.
    if (!isNew && entry->second == value) return;
    entry->second = std::move(value);
    store.Change();
}

int32_t Preferences::GetInt(std::string_view key, int32_t otherwise) { return Read(key, otherwise); }
float Preferences::GetFloat(std::string_view key, float otherwise) { return Read(key, otherwise); }
std::string Preferences::GetText(std::string_view key, std::string_view otherwise) {
    return Read(key, std::string(otherwise));
}

void Preferences::SetInt(std::string_view key, int32_t value) { Write(key, value); }
void Preferences::SetFloat(std::string_view key, float value) {
    // JSON has no form for infinity or not-a-number.
    if (!std::isfinite(value)) throw std::invalid_argument("a preference must be a finite number: " + std::string(key));
    Write(key, value);
}
void Preferences::SetText(std::string_view key, std::string_view value) { Write(key, std::string(value)); }

bool Preferences::Has(std::string_view key) { return Get().entries.contains(key); }

void Preferences::Delete(std::string_view key) {
    Store& store = Get();
    auto found = store.entries.find(key);
    if (found == store.entries.end()) return;
    store.entries.erase(found);
    store.Change();
}

void Preferences::DeleteAll() {
    Get().entries.clear();
    Get().Change();
}

bool Preferences::Flush() {
    Store& store = Get();
    // A write still running is awaited first; if it failed, the map is marked again and the next
    // line makes another try.
    store.EndWriting();
    if (store.isChanged) store.Write();
    store.EndWriting();
    return !store.isChanged;
}

void Preferences::WriteSoon() {
    Store& store = Get();
    // EndWriting would hold up the frame until the write is over.
    if (store.IsWriting()) return;
    store.EndWriting();
    if (store.isChanged && Time::UnscaledNow() >= store.writeAt) store.Write();
}

}
