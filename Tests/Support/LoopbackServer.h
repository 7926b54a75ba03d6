#pragma once

#include <atomic>
#include <functional>
#include <string>
#include <thread>

// A web server inside the test: `answer` turns each request, as it came over the wire, into the whole response. It
// runs on the server's thread, one request a connection.
class LoopbackServer {
public:
    explicit LoopbackServer(std::function<std::string(const std::string& request)> answer);
    ~LoopbackServer();

    // "http://127.0.0.1:40123" and the path.
    std::string Url(const std::string& path = "/") const;
    // "HTTP/1.1 200 OK" with the body's length and these further headers, each ending in "\r\n".
    static std::string Ok(const std::string& body, const std::string& headers = {});

private:
    void Run() const;
    void Serve(int connection) const;

    std::function<std::string(const std::string&)> answer;
    int port = 0;
    int listener;
    std::thread thread;
};
