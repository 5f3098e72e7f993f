/*
 * Draws the frames of user interface sheets from nothing but their names. interfaceSheet strips
 * the ending from each name, has interfaceFrame draw it, and packs the pictures into one canvas
 * with a description of their places. interfaceFrame looks for the first row in DRAWERS whose
 * pattern fits, takes the size from it and calls its drawer with a Frame. The drawers read the
 * name again for colours, directions and states, so a name decides both which drawer runs and what
 * it shows.
 */
import {
  apart,
  box,
  type Canvas,
  clear,
  darker,
  disc,
  downwards,
  lighter,
  look,
  outwards,
  type Pen,
  picture,
  qualityColour,
  setFont,
  shape,
  text,
} from './canvas.ts';
import { FAIRY_FRAMES } from './fairyRing.ts';
import { FIGHT_FRAMES } from './fightFrames.ts';
import { GOODS_FRAMES } from './goodsFrames.ts';
import { HALL_FRAMES } from './hallFrames.ts';
import { HARMONY_FRAMES } from './harmonyFrames.ts';
import { HERBAL_FRAMES } from './herbalFrames.ts';
import { icon, iconFor } from './icons.ts';
import type { Drawing } from './index.ts';
import { button, card, closeButton, type FrameSize, panel } from './interfaceParts.ts';
import { goldClouds } from './lacquer.ts';
import { LOGIN_FRAMES } from './loginFrames.ts';
import { MONEY_FRAMES } from './moneySigns.ts';
import { OPENING_FRAMES } from './openingFrames.ts';
import { PERSONAL_FRAMES } from './personalFrames.ts';
import { plaqueFrame } from './plaques.ts';
import { POSTER_FRAMES } from './posterFrames.ts';
import { RANK_FRAMES } from './rankFrames.ts';
import { relic } from './relics.ts';
import { paintStage } from './scenes.ts';
import { pack } from './sheet.ts';
import type { Land } from './themes.ts';
import { TIP_FRAMES } from './tipFrames.ts';

/** The characters of every digit strip, in equal cells from left to right. */
export const DIGITS = '0123456789.,%+-×/KMB';

/**
 * Made by interfaceFrame for each picture. The sizes are whole numbers and already scaled.
 */
interface Frame extends FrameSize {
  /** The last number in the name, or 1. */
  number: number;
}
/**
 * Draws into a picture of its own, w by h, with the origin in the upper left corner.
 */
type Drawer = (pen: Pen, frame: Frame) => void;

/** A goods cell: the quality colours the border and glows from within. */
function cell(pen: Pen, { w, h, number, name }: Frame): void {
  const colour = qualityColour(number);
  // Names with circle get a round cell, the others rounded corners.
  const radius = name.includes('circle') ? w / 2 : 9;
  box(pen, 1.5, 1.5, w - 3, h - 3, radius);
  pen.fillStyle = outwards(pen, w / 2, h * 0.36, w * 0.72, darker(colour, 0.5), '#131b23');
  pen.fill();
  pen.strokeStyle = colour;
  pen.lineWidth = 2.5;
  pen.stroke();
  // The number is the quality here, and a name without one counts as 1.
  if (number < 6) return;
  // The best goods carry a second, bright line.
  box(pen, 4, 4, w - 8, h - 8, radius - 2);
  pen.strokeStyle = clear(lighter(colour, 0.5), 0.55);
  pen.lineWidth = 1;
  pen.stroke();
}

function textButton(pen: Pen, frame: Frame): void {
  const { name, number, w, h } = frame;
  // Gold words are tried first, so btn_gold_2 stays gold. Otherwise plain btn_ names alternate:
  // btn_1 is jade and btn_2 slate.
  const colours = /gold|yellow|charge|pay|buy/.test(name)
    ? look.gold
    : /grey|gray|dis|unsel|no$|cancel|close/.test(name) || (/^btn_/.test(name) && number % 2 === 0)
      ? look.slate
      : look.jade;
  button(pen, frame, colours);
  // A bare btn, btn_3 and the like say nothing about their purpose and get no sign; neither do
  // names that fit no row below.
  const sign = /^btn_?\d*$/.test(name) ? undefined : iconOfButton(name);
  if (sign) icon(pen, sign, w / 2, h / 2, Math.min(w, h) * 0.62, look.text);
}

