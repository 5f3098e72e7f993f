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
    return name ? [{ name, skinName, base, isAbstract, parts: [...declared].map(([, id]) => id) }] : [];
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
