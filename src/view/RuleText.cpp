#include "view/RuleText.h"

#include "engine/Device.h"
#include "framework/Language.h"
#include "framework/ScreenScale.h"
#include "game/component/ActionCard.h"
#include "game/component/EventCard.h"
#include "game/component/TypedCards.h"
#include "view/TextStat.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr float NORMAL_TYPE = 0.85f;
constexpr float MEDIUM_TYPE = 0.78f;
constexpr float SMALL_TYPE = 0.72f;

/// Where the text of some cards stands if not where their layout file puts it. `y` is the middle of the text
/// in units of the layout file; lines break at `lineWidth`, which counts before the scale.
struct TextPlace {
    std::vector<int> cards;
    float y;
    float scale;
    float lineWidth;
    /// Polish words are longer.
    float polishLineWidth = lineWidth;
};

const TextPlace PLACES[] = {
    {{Card::ID_LEADER_01, Card::ID_LEADER_05}, 300, NORMAL_TYPE, 280, 320},
    {{Card::ID_LEADER_02}, 260, NORMAL_TYPE, 320},
    {{Card::ID_LEADER_03}, 300, NORMAL_TYPE, 360},
    {{Card::ID_LEADER_06}, 260, NORMAL_TYPE, 280},
    {{Card::ID_LEADER_04, Card::ID_LEADER_09, Card::ID_LEADER_10, Card::ID_LEADER_12, Card::ID_LEADER_15},
     300,
     SMALL_TYPE,
     470},
    {{Card::ID_LEADER_07, Card::ID_LEADER_08, Card::ID_LEADER_24}, 264, SMALL_TYPE, 420},
    {{Card::ID_LEADER_11, Card::ID_LEADER_19}, 318, SMALL_TYPE, 420},
    {{Card::ID_LEADER_13, Card::ID_LEADER_22}, 310, SMALL_TYPE, 420},
    {{Card::ID_LEADER_20}, 264, NORMAL_TYPE, 420},

    {{Card::ID_LIBRARY_OF_ALEXANDRIA}, 350, NORMAL_TYPE, 340},
    {{Card::ID_GREAT_WALL}, 350, NORMAL_TYPE, 280, 320},
    {{Card::ID_ST_PETERS_BASILICA, Card::ID_TRANSCONTINENTAL_RAILROAD}, 340, NORMAL_TYPE, 320},
    {{Card::ID_OCEAN_LINEAR_SERVICE}, 310, SMALL_TYPE, 340},
    {{Card::ID_FAST_FOOD_CHAINS, Card::ID_FIRST_SPACE_FLIGHT, Card::ID_HOLLYWOOD, Card::ID_INTERNET},
     310,
     SMALL_TYPE,
     370},

    {{Card::ID_ENGINEERING_GENIUS, Card::ID_ENGINEERING_GENIUS_1, Card::ID_ENGINEERING_GENIUS_2,
      Card::ID_ENGINEERING_GENIUS_3},
     214,
     NORMAL_TYPE,
     260},
    {{Card::ID_IDEAL_BUILDING_SITE, Card::ID_IDEAL_BUILDING_SITE_1, Card::ID_IDEAL_BUILDING_SITE_2,
      Card::ID_IDEAL_BUILDING_SITE_3},
     214,
     NORMAL_TYPE,
     260,
     320},

    {{Card::ID_DEVELOPMENT_OF_MARKETS}, 210, NORMAL_TYPE, 320},
    {{Card::ID_REIGN_OF_TERROR, Card::ID_POPULARIZATION_OF_SCIENCE, Card::ID_IMPACT_OF_COLONIES},
     210,
     NORMAL_TYPE,
     300},
    {{Card::ID_UNCERTAIN_BORDERS, Card::ID_INTERNATIONAL_AGREEMENT, Card::ID_RAVAGES_OF_TIME},
     206,
     SMALL_TYPE,
     400},
    {{Card::ID_REFUGEES}, 220, SMALL_TYPE, 400},

    {{Card::ID_ASSASSINATE, Card::ID_SABOTAGE}, 250, MEDIUM_TYPE, 470},
    {{Card::ID_WAR_OVER_TECHNOLOGY, Card::ID_WAR_OVER_TERRITORY, Card::ID_HOLY_WAR}, 250, MEDIUM_TYPE, 470},
};

/// For all other cards. Most of their texts bring their own line breaks.
constexpr float LINE_WIDTH = 470;
constexpr float ACTION_LINE_WIDTH = 340;

std::string writeAmount(int amount) {
    return amount == 0 ? "?" : std::to_string(amount);
}

std::string getRuleText(const Card& card, const CardConfig& config) {
    const int id = card.getCardId();
    switch (card.getKind()) {
    case Card::KIND_ACTION: {
        const ActionCard action(id);
        return replaceAll(card.getDescription(), "X",
                          writeAmount(std::max(action.getStatAmount(), action.getStatAmount(config))));
    }
    case Card::KIND_AGGRESSION: {
        const int amount = AggressionCard(id).getStatAmount();
        return amount == 0 ? card.getDescription()
                           : replaceAll(card.getDescription(), "X", std::to_string(amount));
    }
    case Card::KIND_EVENT: {
        const EventCard event(id);
        const std::string text = event.getPlayersNumberDependentString2(config, id);
        return replaceAll(text.empty() ? card.getDescription() : text, "X/X",
                          event.getPlayersNumberDependentString(config));
    }
    default:
        return card.getDescription();
    }
}

} // namespace

void showRuleText(CardFace& face, const Card& card, const CardConfig& config) {
    engine::Label* label = face.getTextField("description");
    if (!label || !card.hasDescription())
        return;
    float lineWidth = card.getKind() == Card::KIND_ACTION ? ACTION_LINE_WIDTH : LINE_WIDTH;
    const int id = card.getCardId();
    const auto* place = std::ranges::find_if(
        PLACES, [id](const TextPlace& row) { return std::ranges::count(row.cards, id) > 0; });
    if (place != std::end(PLACES)) {
        const bool polish = engine::getDeviceLanguage() == engine::Language::Polish;
        lineWidth = polish ? place->polishLineWidth : place->lineWidth;
        label->setPositionY(toFacePlace({0, place->y}).y);
        label->setScale(place->scale / getScaleFactor());
    }
    label->setAlignment(engine::TextAlignment::Center);
    label->setMaximumLineWidth(lineWidth * getScaleRatio());
    label->setText(TextStat::replaceTags(getRuleText(card, config)));
}

} // namespace zelvane::civ