/**
 * The first fitting row wins: enter_no has words from two rows and gets the cross, because refusal
 * stands on top.
 */
const BUTTON_SIGNS: readonly [RegExp, string][] = [
  [/_no$|cancel|refuse/, 'cross-mark'],
  [/yes|confirm|enter|start|agree/, 'check-mark'],
  [/random|switch|change/, 'cycle'],
  [/cache|clear/, 'broom'],
  [/age/, 'person'],
];
const iconOfButton = (name: string) => BUTTON_SIGNS.find(([words]) => words.test(name))?.[1];

function redPoint(pen: Pen, { w, h }: Frame): void {
  // The disc is smaller by a whole line, so the stroke around it stays within the frame: at 48 it
  // reaches 19.2 + 2.4 = 21.6 of 24.
  const line = w * 0.1;
  disc(pen, w / 2, h / 2, w / 2 - line, outwards(pen, w * 0.42, h * 0.34, w * 0.6, '#ff8a6c', look.red));
  pen.strokeStyle = '#ffe2d6';
  pen.lineWidth = line;
  pen.stroke();
  disc(pen, w * 0.38, h * 0.32, w * 0.09, '#ffffffb0');
}

/** Somebody has written: to be seen by whoever looks for it. */
function unreadPoint(pen: Pen, { w, h }: Frame): void {
  disc(pen, w / 2, h / 2, w * 0.27, '#e8c27a');
  pen.strokeStyle = '#1c2630';
  pen.lineWidth = w * 0.1;
  pen.stroke();
}

function arrow(pen: Pen, { w, h, name }: Frame): void {
  // Quarter turns clockwise from an arrow that points right: -1 is up, 1 down and 2 left. Words
  // for up are tried first, so guide_arrow points up.
  const turns = /up|top|guide|arrowD?1$/.test(name)
    ? -1
    : /down|bottom/.test(name)
      ? 1
      : /left|_l$/.test(name)
        ? 2
        : 0;
  apart(pen, () => {
    pen.translate(w / 2, h / 2);
    pen.rotate((turns * Math.PI) / 2);
    const r = Math.min(w, h) / 2 - 2;
    // The last point lies inside, which gives the arrow its notched back. The gradient is set
    // after the turn and turns along with it.
    shape(pen, [-r * 0.7, -r, r, 0, -r * 0.7, r, -r * 0.25, 0]);
    pen.fillStyle = /grey|gray|D\d/.test(name) ? look.quiet : downwards(pen, -r, r, '#f8e2a8', look.gold[0]);
    pen.fill();
    pen.strokeStyle = '#5a3a10';
    pen.lineWidth = 1.2;
    pen.stroke();
  });
}

/** Higher tiers of stars change their colour, as the goods do. */
function star(pen: Pen, { w, h, name, number }: Frame): void {
  const off = /off|grey|gray|dark|null/.test(name);
  // The number counts from 1, so star_3 takes the third colour. Numbers outside 1 to 5 fall back
  // to the first.
  const colour = off
    ? '#44525e'
    : (['#e8c27a', '#ffb13d', '#ff7a4c', '#e05cc8', '#6fd0ff'][number - 1] ?? '#e8c27a');
  const r = Math.min(w, h) / 2 - 1.5;
  // Ten points, 36 degrees apart and starting at the top, lie in turn on the outer circle and at
  // 0.46 of it. In a frame of 24 the reaches are 10.5 and 4.83. The centre is 1 lower, because a
  // star reaches less far down than up.
  const points = Array.from({ length: 10 }, (_, i) => {
    const [angle, reach] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? r * 0.46 : r];
    return [w / 2 + Math.cos(angle) * reach, h / 2 + 1 + Math.sin(angle) * reach];
  }).flat();
  shape(pen, points);
  pen.fillStyle = off ? '#25313b' : outwards(pen, w / 2, h * 0.4, r, lighter(colour, 0.65), colour);
  pen.fill();
  pen.lineJoin = 'round';
  pen.strokeStyle = off ? colour : darker(colour, 0.45);
  pen.lineWidth = 1.3;
  pen.stroke();
}

