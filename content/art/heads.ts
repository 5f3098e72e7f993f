/*
 * Draws the round portraits of players, the heads of children and the ringed frames, each through
 * a folder whose draw function returns one picture under its address. The name at the end of the
 * address settles what is shown: tables know the fixed persons and beasts, and any other sitter is
 * put together from the number in the name. Bodies are drawn whole by other modules, so the pen is
 * first moved and scaled until the head fills the picture.
 */
import { hash } from '../define.ts';
import { BEASTS } from './beasts.ts';
import {
  apart,
  chance,
  clear,
  darker,
  disc,
  lighter,
  outwards,
  type Pen,
  picture,
  qualityColour,
} from './canvas.ts';
import { childOf } from './children.ts';
import { drawPerson, type Person } from './human.ts';
import type { Folder } from './index.ts';
import { HERO, HEROINE } from './newcomers.ts';
import { ACTIONS } from './poses.ts';

const SIZE = 96;
const FRAME = 128;

const ROBES = ['#eef2f4', '#86c99a', '#7db2ea', '#b892ea', '#efb062', '#e2705c', '#f3d894'];
const HAIR = ['#1d202b', '#2a2230', '#5a3a2a', '#20303f', '#8a5a3a', '#d8dce4'];
const SKIN = ['#fbe3cf', '#f3d6b8', '#e8c4a0'];

/**
 * `icons/head/1_4.png` gives `1_4`. Without a slash the search gives -1, and the cut starts at 0.
 */
