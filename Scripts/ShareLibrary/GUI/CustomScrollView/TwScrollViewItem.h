#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Game {

// What a TwScrollView shows for one entry. Derive from it to hold the row's widgets.
class TwScrollViewItem : public OrbFramework::BindableScriptlet {
public:
    Engine::Event<int, Engine::Vector2> Event_OnWrapContentItemSizeChanged;

    // The entry that it shows; -1 before the first.
    virtual int Index() const { return index; }
    virtual void SetIndex(int value) { index = value; }
    // Measures the item with all that lies in it.
    virtual void ComputeItemSize();

    Engine::Vector2 Size();
    // The list makes room for the new size.
    void SetSize(Engine::Vector2 value);
    Engine::Vector2 Position() const;

    // In a gallery: -1 to 1 inside the view, 0 in its middle.
    float RelativePosToCenter() const { return relativePosToCenter; }
    void SetRelativePosToCenter(float value) { relativePosToCenter = value; }
    // Grows or shrinks with all that lies in it.
    void Scale(float factor);
    void ScaleTo(Engine::Vector2 wanted);

private:
    void CheckSize();

    int index = -1;
    Engine::Vector2 originSize, size;
    bool sizeCacluated = false;
    float relativePosToCenter = 0;
    BOOST_DESCRIBE_CLASS(TwScrollViewItem, (OrbFramework::BindableScriptlet), (), (), ())
};

}
