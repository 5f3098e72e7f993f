/*
 * Draws twelve painted masks and twelve shadow-play screens and joins them in one table of drawing
 * functions. A mask starts as a set of colours and paint names, which `face` turns into pieces;
 * `god` and `demon` put halo, cords or horns before these, and mouth, crown or teeth after them,
 * so the order decides what lies behind the face. A screen joins a figure's name with a day or
 * night palette, and lists the sticks before the figure so that it covers their upper ends.
 */
import type { Material, MaterialName } from './materials.ts';
import {
  both,
  cord,
  crease,
  light,
  mark,
  type Piece,
  placed,
  type Relic,
  round,
  slab,
  solid,
} from './relicKit.ts';
import { sign } from './relicsOfHonour.ts';

// What a theatre needs to tell of gods and demons: painted masks, and the lit screens of its shadow plays.

/** How the face is painted around the eyes. */
const BROWS = {
  flames: 'M101,84 C92,60 78,46 46,40 C54,52 50,60 42,68 C58,70 74,78 88,98Z',
  wings: 'M101,92 C88,64 62,54 34,66 C48,70 50,78 44,88 C60,80 78,84 90,104Z',
  drops: 'M96,88 C86,60 70,50 56,50 C42,50 38,66 48,80 C60,92 80,90 92,104Z',
} as const;
/**
 * Must have the same keys as `BROWS`. The type of `paint` comes from that table alone, yet `face`
 * looks up both with it, so a new style needs an entry in each.
 */
const CHEEKS = {
  flames: 'M40,118 C54,112 76,118 80,134 C70,152 58,156 50,148 C54,138 48,126 40,118Z',
  wings: 'M36,112 C62,116 82,126 84,150 C72,146 48,140 40,128Z',
  drops: 'M62,116 C76,118 82,134 74,146 C60,148 50,134 62,116Z',
} as const;

interface Face {
  /**
   * Used for the head and again for the nose.
   */
  skin: Material;
  /** Brows and the ground of the eyes, and what is painted on cheeks and forehead. */
  dark: string;
  /**
   * Colours the cheeks and the forehead sign. On demons it also tints the halo, while gods have a
   * fixed pale gold one.
   */
  bright: string;
  paint: keyof typeof BROWS;
  /**
   * Name of the icon on the forehead, passed to the imported `sign`.
   */
  sign: string;
}

/**
 * Left half only, from brow to chin; `both` supplies the right. The crown, horns and mouths are
 * fitted to this shape by fixed coordinates, so a new outline means checking those too.
 */
const FACE = 'M101,24 C62,24 34,50 34,96 C34,142 66,180 101,190Z';

/**
 * The field `sign` is taken under the name `name`, because a local `sign` would hide the imported
 * function that is called below.
 */
function face({ skin, dark, bright, paint, sign: name }: Face): Piece[] {
  // Paint goes on from the skin up: cheeks, brows, white of the eyes, pupils, glints. The white
  // has to follow the brows, which form the dark ground around it. Glints are doubled like the
  // rest, so they mirror each other, at x 70 on the left and 130 on the right, each a little
  // outside its pupil. The nose is last and covers any paint near the middle.
  return [
    solid(both(FACE), skin),
    mark(both(CHEEKS[paint]), bright, 0.9),
    mark(both(BROWS[paint]), dark),
    mark(both('M50,98 C60,86 82,88 90,102 C78,112 58,110 50,98Z'), '#fffaf0'),
    mark(both(round(72, 99, 6)), '#1b1218'),
    mark(both(round(70, 96.5, 2)), '#ffffff'),
    sign(name, 100, 58, 36, bright),
    solid(both('M101,104 C92,106 86,124 84,132 C88,140 96,138 101,139Z'), skin),
  ];
}

