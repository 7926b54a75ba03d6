#pragma once

#include <filesystem>
#include <string>
#include <string_view>

namespace Game {

// A first template for a component class, made of its list of fields: a child for each widget that it refers to. A
// person then lays it out. Throws std::invalid_argument for an unknown class.
std::string DraftTemplate(std::string_view className);
// Writes it to Content/Views, under the name by which the view is opened. A template that is there already stays: then
// it throws.
std::filesystem::path WriteTemplateDraft(const std::string& className);

}
