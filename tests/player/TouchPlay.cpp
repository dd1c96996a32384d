// Plays whole matches and missions on the real screens, without a window, as somebody who only looks and
// touches. Every session has its own seed and its own process; a fault is reported with the arguments that
// repeat it, and leaves a picture and the trail of touches in touch-faults/ of the build tree.
//
//   touch_play [--matches 20] [--missions 0] [--online 0] [--seed 1] [--jobs <cores>] [--counts 0]
//
// The missions take turns by their seeds; online matches are played on two to four devices. "--counts 1"
// tells how often each thing was reached.
#include "engine/Director.h"
#include "game/Mission.h"
#include "player/OnlineSession.h"
#include "player/Reach.h"
#include "player/Session.h"

#include <algorithm>
#include <cstring>
#include <deque>
#include <fcntl.h>
#include <iostream>
#include <memory>
#include <sys/mman.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>
#include <utility>

namespace zelvane::civ {
namespace {

/// A session that has found a fault by itself ends with this; the sanitizers end it with 1.
constexpr int FAULT_FOUND = 3;
/// Only a loop without end takes so long, also under the sanitizers on a busy machine.
constexpr unsigned MOST_SECONDS = 1800;
constexpr size_t TOUCHES_SHOWN = 6;
constexpr long NEVER = -1;

struct Options {
    long matches = 20;
    long missions = 0;
    long online = 0;
    long seed = 1;
    long jobs = std::max(std::thread::hardware_concurrency(), 1u);
    long counts = 0;
};

/// What a session plays.
struct Kind {
    long Options::*count;
    /// The start of the names of its files.
    const char* name;
    /// Those that play just one.
    const char* arguments;
};
constexpr Kind MATCH{&Options::matches, "match", "--matches 1"};
constexpr Kind MISSION{&Options::missions, "mission", "--matches 0 --missions 1"};
constexpr Kind ONLINE{&Options::online, "online", "--matches 0 --online 1"};

/// A session that is to be played.
struct Task {
    long seed;
    const Kind* kind;
    /// After a crash it is played again up to this touch, for the picture.
    long lastTouch = NEVER;

    int getDisplay() const { return Session::getDisplay(seed); }
    int getMission() const { return kind == &MISSION ? 1 + int((seed - 1) % MISSION_LAST_TURN) : NO_MISSION; }
    std::string getFile(const char* ending) const {
        return std::string(FAULTS_DIRECTORY "/") + kind->name + "-" + std::to_string(seed) + ending;
    }
    std::string getCommand() const {
        return std::string("touch_play ") + kind->arguments + " --seed " + std::to_string(seed);
    }
    std::unique_ptr<Session> createSession(Reach& reach, long& touches) const {
        if (kind == &ONLINE)
            return std::make_unique<OnlineSession>(seed, reach, touches, lastTouch);
        return std::make_unique<Session>(seed, getMission(), reach, touches, lastTouch);
    }
};

/// In the session's own process, whose error stream becomes the trail.
int playSession(const Task& task, long& touches) {
    const std::string trail = task.lastTouch == NEVER ? task.getFile(".log") : "/dev/null";
    dup2(open(trail.c_str(), O_WRONLY | O_CREAT | O_TRUNC, 0644), STDERR_FILENO);
    alarm(MOST_SECONDS);
    Reach reach;
    const std::unique_ptr<Session> session = task.createSession(reach, touches);
    try {
        session->play();
    } catch (const std::exception& fault) {
        std::clog << "Fault: " << fault.what() << std::endl;
        engine::saveScreenshot(task.getFile(".png"));
        return FAULT_FOUND;
    }
    std::ofstream file(task.getFile(".reach"));
    reach.write(file);
    return EXIT_SUCCESS;
}

/// Keeps as many sessions going as it has jobs, and gathers what they have reached.
class Run {
public:
    explicit Run(const Options& options) : options(options) {
        for (const Kind* kind : {&MATCH, &MISSION, &ONLINE}) {
            for (long index = 0; index < options.*kind->count; ++index)
                waiting.push_back({options.seed + index, kind});
        }
        std::ranges::stable_sort(waiting, {}, &Task::getDisplay);
    }