/** Gods wear a crown with silk balls. */
const god = (look: Face, balls: MaterialName): Piece[] => [
  light(100, 100, 98, '#fff0b8', 0.55),
  cord('M38,52 C22,80 24,120 30,150 M162,52 C178,80 176,120 170,150', balls, 5),
  solid(round(30, 154, 8), 'gold'),
  solid(round(170, 154, 8), 'gold'),
  ...face(look),
  mark(both('M101,152 C88,150 80,154 74,150 C78,164 90,168 101,168Z'), '#b3212c'),
  crease('M76,151 C88,156 112,156 124,151', 2.2, '#5e1018'),
  solid(both('M101,40 C74,38 54,44 38,58 L30,34 C50,14 74,8 101,2Z'), 'gold'),
  ...[44, 72, 100, 128, 156].flatMap((x) => [
    solid(round(x, 28 - 14 * (1 - Math.abs(x - 100) / 70), 10), balls),
  ]),
];

/** Demons have horns, and teeth that they like to show. */
const demon = (look: Face, horns: MaterialName): Piece[] => [
  light(100, 110, 98, look.bright, 0.35),
  solid(both('M64,52 C38,50 16,30 24,0 C38,20 60,24 86,36Z'), horns),
  ...face(look),
  solid(both('M101,146 C82,142 66,146 56,138 C60,164 78,176 101,176Z'), 'dark'),
  mark(both('M64,144 L74,146 L68,164Z M80,146 L90,147 L86,158Z M92,147 L100,147 L97,156Z'), '#fffaf0'),
];

/**
 * Skins, each as three tones from light to dark. They are separate from the named materials: the
 * text 'red' handed to `god` as a second argument picks a shared material, not the constant `red`
 * here.
 */
const white: Material = ['#ffffff', '#f3ece0', '#b9aa9c'];
const red: Material = ['#ff9f86', '#d5412f', '#7e1a1e'];
/**
 * Worn by a god and a demon, as are `blue` and `black`, so a change of tone shows on two masks.
 */
const green: Material = ['#b9efb4', '#4aa05c', '#1d5a3c'];
const blue: Material = ['#b5dcff', '#3f7fce', '#1f3f80'];
const golden: Material = ['#fff0b0', '#f0bd45', '#a9661e'];
const rose: Material = ['#ffe5ea', '#f4a3b6', '#a34a6c'];
/**
 * The judge's mask pairs this with a pale `dark`, so that the brows stand out from the skin; the
 * soot mask keeps them nearly black.
 */
const black: Material = ['#7d7a90', '#38344a', '#171422'];
const violet: Material = ['#dcc4ff', '#8552c4', '#42226e'];
const orange: Material = ['#ffdf9c', '#ee8a34', '#9c3e1a'];

const MASKS: Readonly<Record<string, Relic>> = {
  'mask-thunder': () =>
    god({ skin: blue, dark: '#16203e', bright: '#ffd75e', paint: 'flames', sign: 'lightning-trio' }, 'red'),
  'mask-rice': () =>
    god({ skin: white, dark: '#6b3a2a', bright: '#e58a6c', paint: 'drops', sign: 'grain' }, 'leaf'),
  'mask-luck': () =>
    god({ skin: red, dark: '#2a0e12', bright: '#ffe08a', paint: 'wings', sign: 'clover' }, 'jade'),
  'mask-tea': () =>
    god({ skin: green, dark: '#12301e', bright: '#f4f0c4', paint: 'drops', sign: 'teapot-leaves' }, 'pink'),
  'mask-judge': () =>
    god({ skin: black, dark: '#f4efe6', bright: '#e8c35a', paint: 'wings', sign: 'moon' }, 'violet'),
  'mask-wind': () =>
    god({ skin: rose, dark: '#5a2a66', bright: '#7fb6e8', paint: 'flames', sign: 'whirlwind' }, 'blue'),
  'mask-well': () =>
    demon({ skin: blue, dark: '#0e1c3c', bright: '#9ff0e4', paint: 'drops', sign: 'drop' }, 'bone'),
  'mask-umbrella': () =>
    demon({ skin: violet, dark: '#1e0f38', bright: '#ffb0cf', paint: 'wings', sign: 'umbrella' }, 'dark'),
  'mask-taxes': () =>
    demon({ skin: golden, dark: '#3a1d0c', bright: '#b8322a', paint: 'flames', sign: 'two-coins' }, 'red'),
  'mask-comet': () =>
    demon({ skin: orange, dark: '#40120e', bright: '#fff2b0', paint: 'wings', sign: 'comet-spark' }, 'fire'),
  'mask-mosquito': () =>
    demon({ skin: green, dark: '#10291c', bright: '#f2685a', paint: 'flames', sign: 'fly' }, 'wood'),
  'mask-soot': () =>
    demon({ skin: black, dark: '#0b0910', bright: '#ff8a4c', paint: 'drops', sign: 'flame' }, 'iron'),
};

