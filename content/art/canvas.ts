import { createRequire } from 'node:module';
import { type Canvas, createCanvas, GlobalFonts, type SKRSContext2D } from '@napi-rs/canvas';
import { hash } from '../define.ts';

export type Pen = SKRSContext2D;
export type { Canvas };

const require = createRequire(import.meta.url);
GlobalFonts.registerFromPath(
  require.resolve('@fontsource/marcellus/files/marcellus-latin-400-normal.woff2'),
  'ArtTitle',
);
GlobalFonts.registerFromPath(
  require.resolve('@fontsource/alegreya-sans/files/alegreya-sans-latin-700-normal.woff2'),
  'ArtDigits',
);

/** The font of words on pictures. In the face of titles 1 is a stroke and 0 a ring, so digits have another one. */
export function setFont(pen: Pen, size: number, words: string): void {
  const isNumber = /^\d+\+?$/.test(words);
  pen.font = isNumber ? `${size * 1.06}px ArtDigits` : `${size}px ArtTitle`;
  pen.fontFeatureSettings = '"lnum"';
}

/** The colours of the game's look. */
export const look = {
  panelTop: '#22303c',
  panelBottom: '#161f28',
  line: '#8d7142',
  card: '#0f171e',
  cardLine: '#35424e',
  text: '#ebe6d5',
  quiet: '#9fb0bd',
  title: '#e8c27a',
  jade: ['#35a58a', '#1d6b5b', '#9fdcc9'],
  gold: ['#d9a441', '#9a6a22', '#f4dba4'],
  slate: ['#3d4d5b', '#2a3743', '#73818d'],
  red: '#e0432f',
} as const;

/** Quality colours from 1 on; the goods of later grades glow in colours of their own. */
const QUALITIES = [
  '#9aa7b0',
  '#5fb56a',
  '#4c93d9',
  '#a66be0',
  '#e39a3b',
  '#d9503f',
  '#e8c27a',
  '#f07ab0',
  '#58d6d0',
  '#ff8a5c',
  '#c9f06a',
  '#8fa6ff',
  '#ffd24a',
  '#f4f0ff',
];
export const qualityColour = (quality: number) => QUALITIES[Math.min(Math.max(quality, 1), 14) - 1];

export function picture(width: number, height: number, draw: (pen: Pen) => void): Canvas {
  const canvas = createCanvas(Math.max(1, Math.round(width)), Math.max(1, Math.round(height)));
  if (!isSketch) draw(canvas.getContext('2d'));
  return canvas;
}

/** A pen that only measures. */
export const measuringPen = (): Pen => createCanvas(1, 1).getContext('2d');

let isSketch = false;

/** Draws without painting, for whoever asks only how large everything is. */
export const sketch = <Result>(draw: () => Result): Result => within(true, draw);

/** Paints in a sketch, too: what is drawn here decides how large something is. Tells whether it is one. */
export function painted<Result>(draw: (isRough: boolean) => Result): Result {
  const isRough = isSketch;
  return within(false, () => draw(isRough));
}

function within<Result>(isSketched: boolean, draw: () => Result): Result {
  const before = isSketch;
  isSketch = isSketched;
  try {
    return draw();
  } finally {
    isSketch = before;
  }
}

/** Draws with the state of the pen kept for whoever comes next. */
export function apart(pen: Pen, draw: () => void): void {
  pen.save();
  draw();
  pen.restore();
}

