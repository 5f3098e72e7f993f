import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { game } from '#content/load';
import type { PartData } from '#engine/skin/data';

interface ClassText {
  name: string;
  /** The skin that it names, if that isn't called like the class. */
  skinName?: string;
  base?: string;
  /** Only those that extend it have a skin with its parts. */
  isAbstract: boolean;
  /** What it declares as there from the start; a part that may be undefined is none of them. */
  parts: string[];
  words: string[];
}

const texts = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!\.test)\.ts$/.test(file) && !file.startsWith('engine'))
  .map((file) => readFileSync(join('src', file), 'utf8'));

const classes = new Map(texts.flatMap(classesIn).map((type) => [type.name, type]));
const skinOf = (name = '') => game.theme[`ui/${name}.exml`] as PartData | undefined;

function classesIn(text: string): ClassText[] {
  return text.split(/^(?=(?:export )?(?:abstract )?class )/m).flatMap((part) => {
    const [, name, base] = /^[\w ]*\bclass (\w+)(?:<.*?>)?(?: extends (\w+))?/.exec(part) ?? [];
    const declared = part.matchAll(/^ {2}declare (\w+): [A-Z]\w*;/gm);
    const skinName = /this\.skinName = '(\w+)'/.exec(part)?.[1];
    const isAbstract = /^(export )?abstract class/.test(part);
    const parts = [...declared].map(([, id]) => id);
    return name ? [{ name, skinName, base, isAbstract, parts, words: part.match(/\w+/g) ?? [] }] : [];
  });
}

/** Tabs get their buttons by rows. */
const tabButtons = new Set(
  texts.flatMap((text) => [...text.matchAll(/\bbutton: '(\w+)'/g)].map(([, id]) => id)),
);

const idsIn = ({ id, children = [] }: PartData): string[] => [
  ...(id ? [id] : []),
  ...children.flatMap(idsIn),
];

/** A class and those it extends, as far as they share a skin: one with a skin of its own may use other parts. */
function sharingSkin(type: ClassText): { skin?: PartData; parts: string[] } {
  const skin = skinOf(type.skinName ?? type.name);
  const base = classes.get(type.base ?? '');
  if (!base || (skin && skinOf(base.name))) return { skin, parts: type.parts };
  const inherited = sharingSkin(base);
  return { skin: skin ?? inherited.skin, parts: [...type.parts, ...inherited.parts] };
}

test('every part that a class declares is in its skin', () => {
  const whole = [...classes.values()].filter(({ isAbstract }) => !isAbstract);
  const checked = whole.map((type) => ({ name: type.name, ...sharingSkin(type) }));
  const skinned = checked.filter(({ skin }) => skin);
  expect(skinned.length).toBeGreaterThan(100);
  const missing = skinned.flatMap(({ name, skin, parts }) => {
    const there = new Set([...idsIn(skin as PartData), ...tabButtons]);
    return parts.filter((part) => !there.has(part)).map((part) => `${name}.${part}`);
  });
  expect(missing).toEqual([]);
});

/** Names in quotes: buttons that rows, lessons or bars find by them. */
const quoted = new Set(texts.flatMap((text) => [...text.matchAll(/'(\w+)'/g)].map(([, word]) => word)));

/** What a class and those it extends say. */
function wordsOf(type: ClassText | undefined): string[] {
  return type ? [...type.words, ...wordsOf(classes.get(type.base ?? ''))] : [];
}

const buttonsIn = ({ id, kind, children = [] }: PartData): string[] => [
  ...(id && /^(Toggle|Radio)?Button$/.test(kind) ? [id] : []),
  ...children.flatMap(buttonsIn),
];

test('every button of a skin is known to its class', () => {
  const whole = [...classes.values()];
  const dead = whole.flatMap((type) => {
    const skin = skinOf(type.skinName ?? type.name);
    if (!skin) return [];
    // A look that several share has what each of them needs.
    const sharing = whole.filter((other) => (other.skinName ?? other.name) === (type.skinName ?? type.name));
    const known = new Set(sharing.flatMap(wordsOf));
    return buttonsIn(skin)
      .filter((id) => !known.has(id) && !known.has(id.replace(/\d+$/, '')) && !quoted.has(id))
      .map((id) => `${type.name}.${id}`);
  });
  expect(dead).toEqual([]);
});