interface Screen {
  paper: Material;
  /**
   * Colours the figure and its two sticks alike, so they read as one shadow.
   */
  ink: string;
  /**
   * The halo around the whole screen; it does not tint the paper.
   */
  lamp: string;
}

/**
 * Dark ink on warm paper, so the figure reads as a shadow before a lamp.
 */
const day: Screen = { paper: ['#fffbe4', '#ffdf9a', '#e79a4c'], ink: '#2c1512', lamp: '#ffdf9a' };
/**
 * The contrast is turned round: pale ink on dark paper, so the figure seems to shine. Ink and
 * paper must be changed together, or the figure fades into its ground.
 */
const night: Screen = { paper: ['#59548c', '#2a2654', '#120f2c'], ink: '#a8f0ff', lamp: '#8f8cff' };

/** A figure on its sticks, seen through the lit paper. */
const screen = (name: string, { paper, ink, lamp }: Screen): Piece[] => [
  light(100, 100, 99, lamp, 0.65),
  solid(slab(16, 26, 168, 138, 8), 'wood'),
  solid(slab(27, 37, 146, 116, 4), paper),
  mark('M86,118 L88,118 L78,153 L75,153Z M114,118 L116,118 L125,153 L122,153Z', ink, 0.7),
  sign(name, 100, 93, 98, ink),
  solid(both('M101,8 L60,8 C50,22 30,24 10,18 C14,34 26,42 40,42 L101,42Z'), 'red'),
  mark(both('M101,32 L44,32 L40,36 L101,36Z'), '#ffd98a', 0.9),
  solid(slab(26, 160, 148, 13, 5), 'red'),
  ...placed([cord('M100,60 L100,120', 'gold', 8)], 38, 182, 0.5),
  ...placed([cord('M100,60 L100,120', 'gold', 8)], 162, 182, 0.5),
];

/**
 * The second item is one of the two palettes above. Its label `light` is only a name inside the
 * type and has nothing to do with the imported function.
 */
const SCREENS: Readonly<Record<string, readonly [figure: string, light: Screen]>> = {
  'screen-crane': ['paper-crane', day],
  'screen-hare': ['rabbit', day],
  'screen-kite': ['kite', day],
  'screen-tiger': ['tiger-head', day],
  'screen-stag': ['deer', day],
  'screen-dragon': ['sea-dragon', day],
  'screen-fox': ['fox', night],
  'screen-owl': ['owl', night],
  'screen-spider': ['spider-alt', night],
  'screen-wolf': ['wolf-howl', night],
  'screen-bat': ['bat', night],
  'screen-hydra': ['hydra', night],
};

/**
 * Masks and screens share one set of names. Their prefixes keep them apart; if two names were
 * equal, the screen would win, being spread last.
 */
export const relicsOfStage: Readonly<Record<string, Relic>> = {
  ...MASKS,
  ...Object.fromEntries(
    Object.entries(SCREENS).map(([name, [figure, lamp]]): [string, Relic] => [
      name,
      () => screen(figure, lamp),
    ]),
  ),
};
