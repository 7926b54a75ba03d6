#pragma once

#include <atomic>
#include <cstdint>
#include <memory>

namespace Engine {

// A calendar moment in the device's zone.
struct LocalTime {
    int year = 1970, month = 1, day = 1, hour = 0, minute = 0, second = 0;
    int dayOfWeek = 4;  // 0: Sunday

    // Seconds of the same zone since its 1970.
    static LocalTime FromSeconds(int64_t seconds);
    int64_t Seconds() const;
};

// What tells the device's time. The host installs one; tests and play scripts step theirs.
class ClockSource {
public:
    virtual ~ClockSource() = default;
    virtual int64_t UtcMilliseconds() const = 0;        // since 1970
    virtual int64_t MonotonicMilliseconds() const = 0;  // never set back
    virtual int ZoneOffsetSeconds(int64_t utcSeconds) const = 0;
};

// The device's clock; nothing else reads the system's time.
class Clock {
public:
    static int64_t UtcMilliseconds() { return source->UtcMilliseconds(); }
    static int64_t MonotonicMilliseconds() { return source->MonotonicMilliseconds(); }
    static int ZoneOffsetSeconds(int64_t utcSeconds) { return source->ZoneOffsetSeconds(utcSeconds); }
    static LocalTime ToLocal(int64_t utcMilliseconds);
    static LocalTime LocalNow() { return ToLocal(UtcMilliseconds()); }

    static void Install(std::unique_ptr<ClockSource> newSource) { source = std::move(newSource); }

private:
    static std::unique_ptr<ClockSource> source;  // the system's, until another is installed
};

// Stands still until it is stepped; other threads may read it meanwhile.
class SteppedClock : public ClockSource {
public:
    explicit SteppedClock(int64_t utcMilliseconds, int zoneOffsetSeconds = 8 * 3600)
        : utc(utcMilliseconds), zoneOffset(zoneOffsetSeconds) {}
    void Step(double seconds);
    void SetUtc(int64_t milliseconds) { utc = milliseconds; }

    int64_t UtcMilliseconds() const override { return utc; }
    int64_t MonotonicMilliseconds() const override { return monotonic; }
    int ZoneOffsetSeconds(int64_t) const override { return zoneOffset; }

private:
    std::atomic<int64_t> utc;
    std::atomic<int64_t> monotonic = 0;
    int zoneOffset;
    double rest = 0;  // less than a millisecond
};

}
