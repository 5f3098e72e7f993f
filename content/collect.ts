import type { ConfigValue, Content, MapData, Row } from './define.ts';

export interface World {
  templates: Record<string, Record<string, Row | string>>;
  texts: Record<string, Record<string, unknown>>;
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
    json: {},
    groups: {},
    constants: {},
    maps: {},
    frames: [],
    pictures: {},
  };
  for (const content of contents) {
    for (const [table, rows] of Object.entries(content.templates ?? {})) {
      addRows(tableOf(world, table), rows);
    }
    for (const [name, value] of Object.entries(content.config ?? {})) {
      tableOf(world, 'configtemp')[name] = { tid: name, value: configText(value) };
    }
    mergeInto(world.texts, content.texts);
    mergeInto(world.json, content.json);
    for (const [table, members] of Object.entries(content.constants ?? {})) {
      world.constants[table] ??= {};
      mergeInto(world.constants[table], members as Record<string, unknown>);
    }
    Object.assign(world.maps, content.maps);
    Object.assign(world.pictures, content.pictures);
    for (const [name, keys] of Object.entries(content.groups ?? {})) {
      world.groups[name] = [...new Set([...(world.groups[name] ?? []), ...keys])];
    }
    world.frames.push(...(content.frames ?? []));
  }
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
    // Only previews are plain texts, and their keys are no ids.
    table[id] =
      typeof row === 'string' ? row : { tid: Number(id), ...(typeof old === 'object' ? old : {}), ...row };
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

/** Objects are joined member by member, one level deep; anything else replaces. */
function mergeInto(target: Record<string, unknown>, source: Record<string, unknown> | undefined): void {
  for (const [key, value] of Object.entries(source ?? {})) {
    const old = target[key];
    target[key] = isRecord(old) && isRecord(value) ? { ...old, ...value } : value;
  }
}

function isRecord(value: unknown): value is object {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
