// The dialogs of a match on a screen of three to two, the narrowest without bars.
#include "dialogs/fight/AttackDialog.h"
#include "dialogs/kit/BigCardDialog.h"
#include "framework/Language.h"
#include "game/world/Track.h"
#include "stage/FightStage.h"
#include "view/card/CardPile.h"
#include "view/card/SmallCards.h"

namespace zelvane::civ {
namespace {

using engine::Node;

// The display is fixed at 1200 by 800, and the tests compare edges in world coordinates, so a
// dialog has to be open and laid out before anything is measured.
class NarrowTableTest : public FightStage {
protected:
    Display getDisplay() const override { return {{1200, 800}}; }

    // The node's own origin is converted to world space, so nodes under different parents can be
    // compared whatever their parents' positions.
    static float getLeft(const Node& node) { return node.convertToWorldSpace({}).x; }
    static float getRight(const Node& node) {
        return node.convertToWorldSpace({node.getContentSize().width, 0}).x;
    }

    /// Out of the last place of the row, for who has so many already.
    void liftWonder(int wonders, int civilActions) {
        start();
        const int lastPlace = Track::LENGTH - 1;
        // Overwrites the place with index LENGTH - 1 through the reference to the row, so the card
        // there is known whatever was dealt.
        match().getWorld()->getTrack()->getCardsRef()[lastPlace] = card(Card::ID_TAJ_MAHAL);
        for (int wonder = Card::ID_COLOSSUS; wonder < Card::ID_COLOSSUS + wonders; ++wonder)
            civilization(0).addWonderCard(card(wonder), card(wonder)->getStagesCount());
        civilization(0).getStats().setFreeCivilActions(civilActions);
        choose(NodeName::CARD_ROW_BUTTON);
        // Nothing is released here: the card stays lifted in the middle of the screen while the
        // caller measures the texts and pictures around it.
        press(getMiddle(*find(NodeName::rowCard(lastPlace))));
        moveTo(onScreen(Anchor::CENTER));
    }
};

TEST_F(NarrowTableTest, TheLargeCardCoversNothingOfTheCloseButton) {
    start();
    choose(NodeName::slot(Site::Mine));
    const Node& card = *find(NodeName::BIG_CARD);
    // The card's right edge is its left edge plus the scaled width of the constant, not the
    // content size of the found node.
    EXPECT_GE(getLeft(*find(Dialog::CLOSE_BUTTON)), getLeft(card) + scaled(BigCardDialog::CARD_SIZE.width));
}

TEST_F(NarrowTableTest, TheEdgeCutsOffNothingOfTheLoot) {
    start();
    // Either side may win, seat 0 as the attacker or seat 1 as the receiver, and the loot has to
    // fit in both cases.
    for (const int winner : {0, 1}) {
        const auto war = PendingAction::create(card(Card::ID_WAR_OVER_RESOURCES), PendingAction::WAR_CLOSED,
                                               match().getPlayer(0)->getId());
        war->setReceiver(match().getPlayer(1)->getId());
        war->setWinnerId(match().getPlayer(winner)->getId());
        war->setLoot({{Stat::RESOURCE, 14}, {Stat::FOOD, 10}});
        AttackDialog::createForInfo(dialogs, war.get())->open();
        waitUntilIdle();
        const auto texts = findAll<engine::Label>(find(NodeName::LOOT));
        // An assertion that stops the test, because the loop below would pass without checking
        // anything if no label were found.
        ASSERT_EQ(texts.size(), 6u);
        for (const engine::Label* text : texts) {
            EXPECT_GE(getLeft(*text), onScreen(Anchor::LEFT).x) << text->getText();
            EXPECT_LE(getRight(*text), onScreen(Anchor::RIGHT).x) << text->getText();
        }
        // The dialog got a bare pointer to the war, so it is closed before this handle goes out of
        // scope at the end of the pass.
        dismissDialogs();
    }
}

TEST_F(NarrowTableTest, ACrowdedShelfEndsBeforeTheDecks) {
    start();
    for (int wonder = Card::ID_COLOSSUS; wonder < Card::ID_COLOSSUS + 7; ++wonder)
        civilization(0).addWonderCard(card(wonder), card(wonder)->getStagesCount());
    choose(NodeName::CITY_BUTTON);
    // The comparison is strict: a card that just touches the first pile already fails.
    for (const SpriteCard* shown : findAll<SpriteCard>(dialogs->getLastDialog()))
        EXPECT_LT(getLeft(*shown) + scaled(SMALL_CARD.width), getLeft(*findAll<CardPile>().front()));
}

TEST_F(NarrowTableTest, AllMissingActionsStandBesideTheMiddlePlank) {
    // Five wonders and no free civil action lead to the YOU_NEED text; its parent also holds the
    // markers that are counted.
    liftWonder(5, 0);
    const auto markers = findAll<engine::Sprite>(find("YOU_NEED")->getParent());
    EXPECT_EQ(markers.size(), 8u);
    const engine::Sprite* priceOfMiddlePlank = findAll<engine::Sprite>(find(NodeName::rowPrice(2))).front();
    for (const engine::Sprite* marker : markers) {
        EXPECT_GE(getLeft(*marker), 0);
        EXPECT_LE(getRight(*marker), getLeft(*priceOfMiddlePlank));
    }
}

TEST_F(NarrowTableTest, TheEdgeCutsOffNothingOfThePriceOfAWonder) {
    // Twenty free actions are enough to take the card in spite of eight wonders, so the drag
    // prompt appears instead of YOU_NEED.
    liftWonder(8, 20);
    const std::string prompt =
        replacePlaceholder(__("DRAG_%s_TO_HAND"), "%s", card(Card::ID_TAJ_MAHAL)->getName());
    const auto pictures = findAll<engine::Sprite>(find(prompt)->getParent());
    // Guards the loop below, which would prove little if the price had lost its pictures.
    EXPECT_GT(pictures.size(), 11u);
    for (const engine::Sprite* picture : pictures)
        EXPECT_LE(getRight(*picture), onScreen(Anchor::RIGHT).x);
}

} // namespace
} // namespace zelvane::civ
