import {
  apart,
  box,
  clear,
  darker,
  disc,
  downwards,
  lighter,
  outwards,
  type Pen,
  picture,
  qualityColour,
} from './canvas.ts';
import type { Folder } from './index.ts';
import { pack } from './sheet.ts';

/** The styles of damage numbers: fill from above to below, outline, height of the characters. */
const STYLES: Record<string, readonly [top: string, low: string, outline: string, size: number]> = {
  normal: ['#fffbe6', '#ffc23c', '#4a2200', 25],
  crit: ['#fff3b8', '#ff5a2c', '#570d05', 32],
  hurt: ['#ffdcd4', '#ff4636', '#450808', 25],
  heal: ['#f0ffe2', '#4fdc6c', '#0a3d1d', 25],
  fere: ['#f8ecff', '#b673ff', '#300e5c', 23],
  pet: ['#ecf8ff', '#4cb4ff', '#0b2c58', 23],
  fire: ['#fff4cc', '#ff8d2e', '#5c1e00', 23],
  god: ['#ffffff', '#ffe27a', '#6e4300', 27],
  soul: ['#eefffb', '#3fd6c4', '#084542', 23],
};
const CHARACTERS = '0123456789,+-.KMB';
const WORDS = { miss: 'MISS', crit: 'CRIT', immune: 'IMMUNE', block: 'BLOCK' };
/** Words are smaller than digits: the value counts. */
const WORD_SIZE = 0.62;

/** The characters stand on a common line, each as wide as it is plus its outline. */
function glyph(words: string, [top, low, outline, full]: (typeof STYLES)[string], edge: number) {
  const size = words.length > 1 ? full * WORD_SIZE : full;
  const write = (pen: Pen) => {
    pen.font = `${size}px ArtTitle`;
    pen.textBaseline = 'alphabetic';
  };
  let width = 0;
  picture(1, 1, (pen) => {
    write(pen);
    width = pen.measureText(words).width;
  });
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
    const style = STYLES[name] ?? STYLES.normal;
    const edge = Math.round(style[3] / 7);
    const entries = [...[...CHARACTERS].map((character) => [character, character]), ...Object.entries(WORDS)];
    const { canvas, places } = pack(entries.map(([, words]) => glyph(words, style, edge)));
    return {
      [`${batch}.png`]: canvas,
      [`${batch}.json`]: {
        file: `${name}.png`,
        overlap: edge * 2,
        frames: Object.fromEntries(entries.map(([key], i) => [key, places[i]])),
      },
    };
  },
};

/** A coin with a rim in the colour of a quality: goods on the ground are readable on any land. */
const plate = (colour: string) =>
  picture(50, 50, (pen) => {
    disc(pen, 25, 27, 22, '#0a0f1466');
    disc(pen, 25, 25, 22, outwards(pen, 25, 18, 24, darker(colour, 0.45), '#141c24'));
    pen.strokeStyle = downwards(pen, 2, 48, lighter(colour, 0.6), colour);
    pen.lineWidth = 3;
    pen.stroke();
  });

/** What lies around it: a glow on the ground, and for the better goods a ray that shows from afar. */
const light = (colour: string, quality: number) =>
  picture(96, 240, (pen) => {
    apart(pen, () => {
      pen.translate(48, 134);
      pen.scale(1, 0.5);
      disc(pen, 0, 0, 46, outwards(pen, 0, 0, 46, clear(lighter(colour, 0.3), 0.75), clear(colour, 0)));
    });
    if (quality < 4) return;
    for (const [width, alpha] of [
      [30, 0.35],
      [14, 0.5],
      [4, 0.8],
    ]) {
      const ray = pen.createLinearGradient(0, 134, 0, 134 - 20 * quality);
      ray.addColorStop(0, clear(lighter(colour, 0.5), alpha));
      ray.addColorStop(1, clear(colour, 0));
      pen.fillStyle = ray;
      box(pen, 48 - width / 2, 0, width, 134, width / 2);
      pen.fill();
    }
  });

/** What goods lie on: `plate_5`, `light_5` by their quality. */
export const drops: Folder = {
  start: 'drop/',
  batch: (name) => name,
  draw(_, name) {
    const quality = Number(/(\d+)\D*$/.exec(name)?.[1] ?? 1);
    const colour = qualityColour(quality);
    return { [name]: name.includes('light') ? light(colour, quality) : plate(colour) };
  },
};
