import {
  apart,
  clear,
  darker,
  disc,
  downwards,
  lightColumn,
  lighter,
  measuringPen,
  outwards,
  type Pen,
  picture,
  qualityColour,
  setFont,
  shape,
} from './canvas.ts';
import type { Folder } from './index.ts';
import { pack } from './sheet.ts';

/** The styles of damage numbers: fill from above to below, outline, height of the characters. */
const STYLES: Record<string, readonly [top: string, low: string, outline: string, size: number]> = {
  normal: ['#fff6d0', '#f2b648', '#43230a', 31],
  crit: ['#ffe9a8', '#ff6a3c', '#5a0f06', 48],
  hurt: ['#ffd2c8', '#f0564a', '#3f0a0a', 25],
  heal: ['#e4ffd8', '#4fce6c', '#0a3d1d', 25],
  fere: ['#f0e0ff', '#c3a6f2', '#2c1058', 17],
  pet: ['#def2ff', '#94c8ee', '#0b2c58', 17],
  fire: ['#ffeec0', '#efb48c', '#5c1e00', 17],
  god: ['#ffffff', '#f0e2b0', '#6e4300', 17],
  soul: ['#e0fff8', '#94d8d0', '#084542', 17],
  others: ['#f4f0e4', '#c4c2b8', '#20242a', 17],
};
const CHARACTERS = '0123456789,+-.KMB';
const WORDS = { miss: 'MISS', crit: 'CRIT', immune: 'IMMUNE', block: 'BLOCK' };
/** The digits are large on the screen for a moment, and screens are sharp. */
const DENSITY = 2;
/** Words are smaller than digits: the value counts. */
const WORD_SIZE = 0.62;

/** The characters stand on a common line, each as wide as it is plus its outline. */
function glyph(words: string, [top, low, outline, full]: (typeof STYLES)[string], edge: number) {
  const size = words.length > 1 ? full * WORD_SIZE : full;
  const write = (pen: Pen) => {
    setFont(pen, size, words);
    pen.textBaseline = 'alphabetic';
  };
  const pen = measuringPen();
  write(pen);
  const { width } = pen.measureText(words);
  const [height, base] = [full + edge * 2, edge + full * 0.86];
  const gap = words.length > 1 ? 5 : 0;
  return picture(Math.ceil(width) + edge * 2 + gap, height, (pen) => {
    write(pen);
    pen.lineJoin = 'round';
    for (const [colour, line] of [
      [clear(outline, 0.35), edge * 2],
      [outline, edge * 1.3],
    ] as const) {
      pen.strokeStyle = colour;
      pen.lineWidth = line;
      pen.strokeText(words, edge, base);
    }
    pen.fillStyle = downwards(pen, base - size * 0.72, base, top, low);
    pen.fillText(words, edge, base);
    // Thin strokes vanish over a busy map.
    pen.strokeStyle = pen.fillStyle;
    pen.lineWidth = size / 26;
    pen.strokeText(words, edge, base);
  });
}

/** A sheet of digits and words, each a frame of its own. */
export const damage: Folder = {
  start: 'damage/',
  batch: (name) => name.replace(/\.\w+$/, ''),
  draw(batch) {
    const name = batch.slice(batch.lastIndexOf('/') + 1);
    const [top, low, outline, size] = STYLES[name] ?? STYLES.normal;
    const style = [top, low, outline, size * DENSITY] as const;
    const edge = Math.round(style[3] / 8);
    const entries = [...[...CHARACTERS].map((character) => [character, character]), ...Object.entries(WORDS)];
    const { canvas, places } = pack(entries.map(([, words]) => glyph(words, style, edge)));
    return {
      [`${batch}.png`]: canvas,
      [`${batch}.json`]: {
        file: `${name}.png`,
        overlap: edge * 2,
        density: DENSITY,
        frames: Object.fromEntries(entries.map(([key], i) => [key, places[i]])),
      },
    };
  },
};

/** A medal of glass in the colour of a quality, in a gold rim: goods on the ground are readable on any land. */
const plate = (colour: string, quality: number) =>
  picture(50, 50, (pen) => {
    disc(pen, 25, 28, 21.5, '#0a0f1470');
    disc(pen, 25, 25, 22, '#2a1a0c');
    disc(pen, 25, 25, 21, downwards(pen, 4, 46, '#fff0bd', '#d9a441', '#8a5a1c'));
    disc(pen, 25, 25, 17.5, darker(colour, 0.75));
    disc(
      pen,
      25,
      25,
      16.8,
      outwards(pen, 25, 34, 27, lighter(colour, 0.12), darker(colour, 0.35), darker(colour, 0.66)),
    );
    pen.beginPath();
    pen.ellipse(25, 15.5, 11.5, 5.5, 0, 0, Math.PI * 2);
    pen.fillStyle = downwards(pen, 10, 21, '#ffffff8c', '#ffffff0a');
    pen.fill();
    if (quality < 3) return;
    // The better goods sparkle.
    for (const [x, y, size] of [
      [39.5, 11, 7],
      [9, 36, 4.5],
    ]) {
      const [a, b] = [size, size * 0.2];
      shape(pen, [
        x,
        y - a,
        x + b,
        y - b,
        x + a,
        y,
        x + b,
        y + b,
        x,
        y + a,
        x - b,
        y + b,
        x - a,
        y,
        x - b,
        y - b,
      ]);
      pen.fillStyle = '#fffbe6';
      pen.fill();
    }
  });

/** What lies around it: a glow on the ground, and for the better goods a ray that shows from afar. */
const light = (colour: string, quality: number) =>
  picture(96, 240, (pen) => {
    apart(pen, () => {
      pen.translate(48, 134);
      pen.scale(1, 0.5);
      disc(pen, 0, 0, 46, outwards(pen, 0, 0, 46, clear(lighter(colour, 0.3), 0.75), clear(colour, 0)));
    });
    if (quality >= 4) lightColumn(pen, 48, 134, 34, 20 * quality, colour, 0.8);
  });

/** What goods lie on: `plate_5`, `light_5` by their quality. */
export const drops: Folder = {
  start: 'drop/',
  batch: (name) => name,
  draw(_, name) {
    const quality = Number(/(\d+)\D*$/.exec(name)?.[1] ?? 1);
    const colour = qualityColour(quality);
    return { [name]: name.includes('light') ? light(colour, quality) : plate(colour, quality) };
  },
};