/** A beating one, or only its place. */
function heart(pen: Pen, { w, h, name }: Frame): void {
  const isEmpty = name.endsWith('heartd');
  // The larger heart shows around the smaller as a rim: in a frame of 48 they are 45.1 and 38.4
  // wide.
  icon(pen, 'hearts', w / 2, h / 2, w * 0.94, isEmpty ? '#7b5566' : '#fff1f4');
  icon(pen, 'hearts', w / 2, h / 2, w * 0.8, isEmpty ? '#2a1c24' : '#e8446a');
}

function barFill(pen: Pen, { w, h, name, number }: Frame): void {
  const colours =
    /hp|blood|red/.test(name) || number === 3
      ? ['#ff8d6b', '#b8352a']
      : number === 2
        ? ['#f3cf7c', '#a8762a']
        : ['#63d2b4', '#2b8f78'];
  box(pen, 0, 0, w, h, h / 2);
  pen.fillStyle = downwards(pen, 0, h, ...colours);
  pen.fill();
}

function barTrack(pen: Pen, { w, h }: Frame): void {
  // Half a pixel of inset keeps a line of width 1 whole at the edge of the frame.
  box(pen, 0.5, 0.5, w - 1, h - 1, h / 2);
  pen.fillStyle = '#0d141a';
  pen.fill();
  pen.strokeStyle = '#4a5763';
  pen.stroke();
}

function line(pen: Pen, { w, h }: Frame): void {
  // The longer side gives the direction. The line is 1.5 thick in the middle of the frame, however
  // thick the frame is, and fades out at both ends.
  const gradient = w >= h ? pen.createLinearGradient(0, 0, w, 0) : pen.createLinearGradient(0, 0, 0, h);
  gradient.addColorStop(0, clear(look.line, 0));
  gradient.addColorStop(0.5, look.title);
  gradient.addColorStop(1, clear(look.line, 0));
  pen.fillStyle = gradient;
  if (w >= h) pen.fillRect(0, h / 2 - 0.75, w, 1.5);
  else pen.fillRect(w / 2 - 0.75, 0, 1.5, h);
}

function ribbon(pen: Pen, { w, h, name }: Frame): void {
  const end = h * 0.35;
  // The points at half height lie inside both ends and cut the swallowtails, 15.4 deep when the
  // height is 44.
  shape(pen, [0, h * 0.12, w, h * 0.12, w - end, h / 2, w, h * 0.88, 0, h * 0.88, end, h / 2]);
  const gradient = pen.createLinearGradient(0, 0, w, 0);
  for (const [at, colour] of [
    [0, '#3c2416'],
    [0.5, '#a8622c'],
    [1, '#3c2416'],
  ] as const)
    gradient.addColorStop(at, colour);
  pen.fillStyle = gradient;
  pen.fill();
  pen.strokeStyle = look.title;
  pen.lineWidth = 1.2;
  pen.stroke();
  icon(pen, iconFor(name), w / 2, h / 2, h * 0.58, '#ffe9bd');
}

function selection(pen: Pen, { w, h, name }: Frame): void {
  // Names with unsel also fit the pattern for selected frames and so arrive here; they get a plain
  // card without a glow.
  if (/unsel/.test(name)) {
    card(pen, { name, w, h });
    return;
  }
  // Wide and faint lines come first and a thin solid one last, which looks like a glow. Each inset
  // is more than half its width, so nothing is cut off at the edge.
  for (const [inset, width, alpha] of [
    [4, 7, 0.18],
    [3, 4, 0.35],
    [2, 2, 1],
  ] as const) {
    box(pen, inset, inset, w - inset * 2, h - inset * 2, 9);
    pen.strokeStyle = clear('#ffe08a', alpha);
    pen.lineWidth = width;
    pen.stroke();
  }
}

function mask(pen: Pen, { w, h }: Frame): void {
  box(pen, 0, 0, w, h, 8);
  pen.fillStyle = '#0a0f14b0';
  pen.fill();
}

