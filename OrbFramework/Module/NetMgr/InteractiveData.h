#pragma once

#include "OrbFramework/Module/KvStore/KvStoreBase.h"
#include "Protocol/Encoding.h"

#include <any>
#include <boost/describe/class.hpp>
#include <functional>
#include <memory>

namespace OrbFramework {

struct InteractiveData;
// Runs on the main thread.
using ServerCallback = std::function<void(InteractiveData&)>;

// One exchange with the game server: a request and its reply, or a push. Callbacks read the reply from it:
//     if (data.successful) auto time = Protocol::Decode<client::ServerTimeResponse>(data.responseBytes);
struct InteractiveData : KvStoreBase {
    int32_t flow = 0;  // pairs a reply with its request
    int32_t sendCMD = 0;
    std::string sendBytes;
    std::string messageName;  // empty: a request without a message
    int32_t responseCMD = 0;
    int32_t responseCode = 0;  // an ErrorStatus
    std::string responseBytes;
    bool successful = false;  // the code is 0. A callback that sets it keeps the connection in spite of the code
    std::string tag;          // for the log; empty: what the command means

    std::shared_ptr<const Protocol::Record> sendData;  // only after a load from the database
    std::shared_ptr<Protocol::Record> responseData;    // set by whoever parses the reply; the log shows it
    ServerCallback callback;
    std::any paraml;          // the sender's own
    bool isAnswered = false;  // a second reply to the same request is none

    static std::shared_ptr<InteractiveData> GetInteractiveData(int32_t flow, int32_t cmd,
                                                               const Protocol::Record* message,
                                                               ServerCallback callback = {}, std::any paraml = {},
                                                               std::string_view tag = {});
    void SetMessage(const Protocol::Record* message);

    virtual void TriggerCallback();
    // For exchanges that know the type of their reply; throws when the bytes aren't one.
    virtual void ParseFrom(const std::string& /*bytes*/) {}
    // As JSON, without secrets.
    std::string GetSendDataContent() const;
    std::string GetResponseDataContent() const;
    std::string GetResponseBytesContent() const { return responseBytes.empty() ? "空" : responseBytes; }
    const std::string& Tag() const;
    // As new; the key in the database stays.
    void Clear();

    // Throws when the stored message isn't one of the protocol's.
    void LoadUnsuppoertedTypesField() override;
};
BOOST_DESCRIBE_STRUCT(InteractiveData, (),
                      (flow, sendCMD, sendBytes, messageName, responseCMD, responseCode, responseBytes, successful,
                       tag))

template <class Reply>
struct TypedInteractiveData;
template <class Reply>
using TypedServerCallback = std::function<void(TypedInteractiveData<Reply>&)>;

// An exchange that parses its reply itself.
template <class Reply>
struct TypedInteractiveData : InteractiveData {
    explicit TypedInteractiveData(TypedServerCallback<Reply> callback) : typedCallback(std::move(callback)) {}
    void TriggerCallback() override {
        if (typedCallback) typedCallback(*this);
    }
    void ParseFrom(const std::string& bytes) override {
        responseData = std::make_shared<Reply>(Protocol::Decode<Reply>(bytes));
    }
    // None after a failure.
    const Reply* Response() const { return static_cast<const Reply*>(responseData.get()); }

    TypedServerCallback<Reply> typedCallback;
};

}
