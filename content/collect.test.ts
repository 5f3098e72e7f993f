/*
 * Checks how the contents of features are joined into one world, and how ids are handed out so
 * that features do not collide. Small made-up contents go through collect, and the tests look at
 * the joined tables or at what is reported. The last two tests deal with reserved ids alone.
 */
import { expect, test, vi } from 'vitest';
import { reserve } from '#core/reserve';
import { flaws } from '#server/flaws';
import { collect } from './collect.ts';
import { grades, reserveIds, sequence, upgradeId } from './define.ts';

// Rows come once as an object by id and once as a list with tid, and must land in the same table.
// The later pill has no name, so it counts as a change to the first one and not as a clash.
test('features add to what stands below them, or override it, key by key', () => {
  const world = collect([
    {
      templates: { itemtemp: { 316000002: { name: 'Pill', qua: 2 } }, previewtemp: { '74_1': '1,2' } },
      texts: { en_us: { greeting: 'Hello', parting: 'Bye' } },
      json: { desc_json: { harry: 'Old rules', arena: 'Arena rules' } },
    },
    {
      templates: {
        itemtemp: [
          { tid: 316000002, qua: 5 },
          { tid: 316000001, name: 'Stone' },
        ],
      },
      texts: { en_us: { greeting: 'Welcome' } },
      json: { desc_json: { harry: 'New rules' } },
    },
  ]);
  expect(world.templates.itemtemp[316000002]).toEqual({ tid: 316000002, name: 'Pill', qua: 5 });
  expect(world.templates.previewtemp['74_1']).toBe('1,2');
  expect(world.texts.en_us).toEqual({ greeting: 'Welcome', parting: 'Bye' });
  expect(world.json.desc_json).toEqual({ harry: 'New rules', arena: 'Arena rules' });
});

test('names both who give the same number or key to different things', () => {
  // A report becomes an error here, so that toThrow can see it and read the owners' names in it.
  vi.spyOn(flaws, 'report').mockImplementation((what) => {
    throw new Error(what);
  });
  const skills = (...ids: number[]) => ({
    constants: { StaticData: { SKILL_INFO: Object.fromEntries(ids.map((id) => [id, {}])) } },
  });
  const relic = (name: string) => ({ templates: { itemtemp: { 316000002: { name } } } });
  const prize = (goods: string) => ({ templates: { previewtemp: { '74_1': goods } } });
  const names = ['swords/content.ts', 'bells/content.ts'];
  expect(() => collect([skills(901, 902), skills(903)])).not.toThrow();
  // For constants the shared number is enough, although both values are equal, empty objects.
  // Template rows are milder: the same name twice is accepted below.
  expect(() => collect([skills(901, 902), skills(902)], names)).toThrow(/902: swords.* and bells/);
  expect(() => collect([relic('Bell'), relic('Bell')])).not.toThrow();
  expect(() => collect([relic('Sword'), relic('Bell')], names)).toThrow(/316000002.* swords.* and bells/);
  // Attributes have no names.
  const gives = (hp: number) => ({ templates: { attrtemp: { 8000000001: { hp } } } });
  // Rows without names are compared by the fields they share, so hp 10 twice is fine, and 10
  // against 65 is a clash.
  expect(() => collect([gives(10), gives(10)])).not.toThrow();
  expect(() => collect([gives(10), gives(65)], names)).toThrow(/8000000001.* swords.* and bells/);
  expect(() => collect([prize('1,2'), prize('1,2')])).not.toThrow();
  expect(() => collect([prize('1,2'), prize('1,3')], names)).toThrow(/74_1.* swords.* and bells/);
  // Both rows are in one list and say nothing different; the repeated id alone is the mistake, and
  // a single owner is named.
  expect(() => collect([{ templates: { itemtemp: [{ tid: 7 }, { tid: 7 }] } }], names)).toThrow(
    / 7 .*swords/,
  );
});

test('tables stand in rising order of id, even where ids are too large to be list indexes', () => {
  // JavaScript lists keys in rising order only up to 4294967294 and keeps larger ones as they were
  // added. The rows come in reversed, so collect has to sort them itself.
  const rows = grades([142, 2], 1, 3, (grade) => ({ p1: grade })).reverse();
  const { upgradetemp } = collect([{ templates: { upgradetemp: rows } }]).templates;
  expect(Object.keys(upgradetemp)).toEqual([1, 2, 3].map((grade) => String(upgradeId(142, 2, grade))));
});

test.each([
  [5, '5'],
  ['a,b|c', 'a,b|c'],
  [[1, 2, 3], '1,2,3'],
  [
    [
      [1, 2],
      [3, 4],
    ],
    '1,2|3,4',
  ],
  [[], ''],
])('a configuration value %j is written as "%s"', (value, text) => {
  const { configtemp } = collect([{ config: { ANY: value } }]).templates;
  // The tid stays the name as text, unlike in other tables, where the key becomes a number.
  expect(configtemp.ANY).toEqual({ tid: 'ANY', value: text });
});

test('refuses two names for one number', () => {
  reserve('test', 'first', 1);
  expect(reserve('test', 'first', 1)).toBe(0);
  expect(() => reserve('test', 'second', 1)).toThrow('"second" and "first" reserve the same ids of test');
});

test('reserved ids stay the same and never meet', () => {
  const names = Array.from({ length: 300 }, (_, i) => `growth ${i}`);
  const first = names.map((name) => reserveIds('attrtemp', name));
  expect(names.map((name) => reserveIds('attrtemp', name))).toEqual(first);
  // Sorting a copy keeps the order of names in first. Once sorted, comparing neighbours is enough
  // to show that any two starts are at least 1000 apart.
  const sorted = [...first].sort((a, b) => a - b);
  for (let i = 1; i < sorted.length; i++) expect(sorted[i] - sorted[i - 1]).toBeGreaterThanOrEqual(1000);
  expect(sequence(first[0], 2, (i) => ({ hp: i }))).toEqual([
    { tid: first[0], hp: 0 },
    { tid: first[0] + 1, hp: 1 },
  ]);
});
