import { flaws } from '#server/flaws';
import { onCalendar } from './calendar.ts';
import type { ConfigValue, Content, MapData, Row, Rows } from './define.ts';

export interface World {
  templates: Record<string, Record<string, Row | string>>;
  texts: Record<string, Record<string, unknown>>;
  phrases: Record<string, Record<string, string>>;
  json: Record<string, object>;
  groups: Record<string, string[]>;
  constants: Record<string, Record<string, unknown>>;
  maps: Record<string, MapData>;
  frames: string[];
  pictures: Record<string, string>;
}

/**
 * Joins all contents, in order; what comes later adds to, and overrides, what came before. `owners` names them in what is
 * reported when two bring the same by accident.
 */
export function collect(contents: readonly Content[], owners: readonly string[] = []): World {
  const world: World = {
    templates: {},
    texts: {},
    phrases: {},
    json: {},
    groups: {},
    constants: {},
    maps: {},
    frames: [],
    pictures: {},
  };
  const groups: Record<string, Set<string>> = {};
  /** Who brings something, for what is wrong with it. */
  const bringers = (has: (content: Content) => boolean) =>
    contents
      .flatMap((content, place) => (has(content) ? (owners[place] ?? `content ${place}`) : []))
      .join(' and ');
  for (const content of contents.flatMap(withCalendar)) {
    for (const [table, rows] of Object.entries(content.templates ?? {})) {
      for (const id of addRows(tableOf(world, table), rows)) {
        const who = bringers(({ templates }) =>
          entriesOf(templates?.[table] ?? {}).some(([other]) => other === id),
        );
        flaws.report(`Two things have the id ${id} in ${table}, of ${who}`);
      }
    }
    for (const [name, value] of Object.entries(content.config ?? {})) {
      tableOf(world, 'configtemp')[name] = { tid: name, value: configText(value) };
    }
    mergeInto(world.texts, content.texts);
    mergeInto(world.phrases, content.phrases);
    mergeInto(world.json, content.json);
    for (const [table, members] of Object.entries(content.constants ?? {})) {
      world.constants[table] ??= {};
      for (const [name, id] of twins(world.constants[table], members as Record<string, unknown>)) {
        const who = bringers(({ constants }) => {
          const rows = (constants as World['constants'] | undefined)?.[table]?.[name];
          return isRecord(rows) && id in rows;
        });
        flaws.report(`Two features give ${name} the number ${id}: ${who}`);
      }
      mergeInto(world.constants[table], members as Record<string, unknown>);
    }
    Object.assign(world.maps, content.maps);
    Object.assign(world.pictures, content.pictures);
    for (const [name, keys] of Object.entries(content.groups ?? {})) {
      groups[name] ??= new Set();
      for (const key of keys) groups[name].add(key);
    }
    world.frames.push(...(content.frames ?? []));
  }
  for (const [name, keys] of Object.entries(groups)) world.groups[name] = [...keys];
  for (const [table, rows] of Object.entries(world.templates)) world.templates[table] = rising(rows);
  return world;
}

const withCalendar = (content: Content) =>
  content.calendar ? [content, onCalendar(content.calendar)] : [content];

function tableOf({ templates }: World, name: string): World['templates'][string] {
  templates[name] ??= {};
  return templates[name];
}

type Entries = [id: string, row: Row | string][];

const entriesOf = (rows: Rows): Entries =>
  Array.isArray(rows) ? rows.map((row) => [String(row.tid), row]) : Object.entries(rows);

/** Adds to what stands there, and answers the ids that different things have: one would take the place of the other. */
function addRows(table: Record<string, Row | string>, rows: Rows): string[] {
  const entries = entriesOf(rows);
  const own = new Set<string>();
  const twins: string[] = [];
  for (const [id, row] of entries) {
    const old = table[id];
    // Only previews are plain texts, and their keys are no ids.
    if (typeof row === 'string' || typeof old !== 'object') {
      if (old !== undefined && old !== row) twins.push(id);
      table[id] = typeof row === 'string' ? row : { tid: Number(id), ...row };
    } else {
      if (own.has(id) || isOther(old, row)) twins.push(id);
      table[id] = { tid: Number(id), ...old, ...row };
    }
    own.add(id);
  }
  return twins;
}

/** Whether two rows of one id are different things: by their names, or, without any, by what they say. */
function isOther(old: Row, row: Row): boolean {
  if (row.name || old.name) return !!row.name && !!old.name && old.name !== row.name;
  return Object.keys(row).some((field) => field in old && old[field] !== row[field]);
}

/** Features number what they add. The same number from two of them is an accident that would replace one thing. */
function twins(
  known: Record<string, unknown>,
  members: Record<string, unknown>,
): [name: string, id: string][] {
  return Object.entries(members).flatMap(([name, rows]) => {
    const old = known[name];
    if (!isRecord(old) || !isRecord(rows)) return [];
    return Object.keys(rows)
      .filter((id) => /^\d+$/.test(id) && id in old)
      .map((id): [string, string] => [name, id]);
  });
}

/** Some lists of the game take the table's order as their own, and small ids would come first in any case. */
function rising<T>(rows: Record<string, T>): Record<string, T> {
  const byId = ([a]: [string, T], [b]: [string, T]) => Number(a) - Number(b) || 0;
  return Object.fromEntries(Object.entries(rows).sort(byId));
}

function configText(value: ConfigValue): string {
  if (typeof value !== 'object') return String(value);
  const nested = value.some((part) => typeof part === 'object');
  return value.map((part) => (typeof part === 'object' ? part.join(',') : part)).join(nested ? '|' : ',');
}

/** Objects are joined member by member, one level deep; anything else replaces. The target's objects are its own. */
function mergeInto(target: Record<string, unknown>, source: Record<string, unknown> | undefined): void {
  for (const [key, value] of Object.entries(source ?? {})) {
    const old = target[key];
    if (!isRecord(value)) target[key] = value;
    else if (isRecord(old)) Object.assign(old, value);
    else target[key] = { ...value };
  }
}

function isRecord(value: unknown): value is object {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
