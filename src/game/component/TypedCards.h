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

class CivicTechCard : public TechCard {
public:
    using TechCard::TechCard;
};

/// Units.
class MilitaryTechCard : public TechCard {
public:
    using TechCard::TechCard;
};

class GovermentCard : public TechCard {
public:
    using TechCard::TechCard;

    int getScienceCost() const override;
};

class LeaderCard : public Card {
public:
    using Card::Card;
};

class WonderCard : public Card {
public:
    using Card::Card;
};

class ColonyCard : public Card {
public:
    using Card::Card;
};

class DefenseCard : public Card {
public:
    using Card::Card;
};

class AggressionCard : public Card {
public:
    using Card::Card;

    /// The resources that a plunder takes.
    int getStatAmount() const { return getBonuses().getResource(); }
};

class WarCard : public Card {
public:
    using Card::Card;
};

class PactCard : public Card {
public:
    using Card::Card;
};

} // namespace zelvane::civ
