import rooms from '../rooms.json';
import type { Service } from './App.ts';
import { errorNull } from './globals.ts';

/**
 * What a feature can bring. The room that reads a field declares it:
 *
 *     declare module '#core/contributions' {
 *       interface Feature { entries?: EntryRow[] }
 *     }
 *
 * and reads it with `contributions` or `contributedTable`.
 */
export interface Feature {
  /** Members of `App`. */
  services?: Record<string, Service>;
  /** Start-up work of a room: bars, pools, timed actions. Runs once, before the connection opens. */
  setup?: () => void;
}

export function defineFeature(feature: Feature): Feature {
  return feature;
}

let features: Feature[] = [];
/** Where each stands, for what is wrong with it. */
const homes = new Map<Feature, string>();
/** The tables that somebody has asked for; some are asked for at every blow of a fight. */
const tables = new Map<keyof Feature, object>();
const listTables = new Map<keyof Feature, Record<string, unknown[]>>();

/** Takes all `feature.ts` of the game, as `import.meta.glob` gives them: lower rooms first, then by path. */
export function collectFeatures(modules: Record<string, Feature>): void {
  const room = (path: string) => rooms.indexOf(path.split('/').find((part) => rooms.includes(part)) ?? '');
  tables.clear();
  listTables.clear();
  features = Object.keys(modules)
    .sort((a, b) => room(a) - room(b) || (a < b ? -1 : 1))
    .map((path) => modules[path]);
  for (const [path, feature] of Object.entries(modules)) homes.set(feature, path.replace('./', 'src/'));
}

type Row<Field> = Field extends (infer Item)[] ? Item : Field;

/** What all features bring of one kind, in one list: the rows of their lists, or their functions. */
export function contributions<Field extends keyof Feature>(field: Field): Row<NonNullable<Feature[Field]>>[] {
  return features.flatMap((feature): unknown => feature[field] ?? []) as Row<NonNullable<Feature[Field]>>[];
}

/** The same for records: one table with the keys of all features, to be read. A key belongs to one feature. */
export function contributedTable<Field extends keyof Feature>(field: Field): NonNullable<Feature[Field]> {
  const known = tables.get(field) ?? join(field);
  tables.set(field, known);
  return known as NonNullable<Feature[Field]>;
}

type Lists = {
  [Field in keyof Feature]-?: NonNullable<Feature[Field]> extends Record<string, unknown[]> ? Field : never;
};

/** The same for records of lists, whose keys features may share: under each key the rows of all of them. */
export function contributedLists<Field extends Lists[keyof Feature]>(
  field: Field,
): NonNullable<Feature[Field]> {
  let lists = listTables.get(field);
  if (!lists) {
    lists = {};
    for (const record of contributions(field) as unknown as Record<string, unknown[]>[]) {
      for (const key of Object.keys(record)) {
        lists[key] ??= [];
        lists[key].push(...record[key]);
      }
    }
    listTables.set(field, lists);
  }
  return lists as NonNullable<Feature[Field]>;
}

const bringers = (field: keyof Feature, key: string) =>
  features
    .filter((feature) => Object.hasOwn(feature[field] ?? {}, key))
    .map((feature) => homes.get(feature))
    .join(' and ');

function join(field: keyof Feature): object {
  const table: Record<string, unknown> = {};
  for (const record of contributions(field) as unknown as Record<string, unknown>[]) {
    for (const key of Object.keys(record)) {
      if (key in table) errorNull(`${bringers(field, key)} both bring ${field} "${key}"`);
      else table[key] = record[key];
    }
  }
  return table;
}
