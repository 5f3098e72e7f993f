/*
 * Builds chat faces from the numbers in a picture's name: the first chooses the colour and
 * headwear, the last chooses eyes, mouth and an extra. All parts draw around an origin that `draw`
 * moves to the middle of the face. Headwear goes first, then the face over its lower ends, then
 * the features on top.
 */
import { apart, clear, darker, disc, lighter, outwards, type Pen, picture, shape } from './canvas.ts';
import type { Folder } from './index.ts';

const SIZE = 96;
const INK = '#3a2a20';

/** Colour of the face and what it wears, by the set. */
const SETS: readonly { colour: string; wear?: (pen: Pen, colour: string) => void }[] = [
  { colour: '#f7c948' },
  { colour: '#f2a65a', wear: foxEars },
  { colour: '#e9edf2', wear: rabbitEars },
  { colour: '#f7c948', wear: crown },
  { colour: '#9fdcc9', wear: leaf },
];

/**
 * A function declaration, like the other headwear, because the table above refers to it before
 * this point. The inner corner of the ear lies within the face, which is painted over it.
 */
function foxEars(pen: Pen, colour: string): void {
  for (const side of [-1, 1]) {
    pen.fillStyle = darker(colour, 0.1);
    shape(pen, [side * 36, -20, side * 32, -46, side * 10, -32]);
    pen.fill();
  }
}

function rabbitEars(pen: Pen, colour: string): void {
  for (const side of [-1, 1]) {
    apart(pen, () => {
      pen.translate(side * 15, -34);
      pen.rotate(side * 0.22);
      // The pink inner ear comes second, so it stays on top of the wider outer one.
      for (const [width, height, tone] of [
        [8, 17, darker(colour, 0.08)],
        [4, 12, '#f3b6c2'],
      ] as const) {
        pen.beginPath();
        pen.ellipse(0, 4, width, height, 0, 0, Math.PI * 2);
        pen.fillStyle = tone;
        pen.fill();
      }
    });
  }
}

function crown(pen: Pen): void {
  pen.fillStyle = '#d9503f';
  shape(pen, [-20, -24, -24, -44, -10, -35, 0, -47, 10, -35, 24, -44, 20, -24]);
  pen.fill();
  // The middle bead sits 2 higher, to follow the taller middle point of the crown.
  for (const x of [-24, 0, 24]) disc(pen, x, x ? -44 : -46, 3, '#ffe9a8');
}

function leaf(pen: Pen): void {
  pen.fillStyle = '#2b9c82';
  pen.beginPath();
  pen.ellipse(10, -42, 13, 5, -0.5, 0, Math.PI * 2);
  pen.fill();
  line(pen, [0, -32, 2, -40], 3, '#1d6b5b');
}

function line(pen: Pen, [x1, y1, x2, y2]: readonly number[], width = 4, colour = INK): void {
  pen.beginPath();
  pen.moveTo(x1, y1);
  pen.lineTo(x2, y2);
  stroke(pen, width, colour);
}

/**
 * Angles are in units of π and y grows downwards: 0.15 to 0.85 passes below the centre and smiles,
 * 1.2 to 1.8 passes above it and frowns.
 */
function arc(pen: Pen, x: number, y: number, radius: number, from: number, to: number, width = 4): void {
  pen.beginPath();
  pen.arc(x, y, radius, from * Math.PI, to * Math.PI);
  stroke(pen, width);
}

/**
 * Sets width, cap and colour on each call, so no line depends on what was drawn before it.
 */
function stroke(pen: Pen, width: number, colour = INK): void {
  pen.lineWidth = width;
  pen.lineCap = 'round';
  pen.strokeStyle = colour;
  pen.stroke();
}

type Feature = (pen: Pen) => void;

/**
 * Turns a drawing of one eye into a feature for both. `side` is -1 on the left and 1 on the right,
 * so `x + side * n` moves away from the nose and `x - side * n` towards it.
 */
const bothEyes = (draw: (pen: Pen, x: number, side: number) => void): Feature => {
  return (pen) => {
    for (const side of [-1, 1]) draw(pen, side * 14, side);
  };
};

