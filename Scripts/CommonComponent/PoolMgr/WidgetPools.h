/*
 * Gives a name to the pool of each kind of widget and fixes the object below which its copies
 * rest. These are aliases only: a pool is built when it is first needed, inside WidgetPool. The
 * parent is part of the type, so one widget class under two parents would have two separate pools,
 * each with its own list of what is out.
 */
#pragma once

#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPool.h"

namespace OrbFramework {
class GlyphGameLabel;
class GlyphLabel;
class SpriteLabel;
}

// Who uses a pool includes the header of its widget too.
namespace Game {

// Declared only, which is enough to name a pool; its functions need the whole class, as they look
// for blueprint, Clear and Event_Over in it.
class FirstLevelTip;
class FloatingText;
class MapEditorGroupItem;
class MergeTip;
class MessageDialogueWindow;
class SecondLevelTip;
class SpriteIconItem;
class SpriteSlider;
class ThirdLevelTip;
class TipFlyUI;
class TipFlyWorld;
class TopTipUICtrl;
class TutorialFingerDrag;

using PoolMgr_FloatingText = WidgetPool<FloatingText, PoolMgr::FloatingCanvas>;
using PoolMgr_GlyphGameLabel = WidgetPool<OrbFramework::GlyphGameLabel, PoolMgr::PoolRoot>;
using PoolMgr_GlyphLabel = WidgetPool<OrbFramework::GlyphLabel, PoolMgr::TipCanvas>;
using PoolMgr_MapEditorGroupItem = WidgetPool<MapEditorGroupItem, PoolMgr::PoolRoot>;
using PoolMgr_MergeTip = WidgetPool<MergeTip, PoolMgr::ObjectCanvas>;
using PoolMgr_MessageDialogueWindow = WidgetPool<MessageDialogueWindow, PoolMgr::TipCanvas>;
using PoolMgr_SpriteIconItem = WidgetPool<SpriteIconItem, PoolMgr::PoolRoot>;
using PoolMgr_SpriteLabel = WidgetPool<OrbFramework::SpriteLabel, PoolMgr::PoolRoot>;
using PoolMgr_SpriteSlider = WidgetPool<SpriteSlider, PoolMgr::ObjectCanvas>;
using PoolMgr_TipFlyUI = WidgetPool<TipFlyUI, PoolMgr::TipCanvas>;
using PoolMgr_TipFlyWorld = WidgetPool<TipFlyWorld, PoolMgr::PoolRoot>;
using PoolMgr_TopTipUICtrl = WidgetPool<TopTipUICtrl, PoolMgr::PoolRoot>;
using PoolMgr_TutorialFingerDrag = WidgetPool<TutorialFingerDrag, PoolMgr::PoolRoot>;

using PoolMgr_FirstLevelTip = WidgetPool<FirstLevelTip, PoolMgr::PoolRoot>;
using PoolMgr_SecondLevelTip = WidgetPool<SecondLevelTip, PoolMgr::PoolRoot>;
using PoolMgr_ThirdLevelTip = WidgetPool<ThirdLevelTip, PoolMgr::PoolRoot>;

}
