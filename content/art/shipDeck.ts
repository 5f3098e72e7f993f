/*
 * Paints a whole ship over clouds and cuts it into tiles. `deck` paints from the bottom up: sky,
 * clouds, shade, planks, rail, house, outline, masts and figurehead, so a step that moves may
 * vanish under another. The grade changes only the colours. One `roll` passes through the clouds
 * and then the planks, so one more or one fewer call to it shifts what follows.
 */
import { Path2D } from '@napi-rs/canvas';
import {
  apart,
  type Canvas,
  chance,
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
import { cloud } from './cloudSea.ts';
import type { Folder } from './index.ts';
import { OUTLINE } from './materials.ts';

// The deck of a war ship from above, its bow to the right, over a sea of clouds. It is cut into tiles: "3_7.png" is the
// eighth of the third deck.

const TILE = 256;
const [COLUMNS, ROWS] = [4, 3];
const [WIDTH, HEIGHT] = [TILE * COLUMNS, TILE * ROWS];
const MIDDLE = HEIGHT / 2;
/**
 * The hull mirrors itself about MIDDLE, with the stern near x = 70 and the bow at 992. The same
 * path serves as shade, clip, rail and outline, so they change together.
 */
const HULL = new Path2D(
  `M70,${MIDDLE - 170} Q56,${MIDDLE} 70,${MIDDLE + 170} Q150,${MIDDLE + 280} 440,${MIDDLE + 284} Q820,${MIDDLE + 270} 992,${MIDDLE} Q820,${MIDDLE - 270} 440,${MIDDLE - 284} Q150,${MIDDLE - 280} 70,${MIDDLE - 170}Z`,
);

/** From grade to grade the wood grows darker and nobler. */
const WOODS = [
  '#c79a62',
  '#c08e55',
  '#b67c48',
  '#ab6d45',
  '#9c5f46',
  '#8f5650',
  '#7f5462',
  '#6c5678',
  '#5a5c8e',
];

function planks(pen: Pen, wood: string, roll: () => number): void {
  const board = 32;
  for (let y = 0; y < HEIGHT; y += board) {
    // Each row starts up to one board's length left of the picture, which staggers the joints and
    // leaves no gap at the edge.
    for (let x = -roll() * 220; x < WIDTH; x += 220) {
      pen.fillStyle = roll() > 0.5 ? lighter(wood, roll() * 0.1) : darker(wood, roll() * 0.1);
      pen.fillRect(x, y, 220, board);
      pen.fillStyle = clear(darker(wood, 0.55), 0.5);
      pen.fillRect(x, y, 2.5, board);
      disc(pen, x + 9, y + board / 2, 2.2, darker(wood, 0.5));
    }
    pen.fillRect(0, y, WIDTH, 2.5);
  }
}

/** A mast with its yard across the ship, and the shade that both throw. */
function mast(pen: Pen, x: number, reach: number, cloth: string): void {
  apart(pen, () => {
    pen.fillStyle = clear('#1d1014', 0.25);
    pen.fillRect(x - 4, MIDDLE - reach + 16, 30, reach * 2);
  });
  // The lightest stop lies left of the centre, which makes the flat bar look round.
  const fold = pen.createLinearGradient(x - 14, 0, x + 14, 0);
  for (const [at, colour] of [
    [0, darker(cloth, 0.3)],
    [0.4, lighter(cloth, 0.35)],
    [1, darker(cloth, 0.4)],
  ] as const)
    fold.addColorStop(at, colour);
  pen.beginPath();
  pen.roundRect(x - 14, MIDDLE - reach, 28, reach * 2, 14);
  pen.fillStyle = fold;
  pen.fill();
  pen.strokeStyle = OUTLINE;
  pen.lineWidth = 3;
  pen.stroke();
  // Bands lie 44 apart and stand out by 1 on both sides of the yard. A reach of 200 gives eight,
  // from -166 to 142.
  for (let y = -reach + 34; y < reach - 20; y += 44) {
    pen.fillStyle = '#e8d2a0';
    pen.fillRect(x - 15, MIDDLE + y, 30, 5);
  }
  disc(pen, x, MIDDLE, 25, OUTLINE);
  disc(pen, x, MIDDLE, 22, outwards(pen, x - 6, MIDDLE - 6, 28, '#e2ac78', '#8a5a34'));
  disc(pen, x, MIDDLE, 10, '#5c3620');
}

/** The house at the stern: tiles on both sides of its ridge. */
function house(pen: Pen, roof: string): void {
  const [left, right, half] = [96, 214, 128];
  pen.fillStyle = clear('#1d1014', 0.3);
  pen.fillRect(left + 8, MIDDLE - half + 12, right - left + 10, half * 2);
  pen.fillStyle = downwards(pen, MIDDLE - half, MIDDLE + half, lighter(roof, 0.3), roof, darker(roof, 0.35));
  pen.fillRect(left, MIDDLE - half, right - left, half * 2);
  pen.strokeStyle = clear(darker(roof, 0.6), 0.6);
  pen.lineWidth = 2.5;
  // The last line falls on 213, right beside the edge at 214, where the outline drawn next covers
  // it.
  for (let x = left + 13; x < right; x += 13) {
    pen.beginPath();
    pen.moveTo(x, MIDDLE - half);
    pen.lineTo(x, MIDDLE + half);
    pen.stroke();
  }
  pen.strokeStyle = OUTLINE;
  pen.lineWidth = 4;
  pen.strokeRect(left, MIDDLE - half, right - left, half * 2);
  pen.fillStyle = '#e8c27a';
  pen.fillRect(left - 6, MIDDLE - 7, right - left + 12, 14);
  pen.strokeRect(left - 6, MIDDLE - 7, right - left + 12, 14);
}

function deck(grade: number): Canvas {
  const roll = chance('war ship');
  // Grades above nine keep the last wood. A grade below 1 would find no colour, so the caller
  // raises it to 1 first.
  const wood = WOODS[Math.min(grade, WOODS.length) - 1];
  // The trim rises more slowly than the grade: 1 gives 2, while 3 and 4 both give 4.
  const trim = qualityColour(1 + Math.ceil(grade * 0.67));
  return picture(WIDTH, HEIGHT, (pen) => {
    pen.fillStyle = downwards(pen, 0, HEIGHT, '#6fb0dd', '#4f8fc6');
    pen.fillRect(0, 0, WIDTH, HEIGHT);
    for (let i = 0; i < 26; i++) cloud(pen, roll() * WIDTH, (i / 26) * HEIGHT, 50 + roll() * 80, roll);
    apart(pen, () => {
      pen.translate(16, 26);
      pen.fillStyle = clear('#16304e', 0.4);
      pen.fill(HULL);
    });
    apart(pen, () => {
      // The strokes below run along the hull's edge, and the clip keeps their inner half: a width
      // of 60 shows as 30. They go from wide to narrow, so each leaves a rim of the one before.
      pen.clip(HULL);
      planks(pen, wood, roll);
      for (const [width, colour] of [
        [60, clear('#1d1014', 0.28)],
        [44, OUTLINE],
        [38, darker(trim, 0.35)],
        [28, trim],
        [10, lighter(trim, 0.45)],
      ] as const) {
        pen.strokeStyle = colour;
        pen.lineWidth = width;
        pen.stroke(HULL);
      }
      house(pen, darker(trim, 0.15));
    });
    // Outside the clip, so that the outline keeps its full width.
    pen.strokeStyle = OUTLINE;
    pen.lineWidth = 5;
    pen.stroke(HULL);
    mast(pen, 372, 200, '#e9dcc0');
    mast(pen, 688, 150, trim);
    // A dragon's head looks ahead.
    disc(pen, 962, MIDDLE, 34, OUTLINE);
    disc(pen, 962, MIDDLE, 30, outwards(pen, 954, MIDDLE - 10, 40, '#fff0b0', '#f2b93f', '#a9601a'));
    for (const y of [-13, 13]) disc(pen, 974, MIDDLE + y, 5, '#231620');
  });
}

export const shipDecks: Folder = {
  start: 'icons/familyship/',
  // Tiles of one deck share a batch, "3" for "3_7.png", so the ship is painted once for its twelve
  // tiles. A name that does not fit falls to batch 1.
  batch: (name) => /(\d+)_\d+\.png$/.exec(name)?.[1] ?? '1',
  draw(batch) {
    const whole = deck(Math.max(1, Number(batch)));
    // Tiles count row by row: tile 7 is column 3 of row 1, so the whole ship is drawn at -768,
    // -256 and the tile's edges cut off the rest.
    return Object.fromEntries(
      Array.from({ length: COLUMNS * ROWS }, (_, tile) => [
        `icons/familyship/${batch}_${tile}.png`,
        picture(TILE, TILE, (pen) =>
          pen.drawImage(whole, -TILE * (tile % COLUMNS), -TILE * Math.floor(tile / COLUMNS)),
        ),
      ]),
    );
  },
};
