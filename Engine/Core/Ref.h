#pragma once

#include "Engine/Core/Object.h"

#include <boost/core/demangle.hpp>
#include <cstddef>
#include <functional>
#include <stdexcept>
#include <typeinfo>

namespace Engine {

// Thrown where code uses a reference whose object is gone or was never set.
class AbsentReference : public std::logic_error {
public:
    explicit AbsentReference(const std::string& type)
        : std::logic_error("the reference is empty or its object is gone: " + type) {}
};

// A reference to an engine object that reads as absent once the object is gone. Cheap to copy; keep these, never
// raw pointers: a raw pointer to an engine object lives for one call only.
template <class T>
class Ref {
public:
    using Target = T;

    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : id(object ? object->Id() : ObjectId{}) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : id(other.Id()) {}

    T* Get() const { return static_cast<T*>(Object::Find(id)); }
    explicit operator bool() const { return Object::Find(id) != nullptr; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (T* object = Get()) return *object;
        throw AbsentReference(boost::core::demangle(typeid(T).name()));
    }

    // Of the object it was set to, gone or not: serves as a key.
    ObjectId Id() const { return id; }
    bool operator==(const Ref& other) const { return id == other.id; }
    bool operator==(const T* object) const { return Get() == object; }
    bool operator==(std::nullptr_t) const { return !*this; }
    auto operator<=>(const Ref& other) const { return id <=> other.id; }

private:
    ObjectId id;
};

// A field of a component that may stay empty. Of all others a view says which found nothing.
template <class T>
class Maybe : public Ref<T> {
public:
    using Ref<T>::Ref;
    Maybe() = default;
    Maybe(const Ref<T>& other) : Ref<T>(other) {}
};

}

template <class T>
struct std::hash<Engine::Ref<T>> {
    size_t operator()(const Engine::Ref<T>& ref) const {
        return std::hash<uint64_t>{}(uint64_t{ref.Id().generation} << 32 | ref.Id().slot);
    }
};
