import type { ConfigValue, Content, MapData, Row } from './define.ts';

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

/** Joins all contents, in order; what comes later adds to, and overrides, what came before. */
export function collect(contents: readonly Content[]): World {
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
  for (const content of contents) {
    for (const [table, rows] of Object.entries(content.templates ?? {})) {
      addRows(tableOf(world, table), rows);
    }
    for (const [name, value] of Object.entries(content.config ?? {})) {
      tableOf(world, 'configtemp')[name] = { tid: name, value: configText(value) };
    }
    mergeInto(world.texts, content.texts);
    mergeInto(world.phrases, content.phrases);
    mergeInto(world.json, content.json);
    for (const [table, members] of Object.entries(content.constants ?? {})) {
      world.constants[table] ??= {};
      tellTwins(world.constants[table], members as Record<string, unknown>);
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

function tableOf({ templates }: World, name: string): World['templates'][string] {
  templates[name] ??= {};
  return templates[name];
}

function addRows(table: Record<string, Row | string>, rows: NonNullable<Content['templates']>[string]): void {
  const entries = Array.isArray(rows)
    ? rows.map((row) => [String(row.tid), row] as const)
    : Object.entries(rows);
  for (const [id, row] of entries) {
    const old = table[id];
    const before = typeof old === 'object' && typeof row === 'object' && row.name && old.name;
    if (before && before !== (row as Row).name)
      console.error(`Two things have the id ${id}: "${before}" and "${(row as Row).name}"`);
    // Only previews are plain texts, and their keys are no ids.
    table[id] =
      typeof row === 'string' ? row : { tid: Number(id), ...(typeof old === 'object' ? old : {}), ...row };
  }
}

/** Features number what they add. The same number from two of them is an accident that would replace one thing. */
function tellTwins(known: Record<string, unknown>, members: Record<string, unknown>): void {
  for (const [name, rows] of Object.entries(members)) {
    const old = known[name];
    if (!isRecord(old) || !isRecord(rows)) continue;
    const twins = Object.keys(rows).filter((id) => /^\d+$/.test(id) && id in old);
    if (twins.length) console.error(`Two features give ${name} these numbers: ${twins.join(', ')}`);
  }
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
