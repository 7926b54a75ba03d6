#include "Scripts/Game/NewBattle/GameModelMgr.h"

#include "Engine/Run/Time.h"
#include "OrbFramework/Util/Format.h"

#include <stdexcept>

namespace Game {

void GameModelMgr::StartGame(GameModel model, int) {
    Engine::Time::SetScale(1);
    if (curModel == model) return;
    if (curModel) EndGame(*curModel);
    curModel = model;
}

void GameModelMgr::EndGame(GameModel model) {
    Engine::Time::SetScale(1);
    if (curModel != model)
        throw std::logic_error(OrbFramework::Format("尝试停止非进行的游戏模式,当前模式{0},关闭模式{1}",
                                                    curModel ? OrbFramework::ToText(*curModel) : "", model));
    curModel = std::nullopt;
}

}