function medallion(pen: Pen, { w, h, name }: Frame): void {
  const r = Math.min(w, h) / 2;
  disc(pen, w / 2, h / 2, r - 1.5, outwards(pen, w / 2, h * 0.4, r, '#2c3b48', '#141c24'));
  pen.strokeStyle = look.title;
  pen.lineWidth = 2.5;
  pen.stroke();
  // Backgrounds and borders stay empty.
  if (!/bg|frame|border/.test(name)) icon(pen, iconFor(name), w / 2, h / 2, r * 1.15, look.title);
}

/** A ring on the ground under the chosen foe. */
function groundRing(pen: Pen, { w, h }: Frame): void {
  apart(pen, () => {
    pen.translate(w / 2, h / 2);
    // Squashes everything drawn after it, line and dashes too: at 96 by 44 a circle with a radius
    // of 46 becomes about 21 high on each side of the middle.
    pen.scale(1, h / w);
    disc(pen, 0, 0, w / 2 - 2, outwards(pen, 0, 0, w / 2, '#ff4a3000', '#ff4a3010', '#ff5a3c88'));
    pen.strokeStyle = '#ffb09c';
    pen.lineWidth = 3;
    pen.setLineDash([w / 7, w / 16]);
    pen.stroke();
  });
}

/** Light that turns behind something won. */
function rays(pen: Pen, { w, h }: Frame): void {
  const r = Math.min(w, h) / 2;
  apart(pen, () => {
    pen.translate(w / 2, h / 2);
    // Maps are bright.
    disc(pen, 0, 0, r, outwards(pen, 0, 0, r, '#0a0f14e0', '#0a0f14b0', '#0a0f1400'));
    disc(
      pen,
      0,
      0,
      r,
      outwards(pen, 0, 0, r, clear('#ffe9b0', 0.55), clear('#e8c27a', 0.16), clear('#e8c27a', 0)),
    );
    // One gradient from the centre serves all the rays, so they fade together towards the rim.
    pen.fillStyle = outwards(
      pen,
      0,
      0,
      r,
      clear('#fff6dc', 0.75),
      clear('#e8c27a', 0.3),
      clear('#e8c27a', 0),
    );
    for (let i = 0; i < 16; i++) {
      // Half the angle of a ray, in radians. Rays start every 0.39, so even two wide neighbours
      // would leave a gap.
      const width = i % 2 ? 0.05 : 0.1;
      const [from, to] = [(i / 16) * Math.PI * 2 - width, (i / 16) * Math.PI * 2 + width];
      shape(pen, [0, 0, Math.cos(from) * r, Math.sin(from) * r, Math.cos(to) * r, Math.sin(to) * r]);
      pen.fill();
    }
  });
}

function sign(pen: Pen, { w, h, name }: Frame): void {
  const grey = /grey|gray|dark|lock|null|off|not_pass/.test(name);
  const size = Math.min(w, h) * 0.92;
  // Anything locked shows the padlock, whatever else it names. The prefix is cut off so that
  // iconFor can compare the rest with the icons of the set: icon_open_book is looked up as
  // open_book.
  const chosen = /lock/.test(name) ? 'padlock' : iconFor(name.replace(/^icon_/, ''));
  // A dark copy, 1.5 lower, goes first as a shadow.
  icon(pen, chosen, w / 2, h / 2 + 1.5, size, '#0a0f14aa');
  const [from, to] = grey
    ? ['#8b98a3', '#56636e']
    : /jade/.test(name)
      ? ['#c4f7e4', '#2b9c82']
      : ['#fff0c4', '#d9a441'];
  // An icon is filled in its own units.
  icon(pen, chosen, w / 2, h / 2, size, downwards(pen, 0, 512, from, to));
}

