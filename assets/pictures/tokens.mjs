// What stands for each farm, mine, urban building, unit and wonder, on the map and on its card.

// Card, its miniature, and the landscape behind it on the card.
const buildings = [
  [1, 'agriculture', 'field'], // Agriculture
  [2, 'irrigation', 'field'], // Irrigation
  [3, 'breeding', 'hills'], // Selective Breeding
  [4, 'mechanizedFarm', 'field'], // Mechanized Agriculture
  [5, 'bronzeMine', 'hills'], // Bronze
  [6, 'ironMine', 'mountains'], // Iron
  [7, 'coalMine', 'mountains'], // Coal
  [8, 'oilField', 'desert'], // Oil
  [9, 'circus', 'hills'], // Bread and Circuses
  [10, 'sportsGround', 'forest'], // Team Sports
  [11, 'stadium', 'city'], // Professional Sports
  [12, 'academy', 'hills'], // Philosophy
  [13, 'alchemistsTower', 'night'], // Alchemy
  [14, 'observatory', 'night'], // Scientific Method
  [15, 'computingCenter', 'city'], // Computers
  [16, 'printShop', 'village'], // Printing Press
  [17, 'newspaperHouse', 'village'], // Journalism
  [18, 'broadcastingHouse', 'city'], // Multimedia
  [19, 'stoneCircle', 'hills'], // Religion
  [20, 'church', 'village'], // Theology
  [21, 'cathedral', 'rays'], // Organized Religion
  [22, 'playhouse', 'hills'], // Drama
  [23, 'operaHouse', 'village'], // Opera
  [24, 'cinema', 'city'], // Movies
];

const units = [
  [25, 'jet', 'sky'], // Air Force
  [26, 'cannon', 'walls'], // Cannon
  [27, 'rocketLauncher', 'desert'], // Rockets
  [28, 'knight', 'hills'], // Knights
  [29, 'cavalryman', 'forest'], // Cavalrymen
  [30, 'tank', 'hills'], // Tanks
  [31, 'warriors', 'mountains'], // Warriors
  [32, 'swordsmen', 'walls'], // Swordsmen
  [33, 'riflemen', 'forest'], // Riflemen
  [34, 'modernInfantry', 'works'], // Modern Infantry
];

const wonders = [
  [35, 'colossus', 'sea'], // Colossus
  [36, 'hangingGardens', 'desert'], // Hanging Gardens
  [37, 'greatLibrary', 'sea'], // Library of Alexandria
  [38, 'pyramids', 'desert'], // Pyramids
  [39, 'greatWall', 'mountains'], // Great Wall
  [40, 'basilica', 'rays'], // St. Peter's Basilica
  [41, 'tajMahal', 'hills'], // Taj Mahal
  [42, 'university', 'village'], // Universitas Carolina
  [43, 'ironTower', 'city'], // Eiffel Tower
  [44, 'kremlin', 'village'], // Kremlin
  [45, 'oceanLiner', 'sea'], // Ocean Liner Service
  [46, 'railroad', 'mountains'], // Transcontinental Railroad
  [47, 'fastFood', 'city'], // Fast Food Chains
  [48, 'spaceFlight', 'night'], // First Space Flight
  [49, 'filmStudios', 'hills'], // Hollywood
  [50, 'internet', 'night'], // Internet
];

const tokensOf = (kind, rows) => rows.map(([card, name, view]) => ({ kind, card, name, view }));

export const tokens = [...tokensOf('building', buildings), ...tokensOf('unit', units), ...tokensOf('wonder', wonders)];
