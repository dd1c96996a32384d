// The classes by which code tells kinds of cards apart. Those with rules of their own (ActionCard, EventCard,
// TacticCard) have files of their own.
#pragma once

#include "game/component/Card.h"

namespace zelvane::civ {

/// A card that is played for science.
class TechCard : public Card {
public:
    using Card::Card;
};

/// Arenas, laboratories, libraries, temples and theaters.
class BuildingTechCard : public TechCard {
public:
    using TechCard::TechCard;
};

/// Farms and mines.
class ProductionBuildingTechCard : public BuildingTechCard {
public:
    using BuildingTechCard::BuildingTechCard;
};

/// Special technologies: law, architecture, navigation and strategy.
class CivicTechCard : public TechCard {
public:
    using TechCard::TechCard;
};

/// Units.
class MilitaryTechCard : public TechCard {
public:
    using TechCard::TechCard;
};

/// Can be played in a revolution, for less science than in peace.
class GovernmentCard : public TechCard {
public:
    using TechCard::TechCard;

    int getScienceCost() const override;
};

/// A civilization has one at a time.
class LeaderCard : public Card {
public:
    using Card::Card;
};

/// Built in stages.
class WonderCard : public Card {
public:
    using Card::Card;
};

/// Prepared like an event, and auctioned when its turn comes.
class ColonyCard : public Card {
public:
    using Card::Card;
};

/// Given up from the hand, against an aggression or for a colony.
class DefenseCard : public Card {
public:
    using Card::Card;
};

/// An attack that the other one has to answer at once.
class AggressionCard : public Card {
public:
    using Card::Card;

    /// The resources that a plunder takes.
    int getStatAmount() const { return getBonuses().getResource(); }
};

/// An attack that is declared in one turn and fought in the next.
class WarCard : public Card {
public:
    using Card::Card;
};

/// Binds two civilizations until one of them cancels it or time has left it behind.
class PactCard : public Card {
public:
    using Card::Card;
};

} // namespace zelvane::civ
