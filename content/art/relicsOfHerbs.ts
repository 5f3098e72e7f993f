/*
 * Turns plant icons into relics of one solid shape and one material, under names that start with
 * herb-. The path is fetched and scaled when a relic is called, not at load.
 */
import { Path2D } from '@napi-rs/canvas';
import { iconPath } from './icons.ts';
import type { MaterialName } from './materials.ts';
import { type Relic, solid } from './relicKit.ts';

// What grows in the pages of a herbal, each plant in its own colour.

const HERBS: Readonly<Record<string, MaterialName>> = {
  daisy: 'paper',
  'dandelion-flower': 'gold',
  reed: 'bronze',
  wheat: 'gold',
  sunflower: 'fire',

  'oak-leaf': 'leaf',
  'ginkgo-leaf': 'gold',
  fern: 'jade',
  elderberry: 'violet',
  'mushroom-gills': 'leather',
  'spotted-mushroom': 'red',

  'fire-flower': 'fire',
  'butterfly-flower': 'violet',
  'carnivorous-plant': 'leaf',
  'vanilla-flower': 'pink',
  'twirly-flower': 'blue',
  'tree-face': 'bronze',
};

const SIZE = 168;
/** The signs count in units of their own. */
const SIGN = 512;

const herb =
  (sign: string, material: MaterialName): Relic =>
  () => {
    // The new path receives a scaled copy, so the one from iconPath keeps its own units. The scale
    // is 168 / 512, about 0.328, and the shift 100 - 84 = 16, which places the icon between 16 and
    // 184 both ways.
    const path = new Path2D();
    const scale = SIZE / SIGN;
    path.addPath(iconPath(sign), { a: scale, d: scale, e: 100 - SIZE / 2, f: 100 - SIZE / 2 });
    return [solid(path, material)];
  };

export const relicsOfHerbs: Readonly<Record<string, Relic>> = Object.fromEntries(
  Object.entries(HERBS).map(([sign, material]) => [`herb-${sign}`, herb(sign, material)]),
);
