#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Component.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// One value of an object that moves when the animator enters a state.
struct Motion {
    enum class Property { Scale, ScaleX, ScaleY, Angle, X, Y, Alpha };  // x and y: the anchored position
    BOOST_DESCRIBE_NESTED_ENUM(Property, Scale, ScaleX, ScaleY, Angle, X, Y, Alpha)

    std::string state;
    Ref<SceneObject> target;
    Property property = Property::Scale;
    std::optional<float> from;  // none: as it is
    float to = 0;
    float seconds = .2f, delay = 0;
    Ease ease = Ease::OutQuad;
    int loops = 1;  // -1: endless
    bool yoyo = false;
};
BOOST_DESCRIBE_STRUCT(Motion, (), (state, target, property, from, to, seconds, delay, ease, loops, yoyo))

// Moves a widget's parts when the game says what happened to it; the template describes how. The trigger "add" enters
// the state "add", the flag "Shake" the states "Shake" and "!Shake", the number "drop" the states "drop 0", "drop 1"...
// A state without motions moves nothing. Motions without a state run as long as the object is shown, in real time: what
// sways, turns and breathes. Give them a start with "from".
class Animator : public Component {
public:
    void SetTrigger(std::string_view name) { Enter(std::string(name)); }
    void SetBool(std::string_view name, bool value);
    void SetInteger(std::string_view name, int value);

    void OnEnabled() override { Run("", swaying); }
    void OnDisabled() override { Stop(swaying); }

private:
    void Enter(const std::string& state);
    void Run(const std::string& state, std::vector<Tween>& tweens);
    static void Stop(std::vector<Tween>& tweens);

    std::vector<Motion> motions;
    BOOST_DESCRIBE_CLASS(Animator, (Component), (), (), (motions))

    std::map<std::string, int, std::less<>> values;
    std::vector<Tween> running;  // of the state entered last
    std::vector<Tween> swaying;  // of no state
};

}
