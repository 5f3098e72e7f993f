/*
 * Draws separate pieces of scenery by address, such as plinths, an awning, lanterns and plants.
 * `props.draw` takes the name out of the address, finds its entry in `PROPS` and hands it to
 * `draw`, which makes a canvas of twice the size and scales the pen. The drawers therefore work in
 * the size at which a prop is shown and need not know about the density.
 */
import { type Canvas, clear, darker, downwards, lighter, type Pen, picture } from './canvas.ts';
import { bluebell, toadstool } from './fairyRing.ts';
import type { Folder } from './index.ts';
import { OUTLINE } from './materials.ts';
import { clouds, willow } from './overhead.ts';
import { paintPieces, round, solid } from './relicKit.ts';
import { lanternOf } from './relicsOfFestival.ts';

// What stands or hangs in the scene of a frame, before its landscape or before its subject.

const DENSITY = 2;

/**
 * Sizes are those on screen. `draw` receives the same width and height again, so a drawer may
 * ignore them or, like the plinth, serve several widths.
 */
interface Prop {
  width: number;
  height: number;
  draw(pen: Pen, width: number, height: number): void;
}

/** A block on which somebody stands, with a top of the metal that the place has earned. */
const plinth = (width: number, [light, tone, shade]: readonly [string, string, string]): Prop => ({
  width,
  height: 90,
  // The block starts at 12 and is as high as the whole picture, so its lower edge falls 12 units
  // outside. The outline stays open below, as if the block went on.
  draw(pen, w, h) {
    const side = pen.createLinearGradient(0, 0, w, 0);
    for (const [at, colour] of [
      [0, '#7a4232'],
      [0.35, '#a9604a'],
      [1, '#5e2f28'],
    ] as const)
      side.addColorStop(at, colour);
    pen.fillStyle = side;
    pen.fillRect(6, 12, w - 12, h);
    pen.strokeStyle = OUTLINE;
    pen.lineWidth = 1.4;
    pen.strokeRect(6, 12, w - 12, h);
    pen.fillStyle = clear('#1d1014', 0.35);
    // Shade under the top: it reaches down to 19 while the top ends at 15, so 4 units stay
    // visible.
    pen.fillRect(7, 14, w - 14, 5);
    pen.beginPath();
    pen.roundRect(1, 1, w - 2, 14, 5);
    pen.fillStyle = downwards(pen, 0, 14, light, tone, shade);
    pen.fill();
    // Uses the outline colour and width that were set for the block.
    pen.stroke();
  },
});

/**
 * Even, so that the awning starts with red and ends with cream. At a width of 472 each stripe is
 * about 39.3 wide.
 */
const STRIPES = 12;

/** Cloth in stripes over a shop's scene, with round ends below. */
const awning: Prop = {
  width: 472,
  height: 48,
  draw(pen, w) {
    const stripe = w / STRIPES;
    // The shadows are 4 units longer than the cloth painted over them, which leaves a dark rim
    // along the round ends.
    pen.fillStyle = clear('#1d1014', 0.3);
    for (let i = 0; i < STRIPES; i++) {
      pen.beginPath();
      pen.roundRect(i * stripe, 0, stripe, 48, [0, 0, 14, 14]);
      pen.fill();
    }
    for (let i = 0; i < STRIPES; i++) {
      const colour = i % 2 ? '#f6e3b8' : '#c9503c';
      pen.beginPath();
      pen.roundRect(i * stripe, 0, stripe, 44, [0, 0, 14, 14]);
      pen.fillStyle = downwards(pen, 0, 44, darker(colour, 0.22), colour, lighter(colour, 0.12));
      pen.fill();
    }
  },
};

