// Start menu, settings, seats of a match, rating prompt and the icons of the pause menu.

import { colours, material } from '../drawing/materials.mjs';
import { centred, flat, markup, mirrored, nothing, shadowed, stack } from '../drawing/drawing.mjs';
import { disc, panel, plate, ring, roundButton } from '../drawing/controls.mjs';
import { icon, silhouette } from '../drawing/silhouettes.mjs';
import { mapOfAllEras, mapOnTheTable } from '../drawing/scenes.mjs';
import { ringSegment } from '../drawing/surfaces.mjs';
import { pressable } from './rows.mjs';

const leatherDisc = radius => stack(
  disc(material('brass'), { radius, shadow: 'shadow' }),
  disc(material('leather'), { radius: radius - 4 }),
  disc('none', { radius: radius - 8, rim: 'brass', rimWidth: 1 }),
  centred(0, 0, radius * 1.34, silhouette('compass', { fill: 'rgba(0,0,0,.13)' })));

/** Eight dots in a ring; the brightest runs around, the others fade behind it. */
const spinner = brightest => ({ width }) => Array.from({ length: 8 }, (_, dot) => {
  const behind = (brightest - dot + 8) % 8;
  const angle = dot * Math.PI / 4;
  return `<circle cx="${(width / 2 + 17 * Math.sin(angle)).toFixed(2)}" cy="${(width / 2 - 17 * Math.cos(angle)).toFixed(2)}" ` +
    `r="${(5 - behind * 0.35).toFixed(2)}" fill="#f3d27a" opacity="${(1 - behind * 0.11).toFixed(2)}"/>`;
}).join('');

const persons = (count, width) => shadowed(icon(['', 'one', 'two', 'three', 'four'][count] + (count > 1 ? '-persons' : '-person'), width));

/** Large plate with slanted sides, so that neighbours do not touch. */
const slantedPlate = look => () => {
  const bright = look === 'pressed' ? 'Bright' : '';
  const shape = 'M34 28Q36 20 44 20H106Q114 20 116 28L129 124Q130 134 120 134H30Q20 134 21 124z';
  return `<g filter="${material('shadow')}"><path d="${shape}" fill="${material(`brass${bright}`)}"/></g>` +
    `<path d="${shape}" fill="${material(`red${bright}`)}" stroke="${colours.outline}" stroke-width="1.4" transform="translate(75 77) scale(.92 .93) translate(-75 -77)"/>` +
    '<path d="M41 30H109L114 62Q75 74 36 62z" fill="#fff" opacity=".12"/>';
};

const groove = fill => ({ width, height }) =>
  `<rect x="1" y="3" width="${width - 2}" height="${height - 6}" rx="${height / 2 - 3}" fill="${fill}" stroke="${material('brass')}" stroke-width="2"/>`;
const sliderKnob = stack(disc(material('brass'), { radius: 20, shadow: 'smallShadow' }), disc(material('gold'), { radius: 15 }),
  disc('#fff', { radius: 7, y: -6, opacity: 0.3 }));
/** The volume slider, both as files and as frames of its atlas. */
const slider = [
  ['slider_bg.png', 330, 20, groove(colours.dark)],
  ['slider_progress.png', 330, 20, groove(material('gold'))],
  ['thumb.png', 45, 45, sliderKnob],
];

const checkbox = stack(({ width }) => `<rect x="5" y="5" width="${width - 10}" height="${width - 10}" rx="8" fill="${colours.dark}" stroke="${material('brass')}" stroke-width="4"/>`);
const settingsRow = look => plate('black', { margin: [4, 4, 8, 4], corner: 12, rimWidth: 2, look });

const star = fill => shadowed(centred(0, -1, 52, silhouette('five-pointed-star', { fill, outline: colours.outline, outlineWidth: 2 })));
const bubble = markup(`<path d="M92 76L60 60A44 28 0 1 1 76 54z" fill="${colours.light}" stroke="${colours.outline}" stroke-width="2"/>`);

export const pictures = [
  ['banner.jpg', 960, 540, mapOnTheTable],
  ['civ/banner.jpg', 960, 540, mapOfAllEras],
  ['civ/loading_bg.png', 64, 9, flat(material('gold'))],
  ['bg1.png', 430, 430, leatherDisc(207)],
  ['circle.png', 380, 380, leatherDisc(187)],
  ...Array.from({ length: 8 }, (_, i) => [`loading${i + 1}.png`, 48, 48, spinner(i)]),

  ['computer_player.png', 70, 70, icon('computer', 62)],
  ['human_player.png', 70, 70, icon('one-person', 60)],
  ['two_players.png', 80, 60, persons(2, 62)],
  ['three_players.png', 80, 60, persons(3, 74)],
  ['four_players.png', 80, 60, persons(4, 78)],
  ...pressable('remove_button.png', 60, 60, look => stack(roundButton('red', { radius: 26, lift: 1, look }), icon('minus', 26, { y: -1, fill: '#fff' }))),
  ['civ/input.png', 96, 26, panel('black', { margin: [1, 1, 2, 1], corner: 8, edgeWidth: 1, grain: false }), { hd: [230, 64] }],
  ...pressable('civ/big_sandglass_red.png', 150, 150, slantedPlate),

  ...slider,
  ...pressable('civ/button_red_rect_small.png', 150, 68, look => plate('red', { look })),
  ['civ/checkbox_normal.png', 240, 64, settingsRow('normal')],
  ['civ/checkbox_hover.png', 240, 64, settingsRow('pressed')],
  ['civ/checkbox_unchecked.png', 50, 50, checkbox],
  ['civ/checkbox_checked.png', 50, 50, stack(checkbox, icon('tick', 30))],

  ['star1.png', 60, 60, star('#7c6137')],
  ['star2.png', 60, 60, star('#97743b')],
  ['star3.png', 60, 60, star('#b48a41')],
  ['star4.png', 60, 60, star('#d2a54b')],
  ['star5.png', 60, 60, star(material('gold'))],
  ['bubble.png', 100, 80, mirrored(bubble)],
  ['bubble2.png', 100, 80, bubble],
  ['transparent.png', 125, 125, nothing],
  ['avatar_mask.png', 125, 125, disc('#fff')],
  ['bg_opacity_round.png', 125, 125, disc('#000', { opacity: 0.6 })],
  ['avatar_bg.png', 140, 140, stack(disc(material('leather')), ring(69, 63))],
  ['avatar_bg_hover.png', 140, 140, stack(disc(material('leatherBright')), ring(69, 63, { rim: 'brassBright' }))],
];

