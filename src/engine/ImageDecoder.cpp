#include "engine/ImageDecoder.h"

#include <SDL_image.h>

#include <algorithm>

namespace engine {

namespace {

/// More of them would only wait for the main thread, which hands their pictures to the graphics card.
constexpr unsigned MOST_THREADS = 6;

} // namespace

ImageDecoder::ImageDecoder() {
    // The first picture would do this by itself, but not safely on several threads at once.
    IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG);
    const unsigned count = std::clamp(std::thread::hardware_concurrency(), 1u, MOST_THREADS);
    while (threads.size() < count)
        threads.emplace_back([this](const std::stop_token& stop) { work(stop); });
}

void ImageDecoder::add(std::string path) {
    const std::scoped_lock lock(mutex);
    paths.push_back(std::move(path));
    pathAdded.notify_one();
}

std::optional<ImageDecoder::Result> ImageDecoder::take(std::chrono::steady_clock::time_point deadline) {
    std::unique_lock lock(mutex);
    if (!resultAdded.wait_until(lock, deadline, [this] { return !results.empty(); }))
        return std::nullopt;
    Result result = std::move(results.front());
    results.pop_front();
    return result;
}

std::optional<std::string> ImageDecoder::waitForPath(const std::stop_token& stop) {
    std::unique_lock lock(mutex);
    pathAdded.wait(lock, stop, [this] { return !paths.empty(); });
    if (stop.stop_requested())
        return std::nullopt;
    std::string path = std::move(paths.front());
    paths.pop_front();
    return path;
}

void ImageDecoder::work(const std::stop_token& stop) {
    while (const std::optional<std::string> path = waitForPath(stop)) {
        RefPtr<Image> image = Image::fromSurface(IMG_Load(path->c_str()));
        const std::scoped_lock lock(mutex);
        results.push_back({*path, std::move(image)});
        resultAdded.notify_one();
    }
    // SDL keeps an error text for each thread, and frees it by itself only for threads that it has started.
    SDL_TLSCleanup();
}

} // namespace engine
