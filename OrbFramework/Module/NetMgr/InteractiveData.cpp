/*
 * Fills, shows and resets one exchange. The request is kept as encoded bytes plus the message's
 * type name, from which Rebuild makes the record again for the log and after a load from the
 * database.
 */
#include "OrbFramework/Module/NetMgr/InteractiveData.h"

#include "OrbFramework/Module/NetMgr/NetMgrExpand.h"
#include "Protocol/LogText.h"
#include "Protocol/RecordTypes.h"

namespace OrbFramework {

std::shared_ptr<InteractiveData> InteractiveData::GetInteractiveData(int32_t flow, int32_t cmd,
                                                                     const Protocol::Record* message,
                                                                     ServerCallback callback, std::any paraml,
                                                                     std::string_view tag) {
    auto data = std::make_shared<InteractiveData>();
    data->flow = flow;
    data->sendCMD = cmd;
    // Encoded at once, so the caller's message needn't outlive this call.
    data->SetMessage(message);
    data->callback = std::move(callback);
    data->paraml = std::move(paraml);
    data->tag = tag;
    return data;
}

void InteractiveData::SetMessage(const Protocol::Record* message) {
    // Null leaves bytes and name as they are, which is empty in a new exchange.
    if (!message) return;
    sendBytes = Protocol::Encode(*message);
    messageName = Protocol::CodeName(*message);
}

void InteractiveData::TriggerCallback() {
    if (callback) callback(*this);
}

static std::shared_ptr<const Protocol::Record> Rebuild(const std::string& messageName, const std::string& bytes) {
    // The type comes from the name alone, so the bytes can't be read without it.
    std::shared_ptr<Protocol::Record> message = Protocol::NewRecord(messageName);
    if (!message) throw std::runtime_error("no message of the protocol: " + messageName);
    Protocol::Decode(bytes, *message);
    return message;
}

std::string InteractiveData::GetSendDataContent() const {
    return messageName.empty() ? "" : Protocol::LogText(*Rebuild(messageName, sendBytes));
}

std::string InteractiveData::GetResponseDataContent() const {
    return responseData ? Protocol::LogText(*responseData) : "";
}

// Gives a reference, which ends with this exchange when the tag is its own.
const std::string& InteractiveData::Tag() const { return tag.empty() ? NetMgrExpand::GetCmdDescription(sendCMD) : tag; }

void InteractiveData::Clear() {
    // The assignment below resets the callback, paraml and both messages, and would reset the key
    // as well.
    const int key = id;
    *this = InteractiveData();
    id = key;
}

void InteractiveData::LoadUnsuppoertedTypesField() {
    sendData = messageName.empty() ? nullptr : Rebuild(messageName, sendBytes);
}

}
