import { apart, box, clear, darker, disc, downwards, outwards, text } from './canvas.ts';
import { icon } from './icons.ts';
import type { FrameDrawer } from './interfaceParts.ts';

/** Gold, silver and bronze, from light to dark. */
const METALS = [
  ['#fff0bd', '#d9a441'],
  ['#f4f8fb', '#93a5b3'],
  ['#ffd9b5', '#b8733c'],
] as const;

/** A place on the podium: its number in a wreath. */
const medal: FrameDrawer = (pen, { w, h, name }) => {
  const place = Number(name.at(-1));
  const [light, dark] = METALS[place - 1];
  const metal = downwards(pen, 0, h, light, dark);
  icon(pen, 'laurels', w / 2, h / 2, w * 0.98, metal);
  apart(pen, () => {
    disc(pen, w / 2, h * 0.46, w * 0.25, outwards(pen, w / 2, h * 0.4, w * 0.3, light, dark));
    pen.lineWidth = 2;
    pen.strokeStyle = darker(dark, 0.5);
    pen.stroke();
  });
  text(pen, String(place), w / 2, h * 0.47, h * 0.34, darker(dark, 0.72), light);
};

/** A golden light around the sign of the ranking on show. */
const halo: FrameDrawer = (pen, { w, h }) =>
  disc(pen, w / 2, h / 2, w / 2, outwards(pen, w / 2, h / 2, w / 2, '#ffd66b', '#ffd66b00'));

/** Behind a row of a ranking; the first three shine in their metals from the left. */
const rowGround: FrameDrawer = (pen, { w, h, name }) => {
  const metal = METALS[Number(/\d/.exec(name)?.[0]) - 1];
  const shade = pen.createLinearGradient(0, 0, w * 0.7, 0);
  shade.addColorStop(0, metal ? clear(metal[1], 0.5) : '#35424e40');
  shade.addColorStop(1, metal ? clear(metal[1], 0) : '#35424e00');
  box(pen, 0, 0, w, h, 16);
  pen.fillStyle = shade;
  pen.fill();
};

/** Behind roses to choose from: a single one, or a great bouquet. */
const roseCard: FrameDrawer = (pen, { w, h, name }) => {
  const [light, dark] = name.endsWith('2') ? ['#6a3550', '#2c1a2a'] : ['#8a5a2c', '#3a2226'];
  box(pen, 2, 2, w - 4, h - 4, 18);
  pen.fillStyle = outwards(pen, w / 2, h * 0.4, h * 0.6, light, dark);
  pen.fill();
  pen.lineWidth = 3;
  pen.strokeStyle = clear('#f8a5cc', 0.45);
  pen.stroke();
};

export const RANK_FRAMES: readonly (readonly [name: RegExp, w: number, h: number, draw: FrameDrawer])[] = [
  [/(rank_?|gkr_level_)[123]$/, 96, 96, medal],
  [/^rank_selframe/i, 148, 148, halo],
  [/^charmrankp_item/, 204, 392, roseCard],
  [/^charmrank_sendbg/, 600, 168, rowGround],
];
