/*
 * Draws the frames for wanted posters and their seals, borders and rules. `POSTER_FRAMES` ties a
 * pattern for the name to a size and a drawer, and the drawer reads the name once more: its last
 * digit chooses a colour or a state, and for the paper the whole name feeds the random rolls.
 */
import {
  apart,
  box,
  chance,
  clear,
  darker,
  disc,
  downwards,
  lighter,
  outwards,
  qualityColour,
  shape,
} from './canvas.ts';
import { icon } from './icons.ts';
import type { FrameDrawer } from './interfaceParts.ts';

// The wanted posters of a hunting camp, and the seals of what counts there.

const qualityOf = (name: string) => Number(/(\d)$/.exec(name)?.[1]) || 1;

/** Old paper with torn edges on a nail, and a seal in the colour of its quality. */
const poster: FrameDrawer = (pen, { w, h, name }) => {
  // One sequence of rolls serves the edge first and the stains afterwards. An extra roll in
  // between would change everything drawn after it.
  const roll = chance(name);
  const tear = () => 3 + 7 * roll();
  const steps = 9;
  const at = (index: number, length: number) => (index * length) / steps;
  const edge = Array.from({ length: steps }, (_, i) => i);
  // Clockwise from the top left. Each side leaves out its far corner, since the next side starts
  // there: 4 times 9 makes 36 points. They are kept in `points` because the clip needs the same
  // edge, and new rolls would tear it differently.
  const points = [
    ...edge.flatMap((i) => [at(i, w), tear()]),
    ...edge.flatMap((i) => [w - tear(), at(i, h)]),
    ...edge.flatMap((i) => [w - at(i, w), h - tear()]),
    ...edge.flatMap((i) => [tear(), h - at(i, h)]),
  ];
  shape(pen, points);
  pen.fillStyle = outwards(pen, w / 2, h * 0.4, h * 0.72, '#f8ecc9', '#ecd6a2', '#b98f56');
  pen.fill();
  pen.strokeStyle = '#4a3118';
  pen.lineWidth = 4;
  pen.lineJoin = 'round';
  pen.stroke();
  apart(pen, () => {
    shape(pen, points);
    pen.clip();
    // Each stain takes four rolls, in the order x, y, radius, strength.
    for (let i = 0; i < 40; i++)
      disc(pen, w * roll(), h * roll(), 2 + 12 * roll(), clear('#8a5c28', 0.05 + 0.05 * roll()));
  });
  disc(pen, w / 2, 17, 10, clear('#3a2410', 0.4));
  disc(pen, w / 2, 14, 9, outwards(pen, w / 2 - 3, 11, 10, '#f2f4f6', '#7c8790'));
};

/** Around the picture on it. */
const border: FrameDrawer = (pen, { w, h, name }) => {
  const colour = qualityColour(qualityOf(name));
  // Inset by half of the wider stroke, which therefore just fits. The narrower one on the same
  // path leaves 2 dark pixels on either side.
  box(pen, 4, 4, w - 8, h - 8, 8);
  pen.strokeStyle = darker(colour, 0.55);
  pen.lineWidth = 8;
  pen.stroke();
  pen.strokeStyle = lighter(colour, 0.15);
  pen.lineWidth = 4;
  pen.stroke();
  for (const [x, y] of [
    [4, 4],
    [w - 4, 4],
    [4, h - 4],
    [w - 4, h - 4],
  ])
    disc(pen, x, y, 9, downwards(pen, y - 9, y + 9, lighter(colour, 0.5), darker(colour, 0.4)));
};

/** Whether something counts: a seal with a tick, or one that is still closed. */
const seal: FrameDrawer = (pen, { w, h, name }) => {
  // A last digit of 2 or more counts as reached; 0, 1 or no digit shows the padlock.
  const isReached = qualityOf(name) > 1;
  disc(pen, w / 2, h / 2, w / 2 - 2, isReached ? '#1d6b5b' : '#3b4550');
  pen.strokeStyle = isReached ? '#bff0d8' : '#9fb0bd';
  pen.lineWidth = 2.5;
  pen.stroke();
  icon(pen, isReached ? 'check-mark' : 'padlock', w / 2, h / 2, w * 0.6, '#f4f1e2');
};

/** Fades towards both ends. */
const rule: FrameDrawer = (pen, { w, h, name }) => {
  const colour = name.endsWith('2') ? '#e8c27a' : '#9fb0bd';
  // The ends use the same colour at no opacity, so the line fades without changing its hue.
  pen.fillStyle = downwards(pen, 0, h, clear(colour, 0), clear(colour, 0.8), clear(colour, 0));
  pen.fillRect(0, 0, w, h);
};

const drum: FrameDrawer = (pen, { w, h }) => icon(pen, 'drum', w / 2, h / 2, w * 0.9, '#f3d488');

export const POSTER_FRAMES: readonly (readonly [RegExp, number, number, FrameDrawer])[] = [
  [/^ac_inner\d$/, 434, 600, poster],
  [/^ac_outer\d$/, 386, 216, border],
  [/^ac_split\d$/, 4, 120, rule],
  [/^ac_sommon$/, 80, 80, drum],
  [/^southrelic_tag_\d$/, 44, 44, seal],
];
