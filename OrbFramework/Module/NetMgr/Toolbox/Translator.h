#pragma once

#include "Engine/Core/Event.h"

#include <functional>
#include <string>

namespace OrbFramework {

// Has texts of players translated by a public service.
class Translator {
public:
    // Whether it worked, the source, and the translation or what went wrong.
    using Callback = std::function<void(bool isSuccess, const std::string& source, const std::string& result)>;

    // Into a language like "en". Ends in one callback and one event, on another thread; an empty text in none.
    static void Translate(const std::string& sourceText, const std::string& languageCode, Callback callback);
    static inline Engine::LockedEvent<bool, const std::string&, const std::string&> Event_TranslateFinish;
};

}