const EYES: readonly Feature[] = [
  bothEyes((pen, x) => disc(pen, x, -6, 4.5, INK)),
  bothEyes((pen, x) => arc(pen, x, -3, 6, 1.1, 1.9)),
  bothEyes((pen, x, side) => {
    disc(pen, x, -6, 8, '#ffffff');
    disc(pen, x + side, -5, 4, INK);
  }),
  bothEyes((pen, x, side) => {
    line(pen, [x - side * 6, -11, x + side * 5, -6]);
    line(pen, [x - side * 6, -1, x + side * 5, -6]);
  }),
  (pen) => {
    disc(pen, -14, -6, 4.5, INK);
    line(pen, [8, -6, 20, -6]);
  },
  bothEyes((pen, x) => {
    pen.fillStyle = '#e0432f';
    shape(pen, [x, 3, x - 9, -6, x - 5, -12, x, -8, x + 5, -12, x + 9, -6]);
    pen.fill();
  }),
  bothEyes((pen, x, side) => {
    disc(pen, x, -4, 4.5, INK);
    // The inner end of the brow is 4 lower than the outer one, which makes the look stern.
    line(pen, [x - side * 7, -12, x + side * 5, -16]);
  }),
];

const MOUTHS: readonly Feature[] = [
  (pen) => arc(pen, 0, 6, 13, 0.15, 0.85),
  (pen) => {
    pen.beginPath();
    pen.arc(0, 9, 13, 0, Math.PI);
    pen.closePath();
    pen.fillStyle = '#8c2f2a';
    pen.fill();
    disc(pen, 0, 18, 5, '#f08a80');
  },
  (pen) => disc(pen, 0, 16, 6, '#8c2f2a'),
  (pen) => arc(pen, 0, 25, 11, 1.2, 1.8),
  (pen) => line(pen, [-9, 15, 9, 13]),
];

const EXTRAS: readonly Feature[] = [
  () => {},
  // Cheeks
  bothEyes((pen, x, side) => disc(pen, x + side * 10, 8, 6, clear('#ff6f61', 0.45))),
  // A tear
  (pen) => {
    shape(pen, [24, 0, 19, 11, 29, 11]);
    pen.fillStyle = '#6fc8ff';
    pen.fill();
    disc(pen, 24, 12, 5.5, '#6fc8ff');
  },
];

/** Faces to send in the chat: "1_4" in panels and lines, and of the other sets "3_7" in a panel and "3_1_7" in a line. */
export const emoticons: Folder = {
  start: 'emoticon/',
  batch: (name) => name,
  draw(_, name) {
    // Collects each run of digits in the name. "3_1_7" gives set 3 and number 6, counted from
    // zero, and ignores the middle 1; without digits, both fall back to the first.
    const numbers = name.match(/\d+/g)?.map(Number) ?? [];
    const [set = 1] = numbers;
    const number = (numbers.at(-1) ?? 1) - 1;
    // Sets count from 1 and wrap round: 6 is the first again.
    const { colour, wear } = SETS[(set - 1) % SETS.length];
    // Number 6 takes EYES[6], MOUTHS[1] and, since 6 * 0.4 is 2.4, EXTRAS[2]. Seven eyes and five
    // mouths share no factor, so 35 numbers in a row give 35 different pairs; adding an entry
    // reshuffles existing faces.
    const pick = <Item>(items: readonly Item[], step: number) =>
      items[Math.floor(number * step) % items.length];
    return {
      [name]: picture(SIZE, SIZE, (pen) => {
        // Shifted down by 6 to leave room for ears and crowns; the face then ends at 92 of 96.
        pen.translate(SIZE / 2, SIZE / 2 + 6);
        wear?.(pen, colour);
        disc(pen, 0, 0, 38, darker(colour, 0.25));
        disc(pen, 0, 0, 36, outwards(pen, -8, -10, 46, lighter(colour, 0.45), colour));
        for (const draw of [pick(EYES, 1), pick(MOUTHS, 1), pick(EXTRAS, 0.4)]) draw(pen);
      }),
    };
  },
};
