// What stands where on the map of a city, apart from any drawing.
#pragma once

#include "engine/Geometry.h"

#include <array>
#include <span>

namespace zelvane::civ {

class Card;
class Civilization;

/// The places of the map. Where pictures overlap, the earlier place lies in front.
enum class Site {
    Infantry = 1,
    Cavalry,
    Artillery,
    AirForce,
    Farm,
    Mine,
    Temple,
    Theater,
    Library,
    Laboratory,
    Arena,
    FirstWonder,
    SecondWonder,
    ThirdWonder,
    /// This one and the next have room for tall wonders.
    FourthWonder,
    FifthWonder,
    /// The ocean liner's.
    Bay
};

/// Points are design units from the lower left corner of the map's picture.
struct SitePlan {
    Site site;
    int cardType;
    engine::Point corner;
    /// A patch of ground below the building, or null.
    const char* ground = nullptr;
    engine::Point groundCorner{};
};

/// All that a place shows, as plain numbers: it outlives the match that it was read from.
struct SiteContents {
    static constexpr int EMPTY = 0;

    int cardId = EMPTY;
    /// Workers or units on the technologies of this type, by era.
    std::array<int, 4> workers{};
    /// Stored goods, or the stages that a wonder under construction has.
    int crates = 0;
    int missingStages = 0;
    bool isObsolete = false;

    friend bool operator==(const SiteContents&, const SiteContents&) = default;
};

/// A place for buildings or units shows the newest technology of its type. Wonders stand in the order in
/// which they were taken, tall ones where there is room for them.
class CityPlan {
public:
    static std::span<const SitePlan> getSites();
    static SiteContents getContents(const Civilization& civilization, Site site);
    /// What a tap opens: the oldest technology that still has workers, as they are the ones to be upgraded,
    /// else the one that is shown. Null for an empty place.
    static Card* getCardToOpen(const Civilization& civilization, Site site);
};

} // namespace zelvane::civ
