#pragma once

#include "Engine/Scene/Component.h"

namespace OrbFramework {

// Base of all that holds the widgets of a screen. List the widgets as described Ref fields: a template that doesn't set
// them binds each to the descendant of the same name.
class BindableScriptlet : public Engine::Component {
    BOOST_DESCRIBE_CLASS(BindableScriptlet, (Engine::Component), (), (), ())
};

}
