#pragma once

#include "OrbFramework/Util/ToText.h"

#include <boost/assert/source_location.hpp>
#include <string>

namespace OrbFramework {

// What a call to the logger hands over: any value, or a function that makes one, and the place of the call. Its text is
// made only when somebody reads the log, so that it lives no longer than the call.
class LogMessage {
public:
    template <class T>
    LogMessage(const T& source, boost::source_location place = BOOST_CURRENT_LOCATION)
        : place(place), value(&source), write([](const void* pointer) {
              const T& original = *static_cast<const T*>(pointer);
              if constexpr (std::is_invocable_v<const T&>)
                  return ToText(original());
              else
                  return ToText(original);
          }) {}

    std::string Text() const { return write(value); }
    // "File:Member:line"
    std::string Tag() const;

private:
    boost::source_location place;
    const void* value;
    std::string (*write)(const void*);
};

}