/** The board behind which the merchant stands. */
const counter: Prop = {
  width: 300,
  height: 60,
  draw(pen, w, h) {
    pen.fillStyle = downwards(pen, 12, h, '#8a5138', '#6b3a2a', '#4a261e');
    // Runs past the lower edge like the plinth, so no end of the board shows.
    pen.fillRect(4, 12, w - 8, h);
    pen.fillStyle = clear('#2a1410', 0.35);
    pen.fillRect(4, 12, w - 8, 6);
    // Seams between the planks at 52, 102, 152, 202 and 252, in the shade colour that is still
    // set. The limit keeps them off the right end.
    for (let x = 52; x < w - 20; x += 50) pen.fillRect(x, 18, 2, h);
    pen.beginPath();
    pen.roundRect(1, 1, w - 2, 14, 4);
    pen.fillStyle = downwards(pen, 0, 15, '#d08c62', '#a9623f', '#7a4230');
    pen.fill();
    pen.strokeStyle = OUTLINE;
    pen.lineWidth = 1.4;
    pen.stroke();
  },
};

/** Paper lanterns that hang from above. */
const lanterns: Prop = {
  width: 160,
  height: 110,
  draw(pen) {
    for (const [x, y, scale] of [
      [30, 44, 0.34],
      [126, 62, 0.44],
    ]) {
      pen.fillStyle = '#e8c27a';
      // The cord is painted before its lantern and ends 40 scaled units above the lantern's
      // centre: for the first one at 44 - 13.6 = 30.4.
      pen.fillRect(x - 0.6, 0, 1.2, y - 40 * scale);
      pen.save();
      // Brings the point (100, 92) of the lantern's own drawing to (x, y).
      pen.translate(x - 100 * scale, y - 92 * scale);
      pen.scale(scale, scale);
      paintPieces(pen, lanternOf(), 4);
      pen.restore();
    }
  },
};

/** A disc to stand on. */
const dais: Prop = {
  width: 120,
  height: 46,
  // From the bottom up: the gold disc lies 7 units above the bronze one, whose lower part shows as
  // the edge, and the dark one is inset as the surface.
  draw: (pen) =>
    paintPieces(
      pen,
      [
        solid(round(60, 26, 56, 16), 'bronze'),
        solid(round(60, 19, 56, 16), 'gold'),
        solid(round(60, 18, 46, 11.5), 'ink'),
      ],
      2,
    ),
};

/**
 * The place of a colour in the list gives the toadstool its number, from `toadstool_1` in red to
 * `toadstool_5` in pink. Another order would change what existing addresses show.
 */
const PROPS: Readonly<Record<string, Prop>> = {
  plinth_1: plinth(160, ['#fff0b8', '#f0bd50', '#b5762a']),
  plinth_2: plinth(134, ['#ffffff', '#cfdae2', '#8797a5']),
  plinth_3: plinth(134, ['#ffe0bc', '#dc9a62', '#94562f']),
  awning,
  counter,
  lanterns,
  dais,
  ...Object.fromEntries(
    (['red', 'violet', 'fire', 'blue', 'pink'] as const).map((cap, index): [string, Prop] => [
      `toadstool_${index + 1}`,
      { width: 96, height: 110, draw: toadstool(cap) },
    ]),
  ),
  bluebell: { width: 120, height: 130, draw: bluebell },
  willow: { width: 444, height: 316, draw: willow },
  clouds: { width: 444, height: 110, draw: clouds },
};

/**
 * The scale has to come before the drawer runs. `plinth_1`, 160 by 90, becomes a canvas of 320 by
 * 180.
 */
const draw = ({ width, height, draw: paint }: Prop): Canvas =>
  picture(width * DENSITY, height * DENSITY, (pen) => {
    pen.scale(DENSITY, DENSITY);
    paint(pen, width, height);
  });

/** "prop/plinth_1.png", twice as large as it is shown. */
export const props: Folder = {
  start: 'prop/',
  batch: (name) => name,
  draw(_, address) {
    // "prop/plinth_1.png" gives "plinth_1". A name without an entry yields an empty record instead
    // of a picture.
    const prop = PROPS[address.slice('prop/'.length).replace(/\.\w+$/, '')];
    return prop ? { [address]: draw(prop) } : {};
  },
};
