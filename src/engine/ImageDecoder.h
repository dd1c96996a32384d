// Decodes picture files beside the main thread.
#pragma once

#include "engine/Image.h"

#include <chrono>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <optional>
#include <string>
#include <thread>
#include <vector>

namespace engine {

/// The only place of the engine with threads of its own. They touch nothing but the files and the two queues
/// here; a picture belongs to the main thread from the moment it is taken. Destroying the decoder waits for
/// the files that are being read and drops the others.
class ImageDecoder {
public:
    struct Result {
        std::string path;
        /// Null when the file can't be decoded.
        RefPtr<Image> image;
    };

    ImageDecoder();

    void add(std::string path);
    /// The picture that was finished first; nothing when none is finished by the deadline.
    std::optional<Result> take(std::chrono::steady_clock::time_point deadline);

private:
    void work(const std::stop_token& stop);
    /// Nothing once the thread is to stop.
    std::optional<std::string> waitForPath(const std::stop_token& stop);

    std::mutex mutex;
    std::condition_variable_any pathAdded;
    std::condition_variable resultAdded;
    std::deque<std::string> paths;
    std::deque<Result> results;
    /// Last, so that they end before what they use.
    std::vector<std::jthread> threads;
};

} // namespace engine
