/*
 * Fits a transform into the part of the screen that the device leaves free. At the start, and
 * again when the orientation changes, Adapt picks the area, turns it from pixels into margins in
 * design units, sets them and then raises the event. The area comes from the test settings, from
 * the native host's insets or, if those can't be read, from the engine. It is static, so all
 * instances share the one that was used last.
 */
#include "OrbFramework/Util/ScreenAdaptationUtil.h"

#include "Engine/Device/NativeHost.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/Text.h"

#include <charconv>
#include <optional>

namespace OrbFramework {

REGISTER_COMPONENT(ScreenAdaptationUtil)

using Engine::Rect;
using Engine::Vector2;

namespace {

// The screen held upright.
Vector2 UprightSize() {
    Vector2 size = Engine::Screen::Size();
    return {std::min(size.x, size.y), std::max(size.x, size.y)};
}

std::string ToText(const Rect& r) {
    return Format("(x:{0}, y:{1}, width:{2}, height:{3})", r.x, r.y, r.width, r.height);
}

// "left,top,right,bottom": what the phone's edges take, in pixels. None for any other text.
std::optional<Rect> ParseInsets(std::string_view text) {
    float insets[4];
    auto parts = Split(text, ',');
    // Parts after the fourth are ignored.
    if (parts.size() < 4) return std::nullopt;
    for (size_t i = 0; i < 4; i++) {
        int value = 0;
        const char* end = parts[i].data() + parts[i].size();
        // The whole part must be a number: "12px", " 12" and an empty part all reject the text,
        // and the caller falls back to the engine's area.
        if (auto [rest, error] = std::from_chars(parts[i].data(), end, value); error != std::errc() || rest != end)
            return std::nullopt;
        insets[i] = static_cast<float>(value);
    }
    auto [left, top, right, bottom] = insets;
    Vector2 screen = UprightSize();
    float wide = screen.x - left - right, tall = screen.y - bottom - top;
    // The origin is the lower left, so x is the left inset and y the bottom one. On 1080 x 2340
    // the text "0,90,0,0" gives x 0, y 0, width 1080, height 2250.
    return Rect{left, bottom, std::min(wide, tall), std::max(wide, tall)};
}

// The margins at both ends of one direction. Where the design doesn't fill the screen, they share the slack.
Vector2 Share(float slack, Vector2 margins) {
    // The margins keep their ratio while their sum becomes the slack: 30 and 10 with a slack of 80
    // turn into 60 and 20. A sum of .1 or less gives no margins, which also avoids dividing by
    // zero.
    float sum = margins.x + margins.y;
    return sum > .1f ? margins * (slack / sum) : Vector2();
}

}

Rect ScreenAdaptationUtil::GetDeviceSafeArea() {
    Rect area = Engine::Screen::SafeArea();
    std::string native = Engine::NativeHost::CallText("getAndroidScreenSafeArea");
    auto insets = ParseInsets(native);
    if (canPrintLog) {
        Debug::LogI("engine safeArea: " + ToText(area));
        Debug::LogI("androidRawSafeArea: " + native);
        if (insets) Debug::LogI("Android native safeArea: " + ToText(*insets));
    }
    // The flag is static, so only the first call logs, however many instances ask.
    canPrintLog = false;
    return insets.value_or(area);
}

void ScreenAdaptationUtil::AdjustUILayoutForNotch(Engine::Transform& rectTransform, Rect area) const {
    Vector2 screen = UprightSize();
    bool isWide = screen.x / screen.y >= DESIGN_ASPECT;  // the design's height fills the screen, else its width
    // Design units per pixel. 1080 x 1920 has an aspect of .5625 and counts as wide, so k is 1624
    // / 1920, about .846, and the design space becomes about 913.5 x 1624.
    float k = isWide ? SCREEN_DESIGN_HEIGHT / screen.y : SCREEN_DESIGN_WIDTH / screen.x;
    Vector2 design = screen * k;
    Vector2 horizontal{area.x * k, design.x - (area.x + area.width) * k};
    Vector2 vertical{area.y * k, design.y - (area.y + area.height) * k};
    // A patch only adds to a margin that is there already; an edge without one stays flush. This
    // must be decided before the margins are shared out below.
    Vector2 patch{horizontal.x > .1f ? customPatch.y : 0, vertical.x > .1f ? customPatch.z : 0};
    float patchRight = horizontal.y > .1f ? customPatch.w : 0;
    if (isWide)
        horizontal = Share(design.x - area.width * k, horizontal);
    else
        vertical = Share(design.y - area.height * k, vertical);
    rectTransform.SetOffsets(Vector2{horizontal.x, vertical.x} + patch, {-horizontal.y - patchRight, -vertical.y});
}

ScreenOrientation ScreenAdaptationUtil::CurrentOrientation() const {
    if (isTest) return testOrientation;
    Vector2 size = Engine::Screen::Size();
    // A square screen counts as portrait.
    return size.x > size.y ? ScreenOrientation::LandscapeLeft : ScreenOrientation::Portrait;
}

void ScreenAdaptationUtil::Adapt() {
    // The orientation is stored first because CheckOrientation compares with it. The event comes
    // last, so its listeners find the margins and SafeArea() up to date.
    orientation = CurrentOrientation();
    safeArea = isTest ? testSafeArea : GetDeviceSafeArea();
    AdjustUILayoutForNotch(GetTransform(), safeArea);
    Event_AdaptationChanged.Raise(GetTransform());
}

void ScreenAdaptationUtil::OnStart() { Adapt(); }

void ScreenAdaptationUtil::OnStep() {
    // Looking every tenth frame is enough, as a turn of the device may be followed a few frames
    // late.
    if (Engine::Time::FrameCount() % 10 == 0) CheckOrientation();
}

void ScreenAdaptationUtil::CheckOrientation() {
    if (CurrentOrientation() != orientation) Adapt();
}

}
