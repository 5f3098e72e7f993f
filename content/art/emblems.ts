/*
 * Paints the larger pictures on canvas: a laurel emblem in gold or in silver, a fan of light, a
 * bank of clouds and a glowing trail. A picture's name, without its prefix and extension, selects
 * a function from a table, and nothing is painted until that function is called. The emblem is
 * built from back to front out of one set of colours: both branches, then the medal over their
 * inner leaves, then the ribbon over the feet of the branches and the lower rim of the medal.
 */
import {
  apart,
  box,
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
  shape,
} from './canvas.ts';
import { cloud } from './cloudSea.ts';
import { icon } from './icons.ts';
import type { Folder } from './index.ts';

/**
 * The colours are read by position: `leaves[2]` also outlines the laurel, and `leaves[1]` and
 * `leaves[2]` tint the sign, so `leaves` needs three entries.
 */
interface Metal {
  /** From above to below. */
  leaves: readonly string[];
  /**
   * From above to below as well; the first entry, made lighter, also draws the border of the band.
   */
  ribbon: readonly string[];
  /** Where the ribbon turns away from the light. */
  fold: string;
  disc: readonly [light: string, dark: string];
  sign: string;
}

const GOLD: Metal = {
  leaves: ['#fffbe6', '#fbe9a8', '#d99a3c'],
  ribbon: ['#fff3cf', '#f2cb7c', '#d79b3c'],
  fold: '#9c6420',
  disc: ['#2f8f78', '#0e3a38'],
  sign: 'lotus',
};
const SILVER: Metal = {
  leaves: ['#ffffff', '#dfe6ee', '#8b9aab'],
  ribbon: ['#f4f7fa', '#c3cdd8', '#8b98a8'],
  fold: '#56636f',
  disc: ['#56687a', '#202c38'],
  sign: 'crossed-swords',
};

/**
 * The fixed coordinates in the functions below are measured for this size, so a new width or
 * height means moving them too.
 */
const WIDTH = 560;
const HEIGHT = 330;
const MIDDLE = WIDTH / 2;

/** A leaf that points away from its foot. */
function leaf(pen: Pen, length: number, width: number): void {
  // Builds the path and leaves stroke and fill to the caller. A quadratic curve gets half as far
  // as its control point, so a width of 17 bulges 8.5 to either side.
  pen.beginPath();
  pen.moveTo(0, 0);
  pen.quadraticCurveTo(length * 0.35, -width, length, 0);
  pen.quadraticCurveTo(length * 0.35, width, 0, 0);
  pen.closePath();
}

/** One branch of laurel: it leaves the ribbon and bends up around the disc. */
function branch(pen: Pen, side: 1 | -1, { leaves }: Metal): void {
  // Leaves are placed for the right-hand side, and `scale(side, 1)` mirrors them for the left.
  const radius = 112;
  const outline = darker(leaves[2], 0.72);
  apart(pen, () => {
    pen.translate(MIDDLE, 136);
    pen.scale(side, 1);
    pen.lineJoin = 'round';
    const steps = 8;
    for (let i = 0; i < steps; i++) {
      // Runs from 0.42π, just right of the lowest point and later hidden by the ribbon, to -0.38π
      // at the upper right, because y grows downwards.
      const angle = (0.42 - (i / (steps - 1)) * 0.8) * Math.PI;
      // Longest near the third and fourth pair: 45 at i = 0, 56 at i = 3 and 36 at i = 7.
      const size = 58 - Math.abs(i - 2.6) * 5;
      for (const turn of [0.5, -0.46]) {
        apart(pen, () => {
          pen.translate(Math.cos(angle) * radius, Math.sin(angle) * radius);
          // `angle - Math.PI / 2` follows the circle in the climbing direction. The positive turn
          // then leans a leaf outwards, the negative one leans its shorter partner in towards the
          // disc.
          pen.rotate(angle - Math.PI / 2 + turn);
          leaf(pen, turn > 0 ? size : size * 0.86, 17);
          pen.strokeStyle = outline;
          pen.lineWidth = 6;
          // Stroked before the fill, which covers the inner half of the line and leaves a rim 3
          // wide.
          pen.stroke();
          const light = pen.createLinearGradient(0, -12, 0, 12);
          leaves.forEach((colour, place) => {
            // Three colours land at 0, 0.5 and 1. A single colour would divide zero by zero, so
            // there must be at least two.
            light.addColorStop(place / (leaves.length - 1), colour);
          });
          pen.fillStyle = light;
          pen.fill();
        });
      }
    }
  });
}

function medal(pen: Pen, { disc: [light, dark], sign, leaves }: Metal): void {
  const y = 132;
  disc(pen, MIDDLE, y, 84, '#0c1319');
  disc(pen, MIDDLE, y, 78, downwards(pen, y - 78, y + 78, ...leaves));
  // The glow is centred 20 above the disc's middle; its radius of 96 still covers the lower edge,
  // 90 away.
  disc(pen, MIDDLE, y, 70, outwards(pen, MIDDLE, y - 20, 96, light, dark));
  icon(pen, sign, MIDDLE, y + 3, 92, clear('#000000', 0.45));
  icon(pen, sign, MIDDLE, y - 1, 92, downwards(pen, 0, 512, leaves[1], leaves[2]));
}

