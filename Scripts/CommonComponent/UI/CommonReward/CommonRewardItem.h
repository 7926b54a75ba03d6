#pragma once

#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <boost/describe/enum.hpp>
#include <functional>

namespace Engine {
class Image;
class Label;
}

namespace Game {

// Of the frame's picture.
enum class QualityBoxSize { QualityBox_55 = 55, QualityBox_60 = 60, QualityBox_75 = 75 };
BOOST_DESCRIBE_ENUM(QualityBoxSize, QualityBox_55, QualityBox_60, QualityBox_75)

// Of the whole item.
enum class CommonRewardSize { Small = 92, Medium = 97, Large = 112, Huge = 154 };

// A reward in the frame of its quality, with its amount. There is a template for each size: CommonRewardItem_92 ...
class CommonRewardItem : public Engine::Component {
public:
    using Article = OrbFramework::Article;

    const Article& CurrentArticle() const { return currentArticle; }
    void RefreshRewardItem(int id, int64_t count) { RefreshRewardItem({id, count}); }
    void RefreshRewardItem(const Article& article);
    static int GetRewardGrade(int id);
    // The template's name; empty for any other size.
    static std::string GetCommonRewardItemBlueprintName(QualityBoxSize size);
    // The template itself, once its package is open.
    static void GetCommonRewardItemBlueprintAsync(CommonRewardSize size,
                                                  std::function<void(Engine::SceneObject*)> callback);

private:
    QualityBoxSize qualityBoxSize = QualityBoxSize::QualityBox_55;
    Engine::Ref<Engine::Image> bgImage, heroIcon, icon;
    Engine::Ref<Engine::SceneObject> safeFrame;  // room for what is no hero
    Engine::Ref<Engine::Label> countText;
    BOOST_DESCRIBE_CLASS(CommonRewardItem, (Engine::Component), (), (),
                         (qualityBoxSize, bgImage, heroIcon, icon, safeFrame, countText))
    Article currentArticle;
};

}
