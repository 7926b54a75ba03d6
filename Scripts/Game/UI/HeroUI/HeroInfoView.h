#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
class SkeletonView;
}
namespace OrbFramework {
class ButtonEvent;
class TwSlider;
}

namespace Game {

class EntryTipsItem;
class HeroSkillItem;
class HeroTagItem;
class SkillDetailPanel;
class StatusDotComponent;
class TwScrollView;

// The widgets of the hero info screen.
class HeroInfoView : public OrbFramework::BindableScriptlet {
public:
    using Button = Engine::Ref<Engine::Button>;
    using Image = Engine::Ref<Engine::Image>;
    using Label = Engine::Ref<Engine::Label>;
    using Object = Engine::Ref<Engine::SceneObject>;

    Object outLine;
    Button closeBtn;

    // The hero on its stage.
    Image heroInfoBg, heroImg, typeIcon, qualityImg;
    Engine::Ref<Engine::SkeletonView> heroPainting;
    Button heroBtn;
    Label heroNameText, qualityText;
    std::vector<Engine::Ref<HeroTagItem>> heroTags;
    Label powerText, attackText, bloodText;
    Button powerBtn, attackBtn, bloodBtn;
    Engine::Ref<EntryTipsItem> powerTips, attackTips, bloodTips;

    // Its level, with the pieces that it has for the next one.
    Engine::Ref<OrbFramework::TwSlider> heroLevelSlider;
    Label heroLevelText, heroDebrisText;
    Object DebrisNum, ArrowsIcon, upArrows;
    Object previewNote;  // tells that one looks at the highest level
    Object levelUpVfx;

    std::vector<Engine::Ref<HeroSkillItem>> skillItem;
    Engine::Ref<SkillDetailPanel> skillDetailPanel;
    Engine::Ref<TwScrollView> levelScrollView;  // what it gains on every fifth level

    // What can be done with it.
    Object cost;
    Image costIcon, costIcon1;
    Label costText, costText1;  // the price in resources and in pieces
    Engine::Ref<OrbFramework::ButtonEvent> upgradeBtn;
    Engine::Ref<StatusDotComponent> redDot;
    Button battleBtn, restBtn, getBtn;
    Label restBtnText;
    Label heorAbout;  // in place of all that, for a hero that one only looks at

    BOOST_DESCRIBE_CLASS(HeroInfoView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, heroInfoBg, heroImg, typeIcon, qualityImg, heroPainting, heroBtn,
                          heroNameText, qualityText, heroTags, powerText, attackText, bloodText, powerBtn, attackBtn,
                          bloodBtn, powerTips, attackTips, bloodTips, heroLevelSlider, heroLevelText, heroDebrisText,
                          DebrisNum, ArrowsIcon, upArrows, previewNote, levelUpVfx, skillItem, skillDetailPanel,
                          levelScrollView, cost, costIcon, costIcon1, costText, costText1, upgradeBtn, redDot,
                          battleBtn, restBtn, getBtn, restBtnText, heorAbout),
                         (), ())
};

}