/** Numbers from 0 to 1 that are the same for the same name. */
export function chance(name: string): () => number {
  let state = hash(name) || 1;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

function channels(colour: string): number[] {
  const value = Number.parseInt(colour.slice(1, 7), 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

const hex = (parts: readonly number[]) =>
  `#${parts.map((value) => Math.round(value).toString(16).padStart(2, '0')).join('')}`;

/** Mixes two `#rrggbb` colours; 0 gives the first, 1 the second. */
export function mix(from: string, to: string, part: number): string {
  const [a, b] = [channels(from), channels(to)];
  return hex(a.map((value, i) => value + (b[i] - value) * part));
}
export const lighter = (colour: string, part: number) => mix(colour, '#ffffff', part);
export const darker = (colour: string, part: number) => mix(colour, '#000000', part);

/** The same colour with more in it: what is mixed from two grows dull. */
export function vivid(colour: string, more: number): string {
  const parts = channels(colour);
  const grey = (Math.max(...parts) + Math.min(...parts)) / 2;
  return hex(parts.map((value) => Math.min(255, Math.max(0, grey + (value - grey) * more))));
}

/** The colour with an opacity from 0 to 1. */
export function clear(colour: string, alpha: number): string {
  const value = Math.round(Math.min(1, Math.max(0, alpha)) * 255);
  return colour.slice(0, 7) + value.toString(16).padStart(2, '0');
}

export function downwards(pen: Pen, top: number, bottom: number, ...colours: string[]) {
  const gradient = pen.createLinearGradient(0, top, 0, bottom);
  colours.forEach((colour, i) => {
    gradient.addColorStop(colours.length > 1 ? i / (colours.length - 1) : 0, colour);
  });
  return gradient;
}

export function outwards(pen: Pen, x: number, y: number, radius: number, ...colours: string[]) {
  const gradient = pen.createRadialGradient(x, y, 0, x, y, Math.max(radius, 0.01));
  colours.forEach((colour, i) => {
    gradient.addColorStop(colours.length > 1 ? i / (colours.length - 1) : 0, colour);
  });
  return gradient;
}

/** Light that falls on the ground at a point, white in its middle; `strength` from 0 to 1. */
export function lightColumn(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  height: number,
  colour: string,
  strength = 1,
): void {
  for (const [scale, tone, alpha] of [
    [1, colour, 0.3],
    [0.62, lighter(colour, 0.3), 0.5],
    [0.26, '#ffffff', 0.85],
  ] as const) {
    const half = (width * scale) / 2;
    const full = clear(tone, strength * alpha);
    pen.fillStyle = downwards(pen, y - height, y, clear(tone, 0), full, full);
    pen.beginPath();
    pen.moveTo(x - half * 0.7, y - height);
    pen.lineTo(x + half * 0.7, y - height);
    pen.lineTo(x + half, y);
    pen.ellipse(x, y, half, half * 0.4, 0, 0, Math.PI);
    pen.fill();
  }
}

export function box(pen: Pen, x: number, y: number, w: number, h: number, radius: number): void {
  pen.beginPath();
  pen.roundRect(x, y, w, h, Math.min(radius, w / 2, h / 2));
}

export function disc(pen: Pen, x: number, y: number, radius: number, fill?: Pen['fillStyle']): void {
  pen.beginPath();
  pen.arc(x, y, Math.max(0, radius), 0, Math.PI * 2);
  if (fill === undefined) return;
  pen.fillStyle = fill;
  pen.fill();
}

/** A closed shape from points x, y, x, y …; with `round` its corners flow. */
export function shape(pen: Pen, points: readonly number[], round = false): void {
  pen.beginPath();
  const count = points.length / 2;
  const at = (i: number) => [points[(i % count) * 2], points[(i % count) * 2 + 1]] as const;
  if (!round) {
    for (let i = 0; i < count; i++) pen.lineTo(...at(i));
  } else {
    for (let i = 0; i <= count; i++) {
      const [[x, y], [nextX, nextY]] = [at(i), at(i + 1)];
      if (i === 0) pen.moveTo((x + nextX) / 2, (y + nextY) / 2);
      else pen.quadraticCurveTo(x, y, (x + nextX) / 2, (y + nextY) / 2);
    }
  }
  pen.closePath();
}

export function text(
  pen: Pen,
  words: string,
  x: number,
  y: number,
  size: number,
  fill: Pen['fillStyle'],
  outline?: string,
): void {
  setFont(pen, size, words);
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  if (outline) {
    pen.lineJoin = 'round';
    pen.lineWidth = size / 6;
    pen.strokeStyle = outline;
    pen.strokeText(words, x, y);
  }
  pen.fillStyle = fill;
  pen.fillText(words, x, y);
}
