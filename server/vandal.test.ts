/*
 * Sends made-up values to every request that the features declare, from one player, while a second
 * one listens. A `Guesser` invents the values and learns from the state, the fields read and the
 * refusals, so that later attempts get further. After each request the test compares what both
 * own, and looks for endless gifts, floods, broken numbers and lost answers. Faults are gathered
 * in a list and checked at the end, after the world has been opened again from its file.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { seededRandom } from '#core/seededRandom';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give, held, stacksOf } from './core/bag.ts';
import { allFeatures } from './features.ts';
import { GameServer } from './GameServer.ts';
import type { Player } from './Player.ts';

const ATTEMPTS = 10;
/** More than any player has waiting for him, and more than others want to hear at once. */
const WITHOUT_END = 150;
const FLOOD = 60;

const { TID_GOLD_ID, TID_POINT_ID, TID_JADE_ID, TID_EXP_ID, TID_FAIRYISM_ID } = StaticData;
const MONEY = [TID_GOLD_ID, TID_POINT_ID, TID_JADE_ID, TID_EXP_ID, TID_FAIRYISM_ID];
const START = { day: 60, chapter: 300, companions: 8, goods: 'all' };

/**
 * Shared by the whole file, so the order of the draws matters: one more draw changes all the
 * values after it.
 */
const rolls = seededRandom(1);
const pick = <T>(list: readonly T[]): T => list[rolls.index(list.length)];

let refusal = '';
let current = '';
const faults: string[] = [];
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-03-01T20:30:00+08:00') });
  // Refusals are logged as warnings. The last one is kept for `learnFromRefusal`.
  vi.spyOn(console, 'warn').mockImplementation((text) => {
    refusal = String(text);
  });
  // Whatever is logged as an error counts as a fault, with the request in `current` that led to
  // it.
  vi.spyOn(console, 'error').mockImplementation(
    (...line) => void faults.push(`${current}: ${line.join(' ')}`),
  );
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** Finds out what a request wants to hear: from the state that it takes, the fields that it reads, and its refusals. */
class Guesser {
  private readonly known: Set<unknown>;
  private readonly fields = new Set<string>();

  constructor(ids: readonly number[]) {
    this.known = new Set([0, 1, 2, 3, 4, 5, ...ids]);
  }

  values(): unknown[] {
    return Array.from({ length: rolls.index(6) }, () => this.value(0));
  }

  /** Some of the numbers in a state: ids of goods, of places, of people. */
  learnFrom(state: unknown): void {
    // Only runs of digits count: `-1.5` gives 1 and 5.
    const numbers = JSON.stringify(state)?.match(/\d+/g) ?? [];
    for (let count = 0; count < 10 && numbers.length; count++) this.known.add(Number(pick(numbers)));
  }

  learnFromRefusal(): void {
    // `from 1 to 9` teaches 1, 2 and 9: both ends of the range and a value inside. Refusals that
    // name no range teach nothing.
    const [, least, most] = /from (\d+) to (\d+)/.exec(refusal) ?? [];
    if (most) for (const number of [Number(least), Number(least) + 1, Number(most)]) this.known.add(number);
    // Cleared, or the next attempt would learn from an old refusal.
    refusal = '';
  }

  private value(depth: number): unknown {
    if (rolls.chance(15)) return pick(NONSENSE);
    // The depth ends the nesting: from 3 on only nonsense and known values are left.
    if (depth < 3 && rolls.chance(this.fields.size ? 25 : 12)) return this.record(depth);
    if (depth < 3 && rolls.chance(8))
      return Array.from({ length: rolls.index(5) }, () => this.value(depth + 1));
    return pick([...this.known]);
  }

  private record(depth: number): object {
    // Besides the fields learned there is one random name, as some records are keyed by ids.
    // Leaving some out tries incomplete records too.
    const fields = [...this.fields, String(pick([...this.known]))].filter(() => rolls.chance(80));
    const record = Object.fromEntries(fields.map((field) => [field, this.value(depth + 1)]));
    // The values reach the session as objects, not as bytes, so the proxy sees which fields the
    // server asks for. A field that was missing this time can be filled in the next.
    return new Proxy(record, {
      get: (target, field) => {
        // Names that every object has, and the `toJSON` that `JSON.stringify` looks for, say
        // nothing about the request.
        if (typeof field === 'string' && !(field in Object.prototype) && field !== 'toJSON')
          this.fields.add(field);
        return Reflect.get(target, field);
      },
    });
  }
}

const NONSENSE = [
  ...[null, undefined, true, '', 'x', '1', '-1', '1e3', '__proto__', 'constructor', '301901601,-100', [], {}],
  ...[-1, -1000, 0.5, 1.5, 1e9, 2 ** 31, 2 ** 53, -(2 ** 53), Number.NaN, Number.POSITIVE_INFINITY],
];

