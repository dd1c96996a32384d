// The city map and all that stands on it.

import { wanted } from './rows.mjs';

export const pictures = [
  ['civ/storage_map.png', 22, 22, wanted('small crate on a farm, mine or wonder of the city map')],
  ['civ/storage_map_old.png', 22, 22, wanted('the same, faded: stage not built yet, or an old building')],
  ['map/bg.jpg', 1000, 600, wanted('parchment map seen from above: land with soft hills, a coast at the right; calm clearings where the buildings stand. Lower left corner of each building, from the lower left of the picture: infantry (290,75), cavalry (440,66), artillery (590,66), air force (715,50), farm (710,150), mine (80,285), temple (400,235), theater (75,175), library (524,184), laboratory (229,203), arena (690,255), wonders (222,324) (335,345) (455,345) (590,350) (710,348) (110,75); the drawings are centred about (80,63) from there')],
  ['map/red_bg.png', 200, 140, wanted('red glow of the upper left corner, bright in the corner and transparent to the right and below: a war threatens')],
  ['map/ground_arena.png', 130, 70, wanted('ground patch with soft edges: sand; lower left corner at (715,225) of the map')],
  ['map/ground_library.png', 160, 90, wanted('ground patch with soft edges: paved square; lower left corner at (524,114) of the map')],
  ['map/ground_theater.png', 150, 80, wanted('ground patch with soft edges: paved half circle; lower left corner at (90,140) of the map')],
  ['map/ground_airplane.png', 180, 100, wanted('ground patch with soft edges: runway; lower left corner at (660,20) of the map')],
  ['map/plane.png', 70, 40, wanted('small plane in flight, heading right; two of them circle over the air force')],
  ['civ/workers.png', 512, 128, wanted('texture of workers.plist')],
];