/** Frames that show a thing, with the relic that it is. */
const THINGS: Readonly<Record<string, string>> = {
  award_box: 'chest',
  award_box_grey: 'strongbox',
  dragonanimation_fdj: 'magnifying-glass',
  // What the dragon mines bring
  game_gsyb: 'gold-stack',
  game_jf: 'dragon-head',
  game_ygjh: 'sea-dragon',
  // The money of the hunting camp
  103601601: 'token',
  email_img1: 'letter',
  email_img3: 'opened-letter',
  hourglass: 'hourglass',
  open_book: 'book',
  rune_add_img: 'rune-socket',
  rune_lock_3: 'rune-socket',
  rune_symboL_null: 'golden-socket',
  // The goals of a new server's days, by their types
  goal_go_1: 'books',
  goal_go_2: 'mountains',
  goal_go_5: 'swords',
  goal_go_7: 'anvil',
  goal_go_11: 'gems',
  goal_go_12: 'stars',
  goal_go_14: 'scrolls',
  goal_go_15: 'egg',
  goal_go_16: 'sword',
  goal_go_17: 'wings',
  goal_go_18: 'treasure-map',
  goal_go_20: 'lotus',
  // Peaches of the league, by their growth
  ...Object.fromEntries([1, 2, 3, 4, 5].map((growth) => [`yaochi_peach_${growth}`, 'peach'])),
};

/** The masters of the forge by their keys. */
const MASTERS: Readonly<Record<string, string>> = {
  intensifymaster: 'anvil',
  gemmaster: 'gems',
  upstarmaster: 'star-formation',
  suit_master: 'breastplate',
  godsuitcast_master: 'melting-metal',
  baptize_master: 'melting-metal',
  superchain: 'melting-metal',
  soulyear_master: 'soul',
};

const masterSign: Drawer = (pen, { name, w, h }) => {
  // Cuts off everything up to the first _icon_: role_icon_gemmaster gives gemmaster, and so the
  // gems. Keys that MASTERS lacks show the anvil.
  const key = name.replace(/^\w+?_icon_/, '');
  icon(pen, MASTERS[key] ?? 'anvil', w / 2, h / 2, w * 0.9, downwards(pen, 0, 512, '#fff0c4', '#d9a441'));
};

const thing: Drawer = (pen, { name, w, h }) => {
  // The pattern for this drawer is built from the keys of THINGS, so a new key is enough to add a
  // thing. It becomes part of a regular expression, so keep to letters, digits and underscores.
  pen.drawImage(relic(THINGS[name], w), 0, 0, w, h);
};

function digits(pen: Pen, { w, h, name }: Frame): void {
  // There are 20 characters, so a strip of 360 has cells of 18. One more character in DIGITS makes
  // every cell narrower and shifts the places of those after it.
  const cellWidth = w / DIGITS.length;
  const [top, bottom, outline] = /vip|gold|peak/.test(name)
    ? ['#fff6d2', '#f0a63a', '#6b3a08']
    : /hp|boss|discount|rebate/.test(name)
      ? ['#ffe6dc', '#ff6a4a', '#5e150c']
      : /add|grow|merge/.test(name)
        ? ['#e8ffd8', '#63d27a', '#114a22']
        : ['#fffbe8', '#e8c27a', '#4d3510'];
  // The gradient runs only from top to bottom, so moving and squeezing sideways doesn't disturb it
  // and one is enough for all cells.
  const fill = downwards(pen, h * 0.15, h * 0.85, top, bottom);
  const size = h * 0.84;
  // Screens set them closer than their cells are.
  const widest = cellWidth * 0.66;
  [...DIGITS].forEach((character, i) => {
    setFont(pen, size, character);
    const { width } = pen.measureText(character);
    apart(pen, () => {
      pen.translate((i + 0.5) * cellWidth, 0);
      // Only squeezes, never widens: with room for 11.88, a character 16 wide is scaled by 0.74.
      // The origin was moved to the middle of the cell first, so the character stays centred.
      pen.scale(Math.min(1, widest / width), 1);
      text(pen, character, 0, h / 2 + 1, size, fill, outline);
      // The letters are thin for their size.
      pen.lineWidth = size / 24;
      pen.strokeStyle = fill;
      pen.strokeText(character, 0, h / 2 + 1);
    });
  });
}

