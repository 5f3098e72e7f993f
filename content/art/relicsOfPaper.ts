/*
 * Draws paper talismans and offers them as a table from name to drawing function. Each row of that
 * table pairs a sign with one of four palettes, and the pieces are built only when a relic's
 * function is called. Within a talisman the order is depth: the sheet covers the lower end of the
 * cord, and the ink and seal lie on the sheet.
 */
import { Path2D } from '@napi-rs/canvas';
import { iconPath } from './icons.ts';
import type { Material } from './materials.ts';
import { cord, light, mark, type Piece, type Relic, round, slab, solid, without } from './relicKit.ts';

// Talismans that are written: a strip of paper with a sign in ink, sealed at its foot.

interface Paper {
  /**
   * Three tones, light to dark. The first also paints the dot inside the seal, so it has to stand
   * out against `seal`.
   */
  sheet: Material;
  ink: string;
  seal: string;
  tassel: Material;
  glow: string;
}

const yellow: Paper = {
  sheet: ['#fff6cf', '#f6d984', '#cf9a44'],
  ink: '#b92f25',
  seal: '#c2382c',
  tassel: ['#ff9a84', '#d8463a', '#8a1f22'],
  glow: '#ffe7a0',
};
const sky: Paper = {
  sheet: ['#f6fdff', '#c3e3f5', '#7fa9cc'],
  ink: '#1f4f94',
  seal: '#c2382c',
  tassel: ['#cdefff', '#4f9fe0', '#27548f'],
  glow: '#bfe6ff',
};
const leaf: Paper = {
  sheet: ['#f8ffe6', '#cfe3a4', '#8aa65c'],
  ink: '#2c5a2c',
  seal: '#c2382c',
  tassel: ['#d8ffb0', '#6fb04a', '#35692c'],
  glow: '#d3f5a6',
};
const night: Paper = {
  sheet: ['#66588c', '#34294f', '#17112a'],
  ink: '#ffd873',
  seal: '#ffd873',
  tassel: ['#ffe9a0', '#e0a83a', '#8e5a1a'],
  glow: '#b18cff',
};

/** By their names: the sign that is written, and on which paper. */
const SLIPS: Readonly<Record<string, readonly [sign: string, paper: Paper]>> = {
  'slip-kettle': ['teapot', yellow],
  'slip-broom': ['broom', yellow],
  'slip-lantern': ['old-lantern', yellow],
  'slip-door': ['wooden-door', yellow],
  'slip-bowl': ['bowl-of-rice', yellow],
  'slip-bed': ['bed', yellow],
  'slip-rain': ['raining', sky],
  'slip-wind': ['whirlwind', sky],
  'slip-thunder': ['thunder-struck', sky],
  'slip-snow': ['snowflake-1', sky],
  'slip-fog': ['fog', sky],
  'slip-sun': ['sun', sky],
  'slip-bridge': ['arch-bridge', leaf],
  'slip-pine': ['pine-tree', leaf],
  'slip-stairs': ['stairs', leaf],
  'slip-home': ['house', leaf],
  'slip-signpost': ['direction-signs', leaf],
  'slip-egg': ['cosmic-egg', night],
  'slip-face': ['invisible-face', night],
  'slip-mouth': ['worm-mouth', night],
  'slip-portal': ['portal', night],
};

/**
 * Side of the square for the sign. The ink frame is 87 wide inside, so 84 leaves 1.5 free at left
 * and right.
 */
const SIGN = 84;

/**
 * Scales by 84 / 512, about 0.164, and shifts by 58 and 56, so a 512-unit square lands on 58 to
 * 142 across and 56 to 140 down. The three strokes at the foot start at 144, just below it. The
 * shape is added to a new path, so the icon's own path keeps its size.
 */
function written(sign: string, ink: string): Piece {
  const path = new Path2D();
  const scale = SIGN / 512;
  path.addPath(iconPath(sign), { a: scale, b: 0, c: 0, d: scale, e: 100 - SIGN / 2, f: 98 - SIGN / 2 });
  return mark(path, ink);
}

const slip = (sign: string, { sheet, ink, seal, tassel, glow }: Paper): Piece[] => [
  light(100, 100, 98, glow, 0.5),
  cord('M100,26 C92,8 108,8 100,26', tassel, 5),
  solid('M46,30 L60,18 L140,18 L154,30 L154,186 L46,186Z', sheet),
  mark(without(slab(53, 32, 94, 147, 4), slab(56.5, 35.5, 87, 140, 3)), ink, 0.75),
  mark('M84,42 H116 V46 H84Z M76,49 H124 V52 H76Z', ink, 0.85),
  written(sign, ink),
  mark('M98,144 H102 V170 H98Z M86,148 H90 V166 H86Z M110,148 H114 V166 H110Z', ink, 0.8),
  mark(slab(124, 152, 17, 17, 3), seal),
  mark(round(132.5, 160.5, 4), sheet[0]),
];

export const relicsOfPaper: Readonly<Record<string, Relic>> = Object.fromEntries(
  Object.entries(SLIPS).map(([name, [sign, paper]]) => [name, () => slip(sign, paper)]),
);
