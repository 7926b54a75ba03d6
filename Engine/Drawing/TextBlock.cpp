#include "Engine/Drawing/TextBlock.h"
namespace Engine {
TextBlock::TextBlock(std::string_view, const TextStyle&) {}
Rect TextBlock::Bounds() const { return {}; }
Picture TextBlock::Draw(float, int, int) const { return {}; }
}