const plainName = (address: string) => address.slice(address.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
/**
 * Only digits at the very end count: `1_4` gives 4. Other names fall back on their hash, so that
 * they too get a number.
 */
const numberOf = (name: string) => Number(/(\d+)$/.exec(name)?.[1] ?? hash(name));

const SHADOW = '#5a6c7b';

/** The place of a player who is not there: a head with its knot, and shoulders. */
function nobody(pen: Pen): void {
  const half = SIZE / 2;
  disc(pen, half, half, half - 1, outwards(pen, half, half * 0.7, half, '#33424f', '#141c24'));
  // The shoulders reach below the picture; the clip to the disc rounds them off.
  pen.clip();
  pen.fillStyle = SHADOW;
  disc(pen, half, SIZE * 0.2, SIZE * 0.075, SHADOW);
  disc(pen, half, SIZE * 0.42, SIZE * 0.175, SHADOW);
  pen.beginPath();
  pen.ellipse(half, SIZE * 0.98, SIZE * 0.33, SIZE * 0.32, 0, 0, Math.PI * 2);
  pen.fill();
}

/** Who speaks in the stories. New players look as they have chosen to. */
export const CAST: Record<string, Person> = {
  '1_1': HERO.person,
  '2_1': HEROINE.person,
  heron: {
    woman: false,
    beard: true,
    rank: 2,
    robe: '#7f9aa6',
    trim: '#3d5560',
    inner: '#f4f1e6',
    hair: '#e9edf0',
    skin: SKIN[2],
  },
};

/** A beast that speaks, how it looks to the side, and where its head is on the picture. */
const BEAST_CAST: Record<
  string,
  { beast: string; tint: string; ground: string; turn: number; x: number; y: number; size: number }
> = {
  shade: { beast: 'dragon', tint: '#d9503f', ground: '#7a1f2c', turn: 30, x: -30, y: 107, size: 1.6 },
};

/** Who "1_4.png" shows: the sex, and the number of the head. */
function sitter(name: string): Person {
  // Hands out the table's own object, not a copy, so callers must not change it.
  if (CAST[name]) return CAST[name];
  const number = numberOf(name);
  const roll = chance(name);
  const pick = (list: readonly string[]) => list[Math.floor(roll() * list.length)];
  // Remainders let high numbers start the lists again. `2_4` is a woman of rank 5 in the fifth
  // robe, with a trim of quality 6 and the fourth hair colour.
  return {
    woman: name.startsWith('2'),
    rank: 1 + (number % 7),
    robe: ROBES[number % ROBES.length],
    trim: darker(qualityColour(1 + ((number * 3) % 7)), 0.25),
    inner: '#fbf7ee',
    // The first ones have the black hair of new players.
    hair: HAIR[(number + HAIR.length - 1) % HAIR.length],
    skin: pick(SKIN),
  };
}

/** Round portraits of players, by sex and number. */
export const heads: Folder = {
  start: 'icons/head/',
  batch: (name) => name,
  draw: (_, address) => ({
    [address]: picture(SIZE, SIZE, (pen) => {
      const name = plainName(address);
      if (name === '0_0') return nobody(pen);
      const half = SIZE / 2;
      const beast = BEAST_CAST[name];
      // A beast's ground comes first, then the trim of a known person, then one of seven quality
      // colours by number.
      const ground = beast?.ground ?? CAST[name]?.trim ?? qualityColour(1 + (numberOf(name) % 7));
      disc(
        pen,
        half,
        half,
        half - 1,
        outwards(pen, half, half * 0.7, half, lighter(ground, 0.2), darker(ground, 0.65)),
      );
      // What follows is far larger than the portrait, and only the clip keeps it inside the
      // circle.
      pen.clip();
      if (beast) {
        // The offsets are applied before the scale, so they are pixels of the picture: `shade` has
        // its origin at (18, 155), below the lower edge.
        pen.translate(half + beast.x, half + beast.y);
        pen.scale(beast.size, beast.size);
        BEASTS[beast.beast](pen, beast.turn, ACTIONS.stand.pose(0), beast.tint);
        return;
      }
      // The origin lies at about 203, far below the picture. At this scale only what is some 48 to
      // 90 units above it can be seen: the head and what is next to it.
      pen.translate(half, SIZE * 2.12);
      pen.scale(2.25, 2.25);
      drawPerson(pen, 12, ACTIONS.stand.pose(0), sitter(name));
    }),
  }),
};

const CHILD = 152;

/** "icons/childhead/child_willow.png": head and shoulders alone, for the ground of a cell. */
export const childHeads: Folder = {
  start: 'icons/childhead/',
  batch: (name) => name,
  draw: (_, address) => ({
    [address]: picture(CHILD, CHILD, (pen) => {
      // Shows the part between about 26 and 72 units above the origin.
      pen.translate(CHILD / 2, CHILD + 87);
      pen.scale(3.3, 3.3);
      // The order matters: the first hero's looks fill in what the child's leave out, and the last
      // line takes away a halo from either.
      drawPerson(pen, 14, ACTIONS.stand.pose(0), {
        ...sitter('1_1'),
        ...childOf(plainName(address)),
        halo: undefined,
      });
    }),
  }),
};

/** A ring with its gems; `light` is where a gleam has got to on it, from 0 to 1. */
export function ring(pen: Pen, size: number, number: number, light?: number): void {
  // Everything is placed around the origin, so the pen has to stand in the ring's middle. The
  // colours are those of qualities 2 to 7, and number 6 starts again at 2.
  const colour = qualityColour(2 + (number % 6));
  const radius = size * 0.42;
  apart(pen, () => {
    pen.shadowColor = colour;
    pen.shadowBlur = size * 0.06;
    // Three strokes on one circle, each narrower and lighter than the one before, look like a
    // rounded band. At a size of 128 they are about 9.6, 5.8 and 1.5 wide.
    for (const [width, tone] of [
      [0.075, darker(colour, 0.35)],
      [0.045, lighter(colour, 0.25)],
      [0.012, lighter(colour, 0.8)],
    ] as const) {
      pen.beginPath();
      pen.arc(0, 0, radius, 0, Math.PI * 2);
      pen.lineWidth = size * width;
      pen.strokeStyle = tone;
      pen.stroke();
    }
  });
  // Between 3 and 6 gems, the first of them at the top.
  const gems = 3 + (number % 4);
  for (let i = 0; i < gems; i++) {
    const angle = (i / gems) * Math.PI * 2 - Math.PI / 2;
    const [x, y] = [Math.cos(angle) * radius, Math.sin(angle) * radius];
    disc(pen, x, y, size * 0.05, darker(colour, 0.5));
    disc(pen, x, y, size * 0.036, outwards(pen, x - 1, y - 2, size * 0.04, '#ffffff', lighter(colour, 0.2)));
  }
  // A ring without a gleam is finished here; 0 is a real position and goes on.
  if (light === undefined) return;
  for (let i = 0; i < 18; i++) {
    // The tail of 18 discs stretches back over about a fifth of a turn. Unlike the gems, a gleam
    // at 0 is at the right, not at the top.
    const angle = (light - i * 0.012) * Math.PI * 2;
    const strength = 1 - i / 18;
    disc(
      pen,
      Math.cos(angle) * radius,
      Math.sin(angle) * radius,
      size * 0.05 * strength,
      clear('#ffffff', strength * 0.5),
    );
  }
}

export const headFrames: Folder = {
  start: 'icons/headframe/',
  batch: (name) => name,
  draw: (_, address) => ({
    [address]: picture(FRAME, FRAME, (pen) => {
      pen.translate(FRAME / 2, FRAME / 2);
      ring(pen, FRAME, numberOf(plainName(address)));
    }),
  }),
};
