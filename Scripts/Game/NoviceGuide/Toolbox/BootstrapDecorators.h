#pragma once

#include <functional>
#include <utility>
#include <vector>

namespace Game {

// Stands before a bootstrap, which shows where a task is done, and decides what it is told.
class BootstrapDecorator {
public:
    using Function = std::function<void(const std::vector<int>& param)>;

    explicit BootstrapDecorator(Function target) : TargetBootstrap(std::move(target)) {}
    virtual ~BootstrapDecorator() = default;
    virtual void Bootstrap(const std::vector<int>& param) const = 0;

protected:
    Function TargetBootstrap;
};

class NoneParamDecorator : public BootstrapDecorator {
public:
    using BootstrapDecorator::BootstrapDecorator;
    void Bootstrap(const std::vector<int>&) const override { TargetBootstrap({}); }
};

// Tells the first parameter alone.
class SingleParam : public BootstrapDecorator {
public:
    using BootstrapDecorator::BootstrapDecorator;
    void Bootstrap(const std::vector<int>& param) const override { TargetBootstrap({param.at(0)}); }
};

// Keeps the bootstrap from showing anything.
class TaskFinishConditionDecorator : public BootstrapDecorator {
public:
    using BootstrapDecorator::BootstrapDecorator;
    void Bootstrap(const std::vector<int>&) const override {}
};

}
