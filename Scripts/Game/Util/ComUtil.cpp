/*
 * Gathers small services for screens: lookups by id, the price of a waiting time, dialogs, visual
 * effects and conversions between canvas and world. The dialog functions all pass through
 * ShowInTurn, which wraps opening and filling a dialog in one closure and hands it to
 * MessageQueue, so a dialog may be built long after the call that asked for it. Most helpers keep
 * nothing between calls; ShakeObject is the exception, as it remembers the running shake.
 */
#include "Scripts/Game/Util/ComUtil.h"

#include "Engine/Animation/ParticleSystem.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Input/Input.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/EquipmentRows.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIComponent/MessageQueue.h"
#include "OrbFramework/Module/UIComponent/PopupWindowsUI_Small.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/Text.h"
#include "Scripts/CommonComponent/AnimMgr/RewardTargets.h"
#include "Scripts/CommonComponent/UI/PopupWindowUI_TwoButtonAndIconTip.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/ThirdParty/ThirdPartyAvatarMgr.h"

#include <algorithm>
#include <cmath>
#include <gameNetworkData.pb.h>
#include <stdexcept>

using namespace OrbFramework;
using Engine::Material;
using Engine::SceneObject;
using Engine::Vector2;
using Engine::Vector3;

namespace Game {

// ---- ids and prices ----

bool ComUtil::IsHero(int id) { return TableDataMgr::GetSingle<HeroTableData>(id); }

bool ComUtil::IsSupplies(int id) { return gameNetworkData::VariableType_IsValid(id); }

// A row in either table is enough.
bool ComUtil::isEquipment(int itemId) {
    return TableDataMgr::GetSingle<EquipmentTableData>(itemId) ||
           TableDataMgr::GetSingle<SpecialOutputTableData>(itemId);
}

bool ComUtil::AreSuppliesSufficient(int id, int64_t cost) { return GameLink::GetPlayerAttribute(id) >= cost; }

// The first constant is the number of seconds per diamond, the second an exponent in
// ten-thousandths that is applied to the minutes. With 60 and 1000, 600 seconds give 10 * 10^-0.1,
// about 7.94, which is rounded up to 8.
int ComUtil::GetDiamondCountByTime(float seconds) {
    const auto* unit = TableDataMgr::GetSingle<ConstValueTableData>(1002);
    const auto* discount = TableDataMgr::GetSingle<ConstValueTableData>(1003);
    // A unit of 0 would divide by zero, and 0 seconds would raise 0 to a negative power. These
    // cases cost nothing, and so does a missing row.
    if (!unit || !discount || unit->value == 0 || seconds <= 0) return 0;
    float price = seconds / static_cast<float>(unit->value) *
                  std::pow(seconds / 60, -static_cast<float>(discount->value) / 10000);
    return Engine::Saturate<int>(std::ceil(price));
}

// ---- rewards and items ----

// However much a server gives, amounts are cut so that they can still be added up.
GetRewardData ComUtil::GetRewardCommon(const gameNetworkData::GetRewardsSucceedData& data) {
    // 2^50 is about 1.1e15, so some 8000 amounts at the limit still add up within int64_t.
    constexpr int64_t most = int64_t{1} << 50;
    GetRewardData reward;
    for (const auto& item : data.addres())
        reward.rewardList.push_back({static_cast<int>(item.id()), std::clamp<int64_t>(item.count(), -most, most)});
    // Widened to 64 bits before the extra piece is added, so that the sum can't overflow an int.
    // Ten pieces with a new hero count as 11.
    for (const auto& pieces : data.heropieces())
        reward.rewardList.push_back({pieces.cardid(), int64_t{pieces.piecesnum()} + (pieces.isnewherro() ? 1 : 0)});
    return reward;
}

// ---- dialogs ----

using Dialog = PopupWindowsUI_Small;
using IconDialog = PopupWindowUI_TwoButtonAndIconTip;

// The queue may call the closure after the caller has returned, so fill is copied into it. The
// result can be null, either because the dialog still waits or because it couldn't be opened;
// callers have to check it. The cast relies on Add handing back what this closure returned.
template <class View>
static View* ShowInTurn(std::function<void(View&)> fill, MessageTurn turn = MessageTurn::Last) {
    auto show = [fill] {
        auto* dialog = UIMgr::ShowUI<View>();
        if (dialog) fill(*dialog);
        return dialog;
    };
    return static_cast<View*>(MessageQueue::Add(show, turn));
}

Dialog* ComUtil::ShowDialog_OneButton(std::string title, std::string describe, std::string button, Action callback,
                                      MessageTurn turn) {
    // Captured by value, since the parameters are gone by the time a waiting dialog is filled.
    return ShowInTurn<Dialog>([=](Dialog& dialog) { dialog.RefreshUI_OneButton(title, describe, button, callback); },
                              turn);
}

Dialog* ComUtil::ShowDialog_OneButton_CloseButton(std::string title, std::string describe, std::string button,
                                                  Action callback) {
    // The final true is what sets this call apart from the one in ShowDialog_OneButton.
    return ShowInTurn<Dialog>(
        [=](Dialog& dialog) { dialog.RefreshUI_OneButton(title, describe, button, callback, true); });
}

Dialog* ComUtil::ShowDialog_TwoButton(std::string title, std::string describe, std::string confirm, std::string cancel,
                                      Action onConfirm, Action onCancel) {
    // RefreshUI_TwoButton takes each button's text next to its callback, while this function takes
    // both texts first. Keep the order in mind when adding a parameter.
    return ShowInTurn<Dialog>(
        [=](Dialog& dialog) { dialog.RefreshUI_TwoButton(title, describe, confirm, onConfirm, cancel, onCancel); });
}

Dialog* ComUtil::ShowDialog_TwoButton_CloseButton(std::string title, std::string describe, std::string confirm,
                                                  std::string cancel, Action onConfirm, Action onCancel) {
    return ShowInTurn<Dialog>([=](Dialog& dialog) {
        dialog.RefreshUI_TwoButton(title, describe, confirm, onConfirm, cancel, onCancel, true);
    });
}

IconDialog* ComUtil::ShowDialog_TwoButton_Icon_CloseButton(std::string title, std::string describe, Article resource,
                                                           std::string confirm, std::string cancel, Action onConfirm,
                                                           Action onCancel) {
    return ShowInTurn<IconDialog>([=](IconDialog& dialog) {
        dialog.RefreshUI(title, describe, resource, confirm, onConfirm, cancel, onCancel, true);
    });
}

IconDialog* ComUtil::ShowDialog_OneButton_Icon_CloseButton(std::string title, std::string describe, Article resource,
                                                           std::string confirm, Action onConfirm) {
    return ShowInTurn<IconDialog>(
        [=](IconDialog& dialog) { dialog.RefreshUI_OneButton(title, describe, resource, confirm, onConfirm, true); });
}

// One name for the check, the showing and the hiding, which must all mean the same UI.
constexpr std::string_view linkServerUI = "LinkServerUI";

void ComUtil::ShowLinkServerUI(LinkServerType type) {
    if (!UIMgr::IsOpen(linkServerUI)) UIMgr::ShowUI(linkServerUI, {type});
}

// Calls aren't counted: a single hide ends the cover, however many requests asked for it.
void ComUtil::HideLinkServerUI() {
    if (UIMgr::IsOpen(linkServerUI)) UIMgr::HideUI(linkServerUI);
}

// ---- looks ----

void ComUtil::ShowAvatar(Engine::Image& image, const std::string& avatarUrl, ThirdPartyAvatarMgr::Callback callback) {
    // Set before the request: the other way round, a callback that runs at once would have its
    // picture replaced by the blank one. The image isn't passed on, so the callback has to put the
    // portrait in place itself.
    image.SetSprite(SpriteAtlasMgr::LoadSprite("icon_avatar", "Common"));
    ThirdPartyAvatarMgr::GetThirdPartyAvatar(avatarUrl, std::move(callback));
}

Material* ComUtil::GrayMaterial_Sprite() { return ResMgr::Load<Material>("GrayMaterial_Sprite"); }
Material* ComUtil::GrayMaterial_Image() { return ResMgr::Load<Material>("GrayMaterial_Image"); }
Material* ComUtil::Sprite_ShiftHSL() { return ResMgr::Load<Material>("Sprite_ShiftHSL"); }
Material* ComUtil::GetItemSpriteShiftHSLMaterial() { return ResMgr::Load<Material>("Sprite_ShiftHSLMaterialHandBook"); }

void ComUtil::ShakeObject(SceneObject& object) {
    // Shared by all objects, so a shake of one also ends the shake of another.
    static Engine::Sequence sequence;
    sequence.Kill();
    // Ends the object's other tweens too. The scale then goes back to 1, because a shake that was
    // cut short would otherwise leave the object squeezed.
    Engine::Tweens::KillAll(object);
    object.transform.SetLocalScale({1, 1, 1});
    auto scale = [&object](float size, float seconds) {
        return Engine::ScaleTo(object, size, seconds).SetEase(Engine::Ease::Linear);
    };
    sequence = Engine::Sequence(&object);
    // Shrinks to 88 %, overshoots to 115 % and settles at full size, 0.13 seconds in all.
    sequence.Append(scale(.88f, .05f)).Append(scale(1.15f, .03f)).Append(scale(1, .05f));
}

void ComUtil::ShakeBag() {
    if (SceneObject* bag = RewardTargets::Find(gameNetworkData::Meat)) ShakeObject(*bag);
}

void ComUtil::ChangeParticleSystem(SceneObject& object, Text layerName, int order) {
    for (auto* particles : object.GetAllInChildren<Engine::ParticleSystem>()) particles->SetSorting(layerName, order);
}

// ---- places ----

Vector2 ComUtil::WorldToCanvasPosition(const Engine::Transform& canvas, const Engine::Camera& camera,
                                       Vector3 position) {
    // Viewport coordinates run from 0 to 1, so taking off the pivot and multiplying by the size
    // gives canvas units. On a canvas of 1000 by 2000 with its pivot at (0.5, 0.5), viewport
    // (0.75, 0.5) becomes (250, 0).
    return (camera.WorldToViewport(position) - canvas.Pivot()) * canvas.SizeDelta();
}

Vector3 ComUtil::CanvasToWorldPosition(const Engine::Transform& canvas, const Engine::Camera& camera,
                                       Vector2 anchoredPosition) {
    Vector2 size = canvas.SizeDelta();
    // Either size is a divisor below, so a canvas without an extent gives the origin.
    if (size.x == 0 || size.y == 0) return {};
    // Undoes the step in WorldToCanvasPosition: (250, 0) on the same 1000 by 2000 canvas is
    // viewport (0.75, 0.5) again. It is then multiplied by the screen's size, because
    // ScreenToWorld takes screen coordinates.
    Vector2 viewport{anchoredPosition.x / size.x + canvas.Pivot().x, anchoredPosition.y / size.y + canvas.Pivot().y};
    return camera.ScreenToWorld(viewport * Engine::Screen::Size());
}

// Brackets are dropped wherever they stand, and parts after the third are ignored, so "1,2,3" and
// "(1, 2, 3, 4)" give the same vector. A missing part is treated like one that isn't a number.
Vector3 ComUtil::StringToVector3(Text text) {
    std::string numbers(text);
    std::erase_if(numbers, [](char c) { return c == '(' || c == ')'; });
    auto parts = Split(numbers, ',');
    float values[3];
    for (size_t i = 0; i < 3; i++) {
        auto value = i < parts.size() ? ParseNumber<float>(Trim(parts[i])) : std::nullopt;
        if (!value) throw std::invalid_argument("not three numbers: " + std::string(text));
        values[i] = *value;
    }
    return {values[0], values[1], values[2]};
}

// Takes the pointer from the screen to the world and on into the rectangle's own space, where it
// can be compared with GetRect. Without a UI camera nothing is hit.
bool ComUtil::JudgeClickTheSpecifiedPosition(const Engine::Transform& rectangle) {
    const Engine::Camera* camera = UIMgr::UICamera();
    if (!camera) return false;
    Vector3 pointer = camera->ScreenToWorld(Engine::Input::Pointer().position);
    return rectangle.GetRect().Contains(rectangle.ToLocal({pointer.x, pointer.y}));
}

// An empty span gives false. The pointers must not be null, as they are dereferenced unchecked.
bool ComUtil::JudgeClickTheSpecifiedPosition(std::span<const Engine::Transform* const> rectangles) {
    return std::ranges::any_of(rectangles, [](const auto* each) { return JudgeClickTheSpecifiedPosition(*each); });
}

}
