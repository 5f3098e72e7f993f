/*
 * Answers an address in the attention folder with one canvas, either a code by itself or a poster
 * of peaks and cranes that may carry a code on a card. The folder's batch is the address itself,
 * so each picture is made alone, and it is returned under its full address.
 */
import { box, type Canvas, chance, disc, type Pen, picture } from './canvas.ts';
import { crane } from './foreground.ts';
import type { Folder } from './index.ts';
import { DAWN, paintPeaks } from './peaks.ts';

// The code behind which the game's account lies at a platform, and posters that ask to follow it. Nobody can read the
// code: the sample world has no such account.

const INK = '#2a2438';
const PAPER = '#fbf6e6';
const MODULES = 25;
const CORNER = 7;

/**
 * Nested squares of 7, 5 and 3 modules, each painted over the one before. The units are modules,
 * so the pen has to be scaled already.
 */
function finder(pen: Pen, column: number, row: number): void {
  for (const [inset, colour] of [
    [0, INK],
    [1, PAPER],
    [2, INK],
  ] as const) {
    pen.fillStyle = colour;
    pen.fillRect(column + inset, row + inset, CORNER - 2 * inset, CORNER - 2 * inset);
  }
}

/** Squares in a pattern of the name's own, around the game's crane. */
function code(pen: Pen, name: string, x: number, y: number, size: number): void {
  const roll = chance(name);
  pen.save();
  pen.translate(x, y);
  pen.scale(size / MODULES, size / MODULES);
  pen.fillStyle = INK;
  for (let row = 0; row < MODULES; row++)
    for (let column = 0; column < MODULES; column++) if (roll() < 0.48) pen.fillRect(column, row, 1.02, 1.02);
  const last = MODULES - CORNER;
  for (const [column, row] of [
    [0, 0],
    [last, 0],
    [0, last],
  ]) {
    pen.fillStyle = PAPER;
    // The paper reaches one module beyond the corner square and covers the random squares there.
    // On a poster this overhang stays within the card's margin of 20: at size 200 a module is 8
    // wide.
    pen.fillRect(column - 1, row - 1, CORNER + 2, CORNER + 2);
    finder(pen, column, row);
  }
  disc(pen, MODULES / 2, MODULES / 2, 4.4, PAPER);
  disc(pen, MODULES / 2, MODULES / 2, 3.7, '#3f8f8a');
  crane(pen, MODULES / 2, MODULES / 2 + 0.4, 6);
  pen.restore();
}

function poster(pen: Pen, name: string, width: number, height: number): void {
  box(pen, 0, 0, width, height, 20);
  pen.clip();
  paintPeaks(pen, width, height, { hour: DAWN, horizon: 0.62, sun: [0.3, 0.4], size: 1.1, seed: 'follow' });
  crane(pen, width * 0.24, height * 0.4, Math.min(width, height) * 0.42);
  crane(pen, width * 0.48, height * 0.24, Math.min(width, height) * 0.2);
  if (name === 'attention_sy_bg') return;
  // On a poster of 776 by 400 the code is 200 wide and starts at x 537.2, y 100.
  const size = Math.min(width, height) * 0.5;
  const [x, y] = [width * 0.95 - size, (height - size) / 2];
  box(pen, x - 20, y - 20, size + 40, size + 40, 16);
  pen.fillStyle = PAPER;
  pen.fill();
  code(pen, name, x, y, size);
}

function draw(name: string): Canvas {
  if (name.startsWith('code_')) return picture(440, 440, (pen) => code(pen, name, 0, 0, 440));
  const height = name.startsWith('bg_') ? 840 : 400;
  const width = name.startsWith('bg_') ? 888 : 776;
  return picture(width, height, (pen) => poster(pen, name, width, height));
}

const START = 'icons/attention/';

export const followPictures: Folder = {
  start: START,
  batch: (address) => address,
  // Without the prefix and the file ending, the rest of the address decides which picture is
  // drawn.
  draw: (_, address) => ({ [address]: draw(address.slice(START.length).replace(/\.\w+$/, '')) }),
};
