import { reserve } from '#core/reserve';
import type { Schedule } from './calendar.ts';

export { hash } from '#core/reserve';

/**
 * What a `content.ts` brings to the sample world. All of them are merged key by key: lower rooms first, so that a
 * feature can add to what stands below it, or override it.
 */
export interface Content {
  /** Template tables by name. Rows stand in a list with their `tid`, or in a record by id. */
  templates?: Record<string, Rows>;
  /** Configuration values by name. Lists become `1,2|3,4`. */
  config?: Record<string, ConfigValue>;
  /** Texts by language and key. A language that lacks a key shows the English text. */
  texts?: Record<string, Record<string, string | Record<string, string>>>;
  /**
   * What templates, constants, JSON resources and maps say in other languages, by language and English wording. `{}`
   * stands for a part that is translated in its turn.
   */
  phrases?: Record<string, Record<string, string>>;
  /** JSON resources by key, such as `goal_list_json`; they load with the game. */
  json?: Record<string, object>;
  /** Resource groups. Each screen has one already, with the sheets that its folder names. */
  groups?: Record<string, string[]>;
  /** Members of the constant tables that the start-up overwrites. */
  constants?: Partial<Record<'StaticData' | 'MaxLevel' | 'GConfig' | 'SoundIds', object>>;
  /** Maps by id. A map nobody describes is a fight in a landscape chosen by its id. */
  maps?: Record<number, MapData>;
  /**
   * What has its hours, by a key of its own. The way there is `jumps: { [calendarWay(key)]: gatedWay(…) }` of the
   * `feature.ts`.
   */
  calendar?: Record<string, Schedule>;
  /** Sheet keys that the code puts together at run time: `rank_json.place_1_png`. */
  frames?: string[];
  /** Pictures whose own names say nothing, with names that do: `'icons/skill/100100.png': 'icons/skill/wind-slap.png'`. */
  pictures?: Record<string, string>;
}

export type Row = Record<string, unknown>;
export type Rows = Row[] | Record<string, Row | string>;
export type ConfigValue = string | number | readonly (string | number | readonly (string | number)[])[];

export interface PathPoint {
  x: number;
  y: number;
  a?: number;
}

export interface MapData {
  mapId: number;
  /** The landscape; the map's id when absent. */
  resId?: number;
  w: number;
  h: number;
  type: number;
  mode?: number;
  loop?: boolean;
  exit?: true | Record<string, unknown>;
  cx?: number;
  cy?: number;
  /** The picture of its name. */
  nameicon?: string;
  /** From the lowest on. What is drawn smaller lies further away. */
  layers: { resId: number; w: number; h: number; scale?: number }[];
  /** A picture of `build/`, and the middle of its foot. */
  buildings?: { key: string; x: number; y: number }[];
  /** Made-up players who walk the same road. */
  robots?: number;
  /** What the first run says at its end, in lines. */
  end?: string;
  role: { nodes: { id?: number; paths: PathPoint[] }[]; birth?: PathPoint[] };
  nodes: Record<number, MapNode>;
}

export interface MapNode {
  id: number;
  type?: number;
  name?: string;
  npcs?: Row[];
  monsters?: Row[];
}

export function defineContent(content: Content): Content {
  return content;
}

/**
 * The texts of a feature by language. A key joins those that `Language.getString` knows by
 *
 *     declare module '#core/text/textKeys' {
 *       interface TextKeys extends KeysOf<typeof texts> {}
 *     }
 */
export function defineTexts<const Texts extends NonNullable<Content['texts']>>(texts: Texts): Texts {
  return texts;
}

/** The keys of a feature's texts, each with the number of values that the English text takes. */
export type KeysOf<Texts extends { en_us: object }> = {
  [Key in keyof Texts['en_us']]: Places<Texts['en_us'][Key]>['length'];
};
type Places<Text> = Text extends `${string}{}${infer Rest}` ? [0, ...Places<Rest>] : [];

const MASTER = 1_000_000_000;
const SUB = 1_000_000;

/** The id of an upgrade template: growth system, part and grade in one number. */
export function upgradeId(master: number, sub: number, grade: number): number {
  return master * MASTER + sub * SUB + grade;
}

/** Upgrade templates of a growth system, or of one of its parts (`[master, sub]`), for all grades. */
export function grades(
  master: number | readonly [master: number, sub: number],
  from: number,
  to: number,
  row: (grade: number) => Row,
): Row[] {
  const [system, sub] = typeof master === 'number' ? [master, 1] : master;
  return sequence(upgradeId(system, sub, from), to - from + 1, (index) => row(from + index));
}

/** Rows with consecutive ids, counted from 0. */
export function sequence(firstId: number, count: number, row: (index: number) => Row): Row[] {
  return Array.from({ length: count }, (_, index) => ({ tid: firstId + index, ...row(index) }));
}

const RESERVED_FROM = 1_000_000_000;
const BLOCK = 1000;

/**
 * Up to a thousand consecutive ids of a table that nobody else gets, for formulas that count on from a first one
 * (`attrid` + grade). The name decides which, so they stay the same whatever else joins the world.
 */
export function reserveIds(table: string, name: string): number {
  return RESERVED_FROM + reserve(table, name, 8_000_000) * BLOCK;
}