    /// True when no session had a fault.
    bool run() {
        std::filesystem::create_directories(FAULTS_DIRECTORY);
        reach.knowDialogs();
        const size_t sessions = waiting.size();
        while (!waiting.empty() || !running.empty()) {
            if (!waiting.empty() && long(running.size()) < options.jobs)
                startNext();
            else
                awaitOne();
        }
        reach.print(options.counts);
        std::cout << "Played to their end with " << touches
                  << " touches: " << reach.describe(Session::ENDINGS) << '\n'
                  << faults << " of " << sessions << " sessions with faults\n";
        return faults == 0;
    }

private:
    struct Job {
        Task task;
        /// Shared with the session's process, so that it can be read after a crash.
        long* touches;
    };

    void startNext() {
        const Job job{waiting.front(), static_cast<long*>(mmap(nullptr, sizeof(long), PROT_READ | PROT_WRITE,
                                                               MAP_SHARED | MAP_ANONYMOUS, -1, 0))};
        waiting.pop_front();
        if (std::exchange(display, job.task.getDisplay()) != job.task.getDisplay())
            Session::prepareDisplay(display);
        std::cout.flush();
        const pid_t process = fork();
        if (process < 0)
            throw std::system_error(errno, std::generic_category());
        if (process == 0)
            std::exit(playSession(job.task, *job.touches));
        running.emplace(process, job);
    }

    void awaitOne() {
        int status = 0;
        const Job job = running.extract(wait(&status)).mapped();
        if (job.task.lastTouch == NEVER) {
            touches += *job.touches;
            status == EXIT_SUCCESS ? gather(job.task) : report(job, status);
        }
        munmap(job.touches, sizeof(long));
    }

    void gather(const Task& task) {
        std::ifstream file(task.getFile(".reach"));
        reach.add(file);
        for (const char* ending : {".reach", ".log", ".png"})
            std::filesystem::remove(task.getFile(ending));
    }

    void report(const Job& job, int status) {
        ++faults;
        std::cout << job.task.getCommand() << '\n';
        printEndOfTrail(job.task);
        if (WIFSIGNALED(status))
            std::cout << "  Fault: " << strsignal(WTERMSIG(status)) << '\n';
        std::cout << "  More in " << job.task.getFile(".log and .png") << std::endl;
        if (!WIFEXITED(status) || WEXITSTATUS(status) != FAULT_FOUND)
            waiting.push_front({job.task.seed, job.task.kind, *job.touches});
    }

    static void printEndOfTrail(const Task& task) {
        std::deque<std::string> lines;
        std::ifstream trail(task.getFile(".log"));
        // What a sanitizer writes after its summary explains its signs.
        for (std::string line; std::getline(trail, line) && !line.starts_with("Shadow bytes");) {
            lines.push_back(line);
            if (lines.size() > TOUCHES_SHOWN)
                lines.pop_front();
        }
        for (const std::string& line : lines)
            std::cout << "  " << line << '\n';
    }

    Options options;
    std::deque<Task> waiting;
    std::map<pid_t, Job> running;
    Reach reach;
    /// The one that is prepared.
    int display = -1;
    long touches = 0;
    int faults = 0;
};

int run(int count, char** arguments) {
    struct Option {
        long Options::*value;
        long least;
    };
    const std::map<std::string, Option> known{
        {"--matches", {&Options::matches, 0}}, {"--missions", {&Options::missions, 0}},
        {"--online", {&Options::online, 0}},   {"--seed", {&Options::seed, 1}},
        {"--jobs", {&Options::jobs, 1}},       {"--counts", {&Options::counts, 0}}};
    Options options;
    for (int i = 1; i < count; i += 2) {
        const auto option = known.find(arguments[i]);
        const long value =
            i + 1 < count && std::isdigit(*arguments[i + 1]) ? std::atol(arguments[i + 1]) : -1;
        if (option == known.end() || value < option->second.least) {
            std::cerr << "Not understood: " << arguments[i]
                      << "\ntouch_play [--matches 20] [--missions 0] [--online 0] [--seed 1] [--jobs N] "
                         "[--counts 0]\n";
            return 2;
        }
        options.*option->second.value = value;
    }
    return Run(options).run() ? 0 : 1;
}

} // namespace
} // namespace zelvane::civ

int main(int count, char** arguments) {
    return zelvane::civ::run(count, arguments);
}
