/*
 * Checks the wording of the collected sample world: translations, templates and stories, JSON
 * resources, texts that no code names, times of day and German terms. The first three tests run
 * once for each language in `texts` besides English. Each test gathers its offenders in a list and
 * expects it to be empty, so a failure names them all instead of stopping at the first. The tests
 * share the one `game` that `load.ts` builds on import, and only read it.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { expect, test } from 'vitest';
import { game } from './load.ts';
import { Phrases } from './Phrases.ts';
import en_us from './texts/en_us.ts';

const { texts, phrases, templates, json, constants } = game.world;
const OTHERS = Object.keys(texts).filter((language) => language !== 'en_us');

/** Fields of templates that a player reads. */
const READ = ['name', 'desc', 'title', 'text', 'outsrc'];

test.each(OTHERS)('every text exists in %s, and takes the same values', (language) => {
  const faults = Object.entries(texts.en_us).flatMap(([key, english]) => {
    const other = texts[language][key];
    // A text with inner keys is compared key by key. If the other language lacks the whole record,
    // each inner key is reported, as `key.inner`.
    if (typeof english === 'object')
      return Object.keys(english as object)
        .filter((inner) => !(other as Record<string, string>)?.[inner])
        .map((inner) => `${key}.${inner}`);
    // Two `{}` split a text into three pieces, so equal numbers of pieces mean equal numbers of
    // values. Their order is not compared.
    const places = (text: unknown) => String(text).split('{}').length;
    return other === undefined || places(other) !== places(english) ? key : [];
  });
  expect(faults).toEqual([]);
});

test.each(OTHERS)('what templates and stories say exists in %s', (language) => {
  const known = new Phrases(phrases[language]);
  const said = Object.entries(templates).flatMap(([table, rows]) =>
    table === 'configtemp' ? [] : Object.values(rows).flatMap((row) => Object.entries(row)),
  );
  const stories: string[] = [];
  // `JSON.stringify` serves as a walker here: its replacer meets every key at any depth. It must
  // return the value, or the walk would not go deeper; the resulting string is dropped.
  JSON.stringify([constants.StaticData.STORIES], (key, value) => {
    if (key === 'text') stories.push(value);
    return value;
  });
  const wordings = [
    ...said.flatMap(([field, value]) => (READ.includes(field) ? String(value) : [])),
    ...stories,
  ];
  // Wordings without three Latin letters in a row, such as `+5` or `HP`, need no translation.
  const missing = new Set(wordings.filter((text) => /[A-Za-z]{3}/.test(text) && !known.whole(text)));
  expect([...missing]).toEqual([]);
});

test.each(OTHERS)('JSON resources that are told in %s lack nothing', (language) => {
  const faults = Object.keys(json)
    .filter((name) => name.endsWith(`@${language}`))
    .flatMap((name) => {
      // `goal_list_json@de_de` is held against `goal_list_json`, by the keys of the top level.
      const english = json[name.slice(0, name.indexOf('@'))] as Record<string, string>;
      return Object.keys(english).filter((key) => /[A-Za-z]{2}/.test(english[key]) && !(key in json[name]));
    });
  expect(faults).toEqual([]);
});

test('somebody shows each text that a feature brings', () => {
  const filesIn = (folder: string) => {
    const root = resolve(import.meta.dirname, '..', folder);
    return readdirSync(root, { recursive: true, encoding: 'utf8' }).map((path) => join(root, path));
  };
  const code = ['src', 'server']
    .flatMap(filesIn)
    .filter((path) => /(?<!\.test)\.tsx?$/.test(path))
    .map((path) => readFileSync(path, 'utf8'))
    .join('\n');
  // Counts each word over the code of both folders, the files that define the texts included; test
  // files are left out.
  const named = new Map<string, number>();
  for (const [word] of code.matchAll(/\w+/g)) named.set(word, (named.get(word) ?? 0) + 1);
  // `seat_${place}`, `${offer}_desc`
  const parts = [...code.matchAll(/[`'"](\w{3,})\$\{|\}(_\w+)`/g)];
  // A match fills only one of the two groups, and the empty list drops the other. `seat_${place}`
  // gives the start `seat_`, `${offer}_desc` the end `_desc`.
  const starts = parts.flatMap(([, start]) => start ?? []);
  const ends = parts.flatMap(([, , end]) => end ?? []);
  // Each language that defines a key names it once, so only further mentions count as use: with
  // two languages it takes a third. A key that the code never spells out gives undefined, which
  // fails the comparison and leaves the decision to starts and ends.
  const isShown = (key: string) =>
    named.get(key)! > Object.keys(texts).length ||
    starts.some((start) => key.startsWith(start)) ||
    ends.some((end) => key.endsWith(end));

  const lone = Object.keys(texts.en_us).filter((key) => !(key in en_us) && !isShown(key));
  expect(lone).toEqual([]);
});

test('hours and days of the server are marked, so that each player reads his own', () => {
  const told = Object.entries({ ...texts, ...json }).flatMap(([table, entries]) =>
    Object.entries(entries as Record<string, unknown>).map(([key, text]) => [
      `${table} ${key}`,
      String(text),
    ]),
  );
  const unmarked =
    /(?<![{@\d:])\d?\d:\d\d(?!\d|:)|\d (o.clock|uhr\b)|midnight|mitternacht|(mon|tues|wednes|thurs|fri|satur|sun)day |(mon|diens|donners|frei|sams|sonn)tag /i;
  expect(told.filter(([, text]) => unmarked.test(text))).toEqual([]);
});

/** Things of the game that have one name in German: whoever reads of them finds them again. */
const NAMES = [
  [/\bskills?\b/i, /k[uü]nst/i],
  [/\battributes?\b/i, /wert/i],
  [/\bcompanions?\b/i, /gefährt/i],
  [/\bbount(y|ies)\b/i, /auftr[aä]g/i],
  [/\bauctions?\b/i, /auktion/i],
  [/\bwar order\b/i, /kriegsorden/i],
  [/\bzedlings?\b/i, /zedling/i],
  [/\bmeridians?\b/i, /meridian/i],
  [/\bhijackers?\b/i, /räuber/i],
  [/\brebates?\b/i, /rückzahlung/i],
  [/\blotus/i, /lotus/i],
  [/\blevels?\b/i, /stufe|st\./i],
  [/\bname scroll/i, /namensrolle/i],
] as const;

test('one thing has one name in German', () => {
  const said = [
    ...Object.entries(texts.en_us).map(([key, english]) => [String(english), String(texts.de_de[key])]),
    ...Object.entries(phrases.de_de),
  ];
  // This works in one direction: an English `skill` demands `kunst` or `künst` in the German text,
  // but a German word without its English partner is not reported.
  const others = said.filter(([english, german]) =>
    NAMES.some(([thing, name]) => thing.test(english) && !name.test(german)),
  );
  expect(others.map(([english, german]) => `${english} → ${german}`)).toEqual([]);
});
