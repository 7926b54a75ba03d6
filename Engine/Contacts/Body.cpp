/*
 * Collects the moves that bodies ask for and carries them out together in MoveAll, keeping each
 * object's z.
 */
#include "Engine/Contacts/Body.h"

#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(Body)

static std::vector<Ref<Body>>& Moving() {
    static auto& bodies = *new std::vector<Ref<Body>>;
    return bodies;
}

void Body::MoveTo(Vector2 position) {
    if (!IsActive()) return;
    // A target that is set means the body is already listed.
    if (!target) Moving().push_back(this);
    target = position;
}

void Body::MoveAll() {
    for (const Ref<Body>& moving : Moving()) {
        Body* body = moving.Get();
        // A body switched off and moved again is listed twice; its first entry moves it and clears
        // the target, so the second is skipped.
        if (!body || !body->target) continue;
        Transform& transform = body->GetTransform();
        transform.SetPosition({*body->target, transform.Position().z});
        body->target.reset();
    }
    Moving().clear();
}

}
