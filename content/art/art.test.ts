/*
 * Checks the art by name and by picture. The naming tests compare the tables of painted things
 * with `iconFor` and with the addresses that the game lists, and they gather offenders into a list
 * or set, so that a failure shows their names. The drawing tests fetch a canvas through `draw` and
 * look at its size or at its outermost pixels.
 */
import { expect, test } from 'vitest';
import { game } from '../load.ts';
import { Resources } from '../resources.ts';
import type { Canvas } from './canvas.ts';
import { iconFor } from './icons.ts';
import { folderOf } from './index.ts';
import { RELICS, SAME } from './relics.ts';
import { relicsOfBattle } from './relicsOfBattle.ts';
import { relicsOfBones } from './relicsOfBones.ts';
import { relicsOfClan } from './relicsOfClan.ts';
import { relicsOfFestival } from './relicsOfFestival.ts';
import { relicsOfFinery } from './relicsOfFinery.ts';
import { relicsOfForge } from './relicsOfForge.ts';
import { relicsOfGear } from './relicsOfGear.ts';
import { relicsOfNature } from './relicsOfNature.ts';
import { relicsOfPaper } from './relicsOfPaper.ts';
import { relicsOfRealm } from './relicsOfRealm.ts';
import { relicsOfRunes } from './relicsOfRunes.ts';
import { relicsOfShop } from './relicsOfShop.ts';

/**
 * A folder draws a whole batch, which may hold several files, so the one asked for is picked out
 * by its address.
 */
const draw = (address: string) =>
  folderOf(address).draw(folderOf(address).batch(address), address)[address] as Canvas;

/** How much of a picture's outermost pixels is covered, from 0 to 1. */
function coveredEdge(canvas: Canvas): number {
  const { width, height } = canvas;
  const { data } = canvas.getContext('2d').getImageData(0, 0, width, height);
  let covered = 0;
  for (let i = 0; i < width; i++) {
    // Top, bottom, left and right in turn. One index serves rows and columns alike, so this
    // measures square pictures; corners count twice.
    const edge = [i, i + (height - 1) * width, i * width, i * width + width - 1];
    for (const pixel of edge) if (data[pixel * 4 + 3] > 40) covered++;
  }
  // A picture 100 pixels wide gives 400 samples, so a limit of 0.02 lets 7 covered ones pass but
  // not 8.
  return covered / (width * 4);
}

test('no painted thing hides another of the same name, and every sign finds its own', () => {
  const all = [
    relicsOfBattle,
    relicsOfBones,
    relicsOfClan,
    relicsOfFestival,
    relicsOfFinery,
    relicsOfForge,
    relicsOfGear,
    relicsOfNature,
    relicsOfPaper,
    relicsOfRealm,
    relicsOfRunes,
    relicsOfShop,
  ].flatMap((relics) => Object.keys(relics));
  expect(all.filter((name, i) => all.indexOf(name) !== i)).toEqual([]);
  for (const [sign, name] of Object.entries(SAME)) {
    // The name stands in an array so that a dot in it would not be read as a path.
    expect(RELICS, sign).toHaveProperty([name]);
    expect(iconFor(sign), 'a sign that icons have').toBe(sign);
  }
});

test('every icon that the game names shows that very thing', () => {
  const { pictures } = game.world;
  const folders = ['icons/', 'icons/title/', 'relic/'];
  // Folder, trailing number and extension are cut off: `icons/iron_sword_12.png` becomes
  // `iron_sword`, for which `iconFor` must answer `iron-sword`. Names without a small letter are
  // passed over.
  const unknown = [...new Resources(game).listed()]
    .map((address) => pictures[address] ?? address)
    .filter((address) => folders.includes(folderOf(address).start))
    .map((address) => address.replace(/^.*\//, '').replace(/(_\d+)?\.\w+$/, ''))
    .filter((name) => /[a-z]/.test(name) && !(name in RELICS) && !(name in SAME))
    .filter((name) => iconFor(name) !== name.replaceAll('_', '-'));
  expect(new Set(unknown)).toEqual(new Set());
});

test('painted things fill their picture and are not cut off', () => {
  for (const name of Object.keys(RELICS))
    expect(coveredEdge(draw(`icons/${name}.png`)), name).toBeLessThan(0.02);
});

test.each([
  ['scene/lotus-willow-pavilion.jpg', 944, 520],
  ['scene/nowhere-nothing.jpg', 944, 520],
  ['scene/backdrop_moon.jpg', 496, 880],
  ['scene/road_moon-pagoda-110.590-255.545-365.470.jpg', 944, 1280],
  ['scene/road_ember-110.590.jpg', 944, 1280],
  ['scene/road_snow.jpg', 944, 1280],
  ['relic/chest_12.png', 400, 400],
  ['relic/something-new.png', 400, 400],
])('%s is drawn', (address, width, height) => {
  const canvas = draw(address);
  expect([canvas.width, canvas.height]).toEqual([width, height]);
});