function ribbon(pen: Pen, { ribbon: colours, fold }: Metal): void {
  // Both tails come before the band, which hides their inner ends. They hang 18 lower and end in a
  // notch: on the left the tips are at x = 12 and the notch at x = 36.
  const [left, right, top, height] = [70, WIDTH - 70, 208, 84];
  for (const side of [-1, 1]) {
    const edge = side < 0 ? left : right;
    shape(pen, [
      edge - side * 44,
      top + 18,
      edge + side * 58,
      top + 18,
      edge + side * 34,
      top + 18 + height / 2,
      edge + side * 58,
      top + 18 + height,
      edge - side * 44,
      top + 18 + height,
    ]);
    pen.fillStyle = downwards(pen, top, top + height, lighter(fold, 0.12), fold);
    pen.fill();
    // The shadow of the fold.
    shape(pen, [edge, top + height, edge - side * 44, top + height, edge - side * 44, top + height + 18]);
    pen.fillStyle = darker(fold, 0.5);
    pen.fill();
  }
  box(pen, left, top, right - left, height, 8);
  pen.fillStyle = downwards(pen, top, top + height, ...colours);
  pen.fill();
  pen.strokeStyle = lighter(colours[0], 0.6);
  pen.lineWidth = 4;
  pen.stroke();
}

/** Above the result of a fight. The ribbon leaves room for the title. */
const emblem = (metal: Metal) => (): Canvas =>
  picture(WIDTH, HEIGHT, (pen) => {
    for (const side of [-1, 1] as const) branch(pen, side, metal);
    medal(pen, metal);
    ribbon(pen, metal);
  });

/** Light that rises behind a victory, fan by fan. */
const rays = (): Canvas =>
  picture(620, 420, (pen) => {
    const [x, y, reach] = [310, 300, 300];
    pen.fillStyle = outwards(pen, x, y, reach, clear('#fff3cf', 0.6), clear('#f6dfa2', 0.2), '#f6dfa200');
    for (let i = 0; i < 11; i++) {
      // Negative angles open the fan upwards, from -0.04π to -0.96π. Neighbours are about 0.29
      // apart and their half widths add up to 0.15, so gaps stay between wide and narrow rays.
      const angle = Math.PI * (-0.04 - (i / 10) * 0.92);
      const half = i % 2 ? 0.05 : 0.1;
      const [from, to] = [angle - half, angle + half];
      shape(pen, [
        x,
        y,
        x + Math.cos(from) * reach,
        y + Math.sin(from) * reach,
        x + Math.cos(to) * reach,
        y + Math.sin(to) * reach,
      ]);
      pen.fill();
    }
    disc(pen, x, y, 120, outwards(pen, x, y, 120, clear('#fff3cf', 0.5), '#fff3cf00'));
  });

/** Half a sky of clouds, to the left: its right edge is in heaps, the rest is thick. */
const clouds = (): Canvas =>
  picture(420, 560, (pen) => {
    const roll = chance('a bank of clouds');
    const thick = pen.createLinearGradient(0, 0, 330, 0);
    for (const [place, alpha] of [
      [0, 1],
      [0.82, 1],
      [1, 0],
    ] as const)
      thick.addColorStop(place, clear('#cfe2f0', alpha));
    pen.fillStyle = thick;
    pen.fillRect(0, 0, 330, 560);
    const heaps = Array.from({ length: 34 }, (_, i) => ({
      x: i < 16 ? 250 + roll() * 90 : roll() * 250,
      y: (i < 16 ? i / 16 : roll()) * 600 - 20,
      size: 42 + roll() * 40,
    }));
    // Sorted by height so that lower heaps overlap those above them.
    for (const { x, y, size } of heaps.sort((a, b) => a.y - b.y)) cloud(pen, x, y, size, roll);
  });

/** The light around something that flies, and the trail behind it: it flies to the right. */
const comet = (): Canvas =>
  picture(200, 64, (pen) => {
    const trail = pen.createLinearGradient(0, 0, 168, 0);
    trail.addColorStop(0, '#ffe9a800');
    trail.addColorStop(1, '#ffe9a8d0');
    pen.fillStyle = trail;
    shape(pen, [0, 32, 150, 22, 168, 26, 172, 32, 168, 38, 150, 42]);
    pen.fill();
    // A radius of 32 around (168, 32) touches the top, bottom and right edges of the picture
    // exactly.
    disc(pen, 168, 32, 32, outwards(pen, 168, 32, 32, '#fff6d8f0', '#ffdf8a90', '#ffdf8a00'));
  });

const DRAWERS: Record<string, () => Canvas> = {
  victory: emblem(GOLD),
  defeat: emblem(SILVER),
  rays,
  clouds,
  comet,
};

/** Pictures of moments: how a fight ended, goods on their way, the sky that closes over a map. */
export const emblems: Folder = {
  start: 'emblem/',
  batch: (name) => name,
  draw: (_, name) => {
    // 'emblem/victory.png', for instance, becomes 'victory'. A name that is not in the table
    // yields an empty record instead of an error.
    const draw = DRAWERS[name.slice('emblem/'.length).replace(/\.\w+$/, '')];
    return draw ? { [name]: draw() } : {};
  },
};
