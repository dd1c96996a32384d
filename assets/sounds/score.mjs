// All sounds of the game: how long each is, where it is heard, and who plays what.
//
// A part reads 'instrument pitches [at start] [every step] [for length] [loud amount]', in seconds. Pitches are notes
// (A4 = 440) or frequencies, '-' is a rest, '+' joins a chord; the notes follow each other `every` so often.
// The instruments are in playing/instruments.mjs.

const dry = 0, room = 0.12, hall = 0.35;
const sound = (length, echo, parts, loudness = 1) => ({ length, echo, parts, loudness });

export const sounds = {
  // Buttons and the start menu
  click:            sound(0.08, dry,  ['wood 1250'], 0.6),
  click_button:     sound(0.25, dry,  ['latch 620', 'wood 240 at 0.01', 'latch 430 at 0.09'], 0.8),
  click_disabled:   sound(0.12, dry,  ['felt 260'], 0.7),
  switch:           sound(0.15, dry,  ['latch 1500 loud 0.7', 'latch 980 at 0.055'], 0.6),
  hidemenu1:        sound(1.2,  dry,  ['wood 620 700 790 890 1000 1120 1260 1420 every 0.14'], 0.6),
  hidemenu2:        sound(0.5,  dry,  ['swish 900 for 0.48'], 0.6),
  signin:           sound(0.5,  room, ['bell E5 B5 every 0.14'], 0.8),
  signout:          sound(0.5,  room, ['bell B5 E5 every 0.14'], 0.8),
  invitation:       sound(1.2,  room, ['bell E6 E6 E6 E6 E6 E6 every 0.11', 'bell C6 at 0.055 every 0.11 loud 0.4']),
  empty:            sound(0.15, dry,  ['hollow 380'], 0.7),
  tab_change:       sound(0.12, dry,  ['flick 3200'], 0.6),

  // Alerts and the course of a match
  warning:          sound(0.5,  room, ['bell A5'], 0.9),
  error_action:     sound(0.4,  dry,  ['marimba G3+G4 C3+C4 every 0.15']),
  start_game:       sound(1.8,  hall, ['roll 190 for 0.7 loud 0.5', 'horn G3 C4 G4 at 0.55 every 0.2 for 0.25', 'horn C5 at 1.1 for 0.6', 'drum 105 at 1.1']),
  my_turn:          sound(0.9,  room, ['horn G3 at 0 for 0.3', 'horn C4 at 0.28 for 0.55']),
  ai_think:         sound(0.8,  dry,  ['wood 1900 1450 every 0.4', 'latch 2600 2100 every 0.4 loud 0.15'], 0.5),
  someone_moved:    sound(0.4,  room, ['hollow 520', 'wood 900 at 0.07 loud 0.35'], 0.8),
  match_changed:    sound(0.6,  room, ['bell G5 G5 every 0.16'], 0.8),
  achievement:      sound(1,    room, ['harp C5 E5 G5 every 0.13']),
  leave:            sound(0.7,  room, ['creak 85 for 0.32 loud 0.5', 'stone 165 at 0.34', 'latch 520 at 0.37 loud 0.5']),
  miltary_phase:    sound(1,    room, ['drum 125 100 every 0.34']),
  change_era:       sound(2.2,  hall, ['gong 147', 'shimmer 880 at 0.25 for 1.4 loud 0.35']),
  last_events:      sound(1.5,  hall, ['choir A2+E3+A3+C4 for 1.45']),
  end_game:         sound(2.5,  hall, ['gong 123', 'gong 123 at 1.1 loud 0.5']),
  victory:          sound(4,    hall, ['trumpet C4+G4 C4+G4 C4+G4 every 0.16 for 0.14', 'trumpet C5+E4 at 0.5 for 0.5', 'trumpet A4+F4 B4+G4 at 1.05 every 0.27 for 0.25',
                                       'trumpet C5+G4+E4 at 1.6 for 0.45', 'trumpet G4+D4 at 2.1 for 0.2', 'trumpet E5+C5+G4 at 2.35 for 1.4', 'horn C3+G3 at 2.35 for 1.4',
                                       'drum 120 120 120 at 0 every 0.16 loud 0.6', 'drum 100 at 0.5', 'drum 100 at 1.6', 'roll 170 at 1.75 for 0.55 loud 0.5', 'drum 95 95 at 2.35 every 0.7']),
  cancel_game:      sound(1,    room, ['marimba G4 E4 C4 A3 every 0.17', 'strings A2 at 0.5 for 0.5 loud 0.3']),
  end_mission:      sound(2,    hall, ['trumpet G4 C5 E5 every 0.15 for 0.15', 'trumpet G5+E5+C5 at 0.47 for 0.9', 'horn C4 at 0.47 for 0.9', 'drum 110 at 0.47 loud 0.7']),

  // Cards
  draw_card:        sound(0.3,  dry,  ['page 2600 for 0.2', 'wood 700 at 0.18 loud 0.4'], 0.7),
  open_card:        sound(0.3,  dry,  ['flick 2200', 'flick 3000 at 0.08', 'felt 220 at 0.15 loud 0.8'], 0.7),
  open_close_hand:  sound(0.3,  dry,  ['flick 2000 2250 2500 2800 3100 3500 every 0.036'], 0.7),
  free_worker:      sound(0.5,  room, ['whistle 1500 for 0.16', 'whistle 2000 at 0.2 for 0.24'], 0.7),
  simple_yellow_card_play: sound(0.6, dry, ['coins 2600 for 0.35'], 0.8),
  civic_play:       sound(0.8,  room, ['felt 190', 'stone 230 loud 0.5', 'page 2400 at 0.25 for 0.4 loud 0.5']),
  tech_play:        sound(0.8,  dry,  ['gears 1100 for 0.5'], 0.9),
  tactic_play:      sound(0.9,  room, ['snare 190 at 0 loud 0.8', 'snare 190 190 at 0.2 every 0.1 loud 0.6', 'snare 190 at 0.4', 'drum 125 at 0.6']),
  wonder_play:      sound(1,    hall, ['harp C5 D5 E5 G5 A5 C6 D6 E6 G6 every 0.055', 'shimmer 1760 at 0.3 for 0.5 loud 0.2']),
  new_leader:       sound(1.3,  hall, ['horn C4+G3 at 0 for 0.28', 'horn F4+A3 at 0.3 for 0.28', 'horn G4+C4+E4 at 0.6 for 0.65', 'drum 105 at 0.6 loud 0.6']),
  government_no_revolution: sound(1.5, hall, ['felt 190', 'stone 230 loud 0.6', 'trumpet G4 G4 C5 at 0.35 every 0.16 for 0.14', 'trumpet E5+C5+G4 at 0.84 for 0.55']),
  government_revolution:    sound(2,   room, ['crowd 230 for 1.9', 'drum 110 110 135 110 110 135 110 every 0.26 loud 0.5']),

  // Pacts, fights and events
  pact_play:        sound(0.8,  dry,  ['page 1700 for 0.65', 'flick 2400 at 0.62'], 0.8),
  pact_accepted:    sound(1,    room, ['quill 3600 for 0.35 loud 1.5', 'strings C4+E4+G4 at 0.3 for 0.68', 'harp C5 at 0.32 loud 0.6']),
  pact_denied:      sound(0.8,  dry,  ['tear 2300 for 0.7'], 0.9),
  cancel_pact:      sound(0.8,  dry,  ['tear 2500 for 0.3', 'tear 3100 at 0.4 for 0.36'], 0.9),
  attack:           sound(1,    room, ['warHorn D3 for 0.75', 'scrape 2300 at 0.3 for 0.35 loud 0.5', 'scrape 2800 at 0.5 for 0.35 loud 0.5']),
  attack_defend:    sound(1,    room, ['sword 740', 'stone 210 loud 0.6', 'scrape 3200 at 0.05 for 0.4 loud 0.35']),
  attack_win:       sound(1.3,  room, ['sword 1250', 'sword 1050 at 0.22', 'trumpet G4 at 0.45 for 0.18', 'trumpet C5+E5 at 0.63 for 0.55']),
  war_declared:     sound(1.6,  hall, ['warHorn A2+E3 for 1.35', 'drum 95 95 95 85 every 0.36 loud 0.8']),
  revolution:       sound(1.3,  room, ['crowd 200 for 1.25']),
  hunger:           sound(1,    dry,  ['growl 75 for 0.55', 'bowl 1150 at 0.6 loud 0.5', 'bowl 1120 at 0.72 loud 0.3']),
  event:            sound(1,    hall, ['bell C5 F#5 A#5 E6 every 0.13', 'shimmer 1500 at 0.3 for 0.5 loud 0.2']),
  event_colony:     sound(1.5,  room, ['sea 700 for 1.5', 'bell A5 A5 at 0.3 every 0.22 loud 0.5']),

  // What is built on the city map
  building_farm:    sound(1.2,  dry,  ['hen 480 420 at 0 every 0.15 for 0.1', 'hen 560 at 0.32 for 0.26', 'swish 1500 1350 at 0.58 every 0.3 for 0.28 loud 0.8']),
  building_mine:    sound(1.2,  room, ['chisel 1500 1420 1560 every 0.38', 'stone 260 240 280 every 0.38 loud 0.6']),
  building_arena2:  sound(1.5,  room, ['crowd 380 for 1.5', 'applause 1500 for 1.5 loud 0.4']),
  building_laboratory: sound(1.2, dry, ['bubbles 500 for 0.85', 'bell C7 at 0.8 loud 0.5']),
  building_library: sound(1,    dry,  ['page 2200 2500 every 0.3 for 0.26', 'felt 210 at 0.68 loud 1.2', 'flick 1200 at 0.68 loud 0.5'], 0.8),
  building_religion: sound(1.6, hall, ['churchBell 277']),
  building_theater: sound(1.4,  room, ['hollow 210 210 210 every 0.17', 'applause 1400 at 0.55 for 0.85 loud 0.8']),
  building_infrantry: sound(1.1, room, ['boots 420 480 420 480 every 0.26 loud 1.2', 'snare 200 200 200 200 every 0.26 loud 0.4', 'drum 120 120 every 0.52 loud 0.5']),
  building_cavalry: sound(1.3,  dry,  ['hoof 620 540 480 - 620 540 480 - 620 540 480 - every 0.1']),
  building_canons:  sound(1.2,  room, ['wheels 320 for 0.55', 'shot 210 at 0.55']),
  building_planes:  sound(1.8,  dry,  ['propeller 145 for 1.78']),
  wonder_stage:     sound(1.2,  room, ['stone 150', 'rubble 300 at 0.03 for 0.12 loud 0.25', 'chisel 1700 1650 1750 at 0.45 every 0.2 loud 0.6']),
  destroy_building: sound(1.4,  room, ['stone 130', 'rubble 190 for 1 loud 1.4']),

  // Finished wonders
  'wonders/colossus':            sound(3,   hall, ['gong 147', 'sword 420 loud 0.4', 'sea 650 at 0.6 for 2.4 loud 0.9']),
  'wonders/hanging_gardens':     sound(3,   room, ['brook 900 for 3', 'bird 3400 3700 3300 at 0.2 every 0.17 for 0.13 loud 0.5', 'bird 2700 2900 at 1.1 every 0.22 for 0.18 loud 0.45', 'bird 3900 3600 3900 3600 at 1.8 every 0.13 for 0.1 loud 0.4']),
  'wonders/library_of_alexandria': sound(2.8, hall, ['page 1900 2300 every 0.4 for 0.38 loud 0.8', 'harp D4 A4 D5 E5 F5 A5 at 0.75 every 0.17', 'harp D4+A4+D5 at 1.8']),
  'wonders/pyramids':            sound(3.2, hall, ['wind 480 for 3.2 loud 3', 'flute D5 D#5 F#5 at 0.4 every 0.3 for 0.3', 'flute G5 F#5 at 1.3 every 0.2 for 0.2', 'flute D#5 at 1.7 for 0.35', 'flute D5 at 2.05 for 0.8']),
  'wonders/great_wall':          sound(3,   hall, ['gong 131', 'boots 400 460 400 460 400 460 at 0.9 every 0.32 loud 1.1', 'drum 110 110 110 at 0.9 every 0.64 loud 0.6']),
  'wonders/peter_basilica':      sound(3.6, hall, ['organ F3+A3+C4 for 0.9', 'organ G3+A#3+D4 at 0.85 for 0.9', 'organ F3+A3+C4+F4 at 1.7 for 1.7', 'churchBell 349 at 0 loud 0.6', 'churchBell 262 at 0.85 loud 0.6', 'churchBell 349 at 1.7 loud 0.6']),
  'wonders/taj_mahal':           sound(3,   room, ['sitar C3 for 2.8 loud 0.5', 'sitar C4 C#4 E4 F4 G4 at 0.15 every 0.24 for 0.4', 'sitar F4 E4 at 1.4 every 0.2 for 0.3', 'sitar C4 at 1.85 for 1']),
  'wonders/university_carolina': sound(3.2, hall, ['choir C4+E4+G4 for 0.75', 'choir F4+A4+C4 at 0.7 for 0.75', 'choir G4+B4+D4 at 1.4 for 0.6', 'choir G4+C5+E4+C4 at 1.95 for 1.2']),
  'wonders/eiffel_tower':        sound(3,   room, ['accordion A3 - - D4 at 0 every 0.24 for 0.2 loud 0.6', 'accordion C4+E4 C4+E4 - F4+A4 F4+A4 at 0.24 every 0.24 for 0.12 loud 0.4',
                                                   'accordion E5 D#5 E5 C5 at 0 every 0.24 for 0.23', 'accordion A4 at 0.96 for 0.45', 'accordion B4 C5 at 1.44 every 0.24 for 0.23', 'accordion A4+E4+C4 at 1.92 for 0.95']),
  'wonders/kreml':               sound(3.6, hall, ['churchBell 196', 'churchBell 247 at 0.6', 'churchBell 294 at 1.0 loud 0.8', 'churchBell 196 at 1.5', 'churchBell 494 587 494 587 at 1.7 every 0.2 loud 0.35']),
  'wonders/ocean_linear_service': sound(3,  hall, ['warHorn F2+C3 for 0.7', 'warHorn F2+C3 at 0.95 for 1.6', 'sea 600 for 3 loud 0.35']),
  'wonders/raiload':             sound(3.2, room, ['steamWhistle 440 for 0.35', 'steamWhistle 440 at 0.45 for 0.75', 'puff 700 600 600 600 700 600 600 600 700 600 600 600 at 1.1 every 0.17 loud 3', 'latch 500 500 500 500 at 1.15 every 0.51 loud 0.3']),
  'wonders/fast_food':           sound(2.4, dry,  ['sizzle 4200 for 1.7 loud 2.5', 'latch 900 at 1.25 loud 0.8', 'bell G6 at 1.4 loud 1.2']),
  'wonders/space_flight':        sound(3.6, room, ['beep 880 880 880 every 0.4 for 0.1 loud 0.4', 'beep 1760 at 1.2 for 0.3 loud 0.4', 'rocket 260 at 1.2 for 2.4 loud 1.6']),
  'wonders/hollywood':           sound(3,   hall, ['wood 900', 'latch 1400 loud 0.4', 'strings C4+E4+G4 at 0.4 for 0.65', 'strings D4+F4+A4 at 0.95 for 0.65', 'strings E4+G4+C5+E5 at 1.5 for 1.45', 'harp C5 E5 G5 C6 E6 at 1.4 every 0.06 loud 0.5']),
  'wonders/internet':            sound(2.8, dry,  ['beep 697+1209 770+1336 852+1477 941+1336 every 0.11 for 0.08 loud 0.5', 'beep 2100 at 0.55 for 0.35 loud 0.5', 'modem 1200 at 0.95 for 0.7 loud 0.5', 'modem 1750 at 1.65 for 0.6 loud 0.5', 'bell C6 at 2.3 loud 0.7']),
};