function ownedBy(player: Player): Map<number, number> {
  const purses = player.game.contributions('purses').flatMap((table) => Object.keys(table).map(Number));
  const owned = new Map([...MONEY, ...purses].map((tid) => [tid, held(player, tid)]));
  // The same goods may lie in several stacks, so their counts are added up.
  for (const { tid, count } of stacksOf(player)) owned.set(tid, (owned.get(tid) ?? 0) + count);
  return owned;
}

/** What has become more, and what less. */
function changeOf(before: Map<number, number>, after: Map<number, number>): [more: number[], less: number[]] {
  // Takes the ids of both sides, so that goods used up entirely are seen. From `{5: 2}` to `{6:
  // 1}`, 6 is more and 5 is less.
  const tids = [...new Set([...before.keys(), ...after.keys()])];
  const change = (tid: number) => (after.get(tid) ?? 0) - (before.get(tid) ?? 0);
  return [tids.filter((tid) => change(tid) > 0), tids.filter((tid) => change(tid) < 0)];
}

it('gives a vandal nothing for made-up values, takes nothing from others, and goes on', () => {
  const dataFile = join(mkdtempSync(join(tmpdir(), 'vandal-')), 'world.jsonl');
  const game = new GameServer({ dataFile });
  let heard = 0;
  const enter = (player: Player, hear = () => {}) =>
    game.connect(game.players.issueKey(player), { send: hear, close() {} })!;
  const [vandal, victim] = ['Vandal', 'Victim'].map((name) => game.createRole(130, name, 1, START));
  for (const player of [vandal, victim])
    give(
      player,
      MONEY.map((tid) => ({ tid, count: 10_000_000 })),
    );
  let session = enter(vandal);
  const other = enter(victim, () => heard++);
  const fresh = vandal.text;

  /** Says it once, and answers what it has brought, and cost. */
  const say = (id: number, values: unknown[]) => {
    // A request may have ended the session; the next one needs a new one.
    if (!vandal.session) session = enter(vandal);
    const before = ownedBy(vandal);
    session.receive(id, values);
    return changeOf(before, ownedBy(vandal));
  };
  // An exchange is no gift: something must have grown while nothing shrank.
  const isGift = ([more, less]: ReturnType<typeof changeOf>) => more.length > 0 && !less.length;
  const taken = new Set<string>();
  // Bound before the spy replaces it, or the spy would call itself.
  const take = vandal.slice.bind(vandal);
  vi.spyOn(vandal, 'slice').mockImplementation((name, state) => {
    taken.add(name);
    return take(name, state);
  });

  for (const id of allFeatures.flatMap(({ requests }) => Object.keys(requests ?? {}).map(Number))) {
    // Each request starts from the same state, whatever the ones before it have done.
    vandal.restore(JSON.parse(fresh).slices);
    const guesser = new Guesser([vandal.id, victim.id]);
    taken.clear();
    const theirs = ownedBy(victim);
    let loud: unknown[] | undefined;
    for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
      vi.advanceTimersByTime(100);
      const values = guesser.values();
      current = `${id} ${JSON.stringify(values)}`;
      heard = 0;
      let change = say(id, values);
      if (heard) loud = values;
      // A reward that is waiting may be fetched, but it has to run out. The same values are
      // repeated while they still bring something for nothing, and a gift after 150 repeats is a
      // fault.
      for (let times = 0; times < WITHOUT_END && isGift(change); times++) change = say(id, values);
      if (isGift(change)) faults.push(`${current} gives ${change[0]} without end`);
      guesser.learnFromRefusal();
      // Only the slices that the request has touched are worth learning from.
      for (const name of taken) guesser.learnFrom(vandal.record.slices[name]);
      taken.clear();
    }
    heard = 0;
    // Values that the victim heard of are sent 150 times more; over 60 messages in all is a flood.
    for (let times = 0; loud && times < WITHOUT_END; times++) say(id, loud);
    if (heard > FLOOD) faults.push(`${id} ${JSON.stringify(loud)} floods others`);

    const wrong = [...ownedBy(vandal)].filter(([, count]) => !Number.isSafeInteger(count) || count < 0);
    if (wrong.length) faults.push(`${id} leaves ${wrong}`);
    const stored = JSON.parse(vandal.text).slices;
    // JSON writes NaN and infinite numbers as `null`, so a `null` that wasn't there at the start
    // gives them away.
    if (JSON.stringify(stored)?.includes('null') && !fresh.includes('null'))
      faults.push(`${id} stores what can't be written down`);
    if (changeOf(theirs, ownedBy(victim))[1].length) faults.push(`${id} takes from others`);
    heard = 0;
    other.receive(Outgoing.CommonMsgProxy.message31001);
    // The victim's own request must still get one answer, neither none nor several.
    if (heard !== 1) faults.push(`${id} keeps others from their answers`);
  }
  game.stop();

  current = 'the next start';
  const next = new GameServer({ dataFile });
  const again = next.players.get(vandal.id)!;
  next.connect(next.players.issueKey(again), { send() {}, close() {} });
  // What the player owns must come back from the file unchanged.
  expect(ownedBy(again)).toEqual(ownedBy(vandal));
  next.stop();
  expect(faults).toEqual([]);
});
