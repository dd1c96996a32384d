// One online match, from the invitation until everybody has seen its winners.
#pragma once

#include "player/Device.h"
#include "player/Services.h"
#include "player/Session.h"

#include <list>

namespace zelvane::civ {

/// Two to four devices take turns in the session's process, joined by the stand-in for the services. The seed
/// decides what those do as well.
class OnlineSession : public Session {
public:
    OnlineSession(long seed, Reach& reach, long& touches, long lastTouch);

private:
    void playMatch() override;
    bool isAwaited(const Device& device) const;
    bool isUsedNow(const Device& device);
    void compareResults();

    Services services;
    std::list<Device> devices;
};

} // namespace zelvane::civ
