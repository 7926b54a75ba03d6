#pragma once

#include "Engine/Device/Http.h"

#include <condition_variable>
#include <map>
#include <mutex>
#include <thread>

namespace Engine {

// The thread that carries all web requests at once.
class HttpWorker {
public:
    struct Job {
        HttpRequest request;
        Http::Completion onDone;
        std::function<bool()> isCancelled;  // none: never
    };

    static HttpWorker& Get();
    void Add(Job job);

private:
    class Transfer;
    HttpWorker();
    ~HttpWorker();
    void Run();
    void TakeJobs();
    void EndTransfers();

    void* multi;  // libcurl's handle of many transfers
    std::map<void*, std::unique_ptr<Transfer>> transfers;
    std::mutex lock;
    std::vector<Job> waiting;
    bool isEnding = false;
    std::thread thread;  // last: it uses all of the above
};

}