const roundMenuButton = (colour, radius, lift) => look => roundButton(colour, { radius, lift, look });

/** A segment of the ring of play modes: off, switched on ("_pressed") and, when asked, disabled. */
const playMode = (name, width, height, offset, angle, sign, ...looks) => looks.map(look =>
  [`${name}${look === 'normal' ? '' : `_${look}`}.png`, width, height, ringSegment(offset, angle, sign, look)]);

const playButton = look => stack(roundButton('red', { radius: 78, lift: 1, look }),
  icon('play-button', 72, { x: 4, y: -1, look: look === 'disabled' ? 'disabled' : 'normal' }));

const menuIcon = (name, sign) => [name, 52, 52, icon(sign, 44)];
const greyMenuIcon = (name, sign) => [name, 52, 52, icon(sign, 44, { look: 'disabled' })];
const pauseIcon = (name, sign) => [`ico_${name}.png`, 60, 60, icon(sign, 50)];
const greyPauseIcon = (name, sign) => [`ico_${name}_disabled.png`, 48, 48, icon(sign, 40, { look: 'disabled' })];

export const atlases = [
  { path: 'menu', width: 512, height: 128, frames: [
    ...pressable('button_menu.png', 92, 96, roundMenuButton('red', 41, 4)),
    ...pressable('button_menu_big.png', 108, 112, roundMenuButton('red', 49, 3)),
  ] },
  { path: 'start_menu', width: 1024, height: 1024, frames: [
    ...playMode('quick_game', 188, 168, [-84, 104], 126, ['globe-and-flash', 76], 'normal', 'pressed'),
    ...playMode('invite_play', 195, 169, [85, 105], 54, ['letter-to-friend', 76], 'normal', 'pressed'),
    ...playMode('continue', 135, 214, [119, -45], -18, ['saved-match', 54], 'normal', 'pressed', 'disabled'),
    ...playMode('push_and_play', 235, 125, [-3, -128], -90, ['person-and-computer', 98], 'normal', 'pressed'),
    ...playMode('play_computer', 144, 218, [-119, -43], 198, ['teacher', 62], 'normal', 'pressed'),
    ['start_play.png', 165, 165, playButton('normal')],
    ['start_play_hover.png', 165, 165, playButton('pressed')],
    ['play_disabled.png', 165, 165, playButton('disabled')],
    ...pressable('button_menu_small_blue.png', 72, 76, roundMenuButton('blue', 31, 4)),
    ...pressable('button_menu_small_yellow.png', 72, 76, roundMenuButton('yellow', 31, 4)),
    menuIcon('start_ico_settings.png', 'big-gear'),
    menuIcon('start_ico_help.png', 'question'),
    menuIcon('start_ico_leaderboard.png', 'podium'),
    menuIcon('start_ico_achievements.png', 'star-medal'),
    menuIcon('start_ico_my_games.png', 'stack'),
    ['start_ico_fb.png', 52, 52, icon('conversation', 38)],
    ['start_ico_rate.png', 52, 52, icon('five-pointed-star', 36)],
    greyMenuIcon('start_ico_leaderboard_disabled.png', 'podium'),
    greyMenuIcon('start_ico_achievements_disabled.png', 'star-medal'),
    greyMenuIcon('start_ico_my_games_disabled.png', 'stack'),
    ['avatar_bg2.png', 140, 140, stack(disc(material('leather')), ring(69, 63))],
  ] },
  { path: 'scontrol', width: 512, height: 128, frames: [
    ...slider,
    ['sound_enabled2.png', 70, 70, icon('loudspeaker', 60)],
    ['sound_disabled2.png', 70, 70, icon('loudspeaker-off', 60)],
  ] },
  { path: 'icons', width: 512, height: 128, frames: [
    pauseIcon('new_game', 'cycle'),
    pauseIcon('rules', 'arrow-back-to-flag'),
    pauseIcon('undo_move', 'arrow-back'),
    pauseIcon('settings', 'big-gear'),
    pauseIcon('quit', 'exit-door'),
    pauseIcon('give_up', 'flying-flag'),
    greyPauseIcon('new_game', 'cycle'),
    greyPauseIcon('rules', 'arrow-back-to-flag'),
    greyPauseIcon('undo_move', 'arrow-back'),
    greyPauseIcon('give_up', 'flying-flag'),
  ] },
];
