/*
 * Gives a view its place among the others and its dark backdrop. Neighbours and hiding go through
 * UIMgr; the mask is made at the first ShowMask and reused after that.
 */
#include "OrbFramework/Module/UIMgr/UIBase.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

using namespace Engine;

namespace OrbFramework {

const std::string& UIBase::ObjectName() const { return Owner().Name(); }

Canvas* UIBase::UICanvas() const { return Owner().Get<Canvas>(); }

UIBase* UIBase::PreviousUI() const { return UIMgr::Neighbour(*this, -1); }

UIBase* UIBase::NextUI() const { return UIMgr::Neighbour(*this, 1); }

void UIBase::HideThisUI() { UIMgr::HideUI(*this); }

void UIBase::HideThen(std::function<void()> action) {
    // Hiding comes first: the other way round, a dialog that the action shows again would be
    // closed at once.
    UIMgr::HideUI(*this);
    if (action) action();
}

std::pair<std::string, int> UIBase::GetSortingLayer() const {
    return {UICanvas()->SortingLayer(), UICanvas()->SortingOrder()};
}

void UIBase::ShowMask() {
    if (!mask) {
        mask = Scene::Create("Mask", &Owner());
        mask->SetSiblingIndex(0);
        mask->SetLayer(Owner().Layer());
        mask->transform.SetAnchors({0, 0}, {1, 1});
        mask->transform.SetOffsets({}, {});
        mask->Add<Image>()->SetColor({0, 0, 0, .6f});
    }
    auto [layer, order] = GetSortingLayer();
    // Set at each call, as every show changes the view's order: a view at 1200 gets its mask at
    // 1198.
    mask->GetOrAdd<Canvas>()->SetSorting(layer, order - 2);
    mask->SetActive(true);
}

void UIBase::HideMask() {
    if (mask) mask->SetActive(false);
}

}
