/*
 * Gathers the widget references of the talent screen without any behaviour of its own;
 * TalentUICtrl uses them to wire clicks, switch tabs and fill the lists.
 */
#pragma once

#include "Engine/Drawing/Sprite.h"
#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

class GiftUIPopMaskItem;
class TwScrollView;

// The widgets of the talent screen.
class TalentView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn, bookHouseBtn, trainningBtn;  // the latter two: the tabs
    Engine::Ref<Engine::Image> bookHouseBtnImg, penetraliumBtnImg;
    Engine::Ref<Engine::Label> bookHouseBtnTxt, penetraliumBtnTxt;
    // The open tab gets the first, the other tab the second.
    Engine::Ref<Engine::Sprite> selectBtnSprite, unSelectBtnSprite;

    Engine::Ref<TwScrollView> bookHouseTwScrollView;  // the talents, with what they cost
    // Active only along with the talents tab.
    Engine::Ref<Engine::SceneObject> currencyItemUICtrl107Go, currencyItemUICtrl108Go;
    Engine::Ref<GiftUIPopMaskItem> popMaskItem;
    Engine::Ref<TwScrollView> penetraliumTwScrollView;  // the training rooms, with what they cost
    // Active only along with the rooms tab.
    Engine::Ref<Engine::SceneObject> currencyItemUICtrl103Go;

    // Opened by a tap on an idle room; closed by a choice, by closeSelectHeroBtn and at each
    // OnShow.
    Engine::Ref<Engine::SceneObject> selectHero;  // who is to go into the room
    Engine::Ref<Engine::Button> closeSelectHeroBtn;
    Engine::Ref<TwScrollView> heroScrollView;

    // Code that walks the described members sees only those named here, so a new widget has to
    // join the list too.
    BOOST_DESCRIBE_CLASS(TalentView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, bookHouseBtn, trainningBtn, bookHouseBtnImg, penetraliumBtnImg,
                          bookHouseBtnTxt, penetraliumBtnTxt, selectBtnSprite, unSelectBtnSprite, bookHouseTwScrollView,
                          currencyItemUICtrl107Go, currencyItemUICtrl108Go, popMaskItem, penetraliumTwScrollView,
                          currencyItemUICtrl103Go, selectHero, closeSelectHeroBtn, heroScrollView),
                         (), ())
};

}
