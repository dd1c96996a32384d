// A field with its getter and setter in one line, for the many plain values of a model class.
#pragma once

#include <type_traits>
#include <utility>

namespace engine {

/// Small values are handed out by value, everything else by constant reference.
template <class T>
using PropertyResult =
    std::conditional_t<std::is_trivially_copyable_v<T> && sizeof(T) <= 2 * sizeof(void*), T, const T&>;

} // namespace engine

/// PROPERTY(int, workers, Workers, 0) declares the private field `workers` with the value 0, `getWorkers()`
/// and `setWorkers(int)`. What follows the line is private.
#define PROPERTY(Type, field, Name, initial)                                                                 \
public:                                                                                                      \
    engine::PropertyResult<Type> get##Name() const {                                                         \
        return field;                                                                                        \
    }                                                                                                        \
    void set##Name(Type value) {                                                                             \
        field = std::move(value);                                                                            \
    }                                                                                                        \
                                                                                                             \
private:                                                                                                     \
    Type field = initial
