// What the scene itself costs: stepping, creating and copying objects.
#include "Engine/Run/Frame.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"

#include <benchmark/benchmark.h>
#include <fmt/format.h>

using namespace Engine;

namespace {

// Shared by the scene benchmarks and their bare counterparts; their times can be compared only
// while both use the same number.
constexpr int manyObjects = 10'000;

// The smallest component that still does something in a step, so StepObjects measures the way to
// it rather than its own work.
class Counter : public Component {
public:
    void OnStep() override { count++; }

private:
    int count = 0;
    BOOST_DESCRIBE_CLASS(Counter, (Component), (), (), (count))
};
REGISTER_COMPONENT(Counter)

void CreateCounters(SceneObject& parent) {
    for (int i = 0; i < manyObjects; i++) Scene::Create("object", &parent)->Add<Counter>();
}

// At most three times StepBare.
void StepObjects(benchmark::State& state) {
    SceneObject* parent = Scene::Create("parent");
    CreateCounters(*parent);
    // One frame outside the timing, so that whatever the first frame does for new objects isn't
    // counted.
    Frame::Run(0);
    for (auto _ : state) Frame::Run(0);
    // The scene is shared by all benchmarks in the process; objects left here would be stepped in
    // the next one's frames too.
    Scene::DestroyNow(parent);
    Frame::Run(0);
}
BENCHMARK(StepObjects)->Unit(benchmark::kMicrosecond);

struct Callable {
    virtual ~Callable() = default;
    virtual void Call() { count++; }
    int count = 0;
};

// A second kind, so that the compiler can't guess which one is called.
struct OtherCallable : Callable {
    void Call() override { count--; }
};

void StepBare(benchmark::State& state) {
    std::vector<std::unique_ptr<Callable>> objects;
    // Only index 0 gets the other kind. The remaining 9,999 calls go to the same function, which
    // keeps the branch easy to predict and the yardstick strict.
    for (int i = 0; i < manyObjects; i++)
        objects.push_back(i > 0 ? std::make_unique<Callable>() : std::make_unique<OtherCallable>());
    for (auto _ : state) {
        for (const auto& object : objects) object->Call();
        // Makes the compiler treat the counts as read, so it can't merge or drop the rounds.
        benchmark::ClobberMemory();
    }
}
BENCHMARK(StepBare)->Unit(benchmark::kMicrosecond);

// At most 10 ms.
void CreateObjects(benchmark::State& state) {
    for (auto _ : state) {
        SceneObject* parent = Scene::Create("parent");
        CreateCounters(*parent);
        // Taking the objects down is left out of the time; only creation is measured.
        state.PauseTiming();
        Scene::DestroyNow(parent);
        Frame::Run(0);
        state.ResumeTiming();
    }
}
BENCHMARK(CreateObjects)->Unit(benchmark::kMillisecond);

// The yardstick for CreateObjects: a name and one separately allocated part for each object.
// Unlike there, freeing them falls within the measured time, because the vector dies at the end of
// each round.
void CreateBare(benchmark::State& state) {
    struct Named {
        std::string name;
        std::unique_ptr<int> component = std::make_unique<int>();
    };
    for (auto _ : state) {
        std::vector<std::unique_ptr<Named>> objects;
        for (int i = 0; i < manyObjects; i++) objects.push_back(std::make_unique<Named>(Named{"object"}));
        benchmark::DoNotOptimize(objects);
    }
}
BENCHMARK(CreateBare)->Unit(benchmark::kMillisecond);

// A hundred objects as a view has them; at most 0.2 ms.
void InstantiateTemplate(benchmark::State& state) {
    // Each of the 33 rows is an object with two children, so 99 objects, and the list around them
    // makes a hundred.
    std::string rows;
    // Doubled braces come out of fmt as single ones. A comma goes before each row but the first,
    // since JSON allows none at the end.
    for (int i = 0; i < 33; i++)
        rows += fmt::format(R"({}{{"name": "row_{}", "Image": {{}}, "children": [
            {{"name": "label", "Label": {{"text": "灯"}}}}, {{"name": "button", "Image": {{}}, "Button": {{}}}}]}})",
                            i ? "," : "", i);
    // Parsed once, outside the loop: only the copying is measured.
    auto list = Template::Parse(fmt::format(R"({{"name": "list", "children": [{}]}})", rows), "InstantiateTemplate");
    for (auto _ : state) {
        SceneObject* copy = Scene::Instantiate(list->Root());
        state.PauseTiming();
        Scene::DestroyNow(copy);
        Frame::Run(0);
        state.ResumeTiming();
    }
}
BENCHMARK(InstantiateTemplate)->Unit(benchmark::kMicrosecond);

// Parses the text to JSON and no further: no template or scene object is made. The time includes
// freeing the parsed value.
void ParseTemplateText(benchmark::State& state) {
    std::string rows;
    for (int i = 0; i < 100; i++) rows += fmt::format(R"({}{{"name": "row_{}", "Image": {{}}}})", i ? "," : "", i);
    std::string text = fmt::format(R"({{"name": "list", "children": [{}]}})", rows);
    for (auto _ : state) benchmark::DoNotOptimize(boost::json::parse(text));
}
BENCHMARK(ParseTemplateText)->Unit(benchmark::kMicrosecond);

}
