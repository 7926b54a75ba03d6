#pragma once

#include <cstdint>
#include <memory>
#include <memory_resource>
#include <mutex>
#include <unordered_map>

namespace OrbFramework {

struct InteractiveData;

// Exchanges that wait, by number. Safe from all threads.
class ExchangeTable {
public:
    // An older entry stays. Gives whether the exchange was added.
    bool Add(int64_t key, std::shared_ptr<InteractiveData> data);
    std::shared_ptr<InteractiveData> Find(int64_t key) const;
    bool Contains(int64_t key) const { return Find(key) != nullptr; }
    bool ContainsCommand(int32_t sendCMD) const;
    bool Remove(int64_t key);
    void Clear();
    size_t Size() const;

private:
    mutable std::mutex lock;
    std::pmr::unsynchronized_pool_resource memory;  // an exchange costs no allocation here
    std::pmr::unordered_map<int64_t, std::shared_ptr<InteractiveData>> entries{&memory};
};

}
