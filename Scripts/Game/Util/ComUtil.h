#pragma once

#include "Engine/Core/Ref.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Util/ComText.h"

#include <functional>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {
class Camera;
class Image;
class Material;
class SceneObject;
class Sprite;
class Transform;
}
namespace OrbFramework {
class PopupWindowsUI_Small;
enum class MessageTurn;
}
namespace gameNetworkData {
class GetRewardsSucceedData;
}

namespace Game {

class PopupWindowUI_TwoButtonAndIconTip;

// What a reward has brought, for the popup that shows it.
struct GetRewardData {
    std::vector<OrbFramework::Article> rewardList;  // empty: nothing was granted
};

// What the "please wait" cover is for.
enum class LinkServerType { Interacting, Shopping, EmptyBlock };

// Small services that nearly every screen needs: what an id stands for, whether the player can pay, the common dialogs,
// and, from ComText, texts of durations and amounts.
class ComUtil : public OrbFramework::ComText {
public:
    using Action = std::function<void()>;
    using Article = OrbFramework::Article;
    using Text = std::string_view;

    // ---- ids and prices ----

    static bool IsHeroId(int id) { return id > 5000 && id < 6000; }
    // The resource that stands for a hero's quality.
    static int HeroId2SupplyId(int id) { return id % 5000 / 100 + 500; }
    static bool IsHero(int id);
    // Whether it is an attribute of the player, a VariableType.
    static bool IsSupplies(int id);
    static bool isEquipment(int itemId);
    static bool AreSuppliesSufficient(int id, int64_t cost);
    static bool AreSuppliesSufficient(const Article& cost) { return AreSuppliesSufficient(cost.id, cost.count); }
    static bool IsSatisfyConsumption(int itemId, int64_t count) { return AreSuppliesSufficient(itemId, count); }
    // Diamonds that skip a waiting time.
    static int GetDiamondCountByTime(float seconds);

    // ---- rewards and items ----

    // What the game server has granted, as a list; a new hero counts as one more piece.
    static GetRewardData GetRewardCommon(const gameNetworkData::GetRewardsSucceedData& data);
    // What a tap on an item's slot opens: the hero, where to get the item, or what it is. The callback is what its
    // source "buy" does; without one it is sold at once.
    static void SetBaseItemClickShow(int itemId, int quality, Action callback = {});

    // ---- messages ----

    // One at a time: each gives its dialog, or none while it waits for the answers to those before.
    static OrbFramework::PopupWindowsUI_Small* ShowDialog_OneButton(std::string title, std::string describe,
                                                                    std::string button, Action callback,
                                                                    OrbFramework::MessageTurn turn = {});
    static OrbFramework::PopupWindowsUI_Small* ShowDialog_OneButton_CloseButton(std::string title, std::string describe,
                                                                                std::string button, Action callback);
    static OrbFramework::PopupWindowsUI_Small* ShowDialog_TwoButton(std::string title, std::string describe,
                                                                    std::string confirm, std::string cancel,
                                                                    Action onConfirm, Action onCancel);
    static OrbFramework::PopupWindowsUI_Small* ShowDialog_TwoButton_CloseButton(std::string title, std::string describe,
                                                                                std::string confirm, std::string cancel,
                                                                                Action onConfirm, Action onCancel);
    // With the picture of a price.
    static PopupWindowUI_TwoButtonAndIconTip*
    ShowDialog_TwoButton_Icon_CloseButton(std::string title, std::string describe, Article resource,
                                          std::string confirm, std::string cancel, Action onConfirm, Action onCancel);
    static PopupWindowUI_TwoButtonAndIconTip*
    ShowDialog_OneButton_Icon_CloseButton(std::string title, std::string describe, Article resource,
                                          std::string confirm, Action onConfirm);

    // Keeps the player from tapping while a server works. The first one stays until it is hidden.
    static void ShowLinkServerUI(LinkServerType type);
    static void ShowLinkShopUI() { ShowLinkServerUI(LinkServerType::Shopping); }
    static void HideLinkServerUI();

    // ---- looks ----

    // A blank portrait, and the account's own for the callback once it is there: see ThirdPartyAvatarMgr.
    static void ShowAvatar(Engine::Image& image, const std::string& avatarUrl,
                           std::function<void(const std::string&, std::shared_ptr<Engine::Sprite>)> callback);
    static Engine::Material* GrayMaterial_Sprite();
    static Engine::Material* GrayMaterial_Image();
    static Engine::Material* Sprite_ShiftHSL();
    static Engine::Material* GetItemSpriteShiftHSLMaterial();
    // A short squeeze; one at a time, the one before stops where it is.
    static void ShakeObject(Engine::SceneObject& object);
    // What meat, wood and stone fly to, if the screen has such a button.
    static void ShakeBag();
    // Effects on the object and below it.
    static void ChangeParticleSystem(Engine::SceneObject& object, Text layerName, int order);

    static inline const Engine::Vector3 startPos{-10000, -10000,
                                                 -1};  // of rewards that come from nowhere on the screen
    static constexpr Engine::Color tipColorNotOn{.9137255f, .8862745f, .84313726f};
    static constexpr Engine::Color tipColorIsOn{.9843137f, .9764706f, .96862745f};
    static constexpr Engine::Color ColorA{1, 1, 1, 0};
    static constexpr Engine::Color InsufficientSuppliesColor{0xE3 / 255.f, 0x57 / 255.f, 0x4D / 255.f};
    static constexpr Text ResortOutEffect = "ResortOut", EatEffect = "EatEffect", BombEatEffect = "BombEatEffect";
    static constexpr Text NoText = "noText", NullText = "";
    static constexpr float FT = .03333f;                                 // seconds
    static constexpr int64_t CHAT_REPEAT_MSG_CHECK_RANGE = 30 * 60'000;  // milliseconds

    // ---- places ----

    // From the canvas's pivot, in its units.
    static Engine::Vector2 WorldToCanvasPosition(const Engine::Transform& canvas, const Engine::Camera& camera,
                                                 Engine::Vector3 position);
    static Engine::Vector3 CanvasToWorldPosition(const Engine::Transform& canvas, const Engine::Camera& camera,
                                                 Engine::Vector2 anchoredPosition);
    // Cells further up and to the right lie further back.
    static float GetZPostion(int x, int y, float baseZ) { return static_cast<float>(x + y) * .001f + baseZ; }
    // "(1, 2.5, 3)"; throws when it isn't one.
    static Engine::Vector3 StringToVector3(Text text);
    // Whether the pointer is over the rectangle, or over any of several.
    static bool JudgeClickTheSpecifiedPosition(const Engine::Transform& rectangle);
    static bool JudgeClickTheSpecifiedPosition(std::span<const Engine::Transform* const> rectangles);
    // Whether the player is at home, or on an adventure: a server takes some requests only from there.
    static bool CanSendToServerForBaseCamp();
    static bool CanSendToServerForDefensive();
};

}
