import { expect, test } from 'vitest';
import { game } from './load.ts';
import { Phrases } from './Phrases.ts';

const { texts, phrases, templates, json, constants } = game.world;
const OTHERS = Object.keys(texts).filter((language) => language !== 'en_us');

/** Fields of templates that a player reads. */
const READ = ['name', 'desc', 'title', 'text', 'outsrc'];

test.each(OTHERS)('every text exists in %s, and takes the same values', (language) => {
  const faults = Object.entries(texts.en_us).flatMap(([key, english]) => {
    const other = texts[language][key];
    if (typeof english === 'object')
      return Object.keys(english as object)
        .filter((inner) => !(other as Record<string, string>)?.[inner])
        .map((inner) => `${key}.${inner}`);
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
  JSON.stringify([constants.StaticData.STORIES], (key, value) => {
    if (key === 'text') stories.push(value);
    return value;
  });
  const wordings = [
    ...said.flatMap(([field, value]) => (READ.includes(field) ? String(value) : [])),
    ...stories,
  ];
  const missing = new Set(wordings.filter((text) => /[A-Za-z]{3}/.test(text) && !known.whole(text)));
  expect([...missing]).toEqual([]);
});

test.each(OTHERS)('JSON resources that are told in %s lack nothing', (language) => {
  const faults = Object.keys(json)
    .filter((name) => name.endsWith(`@${language}`))
    .flatMap((name) => {
      const english = json[name.slice(0, name.indexOf('@'))] as Record<string, string>;
      return Object.keys(english).filter((key) => /[A-Za-z]{2}/.test(english[key]) && !(key in json[name]));
    });
  expect(faults).toEqual([]);
});
