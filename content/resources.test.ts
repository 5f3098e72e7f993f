/*
 * Asks for files by address through `resourceFile` and checks that they fit together: lists name
 * tables that load, groups name known keys, frames lie within their sheets, a skeleton plays. One
 * answer often supplies the next address, so the order of requests within a test matters. Others
 * try `keysOf` on snippets of code, or compare what `everyFile` yields.
 */
import { loadImage } from '@napi-rs/canvas';
import { strFromU8, unzipSync } from 'fflate';
import { expect, test } from 'vitest';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GConfig } from '#core/tables/GConfig';
import { SkeletonFactory, Texture } from '#engine';
import { everyFile, resourceFile } from './index.ts';
import { keysOf } from './sources.ts';

const ROOT = 'resource_en_us//';

/**
 * A body may be text or bytes, so both become a string before parsing. A missing file throws with
 * its address, to tell many requests apart.
 */
async function json(address: string) {
  const file = await resourceFile(address);
  if (!file) throw new Error(`No ${address}`);
  return JSON.parse(typeof file.body === 'string' ? file.body : strFromU8(file.body));
}

async function image(address: string) {
  const file = await resourceFile(address);
  return loadImage(Buffer.from(file?.body as Uint8Array));
}

test('the loading pipeline finds all that it asks for', async () => {
  const names: string[] = await json('temp/temp_md57_en_us.json');
  const tables = await Promise.all(names.map((name) => json(`temp/${name}`)));
  expect(Object.assign({}, ...tables).configtemp.ACHIEVEMENT_CONFIG.value).toMatch(/^\d+,/);
  const zip = await resourceFile(`temp/${names[0].replace('json', 'zip')}`);
  // The archive holds its entry under the `.json` name, and unpacked it has to equal the plain
  // part.
  expect(JSON.parse(strFromU8(unzipSync(zip?.body as Uint8Array)[names[0]]))).toEqual(tables[0]);

  const { resources, groups } = await json(`${ROOT}default.res7.json`);
  const known = new Set(resources.map((resource: { name: string }) => resource.name));
  const preload: string[] = groups
    .find((group: { name: string }) => group.name === 'preload')
    .keys.split(',');
  expect(preload).toEqual(expect.arrayContaining(['config_data_json', 'language_json', 'click_mp3']));
  // An empty `keys` splits into one empty string, which `filter(Boolean)` drops, or it would count
  // as an unknown key.
  for (const group of groups)
    for (const key of group.keys.split(',').filter(Boolean)) expect(known).toContain(key);
});

test('a language shows its own words, also in templates and maps', async () => {
  const german = await json('resource_de_de//data/loading_lang.json');
  expect(german.load18).toBe('Schließen');
  const names: string[] = await json('temp/temp_md5_1_de_de.json');
  // Only the address of the list carries the language; its parts are asked for by bare name, and
  // `templatePart` finds a language that has it.
  const tables = Object.assign({}, ...(await Promise.all(names.map((name) => json(`temp/${name}`)))));
  const goods = Object.values(tables.itemtemp as Record<string, { name: string }>).map(({ name }) => name);
  expect(goods).toEqual(
    expect.arrayContaining(['Münzen', 'Feines Donnerwolken-Schwert', 'Rahmen „Glutring“']),
  );
  const [, , step] = Object.values(tables.tasktemp as Record<string, { step: string }>);
  expect(step.step).toMatch(/^1,\p{Lu}\p{L}+,\d/u);
  expect(JSON.stringify(await json('resource_de_de//map/100001.json'))).not.toContain('Boar');
});

test('every frame of an animation lies on its sheet', async () => {
  for (const address of ['avatar/body/200011/run', 'avatar/weapon/10002/attack', 'effect/slash_1']) {
    const { frames } = await json(`${ROOT}${address}.json`);
    const { width, height } = await image(`${ROOT}${address}.png`);
    for (const { x, y, w, h } of frames) {
      // A frame of 10 by 10 is already too small, so an empty one can't pass.
      expect(w * h).toBeGreaterThan(100);
      expect(x + w).toBeLessThanOrEqual(width);
      expect(y + h).toBeLessThanOrEqual(height);
    }
  }
});

test('the skeletal runtime can play a drawn figure', async () => {
  const factory = new SkeletonFactory();
  factory.parseSkeleton(await json(`${ROOT}bones/60001/${GConfig.BONES_DATA_FILE}`), 'boss');
  const { width, height } = await image(`${ROOT}bones/60001/${GConfig.BONES_TEXTURE_FILE}`);
  const atlas = await json(`${ROOT}bones/60001/${GConfig.BONES_TEXTURE_DATA_FILE}`);
  // Skeleton, atlas and display share the name 'boss', which ties them together; the texture gets
  // a size and no pixels.
  factory.parseAtlas(atlas, Texture.from({ width, height }), 'boss');
  const display = factory.buildDisplay(GConfig.BONES_AVATAR, 'boss');
  expect(display?.play(AvatarConsts.ACTION_DIE)).toBe(true);
  expect(display?.height).toBeGreaterThan(50);
});

test('a picture that nobody drew is still a picture; anything else is missing', async () => {
  expect((await image(`${ROOT}icons/never/heard_of_it_3.png`)).width).toBeGreaterThan(20);
  for (const address of [
    'nothing.json',
    'some/folder/nothing.json',
    '../../package.json',
    'map/no.json',
    // Whoever makes up landscapes shall not have them painted.
    'map/999/thumb.jpg',
    'map/5/9_9.jpg',
    'page.html',
  ]) {
    // `isWanted` refuses unlisted addresses below `map/`, even for landscape 5, which is in range.
    // The address serves as the message, for one assertion checks them all.
    expect(await resourceFile(ROOT + address), address).toBeNull();
  }
});

test('no file of the static build is promised twice', async () => {
  const all: string[] = [];
  for await (const address of everyFile()) all.push(address);
  expect(new Set(all).size).toBe(all.length);
  expect(all).toContain('resource_de_de//default.res1.json');
});

// A bare `'_png'` gives nothing, for the pattern wants at least one character before the ending.
test.each([
  ["source = 'core_json.close_png'", ['core_json.close_png']],
  ["get('click_mp3')", ['click_mp3']],
  ["show('rank_bg_jpg')", ['rank_bg_jpg']],
  ["key + '_png'", []],
])('%s names %j', (code, keys) => {
  expect(keysOf(code)).toEqual(keys);
});

test('a number put into a key stands for all numbers', () => {
  // The backslash keeps the placeholder in the text instead of filling it in. `keysOf` counts from
  // 0 to 20, so 14 shows that it goes beyond one digit.
  for (const code of [`\`core_json.quality_\${quality}_png\``, "'core_json.quality_' + quality + '_png'"]) {
    expect(keysOf(code)).toEqual(
      expect.arrayContaining(['core_json.quality_1_png', 'core_json.quality_14_png']),
    );
  }
});

test('a name that every object knows is no file', async () => {
  // Indexing a plain object with `constructor` would find an inherited function, which is why
  // `artFile` asks `Object.hasOwn` first.
  for (const name of ['constructor', 'toString', '__proto__', 'temp/valueOf.json'])
    expect(await resourceFile(`resource/${name}`), name).toBeFalsy();
});
