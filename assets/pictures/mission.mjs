// The mission picker and the helpers of the missions.

import { wanted } from './rows.mjs';

export const pictures = [
  ['civ/mission_card.png', 180, 260, wanted('upright leather plate with brass rim, a parchment field in its upper 125: card of a mission')],
  ['civ/mission_card_hover.png', 180, 260, wanted('pressed look of mission_card.png: brighter face, same outline')],
  ['civ/lock.png', 60, 70, wanted('brass padlock: mission still locked')],
  ['civ/circle_drop.png', 90, 90, wanted('thin bright gold ring: ripple of a tap and of a drop place')],
  ['civ/help_bg.png', 580, 120, wanted('dark brown strip: transparent at its left edge, nearly opaque in its right half')],
  ['civ/help_bg_middle.png', 600, 120, wanted('the same strip, fading out at both ends')],
  ['civ/speak_light.png', 44, 40, wanted('small light speech mark between the teacher and the text')],
  ['civ/speak.png', 44, 40, wanted('the same for the end of a mission, darker')],
  ['civ/arrow_gold.png', 40, 105, wanted('slim gold arrow, slightly curved, its head at the lower edge')],
  ['civ/arrow_gold_long.png', 40, 200, wanted('slim gold arrow, slightly curved, its head at the lower edge')],
  ['civ/arrow_gold_long2.png', 40, 250, wanted('slim gold arrow, slightly curved, its head at the lower edge')],
];