/** Gold in the upper corners of frames, that fades towards the title. */
function cornerClouds(pen: Pen, { w, h, name }: Frame): void {
  const flip = name.endsWith('right');
  goldClouds(pen, flip ? w + 10 : -10, 3, { size: 30, alpha: 0.34, tail: 0.6, flip });
  // Runs from the cloud's own corner inwards. At a width of 130 the gold is whole for 32.5 and
  // gone from 78 on.
  const fade = pen.createLinearGradient(flip ? w : 0, 0, flip ? 0 : w, 0);
  fade.addColorStop(0.25, '#000000');
  fade.addColorStop(0.6, '#00000000');
  // Keeps what is already drawn only where the next fill is opaque, so the clouds must be there
  // before. Only the alpha of the fade counts, not its black.
  pen.globalCompositeOperation = 'destination-in';
  pen.fillStyle = fade;
  pen.fillRect(0, 0, w, h);
}

/**
 * Keyed by the word before the first underscore in the frame's name: look_scene takes look.
 */
const STAGES: Readonly<Record<string, readonly [land: Land, ...things: string[]]>> = {
  figure: ['lotus', 'pavilion', 'broadleaf'],
  realm: ['moon', 'pagoda'],
  look: ['peach', 'pavilion'],
};

/** A landscape for a figure to stand in: darker at the edges, where words and cells are, and light at its feet. */
function figureScene(pen: Pen, { w, h, name }: Frame): void {
  box(pen, 0, 0, w, h, 8);
  // Holds for everything after it, so the shades and the light below keep to the rounded corners
  // too.
  pen.clip();
  // The first entry is the land and the rest stand in it. A word without a stage gets the one for
  // figure.
  const [land, ...things] = STAGES[name.replace(/_.*/, '')] ?? STAGES.figure;
  paintStage(pen, w, h, land, things);
  pen.fillStyle = outwards(
    pen,
    w / 2,
    h * 0.5,
    Math.max(w, h) * 0.62,
    clear(look.card, 0),
    clear(look.card, 0.12),
    clear(look.card, 0.72),
  );
  pen.fillRect(0, 0, w, h);
  // Lower cards cut the upper part off, and their titles still need the dark.
  pen.fillStyle = downwards(
    pen,
    0,
    h * 0.62,
    clear(look.card, 0.85),
    clear(look.card, 0.55),
    clear(look.card, 0),
  );
  pen.fillRect(0, 0, w, h);
  apart(pen, () => {
    // Places the light 72 above the bottom, or less on low cards: a height of 520 gives 72, one of
    // 186 gives 31.6.
    pen.translate(w / 2, h - Math.min(72, h * 0.17));
    // Flattens the circle into a pool of light on the ground, 240 wide and about 58 high.
    pen.scale(1, 0.24);
    disc(
      pen,
      0,
      0,
      120,
      outwards(pen, 0, 0, 120, clear('#fff8dc', 0.6), clear('#fff0b8', 0.25), '#fff0b800'),
    );
  });
}

/**
 * Makes a drawer for fixed words, so that a row in DRAWERS can give text and colours in place of a
 * function.
 */
function words(content: string, colours: readonly string[]): Drawer {
  return (pen, { w, h }) =>
    text(pen, content, w / 2, h / 2, h * 0.72, downwards(pen, h * 0.2, h * 0.8, ...colours), '#3a1c08');
}

