#pragma once

#include "Scripts/Game/UI/NoviceGuideUI/NoviceGuideBubble.h"

namespace Game {

// The kinds of bubbles. Those without a number stand at their anchors; in their templates "describe_show" is the words'
// label and "dialog" the background itself.

class NoviceGuideUI_LeftDialog : public NoviceGuideBubble {
public:
    // The last words of a section end at once.
    void Hide() override;

protected:
    const Motion& GetMotion() const override;
    // For texts with values, which nobody knows here: each shows as 0.
    void SetWords(int textId) override;
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_LeftDialog, (NoviceGuideBubble), (), (), ())
};

class NoviceGuideUI_RightDialog : public NoviceGuideBubble {
    const Motion& GetMotion() const override;
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_RightDialog, (NoviceGuideBubble), (), (), ())
};

class NoviceGuideUI_LeftDialog_1 : public NoviceGuideBubble {
    const Motion& GetMotion() const override;
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_LeftDialog_1, (NoviceGuideBubble), (), (), ())
};

class NoviceGuideUI_RightDialog_1 : public NoviceGuideBubble {
    const Motion& GetMotion() const override;
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_RightDialog_1, (NoviceGuideBubble), (), (), ())
};

// With a reply.
class NoviceGuideUI_LeftDialog_2 : public NoviceGuideBubble {
    const Motion& GetMotion() const override;
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_LeftDialog_2, (NoviceGuideBubble), (), (), ())
};

// With a reply. The keys S and K play its coming and going.
class NoviceGuideUI_RightDialog_2 : public NoviceGuideBubble {
public:
    void OnStep() override;

private:
    const Motion& GetMotion() const override;
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_RightDialog_2, (NoviceGuideBubble), (), (), ())
};

// No part of a guide's view: a screen may show it to a player who does nothing.
class NoviceGuide_NoOperationNoviceTip : public NoviceGuideBubble {
public:
    void Init();
    void Show();
    void PlayHideAnimation();
    bool IsShowing() const { return isShowing; }

private:
    using NoviceGuideBubble::Show;
    const Motion& GetMotion() const override;
    BOOST_DESCRIBE_CLASS(NoviceGuide_NoOperationNoviceTip, (NoviceGuideBubble), (), (), ())

    bool isShowing = false;
};

}
