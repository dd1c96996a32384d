// One place of the map.
#pragma once

#include "engine/Node.h"
#include "view/map/CityPlan.h"
#include "view/PlayerMoves.h"

#include <functional>

namespace zelvane::civ {

class MapTech;

/// Keeps its picture in step with what it is told to show, in two steps: what has changed fades out, then the
/// new state pops up, with fireworks if a move of the player brought it. It may be told again at any moment.
class Slot : public engine::Node {
public:
    using Tapped = std::function<void(const Slot&)>;

    /// `fireworks` lies on the same map, above all buildings.
    static Slot* addTo(engine::Node& map, const SitePlan& plan, engine::Node& fireworks, Tapped tapped);
    Slot(const SitePlan& plan, engine::Node& fireworks, Tapped tapped);

    /// Stays on its spot of a land that is drawn so many times as wide.
    void followStretch(float stretch);

    Site getSite() const { return plan.site; }
    int getAcceptType() const { return plan.cardType; }
    engine::Point getMiddleInWorld() const;
    /// What the picture shows now.
    const SiteContents& getContents() const { return shown; }

    void refresh(const SiteContents& contents, bool animate, MapEffect effect);

private:
    /// What has begun to fade and must be shown anew, even if the contents change back meanwhile.
    struct Stale {
        bool picture = false;
        bool workers = false;
        bool crates = false;
    };

    void hideWhatChanges();
    void showWanted(bool animate);
    void replacePicture(bool animate);

    const SitePlan& plan;
    engine::Node& fireworks;
    Tapped tapped;

    SiteContents shown;
    SiteContents wanted;
    Stale stale;
    MapEffect dueEffect = MapEffect::None;

    /// Null while the place is empty.
    MapTech* building = nullptr;
    /// A child of the map, below all buildings; null where there is none.
    engine::Node* ground = nullptr;
};

} // namespace zelvane::civ
