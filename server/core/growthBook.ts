import { TemplateManager } from '#core/data/TemplateManager';
import type { Amount } from '#core/goods/enough';
import { addAttributes, attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import {
  type Growth,
  type Raiser,
  requestOf,
  requestsOf,
  type Standing,
  theTimes,
} from '#core/growth/Growth';
import { type PlanRules, raisePlan } from '#core/growth/raisePlan';
import { headroom, raiseState } from '#core/growth/raiseState';
import { seededRandom } from '#core/seededRandom';
import { slice, type WorldFeature } from '../defineWorld.ts';
import { flaws } from '../flaws.ts';
import { looking } from '../Keeper.ts';
import type { Player } from '../Player.ts';
import { whole } from '../values.ts';
import { held, pay } from './bag.ts';
import { deed } from './deed.ts';
import { raisedShare } from './journey.ts';
import { outlaws, rebirth, role, tellAttributes, turnup } from './records.ts';
import './templates.ts';

declare module '../defineWorld.ts' {
  interface WorldFeature {
    /** Hears what players raise, by the master type of the growth, and how often at once. */
    raised?: (player: Player, master: number, count: number) => void;
    /** How far players are with this feature, where the growth of others asks for it. */
    standing?: Partial<Record<keyof Standing, (player: Player) => number>>;
  }
}

type Grades = Record<number, number>;

interface BookOptions<State extends object> {
  /** The player's record, in the shape that the growth reads: mostly a `mirror`. */
  state: (player: Player) => State;
  /** Writes new grades into the record and tells the client. Where raises bring points, their new sums, too. */
  write: (player: Player, grades: Grades, points: Grades) => void;
  /** Other ways to raise the same parts, each with a request, a price and luck of its own. */
  ways?: readonly Growth<State>[];
  /** Tells the client that a raise has failed, and no other of the same press has done better. */
  failed?: (player: Player, part: number) => void;
  /** What tasks count a raise as, one of `Deed`. */
  deed?: number;
}

export interface GrowthBook<State extends object = object>
  extends Required<Pick<WorldFeature, 'requests' | 'attributes'>> {
  /** Raises a part as the player's own request does: checked and paid. Answers whether that was done. */
  raise(player: Player, part: number, times?: number, way?: Growth<State>): boolean;
  /** Raises several parts by one press, as `raisePlan` says. */
  raiseAll(player: Player, parts: readonly number[], rules?: Omit<PlanRules, 'who'>): boolean;
  /**
   * Raises parts as far as players of this chapter have, the first ones furthest. For the feature's `grown`, which may
   * know of another share of all grades.
   */
  grown(player: Player, parts?: readonly number[], share?: number): void;
  /** The fighting power of all parts together. */
  power(player: Player): number;
}

const LACKING = 'public015';
/** What a raise that isn't to be had is answered. */
const REFUSALS = { short: LACKING, top: 'skill006', closed: 'immpet9' } as const;
/** For so many parts and grades of a growth it is remembered what they give. */
const MOST_KNOWN = 500;
/** More grades than any part has: part and grade make one key. */
const MOST_GRADES = 1_000_000;

const records = new Map<Growth, (player: Player) => object>();
const raises = new Map<Growth, (player: Player, part: number) => boolean>();

/** Where the luck of a player stands. */
const luck = slice('luck', () => ({ seed: 0 }));

/** A player, as whoever checks a raise sees it. */
export function raiserOf(player: Player): Raiser {
  const told = (name: keyof Standing) => () =>
    player.game.contributions('standing').reduce((sum, standing) => sum + (standing[name]?.(player) ?? 0), 0);
  return {
    chapter: () => role(player).chapter,
    level: () => role(player).grade,
    realm: () => turnup(player)[1],
    hijacking: () => outlaws(player).serverLv,
    rebirth: () => rebirth(player)[1],
    vip: () => role(player).vipGrade,
    tower: told('tower'),
    petTower: told('petTower'),
    vows: told('vows'),
    greatPrizes: told('greatPrizes'),
    held: (tid) => held(player, tid),
    raised: (master, part) => raisedPart(player, master, part)?.grade ?? 0,
    stateOf: <State extends object>(growth: Growth<State>) => {
      const record = records.get(growth);
      if (!record) throw new Error(`No growthBook keeps the growth of master type ${growth.master}`);
      return record(player) as State;
    },
  };
}

/** Raises what another feature keeps, checked and paid as there. */
export const raisePart = (player: Player, growth: Growth, part: number): boolean =>
  raises.get(growth)?.(player, part) ?? false;

/** How far a player has raised something, and the fighting power that it gives; nothing for what isn't there. */
export function raisedPart(
  player: Player,
  master: number,
  part: number,
): { grade: number; power: number } | undefined {
  for (const [growth, record] of records) {
    if (growth.master !== master || !partsOf(growth).includes(part)) continue;
    const grade = growth.grade(record(player), part);
    return grade > 0 ? { grade, power: attributesAt(growth, part, grade)?.p1 ?? 0 } : undefined;
  }
  return undefined;
}

/** How many parts of a growth system a player has, the highest grade among them, and the fighting power of all. */
export function raisedAll(player: Player, master: number): { owned: number; best: number; power: number } {
  const raised = new Map<number, { grade: number; power: number }>();
  for (const [growth, record] of records) {
    if (growth.master !== master) continue;
    for (const part of partsOf(growth)) {
      const grade = growth.grade(record(player), part);
      if (grade > 0) raised.set(part, { grade, power: attributesAt(growth, part, grade)?.p1 ?? 0 });
    }
  }
  const parts = [...raised.values()];
  return {
    owned: parts.length,
    best: Math.max(0, ...parts.map(({ grade }) => grade)),
    power: Math.round(parts.reduce((sum, { power }) => sum + power, 0)),
  };
}

/**
 * Answers all raising of a growth: checks it as the client does, takes the cost, writes the grades down and counts what
 * they give. Its members go into the `defineWorld` of the feature:
 *
 *     const book = growthBook(wings, { state: album, write: album.change });
 *     export default defineWorld({ requests: book.requests, attributes: book.attributes });
 */
export function growthBook<State extends object>(
  growth: Growth<State>,
  { state, write, ways = [], failed, deed: counts }: BookOptions<State>,
): GrowthBook<State> {
  const all = [growth, ...ways];
  for (const way of all) records.set(way, state);

  /** Pays for the raises, and lets luck decide what they bring. */
  function carryOut(
    player: Player,
    way: Growth<State>,
    parts: readonly number[],
    cost: readonly Amount[],
  ): boolean {
    if (!parts.length || !pay(player, cost)) return false;
    const rolls = seededRandom(luck(player).seed || player.id);
    const who = raiserOf(player);
    const grades: Grades = {};
    const points: Grades = {};
    const lost = new Set<number>();
    for (const part of parts) {
      const grade = grades[part] ?? way.grade(state(player), part);
      if (way.chance && !rolls.chance(way.chance(part, grade, who))) lost.add(part);
      else if (way.points) {
        const [least, most = least] = [way.points.gain(part, grade, who)].flat();
        const { limit } = headroom(way, part, who);
        const sum =
          (points[part] ?? way.points.have(state(player), part)) + least + rolls.index(most - least + 1);
        points[part] = Math.min(sum, way.points.total(part, limit));
        grades[part] = gradeFor(way, part, points[part], grade, limit);
      } else grades[part] = grade + 1;
    }
    luck(player).seed = rolls.seed;
    if (Object.keys(grades).length) {
      write(player, grades, points);
      tellAttributes(player);
    } else for (const part of lost) failed?.(player, part);
    if (counts) deed(player, counts, parts.length);
    for (const raised of player.game.contributions('raised')) raised(player, way.master, parts.length);
    return true;
  }

  function raise(player: Player, part: number, times?: number, way = growth): boolean {
    const { is, times: covered, cost } = raiseState(way, part, times, raiserOf(player));
    if (is === 'ready') return carryOut(player, way, new Array<number>(covered).fill(part), cost);
    // The client checks before it asks. If it knew less than we do, it waits for an answer all the same.
    player.notice(REFUSALS[is]);
    return false;
  }

  raises.set(growth, (player, part) => raise(player, part));

  function raiseAll(player: Player, parts: readonly number[], rules: Omit<PlanRules, 'who'> = {}): boolean {
    const plan = raisePlan(growth, parts, { ...rules, who: raiserOf(player) });
    if (!plan.parts.length) player.notice(LACKING);
    return carryOut(player, growth, plan.parts, plan.cost);
  }

  /** Does what a request asks for, if it is what the client sends for one of the parts now. */
  function answer(player: Player, id: number, values: readonly unknown[]): void {
    for (const way of all) {
      const most = way.atOnce ?? 1;
      for (const part of partsOf(way)) {
        const grade = way.grade(state(player), part);
        const form = requestsOf(way).findLast(({ from }) => from <= grade);
        if (form?.id !== id) continue;
        const place = form.says.indexOf(theTimes);
        const times = place < 0 ? undefined : whole(values[place] ?? 1, 1, most);
        if (isSame(requestOf(way, part, grade, times), [id, ...values])) {
          raise(player, part, times, way);
          return;
        }
      }
    }
  }

  function grown(player: Player, parts = partsOf(growth), share = raisedShare(player)): void {
    const who = raiserOf(player);
    const mayRise = (part: number, grade: number) =>
      (growth.gates?.(who, part, grade) ?? []).every((gate) => !gate || gate.test());
    const grades: Grades = {};
    for (const [index, part] of parts.entries()) {
      const { grade, limit, room } = headroom(growth, part, who);
      const goal = room && Math.round(limit * share * (1 - index / parts.length));
      let reached = grade;
      while (reached < goal && mayRise(part, reached)) reached++;
      if (reached > grade) grades[part] = reached;
    }
    const points = Object.entries(growth.points ? grades : {}).map(([part, grade]) => [
      part,
      growth.points?.total(Number(part), grade),
    ]);
    if (Object.keys(grades).length) write(player, grades, Object.fromEntries(points));
  }

  /** What parts give at their grades, until there are other templates. Many players stand at the same. */
  let known = new Map<number, ReturnType<typeof attributesAt>>();
  let tables: unknown;
  let isEmpty = false;

  function givenAt(part: number, grade: number): ReturnType<typeof attributesAt> {
    if (grade <= 0) return undefined;
    if (tables !== TemplateManager.allTemplateData || known.size > MOST_KNOWN) known = new Map();
    tables = TemplateManager.allTemplateData;
    const key = part * MOST_GRADES + grade;
    let given = known.get(key);
    if (!given) {
      given = attributesAt(growth, part, grade);
      known.set(key, given);
      if (!given && !growth.attributes && !isEmpty) {
        isEmpty = true;
        const name = templateOf(growth, part)?.name ?? part;
        flaws.report(
          `Raising ${name} of master type ${growth.master} gives nothing: no template has attributes for it`,
        );
      }
    }
    return given;
  }

  function attributes(player: Player): Record<string, number> {
    const sum: Record<string, number> = { cap: 0 };
    const record = looking(() => state(player));
    for (const part of partsOf(growth)) {
      const given = givenAt(part, growth.grade(record, part));
      if (!given) continue;
      sum.cap += given.p1 ?? 0;
      addAttributes(sum, given);
    }
    return sum;
  }

  const ids = all.flatMap((way) => requestsOf(way).map(({ id }) => id));
  return {
    requests: Object.fromEntries(
      ids.map((id) => [id, (player: Player, ...values: unknown[]) => answer(player, id, values)]),
    ),
    attributes,
    raise,
    raiseAll,
    grown,
    power: (player) => attributes(player).cap,
  };
}

/** The grade that so many points reach. */
function gradeFor(way: Growth, part: number, points: number, from: number, limit: number): number {
  let grade = from;
  while (grade < limit && way.points && way.points.total(part, grade + 1) <= points) grade++;
  return grade;
}

/** Whether two requests say the same. Nothing at the end counts as left out. */
function isSame(one: readonly unknown[], other: readonly unknown[]): boolean {
  const written = (values: readonly unknown[]) =>
    JSON.stringify(
      values.slice(0, values.findLastIndex((value) => value !== undefined && value !== null) + 1),
    );
  return written(one) === written(other);
}
