// Reference counting for everything that several owners share: scenes, nodes, cards in play, whole matches.
#pragma once

#include <cstddef>
#include <type_traits>
#include <utility>

namespace engine {

/// Base of all counted objects. A new object has the count 1, which belongs to whoever made it.
/// Derived classes may also be plain values: a copy starts its own count, an assignment leaves both alone.
class Ref {
public:
    Ref() = default;
    Ref(const Ref&) {}
    Ref& operator=(const Ref&) { return *this; }
    virtual ~Ref() = default;

    void retain() const { ++referenceCount; }
    void release() const;
    /// Gives the caller's reference to the pool, which lets go of it at the end of the frame.
    void autorelease() const;

    int getReferenceCount() const { return referenceCount; }

private:
    mutable int referenceCount = 1;
};

/// Holds the references that were given away during a frame. The main loop drains it once a frame; a match
/// without a window drains it between phases.
class AutoreleasePool {
public:
    static void drain();
};

/// Owns one reference to a counted object for as long as it lives.
template <class T>
class RefPtr {
public:
    RefPtr() = default;
    RefPtr(std::nullptr_t) {}
    RefPtr(T* object) : object(object) {
        if (object)
            object->retain();
    }
    RefPtr(const RefPtr& other) : RefPtr(other.object) {}
    RefPtr(RefPtr&& other) noexcept : object(std::exchange(other.object, nullptr)) {}
    template <class Derived>
    requires std::is_convertible_v<Derived*, T*> RefPtr(const RefPtr<Derived>& other)
        : RefPtr(static_cast<T*>(other.get())) {}
    ~RefPtr() {
        if (object)
            object->release();
    }

    RefPtr& operator=(RefPtr other) noexcept {
        std::swap(object, other.object);
        return *this;
    }

    /// Takes over the reference that the caller holds, as after `new`.
    static RefPtr adopt(T* object) {
        RefPtr pointer;
        pointer.object = object;
        return pointer;
    }

    T* get() const { return object; }
    T* operator->() const { return object; }
    T& operator*() const { return *object; }
    explicit operator bool() const { return object != nullptr; }
    friend bool operator==(const RefPtr& left, const RefPtr& right) { return left.object == right.object; }
    friend bool operator==(const RefPtr& left, const T* right) { return left.object == right; }

private:
    T* object = nullptr;
};

/// Makes a counted object and hands its first reference to the caller.
template <class T, class... Arguments>
RefPtr<T> makeRef(Arguments&&... arguments) {
    return RefPtr<T>::adopt(new T(std::forward<Arguments>(arguments)...));
}

} // namespace engine
