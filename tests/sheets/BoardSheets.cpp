// The map: a full city of each era, its troubles, and what covers it.
#include "game/component/TypedCards.h"
#include "game/TestMatch.h"
#include "stage/FullCityStage.h"
#include "stage/RecordingTable.h"
#include "stage/Stage.h"
#include "view/map/Board.h"

namespace zelvane::civ {
namespace {

using BoardSheets = Sheet;

/// Adds all technologies and wonders of an era, the last wonder half built.
void grow(Civilization& city, int era) {
    // Wonders are replaced in each era, while technologies pile up from call to call.
    city.getWondersRef().clear();
    for (const CardEntry& entry : CardData::getInstance().getCards()) {
        Card* card = TestMatch::card(entry.id);
        // Card types are ordered, and those above the wonders have no place among the cards added
        // here. Cards the city already has are skipped, so none appears twice.
        if (entry.type > Card::TYPE_WONDER || entry.era != era || city.hasCard(card))
            continue;
        if (card->getKind() == Card::KIND_WONDER)
            city.getWondersRef().push_back(CivTechCard::create(card, card->getStagesCount(), 0));
        else if (card->getKind() == Card::KIND_MILITARY)
            city.getMilitaryTechsRef().push_back(CivTechCard::create(card, 1, 0));
        else
            city.getBuildingTechsRef().push_back(CivTechCard::create(card, 1, 2));
    }
    // Both ends of the list are used, so the era must have brought at least one wonder. If it
    // brought just one, that wonder would be obsolete and unfinished at once.
    city.getWonders().front()->setObsolete(true);
    city.getWonders().back()->setStagesCompleted(1);
}

TEST_F(BoardSheets, Eras) {
    const TestMatch match(3);
    RecordingTable table(dialogs);
    Board* board = Board::create(table, table);
    screen->addChild(board);
    const auto portrayBoard = [&](const std::string& name, MapEffect effect = MapEffect::None) {
        board->refresh(true, effect);
        pass(1.2f);
        takePicture("Board-" + name);
    };
    // The eras must run upwards on the same city, so that the last picture shows the technologies
    // of all four.
    for (int era = 0; era <= 3; ++era) {
        grow(*match.civilization(0), era);
        portrayBoard("era-" + std::to_string(era));
    }
    match.civilization(0)->getBuildingTechByCardId(Card::ID_MOVIES)->setWorkers(2);
    match.civilization(1)->addWar(static_cast<WarCard*>(TestMatch::card(Card::WAR_START)), 1,
                                  match.civilization(0), 0, 0);
    portrayBoard("threatened", MapEffect::Built);
    // Fireworks set off by the Built effect would otherwise run on into the next picture.
    board->stopFireworks();
    match.playToPolitics();
    portrayBoard("politics");
}

using FullCitySheets = FullCityStage;

TEST_P(FullCitySheets, BelowTheHud) {
    takePicture("Board-full");
    // Comes after the first picture, because it changes the very city that was just drawn.
    threatenWithEverything();
    takePicture("Board-threatened");
}
// The empty first argument leaves out the prefix, so the suite name stands alone and nameDisplay
// tells the displays apart.
INSTANTIATE_TEST_SUITE_P(, FullCitySheets, testing::ValuesIn(FullCityStage::DISPLAYS),
                         FullCityStage::nameDisplay);

} // namespace
} // namespace zelvane::civ