/** The first row whose words the name has draws it. Sizes are those that skins get when they set none. */
const DRAWERS: readonly (readonly [words: RegExp, width: number, height: number, draw: Drawer])[] = [
  ...LOGIN_FRAMES,
  ...MONEY_FRAMES,
  ...OPENING_FRAMES,
  ...FAIRY_FRAMES,
  ...FIGHT_FRAMES,
  ...GOODS_FRAMES,
  ...HALL_FRAMES,
  ...TIP_FRAMES,
  ...HERBAL_FRAMES,
  ...HARMONY_FRAMES,
  ...PERSONAL_FRAMES,
  ...POSTER_FRAMES,
  ...RANK_FRAMES,
  [/^(store|role)_icon_/, 64, 64, masterSign],
  [/^frame_clouds/, 130, 50, cornerClouds],
  [/^comment_plate/, 46, 26, card],
  [/^figure_scene/, 436, 520, figureScene],
  [/^look_scene/, 272, 186, figureScene],
  [/red_?(point|dot)/i, 48, 48, redPoint],
  [/^unread$/, 48, 48, unreadPoint],
  [/num(ber)?s?(_|\d|$)|digit/i, 360, 28, digits],
  [/quality|(^|_)qua_?\d/i, 72, 72, cell],
  [new RegExp(`^(${Object.keys(THINGS).join('|')})$`), 160, 160, thing],
  [/foe_selected/, 96, 44, groundRing],
  [/light_rays/, 300, 300, rays],
  [/combo/, 130, 44, words('COMBO', ['#fff3b0', '#ff8a3c'])],
  [/star(?!t)/i, 24, 24, star],
  [/_heartd?$/, 48, 48, heart],
  [/cl?o?l?se\d?$|close/i, 34, 34, closeButton(1.5)],
  [/guide_arrow/i, 56, 56, arrow],
  [/arrow/i, 28, 28, arrow],
  [/thumb|bloodbar_1|progress_1/i, 120, 12, barFill],
  [/bar_(bg|back)|track|prog_?back/i, 120, 12, barTrack],
  [/line|split/i, 360, 4, line],
  [/title|lab$|ribbon|rank_?btn/i, 240, 44, ribbon],
  [/selected|_select$|sel\d?$|_sel_|shine/i, 84, 84, selection],
  [/mask/i, 84, 84, mask],
  [/hp_role_bg/, 70, 8, barTrack],
  [/hp_role/, 68, 6, barFill],
  [/head|medal|circle|ball/i, 68, 68, medallion],
  [/btn|button|change_server|enter|(^|_)(yes|no)$|confirm|cancel/i, 132, 44, textButton],
  [/pop_bg|frame_?bg|border|large|board|alert_back|back\d?$/i, 412, 480, panel],
  [/tag|pass$/i, 64, 28, ribbon],
  [/item|list|bg\d?|bg|frame|back/i, 430, 88, card],
  [/icon|coins|jade/i, 32, 32, sign],
  [/./, 56, 56, sign],
];

/** One picture of a user interface sheet, by its name without the ending. */
export function interfaceFrame(name: string): Canvas {
  // The order of the rows decides, so a narrow pattern has to stand above a wider one: below the
  // row for arrow, guide_arrow would be drawn at 28 and not at 56. The last row takes what is
  // left, and serves even an empty name, which no pattern fits.
  const [, w, h, draw] = DRAWERS.find(([pattern]) => pattern.test(name)) ?? DRAWERS[DRAWERS.length - 1];
  // Words for size count only for rows less than 100 wide, so big cards and panels keep their
  // measures. A star of 24 becomes 36 with big in its name and 19 with small.
  const scale =
    /super|big|large/i.test(name) && w < 100 ? 1.5 : /small|mini/i.test(name) && w < 100 ? 0.8 : 1;
  const frame = {
    name,
    w: Math.round(w * scale),
    h: Math.round(h * scale),
    number: Number(/(\d+)\D*$/.exec(name)?.[1] ?? 1),
  };
  // Each frame has a picture to itself, so a drawer may leave a clip, a colour or a way of
  // blending behind without harming the next.
  return picture(frame.w, frame.h, (pen) => draw(pen, frame));
}

/** A user interface sheet with these frames, and the description that the resource manager reads. */
export function interfaceSheet(name: string, frames: readonly string[]): Drawing {
  // Without a slash the search gives -1, and the slice from 0 takes the whole name.
  const file = name.slice(name.lastIndexOf('/') + 1);
  const draw = file === 'plaque' ? plaqueFrame : interfaceFrame;
  // Only the drawers get the name without its ending. The description keeps the full name as its
  // key and finds the place by position, so pack has to return the places in the order of the
  // frames.
  const { canvas, places } = pack(frames.map((frame) => draw(frame.replace(/_(png|jpg)$/, ''))));
  // Both addresses keep the folder, but the description names its picture without it, as the two
  // lie side by side.
  return {
    [`${name}.png`]: canvas,
    [`${name}.json`]: {
      file: `${file}.png`,
      frames: Object.fromEntries(frames.map((frame, i) => [frame, places[i]])),
    },
  };
}
