/*
 * Passes the game's calls to the installed host and the host's messages to scene objects. A call
 * is answered at once on the caller's thread; a message waits in the locked mailbox until
 * DeliverMessages hands out the lot in the order of sending.
 */
#include "Engine/Device/NativeHost.h"

#include "Engine/Core/Log.h"
#include "Engine/Scene/Scene.h"

#include <mutex>
#include <vector>

namespace Engine {

namespace {

struct Message {
    std::string object, method, text;
};

struct Mailbox {
    std::mutex lock;
    std::vector<Message> messages;
};

Mailbox& GetMailbox() {
    static Mailbox& mailbox = *new Mailbox;  // the host's threads may outlive the program's statics
    return mailbox;
}

std::unique_ptr<NativeHost>& Installed() {
    static std::unique_ptr<NativeHost> host;
    return host;
}

void Deliver(const Message& message) {
    SceneObject* object = Scene::Find(message.object);
    if (!object) return Log::Warning("nobody is there for the host's message " + message.object + "." + message.method);
    // A copy, since a listener may add or remove components while the loop runs.
    for (Component* component : std::vector(object->Components()))
        if (auto* listener = dynamic_cast<NativeListener*>(component))
            Guarded(message.method, [&] { listener->OnNativeMessage(message.method, message.text); });
}

}

void NativeHost::Install(std::unique_ptr<NativeHost> host) { Installed() = std::move(host); }

NativeHost::Value NativeHost::CallWith(std::string_view method, std::span<const Value> arguments) {
    if (Installed()) return Installed()->Answer(method, arguments);
    Log::Warning("no host answers the call " + std::string(method));
    // Counts as no answer: CallText makes an empty text of it, CallBool false.
    return {};
}

void NativeHost::Send(std::string_view object, std::string_view method, std::string_view text) {
    std::scoped_lock guard(GetMailbox().lock);
    GetMailbox().messages.push_back({std::string(object), std::string(method), std::string(text)});
}

void NativeHost::DeliverMessages() {
    std::vector<Message> messages;
    {
        std::scoped_lock guard(GetMailbox().lock);
        // Listeners run without the lock, so they may Send without a deadlock; such a message
        // waits for the next delivery.
        messages.swap(GetMailbox().messages);
    }
    for (const Message& message : messages) Deliver(message);
}

}
