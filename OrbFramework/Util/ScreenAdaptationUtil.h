#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <boost/describe/enum.hpp>
#include <functional>
#include <string>

namespace OrbFramework {

enum class ScreenOrientation { Portrait, LandscapeLeft };
BOOST_DESCRIBE_ENUM(ScreenOrientation, Portrait, LandscapeLeft)

// Keeps a full-screen rectangle clear of notches and rounded corners. The game is designed for 750 x 1624.
class ScreenAdaptationUtil : public Engine::Component {
public:
    static constexpr int SCREEN_DESIGN_WIDTH = 750;
    static constexpr int SCREEN_DESIGN_HEIGHT = 1624;
    static constexpr float DESIGN_ASPECT = .46182266f;

    Engine::Event<Engine::Transform&> Event_AdaptationChanged;  // with its new margins
    static inline std::function<std::string()> AndroidScreenSafeAreaProvider;

    // The last one that was used, in pixels from the lower left.
    static Engine::Rect SafeArea() { return safeArea; }
    static Engine::Rect GetDeviceSafeArea();
    // Sets the rectangle's margins, in units of the design.
    void AdjustUILayoutForNotch(Engine::Transform& rectTransform, Engine::Rect area) const;

    void OnStart() override;
    void OnStep() override;
    void CheckOrientation();

private:
    struct Patch {
        float x = 0, y = 0, z = 0, w = 0;  // y widens the left margin, w the right one, z the one below
        BOOST_DESCRIBE_CLASS(Patch, (), (x, y, z, w), (), ())
    };
    void Adapt();
    ScreenOrientation CurrentOrientation() const;

    static inline Engine::Rect safeArea;
    static inline bool canPrintLog = true;

    Patch customPatch;
    ScreenOrientation orientation = ScreenOrientation::LandscapeLeft;
    // In place of the device's, for trying a layout out.
    bool isTest = false;
    ScreenOrientation testOrientation = ScreenOrientation::LandscapeLeft;
    Engine::Rect testSafeArea{100, 0, 1524, 750};
    BOOST_DESCRIBE_CLASS(ScreenAdaptationUtil, (Engine::Component), (), (),
                         (customPatch, isTest, testOrientation, testSafeArea))
};

}
