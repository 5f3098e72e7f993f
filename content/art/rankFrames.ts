import { apart, darker, disc, downwards, outwards, text } from './canvas.ts';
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

export const RANK_FRAMES: readonly (readonly [name: RegExp, w: number, h: number, draw: FrameDrawer])[] = [
  [/rank_?[123]$/, 96, 96, medal],
];
