/*
 * Builds the screen that explains a failed start from a template and hands over to the window,
 * which plays until a button, or closing the window, asks for an end.
 */
#include "App/StartProblem.h"

#include "App/Window.h"
#include "Engine/Device/App.h"
#include "Engine/Run/Content.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"

#include <cstdio>

using namespace Engine;

namespace Game {

void ShowStartProblem(Window& window, const std::string& problem, bool canTryAgain) {
    std::fprintf(stderr, "%s\n", problem.c_str());
    OpenContent();  // the start may not have come so far
    const SceneObject& screen = *Scene::Instantiate(Assets::Load<Template>("StartProblem")->Root());
    screen.FindDescendant("problem")->Get<Label>()->SetText(problem);
    SceneObject& retry = *screen.FindDescendant("retryButton");
    retry.SetActive(canTryAgain);
    // Both buttons just request an ending; Play notices it and returns.
    retry.Get<Button>()->Event_Clicked.Add(&App::Restart);
    screen.FindDescendant("closeButton")->Get<Button>()->Event_Clicked.Add(&App::Quit);
    window.Play();
}

}
