#pragma once

#include <algorithm>
#include <functional>
#include <stdexcept>
#include <vector>

namespace Game {

// Gives the least of its items first. `Less` compares two of them.
template <class T, class Less = std::less<T>>
class MinHeap {
public:
    explicit MinHeap(size_t capacity = 0) { _data.reserve(capacity); }

    void Enqueue(T item) {
        _data.push_back(std::move(item));
        std::push_heap(_data.begin(), _data.end(), isLater);
    }
    T Dequeue() {
        Peek();
        std::pop_heap(_data.begin(), _data.end(), isLater);
        T least = std::move(_data.back());
        _data.pop_back();
        return least;
    }
    const T& Peek() const {
        if (_data.empty()) throw std::logic_error("Heap Empty");
        return _data.front();
    }
    size_t Count() const { return _data.size(); }
    void Clear() { _data.clear(); }
    // The children of i lie at 2i + 1 and 2i + 2.
    const std::vector<T>& ToList() const { return _data; }

private:
    static constexpr auto isLater = [](const T& a, const T& b) { return Less()(b, a); };
    std::vector<T> _data;
};

}
